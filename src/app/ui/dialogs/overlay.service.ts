import { Injectable } from '@angular/core';

/** Dialogs and sheets that protect the session: the inactivity notice and the offer to stay signed in. */
const PROTECTS_SESSION = 'ion-alert.alert-priority, ion-modal#refresh';

/**
 * Closes dialogs and sheets in bulk, the topmost first. Those that protect the session stay open, unless
 * `all` is asked for, which only the end of a session does. One that refuses to close is left behind.
 */
@Injectable({ providedIn: 'root' })
export class OverlayService {
  constructor() {
    for (const kind of ['Alert', 'Loading', 'Modal']) {
      document.addEventListener(`ion${kind}DidDismiss`, () => setTimeout(givePageBack));
    }
  }

  async closeDialogs({ all = false } = {}): Promise<void> {
    await this.close('ion-alert', all);
  }

  async closeSheets({ all = false } = {}): Promise<void> {
    await this.close('ion-modal', all);
  }

  /** One that opens meanwhile is closed too. */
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

/** Ionic hides the page from screen readers under an overlay, and leaves it hidden when two of them go at once. */
function givePageBack(): void {
  if (document.querySelector(':is(ion-alert, ion-loading, ion-modal):not(.overlay-hidden)')) return;
  document.querySelector('ion-app > ion-router-outlet')?.removeAttribute('aria-hidden');
  document.body.classList.remove('backdrop-no-scroll');
}
