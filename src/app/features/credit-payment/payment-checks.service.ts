import { inject, Injectable } from '@angular/core';
import { defer, finalize, type MonoTypeOperatorFunction } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MessageHelper } from '@session/errors/message.helper';
import { SessionMemory } from '@session/session-memory';
import { ValidateHelper } from '@shared/helpers/validate.helper';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import type { Visit } from '@ui/page/visit';

/**
 * Checks at the bank before a credit payment. Each one shows why the payment isn't possible, and answers without
 * waiting for the dialog. After the page was left, it answers false without a dialog.
 */
@Injectable({ providedIn: 'root' })
export class PaymentChecksService {
  private readonly credits = inject(CreditPaymentService);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  /** Credits with a payment that is being sent, by their number. */
  private readonly sending = new Set<string>();

  constructor() {
    inject(SessionMemory).include(this);
  }

  /** Whether the bank accepts payments at this time. Undefined after a failure. */
  async isOpen(visit: Visit): Promise<boolean | undefined> {
    try {
      const answer = await visit.ask(this.credits.validateSchedule());
      const isOpen = ValidateHelper.toBoolean(answer?.data?.ok);
      if (answer && !isOpen) void this.alertService.warn(MESSAGE_PAYMENT.creditPaymentOutOfSchedule);
      return isOpen;
    } catch (failure) {
      void this.alertService.warn(MessageHelper.get((failure as ApiFailure).error));
      return undefined;
    }
  }

  /** Whether the credit can be paid: no other payment of it is in progress. */
  async isFree(creditNumber: string, visit: Visit): Promise<boolean> {
    if (this.sending.has(creditNumber)) {
      void this.alertService.warn(MESSAGE_PAYMENT.creditPaymentInProcess);
      return false;
    }
    try {
      const answer = await visit.ask(this.credits.validatePaymentInProcess(creditNumber));
      const isFree = answer?.data?.creditValid === true;
      if (answer && !isFree) void this.alertService.warn(MESSAGE_PAYMENT.creditPaymentInProcess);
      return isFree;
    } catch (failure) {
      void this.globalHandle.handleError(failure, true);
      return false;
    }
  }

  /** Marks the credit while its payment is being sent, because the bank may not know the payment yet. */
  holdCredit<T>(creditNumber: string): MonoTypeOperatorFunction<T> {
    return (payment) =>
      defer(() => {
        this.sending.add(creditNumber);
        return payment;
      }).pipe(finalize(() => this.sending.delete(creditNumber)));
  }
}
