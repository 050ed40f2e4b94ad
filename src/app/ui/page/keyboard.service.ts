import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { PhoneBackButtonService } from '@phone/phone-back-button.service';
import type { StopListening } from '@phone/stand-ins/stand-ins.model';

const PRIORITY = 10;

/**
 * Lets the page that is shown take over the phone's back button: it leads to one fixed page, or does
 * nothing where going back could repeat or lose an operation.
 */
@Injectable({ providedIn: 'root' })
export class KeyboardService {
  private readonly backButton = inject(PhoneBackButtonService);
  private readonly router = inject(Router);
  private backButtonSub?: StopListening;

  backButtonSubscribe(url = ''): void {
    this.backButtonUnsubscribe();
    this.backButtonSub = this.backButton.register(PRIORITY, () => {
      if (url) void this.router.navigateByUrl(`/${url}`);
    });
  }

  backButtonUnsubscribe(): void {
    this.backButtonSub?.();
    this.backButtonSub = undefined;
  }
}
