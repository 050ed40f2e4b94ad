import { inject, Injectable } from '@angular/core';
import { PAYMENT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';

/** Data of a customer code. It must be deleted before the next code, or the user could pay another customer's bills. */
const LEFTOVERS: readonly string[] = [
  PAYMENT_DATA.paymentsTemp,
  PAYMENT_DATA.paymentsToPay,
  PAYMENT_DATA.description,
  PAYMENT_DATA.totalToPay,
  PAYMENT_DATA.isPaymentWithoutData,
  PAYMENT_DATA.paymentFrequentData,
  PAYMENT_DATA.saveResponse,
];

/** Data of a payment: company, service, code and bills. */
const CUSTOMER: readonly string[] = [
  PAYMENT_DATA.company,
  PAYMENT_DATA.service,
  PAYMENT_DATA.debtorCode,
  PAYMENT_DATA.payments,
];

/** Data for the receipt. */
const RECEIPT: readonly string[] = [PAYMENT_DATA.constancyData, PAYMENT_DATA.account, PAYMENT_DATA.errorConstancy];

/** Deletes the data of a service payment. Wait for it before the next page opens. */
@Injectable({ providedIn: 'root' })
export class PaymentCleanUpService {
  private readonly storage = inject(StorageService);

  /** Call it before storing the bills of another customer code. */
  forgetDebts(): Promise<void> {
    return this.remove(LEFTOVERS);
  }

  /** Call it when a payment starts. The account that pays stays, because users mostly use the same one. */
  forgetCustomer(): Promise<void> {
    return this.remove([...LEFTOVERS, ...CUSTOMER]);
  }

  /** Call it when a payment ends. */
  forgetPayment(): Promise<void> {
    return this.remove([...LEFTOVERS, ...CUSTOMER, ...RECEIPT]);
  }

  private async remove(keys: readonly string[]): Promise<void> {
    await Promise.all(keys.map((key) => this.storage.remove(key)));
  }
}
