import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { ICreditPaymentCreditDetailRequest, ICreditPaymentInquiryRequest } from '@bank/credit/credit-payment-request';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { COMPANY_SELECTED, CREDIT_CONSULT_DATA, CREDIT_PAYMENT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { SessionService } from '@session/session.service';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import type { Visit } from '@ui/page/visit';
import { isTooEarly } from '../payable-quotas';
import { PaymentChecksService } from '../payment-checks.service';
import { RedirectCreditPaymentService } from '../redirect-credit-payment.service';

/** Starts the payment of a credit from its schedule, without the first step. */
@Injectable({ providedIn: 'root' })
export class PayConsultedCreditService {
  private readonly credits = inject(CreditPaymentService);
  private readonly checks = inject(PaymentChecksService);
  private readonly alertService = inject(AlertService);
  private readonly payment = inject(RedirectCreditPaymentService);
  private readonly storage = inject(StorageService);
  private readonly session = inject(SessionService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly nav = inject(NavController);

  /** Ends when the payment is open, or when the user has read why it can't be. */
  async open(creditNumber: string, today: Date, visit: Visit): Promise<void> {
    // Deletes the data of an earlier payment, which may belong to another company.
    await this.payment.clearCreditPaymentStorage();
    if (!(await this.checks.isOpen(visit)) || !(await this.checks.isFree(creditNumber, visit))) return;
    try {
      await this.load(creditNumber, today, visit);
    } catch (failure) {
      void this.globalHandle.handleError(failure, true);
    }
  }

  private async load(creditNumber: string, today: Date, visit: Visit): Promise<void> {
    const company = (await this.storage.get<string>(COMPANY_SELECTED)) ?? '';
    const { inquiryResponse, creditDetail } = CREDIT_PAYMENT_DATA;
    const credits = await visit.ask(this.credits.inquiry(ICreditPaymentInquiryRequest.createObjectDefault(company)));
    if (!credits) return;
    // Makes the next page go back to this one.
    await this.session.keep({ [inquiryResponse]: credits, [CREDIT_CONSULT_DATA.creditConsult]: true });

    const request = ICreditPaymentCreditDetailRequest.createObjectDefault(company, { data: { creditNumber } });
    const detail = await visit.ask(this.credits.creditDetail(request));
    if (!detail) return;
    if ((detail.data.details ?? []).every((quota) => isTooEarly(quota, today))) {
      void this.alertService.warn(MESSAGE_PAYMENT.creditPaymentEmptyQuotas);
      return;
    }
    await this.session.keep({ [creditDetail]: detail });
    await this.nav.navigateForward(creditPaymentRoutesConst.creditPaymentQuotas.fullPath);
  }
}
