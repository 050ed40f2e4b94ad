import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { Account } from '@bank/product/product';
import { RedirectCreditPaymentService } from '@features/credit-payment/redirect-credit-payment.service';
import { AccountChoiceComponent } from '@operations/accounts/account-choice/account-choice.component';
import {
  type AccountOption,
  choiceIn,
  type CompanyOption,
  EconomicGroupService,
} from '@operations/accounts/economic-group.service';
import { LoadProductsBalancesService } from '@operations/accounts/load-products-balances.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { CompanyData } from '@session/company-data';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { pageVisit } from '@ui/page/page-visit';
import { BillData } from '../bill-data';
import { PaymentHubData } from '../payment-hub-data';

/** Lets the user choose the account that pays, for payments that start with it. */
@Component({
  selector: 'qno-pay-service-account',
  imports: [
    AccountChoiceComponent,
    ButtonComponent,
    CompanyPickerComponent,
    FooterComponent,
    HeaderComponent,
    IonContent,
  ],
  template: `
    <qno-header title="Pago de servicios" showActionLeft borderBottom (qnoActionLeft)="onBack()" />
    <ion-content class="padded padded-top-20">
      <h2 class="text-heading-3 mb-3" id="charge-account">Paga desde</h2>
      @if (economicGroups().length) {
        <qno-company-picker [companies]="economicGroups()" [companyId]="companyId()" (choose)="chooseCompany($event)" />
      }
      <qno-account-choice
        aria-labelledby="charge-account"
        [options]="chargeAccounts()"
        [value]="chargeAccount()?.id"
        (selected)="chargeAccount.set($event)"
      />
    </ion-content>
    <qno-footer><qno-button label="Continuar" [disabled]="!chargeAccount()" (clicked)="submitForm()" /></qno-footer>
  `,
})
export class PayServiceAccountPage {
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly products = inject(LoadProductsBalancesService);
  private readonly credits = inject(RedirectCreditPaymentService);
  private readonly company = inject(CompanyData);
  private readonly hub = inject(PaymentHubData);
  private readonly data = inject(BillData);
  private readonly collector = inject(CollectorPluginService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly telemetry = inject(TelemetryProviderUsecase);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);

  protected readonly economicGroups = signal<readonly CompanyOption[]>([]);
  protected readonly companyId = signal<string | undefined>(undefined);
  protected readonly chargeAccounts = signal<readonly AccountOption[]>([]);
  protected readonly chargeAccount = signal<Account | undefined>(undefined);

  constructor() {
    pageVisit({ enter: () => this.enter(), leave: () => this.loading.dismiss() });
  }

  private async enter(): Promise<void> {
    const { account } = await this.data.read('account');
    this.companyId.set(await this.credits.loadCompanies());
    await this.loadChargeAccounts(account?.id);
    this.economicGroups.set(await this.economicGroup.loadEconomicGroups());
  }

  /** Keeps the account when the picker has chosen an only company by itself. */
  protected async chooseCompany({ value, restored }: CompanyOption): Promise<void> {
    if (restored) return;
    this.companyId.set(value);
    await this.loadChargeAccounts();
  }

  private async loadChargeAccounts(chosen?: string): Promise<void> {
    await this.loading.show();
    let accounts = await this.economicGroup.loadAccounts(this.companyId());
    if (!accounts.length && (await this.products.loadProducts()).length) {
      accounts = await this.economicGroup.loadAccounts(this.companyId());
    }
    this.chargeAccounts.set(accounts);
    this.chargeAccount.set(choiceIn(accounts, chosen)?.object);
    await this.loading.dismiss();
  }

  protected async submitForm(): Promise<void> {
    const { origin = '' } = await this.data.read('origin');
    this.analityc.payServiceStep1Continue(origin);
    await this.data.keep({ account: this.chargeAccount() });
    if (this.economicGroups().length) {
      await this.hub.keep({ companyId: this.companyId() });
      // The debts are paid from the accounts of the selected company.
      await this.company.keep({ selected: this.companyId() });
    } else await this.hub.forget('companyId');
    // Support looks for this line in a phone's log to find the step.
    console.info('FRAUDE-PAYMENT-BILL-2');
    this.collector.sendContext('ZOVA_PAYMENT_BILL');
    await this.router.navigateByUrl(payServiceRoutesConst.payServiceCompany.fullPath);
  }

  protected async onBack(): Promise<void> {
    await this.data.forget('account');
    await this.hub.forget('companyId');
    const attributes = { moduleName: 'PAY_SERVICE', status: false };
    this.telemetry.sendBizEvent('TransactionalZOV', { eventName: 'ConversionRate', attributes });
    await this.nav.navigateBack(payServiceRoutesConst.payServiceTypes.fullPath);
  }
}
