import { inject, Injectable, type Type } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { LoadingService } from './loading.service';

/** Opens sheets that fill the screen, for details and terms. A second tap meets the busy overlay, not a second sheet. */
@Injectable({ providedIn: 'root' })
export class FullSheetService {
  private readonly modals = inject(ModalController);
  private readonly loading = inject(LoadingService);

  /** `label` tells screen readers what the sheet is. Answers once it is shown. */
  async open(component: Type<unknown>, label: string, componentProps: Record<string, unknown> = {}): Promise<void> {
    await this.loading.show();
    const sheet = await this.modals.create({ component, componentProps, htmlAttributes: { 'aria-label': label } });
    await sheet.present();
    await this.loading.dismiss();
  }
}
