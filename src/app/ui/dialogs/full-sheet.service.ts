import { inject, Injectable, type Type } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { LoadingService } from './loading.service';

/** Opens sheets that fill the screen. The loading overlay catches a second tap, which would open a second sheet. */
@Injectable({ providedIn: 'root' })
export class FullSheetService {
  private readonly modals = inject(ModalController);
  private readonly loading = inject(LoadingService);

  /** `label` is for screen readers. Answers once the sheet is shown. */
  async open(component: Type<unknown>, label: string, componentProps: Record<string, unknown> = {}): Promise<void> {
    await this.loading.show();
    const sheet = await this.modals.create({ component, componentProps, htmlAttributes: { 'aria-label': label } });
    await sheet.present();
    await this.loading.dismiss();
  }
}
