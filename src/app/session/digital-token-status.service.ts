import { inject, Injectable } from '@angular/core';
import { catchError, firstValueFrom, from, map, of, timeout } from 'rxjs';
import type { ApiRefusal } from '@bank/api-answer';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { UserToken } from '@bank/token/token-information';
import { TokenService } from '@bank/token/token.service';
import { SESSION } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { NO_TOKEN_CODES } from '@shared/texts/code-error.constants';

/** The bank knows of no digital token, or it waits for another phone. */
const WITHOUT_PHONE: readonly string[] = [' ', 'ASSIGNED'];

type TokenUser = Pick<CustomerProfile, 'id' | 'userID'>;

/** A page doesn't wait longer for the phone's answer. */
const CHECK_WAIT_MS = 3000;

/**
 * Knows whether this phone is the signed-in user's digital token. Code that activates or removes a token must report it
 * here. Confirmations depend on it: with a wrong "yes" they send codes that the bank refuses.
 */
@Injectable({ providedIn: 'root' })
export class DigitalTokenStatusService {
  private readonly storage = inject(StorageService);
  private readonly tokenService = inject(TokenService);
  /** Counts the changes, to ignore late answers of the phone. */
  private newest = 0;
  private checking: Promise<void> = Promise.resolve();

  async isOwnToken(): Promise<boolean> {
    return (await this.storage.get<boolean>(SESSION.hasDigitalToken)) === true;
  }

  /** For the first pages of a session: the check that started with it may still be running. */
  async isOwnTokenAfterCheck(): Promise<boolean> {
    await firstValueFrom(from(this.checking).pipe(timeout({ first: CHECK_WAIT_MS, with: () => of(undefined) })));
    return this.isOwnToken();
  }

  /** For the sign-in page, which offers the codes of any user's token. */
  async isSomebodysToken(): Promise<boolean> {
    return (await this.ask()).status === 'success';
  }

  /** Asks the phone and then the bank, which may know another phone as the token by now. */
  refresh(user: Partial<TokenUser>): Promise<void> {
    this.checking = this.check(user);
    return this.checking;
  }

  private async check({ id, userID }: Partial<TokenUser>): Promise<void> {
    const turn = ++this.newest;
    const isRegistered = await this.isRegisteredFor(userID);
    if (turn !== this.newest) return;
    await this.keep(isRegistered);
    if (!isRegistered || !id) return;
    const answer = await firstValueFrom(this.tokenService.statusInformation(id)).catch(() => undefined);
    if (turn === this.newest) await this.compare(answer?.data.tokens);
  }

  /** Call it with the bank's list of the user's tokens. This phone ends its token when the bank has replaced it. */
  async compare(tokens: readonly UserToken[] | undefined): Promise<void> {
    const current = tokens?.filter(({ type }) => type === 'DIGITAL').at(-1);
    if (!current || !(await this.isOwnToken())) return;
    const { status, serialNumber } = current;
    const own = await this.storage.get<string>(SESSION.digitalTokenSerial);
    const isReplaced = Boolean(own && serialNumber && own !== serialNumber);
    if (isReplaced || WITHOUT_PHONE.includes(status ?? '')) await this.end();
    else if (serialNumber) await this.storage.set(SESSION.digitalTokenSerial, serialNumber);
  }

  /** Call it when the bank refuses a code of this phone. Answers whether the bank has ended the token. */
  async hasEndedBy(refusal?: ApiRefusal | null): Promise<boolean> {
    const hasEnded = NO_TOKEN_CODES.includes(refusal?.errorCode ?? '');
    if (hasEnded) await this.end();
    return hasEnded;
  }

  /** Call it when the phone has taken a new token. The known serial number is that of the one before. */
  async forgetSerial(): Promise<void> {
    await this.storage.remove(SESSION.digitalTokenSerial);
  }

  /** Call it when the bank has accepted this phone as the user's token. */
  async confirm(): Promise<void> {
    this.newest++;
    await this.keep(true);
  }

  /**
   * Removes the token from this phone, and answers whether that worked. The app stops using its codes in any case.
   */
  async remove(): Promise<boolean> {
    await this.stopUsing();
    return this.unregister();
  }

  /** The user doesn't wait for the phone. */
  private async end(): Promise<void> {
    await this.stopUsing();
    void this.unregister();
  }

  private async stopUsing(): Promise<void> {
    this.newest++;
    await this.forgetSerial();
    await this.keep(false);
  }

  /** Call it when the bank has ended the user's token. If the phone is another user's token, nothing changes. */
  async removeOwn(userID?: string): Promise<boolean> {
    this.newest++;
    await this.keep(false);
    return !(await this.isRegisteredFor(userID)) || this.remove();
  }

  private keep(isOwnToken: boolean): Promise<boolean> {
    return this.storage.set(SESSION.hasDigitalToken, isOwnToken);
  }

  /** Whether the phone has a token of this user, who may not be signed in. */
  async isRegisteredFor(userID?: string): Promise<boolean> {
    if (!userID) return false;
    const { status, body } = await this.ask(userID);
    return status === 'success' && body === 'enabled';
  }

  private ask(userID?: string) {
    const unknown = { status: '', body: '' };
    return firstValueFrom(this.tokenService.digipassCheckRegistry(userID).pipe(catchError(() => of(unknown))));
  }

  /** Tries it twice. */
  private async unregister(): Promise<boolean> {
    const removed = this.tokenService.unregister().pipe(
      map(({ status }) => status === 'success'),
      catchError(() => of(false)),
    );
    return (await firstValueFrom(removed)) || firstValueFrom(removed);
  }
}
