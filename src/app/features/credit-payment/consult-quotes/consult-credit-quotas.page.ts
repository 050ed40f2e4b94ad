import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { CreditDetail } from '@bank/credit/credit';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { ConsultCreditData } from '../consult-credit-data';
import { CreditPaymentData } from '../credit-payment-data';
import { ConsultCreditHeaderComponent } from './consult-credit-header.component';
import { ConsultCreditListComponent } from './consult-credit-list.component';
import { PayConsultedCreditService } from './pay-consulted-credit.service';

/** The schedule of a credit. If it is in soles, the user can start a payment here. */
@Component({
  selector: 'qno-consult-credit-quotas',
  imports: [
    ButtonComponent,
    CardMessageComponent,
    ConsultCreditHeaderComponent,
    ConsultCreditListComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
  ],
  templateUrl: './consult-credit-quotas.page.html',
  styleUrl: './consult-credit-quotas.page.css',
})
export class ConsultCreditQuotasPage {
  private readonly data = inject(ConsultCreditData);
  private readonly paymentData = inject(CreditPaymentData);
  private readonly payment = inject(PayConsultedCreditService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  protected readonly credit = signal<CreditDetail | undefined>(undefined);
  protected readonly creditUsd = computed(() => this.credit()?.creditCurrency.symbol === CURRENCY.usd.code);
  protected readonly creditDetailQuotas = computed(() => this.credit()?.details ?? []);
  protected readonly invalidatePay = signal(false);
  private readonly today = new Date();
  private readonly visit = pageVisit({ enter: () => this.initData(), back: () => undefined });

  private async initData(): Promise<void> {
    const { creditDetail } = await this.data.read('creditDetail');
    if (creditDetail) this.credit.set(creditDetail.data);
    else await this.goToCredits();
  }

  protected async goToPay({ creditNumber }: CreditDetail): Promise<void> {
    this.invalidatePay.set(true);
    await this.loading.show();
    await this.payment.open(creditNumber, this.today, this.visit);
    this.invalidatePay.set(false);
    await this.loading.dismiss();
  }

  protected dolarCredit(): void {
    void this.alertService.warn(MESSAGE_PAYMENT.dolarCredit);
  }

  protected async onBack(): Promise<void> {
    await this.data.forget('creditDetail');
    await this.paymentData.forget('inquiryResponse', 'creditDetail');
    await this.goToCredits();
  }

  private async goToCredits(): Promise<void> {
    await this.nav.navigateBack(creditPaymentRoutesConst.consultCreditHome.fullPath);
  }
}
