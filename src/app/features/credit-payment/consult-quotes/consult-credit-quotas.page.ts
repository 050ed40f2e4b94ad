import { Component, computed, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiAnswer } from '@bank/api-answer';
import type { CreditDetail } from '@bank/credit/credit';
import { CREDIT_CONSULT_DATA, CREDIT_PAYMENT_DATA } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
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
  private readonly storage = inject(StorageService);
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
    const stored = await this.storage.get<ApiAnswer<CreditDetail>>(CREDIT_CONSULT_DATA.creditDetail);
    if (stored) this.credit.set(stored.data);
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
    await this.storage.remove(CREDIT_CONSULT_DATA.creditDetail);
    await this.storage.remove(CREDIT_PAYMENT_DATA.inquiryResponse);
    await this.storage.remove(CREDIT_PAYMENT_DATA.creditDetail);
    await this.goToCredits();
  }

  private async goToCredits(): Promise<void> {
    await this.nav.navigateBack(creditPaymentRoutesConst.consultCreditHome.fullPath);
  }
}
