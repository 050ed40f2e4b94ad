import { computed, inject, Injectable, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import type { UserToken } from '@bank/token/token-information';
import { TokenService } from '@bank/token/token.service';
import { UnassignTokenRequest } from '@bank/token/unassign-token-request';
import { PlatformService } from '@phone/platform.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { AccountData } from '../../account-data';
import { NO_TOKEN } from './token-status.constants';

/** Request to end a digital token. */
const END_OF_TOKEN = '3';

/** Loads the user's tokens, and ends the digital one. */
@Injectable()
export class TokenSettingsService {
  private readonly tokenService = inject(TokenService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly data = inject(AccountData);
  private readonly platform = inject(PlatformService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);

  private readonly tokens = signal<readonly UserToken[] | undefined>(undefined);
  readonly hard = computed(() =>
    this.tokens()
      ?.filter(({ type }) => type === 'HARD')
      .at(-1),
  );
  readonly digital = computed(() =>
    this.tokens()
      ?.filter(({ type }) => type === 'DIGITAL')
      .at(-1),
  );

  /** At first it gives the data that the settings page has just loaded. Later it asks the bank again. */
  async open({ id }: CustomerProfile): Promise<void> {
    const { tokens: known } = this.tokens() ? {} : await this.data.read('tokens');
    if (known) this.tokens.set(known.data?.tokens ?? []);
    else await this.refresh(id);
  }

  /** The caller must hide the loading overlay. */
  async refresh(id: string | undefined): Promise<void> {
    await this.loading.show();
    const answer = await firstValueFrom(this.tokenService.statusInformation(id));
    await this.data.keep({ tokens: answer });
    this.tokens.set(answer.data.tokens ?? []);
  }

  /** Answers whether the token has ended. `undefined` when the session has ended, which the user has already seen. */
  async endDigitalToken({ id, userID }: CustomerProfile): Promise<boolean | undefined> {
    const device = this.platform.ios ? 'ios' : 'android';
    const request = UnassignTokenRequest.createObjectDefault(device, END_OF_TOKEN, this.digital()?.serialNumber);
    try {
      await firstValueFrom(this.tokenService.unassignDigitalToken(id, request));
    } catch (failure) {
      if (!(await this.globalHandle.handleError(failure))) return undefined;
      // The answer may be lost after the bank has ended the token, so this checks the state.
      await this.refresh(id).catch(() => undefined);
      if (this.digital()?.status !== NO_TOKEN) return false;
    }
    await this.digitalToken.removeOwn(userID);
    this.tokens.update((tokens) => tokens?.map((token) => (token.type === 'DIGITAL' ? ended(token) : token)));
    return true;
  }
}

const ended = (token: UserToken): UserToken => ({ ...token, status: NO_TOKEN });
