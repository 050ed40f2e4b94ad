/*
 * Answers the transfer requests from the store when it already holds the data, and otherwise
 * through a service client that is loaded on first use. Each effect looks at the current state,
 * goes through `ask` to get the client, and emits a success or failure action for transferReducer.
 * Failures are caught inside switchMap, so the effect survives them.
 */
import { inject, Injectable } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { type Action, Store } from '@ngrx/store';
import { catchError, EMPTY, forkJoin, from, map, type Observable, of, switchMap, withLatestFrom } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import type { TransferService } from '@bank/transfer/transfer.service';
import { injectLazily } from '@shared/helpers/inject-lazily';
import { failureRecord, untilReset } from './load-part';
import * as transfer from './transfer.actions';
import { selectCountries, selectFrequent } from './transfer.reducer';

/** Loads frequent transfers and countries. A new request cancels the earlier one of the same kind. */
@Injectable()
export class TransferEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  /** Loaded with the first request, so that the app starts faster. */
  private readonly transferService = injectLazily(() =>
    import('@bank/transfer/transfer.service').then(({ TransferService }) => TransferService),
  );

  /**
   * Sends nothing only when all three kinds are held. With just "1" held, a request for "1" asks
   * the bank again. A kind without transfers counts as held, because the stored answer is an
   * object even if its list is empty. A reset of any kind cancels the running request, whatever
   * kind that one loads.
   */
  readonly frequentRequest$ = createEffect(() =>
    this.actions$.pipe(
      ofType(transfer.frequentTransferRequest),
      withLatestFrom(this.store.select(selectFrequent)),
      switchMap(([{ validate }, { data }]) =>
        data?.third && data.own && data.abroad
          ? EMPTY
          : this.ask((client) => load(client, validate)).pipe(
              catchError((failure: ApiFailure) => of(transfer.frequentTransferFailure(failureRecord(failure)))),
              untilReset(this.actions$, transfer.frequentTransferReset),
            ),
      ),
    ),
  );

  /**
   * An empty list counts as loaded, and only missing data leads to a request.
   */
  readonly countriesRequest$ = createEffect(() =>
    this.actions$.pipe(
      ofType(transfer.countriesRequest),
      withLatestFrom(this.store.select(selectCountries)),
      switchMap(([, { data }]) =>
        data
          ? EMPTY
          : this.ask((client) => client.getCountries()).pipe(
              map((answer) => transfer.countriesSuccess(answer)),
              catchError((failure: ApiFailure) => of(transfer.countriesFailure(failureRecord(failure)))),
            ),
      ),
    ),
  );

  /**
   * Waits for the client and then makes the request. If the client can't be loaded, the error
   * reaches the caller's catchError like a failed request. If the caller is cancelled during the
   * wait, the request is never sent.
   */
  private ask<T>(request: (client: TransferService) => Observable<T>): Observable<T> {
    return from(this.transferService()).pipe(switchMap(request));
  }
}

/**
 * The three calls are wrapped in functions, so that only the chosen ones are made.
 */
function load(client: TransferService, kind: transfer.FrequentKind): Observable<Action> {
  const third = () => client.frequentThirdTransfers();
  const own = () => client.frequentOwnTransfers();
  const abroad = () => client.frequentTransferAbroad();
  if (kind === 'all') {
    // Emits once, when all three have completed. If one fails, the whole load fails and the other
    // answers are lost.
    return forkJoin([third(), own(), abroad()]).pipe(
      map((data) => transfer.frequentTransferSuccess({ action: 'all', data })),
    );
  }
  // For "2" this picks `own`, and the success action carries "2", so the reducer knows where to
  // put the answer.
  const request = { '1': third, '2': own, '3': abroad }[kind];
  return request().pipe(map((data) => transfer.frequentTransferSuccess({ action: kind, data })));
}
