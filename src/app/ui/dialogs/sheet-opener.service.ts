import { inject, Injectable } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { ModalController } from '@ionic/angular/modal-controller';
import type { ModalOptions, OverlayEventDetail } from '@ionic/core/components';
import { catchError, defer, EMPTY, firstValueFrom } from 'rxjs';
import { untilNavigation } from '../page/until-navigation';
import { AlertService } from './alert.service';

export interface OpenSheet<Result> {
  readonly sheet: HTMLIonModalElement;
  /** Answers when the sheet starts to close. */
  readonly closing: Promise<OverlayEventDetail<Result>>;
}

/**
 * Opens sheets. After quick taps on two things, only the first one counts: two sheets that appear at once compete for
 * the focus, and a sheet would stay above the page that the other tap opens.
 */
@Injectable({ providedIn: 'root' })
export class SheetOpenerService {
  private readonly modals = inject(ModalController);
  private readonly alerts = inject(AlertService);
  private readonly router = inject(Router);
  private readonly untilNavigation = untilNavigation();
  private isOpening = false;

  /**
   * Answers once the sheet is shown, or with `undefined` when it isn't. `prepare` runs right before it appears. Give a
   * promise when something has to load before: the user may leave the page meanwhile.
   */
  async open<Result>(
    options: ModalOptions | Promise<ModalOptions>,
    prepare?: (sheet: HTMLIonModalElement) => unknown,
  ): Promise<OpenSheet<Result> | undefined> {
    const page = this.router.url;
    // Nothing may cover the next page while the code of this sheet still loads.
    const loading = defer(() => Promise.all([options, ModalController.preload()])).pipe(
      this.untilNavigation(),
      catchError(() => {
        void this.alerts.tellLostCode();
        return EMPTY;
      }),
    );
    const [loaded] = await firstValueFrom(loading, { defaultValue: [] });
    if (!loaded || this.isOpening) return undefined;
    this.isOpening = true;
    try {
      const sheet = await this.modals.create(loaded);
      await prepare?.(sheet);
      if (this.router.currentNavigation() || this.router.url !== page) {
        sheet.remove();
        return undefined;
      }
      const closing = sheet.onWillDismiss<Result>();
      this.closeWithPage(sheet, closing);
      await sheet.present();
      return { sheet, closing };
    } finally {
      this.isOpening = false;
    }
  }

  /** A sheet must not stay above another page. */
  private closeWithPage(sheet: HTMLIonModalElement, closing: Promise<unknown>): void {
    const leaving = this.router.events.subscribe((event) => {
      if (event instanceof NavigationStart) void sheet.dismiss();
    });
    void closing.then(() => leaving.unsubscribe());
  }
}
