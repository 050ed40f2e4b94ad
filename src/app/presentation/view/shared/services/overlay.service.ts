import { Injectable } from '@angular/core';

/** Dialogs and sheets that protect the session: the inactivity notice and the offer to stay signed in. */
const PROTECTS_SESSION = 'ion-alert.alert-priority, ion-modal#refresh';

/**
 * Closes dialogs and sheets in bulk, the topmost first. Those that protect the session stay open, unless
 * `all` is asked for, which only the end of a session does. One that refuses to close is left behind.
 */
@Injectable({ providedIn: 'root' })
export class OverlayService {
  async closeDialogs({ all = false } = {}): Promise<void> {
    await this.close('ion-alert', all);
  }

  async closeSheets({ all = false } = {}): Promise<void> {
    await this.close('ion-modal', all);
  }

  private async close(tag: 'ion-alert' | 'ion-modal', all: boolean): Promise<void> {
    const open = [...document.querySelectorAll<HTMLIonAlertElement | HTMLIonModalElement>(tag)].reverse();
    for (const overlay of open) {
      if (all || !overlay.matches(PROTECTS_SESSION)) await overlay.dismiss();
    }
  }
}
