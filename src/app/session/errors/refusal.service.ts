import { inject, Injectable } from '@angular/core';
import type { ApiFailure } from '@bank/api-answer';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertType, type DialogRecord } from '@shared/texts/alert.types';
import { SESSION_CODES } from '@shared/texts/code-error.constants';
import { AlertService } from '@ui/dialogs/alert.service';

/** Shows why the bank refuses something, with the bank's own text if it sends one. */
@Injectable({ providedIn: 'root' })
export class RefusalService {
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);

  /** Resolves when the user has closed the message: true if the session continues. `look` gives its picture and button. */
  async tell(failure: ApiFailure, look: DialogRecord = {}): Promise<boolean> {
    const { errorCode, shortMessage, message, trackingId } = failure.error ?? {};
    const hasWords = shortMessage || message;
    if (!hasWords || SESSION_CODES.includes(errorCode ?? '')) return this.globalHandle.handleError(failure, true);
    await this.alertService.dialogShow({ type: AlertType.warning, ...look, title: shortMessage, message, trackingId });
    return true;
  }
}
