/*
 * Gathers values that are stored under separate keys into one object. `read` fetches them one
 * after the other on each call and keeps nothing here, so a caller that needs newer values has to
 * read again.
 */
import { inject, Injectable } from '@angular/core';
import type { ApiAnswer } from '@bank/api-answer';
import type { CreditDetail } from '@bank/credit/credit';
import type { ProductWithBalances } from '@bank/product/product';
import { CREDIT_PAYMENT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import type { SelectedQuota } from './payable-quotas';

/** Data of the payment. Members of later steps are missing. */
export interface StoredPayment {
  readonly creditDetail?: ApiAnswer<CreditDetail> | null;
  readonly chargeAccount?: ProductWithBalances | null;
  readonly totalToPay: number;
  readonly selectedQuotas: readonly SelectedQuota[];
}

/** Reads the stored payment, for its confirmation and its receipt. */
@Injectable({ providedIn: 'root' })
export class StoredPaymentService {
  private readonly storage = inject(StorageService);

  async read(): Promise<StoredPayment> {
    // These names are storage keys here; the returned object uses them again for the values.
    const { creditDetail, chargeAccount, totalToPay, selectedQuotas } = CREDIT_PAYMENT_DATA;
    // Only null and undefined get a default: a missing total becomes 0, missing quotas an empty
    // list.
    return {
      creditDetail: (await this.storage.get<ApiAnswer<CreditDetail>>(creditDetail)) ?? null,
      chargeAccount: (await this.storage.get<ProductWithBalances>(chargeAccount)) ?? null,
      totalToPay: (await this.storage.get<number>(totalToPay)) ?? 0,
      selectedQuotas: (await this.storage.get<SelectedQuota[]>(selectedQuotas)) ?? [],
    };
  }
}
