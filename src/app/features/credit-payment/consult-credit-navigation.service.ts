/*
 * Fetches a company's credits, stores them in the shared consult data and opens the page that
 * lists them. `open` is for pages elsewhere in the app and relies on `load`, which the list page
 * also calls by itself when it finds no stored credits. Both take the caller's visit, so the
 * answer counts for that page's stay.
 */
import { inject, Injectable } from '@angular/core';
import { Router } from '@angular/router';
import type { ApiAnswer } from '@bank/api-answer';
import type { CreditList } from '@bank/credit/credit';
import { ICreditPaymentInquiryRequest } from '@bank/credit/credit-payment-request';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { WayBackData } from '@session/way-back-data';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { ConsultCreditData } from './consult-credit-data';

/** Opens the pages that show a company's credits. */
@Injectable({ providedIn: 'root' })
export class ConsultCreditNavigationService {
  private readonly credits = inject(CreditPaymentService);
  private readonly data = inject(ConsultCreditData);
  private readonly wayBack = inject(WayBackData);
  private readonly alertService = inject(AlertService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly router = inject(Router);

  /** Loads the credits first. Stops when the calling page is left. */
  async open(companyId: string | undefined, visit: Visit): Promise<void> {
    // `load` gives `undefined` for a page that was left, an empty list or a failure. The way back
    // then stays as it was.
    if (!(await this.load(companyId, visit))) return;
    // Read before navigating, because afterwards the router's address is that of the list page.
    await this.wayBack.keep({ PAYMENT: this.router.url });
    await this.router.navigateByUrl(creditPaymentRoutesConst.consultCreditHome.fullPath);
  }

  /** Stores the credits for the pages. Without an answer or credits, the user reads that, and it gives `undefined`. */
  async load(companyId: string | undefined, visit: Visit): Promise<ApiAnswer<CreditList> | undefined> {
    await this.loading.show();
    const request = {
      ...ICreditPaymentInquiryRequest.createObjectDefault(companyId),
      state: 'ALL',
      includeCanceled: false,
    };
    try {
      const answer = await visit.ask(this.credits.inquiryConsult(request));
      // Just an empty list counts as no credits. An answer whose list is missing is stored and
      // returned like others.
      if (answer?.data.details?.length === 0) {
        await this.alertService.warn(MESSAGE_PAYMENT.creditPaymentEmptyDetails);
        return undefined;
      }
      if (answer) {
        // The schedule and the payment marker belong to a credit picked from the earlier list, so
        // they go before the new list is stored.
        await this.data.forget('creditDetail', 'creditConsult');
        await this.data.keep({ inquiryResponse: answer });
      }
      await this.loading.dismiss();
      return answer;
    } catch (failure) {
      await this.globalHandle.handleError(failure, true);
      return undefined;
    }
  }
}
