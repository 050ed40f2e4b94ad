import { Injectable } from '@angular/core';
import type { OperationTracker } from '@bank/operation';
import type { ExchangeQuote } from '@bank/exchange/exchange-quote';
import type { FrequentAbroadDetail, SavedAbroadTransfer } from '@bank/transfer/transfer-abroad-detail';
import { TRANSFER_ABROAD } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';
import type {
  AbroadTransferData,
  Beneficiary,
  CompanyForm,
  CountryOption,
  CurrencyOption,
  ReasonOption,
  Recipient,
} from './abroad-records';

interface AbroadTransfer {
  readonly companyForm: CompanyForm;
  readonly beneficiaryForm: Beneficiary;
  readonly recipientForm: Recipient;
  /** Whether the form has passed all its rules. Missing for the data of a frequent transfer, which no form has checked. */
  readonly companyFormValid: boolean;
  readonly beneficiaryFormValid: boolean;
  readonly recipientFormValid: boolean;
  readonly countries: readonly CountryOption[];
  readonly saveCurrenciesAbroad: readonly CurrencyOption[];
  readonly saveReasonsAbroad: readonly ReasonOption[];
  readonly exchangeRateAbroad: ExchangeQuote;
  readonly transferAmountAbroad: AbroadTransferData;
  /** The newest state of the sent transfer. */
  readonly trackerDetail: OperationTracker;
  /** The bank has accepted the transfer. It must not be sent again. */
  readonly saveResponse: SavedAbroadTransfer;
  readonly frequentDetail: FrequentAbroadDetail;
  /** The user has begun a frequent transfer. */
  readonly isFrequent: boolean;
}

/** What the pages of a transfer abroad share. */
@Injectable({ providedIn: 'root' })
export class AbroadData extends FlowData<AbroadTransfer> {
  protected readonly keys = TRANSFER_ABROAD;

  async clear(): Promise<void> {
    const { isFrequent, ...oneTransfer } = this.keys;
    await this.forget(...(Object.keys(oneTransfer) as (keyof typeof oneTransfer)[]));
  }
}
