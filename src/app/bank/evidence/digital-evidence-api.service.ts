import { inject, Injectable } from '@angular/core';
import { defer, type Observable, switchMap } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { BankHttpService } from '@bank/bank-http.service';
import { generateHmac } from './crypto-native';
import { DigitalEvidenceService } from './digital-evidence.service';

/** Signs and sends operations that move money. The bank checks that they were not changed on the way. */
@Injectable({ providedIn: 'root' })
export class DigitalEvidenceApiService {
  private readonly bank = inject(BankHttpService);
  private readonly evidence = inject(DigitalEvidenceService);

  /**
   * Sends the whole request; `toRecord` picks the part that is signed. When a signed part or the key is missing, it
   * fails and sends nothing. An expired key is used too: the bank decides. `number` is the part of the answer that
   * identifies the operation.
   */
  save<Request, Answer>(
    url: string,
    request: Request,
    toRecord: (request: Request) => unknown,
    number: keyof Answer,
  ): Observable<ApiAnswer<Answer>> {
    return defer(async () => {
      const record = toRecord(request);
      const stored = await this.evidence.getStoredHash();
      if (!stored) throw new Error('No key to sign the operation with');
      return { key: stored.key, record };
    }).pipe(
      switchMap(({ key, record }) => generateHmac(key, record)),
      switchMap((signature) => this.bank.save<Answer>(url, request, number, { 'x-digital': signature })),
    );
  }
}
