import { Injectable, inject } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import type { StopListening } from './stand-ins/stand-ins.model';

/** The phone's own back button. Only the handler with the highest priority runs. */
@Injectable({ providedIn: 'root' })
export class PhoneBackButtonService {
  private readonly kit = inject(Platform);

  register(priority: number, handler: () => void): StopListening {
    const subscription = this.kit.backButton.subscribeWithPriority(priority, handler);
    return () => subscription.unsubscribe();
  }
}
