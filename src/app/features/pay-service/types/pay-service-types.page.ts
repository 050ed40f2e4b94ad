/*
 * Runs the payments hub, where the user picks a kind of payment and a company and then goes on to
 * services, credits or taxes. Each entry restores the wanted tab, clears the previous customer,
 * loads the companies and finally asks for the frequent payments. Leaving resets what counts for
 * one visit only. The skeleton signal links loading and navigation: it is cleared by either
 * outcome of the last request, and the page's own back button depends on it. Each start of a
 * payment stores its data before it navigates.
 */
import { Component, inject, signal } from '@angular/core';
import { ActivatedRoute, Router } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { FrequentPayment } from '@bank/payment/payable-service';
import { PaymentService } from '@bank/payment/payment.service';
import { TaxData } from '@features/sunat-payment/tax-data';
import { type CompanyWithAccounts, EconomicGroupService } from '@operations/accounts/economic-group.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { WayBackData } from '@session/way-back-data';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { sunatPaymentRoutesConst } from '@shared/routes/sunat-payment-routes.constants';
import type { SelectOption } from '@shared/tables/select-option';
import { ButtonComponent } from '@ui/button/button.component';
import { EButtonFill } from '@ui/button/button.types';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { SectionHeadingComponent } from '@ui/section-heading/section-heading.component';
import { TileGroupComponent } from '@ui/tile-group/tile-group.component';
import { BillData } from '../bill-data';
import { PAY_TYPES, type PayType } from '../pay-types.constants';
import { PaymentHubData } from '../payment-hub-data';
import { CreditEntryService } from './credit-entry.service';
import { FrequentPaymentsComponent } from './frequent-payments.component';
import { PayStepsComponent } from './pay-steps.component';
import { CREDIT_STEPS, SUNAT_STEPS } from './pay-steps.constants';

/** The payments hub: services, credits and taxes. */
@Component({
  selector: 'qno-pay-service-types',
  imports: [
    ButtonComponent,
    CardMessageComponent,
    CompanyPickerComponent,
    FooterComponent,
    FrequentPaymentsComponent,
    HeaderComponent,
    IonContent,
    PayStepsComponent,
    SectionHeadingComponent,
    TileGroupComponent,
  ],
  providers: [CreditEntryService],
  templateUrl: './pay-service-types.page.html',
  styleUrl: './pay-service-types.page.css',
})
export class PayServiceTypesPage {
  private readonly company = inject(CompanyData);
  private readonly wayBack = inject(WayBackData);
  private readonly hub = inject(PaymentHubData);
  private readonly bill = inject(BillData);
  private readonly tax = inject(TaxData);
  private readonly paymentService = inject(PaymentService);
  private readonly economicGroupService = inject(EconomicGroupService);
  private readonly analityc = inject(AnalitycUsecase);
  private readonly collector = inject(CollectorPluginService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);
  /**
   * A snapshot from when the page was created; `enter` reads its `id` again on later visits.
   */
  private readonly address = inject(ActivatedRoute).snapshot;
  protected readonly credits = inject(CreditEntryService);

  protected readonly payTypes = Object.values(PAY_TYPES);
  protected readonly namePayTypes = PAY_TYPES;
  protected readonly selectedPayType = signal<PayType>(PAY_TYPES.service);
  /**
   * Filled by `initEconomicGroups`; each option carries the company with its accounts, and its
   * value is what `companyId` holds.
   */
  protected readonly economicGroups = signal<readonly SelectOption<string, CompanyWithAccounts>[]>([]);
  /** Empty for a user with only one company. */
  protected readonly companyId = signal('');
  protected readonly frequentListOrigin = signal<readonly FrequentPayment[]>([]);
  protected readonly hasFrequentsError = signal(false);
  protected readonly showSkeleton = signal(true);
  /** A campaign has opened the hub, so the way back is the home. */
  private fromTarget = false;

  protected readonly creditSteps = CREDIT_STEPS;
  protected readonly sunatSteps = SUNAT_STEPS;
  protected readonly outline = EButtonFill.outline;

  /**
   * Ties the work to the time the page is shown. `whileShown` and `isShown` of this object guard
   * the answers that may come after the user has left.
   */
  protected readonly visit = pageVisit({
    enter: () => this.enter(),
    leave: () => this.leave(),
    back: () => this.goBack(),
  });

  private async enter(): Promise<void> {
    this.fromTarget = (await this.company.read('target')).target === 'target';
    const { payType } = await this.hub.read('payType');
    // A stored type wins over the route parameter. A code that matches no type, or none at all,
    // falls back to services below.
    const wanted: unknown = payType?.code ?? this.address.params['id'];
    await this.selectPayType(this.payTypes.find(({ code }) => code === wanted) ?? PAY_TYPES.service);
    // Choosing credits may show the welcome dialog and wait for it, so the user can be gone by
    // now. Going on would clear the bill data while another page may be using it.
    if (!this.visit.isShown) return;
    await this.bill.forgetCustomer();
    await this.initEconomicGroups();
    // Not awaited: its callbacks clear the skeleton when the answer is there.
    this.getFrequentPayments();
  }

