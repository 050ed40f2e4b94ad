import { Component, computed, inject, signal } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NavController } from '@ionic/angular/nav-controller';
import { type CompanyOption, EconomicGroupService } from '@operations/accounts/economic-group.service';
import { ExchangeHelpService } from '@operations/exchange/exchange-help.service';
import { RateHolderService } from '@operations/exchange/rate-holder.service';
import { PhoneBrowserService } from '@phone/phone-browser.service';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import { MONEY_EXCHANGE_CONST, MONEY_EXCHANGE_OPERATIONS } from '@shared/tables/money-exchange.constants';
import { COMPANY_INFO } from '@shared/texts/company-info.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { type AmountSide, NEW_EXCHANGE, otherSide } from '../exchange-form';
import { ExchangeReportService } from '../exchange-report.service';
import { MoneyExchangeGeneralService } from '../money-exchange-general.service';
import { ExchangeQuoteService } from './exchange-quote.service';

/** The first step of a money exchange: the user types one amount, and the bank offers a rate for it. */
@Component({
  selector: 'qno-money-exchange-data',
  imports: [
    ButtonComponent,
    CardMessageComponent,
    CompanyPickerComponent,
    FooterComponent,
    FormsModule,
    HeaderComponent,
    InputComponent,
    IonContent,
    IonIcon,
  ],
  providers: [ExchangeQuoteService],
  templateUrl: './money-exchange-data.page.html',
  styleUrl: './money-exchange-data.page.css',
})
export class MoneyExchangeDataPage {
  private readonly company = inject(CompanyData);
  private readonly browser = inject(PhoneBrowserService);
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  private readonly rates = inject(RateHolderService);
  private readonly report = inject(ExchangeReportService);
  protected readonly flow = inject(MoneyExchangeGeneralService);
  protected readonly quote = inject(ExchangeQuoteService);
  protected readonly help = inject(ExchangeHelpService);
  private readonly visit = pageVisit({ enter: () => this.initData(), back: () => this.onBack() });

  protected readonly rows = [
    { label: 'Quiero', amount: 'endAmount', currency: 'endCurrency' },
    { label: 'Tengo', amount: 'startAmount', currency: 'startCurrency' },
  ] as const;
  protected readonly maximum = MONEY_EXCHANGE_CONST.maximumAmountByOperation;

  protected readonly isReady = signal(false);
  /** Empty for a user with one company. */
  protected readonly companies = signal<readonly CompanyOption[]>([]);
  /** Whether the company has accounts in soles and in dollars. */
  protected readonly hasManyProducts = signal(false);
  /** From the tap on the main button until the next page or dialog. */
  protected readonly isBusy = signal(false);
  /** The field in which the user types. */
  protected readonly edited = signal<AmountSide | undefined>(undefined);

  protected readonly operation = computed(() => {
    const { sale, purchase } = MONEY_EXCHANGE_OPERATIONS;
    return (this.flow.form().operationType === sale.code ? sale : purchase).label;
  });
  /** Not while the user types: every amount begins with cents. */
  protected readonly invalidAmounts = computed(() => this.edited() === undefined && this.quote.isBelowMinimum());

  private async initData(): Promise<void> {
    const handedBack = this.flow.operationData;
    this.flow.clearVariables();
    this.quote.drop();
    this.isBusy.set(false);
    const [companies, { selected = '' }] = await Promise.all([
      this.economicGroup.loadEconomicGroups(),
      this.company.read('selected'),
    ]);
    const { formControlSelected } = this.flow.form();
    const form = { ...NEW_EXCHANGE, formControlSelected, economicGroup: selected };
    this.flow.form.set(handedBack ?? form);
    this.companies.set(companies);
    await this.loadAccounts();
    this.isReady.set(true);
    await this.loading.dismiss();
    if (handedBack) this.askAgain();
  }

