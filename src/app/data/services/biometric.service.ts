/*
 * Makes the two calls for recognising a user by face, one for his lock state and one for his
 * enrolment. Both pass the bank's answer on unchanged.
 */
import { inject, Injectable } from '@angular/core';
import { apiUrl } from '@data/utils/api-url';
import { ENDPOINT_BIOMETRIC } from '@data/utils/consts/biometric.endpoints';
import type { ApiAnswer } from '@domain/entities/api-answer';
import type { FaceEnrolment, FaceEnrolmentRequest } from '@domain/entities/customer/face-check';
import type { Observable } from 'rxjs';
import { BankHttpService } from './bank-http.service';

/** Identity by face. */
@Injectable({ providedIn: 'root' })
export class BiometricService {
  private readonly bank = inject(BankHttpService);

  /** Too many failed tries lock the user for a day. */
  validate(): Observable<ApiAnswer<{ isLocked: boolean }>> {
    return this.bank.post(apiUrl(ENDPOINT_BIOMETRIC.validateBiometric), null);
  }

  /**
   * Unlike validate, which posts null, this needs a request from the caller, and its answer is a
   * FaceEnrolment.
   */
  enrollExpress(request: FaceEnrolmentRequest): Observable<ApiAnswer<FaceEnrolment>> {
    return this.bank.post(apiUrl(ENDPOINT_BIOMETRIC.enrollExpress), request);
  }
}
