/*
 * Turns request actions into calls of `TransferService` and their results into success or failure
 * actions. Each effect first looks at the store and sends nothing when the data is already there.
 * Errors are caught inside `switchMap`, on the single request, so the effect goes on listening
 * after a failure.
 */
import { inject, Injectable } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { catchError, EMPTY, forkJoin, map, type Observable, of, switchMap, withLatestFrom } from 'rxjs';
import type { ApiFailure } from '@domain/entities/api-answer';
import { TransferService } from '@data/services/transfer.service';
import { failureRecord, untilReset } from '../load-part';
import * as transfer from './transfer.actions';
import { selectCountries, selectFrequent } from './transfer.reducer';

/** Loads frequent transfers and countries. A newer request of a kind drops the answer of the one before. */
@Injectable()
export class TransferEffects {
  private readonly actions$ = inject(Actions);
  private readonly transferService = inject(TransferService);
  private readonly store = inject(Store);

  /**
   * Skips the request just when all three lists are loaded: with only `third` present, a request
   * for '1' fetches it again. All kinds share this one `switchMap`, so a request for '2' while '1'
   * is still loading drops the answer of '1'. `untilReset` comes after `catchError` and so covers
   * the failure action as well.
   */
  readonly frequentRequest$ = createEffect(() =>
    this.actions$.pipe(
      ofType(transfer.frequentTransferRequest),
      withLatestFrom(this.store.select(selectFrequent)),
      switchMap(([{ validate }, { data }]) =>
        data?.third && data.own && data.abroad
          ? EMPTY
          : this.load(validate).pipe(
              catchError((failure: ApiFailure) => of(transfer.frequentTransferFailure(failureRecord(failure)))),
              untilReset(this.actions$, transfer.frequentTransferReset),
            ),
      ),
    ),
  );

  /**
   * Countries have no reset here; once loaded, later requests end in `EMPTY`.
   */
  readonly countriesRequest$ = createEffect(() =>
    this.actions$.pipe(
      ofType(transfer.countriesRequest),
      withLatestFrom(this.store.select(selectCountries)),
      switchMap(([, { data }]) =>
        data
          ? EMPTY
          : this.transferService.getCountries().pipe(
              map((answer) => transfer.countriesSuccess(answer)),
              catchError((failure: ApiFailure) => of(transfer.countriesFailure(failureRecord(failure)))),
            ),
      ),
    ),
  );

  /**
   * For 'all', `forkJoin` waits for the three answers and emits them once, in the order third,
   * own, abroad; if one fails, the whole load fails. For a single kind, `data` is one answer and
   * not an array, so the reader of the action has to look at `action` first.
   */
  private load(kind: transfer.FrequentKind): Observable<Action> {
    const third = () => this.transferService.frequentThirdTransfers();
    const own = () => this.transferService.frequentOwnTransfers();
    const abroad = () => this.transferService.frequentTransferAbroad();
    if (kind === 'all') {
      return forkJoin([third(), own(), abroad()]).pipe(
        map((data) => transfer.frequentTransferSuccess({ action: 'all', data })),
      );
    }
    // The table holds functions, so only the chosen request is created: '2' calls `own` alone.
    const request = { '1': third, '2': own, '3': abroad }[kind];
    return request().pipe(map((data) => transfer.frequentTransferSuccess({ action: kind, data })));
  }
}
