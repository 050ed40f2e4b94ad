import { Injectable } from '@angular/core';

/** Dialogs and sheets that protect the session: the inactivity notice and the offer to stay signed in. */
const PROTECTS_SESSION = 'ion-alert.alert-priority, ion-modal#refresh';

/**
 * Closes all dialogs and sheets, the topmost first. Those that protect the session stay open, except with `all`, which
 * only the end of a session uses. A dialog that refuses to close stays open too.
 */
@Injectable({ providedIn: 'root' })
export class OverlayService {
  constructor() {
    for (const kind of ['Alert', 'Loading', 'Modal']) {
      document.addEventListener(`ion${kind}DidPresent`, hideCovered);
      document.addEventListener(`ion${kind}DidDismiss`, () => {
        // Ionic removes the overlay right after this event.
        queueMicrotask(hideCovered);
        setTimeout(givePageBack);
      });
    }
  }

  async closeDialogs({ all = false } = {}): Promise<void> {
    await this.close('ion-alert', all);
  }

  async closeSheets({ all = false } = {}): Promise<void> {
    await this.close('ion-modal', all);
  }

  /** Also closes those that open in the meantime. */
  private async close(tag: 'ion-alert' | 'ion-modal', all: boolean): Promise<void> {
    const asked = new Set<Element>();
    for (let top = this.topmost(tag, all, asked); top; top = this.topmost(tag, all, asked)) {
      asked.add(top);
      await top.dismiss();
    }
  }

  private topmost(tag: 'ion-alert' | 'ion-modal', all: boolean, asked: ReadonlySet<Element>) {
    const open = [...document.querySelectorAll<HTMLIonAlertElement | HTMLIonModalElement>(tag)];
    return open.filter((overlay) => !asked.has(overlay) && (all || !overlay.matches(PROTECTS_SESSION))).at(-1);
  }
}

/** The open dialogs, sheets and loading overlays, the topmost first. */
function openOverlays(): HTMLElement[] {
  const open = document.querySelectorAll<HTMLElement>(':is(ion-alert, ion-loading, ion-modal):not(.overlay-hidden)');
  const height = (overlay: Element) => Number(getComputedStyle(overlay).zIndex);
  return [...open].sort((a, b) => height(b) - height(a));
}

export const topOverlay = (): HTMLElement | undefined => openOverlays()[0];

/** Ionic hides only the page from screen readers, but not a sheet below another one. */
function hideCovered(): void {
  const [top, ...covered] = openOverlays();
  top?.removeAttribute('aria-hidden');
  for (const overlay of covered) overlay.setAttribute('aria-hidden', 'true');
}

/** Ionic hides the page below an overlay from screen readers. When two overlays close at once, it stays hidden. */
function givePageBack(): void {
  if (topOverlay()) return;
  document.querySelector('ion-app > ion-router-outlet')?.removeAttribute('aria-hidden');
  document.body.classList.remove('backdrop-no-scroll');
}
