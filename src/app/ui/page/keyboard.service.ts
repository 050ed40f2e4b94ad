import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { PhoneBackButtonService } from '@phone/phone-back-button.service';
import type { StopListening } from '@phone/stand-ins/stand-ins.model';

/** Higher than Ionic's own page navigation, lower than dialogs and sheets. */
const BACK_PRIORITY = 10;

/** What the phone's back button does on the shown page. Pages use it through `pageVisit`. */
@Injectable({ providedIn: 'root' })
export class KeyboardService {
  private readonly phoneBackButton = inject(PhoneBackButtonService);
  private readonly router = inject(Router);
  private backButtonSub?: StopListening;

  /**
   * The button opens `url`, or does nothing without one; `act` replaces both. The answer ends only this registration:
   * a page is left after the next one has made its own.
   */
  backButtonSubscribe(url = '', act: () => unknown = () => url && this.router.navigateByUrl(url)): StopListening {
    this.backButtonUnsubscribe();
    return (this.backButtonSub = this.phoneBackButton.register(BACK_PRIORITY, () => void act()));
  }

  /** Gives the button back to Ionic, which goes to the previous page. */
  backButtonUnsubscribe(): void {
    this.backButtonSub?.();
    this.backButtonSub = undefined;
  }
}
