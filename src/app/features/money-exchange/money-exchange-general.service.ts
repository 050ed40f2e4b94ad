import { inject, Injectable, signal } from '@angular/core';
import { map, type Observable, of, tap } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { MoneyExchangeQuote, MoneyExchangeRequest, ReservedMoneyExchange } from '@bank/exchange/money-exchange';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import type { OperationTracker, SavedOperation } from '@bank/operation';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import { TransferService } from '@bank/transfer/transfer.service';
import type { Account } from '@bank/product/product';
import { TransferNavigationService } from '@features/transfer/transfer-navigation.service';
import { type AccountOption, EconomicGroupService } from '@operations/accounts/economic-group.service';
import type { Arrived } from '@operations/exchange/rate-holder.service';
import { type RateOffer, type RenewedRate, ReservedRate } from '@operations/exchange/reserved-rate';
import { PermissionStorageService } from '@session/permission-storage.service';
import { SessionMemory } from '@session/session-memory';
import { amountText } from '@shared/helpers/amount-text';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { type CurrencyOption, CURRENCYOPTIONS } from '@shared/tables/currency.constants';
import {
  MONEY_EXCHANGE_CONST,
  MONEY_EXCHANGE_OPERATIONS,
  MONEYEXCHANGEADJUSTMENT,
} from '@shared/tables/money-exchange.constants';
import { PERMISSION_MODULE } from '@shared/tables/permission-module.constants';
import { TRANSFER_TYPES, type TransferType } from '@shared/tables/transfer-types.constants';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_EXCHANGE } from '@shared/texts/message-exchange.constants';
import { type AmountSide, dollarSide, type ExchangeForm, NEW_EXCHANGE, operationOf } from './exchange-form';

const { quote, accountConfirmOutlet } = moneyExchangeRoutesConst;
const { sale, purchase } = MONEY_EXCHANGE_OPERATIONS;

/** An exchange that the user can't make alone. Others can sign it as a transfer between own accounts. */
export interface ReplacedExchange {
  readonly changeAccount?: AccountOption;
  readonly destinyAccount?: AccountOption;
  /** The company of both accounts. */
  readonly economicGroup: string;
  readonly currency: string;
  readonly amount: string;
}

/** Data that the steps of a money exchange share, and its reserved rate. */
@Injectable({ providedIn: 'root' })
export class MoneyExchangeGeneralService extends ReservedRate<MoneyExchangeQuote> {
  private readonly moneyExchange = inject(MoneyExchangeService);
  private readonly transferService = inject(TransferService);
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly permissions = inject(PermissionStorageService);
  private readonly transferNavigation = inject(TransferNavigationService);

  /** Stays until the next exchange begins, because the receipt shows it. */
  readonly form = signal<ExchangeForm>(NEW_EXCHANGE);
  /** An exchange that goes back to the quote page with its amounts. */
  operationData?: ExchangeForm;
  /** The bank's answer to the last exchange, for its receipt. */
  saveResponse?: ApiAnswer<SavedOperation>;
  /** For the detail of the receipt. */
  historyDetailResponse?: TransferDetail;
  trackerDetailResponse?: OperationTracker;
  /** For the amount page of the transfer that replaces an exchange. */
  dataTransfer?: ReplacedExchange;
  /** What the transfer home shows first, for a user who comes from an exchange. */
  transferType?: TransferType;

  protected override readonly pages = [
    `/${accountConfirmOutlet.accounts.fullPath}`,
    `/${accountConfirmOutlet.confirmation.fullPath}`,
  ];
  protected override readonly words = {
    decline: MONEY_EXCHANGE_CONST.buttonSecondLabel,
    back: MONEY_EXCHANGE_CONST.buttonFirstLabel,
  };

  constructor() {
    super();
    inject(SessionMemory).include(this);
  }

  /** Begins a new exchange. Keeps `form` and `dataTransfer`, which other pages still read. */
  override clearVariables(): void {
    super.clearVariables();
    this.showAlerts = true;
    this.operationData = undefined;
    this.saveResponse = undefined;
    this.historyDetailResponse = undefined;
    this.trackerDetailResponse = undefined;
    this.transferType = undefined;
  }

  /** Asks for the current rate, and what it makes of the typed amount. */
  override quote(): Observable<MoneyExchangeQuote> {
    const { formControlSelected: typed, [typed]: amount } = this.form();
    return this.moneyExchange.calculate(this.request(typed, Number(amount))).pipe(map(({ data }) => data));
  }

  override take(quoted: MoneyExchangeQuote): void {
    const { delivered, received, exchangeRate } = quoted;
    this.form.update((form) => ({
      ...form,
      endAmount: amountText(delivered.amount),
      endCurrency: this.filterCurrency(delivered.currency) ?? form.endCurrency,
      startAmount: amountText(received.amount),
      startCurrency: this.filterCurrency(received.currency) ?? form.startCurrency,
      operationType: operationOf(quoted),
      exchangeRate,
    }));
  }

  filterCurrency(code: string): CurrencyOption | undefined {
    return CURRENCYOPTIONS.find(({ value }) => value.alias === code);
  }

  /** Whether the user alone can pay the amount. */
  askSignature(): Observable<boolean> {
    const { startAmount: amount, startCurrency, economicGroup } = this.form();
    return this.transferService
      .singleSignature({
        amounts: [{ amount, currency: startCurrency.value.alias }],
        idChargeProduct: '',
        ticketExchangeRate: '',
        transactionType: 'MONEY_EXCHANGE_OPERATION',
        companyIDSelected: economicGroup,
      })
      .pipe(map(({ data }) => data.ok));
  }

