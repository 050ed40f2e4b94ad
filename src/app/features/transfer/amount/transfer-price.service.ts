import { computed, inject, Injectable, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { catchError, defaultIfEmpty, EMPTY, forkJoin, map, type Observable, of, type OperatorFunction } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import type { ExchangeQuote, OwnQuote, RateName } from '@bank/exchange/exchange-quote';
import { ExchangeService } from '@bank/exchange/exchange.service';
import type { OtherBankCommission } from '@bank/transfer/other-bank';
import { TransferService } from '@bank/transfer/transfer.service';
import { estimatedSaving } from '@operations/exchange/estimated-saving';
import { findExchangeCombination } from '@operations/exchange/exchange.helper';
import type { ThirdKind } from '@operations/transfer-steps/transfer-steps';
import { CURRENCY } from '@shared/tables/currency.constants';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { RefusalService } from '@session/errors/refusal.service';
import { AmountStepService } from './amount-step.service';
import { conversionOf } from './conversion';

/** The transfer whose amount the user is entering. */
export interface PricedTransfer {
  readonly kind: ThirdKind | 'OWN';
  /** Currency of somebody else's account at this bank. Unknown for accounts at other banks. */
  readonly destinationCurrency?: string;
  readonly cci?: string;
  /** The bank reserves the rate until the user confirms, and calculates both amounts itself. */
  readonly isReserved?: boolean;
}

interface Price {
  readonly quote?: ExchangeQuote;
  /** For a rate that will be reserved. */
  readonly ownQuote?: OwnQuote;
  readonly commission?: OtherBankCommission;
}

interface Question {
  readonly transfer: PricedTransfer;
  readonly charge: string;
  readonly amount: string;
  readonly currency: string;
  readonly destinationCurrency: string;
  /** Missing without an exchange. */
  readonly rate?: RateName;
}

const { pen, usd } = CURRENCY;
/** The transfer types as the bank's quotes call them. */
const TRANSACTION_TYPE = { OWN: 'PRO', QNO: 'TER', OTHER: 'CCE' } as const;
const NOTHING = of(undefined);

/** Asks the bank for the exchange rate of an amount, and for the fees of a transfer to another bank. */
@Injectable()
export class TransferPriceService {
  private readonly step = inject(AmountStepService);
  private readonly exchangeService = inject(ExchangeService);
  private readonly transferService = inject(TransferService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly refusals = inject(RefusalService);

  /** Undefined while the page is hidden: then it asks nothing and ignores late answers. */
  readonly transfer = signal<PricedTransfer | undefined>(undefined);

  private readonly destinationCurrency = computed(() => {
    const transfer = this.transfer();
    if (transfer?.kind === 'OWN') return this.step.destiny()?.currency.code;
    return transfer?.kind === 'OTHER' ? this.step.currency() : transfer?.destinationCurrency;
  });
  readonly combination = computed(() => {
    const codes = [this.step.charge()?.currency.code, this.step.currency(), this.destinationCurrency()] as const;
    return findExchangeCombination(codes, this.transfer()?.kind === 'OWN' ? 'OWN' : 'THIRD');
  });
  readonly needsRate = computed(() => this.combination()?.apply ?? false);
  /** The chosen currency, if both accounts have the other one. */
  readonly refusedCurrency = computed(() => {
    const charge = this.step.charge()?.currency.code;
    const isRefused = charge === this.destinationCurrency() && charge !== this.step.currency();
    return charge && isRefused ? (this.step.currency() === pen.value ? pen : usd) : undefined;
  });

  private readonly question = computed(() => this.findQuestion(), {
    equal: (one, other) => keyOf(one) === keyOf(other),
  });
  private readonly price = rxResource({ params: this.question, stream: ({ params }) => this.answer(params) });
  /** The earlier answer for the restored entries. */
  private seen?: { readonly question: Question; readonly price: Price };
  /** The bank has not answered yet, or the user is still typing. */
  readonly isPending = computed(
    () => this.price.isLoading() || (this.step.isTyping() && (this.needsRate() || this.transfer()?.kind === 'OTHER')),
  );
  /** The bank is asked the same again. */
  readonly isRepeated = computed(() => this.price.status() === 'reloading');
  readonly ownQuote = computed(() => this.price.value()?.ownQuote);
  readonly quote = computed(() => this.ownQuote() ?? this.price.value()?.quote);
  readonly commission = computed(() => this.price.value()?.commission);

  private readonly everybodysRate = rxResource({
    params: () => (this.transfer() && !this.transfer()?.isReserved ? true : undefined),
    stream: () =>
      this.exchangeService.rateUSD().pipe(
        map(({ data }) => data.rates[0]),
        this.orNothing(),
      ),
  });

  /** The typed amount in the other currency of the transfer, and the rate. */
  readonly conversion = computed(() => {
    const combination = this.combination();
    const rate = combination && this.quote()?.[combination.exchange.code]?.currencyValue;
    if (!rate) return undefined;
    const conversion = conversionOf(combination, Number(this.step.typedAmount()), rate);
    const total = this.ownQuote()?.total.currencyValue ?? conversion.total;
    return { ...conversion, total };
  });
  /** What the charge account pays, in its own currency. Undefined while the rate is missing. */
  readonly charged = computed(() => {
    if (this.step.charge()?.currency.code === this.step.currency()) return Number(this.step.typedAmount());
    return this.conversion()?.total;
  });

  /** Saving compared with the public rate. Undefined without a better rate for the company. */
  readonly saving = computed(() => {
    const rate = this.conversion()?.currencyValue;
    const operation = this.combination()?.exchange.code;
    if (!operation || !rate || !this.quote()?.betterAny || this.transfer()?.isReserved) return undefined;
    return estimatedSaving(operation, this.charged() ?? 0, rate, this.everybodysRate.value());
  });

  /** All answers for the next step are there. */
  readonly isSettled = computed(
    () =>
      !this.refusedCurrency() &&
      (!this.needsRate() || !!this.quote()) &&
      (this.transfer()?.kind !== 'OTHER' || !!this.commission()),
  );

  /** Shows what the user has already seen for the same entries. A rate that will be reserved has to be new. */
  restore(price: Price): void {
    const question = this.question();
    if (!question || question.transfer.isReserved) return;
    const isWhole = (!question.rate || price.quote) && (question.transfer.kind !== 'OTHER' || price.commission);
    if (isWhole) this.seen = { question, price };
  }

  /** Repeats a failed request. */
  retry(): void {
    if (this.question() && !this.isPending() && !this.price.value()) this.price.reload();
  }

  /** Asks for a new rate for the same amount. */
  requote(): void {
    this.price.reload();
  }

  /** Uses a new rate that the user has accepted. */
  take(ownQuote: OwnQuote): void {
    this.price.set({ ownQuote });
  }

  private findQuestion(): Question | undefined {
    const transfer = this.transfer();
    const charge = this.step.charge();
    const amount = this.step.settledAmount();
    const combination = this.combination();
    const rate = combination?.apply ? combination.exchange.code : undefined;
    if (!transfer || !charge || !amount || this.refusedCurrency()) return undefined;
    if (!rate && transfer.kind !== 'OTHER') return undefined;
    const destinationCurrency = combination?.toCurrency.value ?? '';
    return { transfer, charge: charge.id, amount, currency: this.step.currency(), destinationCurrency, rate };
  }

  private answer(question: Question): Observable<Price | undefined> {
    const { seen } = this;
    this.seen = undefined;
    return seen?.question === question ? of(seen.price) : this.ask(question);
  }

  private ask({ transfer, charge, amount, currency, destinationCurrency, rate }: Question) {
    const request = {
      productChargeId: charge,
      transactionType: TRANSACTION_TYPE[transfer.kind],
      destinationCurrency,
      transactionAmount: amount,
      transactionCurrency: currency,
      checkTicket: true,
    };
    const commission = { productChargeId: charge, amount, currencyCode: currency, cci: transfer.cci ?? '' };
    return forkJoin({
      quote:
        rate && !transfer.isReserved
          ? this.exchangeService.rate({ ...request, checkIsBetter: transfer.kind !== 'OTHER' }, [rate])
          : NOTHING,
      ownQuote: rate && transfer.isReserved ? this.transferService.exchangeRate(request) : NOTHING,
      commission: transfer.kind === 'OTHER' ? this.transferService.getNewComission(commission) : NOTHING,
    }).pipe(
      map(({ quote, ownQuote, commission: fees }): Price => ({
        quote: quote?.data,
        ownQuote: ownQuote?.data,
        commission: fees?.data,
      })),
      this.orNothing(transfer.kind),
    );
  }

  private orNothing<T>(kind?: PricedTransfer['kind']): OperatorFunction<T, T | undefined> {
    return (request) =>
      request.pipe(
        catchError((failure: ApiFailure) => {
          // Only refusals about other banks have texts that are meant for the user.
          void (kind === 'OTHER' ? this.refusals.tell(failure) : this.globalHandle.handleError(failure, true));
          return EMPTY;
        }),
        defaultIfEmpty(undefined),
      );
  }
}

/**
 * Requests with the same key get the same answer, so the bank is asked once. The rate does not depend on the currency
 * of the amount, unless the bank calculates the amounts.
 */
function keyOf(question: Question | undefined): string {
  if (!question) return '';
  const { transfer, charge, amount, currency, destinationCurrency } = question;
  const inCurrency = transfer.isReserved || transfer.kind === 'OTHER' ? currency : '';
  return [transfer.kind, transfer.cci, charge, amount, inCurrency, destinationCurrency].join();
}
