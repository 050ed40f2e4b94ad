import { inject, Injectable } from '@angular/core';
import { catchError, firstValueFrom, from, map, of, timeout } from 'rxjs';
import { TokenService } from '@bank/token/token.service';
import { SESSION } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';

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
  async refreshForAnybody(): Promise<void> {
    const turn = ++this.newest;
    const { status } = await this.ask();
    if (turn === this.newest) await this.keep(status === 'success');
  }

  /** Asks the phone, with the profile's `userID`. */
  refresh(userID?: string): Promise<void> {
    this.checking = this.check(userID);
    return this.checking;
  }

  private async check(userID?: string): Promise<void> {
    const turn = ++this.newest;
    const isRegistered = await this.isRegisteredFor(userID);
    if (turn === this.newest) await this.keep(isRegistered);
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
    this.newest++;
    await this.keep(false);
    return (await this.unregister()) || this.unregister();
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

  private unregister(): Promise<boolean> {
    const removed = this.tokenService.unregister().pipe(map(({ status }) => status === 'success'));
    return firstValueFrom(removed.pipe(catchError(() => of(false))));
  }
}
