import { Injectable, inject } from '@angular/core';
import { firstValueFrom, from, timeout } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import { RecaptchaClient } from '@phone/recaptcha-client';
import { MessageHelper } from '@session/errors/message.helper';
import { AlertService } from '@ui/dialogs/alert.service';

/** Its script comes from outside, over a connection that may be slow. */
const ANSWER_LIMIT_MS = 10_000;

@Injectable({ providedIn: 'root' })
export class RecaptchaService {
  private readonly client = inject(RecaptchaClient);
  private readonly alerts = inject(AlertService);

  /** After a failure it shows a dialog and answers null. Nothing may be sent without a token. */
  async execute(action = 'login'): Promise<string | null> {
    let failure: unknown;
    try {
      const token = await firstValueFrom(from(this.client.execute(action)).pipe(timeout(ANSWER_LIMIT_MS)));
      if (token) return token;
    } catch (thrown) {
      failure = thrown;
    }
    // Its script may fail without any reason.
    await this.alerts.warn(MessageHelper.get((failure as ApiFailure | null | undefined)?.error));
    return null;
  }
}
