/*
 * Collects the terms of a transfer abroad in one form, keeps a rate that fits them, and stores the
 * result for the confirmation. On each visit, enter() refills the form from the stored data and
 * then restores or requests the rate. Changes of account, currency or amount go through
 * loadServiceExchangeRate(), and the conversion follows from the form, the quote and the accepted
 * ticket by signals. To continue, verifyCombination() waits for the rate and asks the bank, and
 * navigateConfirm() stores the record before it opens the next page.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { type AbstractControl, FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import type { ExchangeQuote } from '@bank/exchange/exchange-quote';
import { TransferService } from '@bank/transfer/transfer.service';
import { TransferData } from '@features/transfer/transfer-data';
import { type AccountOption, choiceIn, EconomicGroupService } from '@operations/accounts/economic-group.service';
import { TicketFieldComponent } from '@operations/exchange/ticket-field.component';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { REGEX } from '@shared/tables/regex.constants';
import { ButtonComponent } from '@ui/button/button.component';
import { ButtonGroupItemComponent } from '@ui/button-group/button-group-item.component';
import { ButtonGroupComponent } from '@ui/button-group/button-group.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { FooterComponent } from '@ui/footer/footer.component';
import { HeaderComponent } from '@ui/header/header.component';
import { InputComponent } from '@ui/input/input.component';
import { holdPage } from '@ui/page/hold-page';
import { pageVisit } from '@ui/page/page-visit';
import { SelectInputComponent } from '@ui/select-input/select-input.component';
import { SelectComponent } from '@ui/select/select.component';
import { ToggleComponent } from '@ui/toggle/toggle.component';
import { AbroadData } from '../abroad-data';
import type { AbroadTransferData, AmountForm, CompanyForm, CurrencyOption, ReasonOption } from '../abroad-records';
import { RESPONSABLE_COMMISSIONS, TRANSFER_AMOUNT_CITY } from '../transfer-abroad.constants';
import { AbroadListsService } from './abroad-lists.service';
import { AbroadRateService, type RateTerms } from './abroad-rate.service';
import { exchangeConversion } from './exchange-conversion';
import { RateBoxComponent } from './rate-box.component';
import { TransferAbroadTariffModalComponent } from './transfer-abroad-tariff-modal.component';

const OTHER_REASON = 'OTR';
const TRANSACTION_TYPE = 'TRANSFER_ABROAD';
const TICKET_LENGTH = 7;
const { required, min, maxLength, pattern } = Validators;

/** With the reason "Otros", the user must explain it. */
const detailValidator = ({ parent, value }: AbstractControl<string>) =>
  parent?.get('reason')?.value === OTHER_REASON && !value.trim() ? { required: true } : null;

