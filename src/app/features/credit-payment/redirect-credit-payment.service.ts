import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import { firstValueFrom, type Observable } from 'rxjs';
import type { ApiAnswer, ApiFailure } from '@bank/api-answer';
import type { CreditList } from '@bank/credit/credit';
import { ICreditPaymentInquiryRequest } from '@bank/credit/credit-payment-request';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import type { Company } from '@bank/customer/company';
import { COMPANIES, CREDIT_PAYMENT_DATA, PAY_TYPES_DATA, PAYMENT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MessageHelper } from '@session/errors/message.helper';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import type { MessageEntry } from '@shared/texts/alert.types';
import { MESSAGE } from '@shared/texts/message.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';

/**
 * Opens the payment of credits. The caller shows the loading overlay, this service hides it.
 *
 * The payments hub passes `isAllowed` true: it stays open when there is nothing to pay. The first page of the credit
 * payment passes false: it gets the credits as the answer, and the user goes to the home when there are none.
 */
@Injectable({ providedIn: 'root' })
export class RedirectCreditPaymentService {
  private readonly credits = inject(CreditPaymentService);
  private readonly storage = inject(StorageService);
  private readonly dataService = inject(DataService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly router = inject(Router);

  /**
   * `type` is "Cancel" or "Amortize" for a request about a credit, and empty for a payment. With a `visit`, nothing
   * happens after the page is left. Answers false when there is nothing to show.
   */
  async onRedirectCreditPayments(isAllowed: boolean, type = '', visit?: Visit): Promise<ApiAnswer<CreditList> | false> {
    let isOpen: boolean;
    try {
      const hours = await answerOf(this.credits.validateSchedule(), visit);
      if (!hours) return false;
      isOpen = hours.data?.ok === true;
    } catch (failure) {
      void this.refuse(MessageHelper.get((failure as ApiFailure).error), isAllowed);
      return false;
    }
    if (isOpen) return this.inquiryCredits(isAllowed, type, visit);
    void this.refuse(MESSAGE.creditPaymentOutOfSchedule, isAllowed);
    return false;
  }

  /** The company chosen in the payments hub, or the user's first one. */
  async loadCompanies(): Promise<string | undefined> {
    const chosen = await this.storage.get<string>(PAYMENT_DATA.economicGroup);
    return chosen || (await this.storage.get<Company[]>(COMPANIES))?.[0]?.id;
  }

  async clearCreditPaymentStorage(): Promise<void> {
    for (const key of Object.values(CREDIT_PAYMENT_DATA)) await this.storage.remove(key);
  }

  private async inquiryCredits(
    isAllowed: boolean,
    type: string,
    visit?: Visit,
  ): Promise<ApiAnswer<CreditList> | false> {
    let answer: ApiAnswer<CreditList> | undefined;
    try {
      const request = ICreditPaymentInquiryRequest.createObjectDefault(await this.loadCompanies());
      answer = await answerOf(this.credits.inquiry(request), visit);
    } catch (failure) {
      void this.fail(failure, isAllowed);
      return false;
    }
    if (!answer) return false;
    if (!answer.data?.details?.length) {
      void this.refuse(MESSAGE.creditPaymentEmptyDetails, isAllowed);
      return false;
    }
    await this.clearCreditPaymentStorage();
    await this.storage.remove(PAY_TYPES_DATA.data);
    await this.loading.dismiss();
    if (!isAllowed) return answer;

    this.dataService.isAllowedSchedule = true;
    await this.storage.set(CREDIT_PAYMENT_DATA.inquiryResponse, answer);
    const { path, creditPaymentHome } = creditPaymentRoutesConst;
    void this.router.navigateByUrl(type ? `${path}/management/${type}` : creditPaymentHome.fullPath);
    return false;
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

const answerOf = <T>(request: Observable<T>, visit?: Visit): Promise<T | undefined> =>
  visit ? visit.ask(request) : firstValueFrom(request);
