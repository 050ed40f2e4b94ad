/*
 * Defines the messages that connect the home's state in the store with the requests to the bank.
 * They form four groups: tutorial, products, exchange rate and balances. A request action starts a
 * load in HomeEffects, which answers with the success or failure action of the same group, and
 * homeReducer writes that result into the matching part of HomeState. A reset leaves its part
 * without data.
 */
import { createAction, props } from '@ngrx/store';
import type { ApiAnswer, ApiFailure } from '@bank/api-answer';
import type { CompanyRate, CompanyRateRequest } from '@bank/exchange/company-rate';
import type { Product, ProductBalances } from '@bank/product/product';

/** Whether the user has seen the home's tutorial. */
export interface TutorialState {
  readonly tutorialDone?: boolean;
}

export const tutorialRequest = createAction('[Home] Get Tutorial');
export const tutorialSuccess = createAction('[Home] Load Tutorial Data Success', props<ApiAnswer<TutorialState>>());
export const tutorialFailure = createAction('[Home] Load Tutorial Data Failure', props<ApiFailure>());
export const tutorialReset = createAction('[Home] clear Tutorial');

export const productRequest = createAction('[Home] Get Products');
export const productSuccess = createAction('[Home] Load Products Data Success', props<ApiAnswer<readonly Product[]>>());
export const productFailure = createAction('[Home] Load Products Data Failure', props<ApiFailure>());
export const productReset = createAction('[Home] Clear Products');
/**
 * Changes the alias in the stored list only. HomeEffects doesn't react to it, so no request is
 * sent.
 */
export const productRenamed = createAction(
  '[Home] Rename Product',
  props<{ readonly id: string; readonly alias: string }>(),
);

export const exchangeByCompanyRequest = createAction(
  '[Home] GetExchangeRate',
  props<{ readonly payload: CompanyRateRequest }>(),
);
/**
 * The rate travels with the company it was requested for, and the reducer stores both together.
 * The member is `companyId` here, but `companyID` in the request and in the state.
 */
export const exchangeByCompanySuccess = createAction(
  '[Home] GetExchangeRateSuccess',
  props<{ readonly payload: ApiAnswer<CompanyRate>; readonly companyId: string }>(),
);
export const exchangeByCompanyFailure = createAction('[Home] Get Exchange Range Failure', props<ApiFailure>());
export const exchangeByCompanyReset = createAction('[Home] Reset Exchange Rate');

export const balancesRequest = createAction('[Home] Get Balances', props<{ readonly products: readonly string[] }>());
/**
 * The whole answer is under `payload`, so the list is at `payload.data` and may be null.
 */
export const balancesSuccess = createAction(
  '[Home] Get Balances Success',
  props<{ readonly payload: ApiAnswer<readonly ProductBalances[] | null> }>(),
);
export const balancesFailure = createAction('[Home] Get Balances Failure', props<ApiFailure>());
export const balancesReset = createAction('[Home] Reset GetBalances');
