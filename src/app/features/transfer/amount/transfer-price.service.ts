import { computed, inject, Injectable, signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { catchError, defaultIfEmpty, EMPTY, forkJoin, map, type Observable, of, type OperatorFunction } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import type { ExchangeQuote } from '@bank/exchange/exchange-quote';
import { ExchangeService } from '@bank/exchange/exchange.service';
import type { OtherBankCommission } from '@bank/transfer/other-bank';
import { TransferService } from '@bank/transfer/transfer.service';
import { findExchangeCombination } from '@operations/exchange/exchange.helper';
import type { ThirdKind } from '@operations/transfer-steps/transfer-steps';
import { CURRENCY } from '@shared/tables/currency.constants';
import { RefusalService } from '@session/errors/refusal.service';
import { AmountStepService } from './amount-step.service';
import { conversionOf, estimatedSaving } from './conversion';

/** The transfer whose amount is being settled. */
export interface PricedTransfer {
  readonly kind: ThirdKind | 'OWN';
  /** Currency of an account at this bank that is somebody else's; one at another bank keeps it to itself. */
  readonly destinationCurrency?: string;
  readonly cci?: string;
  /** The bank will hold the rate until the user confirms: it then works out both amounts. */
  readonly isReserved?: boolean;
}

interface Price {
  readonly quote?: ExchangeQuote;
  readonly commission?: OtherBankCommission;
}

interface Question {
  readonly transfer: PricedTransfer;
  readonly charge: string;
  readonly amount: string;
  readonly currency: string;
  readonly destinationCurrency: string;
  readonly needsRate: boolean;
}

const { pen, usd } = CURRENCY;
/** How the bank's quotes name the kinds of transfer. */
const TRANSACTION_TYPE = { OWN: 'PRO', QNO: 'TER', OTHER: 'CCE' } as const;

/** What the bank says to an amount: the exchange rate, and what each way to another bank costs. */
@Injectable()
export class TransferPriceService {
  private readonly step = inject(AmountStepService);
  private readonly exchangeService = inject(ExchangeService);
  private readonly transferService = inject(TransferService);
  private readonly refusals = inject(RefusalService);

  /** Undefined while the page is not shown: then nothing is asked, and no answer counts. */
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
  /** Between two accounts of one currency there is no use for the other one. */
  readonly refusedCurrency = computed(() => {
    const charge = this.step.charge()?.currency.code;
    const isRefused = charge === this.destinationCurrency() && charge !== this.step.currency();
    return charge && isRefused ? (this.step.currency() === pen.value ? pen : usd) : undefined;
  });

  private readonly question = computed(() => this.findQuestion(), {
    equal: (one, other) => keyOf(one) === keyOf(other),
  });
  private readonly price = rxResource({ params: this.question, stream: ({ params }) => this.ask(params) });
  /** The bank has not yet answered what is typed, or what is being typed. */
  readonly isPending = computed(
    () => this.price.isLoading() || (this.step.isTyping() && (this.needsRate() || this.transfer()?.kind === 'OTHER')),
  );
  readonly quote = computed(() => this.price.value()?.quote);
  readonly commission = computed(() => this.price.value()?.commission);

  private readonly everybodysRate = rxResource({
    params: () => (this.transfer() && !this.transfer()?.isReserved ? true : undefined),
    stream: () =>
      this.exchangeService.rateUSD().pipe(
        map(({ data }) => data.rates[0]),
        this.orNothing(),
      ),
  });

  /** What is typed, in the other currency of the transfer, and its rate. */
  readonly conversion = computed(() => {
    const combination = this.combination();
    const quote = this.quote();
    if (!combination || !quote) return undefined;
    const conversion = conversionOf(combination, Number(this.step.typedAmount()), quote);
    return this.transfer()?.isReserved ? { ...conversion, total: quote.total?.currencyValue ?? 0 } : conversion;
  });
  /** Against the rate that everybody gets; undefined when the company gets no better one. */
  readonly saving = computed(() => {
    const combination = this.combination();
    const quote = this.quote();
    if (!combination || !quote?.betterAny || this.transfer()?.isReserved) return undefined;
    return estimatedSaving(combination, Number(this.step.typedAmount()), quote, this.everybodysRate.value());
  });
  /** What the charge account pays, in its own currency. Unknown while the rate for it is missing. */
  readonly charged = computed(() => {
    if (this.step.charge()?.currency.code === this.step.currency()) return Number(this.step.typedAmount());
    return this.conversion()?.total;
  });

  /** The bank has said all that the next step needs. */
  readonly isSettled = computed(
    () =>
      !this.refusedCurrency() &&
      (!this.needsRate() || !!this.quote()) &&
      (this.transfer()?.kind !== 'OTHER' || !!this.commission()),
  );

  /** Asks again what the bank could not answer. */
  retry(): void {
    if (this.question() && !this.isPending() && !this.price.value()) this.price.reload();
  }

  /** For another rate of the same amount. */
  requote(): void {
    this.price.reload();
  }

  /** Takes a rate that the user has agreed to. */
  take(quote: ExchangeQuote): void {
    this.price.set({ quote });
  }

  private findQuestion(): Question | undefined {
    const transfer = this.transfer();
    const charge = this.step.charge();
    const amount = this.step.settledAmount();
    const needsRate = this.needsRate();
    if (!transfer || !charge || !amount || this.refusedCurrency()) return undefined;
    if (!needsRate && transfer.kind !== 'OTHER') return undefined;
    const destinationCurrency = this.combination()?.toCurrency.value ?? '';
    return { transfer, charge: charge.id, amount, currency: this.step.currency(), destinationCurrency, needsRate };
  }

  private ask(question: Question): Observable<Price | undefined> {
    const { transfer, charge, amount, currency, needsRate } = question;
    const commission = { productChargeId: charge, amount, currencyCode: currency, cci: transfer.cci ?? '' };
    return forkJoin({
      quote: needsRate ? this.askRate(question) : of(undefined),
      commission:
        transfer.kind === 'OTHER'
          ? this.transferService.getNewComission(commission).pipe(map(({ data }) => data))
          : of(undefined),
    }).pipe(this.orNothing());
  }

  private askRate({ transfer, charge, amount, currency, destinationCurrency }: Question): Observable<ExchangeQuote> {
    const request = {
      productChargeId: charge,
      transactionType: TRANSACTION_TYPE[transfer.kind],
      destinationCurrency,
      transactionAmount: amount,
      transactionCurrency: currency,
      checkTicket: true,
    };
    const answer = transfer.isReserved
      ? this.transferService.exchangeRate(request)
      : this.exchangeService.rate({ ...request, checkIsBetter: transfer.kind !== 'OTHER' });
    return answer.pipe(map(({ data }) => data));
  }

  private orNothing<T>(): OperatorFunction<T, T | undefined> {
    return (request) =>
      request.pipe(
        catchError((failure: ApiFailure) => {
          void this.refusals.tell(failure);
          return EMPTY;
        }),
        defaultIfEmpty(undefined),
      );
  }
}

/**
 * Two questions are the same when the bank would answer the same. A rate is for an amount in either currency, unless the
 * bank works out the amounts.
 */
function keyOf(question: Question | undefined): string {
  if (!question) return '';
  const { transfer, charge, amount, currency, destinationCurrency } = question;
  const inCurrency = transfer.isReserved || transfer.kind === 'OTHER' ? currency : '';
  return [transfer.kind, transfer.cci, charge, amount, inCurrency, destinationCurrency].join();
}
