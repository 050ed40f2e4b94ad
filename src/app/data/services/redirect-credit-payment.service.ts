import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import type { ApiAnswer, ApiFailure } from '@domain/entities/api-answer';
import type { CreditList } from '@domain/entities/credit-payment/credit';
import { ICreditPaymentInquiryRequest } from '@domain/entities/credit-payment/credit-payment-request';
import type { Company } from '@domain/entities/customer/company';
import { StorageService } from '@infra/storage.service';
import { AlertService } from '@shared/services/alert.service';
import { AlertType, type MessageEntry } from '@shared/services/alert.types';
import { DataService } from '@shared/services/data.service';
import { GlobalHandleService } from '@shared/services/global-handle.service';
import { LoadingService } from '@shared/services/loading.service';
import { MESSAGE } from '@shared/utils/constants/message.constants';
import { creditPaymentRoutesConst } from '@shared/utils/constants/routes/credit-payment-routes.constants';
import { mainRoutesConst } from '@shared/utils/constants/routes/main-routes.constants';
import {
  COMPANIES,
  CREDIT_PAYMENT_DATA,
  PAY_TYPES_DATA,
  PAYMENT_DATA,
} from '@shared/utils/constants/storage-keys.constants';
import { MessageHelper } from '@shared/utils/helpers/message.helper';
import { firstValueFrom } from 'rxjs';
import { CreditPaymentService } from './credit-payment.service';

/**
 * The one way into the payment of credits. Callers put the loading overlay up; this takes it down.
 *
 * `isAllowed` is true for the payments hub, which stays where it is when there is nothing to pay. The home of the
 * credit payments passes false: it gets the credits as the answer, and the user goes home when there are none.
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

  /** `type` is "Cancel" or "Amortize" for a request about a credit, empty for a payment. False: nothing to show. */
  async onRedirectCreditPayments(isAllowed: boolean, type = ''): Promise<ApiAnswer<CreditList> | false> {
    let isOpen: boolean;
    try {
      isOpen = (await firstValueFrom(this.credits.validateSchedule())).data?.ok === true;
    } catch (failure) {
      void this.refuse({ ...MessageHelper.get((failure as ApiFailure).error) }, isAllowed);
      return false;
    }
    if (isOpen) return this.inquiryCredits(isAllowed, type);
    void this.refuse(MESSAGE.creditPaymentOutOfSchedule, isAllowed);
    return false;
  }

  /** The company that the payments hub chose, else the user's first one. */
  async loadCompanies(): Promise<string | undefined> {
    const chosen = await this.storage.get<string>(PAYMENT_DATA.economicGroup);
    return chosen || (await this.storage.get<Company[]>(COMPANIES))?.[0]?.id;
  }

  async clearCreditPaymentStorage(): Promise<void> {
    for (const key of Object.values(CREDIT_PAYMENT_DATA)) await this.storage.remove(key);
  }

  private async inquiryCredits(isAllowed: boolean, type: string): Promise<ApiAnswer<CreditList> | false> {
    let answer: ApiAnswer<CreditList>;
    try {
      const request = ICreditPaymentInquiryRequest.createObjectDefault(await this.loadCompanies());
      answer = await firstValueFrom(this.credits.inquiry(request));
    } catch (failure) {
      void this.fail(failure, isAllowed);
      return false;
    }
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
    await this.alertService.dialogShow({ type: AlertType.warning, ...entry });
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
