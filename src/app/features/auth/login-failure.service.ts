import { inject, Injectable } from '@angular/core';
import type { ApiFailure } from '@bank/api-answer';
import { MessageHelper } from '@session/errors/message.helper';
import { AlertType, type ErrorRecord, type MessageEntry } from '@shared/texts/alert.types';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { MESSAGE_SESSION } from '@shared/texts/message-session.constants';
import { AlertService } from '@ui/dialogs/alert.service';

interface Telling {
  readonly isCard: boolean;
  /** Dialog for a user with a document whose face checks are locked. */
  readonly faceLocked?: MessageEntry;
  /** Gets the error text for analytics, before the dialog opens. */
  readonly report?: (analitycMsg: string) => void;
}

/** Shows why the bank refused a sign-in. */
@Injectable({ providedIn: 'root' })
export class LoginFailureService {
  private readonly alerts = inject(AlertService);

  /** Answers the error code after the user has closed the dialog. */
  async handleLoginError(
    failure: unknown,
    { isCard, faceLocked = MESSAGE_SESSION.loginTwoFactorLocked, report }: Telling,
  ): Promise<string> {
    const entry = MessageHelper.get((failure as ApiFailure | undefined)?.error);
    report?.(entry.analitycMsg);
    await this.alerts.warn(dialogOf(entry, isCard ? MESSAGE_SESSION.loginVKTLocked : faceLocked));
    return entry.code;
  }
}

function dialogOf(entry: ErrorRecord, locked: MessageEntry): MessageEntry {
  if (entry.code === CODE_ERROR.errorRecaptcha) return { type: AlertType.custom, ...MESSAGE_SESSION.validateRecaptcha };
  const { trackingId } = entry;
  if (entry.code === CODE_ERROR.twoFactorLocked) return { ...locked, trackingId };
  return entry;
}
