/*
 * Runs the page where the user enters the amounts of an exchange, from loading the rates to the
 * bank's checks before the accounts page. On entry it restores the stored quote, asks for the
 * public rate and, once that has arrived, for the company's rate; choosing a company asks for the
 * latter directly. ExchangeQuoteService holds the form and does the calculations, while
 * ExchangeData carries the values to the other pages. The signals showSkeleton and isRateLoading
 * also tell whether a company's rate was already requested, so their order of changes matters.
 */
import { Component, inject, signal } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { defer, finalize } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import { dollarRateRequest } from '@bank/exchange/company-rate';
import { ExchangeService } from '@bank/exchange/exchange.service';
import { isAccount } from '@bank/product/is-account';
import { TransferService } from '@bank/transfer/transfer.service';
import { TransferData } from '@features/transfer/transfer-data';
import { CARD_MESSAGE } from '@operations/accounts/card-message.constants';
import { accountsIn, type CompanyOption, EconomicGroupService } from '@operations/accounts/economic-group.service';
import { TicketFieldComponent } from '@operations/exchange/ticket-field.component';
import { NewestRequest } from '@operations/history/newest-request';
import { PhoneNetworkService } from '@phone/phone-network.service';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { RefusalService } from '@session/errors/refusal.service';
import { attempt } from '@shared/helpers/attempt';
import { FormHelper } from '@shared/helpers/form.helper';
import { exchangeRateRoutesConst } from '@shared/routes/exchange-rate-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { AlertType } from '@shared/texts/alert.types';
import { CODE_ACCOUNTS_INSUFFICIENT_EXCHANGE_RATE } from '@shared/texts/code-error.constants';
import { SERVICE_ERROR } from '@shared/texts/message-error-record.constants';
import { MESSAGE } from '@shared/texts/message.constants';
import { ButtonGroupItemComponent } from '@ui/button-group/button-group-item.component';
import { ButtonGroupComponent } from '@ui/button-group/button-group.component';
import { ButtonComponent } from '@ui/button/button.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { CompanyPickerComponent } from '@ui/company-picker/company-picker.component';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { OverlayService } from '@ui/dialogs/overlay.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { NoAccessModuleComponent } from '@ui/no-access-module/no-access-module.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { SectionHeadingComponent } from '@ui/section-heading/section-heading.component';
import { TCInputClicked } from '../exchange';
import { ExchangeData } from '../exchange-data';
import { ExchangeQuoteService } from './exchange-quote.service';
import { msjCardTicket } from './msj-card-ticket.constants';

