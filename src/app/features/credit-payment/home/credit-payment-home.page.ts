import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { firstValueFrom } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { Credit, CreditList } from '@bank/credit/credit';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { PAY_TYPES } from '@features/pay-service/pay-types.constants';
import { PaymentHubData } from '@features/pay-service/payment-hub-data';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { CompanyData } from '@session/company-data';
import { DataService } from '@session/data.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { ConsultCreditData } from '../consult-credit-data';
import { CreditPaymentData } from '../credit-payment-data';
import { CreditRadioButtonComponent } from '../credit-radio-button/credit-radio-button.component';
import { PaymentChecksService } from '../payment-checks.service';
import { RedirectCreditPaymentService } from '../redirect-credit-payment.service';

/** First step of a credit payment: the user chooses the credit. */
@Component({
  selector: 'qno-credit-payment-home',
  imports: [
    ButtonComponent,
    CardMessageComponent,
    CreditRadioButtonComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
  ],
  templateUrl: './credit-payment-home.page.html',
  styleUrl: '../credit-payment-step.css',
})
export class CreditPaymentHomePage {
  private readonly credits = inject(CreditPaymentService);
  private readonly checks = inject(PaymentChecksService);
  private readonly alertService = inject(AlertService);
  private readonly payment = inject(RedirectCreditPaymentService);
  private readonly hub = inject(PaymentHubData);
  private readonly company = inject(CompanyData);
  private readonly data = inject(CreditPaymentData);
  private readonly consulted = inject(ConsultCreditData);
  private readonly dataService = inject(DataService);
  private readonly telemetry = inject(TelemetryProviderUsecase);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  protected readonly creditList = signal<readonly Credit[] | undefined>(undefined);
  protected readonly selectedCredit = signal<Credit | undefined>(undefined);
  protected readonly isBusy = signal(false);
  private readonly visit = pageVisit({ enter: () => this.initData(), back: () => undefined });

  /** Deletes an earlier choice, because the credits may have changed. */
  private async initData(): Promise<void> {
    this.creditList.set(undefined);
    this.selectedCredit.set(undefined);
    // The next steps must go back to this page, not to a schedule.
    await this.consulted.forget('creditConsult');
    const isFromHub = await firstValueFrom(this.dataService.isAllowedScheduleSub());
    const { inquiryResponse } = isFromHub ? await this.data.read('inquiryResponse') : {};
    const answer = inquiryResponse ?? (await this.inquiry());
    this.creditList.set(answer ? answer.data.details : []);
  }

  /** Without credits, the user reads that and goes to the home. */
  private async inquiry(): Promise<ApiAnswer<CreditList> | false> {
    await this.loading.show();
    const { selected: companyId } = await this.company.read('selected');
    await this.hub.keep({ companyId });
    const answer = await this.payment.onRedirectCreditPayments(false, '', this.visit);
    if (!this.visit.isShown) await this.loading.dismiss();
    return answer;
  }

  protected readonly submitForm = holdPage(async () => {
    const creditNumber = this.selectedCredit()?.creditNumber;
    if (!creditNumber) return;
    this.isBusy.set(true);
    this.dataService.isAllowedSchedule = false;
    await this.loading.show();
    await this.openQuotas(creditNumber);
    this.isBusy.set(false);
    await this.loading.dismiss();
  });

  private async openQuotas(creditNumber: string): Promise<void> {
    try {
      const { selected: companyID } = await this.company.read('selected');
      const creditDetail = await this.visit.ask(
        this.credits.creditDetail({ creditNumber, operationType: '', companyID }),
      );
      if (!creditDetail) return;
      if (!creditDetail.data.details.length) {
        void this.alertService.warn(MESSAGE_PAYMENT.creditPaymentEmptyQuotas);
        return;
      }
      await this.data.keep({ creditDetail });
    } catch (failure) {
      void this.globalHandle.handleError(failure, true);
      return;
    }
    if (!(await this.checks.isFree(creditNumber, this.visit))) return;
    await this.nav.navigateForward(creditPaymentRoutesConst.creditPaymentQuotas.fullPath);
  }

  protected async onBack(): Promise<void> {
    this.dataService.isAllowedSchedule = false;
    await this.data.forget('creditDetail');
    // The payments hub shows the kind of payment that is stored here.
    await this.hub.keep({ payType: PAY_TYPES.credits });
    this.telemetry.sendBizEvent('TransactionalZOV', {
      eventName: 'ConversionRate',
      attributes: { moduleName: 'CREDIT_PAYMENT', status: false },
    });
    await this.nav.navigateBack(payServiceRoutesConst.payServiceTypes.fullPath);
  }
}
