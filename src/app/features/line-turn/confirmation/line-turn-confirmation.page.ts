/*
 * Shows the stored draw with the user's email and collects two acceptances before the selfie step.
 * Each visit reads the draw again from DrawData, and without one the user goes back home. Nothing
 * is sent or stored here: moving on just opens the biometrics page, which reads the same draw for
 * itself.
 */
import { Component, inject, signal } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { ConfirmationComponent } from '@operations/confirmation/confirmation.component';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { lineTurnRoutesConst } from '@shared/routes/line-turn-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { pageVisit } from '@ui/page/page-visit';
import type { Draw } from '../draw';
import { DrawData } from '../draw-data';
import { DrawFactsComponent } from '../draw-facts.component';
import { LineTurnTermsComponent } from './line-turn-terms.component';

/** Second step of a draw: the user checks the data, and accepts the terms and the selfie. */
@Component({
  selector: 'qno-line-turn-confirmation',
  imports: [CheckboxComponent, ConfirmationComponent, DrawFactsComponent],
  templateUrl: './line-turn-confirmation.page.html',
  styles: `
    .app {
      color: var(--qno-information-text);
      font-weight: var(--qno-medium);
    }
  `,
})
export class LineTurnConfirmationPage {
  private readonly data = inject(DrawData);
  private readonly encryption = inject(EncryptionService);
  private readonly sheets = inject(FullSheetService);
  private readonly nav = inject(NavController);

  /**
   * Undefined until the first read ends, and again when a later visit finds no draw.
   */
  protected readonly lineTurnData = signal<Draw | undefined>(undefined);
  protected readonly email = signal<string | undefined>(undefined);
  protected readonly termsAndPolicies = signal(false);
  protected readonly validateIdentity = signal(false);

  constructor() {
    pageVisit({ enter: () => this.initData() });
  }

  /** Loads the draw at each visit. If it has changed, the user must accept the terms again. */
  private async initData(): Promise<void> {
    // Both boxes are cleared at every visit, whether or not the draw differs, and before the first
    // await, so an earlier acceptance never stands beside newly loaded data.
    this.termsAndPolicies.set(false);
    this.validateIdentity.set(false);
    const { draw } = await this.data.read('draw');
    this.lineTurnData.set(draw);
    // Stops before the customer is decrypted; the navigation isn't awaited.
    if (!draw) return void this.nav.navigateBack(mainRoutesConst.home.fullPath);
    // Comes from the stored customer, as the draw holds no email. Without a customer it is
    // undefined.
    this.email.set((await this.encryption.decryptData<CustomerProfile>(CUSTOMER))?.email);
  }

  /**
   * Opening the terms doesn't tick the box; accepting them stays a separate act.
   */
  protected async showAlertTermsAndCondition(): Promise<void> {
    await this.sheets.open(LineTurnTermsComponent, 'Términos y Condiciones del Giro de Linea Revolvente');
  }

  protected async onNext(): Promise<void> {
    await this.nav.navigateForward(lineTurnRoutesConst.lineTurnBiometrics.fullPath);
  }

  protected async onBack(): Promise<void> {
    await this.nav.navigateBack(lineTurnRoutesConst.lineTurnHome.fullPath);
  }
}
