import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { ENDPOINT_BIOMETRIC } from './biometric.endpoints';
import type { FaceEnrolment, FaceEnrolmentRequest } from './face-check';

/** Identity by face. */
@Injectable({ providedIn: 'root' })
export class BiometricService {
  private readonly bank = inject(BankHttpService);

  /** Too many failed tries lock the user for a day. */
  validate(): Observable<ApiAnswer<{ isLocked: boolean }>> {
    return this.bank.post(apiUrl(ENDPOINT_BIOMETRIC.validateBiometric), null);
  }

  enrollExpress(request: FaceEnrolmentRequest): Observable<ApiAnswer<FaceEnrolment>> {
    return this.bank.post(apiUrl(ENDPOINT_BIOMETRIC.enrollExpress), request);
  }
}
