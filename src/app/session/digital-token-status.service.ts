import { inject, Injectable } from '@angular/core';
import { firstValueFrom, of } from 'rxjs';
import { TokenService } from '@bank/token/token.service';
import { SESSION } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';

/** Answers whether this phone is the signed-in user's digital token. */
@Injectable({ providedIn: 'root' })
export class DigitalTokenStatusService {
  private readonly storage = inject(StorageService);
  private readonly tokenService = inject(TokenService);

  async isOwnToken(): Promise<boolean> {
    return (await this.storage.get<boolean>(SESSION.hasDigitalToken)) === true;
  }

  /** Asks the token itself, with the profile's `userID`, and keeps its answer. Who has none has no token either. */
  async refresh(userID?: string): Promise<void> {
    const asked = userID ? this.tokenService.digipassCheckRegistry(userID) : of(undefined);
    const answer = await firstValueFrom(asked).catch(() => undefined);
    await this.storage.set(SESSION.hasDigitalToken, answer?.status === 'success' && answer.body === 'enabled');
  }
}
