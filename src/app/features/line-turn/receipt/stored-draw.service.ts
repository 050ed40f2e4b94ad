import { inject, Injectable } from '@angular/core';
import type { ApiAnswer } from '@bank/api-answer';
import type { SavedLineTurn } from '@bank/credit/line-turn';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { EncryptionService } from '@phone/storage/encryption.service';
import { CUSTOMER, LINE_TURN_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import type { Draw } from '../draw';

/** A sent draw, with the bank's confirmation and the user's data. */
export interface SentDraw {
  readonly draw: Draw;
  readonly saved?: SavedLineTurn;
  readonly customer?: CustomerProfile | null;
}

@Injectable({ providedIn: 'root' })
export class StoredDrawService {
  private readonly storage = inject(StorageService);
  private readonly encryption = inject(EncryptionService);

  async read(): Promise<SentDraw | undefined> {
    const customer = await this.encryption.decryptData<CustomerProfile>(CUSTOMER);
    const draw = await this.storage.get<Draw>(LINE_TURN_DATA.data);
    const answer = await this.storage.get<ApiAnswer<SavedLineTurn>>(LINE_TURN_DATA.saveResponse);
    return draw ? { draw, customer, ...(answer && { saved: answer.data }) } : undefined;
  }
}
