import { Injectable, inject } from '@angular/core';
import type { ApiFailure } from '@domain/entities/api-answer';
import { RecaptchaClient } from '@infra/native/recaptcha-client';
import { MessageHelper } from '@shared/utils/helpers/message.helper';
import { AlertService } from './alert.service';
import { AlertType } from './alert.types';

@Injectable({ providedIn: 'root' })
export class RecaptchaService {
  private readonly client = inject(RecaptchaClient);
  private readonly alerts = inject(AlertService);

  /** A failure is shown to the user and answers null: nothing may be sent without a token. */
  async execute(action = 'login'): Promise<string | null> {
    try {
      return await this.client.execute(action);
    } catch (failure) {
      const refusal = (failure as ApiFailure | undefined)?.error;
      await this.alerts.dialogShow({ ...MessageHelper.get(refusal), type: AlertType.warning });
      return null;
    }
  }
}
