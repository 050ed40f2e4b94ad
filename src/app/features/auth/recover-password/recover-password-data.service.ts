import { inject, Injectable } from '@angular/core';
import type { PreResetPasswordRequest } from '@bank/auth/reset-password-request';
import { SessionMemory } from '@session/session-memory';
import type { SelectOption } from '@shared/tables/select-option';

/**
 * One of the users behind a document. `value` ends with four characters for the status of the recovery. Without it, no
 * password can be sent.
 */
export interface RecoveryOption extends SelectOption<string | undefined> {
  readonly condition?: unknown;
}

/** What the pages of a password recovery pass on. It lives in memory only, and is emptied when a recovery starts. */
@Injectable({ providedIn: 'root' })
export class RecoverPasswordDataService {
  emailAndUserData: {
    readonly emails: readonly RecoveryOption[];
    /** The same record as `requestResetPassword`. The page with the choice adds the user. */
    readonly preResetPassword: PreResetPasswordRequest;
  } | null = null;
  requestResetPassword: PreResetPasswordRequest | null = null;
  selectedEmail = '';
  /** Address of the page that has sent the request. */
  recoverPasswordNavigation = '';

  constructor() {
    inject(SessionMemory).include(this);
  }

  clear(): void {
    this.emailAndUserData = null;
    this.requestResetPassword = null;
    this.forgetChoice();
  }

  forgetChoice(): void {
    this.selectedEmail = '';
    this.recoverPasswordNavigation = '';
  }
}
