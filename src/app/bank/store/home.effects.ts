/*
 * Turns the home's request actions into calls to the bank's services and turns each outcome into a
 * success or failure action for homeReducer. Every effect has the same shape: switchMap keeps one
 * running call per kind, and catchError sits inside it, on the single call. A failure therefore
 * ends that call but not the effect, which goes on listening. Failures pass through failureRecord
 * before they enter an action.
 */
import { inject, Injectable } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { catchError, EMPTY, map, of, switchMap, withLatestFrom } from 'rxjs';
import type { ApiFailure } from '@bank/api-answer';
import { CustomerService } from '@bank/customer/customer.service';
import { OnboardingService } from '@bank/onboarding/onboarding.service';
import { ProductService } from '@bank/product/product.service';
import * as home from './home.actions';
import { selectTutorial } from './home.reducer';
import { failureRecord, untilReset } from './load-part';

/** Loads the home's data. A new request or a reset cancels the earlier request of the same kind. */
@Injectable()
export class HomeEffects {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly onboardingService = inject(OnboardingService);
  private readonly productService = inject(ProductService);
  private readonly customerService = inject(CustomerService);

  /**
   * Sends nothing when the store already has the tutorial's data. The state is read at the moment
   * of the request, so a failed attempt, which leaves no data, can be repeated.
   */
  readonly tutorialRequest$ = createEffect(() =>
    this.actions$.pipe(
      ofType(home.tutorialRequest),
      withLatestFrom(this.store.select(selectTutorial)),
      switchMap(([, { data }]) =>
        data
          ? EMPTY
          : this.onboardingService.tutorialRequest().pipe(
              map((answer) => home.tutorialSuccess(answer)),
              catchError((failure: ApiFailure) => of(home.tutorialFailure(failureRecord(failure)))),
            ),
      ),
    ),
  );

  /**
   * Asks the bank at every request, even when a list is held. `untilReset` comes last in the pipe,
   * so after a reset neither a success nor a failure gets out.
   */
  readonly productRequest$ = createEffect(() =>
    this.actions$.pipe(
      ofType(home.productRequest),
      switchMap(() =>
        this.productService.products().pipe(
          map((answer) => home.productSuccess(answer)),
          catchError((failure: ApiFailure) => of(home.productFailure(failureRecord(failure)))),
          untilReset(this.actions$, home.productReset),
        ),
      ),
    ),
  );

  /**
   * A request without a company sends nothing, but switchMap has by then dropped the earlier
   * company's running call. The success action takes its company from the request that caused it,
   * so a rate can't be stored under another company.
   */
  readonly exchangeRateRequest$ = createEffect(() =>
    this.actions$.pipe(
      ofType(home.exchangeByCompanyRequest),
      switchMap(({ payload }) =>
        payload.companyID
          ? this.customerService.exchangeRate(payload).pipe(
              map((answer) => home.exchangeByCompanySuccess({ payload: answer, companyId: payload.companyID })),
              catchError((failure: ApiFailure) => of(home.exchangeByCompanyFailure(failureRecord(failure)))),
              untilReset(this.actions$, home.exchangeByCompanyReset),
            )
          : EMPTY,
      ),
    ),
  );

  /**
   * An answer for an earlier list of products is dropped when a new list is requested, so the
   * stored balances belong to the last list.
   */
  readonly balancesRequest$ = createEffect(() =>
    this.actions$.pipe(
      ofType(home.balancesRequest),
      switchMap(({ products }) =>
        this.productService.balances(products).pipe(
          map((answer) => home.balancesSuccess({ payload: answer })),
          catchError((failure: ApiFailure) => of(home.balancesFailure(failureRecord(failure)))),
          untilReset(this.actions$, home.balancesReset),
        ),
      ),
    ),
  );
}
