import { inject, Injectable } from '@angular/core';
import { PAYMENT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';

/** What one customer code leaves behind. With it the next one would show, and pay, another customer's bills. */
const LEFTOVERS: readonly string[] = [
  PAYMENT_DATA.paymentsTemp,
  PAYMENT_DATA.paymentsToPay,
  PAYMENT_DATA.description,
  PAYMENT_DATA.totalToPay,
  PAYMENT_DATA.isPaymentWithoutData,
  PAYMENT_DATA.paymentFrequentData,
  PAYMENT_DATA.saveResponse,
];

/** Company, service and code with what they owe: a new payment begins without them. */
const CUSTOMER: readonly string[] = [
  PAYMENT_DATA.company,
  PAYMENT_DATA.service,
  PAYMENT_DATA.debtorCode,
  PAYMENT_DATA.payments,
];

/** What a sent payment needed for its receipt. */
const RECEIPT: readonly string[] = [PAYMENT_DATA.constancyData, PAYMENT_DATA.account, PAYMENT_DATA.errorConstancy];

/** The one place that forgets a service payment. Wait for it before the next page opens. */
@Injectable({ providedIn: 'root' })
export class PaymentCleanUpService {
  private readonly storage = inject(StorageService);

  /** Before the debts of another customer code are kept. */
  forgetDebts(): Promise<void> {
    return this.remove(LEFTOVERS);
  }

  /** Where a payment begins. The charge account stays: the user mostly pays from the same one. */
  forgetCustomer(): Promise<void> {
    return this.remove([...LEFTOVERS, ...CUSTOMER]);
  }

  /** Where a payment ends. */
  forgetPayment(): Promise<void> {
    return this.remove([...LEFTOVERS, ...CUSTOMER, ...RECEIPT]);
  }

  private async remove(keys: readonly string[]): Promise<void> {
    await Promise.all(keys.map((key) => this.storage.remove(key)));
  }
}
