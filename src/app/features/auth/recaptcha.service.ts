import { Injectable, inject } from '@angular/core';
import type { ApiFailure } from '@bank/api-answer';
import { RecaptchaClient } from '@phone/recaptcha-client';
import { MessageHelper } from '@session/errors/message.helper';
import { AlertService } from '@ui/dialogs/alert.service';

@Injectable({ providedIn: 'root' })
export class RecaptchaService {
  private readonly client = inject(RecaptchaClient);
  private readonly alerts = inject(AlertService);

  /** After a failure it shows a dialog and answers null. Nothing may be sent without a token. */
  async execute(action = 'login'): Promise<string | null> {
    try {
      return await this.client.execute(action);
    } catch (failure) {
      const refusal = (failure as ApiFailure | undefined)?.error;
      await this.alerts.warn(MessageHelper.get(refusal));
      return null;
    }
  }
}
