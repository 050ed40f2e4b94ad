import { inject, Injectable } from '@angular/core';
import type { ApiAnswer } from '@bank/api-answer';
import type { ProductWithBalances } from '@bank/product/product';
import type { SunatDebt } from '@bank/sunat/sunat-payment';
import { SUNAT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';

/** What the user has entered for a tax payment. */
export interface StoredTaxPayment {
  readonly dataForm: {
    /** The company that pays. */
    readonly economicGroup: string;
    /** SUNAT's number as the user typed it. */
    readonly nps: string;
    readonly chargeAccount: ProductWithBalances;
    readonly description?: string | null;
  };
  /** SUNAT's number with 13 digits. */
  readonly nps: string;
  /** The bank's answer with the amount to pay. */
  readonly sunatValidate: ApiAnswer<SunatDebt>;
}

const { data, nps, saveResponse, trackerDetailData } = SUNAT_DATA;

/** Keeps a tax payment between its pages. */
@Injectable({ providedIn: 'root' })
export class StoredTaxPaymentService {
  private readonly storage = inject(StorageService);

  async read(): Promise<StoredTaxPayment | undefined> {
    return (await this.storage.get<StoredTaxPayment>(data)) ?? undefined;
  }

  async keep(payment: StoredTaxPayment): Promise<void> {
    await this.storage.set(data, payment);
  }

  /** Whether the bank has accepted the payment. It must not be sent again. */
  isSent(): Promise<boolean> {
    return this.storage.exists(saveResponse);
  }

  /** Call it before a new payment begins, and wait for it. */
  async forget(): Promise<void> {
    await Promise.all([saveResponse, data, trackerDetailData, nps].map((key) => this.storage.remove(key)));
  }
}
