import { ElementRef, inject } from '@angular/core';

/** The header stays usable: the user can leave while the bank is slow. */
const HELD = 'ion-content, qno-footer';

/**
 * For "Continuar" and similar buttons that use what is on the page after they have waited. Until `act` has ended, nothing
 * there can be changed, so the user has seen what is used. The loading overlay can't ensure this: each dialog removes it.
 */
export function holdPage<Args extends unknown[]>(
  act: (...args: Args) => Promise<unknown>,
): (...args: Args) => Promise<void> {
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  let last = 0;
  const hold = (isHeld: boolean) => {
    for (const part of page.querySelectorAll(HELD)) part.toggleAttribute('inert', isHeld);
    return ++last;
  };
  // The user has left and come back. The earlier `act` may never end.
  page.addEventListener('ionViewWillEnter', () => hold(false));
  return async (...args) => {
    // On some phones, a tap on a button doesn't leave the field, and leaving it may change the page.
    (document.activeElement as HTMLElement | null)?.blur();
    const own = hold(true);
    try {
      await act(...args);
    } finally {
      if (own === last) hold(false);
    }
  };
}
