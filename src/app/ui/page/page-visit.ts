import { DestroyRef, ElementRef, inject } from '@angular/core';
import { PhoneBackButtonService } from '@phone/phone-back-button.service';
import type { StopListening } from '@phone/stand-ins/stand-ins.model';
import { Visit } from './visit';

/** Above the platform's own way back, below that of dialogs and sheets. */
const BACK_PRIORITY = 10;

export interface PageHooks {
  /** Runs each time the page is about to be shown, also when the user comes back to it. */
  readonly enter?: () => unknown;
  readonly leave?: () => unknown;
  /**
   * Takes over the phone's back button while the page is shown. A function that does nothing makes the button dead, for
   * pages where going back could repeat or lose an operation. Without it the button goes one page back.
   */
  readonly back?: () => unknown;
}

/**
 * The frame of a page: what happens when it is shown, when it is left and on the phone's back button. Pipe requests and
 * listeners through `whileShown`: a page lives on under later ones, where its answers must store and open nothing.
 */
export function pageVisit({ enter, leave, back }: PageHooks = {}): Visit {
  const visit = new Visit();
  const phoneBackButton = inject(PhoneBackButtonService);
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  let isEntered = false;
  let releaseBackButton: StopListening | undefined;

  const end = () => {
    if (!isEntered) return;
    isEntered = false;
    visit.end();
    releaseBackButton?.();
    leave?.();
  };
  page.addEventListener('ionViewWillEnter', () => {
    end();
    isEntered = true;
    visit.begin();
    releaseBackButton = back && phoneBackButton.register(BACK_PRIORITY, () => void back());
    enter?.();
  });
  page.addEventListener('ionViewWillLeave', end);
  // A page that is taken out of the stack while another one covers it was left before.
  inject(DestroyRef).onDestroy(end);
  return visit;
}
