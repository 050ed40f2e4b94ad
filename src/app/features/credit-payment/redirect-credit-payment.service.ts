import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { firstValueFrom, type Observable } from 'rxjs';
import type { ApiAnswer, ApiFailure } from '@bank/api-answer';
import type { CreditList } from '@bank/credit/credit';
import { ICreditPaymentInquiryRequest } from '@bank/credit/credit-payment-request';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { PaymentHubData } from '@features/pay-service/payment-hub-data';
import { CompanyData } from '@session/company-data';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MessageHelper } from '@session/errors/message.helper';
import { ValidateHelper } from '@shared/helpers/validate.helper';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import type { MessageEntry } from '@shared/texts/alert.types';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { CreditPaymentData } from './credit-payment-data';

/** Undefined when the calling page was left first. */
const answerOf = <T>(request: Observable<T>, visit?: Visit): Promise<T | undefined> =>
  visit ? visit.ask(request) : firstValueFrom(request);

/**
 * Starts the payment of credits. The caller shows the loading overlay, this service hides it. When there is nothing to
 * pay, the user reads why, and the answer doesn't wait for that.
 *
 * The payments hub passes `isAllowed` true: it stays open when there is nothing to pay. The first page of the payment
 * passes false: it gets the credits as the answer, and the user goes to the home when there are none.
 */
@Injectable({ providedIn: 'root' })
export class RedirectCreditPaymentService {
  private readonly credits = inject(CreditPaymentService);
  private readonly company = inject(CompanyData);
  private readonly data = inject(CreditPaymentData);
  private readonly hub = inject(PaymentHubData);
  private readonly dataService = inject(DataService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly router = inject(Router);

  /**
   * `type` is "Cancel" or "Amortize" for a request about a credit, and empty for a payment. With a `visit`, nothing
   * happens after the page is left.
   */
  async onRedirectCreditPayments(isAllowed: boolean, type = '', visit?: Visit): Promise<ApiAnswer<CreditList> | false> {
    let isOpen: boolean;
    try {
      const hours = await answerOf(this.credits.validateSchedule(), visit);
      if (!hours) return false;
      isOpen = ValidateHelper.toBoolean(hours.data.ok);
    } catch (failure) {
      void this.refuse(MessageHelper.get((failure as ApiFailure).error), isAllowed);
      return false;
    }
    if (isOpen) return this.inquiryCredits(isAllowed, type, visit);
    void this.refuse(MESSAGE_PAYMENT.creditPaymentOutOfSchedule, isAllowed);
    return false;
  }

  /** The same without the question whether the bank accepts payments at this time. */
  async inquiryCredits(isAllowed: boolean, type = '', visit?: Visit): Promise<ApiAnswer<CreditList> | false> {
    let answer: ApiAnswer<CreditList> | undefined;
    try {
      answer = await answerOf(this.credits.inquiry(await this.getCreditInquiryRequest()), visit);
    } catch (failure) {
      void this.fail(failure, isAllowed);
      return false;
    }
    if (!answer) return false;
    if (!answer.data.details.length) {
      void this.refuse(MESSAGE_PAYMENT.creditPaymentEmptyDetails, isAllowed);
      return false;
    }
    await this.clearCreditPaymentStorage();
    await this.hub.forget('payType');
    await this.loading.dismiss();
    if (!isAllowed) return answer;
    await this.open(answer, type);
    return false;
  }

  async getCreditInquiryRequest(): Promise<ICreditPaymentInquiryRequest> {
    return ICreditPaymentInquiryRequest.createObjectDefault(await this.loadCompanies());
  }

  /** The company chosen in the payments hub, or the user's first one. */
  async loadCompanies(): Promise<string | undefined> {
    const { companyId } = await this.hub.read('companyId');
    const { companies } = await this.company.read('companies');
    return companyId || companies?.[0]?.id;
  }

  /** Deletes what an earlier payment has left. It may belong to another company. */
  async clearCreditPaymentStorage(): Promise<void> {
    await this.data.forget('inquiryResponse');
    await this.data.forgetPayment();
  }

  private async open(inquiryResponse: ApiAnswer<CreditList>, type: string): Promise<void> {
    this.dataService.isAllowedSchedule = true;
    await this.data.keep({ inquiryResponse });
    const { path, creditPaymentHome } = creditPaymentRoutesConst;
    await this.router.navigateByUrl(type ? `${path}/management/${type}` : creditPaymentHome.fullPath);
  }

  private async refuse(entry: MessageEntry, isAllowed: boolean): Promise<void> {
    await this.alertService.warn(entry);
    if (!isAllowed) await this.goHome();
  }

  private async fail(failure: unknown, isAllowed: boolean): Promise<void> {
    const goesOn = await this.globalHandle.handleError(failure, true);
    if (goesOn && !isAllowed) await this.goHome();
  }

  private async goHome(): Promise<void> {
    await this.router.navigate([mainRoutesConst.home.fullPath]);
  }
}
