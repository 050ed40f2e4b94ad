/*
 * Gathers the separately stored parts of a payment into one object. The account and the lines to
 * pay decide whether a payment exists at all; they are read first, and the other keys are only
 * read when both are there.
 */
import { inject, Injectable } from '@angular/core';
import type { FrequentPayment, PayableCompany, PayableService } from '@bank/payment/payable-service';
import type { ProductWithBalances } from '@bank/product/product';
import { PAYMENT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import type { Debt, PaymentLine } from './debt';

/** Data of a payment. */
export interface StoredPayment {
  readonly account: ProductWithBalances;
  readonly company?: PayableCompany | null;
  readonly service?: PayableService | null;
  readonly debtorCode: string;
  /** The debts of the customer code, with the user's choice. */
  readonly payments: readonly Debt[];
  /**
   * Not empty in a payment that `read` returns, in contrast to `payments`, which may be an empty
   * list.
   */
  readonly paymentsToPay: readonly PaymentLine[];
  readonly description: string;
  readonly isPaymentWithoutData: boolean;
  readonly frequent?: FrequentPayment | null;
}

/** Reads the stored payment, for its confirmation and its receipt. */
@Injectable({ providedIn: 'root' })
export class StoredPaymentService {
  private readonly storage = inject(StorageService);

  /** `undefined` when there is no payment. */
  async read(): Promise<StoredPayment | undefined> {
    const account = await this.storage.get<ProductWithBalances>(PAYMENT_DATA.account);
    const paymentsToPay = await this.storage.get<PaymentLine[]>(PAYMENT_DATA.paymentsToPay);
    // An empty list counts as no payment, just like a missing one: for both, the negated length is
    // true.
    if (!account || !paymentsToPay?.length) return undefined;
    // Missing texts, debts and the flag get a default, so callers needn't check them. Company,
    // service and frequent payment are passed on as read and may be null or undefined.
    return {
      account,
      paymentsToPay,
      company: await this.storage.get(PAYMENT_DATA.company),
      service: await this.storage.get(PAYMENT_DATA.service),
      debtorCode: (await this.storage.get<string>(PAYMENT_DATA.debtorCode)) ?? '',
      payments: (await this.storage.get<Debt[]>(PAYMENT_DATA.payments)) ?? [],
      description: (await this.storage.get<string>(PAYMENT_DATA.description)) ?? '',
      isPaymentWithoutData: (await this.storage.get<boolean>(PAYMENT_DATA.isPaymentWithoutData)) ?? false,
      frequent: await this.storage.get(PAYMENT_DATA.paymentFrequentData),
    };
  }
}