/** First step of an exchange at the company's rate: how much, in which direction, and perhaps a ticket. */
@Component({
  selector: 'qno-exchange-rate-data',
  imports: [
    ButtonComponent,
    ButtonGroupComponent,
    ButtonGroupItemComponent,
    CardMessageComponent,
    CompanyPickerComponent,
    FooterComponent,
    HeaderComponent,
    InputComponent,
    IonContent,
    NoAccessModuleComponent,
    ReactiveFormsModule,
    SectionHeadingComponent,
    TicketFieldComponent,
  ],
  providers: [ExchangeQuoteService],
  templateUrl: './exchange-rate-data.page.html',
  styleUrls: ['../../../operations/exchange/rate-lines.css', './exchange-rate-data.page.css'],
})
export class ExchangeRateDataPage {
  private readonly exchangeService = inject(ExchangeService);
  private readonly transferService = inject(TransferService);
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly data = inject(ExchangeData);
  private readonly transfer = inject(TransferData);
  private readonly company = inject(CompanyData);
  private readonly network = inject(PhoneNetworkService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly refusals = inject(RefusalService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly overlays = inject(OverlayService);
  private readonly nav = inject(NavController);

  /**
   * The component provides this service itself, so each instance of the page has its own amounts
   * and ticket. A new instance gets earlier values only from storage, through restore.
   */
  protected readonly quote = inject(ExchangeQuoteService);
  protected readonly form = this.quote.form;
  /**
   * `typed` is what convert needs to know which amount stays, and `currency` picks a side of the
   * quote's currencies. It reads the form, so it has to be initialized after it.
   */
  protected readonly sides = [
    { label: 'Tienes', control: this.form.controls.startAmount, currency: 'from', typed: TCInputClicked.startAmount },
    { label: 'Recibes', control: this.form.controls.endAmount, currency: 'to', typed: TCInputClicked.endAmount },
  ] as const;
  /**
   * Becomes true once the companies are loaded and the stored quote is back in the form, and stays
   * so when enter runs again.
   */
  protected readonly isPrepared = signal(false);
  protected readonly economicGroups = signal<readonly CompanyOption[]>([]);
  /** Whether the user has at least two accounts, in any company and currency. */
  protected readonly hasManyProducts = signal(true);
  /**
   * True from entering until showRate, whether that brings a rate or not.
   */
  protected readonly showSkeleton = signal(true);
  /** Until it ends, the rate of the company before would count. */
  protected readonly isRateLoading = signal(false);
  /** Whether the bank has a rate for the company. */
  protected readonly haveAccounts = signal(true);
  /** Whether this is so because the company lacks an account in soles or in dollars. */
  protected readonly lacksAccounts = signal(false);
  /**
   * Text for a refused ticket. It is emptied before each validation and whenever showRate runs.
   */
  protected readonly customErrorTicket = signal('');

  /**
   * The template can reach only members of the class, so these imported constants are repeated as
   * fields.
   */
  protected readonly cardMessage = CARD_MESSAGE;
  protected readonly msjCardTicket = msjCardTicket;
  protected readonly serviceError = SERVICE_ERROR;
  private readonly visit = pageVisit({
    enter: () => this.enter(),
    // While something is loading, the left side is already true and onBack isn't called.
    back: () => this.loading.isLoading || this.onBack(),
  });
  /**
   * One instance for all requests of this page. A new one for each request would know nothing of
   * the requests before it.
   */
  private readonly newestRate = new NewestRequest();

  /**
   * Also runs again after the offline dialog, so it first sets back the signals that an earlier
   * run may have changed.
   */
  private async enter(): Promise<void> {
    this.showSkeleton.set(true);
    this.isRateLoading.set(false);
    this.haveAccounts.set(true);
    const { products = [], selected = '' } = await this.company.read('products', 'selected');
    // Counts accounts only; other products in the list don't help, because an exchange needs one
    // account to charge and another to receive.
    this.hasManyProducts.set(products.filter(isAccount).length > 1);
    this.economicGroups.set(await this.economicGroup.loadEconomicGroups());
    // Must come before readAll, or the amounts of an exchange that was already sent would return
    // to the form.
    await this.data.clearSent();
    // A company stored with the quote wins over `selected`, which is only the fallback.
    this.quote.restore(await this.data.readAll(), selected);
    this.isPrepared.set(true);
    // A phone that doesn't answer counts as online.
    const isOnline = await this.visit.ask(defer(() => attempt(() => this.network.connected())));
    if (isOnline === false) return this.tellOffline();
    this.exchangeService
      .rateUSD()
      .pipe(this.visit.whileShown())
      .subscribe({
        next: ({ data }) => {
          // With an empty list this stays undefined, and the quote shows the public rate as 0.
          this.quote.normalRate.set(data.rates[0]);
          if (!this.hasChosen()) void this.loadCompanyExchangeRate();
        },
        error: (failure: ApiFailure) => {
          // Without the public rate the company's rate isn't requested either, unless the user has
          // already chosen a company.
          if (!this.hasChosen()) void this.showNoRate(failure);
          void this.globalHandle.handleError(failure, true);
        },
      });
  }

  /** The dialog opens again while the phone is offline, so the phone's back button leads out of it. */
  private async tellOffline(): Promise<void> {
    const leave = async () => {
      await this.overlays.closeDialogs();
      await this.leave();
    };
    await this.alertService.dialogShow({ ...MESSAGE.noNetwork, type: AlertType.warning }, true, () => void leave());
    // After leave the page is no longer shown and must not load again. Closing the dialog in
    // another way repeats the whole entry, including the network check.
    if (this.visit.isShown) await this.enter();
  }

  /** The user may choose a company before the public rate arrives. That has already asked for the company's rate. */
  private hasChosen(): boolean {
    // The first part covers a request that is still running, the second one that has ended. Right
    // after entering both are false.
    return this.isRateLoading() || !this.showSkeleton();
  }

  protected chooseCompany({ value, restored }: CompanyOption): void {
    // A restored option is no choice by the user: enter has put the company in the form and asks
    // for its rate itself.
    if (restored) return;
    this.form.controls.company.setValue(value);
    void this.loadCompanyExchangeRate();
  }

  /** The chosen company is also the company of the other pages. */
  private async loadCompanyExchangeRate(): Promise<void> {
    // Read before the first await, so the company that is kept and the one in the request are the
    // same even if the form changes meanwhile.
    const company = this.form.controls.company.value;
    // Set before anything is awaited, so that hasChosen is true at once if the public rate arrives
    // now.
    this.isRateLoading.set(true);
    // The skeleton already shows that the page is loading.
    if (!this.showSkeleton()) await this.loading.show();
    await this.company.keep({ selected: company });
    // finalize runs on success, on failure and also when an operator after it unsubscribes, so the
    // loading indicator doesn't stay behind.
    this.exchangeService
      .rateCompany({ ...dollarRateRequest(company), checkTicket: true })
      .pipe(
        finalize(() => void this.loading.dismiss()),
        this.newestRate.only(),
        this.visit.whileShown(),
      )
      .subscribe({
        next: ({ data }) => {
          // The new rate goes in before showRate ends the loading state, so the former company's
          // rate never counts in between.
          this.quote.takeRate(data);
          this.showRate(true);
        },
        error: (failure: ApiFailure) => {
          void this.showNoRate(failure);
          // The page itself shows what the bank says.
          void this.globalHandle.handleError(failure, !failure.error?.errorCode);
        },
      });
  }

  private async showNoRate({ error }: ApiFailure): Promise<void> {
    const accounts = await this.economicGroup.loadAccounts(this.form.controls.company.value);
    // One missing currency is enough: two accounts in soles and none in dollars give true.
    const lacksCurrency = [CURRENCY.pen, CURRENCY.usd].some(({ value }) => !accountsIn(value, accounts).length);
    this.lacksAccounts.set(lacksCurrency || error?.errorCode === CODE_ACCOUNTS_INSUFFICIENT_EXCHANGE_RATE);
    // Comes last, so that the reason is known when the page says that there is no rate.
    this.showRate(false);
  }

  private showRate(isKnown: boolean): void {
    this.form.controls.ticket.reset();
    this.customErrorTicket.set('');
    this.haveAccounts.set(isKnown);
    this.isRateLoading.set(false);
    this.showSkeleton.set(false);
  }

  protected readonly validateTicket = holdPage(async () => {
    // The whole form has to be valid, not just the ticket, because the request also carries the
    // company and an amount.
    if (FormHelper.validateAllFormFields(this.form).invalid) return;
    this.customErrorTicket.set('');
    // Kept in a constant, so the ticket that is accepted is the one that the bank was asked about.
    const ticket = this.form.controls.ticket.value;
    await this.loading.show();
    try {
      const answer = await this.visit.ask(this.exchangeService.validateTicket(ticket, this.quote.ticketRequest()));
      // No answer gives NaN and a rate of 0.000 gives 0. Both fail the check below, but only an
      // answer without a usable rate is reported as a refusal.
      const rate = Number(answer?.data.currencyValue);
      if (rate) this.quote.takeTicket(ticket, rate);
      else if (answer) void this.refusals.tell({});
    } catch (failure) {
      const message = (failure as ApiFailure).error?.message;
      // The bank's own message belongs to the ticket field; failures without one are told through
      // the refusal service.
      if (message) this.customErrorTicket.set(message);
      else void this.refusals.tell(failure as ApiFailure, MESSAGE.invalitTicketTc);
    } finally {
      await this.loading.dismiss();
    }
  });

  protected async removeTicket(): Promise<void> {
    this.quote.dropTicket();
    // The stored copy has to go too, because enter restores the ticket from it.
    await this.data.keep({ ticket: null, ticketValidation: null });
  }

  /** The bank checks who has to sign, and whether the ticket is still free. */
  protected readonly verifyCombination = holdPage(async () => {
    // Converts at the current rate first, so the checks below get the amounts that the next pages
    // will use.
    if (!this.quote.recalculate()) return;
    await this.loading.show();
    try {
      const ticket = this.quote.ticket()?.ticket;
      // The ticket is checked only after the combinations have passed, and not at all without a
      // ticket. An empty answer to either check keeps the user here without a message.
      const isAllowed =
        (await this.visit.ask(this.transferService.combinations(this.quote.combinationsRequest()))) &&
        (!ticket || (await this.visit.ask(this.exchangeService.validateTicket(ticket, this.quote.ticketRequest()))));
      if (isAllowed) await this.navigateForward();
    } catch (failure) {
      void this.refusals.tell(failure as ApiFailure, MESSAGE.invalitTicketTc);
    } finally {
      await this.loading.dismiss();
    }
  });

  private async navigateForward(): Promise<void> {
    const company = this.economicGroups().find(({ value }) => value === this.quote.company());
    // Those of an earlier quote may belong to another company. The phone's back button and links leave them.
    await this.data.clearAccounts();
    // Must follow clearAccounts, which also removes chargeEconomicGroup. It is awaited so that the
    // values are stored before the next page opens.
    await this.data.keep({ ...this.quote.record(), chargeEconomicGroup: company?.object });
    await this.nav.navigateForward(exchangeRateRoutesConst.accounts.fullPath);
  }

  protected async onBack(): Promise<void> {
    if (this.form.valid) {
      const { role } = await this.alertService.dialogShow({ ...MESSAGE.exchangeRateMayVary, type: AlertType.alert });
      // Only the `secondary` button leaves; closing the dialog in another way keeps the user here.
      // An incomplete form is left without a question.
      if (role !== 'secondary') return;
    }
    await this.leave();
  }

  private async leave(): Promise<void> {
    // Removes the quote and its company, so the next visit starts with empty amounts and the
    // selected company.
    await this.data.clearQuote();
    await this.nav.navigateBack(mainRoutesConst.operation.list.fullPath);
  }

  /** The history leads back here, to an empty form. */
  protected async showHistory(): Promise<void> {
    await this.transfer.keep({ transferType: TRANSFER_TYPES.own.code });
    await this.data.clearQuote();
    // Stored so that the history knows the way back to this flow.
    await this.data.keep({ history: exchangeRateRoutesConst.fullPath });
    await this.nav.navigateForward(`transfer/own${transferRoutesConst.history.fullPath}`);
  }
}
