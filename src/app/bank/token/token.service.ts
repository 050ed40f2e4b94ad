import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { environment } from '@env';
import { Digipass } from '@phone/digipass';
import { type DigipassAnswer, OtpEntity } from './otp-entity';
import type { AffiliateTokenRequest, UserToken } from './token-information';
import { ENDPOINT_TOKEN } from './token.endpoints';
import type { UnassignTokenRequest } from './unassign-token-request';

const { salt, storageName, staticVector } = environment.digipass;

/**
 * The digital token at both its ends: the bank, which assigns it to a user, and this phone, which makes its codes.
 * A refusal of the phone is an ordinary answer whose `status` is not "success".
 */
@Injectable({ providedIn: 'root' })
export class TokenService {
  private readonly bank = inject(BankHttpService);
  private readonly digipass = inject(Digipass);

  /** The activation code goes to the user by e-mail. */
  assign(): Observable<ApiAnswer<{ serialNumber: string }>> {
    return this.bank.post(apiUrl(ENDPOINT_TOKEN.assign), null);
  }

  affiliate(request: AffiliateTokenRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_TOKEN.affiliate), request);
  }

  /** "ACTIVE" when the user has a digital token on any phone. */
  status(): Observable<ApiAnswer<{ status: string }>> {
    return this.bank.post(apiUrl(ENDPOINT_TOKEN.status), null);
  }

  /** Takes the profile's `id`, like the next one. */
  statusInformation(id: string): Observable<ApiAnswer<{ tokens: UserToken[] }>> {
    return this.bank.post(apiUrl(ENDPOINT_TOKEN.statusInfo, id), null);
  }

  unassignDigitalToken(id: string, request: UnassignTokenRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_TOKEN.unassignDigitalToken, id), request);
  }

  /** Takes the profile's `userID`. The answer's `body` is the derivation code for `affiliate`. */
  digipassRegister(activationCode: string, serialNumber: string, userID: string): Observable<DigipassAnswer> {
    return read(this.digipass.register(salt, storageName, staticVector, serialNumber, activationCode, userID));
  }

  unregister(): Observable<DigipassAnswer> {
    return read(this.digipass.unregister(salt, storageName));
  }

  /** Is this phone the token of the user with that `userID`, or of anybody? For a user, `body` must be "enabled" too. */
  digipassCheckRegistry(userID?: string): Observable<DigipassAnswer> {
    return read(
      userID
        ? this.digipass.checkRegistryWithUser(salt, storageName, userID)
        : this.digipass.checkRegistry(salt, storageName),
    );
  }

  generateOTP(): Observable<OtpEntity> {
    return read(this.digipass.generateOTP(salt, storageName)).pipe(map(OtpEntity.createFromObject));
  }
}

function read(answer: Observable<string>): Observable<DigipassAnswer> {
  return answer.pipe(map((text) => JSON.parse(text) as DigipassAnswer));
}
