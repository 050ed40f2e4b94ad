import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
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
import { MESSAGE } from '@shared/texts/message.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { CreditPaymentData } from './credit-payment-data';

/**
 * Loads the credits that can be paid. The caller shows the loading overlay, this service hides it. When there is nothing
 * to pay, the user reads why.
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
   * Opens a credit flow from the payments hub. `type` is "Cancel" or "Amortize" for a request about a credit, and empty
   * for a payment.
   */
  async openFromHub(type: string | undefined, visit: Visit): Promise<void> {
    const inquiryResponse = await this.load(visit);
    if (!inquiryResponse) return;
    this.dataService.isAllowedSchedule = true;
    await this.data.keep({ inquiryResponse });
    const { path, creditPaymentHome } = creditPaymentRoutesConst;
    void this.router.navigateByUrl(type ? `${path}/management/${type}` : creditPaymentHome.fullPath);
  }

  /** For the first page of the payment. It can't stay open without credits, so the user goes to the home. */
  loadCredits(visit: Visit): Promise<ApiAnswer<CreditList> | undefined> {
    return this.load(visit, () => void this.router.navigate([mainRoutesConst.home.fullPath]));
  }

  /** The company chosen in the payments hub, or the user's first one. */
  async loadCompanies(): Promise<string | undefined> {
    const { companyId } = await this.hub.read('companyId');
    const { companies } = await this.company.read('companies');
    return companyId || companies?.[0]?.id;
  }

  /** `leave` runs after the user has read why there is nothing to pay. The answer doesn't wait for that. */
  private async load(visit: Visit, leave = (): void => undefined): Promise<ApiAnswer<CreditList> | undefined> {
    const refuse = (entry: MessageEntry) => void this.alertService.warn(entry).then(leave);
    try {
      const hours = await visit.ask(this.credits.validateSchedule());
      if (!hours) return undefined;
      if (!ValidateHelper.toBoolean(hours.data?.ok)) return refuse(MESSAGE.creditPaymentOutOfSchedule);
    } catch (failure) {
      return refuse(MessageHelper.get((failure as ApiFailure).error));
    }
    try {
      const request = ICreditPaymentInquiryRequest.createObjectDefault(await this.loadCompanies());
      const answer = await visit.ask(this.credits.inquiry(request));
      if (!answer) return undefined;
      if (!answer.data?.details?.length) return refuse(MESSAGE.creditPaymentEmptyDetails);
      await this.startAnew();
      return answer;
    } catch (failure) {
      void this.globalHandle.handleError(failure, true).then((goesOn) => goesOn && leave());
      return undefined;
    }
  }

  private async startAnew(): Promise<void> {
    await this.data.clear();
    await this.hub.forget('payType');
    await this.loading.dismiss();
  }
}
