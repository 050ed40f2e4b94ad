import { Injectable } from '@angular/core';
import { PAYMENT_DATA, SUNAT_DATA, TRANSFER_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';

/** What a history shows. Its filter starts with it. */
interface Shown {
  /** Id of the company. */
  readonly historyChargeEconomicGroupId: string;
  /** Id of the account that pays. */
  readonly historyChargeAccountId: string;
}

/** What a history shares with its filter. */
export abstract class HistoryData extends FlowData<Shown> {}

/** Of all transfers, also those abroad. The form of a campaign starts with the same company. */
@Injectable({ providedIn: 'root' })
export class TransferHistoryData extends HistoryData {
  protected readonly keys = TRANSFER_DATA;
}

@Injectable({ providedIn: 'root' })
export class PaymentHistoryData extends HistoryData {
  protected readonly keys = PAYMENT_DATA;
}

@Injectable({ providedIn: 'root' })
export class TaxHistoryData extends HistoryData {
  protected readonly keys = SUNAT_DATA;
}
