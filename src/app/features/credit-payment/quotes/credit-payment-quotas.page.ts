import { Component, computed, inject, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { PayableCredit } from '@bank/credit/credit';
import { EconomicGroupService } from '@operations/accounts/economic-group.service';
import { CompanyData } from '@session/company-data';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { MESSAGE_PAYMENT } from '@shared/texts/message-payment.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { ConsultCreditData } from '../consult-credit-data';
import { CreditPaymentData } from '../credit-payment-data';
import { CreditQuotaCheckboxComponent } from '../credit-quota-checkbox/credit-quota-checkbox.component';
import { gapInCredit, isKnown, isPayable, MAX_QUOTAS, selectedQuota } from '../payable-quotas';
import { PaymentChecksService } from '../payment-checks.service';

const { consultCreditQuotas, creditPaymentAccount, creditPaymentHome } = creditPaymentRoutesConst;

/** Second step of a credit payment: the user chooses the quotas, from the oldest on and without a gap. */
@Component({
  selector: 'qno-credit-payment-quotas',
  imports: [
    ButtonComponent,
    CardMessageComponent,
    CheckboxComponent,
    CreditQuotaCheckboxComponent,
    FooterComponent,
    FormsModule,
    HeaderComponent,
    IonContent,
    OrDashPipe,
  ],
  templateUrl: './credit-payment-quotas.page.html',
  styleUrls: ['../credit-payment-step.css', './credit-payment-quotas.page.css'],
})
export class CreditPaymentQuotasPage {
  private readonly checks = inject(PaymentChecksService);
  private readonly alertService = inject(AlertService);
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly company = inject(CompanyData);
  private readonly data = inject(CreditPaymentData);
  private readonly consulted = inject(ConsultCreditData);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly today = new Date();

  protected readonly creditDetail = signal<PayableCredit | undefined>(undefined);
  protected readonly quotas = computed(
    () => this.creditDetail()?.details.filter((quota) => isPayable(quota, this.today)) ?? [],
  );
  /** Number of chosen quotas. They are always the first ones. */
  protected readonly count = signal(0);
  /** Why the credit can't be paid. */
  protected readonly gap = computed(() => {
    const credit = this.creditDetail();
    return credit && gapInCredit(credit);
  });
  /** The first quotas, about which the bank has left out nothing. The later ones can't be paid before the unknown one. */
  private readonly knownQuotas = computed(() => {
    if (this.gap()) return [];
    const quotas = this.quotas().slice(0, MAX_QUOTAS);
    const unknown = quotas.findIndex((quota) => !isKnown(quota));
    return (unknown < 0 ? quotas : quotas.slice(0, unknown)).filter(isKnown);
  });
  protected readonly mostQuotas = computed(() => this.knownQuotas().length);
  protected readonly selectedAll = computed(() => this.count() > 0 && this.count() === this.mostQuotas());
  /** "Seleccionar todos" appears after the bank has answered whether it accepts payments now. */
  protected readonly isReady = signal(false);
  protected readonly isBusy = signal(false);
  private readonly visit = pageVisit({ enter: () => this.initData(), back: () => undefined });

  private async initData(): Promise<void> {
    this.isReady.set(false);
    const { creditDetail, selectedQuotas } = await this.data.read('creditDetail', 'selectedQuotas');
    this.creditDetail.set(creditDetail?.data);
    if (!creditDetail) return void this.nav.navigateBack(creditPaymentHome.fullPath);
    await this.loading.show();
    const numbers = selectedQuotas?.map(({ quotaNumber }) => quotaNumber);
    this.count.set(this.knownQuotas().filter(({ number }) => numbers?.includes(number)).length);
    await this.verifySchedulesForQuotas();
    await this.loading.dismiss();
  }

  protected isDisabled(index: number): boolean {
    return index > this.count() || index >= this.mostQuotas();
  }

  /** Removing a quota also removes the later ones. */
  protected onSelectQuota(index: number, isTicked: boolean): void {
    this.count.set(isTicked ? index + 1 : index);
  }

  protected selectAllQuotas(): void {
    this.count.set(this.selectedAll() ? 0 : this.mostQuotas());
  }

  protected readonly submitForm = holdPage(async () => {
    this.isBusy.set(true);
    await this.loading.show();
    if (await this.verifySchedulesForQuotas()) await this.openAccounts();
    this.isBusy.set(false);
    await this.loading.dismiss();
  });

  private async verifySchedulesForQuotas(): Promise<boolean> {
    const isOpen = await this.checks.isOpen(this.visit);
    if (isOpen !== false) this.isReady.set(true);
    return isOpen === true;
  }

  private async openAccounts(): Promise<void> {
    await this.data.keep({ selectedQuotas: this.knownQuotas().slice(0, this.count()).map(selectedQuota) });
    const { selected } = await this.company.read('selected');
    const accounts = await this.economicGroup.loadAccounts(selected);
    if (accounts.every(({ object }) => object?.currency.code === CURRENCY.usd.value)) {
      void this.alertService.warn(MESSAGE_PAYMENT.creditPaymentCannotMakePayments);
    } else await this.nav.navigateForward(creditPaymentAccount.fullPath);
  }

  protected async onBack(): Promise<void> {
    await this.data.forget('selectedQuotas');
    const { creditConsult } = await this.consulted.read('creditConsult');
    if (!creditConsult) {
      await this.nav.navigateBack(creditPaymentHome.fullPath);
      return;
    }
    await this.consulted.forget('creditConsult');
    await this.data.forget('inquiryResponse', 'creditDetail');
    await this.nav.navigateBack(consultCreditQuotas.fullPath);
  }
}
