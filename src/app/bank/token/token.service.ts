import { inject, Injectable } from '@angular/core';
import { firstValueFrom, map, type Observable, throwError } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import { apiUrl } from '@bank/api-url';
import { BankHttpService } from '@bank/bank-http.service';
import { needed } from '@bank/outline';
import { environment } from '@env';
import { Digipass } from '@phone/digipass';
import { type DigipassAnswer, OtpEntity } from './otp-entity';
import type { AffiliateTokenRequest, UserToken } from './token-information';
import { ENDPOINT_TOKEN } from './token.endpoints';
import type { UnassignTokenRequest } from './unassign-token-request';

const NO_ID = 'The profile has no id';
const { salt, storageName, staticVector } = environment.digipass;

/**
 * The digital token. The bank assigns it to a user, and this phone makes the codes. When the phone refuses a call, it
 * answers with a `status` other than "success".
 */
@Injectable({ providedIn: 'root' })
export class TokenService {
  private readonly bank = inject(BankHttpService);
  private readonly digipass = inject(Digipass);

  /** Has the activation code sent to the user by e-mail. */
  assign(): Observable<ApiAnswer<{ serialNumber: string }>> {
    return this.bank.read(apiUrl(ENDPOINT_TOKEN.assign), null, { serialNumber: needed() });
  }

  affiliate(request: AffiliateTokenRequest): Observable<ApiAnswer<unknown>> {
    return this.bank.send(apiUrl(ENDPOINT_TOKEN.affiliate), request);
  }

  /** "ACTIVE" when the user has a digital token on any phone. */
  status(): Observable<ApiAnswer<{ status?: string } | null>> {
    return this.bank.send(apiUrl(ENDPOINT_TOKEN.status), null);
  }

  /** Needs the profile's `id`, as the next one does. Without it, they fail and send nothing. */
  statusInformation(id: string | undefined): Observable<ApiAnswer<{ tokens: UserToken[] }>> {
    if (!id) return throwError(() => new Error(NO_ID));
    return this.bank.read(apiUrl(ENDPOINT_TOKEN.statusInfo, id), null, { tokens: [{ type: needed() }] });
  }

  unassignDigitalToken(id: string | undefined, request: UnassignTokenRequest): Observable<ApiAnswer<unknown>> {
    if (!id) return throwError(() => new Error(NO_ID));
    return this.bank.send(apiUrl(ENDPOINT_TOKEN.unassignDigitalToken, id), request);
  }

  /** Needs the profile's `userID`. The answer's `body` is the derivation code for `affiliate`. */
  digipassRegister(activationCode: string, serialNumber: string, userID: string): Observable<DigipassAnswer> {
    return read(this.digipass.register(salt, storageName, staticVector, serialNumber, activationCode, userID));
  }

  unregister(): Observable<DigipassAnswer> {
    return read(this.digipass.unregister(salt, storageName));
  }

  /**
   * Whether this phone is the token of the given `userID`, or of any user. For a user, `body` must also be "enabled".
   */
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

  /** A code of this phone's token. Undefined when the phone can't make one. */
  async makeCode(): Promise<string | undefined> {
    try {
      const { status, body } = await firstValueFrom(this.generateOTP());
      return status ? body : undefined;
    } catch {
      return undefined;
    }
  }
}

function read(answer: Observable<string>): Observable<DigipassAnswer> {
  return answer.pipe(map((text) => JSON.parse(text) as DigipassAnswer));
}
