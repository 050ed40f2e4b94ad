import { inject, Injectable, signal } from '@angular/core';
import { finalize } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import type { ExchangeQuote, RateName, TicketRate } from '@bank/exchange/exchange-quote';
import { ExchangeService } from '@bank/exchange/exchange.service';
import { NewestRequest } from '@operations/history/newest-request';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MessageHelper } from '@session/errors/message.helper';
import { CURRENCY } from '@shared/tables/currency.constants';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';

const TRANSACTION_TYPE = 'CMX';

/** What a rate is for. */
export interface RateTerms {
  readonly accountId: string;
  readonly accountCurrency: string;
  readonly currency: string;
  readonly amount: string;
}

/** A number from the bank that gives the company a better rate. */
export interface AcceptedTicket {
  readonly number: string;
  readonly rate: TicketRate;
}

const requestOf = ({ accountId, currency, amount }: RateTerms) => ({
  productChargeId: accountId,
  destinationCurrency: currency,
  transactionAmount: amount,
  transactionCurrency: currency,
  transactionType: TRANSACTION_TYPE,
});

/** A foreign currency is first converted to dollars. */
const ratesFor = ({ accountCurrency, currency }: RateTerms): readonly RateName[] => [
  ...(accountCurrency === CURRENCY.pen.value ? (['sale'] as const) : []),
  ...(currency === CURRENCY.usd.value ? [] : (['arbitrationSale'] as const)),
];

const textOf = (terms: RateTerms | undefined): string => Object.values(terms ?? {}).join();

/** The rate for a transfer abroad. Only the answer to the newest request counts. */
@Injectable()
export class AbroadRateService {
  private readonly exchange = inject(ExchangeService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly newest = new NewestRequest();

  readonly quote = signal<ExchangeQuote | undefined>(undefined);
  readonly ticket = signal<AcceptedTicket | undefined>(undefined);
  readonly ticketError = signal('');
  /** The last request has failed. */
  readonly hasFailed = signal(false);
  /** Wait for it before the user continues. False when the running request fails, which the user is told. */
  answered: Promise<boolean> = Promise.resolve(true);
  private terms?: RateTerms;

  /** Whether the rate is for these terms. Then a new request would only lose the ticket. */
  isFor(terms: RateTerms | undefined): boolean {
    return !this.hasFailed() && textOf(terms) === textOf(this.terms);
  }

  restore(terms?: RateTerms, quote?: ExchangeQuote, ticket?: AcceptedTicket): void {
    this.newest.drop();
    this.terms = terms;
    this.quote.set(quote);
    this.ticket.set(ticket);
    this.ticketError.set('');
    this.hasFailed.set(false);
  }

  /** A ticket is for one account, currency and amount, so it is removed. Without `terms` there is no exchange. */
  load(terms: RateTerms | undefined, visit: Visit): void {
    this.restore(terms);
    if (!terms) return;
    this.answered = new Promise((resolve) => {
      this.exchange
        .rate({ ...requestOf(terms), checkTicket: true }, ratesFor(terms))
        .pipe(
          this.newest.only(),
          visit.whileShown(),
          finalize(() => resolve(true)),
        )
        .subscribe({
          next: ({ data }) => this.quote.set(data),
          error: (failure: ApiFailure) => {
            this.hasFailed.set(true);
            if (failure.error?.errorCode === CODE_ERROR.invalidOperationType) return;
            resolve(false);
            // The user can continue without a rate.
            this.answered = Promise.resolve(true);
            void this.globalHandle.handleError(failure, true);
          },
        });
    });
  }

  async validateTicket(number: string, terms: RateTerms, visit: Visit): Promise<void> {
    this.ticketError.set('');
    await this.loading.show();
    try {
      const answer = await visit.ask(this.exchange.validateTicket(number, requestOf(terms)));
      if (answer) this.ticket.set({ number, rate: answer.data });
    } catch (failure) {
      this.ticket.set(undefined);
      this.ticketError.set((failure as ApiFailure).error?.message ?? MessageHelper.get().message);
    } finally {
      await this.loading.dismiss();
    }
  }
}
