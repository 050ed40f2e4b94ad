import { Injectable } from '@angular/core';
import type { ApiAnswer } from '@bank/api-answer';
import type { Executive } from '@bank/customer/executive';
import type { UserToken } from '@bank/token/token-information';
import { EJECUTIVE, INFORM_TOKENS } from '@phone/storage/storage-keys.constants';
import { FlowData } from '@session/flow-data';

interface UserAccount {
  /** Who looks after the company at the bank. */
  readonly executive: Executive;
  readonly tokens: ApiAnswer<{ readonly tokens?: readonly UserToken[] }>;
}

/** What the pages of the user's account share. */
@Injectable({ providedIn: 'root' })
export class AccountData extends FlowData<UserAccount> {
  protected readonly keys = { executive: EJECUTIVE, tokens: INFORM_TOKENS };
}
