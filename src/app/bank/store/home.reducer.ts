/*
 * Keeps what the home knows from the bank as four independent parts, each a LoadPart that moves
 * between untouched, requested, succeeded and failed. Actions from HomeEffects and the pages
 * replace one part and leave the others as the same objects, so a selector's readers are told only
 * of changes in their own part. The selectors at the end are the way to read the parts.
 */
import { createFeatureSelector, createReducer, createSelector, on } from '@ngrx/store';
import type { CompanyRate } from '@bank/exchange/company-rate';
import type { Product, ProductBalances } from '@bank/product/product';
import * as home from './home.actions';
import { failed, failureRecord, type LoadPart, requested, succeeded, untouched } from './load-part';

export interface HomeState {
  readonly tutorial: LoadPart<home.TutorialState>;
  readonly products: LoadPart<readonly Product[]>;
  /** `companyID` is the company of this rate. For another company the rate would be wrong. */
  readonly exchangeRate: LoadPart<CompanyRate> & { readonly companyID?: string };
  /**
   * After a success `data` can still be null, so `loaded` tells whether the balances have arrived,
   * not `data`.
   */
  readonly balances: LoadPart<readonly ProductBalances[] | null>;
}

const initialState: HomeState = {
  tutorial: untouched,
  products: untouched,
  exchangeRate: untouched,
  balances: untouched,
};

/**
 * Requests for the rate and the balances replace the part at once, so old figures disappear while
 * new ones load, and their resets lead back to `untouched`. Tutorial and products have no case for
 * the request, and their resets set `requested`, which shows them as loading. A failure drops the
 * data held before, and for the rate also its company.
 */
export const homeReducer = createReducer(
  initialState,
  on(home.tutorialSuccess, (state, { data }) => ({ ...state, tutorial: succeeded(data) })),
  on(home.tutorialFailure, (state, failure) => ({ ...state, tutorial: failed(failureRecord(failure)) })),
  on(home.tutorialReset, (state) => ({ ...state, tutorial: requested })),

  // A request for products keeps the old list until the answer replaces it.
  on(home.productSuccess, (state, { data }) => ({ ...state, products: succeeded(data) })),
  on(home.productFailure, (state, failure) => ({ ...state, products: failed(failureRecord(failure)) })),
  on(home.productReset, (state) => ({ ...state, products: requested })),
  on(home.productRenamed, (state, { id, alias }) => {
    // Only the renamed product becomes a new object. With products "1" and "2" and a new alias for
    // "2", product "1" stays the same object. Without a list the state is returned unchanged, and
    // an unknown id leaves every product as it was.
    const data = state.products.data?.map((product) => (product.id === id ? { ...product, alias } : product));
    return data ? { ...state, products: { ...state.products, data } } : state;
  }),

  on(home.exchangeByCompanyRequest, (state, { payload }) => ({
    ...state,
    exchangeRate: { ...requested, companyID: payload.companyID },
  })),
  on(home.exchangeByCompanySuccess, (state, { payload, companyId }) => ({
    ...state,
    exchangeRate: { ...succeeded(payload.data), companyID: companyId },
  })),
  on(home.exchangeByCompanyFailure, (state, failure) => ({ ...state, exchangeRate: failed(failureRecord(failure)) })),
  on(home.exchangeByCompanyReset, (state) => ({ ...state, exchangeRate: untouched })),

  on(home.balancesRequest, (state) => ({ ...state, balances: requested })),
  on(home.balancesSuccess, (state, { payload }) => ({ ...state, balances: succeeded(payload.data) })),
  on(home.balancesFailure, (state, failure) => ({ ...state, balances: failed(failureRecord(failure)) })),
  on(home.balancesReset, (state) => ({ ...state, balances: untouched })),
);

/**
 * The name must equal the key under which homeReducer is registered in provideStore, or the
 * selectors find no state.
 */
const selectHome = createFeatureSelector<HomeState>('homeReducer');
export const selectTutorial = createSelector(selectHome, ({ tutorial }) => tutorial);
export const selectProducts = createSelector(selectHome, ({ products }) => products);
export const selectExchangeRate = createSelector(selectHome, ({ exchangeRate }) => exchangeRate);
export const selectBalances = createSelector(selectHome, ({ balances }) => balances);
