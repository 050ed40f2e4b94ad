import { inject, Injectable, signal, type Type } from '@angular/core';
import { ModalController } from '@ionic/angular/modal-controller';
import { NavController } from '@ionic/angular/nav-controller';
import type { Company } from '@bank/customer/company';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { findExchangeCombination } from '@operations/exchange/exchange.helper';
import type { TransferRate } from '@operations/transfer-steps/transfer-steps';
import { TransferStepsService } from '@operations/transfer-steps/transfer-steps.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { COMPANIES, CUSTOMER } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import { TransferNavigationService } from '../transfer-navigation.service';
import type { ConfirmationInput } from './confirmation-data';

/** What both confirmation pages share. */
@Injectable()
export class ConfirmationFlowService {
  private readonly encryption = inject(EncryptionService);
  private readonly loading = inject(LoadingService);
  private readonly modals = inject(ModalController);
  private readonly nav = inject(NavController);
  private readonly navigation = inject(TransferNavigationService);
  private readonly steps = inject(TransferStepsService);
  private readonly storage = inject(StorageService);

  /** Values of the earlier steps, read again on each visit. */
  readonly input = signal<ConfirmationInput | undefined>(undefined);

  async enter(): Promise<void> {
    const [steps, companies, customer] = await Promise.all([
      this.steps.read(
        'transferType',
        'thirdTransferType',
        'transferAmount',
        'amountForm',
        'chargeAccount',
        'destinyAccount',
        'destinationForm',
        'bank',
        'beneficiary',
        'transferBeneficiary',
        'sendtype',
        'frequent',
        'transferData',
        'TRANSFER_TC',
      ),
      this.storage.get<readonly Company[]>(COMPANIES),
      this.encryption.decryptData<CustomerProfile>(CUSTOMER),
    ]);
    const { transferAmount, amountForm, chargeAccount, transferData } = steps;
    // Already sent: the user must not confirm it a second time.
    if (transferData) return this.navigation.goForward();
    if (!transferAmount || !amountForm || !chargeAccount) {
      await this.nav.navigateRoot(transferRoutesConst.home.fullPath);
      return;
    }
    this.input.set({
      steps: { ...steps, transferAmount, amountForm, chargeAccount },
      companies: companies ?? [],
      servicePointName: customer?.servicePointName,
    });
  }

  /** Opens the sheet with all details. The sheet itself closes the loading overlay. */
  async showDetail(
    component: Type<unknown>,
    transferData: TransferConfirmationData,
    rate?: TransferRate,
  ): Promise<void> {
    await this.loading.show();
    const { chargeAccount, destinyAccount } = this.input()?.steps ?? {};
    const { currency, accountTypeCurrency, transferType } = transferData;
    const arrives = destinyAccount?.currency.code ?? (accountTypeCurrency || currency);
    const sheet = await this.modals.create({
      component,
      componentProps: {
        transferData,
        transferTc: rate,
        exchangeRateCombinationDetail: findExchangeCombination(
          [chargeAccount?.currency.code, currency, arrives],
          transferType,
        ),
      },
      htmlAttributes: { 'aria-label': 'Detalle de transferencia' },
    });
    await sheet.present();
  }
}