  private async loadAccounts(): Promise<void> {
    const accounts = await this.economicGroup.loadAccounts(this.flow.form().economicGroup);
    // An unknown currency may be another one: the next page says that it is missing.
    this.hasManyProducts.set(new Set(accounts.map(({ object, value }) => object?.currency.code ?? value)).size > 1);
  }

  protected async loadAccountsEconomicGroups({ value, restored }: CompanyOption): Promise<void> {
    if (restored) return;
    this.flow.form.update((form) => ({ ...form, economicGroup: value }));
    this.askAgain();
    await this.company.keep({ selected: value });
    await this.loadAccounts();
  }

  /** Pasted amounts count too. */
  protected type(typed: AmountSide, amount: string): void {
    this.quote.drop();
    this.flow.form.update((form) => ({
      ...form,
      [otherSide(typed)]: '',
      [typed]: amount,
      formControlSelected: typed,
    }));
  }

  /**
   * The amount is complete when the user leaves the field. The same amount is not asked for again: the dialog about a
   * failure also takes the focus from the field, and would lead to the next one.
   */
  protected convert(): void {
    this.edited.set(undefined);
    const { shown, isOpen, isAsking } = this.quote;
    if (!shown() && !isOpen() && !isAsking()) this.quote.ask(this.visit);
  }

  protected leaveField(event: Event): void {
    event.preventDefault();
    (event.target as HTMLElement).blur();
  }

  /** The typed amount keeps its currency and moves to the other row. */
  protected changeExchangeRate(): void {
    if (this.quote.isAsking() || this.isBusy()) return;
    this.flow.form.update((form) => {
      const typed = form.formControlSelected;
      return {
        ...form,
        startCurrency: form.endCurrency,
        endCurrency: form.startCurrency,
        formControlSelected: otherSide(typed),
        [otherSide(typed)]: form[typed],
        [typed]: '',
      };
    });
    this.quote.ask(this.visit);
  }

  private askAgain(): void {
    this.flow.form.update((form) => ({ ...form, [otherSide(form.formControlSelected)]: '' }));
    this.quote.ask(this.visit);
  }

  protected readonly goForward = holdPage(async () => {
    // Without a rate on the screen, the user has agreed to nothing yet.
    if (!this.quote.shown()) return this.quote.ask(this.visit);
    if (!this.flow.isSingleSignature()) {
      void this.report.tapped('quote', 'Continuar');
      await this.flow.redirectToTransferOwn();
      return;
    }
    this.isBusy.set(true);
    await this.loading.show();
    const outcome = await this.quote.reserve(this.visit);
    if (outcome === 'another') {
      this.isBusy.set(false);
      return this.quoteAgain();
    }
    void this.report.tapped('quote', 'Acepto cotización');
    try {
      if (outcome === 'reserved') await this.openAccounts();
      else if (outcome === 'impossible') await this.nav.navigateRoot(mainRoutesConst.home.fullPath);
    } finally {
      await this.loading.dismiss();
      this.isBusy.set(false);
    }
  });

  /** Covers this page until the next one is open. The reserved rate is only for this amount, and for one exchange. */
  private async openAccounts(): Promise<void> {
    await this.loading.show();
    await this.nav.navigateForward(moneyExchangeRoutesConst.accountConfirmOutlet.accounts.fullPath);
  }

  /** Other users of the company can exchange money only after the rate is released. */
  private async quoteAgain(): Promise<void> {
    await this.loading.show();
    try {
      await this.visit.ask(this.rates.release());
    } catch (failure) {
      if (!(await this.globalHandle.handleError(failure, true))) return;
    }
    await this.loading.dismiss();
    this.askAgain();
  }

  protected openNewAccount(): void {
    void this.report.tapped('quote', 'Abrir una cuenta');
    this.browser.openOutside(COMPANY_INFO.openNewAccountUrl);
  }

  protected onBack(): void {
    void this.nav.navigateBack(mainRoutesConst.operation.list.fullPath);
  }
}
