import { inject, Injectable, type Type } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { LoadingService } from './loading.service';

/** Whether the page is visible above the sheet. */
export const TALL_SHEET = 'tall-sheet';

/** Opens sheets that fill the screen. The loading overlay catches a second tap, which would open a second sheet. */
@Injectable({ providedIn: 'root' })
export class FullSheetService {
  private readonly modals = inject(ModalController);
  private readonly loading = inject(LoadingService);

  /** `label` is for screen readers. Gives the sheet once it is shown. */
  async open(
    component: Type<unknown>,
    label: string,
    componentProps: Record<string, unknown> = {},
    cssClass?: typeof TALL_SHEET,
  ): Promise<HTMLIonModalElement> {
    await this.loading.show();
    const htmlAttributes = { 'aria-label': label };
    const sheet = await this.modals.create({ component, componentProps, cssClass, htmlAttributes });
    await sheet.present();
    await this.loading.dismiss();
    return sheet;
  }
}
