import { Injectable } from '@angular/core';
import { PAY_TYPES_DATA, PAYMENT_DATA } from '@phone/storage/flow-keys.constants';
import { FlowData } from '@session/flow-data';
import type { PayType } from './pay-types.constants';

interface PaymentHub {
  /** Id of the company that pays. */
  readonly companyId: string;
  /** Kind of payment that the hub shows when the user comes back. */
  readonly payType: PayType;
}

/** What the payments hub shares with bills, credits and taxes. */
@Injectable({ providedIn: 'root' })
export class PaymentHubData extends FlowData<PaymentHub> {
  protected readonly keys = { companyId: PAYMENT_DATA.economicGroup, payType: PAY_TYPES_DATA.data };
}
