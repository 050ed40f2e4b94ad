import { computed, inject, Injectable, signal } from '@angular/core';
import { catchError, EMPTY, finalize, map, switchMap, tap } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import type { MoneyExchangeQuote } from '@bank/exchange/money-exchange';
import { NewestRequest } from '@operations/history/newest-request';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MONEY_EXCHANGE_CONST } from '@shared/tables/money-exchange.constants';
import type { Visit } from '@ui/page/visit';
import { dollarSide } from '../exchange-form';
import { MoneyExchangeGeneralService } from '../money-exchange-general.service';

const MIN_DOLLARS = 1;

/** The rate of the quote page, from the typed amount to the reservation. */
@Injectable()
export class ExchangeQuoteService {
  private readonly flow = inject(MoneyExchangeGeneralService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly newest = new NewestRequest();

  /** The quote that the user can accept. */
  readonly shown = signal<MoneyExchangeQuote | undefined>(undefined);
  readonly isAsking = signal(false);
  /** Whether the bank has changed the typed amount to one of its limits. */
  readonly adjustment = signal<MoneyExchangeQuote['adjustment']>(undefined);
  /** False until the bank has answered. After a failed quote, the button asks for a new one. */
  readonly isOpen = signal(false);

  private readonly dollars = computed(() => this.flow.form()[dollarSide(this.flow.form())]);
  readonly isBelowMinimum = computed(() => this.dollars() !== '' && Number(this.dollars()) < MIN_DOLLARS);
  readonly canQuote = computed(() => {
    const { formControlSelected: typed, [typed]: amount, economicGroup } = this.flow.form();
    return economicGroup !== '' && Number(amount) > 0 && !this.isBelowMinimum();
  });
  readonly canContinue = computed(() => {
    // Without a quote, a tap asks for one, and the bank then lowers a larger amount to the limit.
    const isWithinLimit = !this.shown() || Number(this.dollars()) <= MONEY_EXCHANGE_CONST.maxAmountValidator.USD;
    return this.isOpen() && this.canQuote() && isWithinLimit;
  });

  /** Call it when the amount changes. Ignores a late answer for the previous amount. */
  drop(): void {
    this.newest.drop();
    this.shown.set(undefined);
    this.adjustment.set(undefined);
    this.isOpen.set(false);
  }

  /** Asks for a rate, and whether the user can exchange the amount alone. */
  ask(visit: Visit): void {
    this.drop();
    if (!this.canQuote()) return;
    this.isAsking.set(true);
    this.flow
      .quote()
      .pipe(
        tap((quote) => {
          this.flow.take(quote);
          this.adjustment.set(quote.adjustment);
        }),
        switchMap((quote) =>
          this.flow.askSignature().pipe(
            tap((isEnough) => this.flow.isSingleSignature.set(isEnough)),
            map(() => quote),
            // The user sees the rate but can't accept it, because others may have to sign.
            catchError((failure: unknown) => {
              this.shown.set(quote);
              void this.globalHandle.handleError(failure, true);
              return EMPTY;
            }),
          ),
        ),
        this.newest.only(),
        visit.whileShown(),
        finalize(() => this.isAsking.set(false)),
      )
      .subscribe({
        next: (quote) => {
          this.shown.set(quote);
          this.isOpen.set(true);
        },
        error: (failure: unknown) => {
          this.isOpen.set(true);
          void this.globalHandle.handleError(failure, true);
        },
      });
  }

  /**
   * Reserves the shown rate. If the bank has a new one, the user decides: "another" means that the user wants a new
   * quote. "impossible" means that the company can't exchange money today.
   */
  async reserve(visit: Visit): Promise<'reserved' | 'another' | 'impossible' | 'failed'> {
    try {
      const reservation = await visit.ask(this.flow.reserveQuoted(this.adjustment()));
      if (!reservation) return 'failed';
      if (
        reservation.exchangeRate !== this.shown()?.exchangeRate &&
        !(await this.flow.agrees(reservation.exchangeRate))
      ) {
        return 'another';
      }
      this.flow.accept(reservation);
      return 'reserved';
    } catch (failure) {
      const { mayTryAgain } = await this.flow.tellRefusal(failure as ApiFailure);
      return mayTryAgain ? 'failed' : 'impossible';
    }
  }
}