/** Asks from which account, how much and why, and shows what leaves the account. */
@Component({
  selector: 'qno-transfer-abroad-amount',
  imports: [
    ButtonComponent,
    ButtonGroupComponent,
    ButtonGroupItemComponent,
    CardMessageComponent,
    FooterComponent,
    HeaderComponent,
    InputComponent,
    IonContent,
    RateBoxComponent,
    ReactiveFormsModule,
    SelectComponent,
    SelectInputComponent,
    TicketFieldComponent,
    ToggleComponent,
  ],
  providers: [AbroadListsService, AbroadRateService],
  templateUrl: './transfer-abroad-amount.page.html',
  styleUrl: './transfer-abroad-amount.page.css',
})
export class TransferAbroadAmountPage {
  private readonly data = inject(AbroadData);
  private readonly transfer = inject(TransferData);
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly transferService = inject(TransferService);
  private readonly collector = inject(CollectorPluginService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly sheets = inject(FullSheetService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);
  protected readonly lists = inject(AbroadListsService);
  protected readonly rate = inject(AbroadRateService);

  /**
   * As the controls are non-nullable, a reset without a value goes back to the initial value given
   * here and not to null. The order matters too: a reset of the group runs through the controls in
   * turn, so the reason is in place when detailValidator checks the payment detail.
   */
  protected readonly form = new FormGroup({
    chargeAccount: new FormControl('', { nonNullable: true, validators: required }),
    currency: new FormControl('', { nonNullable: true, validators: required }),
    amount: new FormControl('', {
      nonNullable: true,
      validators: [
        required,
        min(0.01),
        maxLength(TRANSFER_AMOUNT_CITY.maxLength),
        pattern(TRANSFER_AMOUNT_CITY.pattern),
      ],
    }),
    commission: new FormControl<string>(RESPONSABLE_COMMISSIONS.business.value, {
      nonNullable: true,
      validators: required,
    }),
    ticket: new FormControl('', {
      nonNullable: true,
      validators: [maxLength(TICKET_LENGTH), pattern(REGEX.numeric.regular)],
    }),
    reason: new FormControl('', { nonNullable: true, validators: required }),
    paymentDetail: new FormControl('', {
      nonNullable: true,
      validators: [maxLength(320), pattern(REGEX.description.regular), detailValidator],
    }),
    freqOp: new FormControl(false, { nonNullable: true }),
    nameFreqOp: new FormControl('', {
      nonNullable: true,
      validators: [required, maxLength(20), pattern(REGEX.description.regular)],
    }),
  });
  protected readonly values = toSignal(this.form.valueChanges, { initialValue: this.form.value });
  /**
   * Undefined until the form first reports a status, so canContinue stays false until then. The
   * reset in initData() brings that first report.
   */
  private readonly status = toSignal(this.form.statusChanges);
  protected readonly isLoaded = signal(false);
  protected readonly canContinue = computed(() => this.isLoaded() && this.status() === 'VALID');

  protected readonly title = signal('');
  protected readonly isFrequent = signal(false);
  protected readonly chargeAccounts = signal<readonly AccountOption[]>([]);
  /**
   * Undefined as long as the accounts aren't loaded or the form names none of them. The balance is
   * then empty, and isShort can't become true.
   */
  private readonly chosenAccount = computed(() =>
    this.chargeAccounts().find(({ value }) => value === this.values().chargeAccount),
  );
  protected readonly selectedChargeAccount = computed(() => this.chosenAccount()?.object);
  protected readonly balance = computed(() => this.chosenAccount()?.detail ?? '');
  /** Compares the plain numbers, whatever their currencies. */
  protected readonly isShort = computed(
    () => (this.selectedChargeAccount()?.balances.available ?? Infinity) < Number(this.values().amount),
  );
  protected readonly needsDetail = computed(() => this.values().reason === OTHER_REASON);

  /** The currencies of the exchange. Missing for dollars from an account in dollars. */
  protected readonly exchange = computed(() => {
    const from = this.selectedChargeAccount()?.currency.code;
    const to = this.values().currency;
    const dollars = CURRENCY.usd.value;
    // Soles to dollars and dollars to euros both give a pair. Dollars to dollars gives undefined,
    // which also leaves terms() without a result.
    return from && to && (from !== dollars || to !== dollars) ? { from, to } : undefined;
  });
  /** The accepted ticket, until the user changes its number. */
  protected readonly ticket = computed(() => {
    // The comparison with the typed number takes the ticket's rate out of the conversion at the
    // first edit. Typing the accepted number again brings it back while the service holds the
    // ticket.
    const accepted = this.rate.ticket();
    return accepted?.number === this.values().ticket ? accepted : undefined;
  });
  /**
   * An empty amount counts as 0, for which the conversion leaves out the sale.
   */
  protected readonly conversion = computed(() =>
    exchangeConversion(Number(this.values().amount), this.rate.quote(), this.ticket()?.rate),
  );

  protected readonly commissions = RESPONSABLE_COMMISSIONS;
  protected readonly amountRule = TRANSFER_AMOUNT_CITY;
  protected readonly text = REGEX.description.reverse;

  private readonly visit = pageVisit({ enter: () => this.enter(), back: () => undefined });

  private async enter(): Promise<void> {
    // Also needed on a return to the page: it blocks the button until the form holds the stored
    // values again.
    this.isLoaded.set(false);
    const { saveResponse, companyForm } = await this.data.read('saveResponse', 'companyForm');
    // There is nothing to pay, or the bank has already accepted it.
    if (saveResponse || !companyForm) return this.close();
    await this.initData(companyForm);
    // The lists aren't awaited, so the form can be used while they load. Until the chosen currency
    // is in them, record() finds no match and gives undefined.
    if (!(await this.lists.restore())) void this.lists.load(this.visit);
    this.isLoaded.set(true);
  }

  /**
   * Fills the page from what an earlier visit stored or, failing that, from the frequent transfer.
   * Each step feeds the next: the accounts must be set and the form reset before restoreRate(),
   * because terms() needs both to find the currency of the account.
   */
  private async initData({ company }: CompanyForm): Promise<void> {
    const { frequent } = await this.transfer.read('frequent');
    const {
      frequentDetail: detail,
      isFrequent = false,
      transferAmountAbroad: stored,
      exchangeRateAbroad: quote,
    } = await this.data.read('frequentDetail', 'isFrequent', 'transferAmountAbroad', 'exchangeRateAbroad');
    this.title.set((detail && frequent?.nameFrequent) || 'Transferencia al exterior');
    this.isFrequent.set(!!detail && isFrequent);

    const accounts = await this.economicGroup.loadAccounts(company);
    this.chargeAccounts.set(accounts);
    // The account of an earlier visit goes before the one of the frequent transfer.
    const chosen = choiceIn(accounts, stored?.formAmount.chargeAccount ?? detail?.chargeProductID);
    // The spread may be empty. The fields it doesn't name fall back to their initial values, and
    // so does the account if there is no choice.
    this.form.reset({ ...stored?.formAmount, chargeAccount: chosen?.value });
    // The reset alone would leave the required name as it was, enabled or not; this sets it to
    // match the stored switch.
    this.onOpeFrec(stored?.formAmount);
    this.restoreRate(quote, stored, chosen?.value);
  }

  /** A rate belongs to its account, which may have been closed since. There may also be no rate yet. */
  private restoreRate(quote?: ExchangeQuote, stored?: AbroadTransferData, accountId?: string): void {
    this.rate.restore();
    // Without a stored transfer, the form has no amount yet, so terms() is undefined and the code
    // below restores no ticket. A stored transfer that lost its quote or its account asks for a
    // new rate, which also empties the ticket field.
    if (stored && (!quote || stored.formAmount.chargeAccount !== accountId)) return this.loadServiceExchangeRate();
    // The stored rates are those the conversion used, with the ticket's already in them. Put back
    // as the ticket's rate, they lead to the same total as before.
    const { numticket: number, currencyValue, arbitration: arbitrationRate } = stored ?? {};
    const ticket = number ? { number, rate: { currencyValue, arbitrationRate } } : undefined;
    this.rate.restore(this.terms(), quote, ticket);
  }

  protected onChargeAccountSelected({ restored }: AccountOption): void {
    // A restored option isn't a new choice. Its rate comes from restoreRate(), and a load at this
    // point could empty a ticket that was just put back.
    if (!restored) this.loadServiceExchangeRate();
  }

  protected onCurrencyAmount({ value }: CurrencyOption): void {
    // Must come before the load, since terms() reads the currency from the form.
    this.form.controls.currency.setValue(value);
    this.loadServiceExchangeRate();
  }

  protected onInputFocus(isLeft: boolean): void {
    // The rate depends on the amount too, so it is checked when the field is left, and only for an
    // amount that passes the rules.
    if (isLeft && this.form.controls.amount.valid) this.loadServiceExchangeRate();
  }

  /**
   * The common way to a new rate for account, currency and amount. It may be called freely: if the
   * service already has these terms, the rate and the ticket stay.
   */
  protected loadServiceExchangeRate(): void {
    const terms = this.terms();
    if (this.rate.isFor(terms)) return;
    // A ticket is validated for one set of terms, so it can't be carried over to others. Even a
    // change of the amount from 100 to 200 empties it.
    this.form.controls.ticket.reset();
    this.rate.load(terms, this.visit);
  }

  /**
   * What a rate is asked for. It is undefined without an account or a currency, for dollars from
   * an account in dollars, and while the amount breaks a rule, so callers must expect that.
   */
  private terms(): RateTerms | undefined {
    const { chargeAccount: accountId, currency, amount } = this.form.getRawValue();
    const accountCurrency = this.exchange()?.from;
    return accountCurrency && this.form.controls.amount.valid
      ? { accountId, accountCurrency, currency, amount }
      : undefined;
  }

  protected readonly validateTicketTC = holdPage(async () => {
    const terms = this.terms();
    // Uses the current terms, so that the ticket is checked for the same exchange that the page
    // shows.
    if (terms) await this.rate.validateTicket(this.form.controls.ticket.value, terms, this.visit);
  });

  protected deleteTicket(): void {
    this.form.controls.ticket.reset();
    // Emptying the field would already hide the ticket. Clearing it in the service as well keeps
    // the same number from counting again without a new validation.
    this.rate.ticket.set(undefined);
  }

  protected onReasonsSelected({ restored }: ReasonOption): void {
    // The reset also reruns detailValidator. It reads the reason, but a change of the reason alone
    // doesn't make Angular check the detail again.
    if (!restored) this.form.controls.paymentDetail.reset();
  }

  /** A disabled field doesn't count for the rules of the form. */
  protected onOpeFrec({ freqOp = false, nameFreqOp = '' }: Partial<AmountForm> = {}): void {
    const { nameFreqOp: name } = this.form.controls;
    // Called without an argument, this empties and disables the name. A disabled name is also left
    // out of form.value, and so out of the stored record.
    name.reset(nameFreqOp);
    if (freqOp) name.enable();
    else name.disable();
  }

  protected async goTariff(): Promise<void> {
    await this.sheets.open(TransferAbroadTariffModalComponent, 'Tarifario por envío de fondos');
  }

  protected readonly verifyCombination = holdPage(async () => {
    // A refusal resets it at once.
    const { answered } = this.rate;
    await this.loading.show();
    // Waits for the rate under way, so that the record isn't built on a quote that is about to
    // change. Without an answer, or once the page is left, nothing is sent.
    if (!(await answered) || !this.visit.isShown) return this.loading.dismiss();
    const { chargeAccount, currency, amount, ticket } = this.form.getRawValue();
    try {
      // A falsy answer ends the attempt without an error and without leaving the page. The try
      // also covers navigateConfirm(), so a failure to store or navigate reaches the same handler.
      const answer = await this.visit.ask(
        this.transferService.combinations({
          amounts: [{ amount, currency }],
          idChargeProduct: chargeAccount,
          ticketExchangeRate: ticket,
          transactionType: TRANSACTION_TYPE,
        }),
      );
      if (answer) await this.navigateConfirm();
      await this.loading.dismiss();
    } catch (failure) {
      // The loading overlay goes first, so that it doesn't cover what the handler shows.
      await this.loading.dismiss();
      await this.globalHandle.handleError(failure, true);
    }
  });

  private async navigateConfirm(): Promise<void> {
    const transfer = await this.record();
    if (!transfer) return this.close();
    // Support looks for this line in a phone's log.
    console.info('FRAUDE-TRANSFER-ABROAD-5');
    this.collector.sendContext('ZOVA_TRANSFER_ABROAD');
    // Must be finished before the navigation: the confirmation reads the transfer as it opens and
    // turns back if there is none. The quote is kept with it because restoreRate() needs both on
    // the way back.
    await this.data.keep({ exchangeRateAbroad: this.rate.quote(), transferAmountAbroad: transfer });
    await this.nav.navigateForward(transferAbroadRoutesConst.transferAbroadConfirmation.fullPath);
  }

  /** All data of the transfer, for the confirmation. */
  private async record() {
    const {
      companyForm: company,
      beneficiaryForm: beneficiary,
      recipientForm: recipient,
    } = await this.data.read('companyForm', 'beneficiaryForm', 'recipientForm');
    // The cast hides that form.value omits disabled controls. In this class that concerns only
    // nameFreqOp.
    const formAmount = this.form.value as AmountForm;
    const chargeAmount = this.selectedChargeAccount();
    const currencySymbol = this.lists.currencies().find(({ value }) => value === formAmount.currency);
    // Each of these parts is needed by the confirmation. If one is missing, navigateConfirm()
    // returns to the start of the form and stores nothing.
    if (!company || !beneficiary || !recipient || !chargeAmount || !currencySymbol) return undefined;
    // The total is in soles if there is a sale, otherwise in dollars. An amount of 100 at 1.25 and
    // 3.5 gives 437.5; without a rate in soles it gives 125. Dollars from an account in dollars
    // have no total.
    const { sale, arbitrationSale, arbitrationRate, currencyValue, symbol } = this.conversion();
    return {
      company,
      beneficiary,
      recipient,
      numticket: this.ticket()?.number,
      formAmount,
      currencySymbol,
      totalAmount: sale ?? arbitrationSale,
      symbol,
      chargeAmount,
      arbitration: arbitrationRate,
      currencyValue,
      reasons: this.lists.reasons().find(({ value }) => value === formAmount.reason)?.object,
    };
  }

  /**
   * Leaving by choice drops the amount and its quote, so the next visit starts with a fresh form.
   * The account is kept before the navigation, so that it is stored when the user comes back.
   */
  protected async goBack(): Promise<void> {
    await this.data.forget('transferAmountAbroad', 'exchangeRateAbroad');
    await this.keepAccount();
    await this.close();
  }

  /** Otherwise the next visit would silently return to the account that the frequent transfer was saved with. */
  private async keepAccount(): Promise<void> {
    const { frequentDetail } = await this.data.read('frequentDetail');
    const chargeProductID = this.form.value.chargeAccount;
    if (frequentDetail && chargeProductID) {
      await this.data.keep({ frequentDetail: { ...frequentDetail, chargeProductID } });
    }
  }

  /**
   * Unlike goBack(), this leaves the stored data alone, which suits the cases where the page can't
   * go on.
   */
  private async close(): Promise<void> {
    await this.nav.navigateBack(transferAbroadRoutesConst.transferAbroadFormHome.fullPath);
  }
}
