import { Injectable } from '@angular/core';
import { topOverlay } from '@ui/dialogs/overlay.service';
import { placeNotices } from '@ui/dialogs/place-notices';

const APP_NAME = 'Quenora Empresas';
const PAGE = 'ion-router-outlet > .ion-page';

/** What a router outlet tells once another page is shown. */
interface PageChange {
  readonly enteringView: { readonly element: HTMLElement };
  readonly direction?: string;
}

/**
 * Tells users of a screen reader or a keyboard where they are. The heading of a new page gets the focus, and the
 * document its text as the title. When the user comes back to a page, the focus is where it was.
 *
 * Ionic's `focusManagerPriority` would take each button that it focuses out of the Tab order, and it does nothing when
 * a page opens below the loading overlay.
 */
@Injectable({ providedIn: 'root' })
export class PageFocusService {
  private readonly lastFocus = new WeakMap<Element, HTMLElement>();
  private page?: HTMLElement;
  private heading?: HTMLElement;
  /** Some headings wait for data, and some buttons go when they are tapped, such as that of a filter. */
  private readonly changes = new MutationObserver((changes) => this.followChanges(changes));

  constructor() {
    document.addEventListener('focusin', ({ target }) => this.remember(target as HTMLElement));
    // A user who leaves a text field closes the keyboard. It must not open again after a dialog.
    document.addEventListener('focusout', ({ target, relatedTarget }) => {
      if (relatedTarget || !(target as Element).matches('input, textarea')) return;
      const place = topOverlay() ?? this.page;
      if (place && this.lastFocus.get(place) === target) this.lastFocus.delete(place);
    });
    // On iPhones a tapped button gets no focus, but its user is there.
    const afterTap = ({ target }: Event) => {
      const button = (target as Element).closest('button');
      if (button && document.activeElement === document.body) this.remember(button);
    };
    document.addEventListener('click', afterTap, { capture: true });
    for (const kind of ['Alert', 'Loading', 'Modal']) {
      document.addEventListener(`ion${kind}DidDismiss`, () => setTimeout(() => this.giveFocus()));
    }
    // The keyboard makes the window lower, so that the buttons would cover the field that the user types in, and a notice
    // the sheet.
    addEventListener('resize', () => {
      const typing = document.activeElement?.matches('input, textarea') && document.activeElement;
      if (typing) (typing.closest('qno-input, qno-select-input') ?? typing).scrollIntoView({ block: 'nearest' });
      placeNotices();
    });
    document.addEventListener('ionModalDidPresent', placeNotices);
    document.addEventListener('ionModalDidDismiss', placeNotices);
  }

  /** The pages of the tabs lie within another page, which counts as the page here. */
  enter({ enteringView: { element }, direction }: PageChange): void {
    const page = element.parentElement?.closest<HTMLElement>(PAGE) ?? element;
    if (page === element && direction !== 'back') this.lastFocus.delete(page);
    if (page !== element) this.leaveTab(page, element);
    this.page = page;
    this.changes.disconnect();
    this.changes.observe(page, { childList: true, characterData: true, attributeFilter: ['inert'], subtree: true });
    this.readHeading();
    this.giveFocus();
    placeNotices();
  }

  /** The focus may still be in the last page of the tabs, and would be lost with it. */
  private leaveTab(page: HTMLElement, next: HTMLElement): void {
    const focused = document.activeElement as HTMLElement;
    if (next.contains(focused) || !next.parentElement?.contains(focused)) return;
    focused.blur();
    this.lastFocus.delete(page);
  }

  private remember(element: HTMLElement): void {
    const place = topOverlay() ?? this.page;
    // The heading has the focus only while the last element can't take it.
    if (place?.contains(element) && element !== this.heading) this.lastFocus.set(place, element);
  }

  private readHeading(): void {
    this.heading = this.page && headingOf(this.page);
    const title = [this.heading?.textContent.trim(), APP_NAME].filter(Boolean).join(' | ');
    if (document.title !== title) document.title = title;
  }

  private followChanges(changes: readonly MutationRecord[]): void {
    // The tapped button can take the focus again, once it is drawn as enabled.
    if (changes.some(isReleased)) setTimeout(() => this.giveFocus());
    const before = this.heading;
    this.readHeading();
    const focused = document.activeElement as HTMLElement;
    const isFree = [before, document.body].includes(focused);
    const isGone = focused === document.body && this.page && this.lastFocus.get(this.page)?.isConnected === false;
    if (!isGone && (before === this.heading || !isFree)) return;
    if (this.page) this.lastFocus.delete(this.page);
    this.focusHeading();
  }

  private giveFocus(): void {
    const place = topOverlay() ?? this.page;
    const focused = document.activeElement;
    if (!place || (place.contains(focused) && focused !== this.heading)) return;
    this.lastFocus.get(place)?.focus({ preventScroll: true });
    if (!place.contains(document.activeElement)) this.focusHeading();
  }

  private focusHeading(): void {
    if (!this.heading || topOverlay()) return;
    this.heading.tabIndex = -1;
    this.heading.focus({ preventScroll: true });
  }
}

/** Whether `holdPage` has ended there. */
const isReleased = ({ type, target }: MutationRecord): boolean =>
  type === 'attributes' && !(target as Element).hasAttribute('inert');

function headingOf(page: HTMLElement): HTMLElement | undefined {
  const shown = page.querySelector(`${PAGE}:not(.ion-page-hidden)`) ?? page;
  return shown.querySelector<HTMLElement>('h1') ?? shown.querySelector('h2') ?? page.querySelector('h1') ?? undefined;
}
