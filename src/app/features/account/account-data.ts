/*
 * Ties the values that the account pages hand to each other to their storage keys, on top of
 * `FlowData`. `ConfigurationPage` keeps the alerts and the tokens here before the pages behind it
 * open.
 */
import { Injectable } from '@angular/core';
import type { ApiAnswer } from '@bank/api-answer';
import type { AlertSetting } from '@bank/customer/alert-setting';
import type { Executive } from '@bank/customer/executive';
import type { UserToken } from '@bank/token/token-information';
import { CONFIG_ALERTS, EJECUTIVE, INFORM_TOKENS } from '@phone/storage/storage-keys.constants';
import { FlowData } from '@session/flow-data';

interface UserAccount {
  /** Who looks after the company at the bank. */
  readonly executive: Executive;
  readonly alerts: readonly AlertSetting[];
  /**
   * The whole answer is kept, not just the list, and `tokens` may be missing in it.
   */
  readonly tokens: ApiAnswer<{ readonly tokens?: readonly UserToken[] }>;
}

/** What the pages of the user's account share. */
@Injectable({ providedIn: 'root' })
export class AccountData extends FlowData<UserAccount> {
  /**
   * The names must match the fields of `UserAccount`.
   */
  protected readonly keys = { executive: EJECUTIVE, alerts: CONFIG_ALERTS, tokens: INFORM_TOKENS };
}
