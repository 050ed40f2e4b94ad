import { ElementRef, inject } from '@angular/core';

/** The header stays usable: the user can leave while the bank is slow. */
const HELD = 'ion-content, qno-footer';

/**
 * For "Continuar" and similar buttons that read the page again after a wait. Nothing there can be changed until `act` has
 * ended, so that it goes on with what the user has seen. The loading overlay is not enough: every dialog removes it.
 */
export function holdPage<Args extends unknown[]>(
  act: (...args: Args) => Promise<unknown>,
): (...args: Args) => Promise<void> {
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  let turn = 0;
  const hold = (isHeld: boolean) => {
    for (const part of page.querySelectorAll(HELD)) part.toggleAttribute('inert', isHeld);
    return ++turn;
  };
  // After the user has left and come back, an earlier `act` may end late or never.
  page.addEventListener('ionViewWillEnter', () => hold(false));
  return async (...args) => {
    // On some phones, a tap on a button doesn't leave the field, and leaving it may change the page.
    (document.activeElement as HTMLElement | null)?.blur();
    const own = hold(true);
    try {
      await act(...args);
    } finally {
      if (own === turn) hold(false);
    }
  };
}