  /** Asks for a reservation. It counts only after `accept`. */
  reserveQuoted(adjustment: MoneyExchangeQuote['adjustment']): Observable<Arrived<ReservedMoneyExchange>> {
    return this.askReservation(this.createReserveRequest(adjustment));
  }

  accept(reservation: Arrived<ReservedMoneyExchange>): void {
    this.takeReserved(reservation);
    this.form.update((form) => ({ ...form, chargeAccount: undefined, destinyAccount: undefined, description: '' }));
    this.begin(reservation.arrivedAt);
  }

  /** Back to the quote page, which then asks for a new rate for the same amount. The next one may need other accounts. */
  async redirectToQuoteWithData(): Promise<void> {
    this.operationData = { ...this.form(), chargeAccount: undefined, destinyAccount: undefined };
    await this.goBack();
  }

  /**
   * For a user who can't exchange this amount alone: others can sign a transfer between own accounts. Answers whether the
   * user went there.
   */
  async redirectToTransferOwn(): Promise<boolean> {
    const { role } = await this.alertService.dialogShow({
      ...MESSAGE_EXCHANGE.redirectToTransfersBetweenAccounts,
      type: AlertType.alert,
    });
    if (role !== 'primary') return false;
    if (await this.permissions.getPermissionModule(PERMISSION_MODULE.OWN_TRANSFER)) {
      await this.dataForTransferOwn();
    } else {
      this.clearVariables();
      this.transferType = TRANSFER_TYPES.own;
      await this.nav.navigateRoot(transferRoutesConst.home.fullPath);
    }
    return true;
  }

  protected override compare(offered: MoneyExchangeQuote): Observable<RateOffer<MoneyExchangeQuote>> {
    const { exchangeRate: rate } = offered;
    const isSale = operationOf(offered) === sale.code;
    const change = rate - (this.form().exchangeRate ?? rate);
    const isBetter = isSale ? change < 0 : change > 0;
    return of({
      comparison: change === 0 ? 'SAME' : isBetter ? 'BETTER' : 'WORST',
      quote: offered,
      operation: (isSale ? sale : purchase).label,
      rate,
    });
  }

  /** Only when the company now pays more. */
  protected override checkSignature({ comparison }: RateOffer<MoneyExchangeQuote>): Observable<boolean> | undefined {
    const paysMore = comparison === 'WORST' && this.form().formControlSelected === 'endAmount';
    return paysMore ? this.askSignature() : undefined;
  }

  protected override othersMustSign(): void {
    void this.redirectToTransferOwn().then((isAccepted) => isAccepted || this.goBack());
  }

  protected override exceedsLimits(): void {
    void this.redirectToQuoteWithData();
  }

  protected override reserve(): Observable<RenewedRate> {
    return this.askReservation(this.createReserveRequest()).pipe(
      tap((reservation) => this.takeReserved(reservation)),
      map(({ exchangeRate: rate, arrivedAt }) => ({ rate, arrivedAt })),
    );
  }

  protected override dropQuote(): Promise<void> {
    this.form.update((form) => ({ ...form, exchangeRate: undefined, startAmount: '', endAmount: '' }));
    return Promise.resolve();
  }

  protected override goBack(): Promise<unknown> {
    return this.nav.navigateBack(quote.fullPath);
  }

  private async dataForTransferOwn(): Promise<void> {
    const { economicGroup, chargeAccount, destinyAccount, startCurrency, endCurrency, startAmount } = this.form();
    const accounts = await this.economicGroup.loadAccounts();
    const find = (chosen: Account | undefined, { value }: CurrencyOption) =>
      accounts.find(({ object }) =>
        chosen
          ? object?.id === chosen.id
          : object?.company.id === economicGroup && object.currency.code === value.alias,
      );
    this.clearVariables();
    this.dataTransfer = {
      changeAccount: find(chargeAccount, startCurrency),
      destinyAccount: find(destinyAccount, endCurrency),
      economicGroup,
      currency: startCurrency.value.alias,
      amount: startAmount,
    };
    await this.transferNavigation.newTransfer({ transferType: TRANSFER_TYPES.own.code });
  }

  private takeReserved(reservation: ReservedMoneyExchange): void {
    this.take(reservation);
    this.form.update((form) => ({ ...form, reserveId: reservation.reserveId }));
  }

  private askReservation(request: MoneyExchangeRequest): Observable<Arrived<ReservedMoneyExchange>> {
    return this.hold(this.moneyExchange.reserve(request), request.companyId);
  }

  private createReserveRequest(adjustment?: MoneyExchangeQuote['adjustment']): MoneyExchangeRequest {
    if (adjustment === MONEYEXCHANGEADJUSTMENT.LIMIT_MIN) return this.request(dollarSide(this.form()), 1);
    const { formControlSelected: typed, [typed]: amount } = this.form();
    return this.request(typed, amount);
  }

  /** The bank calculates the amount of the other side. */
  private request(side: AmountSide, amount: string | number): MoneyExchangeRequest {
    const { startCurrency, endCurrency, economicGroup } = this.form();
    return {
      delivered: { amount: side === 'endAmount' ? amount : 0, currency: endCurrency.value.alias },
      received: { amount: side === 'startAmount' ? amount : 0, currency: startCurrency.value.alias },
      companyId: economicGroup,
    };
  }
}
