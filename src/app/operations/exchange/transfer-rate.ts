import { inject, signal } from '@angular/core';
import { map, type Observable, tap } from 'rxjs';
import type { OwnQuote, QuoteRequest, RateComparison, ReservedQuote } from '@bank/exchange/exchange-quote';
import { TransferService } from '@bank/transfer/transfer.service';
import { CURRENCY } from '@shared/tables/currency.constants';
import { MONEY_EXCHANGE_OPERATIONS } from '@shared/tables/money-exchange.constants';
import type { Arrived } from './rate-holder.service';
import { type RateOffer, type RenewedRate, ReservedRate } from './reserved-rate';

/** The transfer of a rate. */
export interface RatedTransfer {
  /** The company of the charge account. */
  readonly economicGroup?: string;
  readonly productChargeId: string;
  /** Only when the bank must check whether the user's signature is enough. */
  readonly destinationAccount?: string;
  readonly destinationCurrency: string;
}

/** A transfer with its rate, the typed amount and the amount in the other currency. */
export interface RateForm extends RatedTransfer {
  /** Missing until the rate is reserved. */
  readonly reserveId?: string;
  readonly operationType: 'sale' | 'purchase';
  /** Soles for a dollar. */
  readonly exchangeRate: number;
  readonly transactionAmount: number;
  readonly transactionCurrency: string;
  readonly totalAmount: number;
  readonly totalCurrency: string;
}

type TypedAmount = Pick<QuoteRequest, 'transactionAmount' | 'transactionCurrency'>;

const COMPARISONS: readonly string[] = ['BETTER', 'SAME', 'WORST'] satisfies RateComparison['result'][];

/** A quote contains only one of the two rates: for buying or for selling dollars. Quotes without one have failed. */
export function rateOf({ sale, purchase }: OwnQuote) {
  return {
    operation: MONEY_EXCHANGE_OPERATIONS[sale ? 'sale' : 'purchase'].label,
    rate: Number((sale ?? purchase)?.currencyValue),
  };
}

/**
 * The reserved rate of a transfer between own accounts. Both a new transfer and its authorization use it.
 */
export abstract class TransferRate extends ReservedRate<OwnQuote> {
  protected readonly transferService = inject(TransferService);

  /** Undefined while there is no quote. Pages may be drawn before. */
  readonly form = signal<RateForm | undefined>(undefined);

  override clearVariables(): void {
    super.clearVariables();
    this.form.set(undefined);
  }

  /** Starts with a quote that the user has asked for. */
  quoted(transfer: RatedTransfer, quote: OwnQuote): void {
    this.form.set({ ...transfer, ...amountsOf(quote) });
  }

  /** Reserves the rate of the user's quote, or a rate for another amount. */
  reserveQuoted(amount?: TypedAmount): Observable<ReservedQuote> {
    const form = this.rated();
    return this.reserveFirst(form, amount ?? form);
  }

  protected reserveFirst(transfer: RatedTransfer, amount: TypedAmount): Observable<ReservedQuote> {
    return this.reserveRate(transfer, amount).pipe(tap(({ arrivedAt }) => this.begin(arrivedAt)));
  }

  /** Compares the current rate with the one in the form. */
  compareRates(amount?: TypedAmount): Observable<RateComparison> {
    const form = this.rated();
    const { checkTicket, ...exchangeRateRequest } = requestOf(form, amount ?? form);
    const previousExchangeRate = { currencyCode: CURRENCY.pen.value, currencyValue: form.exchangeRate };
    return this.transferService
      .compare({ previousExchangeRateType: form.operationType, previousExchangeRate, exchangeRateRequest })
      .pipe(
        map(({ data }) => {
          if (!COMPARISONS.includes(data.result)) throw new Error(`The bank compares rates as "${data.result}"`);
          return data;
        }),
      );
  }

  protected override quote(): Observable<OwnQuote> {
    const form = this.rated();
    return this.transferService.exchangeRate(requestOf(form, form)).pipe(map(({ data }) => data));
  }

  protected override compare(current: OwnQuote): Observable<RateOffer<OwnQuote>> {
    const { currencyValue: transactionAmount, currencyCode: transactionCurrency } = current.requested;
    return this.compareRates({ transactionAmount, transactionCurrency }).pipe(
      map((compared) => {
        const quote = compared.result === 'SAME' ? current : compared.exchangeRate;
        return { ...rateOf(quote), comparison: compared.result, quote };
      }),
    );
  }

  protected override take(quote: OwnQuote): void {
    this.form.update((form) => form && { ...form, ...amountsOf(quote) });
  }

  protected override reserve(): Observable<RenewedRate> {
    const form = this.rated();
    return this.reserveRate(form, form).pipe(
      map((reservation) => ({ rate: rateOf(reservation).rate, arrivedAt: reservation.arrivedAt })),
    );
  }

  private reserveRate(transfer: RatedTransfer, amount: TypedAmount): Observable<Arrived<ReservedQuote>> {
    return this.hold(this.transferService.reserve(requestOf(transfer, amount)), transfer.economicGroup).pipe(
      tap((reservation) => this.form.set({ ...transfer, ...amountsOf(reservation), reserveId: reservation.reserveId })),
    );
  }

  private rated(): RateForm {
    const form = this.form();
    if (!form) throw new Error('There is no quote');
    return form;
  }
}

function requestOf(
  { destinationCurrency, productChargeId }: RatedTransfer,
  { transactionAmount, transactionCurrency }: TypedAmount,
): QuoteRequest {
  return {
    checkTicket: true,
    destinationCurrency,
    productChargeId,
    transactionAmount,
    transactionCurrency,
    transactionType: 'PRO',
  };
}

function amountsOf(quote: OwnQuote) {
  const { sale, requested, total } = quote;
  return {
    operationType: sale ? ('sale' as const) : ('purchase' as const),
    exchangeRate: rateOf(quote).rate,
    transactionAmount: requested.currencyValue,
    transactionCurrency: requested.currencyCode,
    totalAmount: total.currencyValue,
    totalCurrency: total.currencyCode,
  };
}
