import { DestroyRef, ElementRef, inject } from '@angular/core';
import type { StopListening } from '@phone/stand-ins/stand-ins.model';
import { KeyboardService } from './keyboard.service';
import { Visit } from './visit';

export interface PageHooks {
  /** Runs each time the page is about to be shown, also when the user comes back to it. */
  readonly enter?: () => unknown;
  readonly leave?: () => unknown;
  /**
   * Runs when the user presses the phone's back button. Use `() => undefined` to disable the button, for pages where
   * going back could repeat or lose an operation. Without `back`, the button goes to the previous page.
   */
  readonly back?: () => unknown;
}

/**
 * What a page does when it is shown, when it is left and on the phone's back button. Pipe requests and listeners
 * through `whileShown`: the page still exists below later ones, where a late answer must not store or open anything.
 */
export function pageVisit({ enter, leave, back }: PageHooks = {}): Visit {
  const visit = new Visit();
  const keyboard = inject(KeyboardService);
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
    releaseBackButton = back && keyboard.backButtonSubscribe('', back);
    enter?.();
  });
  page.addEventListener('ionViewWillLeave', end);
  // A page may also be removed without being left. If it was left before, this does nothing.
  inject(DestroyRef).onDestroy(end);
  return visit;
}
