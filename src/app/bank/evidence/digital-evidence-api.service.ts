import { inject, Injectable } from '@angular/core';
import { defer, type Observable, switchMap } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { BankHttpService } from '@bank/bank-http.service';
import { generateHmac } from './crypto-native';
import { DigitalEvidenceService } from './digital-evidence.service';

/** Sends operations that move money with a signature, by which the bank knows that nobody changed them on the way. */
@Injectable({ providedIn: 'root' })
export class DigitalEvidenceApiService {
  private readonly bank = inject(BankHttpService);
  private readonly evidence = inject(DigitalEvidenceService);

  /**
   * The whole request is sent; `toRecord` picks what is signed of it. Fails, with nothing sent, when the request
   * lacks a part that is signed or when there is no key. An expired key still signs: the bank has the last word.
   */
  post<Request, Answer>(
    url: string,
    request: Request,
    toRecord: (request: Request) => unknown,
  ): Observable<ApiAnswer<Answer>> {
    return defer(async () => {
      const record = toRecord(request);
      const stored = await this.evidence.getStoredHash();
      if (!stored) throw new Error('No key to sign the operation with');
      return { key: stored.key, record };
    }).pipe(
      switchMap(({ key, record }) => generateHmac(key, record)),
      switchMap((signature) => this.bank.post<Answer>(url, request, { 'x-digital': signature })),
    );
  }
}
