import { inject, Injectable } from '@angular/core';
import { defer, finalize, type MonoTypeOperatorFunction } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MessageHelper } from '@session/errors/message.helper';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import type { Visit } from '@ui/page/visit';

/**
 * What the bank must allow before a credit is paid. Each check tells the user what stands in the way and answers at once,
 * so that the page is free again before the dialog is closed. A page that is left counts as a no, without a word.
 */
@Injectable({ providedIn: 'root' })
export class PaymentChecksService {
  private readonly credits = inject(CreditPaymentService);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  /** Numbers of the credits with a payment that the bank has not answered yet. */
  private readonly sending = new Set<string>();

  /** Does the bank take payments at this hour? Undefined when it could not say. */
  async isOpen(visit: Visit): Promise<boolean | undefined> {
    try {
      const answer = await visit.ask(this.credits.validateSchedule());
      const isOpen = answer?.data?.ok === true;
      if (answer && !isOpen) void this.alertService.warn(MESSAGE_PAYMENT.creditPaymentOutOfSchedule);
      return isOpen;
    } catch (failure) {
      void this.alertService.warn(MessageHelper.get((failure as ApiFailure).error));
      return undefined;
    }
  }

  /** Does the credit take a payment, since none is under way? */
  async isFree(creditNumber: string, visit: Visit, tellsFailure = false): Promise<boolean> {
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
      void this.globalHandle.handleError(failure, tellsFailure);
      return false;
    }
  }

  /** For the request that pays a credit: a slow bank would still call the credit free. */
  holdCredit<T>(creditNumber: string): MonoTypeOperatorFunction<T> {
    return (payment) =>
      defer(() => {
        this.sending.add(creditNumber);
        return payment;
      }).pipe(finalize(() => this.sending.delete(creditNumber)));
  }
}
