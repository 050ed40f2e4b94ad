import { inject, Injectable } from '@angular/core';
import { catchError, firstValueFrom, map, of } from 'rxjs';
import { TokenService } from '@bank/token/token.service';
import { SESSION } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';

/**
 * Knows whether this phone is the signed-in user's digital token, and is told by whatever makes or ends one. The
 * confirmations go by it: with a wrong yes they send codes that the bank refuses, and never ask for a typed one.
 */
@Injectable({ providedIn: 'root' })
export class DigitalTokenStatusService {
  private readonly storage = inject(StorageService);
  private readonly tokenService = inject(TokenService);
  /** A token that answers late must not undo what has been learnt since. */
  private newest = 0;

  async isOwnToken(): Promise<boolean> {
    return (await this.storage.get<boolean>(SESSION.hasDigitalToken)) === true;
  }

  /** At the start of the app nobody is signed in, and the token of anybody counts: sign-in offers its codes. */
  async refreshForAnybody(): Promise<void> {
    const turn = ++this.newest;
    const { status } = await this.ask();
    if (turn === this.newest) await this.keep(status === 'success');
  }

  /** Asks the token itself, with the profile's `userID`. A user without one has no token either. */
  async refresh(userID?: string): Promise<void> {
    const turn = ++this.newest;
    const isRegistered = await this.isRegisteredFor(userID);
    if (turn === this.newest) await this.keep(isRegistered);
  }

  /** The bank has taken this phone as the user's token. */
  async confirm(): Promise<void> {
    this.newest++;
    await this.keep(true);
  }

  /**
   * Takes the token off this phone. Its codes count no more from the first step on, also when the phone refuses. Answers
   * whether it is gone.
   */
  async remove(): Promise<boolean> {
    this.newest++;
    await this.keep(false);
    return (await this.unregister()) || this.unregister();
  }

  /** The bank has ended the user's token. A phone that is a colleague's token stays one. */
  async removeOwn(userID?: string): Promise<boolean> {
    this.newest++;
    await this.keep(false);
    return !(await this.isRegisteredFor(userID)) || this.remove();
  }

  private keep(isOwnToken: boolean): Promise<boolean> {
    return this.storage.set(SESSION.hasDigitalToken, isOwnToken);
  }

  private async isRegisteredFor(userID?: string): Promise<boolean> {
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
