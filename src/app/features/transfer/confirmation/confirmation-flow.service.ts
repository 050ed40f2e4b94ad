/*
 * Loads the stored steps for a confirmation page, decides whether the user may be there, and opens
 * the sheet with the details. On entering, the steps, the companies and the customer are read
 * together, and the visit then ends in one of three ways: forward if the transfer was already
 * sent, back to the transfer home if something is missing, or with the input signal filled. The
 * details are opened from data that the page passes in, not from that signal.
 */
import { inject, Injectable, signal, type Type } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { EconomicGroupService } from '@operations/accounts/economic-group.service';
import { findExchangeCombination } from '@operations/exchange/exchange.helper';
import type { TransferRate } from '@operations/transfer-steps/transfer-steps';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER } from '@phone/storage/storage-keys.constants';
import { CompanyData } from '@session/company-data';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { TRANSFER_TYPE_THIRD } from '@shared/tables/transfer-types.constants';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { hasRecipient } from '../has-recipient';
import { TransferData } from '../transfer-data';
import { TransferNavigationService } from '../transfer-navigation.service';
import type { ConfirmationInput } from './confirmation-data';

/** What both confirmation pages share. */
@Injectable()
export class ConfirmationFlowService {
  private readonly accounts = inject(EconomicGroupService);
  private readonly company = inject(CompanyData);
  private readonly encryption = inject(EncryptionService);
  private readonly nav = inject(NavController);
  private readonly navigation = inject(TransferNavigationService);
  private readonly data = inject(TransferData);
  private readonly sheets = inject(FullSheetService);

  /** Values of the earlier steps, read again on each visit. */
  readonly input = signal<ConfirmationInput | undefined>(undefined);

  /**
   * Sets the input after the checks have passed; a visit that is redirected leaves the signal as
   * it was.
   */
  async enter(): Promise<void> {
    // The three reads don't depend on one another and run in parallel. If one fails, the whole
    // call rejects and no redirect happens. Missing companies become an empty list.
    const [steps, { companies = [] }, customer] = await Promise.all([
      this.data.read(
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
        'commission',
        'sendtype',
        'frequent',
        'transferData',
        'TRANSFER_TC',
      ),
      this.company.read('companies'),
      this.encryption.decryptData<CustomerProfile>(CUSTOMER),
    ]);
    const { transferAmount, amountForm, chargeAccount, thirdTransferType, sendtype, transferData } = steps;
    // A transfer of the type "other" needs a stored sendtype. For the remaining types, and when
    // there is no third type, the first comparison is already true.
    const hasWay = thirdTransferType !== TRANSFER_TYPE_THIRD.other.code || sendtype;
    const isHere = await this.navigation.isOnRoad();
    // Already sent: the user must not confirm it a second time.
    if (isHere && transferData) return this.navigation.goForward();
    // Has to follow the check for a sent transfer, which would otherwise end at the home instead
    // of going forward.
    if (!isHere || !hasRecipient(steps) || !hasWay || !transferAmount || !amountForm || !chargeAccount) {
      await this.nav.navigateRoot(transferRoutesConst.home.fullPath);
      return;
    }
    // The three required steps are named again because the check above narrowed the local
    // constants, not the properties of steps.
    this.input.set({
      steps: { ...steps, transferAmount, amountForm, chargeAccount },
      companies,
      customer,
    });
  }

  /** Opens the page's sheet with all details. */
  async showDetail(
    component: Promise<Type<unknown>>,
    transferData: TransferConfirmationData,
    transferTc?: TransferRate,
  ): Promise<void> {
    // The lookups need the product ids of both accounts; a destination that is not found leaves
    // destiny undefined.
    const { currency, accountTypeCurrency, transferType, idProduct, destIdProduct } = transferData;
    const charge = await this.accounts.findAccount(idProduct);
    const destiny = await this.accounts.findAccount(destIdProduct);
    // The currency of the found destination account comes first, then that of the account type,
    // then that of the transfer. An empty accountTypeCurrency also falls through to the last one.
    const arrives = destiny?.currency.code ?? (accountTypeCurrency || currency);
    // The combination is searched by three currencies in order: charged, typed and arriving. Soles
    // charged for a transfer typed in dollars to an account in dollars give PEN, USD, USD.
    await this.sheets.open(component, 'Detalle de transferencia', {
      transferData,
      transferTc,
      exchangeRateCombinationDetail: findExchangeCombination([charge?.currency.code, currency, arrives], transferType),
    });
  }
}
