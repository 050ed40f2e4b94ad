import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { ICreditPaymentCreditDetailRequest, ICreditPaymentInquiryRequest } from '@bank/credit/credit-payment-request';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import type { Visit } from '@ui/page/visit';
import { ConsultCreditData } from '../consult-credit-data';
import { CreditPaymentData } from '../credit-payment-data';
import { isTooEarly } from '../payable-quotas';
import { PaymentChecksService } from '../payment-checks.service';
import { RedirectCreditPaymentService } from '../redirect-credit-payment.service';

/** Starts the payment of a credit from its schedule, without the first step. */
@Injectable({ providedIn: 'root' })
export class PayConsultedCreditService {
  private readonly credits = inject(CreditPaymentService);
  private readonly checks = inject(PaymentChecksService);
  private readonly alertService = inject(AlertService);
  private readonly company = inject(CompanyData);
  private readonly payment = inject(RedirectCreditPaymentService);
  private readonly data = inject(CreditPaymentData);
  private readonly consulted = inject(ConsultCreditData);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly nav = inject(NavController);

  /** Ends when the payment is open, or when the user has read why it can't be. */
  async open(creditNumber: string, today: Date, visit: Visit): Promise<void> {
    await this.payment.clearCreditPaymentStorage();
    if (!(await this.checks.isOpen(visit)) || !(await this.checks.isFree(creditNumber, visit))) return;
    try {
      await this.load(creditNumber, today, visit);
    } catch (failure) {
      void this.globalHandle.handleError(failure, true);
    }
  }

  private async load(creditNumber: string, today: Date, visit: Visit): Promise<void> {
    const { selected: company } = await this.company.read('selected');
    const inquiryResponse = await visit.ask(
      this.credits.inquiry(ICreditPaymentInquiryRequest.createObjectDefault(company)),
    );
    if (!inquiryResponse) return;
    await this.data.keep({ inquiryResponse });
    // Makes the next page go back to this one.
    await this.consulted.keep({ creditConsult: true });

    const request = { ...ICreditPaymentCreditDetailRequest.createObjectDefault(company), creditNumber };
    const creditDetail = await visit.ask(this.credits.creditDetail(request));
    if (!creditDetail) return;
    if (creditDetail.data.details.every((quota) => isTooEarly(quota, today))) {
      void this.alertService.warn(MESSAGE_PAYMENT.creditPaymentEmptyQuotas);
      return;
    }
    await this.data.keep({ creditDetail });
    await this.nav.navigateForward(creditPaymentRoutesConst.creditPaymentQuotas.fullPath);
  }
}
