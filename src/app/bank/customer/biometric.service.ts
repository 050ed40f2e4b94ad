import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { ENDPOINT_BIOMETRIC } from './biometric.endpoints';
import { FACE_ENROLMENT, type FaceEnrolment, type FaceEnrolmentRequest } from './face-check';

/** Face checks. */
@Injectable({ providedIn: 'root' })
export class BiometricService {
  private readonly bank = inject(BankHttpService);

  /** Whether face checks are locked. After too many failures they are, for a day. */
  validate(): Observable<ApiAnswer<{ isLocked?: boolean }>> {
    return this.bank.read(apiUrl(ENDPOINT_BIOMETRIC.validateBiometric), null, {});
  }

  enrollExpress(request: FaceEnrolmentRequest): Observable<ApiAnswer<FaceEnrolment>> {
    return this.bank.read(apiUrl(ENDPOINT_BIOMETRIC.enrollExpress), request, FACE_ENROLMENT);
  }
}
