import { inject, Injectable } from '@angular/core';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';

/** Opens the terms of the digital token. */
@Injectable({ providedIn: 'root' })
export class TokenTermsConditionsModalService {
  private readonly sheets = inject(FullSheetService);

  async presentModal(): Promise<void> {
    const component = import('./token-terms-conditions-modal.component').then(
      (code) => code.TokenTermsConditionsModalComponent,
    );
    await this.sheets.open(component, 'Términos y condiciones');
  }
}