  private leave(): void {
    // The next visit then starts with the skeleton again, and `onBack` waits for the new answer.
    this.showSkeleton.set(true);
    // A stored type is meant for one visit; after that the route parameter decides again.
    void this.hub.forget('payType');
    // `CreditEntryService` shows the loader before its redirect and doesn't dismiss it, so it is
    // removed when the page is left.
    void this.loading.dismiss();
  }

  protected async selectPayType(payType: PayType): Promise<void> {
    this.selectedPayType.set(payType);
    // The awaited dialog also delays `enter` when the hub opens directly on credits.
    if (payType.code === PAY_TYPES.credits.code) await this.credits.welcome(this.visit);
  }

  private async initEconomicGroups(): Promise<void> {
    const groups = await this.economicGroupService.loadEconomicGroups();
    const { selected } = await this.company.read('selected');
    // The company chosen earlier comes first, then the first of the list. With an empty list the
    // id keeps its value, which is empty at the start.
    if (groups[0]) this.companyId.set(selected || groups[0].value);
    this.economicGroups.set(groups);
  }

  protected async onSelectOption({ value }: SelectOption<string>): Promise<void> {
    this.companyId.set(value);
    // Stored as well, so that `initEconomicGroups` finds the choice on the next visit.
    await this.company.keep({ selected: value });
  }

  private getFrequentPayments(): void {
    this.paymentService
      .listFrequents()
      .pipe(this.visit.whileShown())
      .subscribe({
        next: ({ data }) => {
          const frequents = data.frequentPaymentListResponse;
          // The complete list is kept, because `onNewPayment` hands it on to the next page; the
          // component itself cuts it to ten.
          this.frequentListOrigin.set(frequents);
          // Removes the mark of a failed earlier visit, as the signals outlive a visit when the
          // page is kept.
          this.hasFrequentsError.set(false);
          this.analityc.sendFrequentAnalitycs(
            frequents.map(({ companyServiceName, serviceName }) => ({
              company: companyServiceName,
              service: serviceName,
            })),
          );
          this.showSkeleton.set(false);
        },
        error: (failure: unknown) => {
          // The list isn't touched, so one from an earlier visit stays. The skeleton is cleared on
          // failure too; otherwise `onBack` would stay without effect.
          this.hasFrequentsError.set(true);
          this.showSkeleton.set(false);
          void this.globalHandle.handleError(failure, true);
        },
      });
  }

  protected async onNewPayment(): Promise<void> {
    // The null clears the stored type, so a return to the hub goes by the route parameter.
    await this.hub.keep({ companyId: this.companyId(), payType: null });
    // The origin 'Organic' replaces the one that a frequent payment may have stored, so the new
    // payment isn't taken for a frequent one.
    await this.bill.keep({ frequents: this.frequentListOrigin(), origin: 'Organic' });
    this.collector.sendContext('ZOVA_PAYMENT_BILL');
    await this.router.navigateByUrl(payServiceRoutesConst.payServiceCompany.fullPath);
  }

  protected async onNewPaymentSunat(): Promise<void> {
    // An earlier tax payment is removed before the new one starts, so that none of its data
    // carries over.
    await this.tax.forgetPayment();
    await this.hub.keep({ companyId: this.companyId(), payType: null });
    await this.router.navigateByUrl(sunatPaymentRoutesConst.data.fullPath);
  }

  /** The credits are paid from the accounts of the chosen company, so it must stay the same meanwhile. */
  protected readonly onRedirectCreditPayments = holdPage(() => this.credits.pay(this.companyId(), this.visit));

  /**
   * Company and visit are read when the function runs, not when the page is built, so a company
   * picked meanwhile is used.
   */
  protected readonly onModalCredit = holdPage(() => this.credits.manage(this.companyId(), this.visit));

  protected async goHistorial(): Promise<void> {
    const isService = this.selectedPayType().code === PAY_TYPES.service.code;
    const { history } = isService ? payServiceRoutesConst : sunatPaymentRoutesConst;
    await this.router.navigateByUrl(history.fullPath);
  }

  protected async onBack(): Promise<void> {
    // Without a campaign the button has no effect until the frequent payments have arrived or
    // failed.
    if (this.fromTarget || !this.showSkeleton()) await this.goBack();
  }

  /** The phone's back button works also while the page loads. After a receipt it has no previous page. */
  private async goBack(): Promise<void> {
    const home = mainRoutesConst.home.fullPath;
    if (this.fromTarget) {
      // Forgotten before leaving; otherwise the next `enter` would again take the visit for one
      // from a campaign.
      await this.company.forget('target');
      await this.nav.navigateBack(home);
    } else {
      // Goes to the stored way back, or to the home when none is stored or it is empty.
      await this.nav.navigateBack((await this.wayBack.read('PAYMENT')).PAYMENT || home);
    }
  }
}
