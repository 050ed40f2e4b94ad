import { inject, Injectable } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { catchError, defer, EMPTY, first, firstValueFrom, Observable, of } from 'rxjs';
import type { ApiAnswer, ApiFailure } from '@bank/api-answer';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import { SteadyClock } from '@phone/steady-clock';
import { SessionEndService } from '@session/session-end.service';
import { SessionMemory } from '@session/session-memory';
import { EXCHANGE_RATE_VALIDITY_MINUTES } from '@shared/tables/money-exchange.constants';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { readFailedSave } from '../confirm-sheet/save-outcome';

/** A reservation and when it arrived. Its time is counted from then: the phone's clock may differ from the bank's. */
export type Arrived<Reservation> = Reservation & { readonly arrivedAt: Date };

interface AskedRate {
  /** The bank reserves one rate for each company. */
  readonly companyId: string | undefined;
  /** Addresses of the pages on which the user confirms the exchange. */
  readonly pages: readonly string[];
}

interface HeldRate extends AskedRate {
  readonly endsAt: number;
}

const EXPIRED: readonly (string | undefined)[] = [
  CODE_ERROR.errorExchangeRateExpired,
  CODE_ERROR.errorExchangeRateTransferOwnExpired,
];

/**
 * Knows which rate the bank reserves for this user. Meanwhile no colleague can exchange money, so the rate is released
 * as soon as the user leaves its pages, also when the bank is still reserving it.
 *
 * Without a rate of this user nothing is released: the bank would release a colleague's.
 */
@Injectable({ providedIn: 'root' })
export class RateHolderService {
  private readonly moneyExchange = inject(MoneyExchangeService);
  private readonly router = inject(Router);
  private readonly clock = inject(SteadyClock);
  private readonly sessionEnd = inject(SessionEndService);
  private held?: HeldRate;
  private lastAsked?: AskedRate;

  constructor() {
    this.sessionEnd.lastRequests.add((token) => firstValueFrom(this.release(token)));
    inject(SessionMemory).include(this);
  }

  /** Sends a reservation for these pages. */
  reserve<Reservation>(request: Observable<ApiAnswer<Reservation>>, use: AskedRate): Observable<Arrived<Reservation>> {
    return new Observable((asker) => {
      const asked = { ...use, endsAt: this.clock.now() + EXCHANGE_RATE_VALIDITY_MINUTES * 60_000 };
      const askedBefore = this.lastAsked;
      this.lastAsked = asked;
      // Goes on when the asker leaves, because the bank reserves the rate all the same.
      request.subscribe({
        next: ({ data }) => {
          if (asker.closed) return this.drop(asked);
          this.hold(asked);
          asker.next({ ...data, arrivedAt: new Date() });
        },
        error: (failure: ApiFailure) => {
          // The bank has reserved the rate, but its answer can't be used.
          if (failure.status === 200) this.drop(asked);
          // It has replaced nothing: the one before may still be on its way, or come back from a save.
          else if (this.lastAsked === asked) this.lastAsked = askedBefore;
          asker.error(failure);
        },
        complete: () => asker.complete(),
      });
    });
  }

  /**
   * Sends a save at this rate, which then belongs to the bank. Only a refusal gives it back. `isRefusal` is for saves
   * whose refusal can also arrive as a success.
   */
  spend<Answer>(save: Observable<Answer>, isRefusal?: (answer: Answer) => boolean): Observable<Answer> {
    return new Observable((asker) => {
      const spent = this.take();
      // Goes on when the asker leaves, because the bank may still refuse.
      save.subscribe({
        next: (answer) => {
          if (isRefusal?.(answer)) this.takeBack(spent);
          asker.next(answer);
        },
        error: (failure: unknown) => {
          const { outcome, refusal } = readFailedSave(failure);
          if (outcome !== 'unknown' && !EXPIRED.includes(refusal.errorCode)) this.takeBack(spent);
          asker.error(failure);
        },
        complete: () => asker.complete(),
      });
    });
  }

  isHeldFor(pages: AskedRate['pages']): boolean {
    return this.held?.pages === pages;
  }

  /** Answers at once when the user holds no rate. `token` is that of a session that is ending. */
  release(token?: string): Observable<unknown> {
    return defer(() => {
      const rate = this.take();
      return rate ? this.unlock(rate, token) : of(undefined);
    });
  }

  private unlock({ companyId }: AskedRate, token?: string): Observable<unknown> {
    return companyId ? this.moneyExchange.unlockReserve({ companyId }, token) : of(undefined);
  }

  private hold(rate: HeldRate): void {
    this.held = rate;
    this.router.events
      .pipe(first((event) => event instanceof NavigationEnd && !rate.pages.includes(event.urlAfterRedirects)))
      .subscribe(() => this.held === rate && this.letGo());
  }

  private takeBack(spent: HeldRate | undefined): void {
    if (!spent) return;
    // The user has asked for another rate while the save was out.
    if (this.lastAsked !== spent) return this.drop(spent);
    this.hold(spent);
    // The user has left while the save was out.
    if (!spent.pages.includes(this.router.url)) this.letGo();
  }

  private take(): HeldRate | undefined {
    const { held } = this;
    this.held = undefined;
    return held && !this.isOver(held) ? held : undefined;
  }

  /** An expired rate is nobody's, or already a colleague's. */
  private isOver({ endsAt }: HeldRate): boolean {
    return this.clock.now() >= endsAt;
  }

  /** Releases a rate that the user no longer waits for, unless a later one of the same company has replaced it. */
  private drop(asked: HeldRate): void {
    const isReplaced = this.lastAsked !== asked && this.lastAsked?.companyId === asked.companyId;
    if (!isReplaced && !this.isOver(asked)) this.letGo(this.unlock(asked));
  }

  /** If this fails, the rate expires by itself. */
  private letGo(release = this.release()): void {
    // The bank accepts nothing more, and has got the last request.
    if (this.sessionEnd.isLeaving) return;
    release.pipe(catchError(() => EMPTY)).subscribe();
  }
}
