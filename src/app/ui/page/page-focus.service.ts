import { Injectable } from '@angular/core';

const APP_NAME = 'Quenora Empresas';
const PAGE = 'ion-router-outlet > .ion-page';
const OPEN_OVERLAY = ':is(ion-alert, ion-loading, ion-modal):not(.overlay-hidden)';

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
  /** Some headings wait for data. */
  private readonly changes = new MutationObserver(() => this.tellHeading());

  constructor() {
    document.addEventListener('focusin', ({ target }) => {
      if (this.page?.contains(target as Node)) this.lastFocus.set(this.page, target as HTMLElement);
    });
    for (const kind of ['Alert', 'Loading', 'Modal']) {
      document.addEventListener(`ion${kind}DidDismiss`, () => setTimeout(() => this.giveFocus()));
    }
  }

  /** The pages of the tabs lie within another page, which counts as the page here. */
  enter({ enteringView: { element }, direction }: PageChange): void {
    const page = element.parentElement?.closest<HTMLElement>(PAGE) ?? element;
    if (page === element && direction !== 'back') this.lastFocus.delete(page);
    this.page = page;
    this.changes.disconnect();
    this.changes.observe(page, { childList: true, characterData: true, subtree: true });
    this.tellHeading();
    this.giveFocus();
  }

  private tellHeading(): void {
    const before = this.heading;
    this.heading = this.page && headingOf(this.page);
    const title = [this.heading?.textContent.trim(), APP_NAME].filter(Boolean).join(' | ');
    if (document.title !== title) document.title = title;
    const isFree = [before, document.body].includes(document.activeElement as HTMLElement);
    if (before !== this.heading && isFree) this.focusHeading();
  }

  private giveFocus(): void {
    if (!this.page || this.page.contains(document.activeElement) || isCovered()) return;
    this.lastFocus.get(this.page)?.focus({ preventScroll: true });
    if (!this.page.contains(document.activeElement)) this.focusHeading();
  }

  private focusHeading(): void {
    if (!this.heading || isCovered()) return;
    this.heading.tabIndex = -1;
    this.heading.focus({ preventScroll: true });
  }
}

const isCovered = () => document.querySelector(OPEN_OVERLAY) !== null;

function headingOf(page: HTMLElement): HTMLElement | undefined {
  const shown = page.querySelector(`${PAGE}:not(.ion-page-hidden)`) ?? page;
  return shown.querySelector<HTMLElement>('h1') ?? shown.querySelector('h2') ?? page.querySelector('h1') ?? undefined;
}
