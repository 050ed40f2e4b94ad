import { Injectable } from '@angular/core';
import type { ApiAnswer } from '@bank/api-answer';
import type { OperationTracker, SavedOperation } from '@bank/operation';
import type { Account } from '@bank/product/product';
import { taxCurrency } from '@bank/sunat/save-request';
import type { SunatDebt } from '@bank/sunat/sunat-payment';
import { SUNAT_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';
import { findCurrency } from '@shared/helpers/find-currency';

/** What the user has entered for a tax payment. */
export interface TaxPayment {
  readonly dataForm: {
    /** The company that pays. */
    readonly economicGroup: string;
    /** SUNAT's number as the user typed it. */
    readonly nps: string;
    readonly chargeAccount: Account;
    readonly description?: string | null;
  };
  /** SUNAT's number with 13 digits. */
  readonly nps: string;
  /** The bank's answer with the amount to pay. */
  readonly sunatValidate: ApiAnswer<SunatDebt>;
}

/** What stands before the amount of a tax. */
export function taxSymbol(tax: SunatDebt | undefined): string {
  const currency = taxCurrency(tax);
  return findCurrency(currency)?.code ?? currency;
}

interface Tax {
  /** SUNAT's number of the last search, with 13 digits. */
  readonly nps: string;
  readonly payment: TaxPayment;
  /** The bank's answer. A payment that has one must not be sent again. */
  readonly sent: SavedOperation;
  /** State of the payment whose details are shown. Missing when the bank doesn't know it. */
  readonly trackerDetailData: OperationTracker;
}

/** What the pages of a tax payment share. */
@Injectable({ providedIn: 'root' })
export class TaxData extends FlowData<Tax> {
  protected readonly keys = { ...SUNAT_DATA, payment: SUNAT_DATA.data, sent: SUNAT_DATA.saveResponse };

  /** Call it when a payment starts. */
  forgetPayment(): Promise<void> {
    return this.forget('sent', 'payment', 'trackerDetailData', 'nps');
  }
}
