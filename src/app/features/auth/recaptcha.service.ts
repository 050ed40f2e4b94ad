import { Injectable, inject } from '@angular/core';
import { RecaptchaClient } from '@phone/recaptcha-client';
import { MessageHelper } from '@session/errors/message.helper';
import { attempt } from '@shared/helpers/attempt';
import { AlertService } from '@ui/dialogs/alert.service';

/** Its script comes from outside, over a connection that may be slow. */
const ANSWER_LIMIT_MS = 10_000;

@Injectable({ providedIn: 'root' })
export class RecaptchaService {
  private readonly client = inject(RecaptchaClient);
  private readonly alerts = inject(AlertService);

  /** After a failure it shows a dialog and answers null. Nothing may be sent without a token. */
  async execute(action = 'login'): Promise<string | null> {
    const token = await attempt(() => this.client.execute(action), ANSWER_LIMIT_MS);
    if (token) return token;
    await this.alerts.warn(MessageHelper.get());
    return null;
  }
}
