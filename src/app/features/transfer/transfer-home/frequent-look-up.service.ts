import { inject, Injectable } from '@angular/core';
import { map, type Observable, of, throwError } from 'rxjs';
import { type ApiFailure, isRefused } from '@bank/api-answer';
import type { FrequentTransfer } from '@bank/transfer/frequent-transfer';
import { TransferService } from '@bank/transfer/transfer.service';
import { ACCOUNT_TYPES } from '@operations/accounts/account.constants';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { fillText } from '@shared/helpers/fill-text';
import { TRANSFER_TYPE_THIRD, TRANSFER_TYPES, type TransferType } from '@shared/tables/transfer-types.constants';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_TRANSFER } from '@shared/texts/message-transfer.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import type { GivenSteps } from '../transfer-navigation.service';

/** Current data of a frequent transfer's destination. */
type FoundDestination = Pick<
  GivenSteps,
  'thirdTransferType' | 'destinationForm' | 'bank' | 'beneficiary' | 'frequentDetail'
>;

const { third, own, abroad } = TRANSFER_TYPES;
const withoutHyphen = (number: string): string => number.replace('-', '');

/** Looks up whether a frequent transfer can still be made, and where its money goes now. */
@Injectable({ providedIn: 'root' })
export class FrequentLookUpService {
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly company = inject(CompanyData);
  private readonly transferService = inject(TransferService);

  /**
   * Whether the user still has access to its accounts. Shows a message if not. When the record names no charge account,
   * the user chooses one on the next page.
   */
  async isUsable(frequent: FrequentTransfer, kind: TransferType): Promise<boolean> {
    const { chargeAccount, chargeProduct, destinationAccount, nameFrequent } = frequent;
    const { products = [] } = await this.company.read('products');
    const isThere = (id: string | undefined) => products.some((product) => product.id === id);
    const charge = kind.code === abroad.code ? chargeProduct?.chargeProductID : chargeAccount?.idChargeProduct;
    const hasDestination = kind.code !== own.code || isThere(destinationAccount?.idDestinationProduct);
    if ((!charge || isThere(charge)) && hasDestination) return true;
    const { title, message } = MESSAGE_TRANSFER.restrictedAccountTransfer;
    void this.alertService.dialogShow({
      type: AlertType.warning,
      title,
      message: fillText(message, {
        value: kind.code === third.code ? '' : 'o destino',
        nombredefrecuente: (nameFrequent || '-').toUpperCase(),
      }),
    });
    return false;
  }

  lookUp({ destinationAccountThird, idFrequent }: FrequentTransfer, kind: TransferType): Observable<FoundDestination> {
    if (kind.code === own.code) return of({});
    if (kind.code === abroad.code && idFrequent) {
      return this.transferService
        .frequentDetailTransferAbroad(idFrequent)
        .pipe(map(({ data }) => ({ frequentDetail: data })));
    }
    const { cci, accountNumber, owner, currencyCode, productCode } = destinationAccountThird ?? {};
    if (cci) {
      const destinationForm = { cciNumber: withoutHyphen(cci), companyIsOwner: owner };
      return this.transferService
        .getBank(cci)
        .pipe(map((bank) => ({ thirdTransferType: TRANSFER_TYPE_THIRD.other.code, destinationForm, bank })));
    }
    // Nobody can ever use it, so it counts as refused.
    if (!accountNumber) return throwError((): ApiFailure => ({ error: { errorCode: 'NoDestination' } }));
    const number = withoutHyphen(accountNumber);
    const accountType = ACCOUNT_TYPES.find(
      (type) => type.currencyCode === currencyCode && type.productCode === productCode,
    )?.value;
    const destinationForm = { accountNumber: number, accountType };
    return this.transferService
      .getBeneficiary(number, destinationAccountThird)
      .pipe(map((beneficiary) => ({ thirdTransferType: TRANSFER_TYPE_THIRD.qno.code, destinationForm, beneficiary })));
  }

  /** For a failed `lookUp`. The frequent transfer may have been deleted on another device. */
  async tellUnavailable({ idFrequent, nameFrequent }: FrequentTransfer, failure: ApiFailure): Promise<void> {
    // The message below advises to delete it. That needs its id, and makes sense only when the bank refuses it.
    const isKept = !idFrequent || !isRefused(failure);
    if (!(await this.globalHandle.handleError(failure, isKept)) || isKept) return;
    const { title, message } = MESSAGE_TRANSFER.frequentTransferUnavailable;
    await this.alertService.dialogShow({
      type: AlertType.warning,
      title,
      message: fillText(message, { nombredefrecuente: (nameFrequent || '-').toUpperCase() }),
      trackingId: failure.error?.trackingId,
    });
  }
}
