/*
 * Holds the frequent transfers and the countries, each as a LoadPart. Answers for single kinds are
 * merged into what is already held, so the three kinds can arrive separately, and a reset can
 * remove one of them again. TransferEffects reads this state to decide whether a request is
 * needed.
 */
import { createFeatureSelector, createReducer, createSelector, on } from '@ngrx/store';
import type { Country } from '@bank/transfer/frequent-transfer';
import { failed, failureRecord, type LoadPart, requested, succeeded, untouched } from './load-part';
import * as transfer from './transfer.actions';

/** The company's frequent transfers by kind. A kind that isn't loaded yet is missing. */
export interface FrequentTransfers {
  readonly third?: transfer.FrequentAnswer;
  readonly own?: transfer.FrequentAnswer;
  readonly abroad?: transfer.FrequentAnswer;
}

export interface TransferState {
  readonly frequent: LoadPart<FrequentTransfers>;
  readonly countries: LoadPart<readonly Country[]>;
}

const initialState: TransferState = { frequent: untouched, countries: untouched };

/**
 * Must agree with the choice in `load` of the transfer effects and with the members of
 * FrequentTransfers. Otherwise an answer would be stored under the wrong kind.
 */
const KIND_NAME = { '1': 'third', '2': 'own', '3': 'abroad' } as const;

/**
 * With `third` and `own` held, kind "2" keeps `third` and sets `own` to undefined, which the
 * effect treats as not loaded. Nothing held is fine too, since spreading undefined adds no
 * members.
 */
function without(held: FrequentTransfers | undefined, kind: transfer.FrequentKind): FrequentTransfers {
  return kind === 'all' ? {} : { ...held, [KIND_NAME[kind]]: undefined };
}

/**
 * After a reset the part shows as loading but still carries the kinds that weren't removed. A
 * failure, in contrast, drops all kinds, even those loaded before, so the next request asks the
 * bank again.
 */
export const transferReducer = createReducer(
  initialState,
  on(transfer.frequentTransferSuccess, (state, answer) => ({
    ...state,
    frequent: succeeded<FrequentTransfers>(
      answer.action === 'all'
        ? { third: answer.data[0], own: answer.data[1], abroad: answer.data[2] }
        : { ...state.frequent.data, [KIND_NAME[answer.action]]: answer.data },
    ),
  })),
  on(transfer.frequentTransferFailure, (state, failure) => ({ ...state, frequent: failed(failureRecord(failure)) })),
  on(transfer.frequentTransferReset, (state, { validate }) => ({
    ...state,
    frequent: { ...requested, data: without(state.frequent.data, validate) },
  })),

  on(transfer.countriesSuccess, (state, { data }) => ({ ...state, countries: succeeded(data) })),
  on(transfer.countriesFailure, (state, failure) => ({ ...state, countries: failed(failureRecord(failure)) })),
  on(transfer.countriesReset, (state) => ({ ...state, countries: requested })),
);

/**
 * Must equal the key under which transferReducer is registered in provideStore.
 */
const selectTransfer = createFeatureSelector<TransferState>('transferReducer');
export const selectFrequent = createSelector(selectTransfer, ({ frequent }) => frequent);
export const selectCountries = createSelector(selectTransfer, ({ countries }) => countries);
