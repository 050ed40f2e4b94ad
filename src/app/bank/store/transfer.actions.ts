/*
 * Defines the messages for loading frequent transfers and countries. TransferEffects reacts to the
 * requests and answers with success or failure, which transferReducer stores. Frequent transfers
 * can be requested and reset one kind at a time or all together, while countries are one list.
 */
import { createAction, props } from '@ngrx/store';
import type { ApiAnswer, ApiFailure } from '@bank/api-answer';
import type { Country, FrequentTransfer } from '@bank/transfer/frequent-transfer';

/** Kind of frequent transfers: "1" to third parties, "2" between own accounts, "3" abroad. */
export type FrequentKind = '1' | '2' | '3' | 'all';

/**
 * The whole answer with its envelope, not just the list; the store keeps it in this form.
 */
export type FrequentAnswer = ApiAnswer<readonly FrequentTransfer[]>;

export const frequentTransferRequest = createAction(
  '[Transfer] Get Frequent',
  props<{ readonly validate: FrequentKind }>(),
);
/**
 * `action` tells which shape `data` has. For "all" it is three answers in the fixed order third
 * parties, own accounts, abroad, which the reducer reads by position.
 */
export const frequentTransferSuccess = createAction(
  '[Transfer] Load Frequent Data Success',
  props<
    | { readonly action: 'all'; readonly data: readonly [FrequentAnswer, FrequentAnswer, FrequentAnswer] }
    | { readonly action: Exclude<FrequentKind, 'all'>; readonly data: FrequentAnswer }
  >(),
);
export const frequentTransferFailure = createAction('[Transfer] Load Frequent Data Failure', props<ApiFailure>());
/**
 * "all" empties every kind; a single kind leaves the other two in the store.
 */
export const frequentTransferReset = createAction(
  '[Transfer] Clear Frequent',
  props<{ readonly validate: FrequentKind }>(),
);

export const countriesRequest = createAction('[Transfer] Get countries');
export const countriesSuccess = createAction(
  '[Transfer] Load countries Data Success',
  props<ApiAnswer<readonly Country[]>>(),
);
export const countriesFailure = createAction('[Transfer] Load countries Data Failure', props<ApiFailure>());
export const countriesReset = createAction('[Transfer] Clear countries');
