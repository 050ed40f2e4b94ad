/*
 * Builds the requests for the history of domestic transfers and of transfers abroad from the
 * user's filter. Both get their dates from `historyPeriod` and fill in what the filter lacks.
 * Domestic histories are also limited to a page and a kind of transfer.
 */
import { historyPeriod, type PeriodFilter } from '@shared/helpers/day';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';

/** The user's filter for the history. */
export interface TransferHistoryFilter extends PeriodFilter {
  readonly productChargeId?: string;
  readonly searchType?: string | null;
  /** Missing or empty means all states. */
  readonly status?: string | null;
  /** "THIRD" or "OWN". */
  readonly transactionType?: string;
}

export const TransferHistoryRequest = {
  createObjectDefault: (filter: TransferHistoryFilter) => {
    const { startDate, endDate } = historyPeriod(filter);
    const { third, own } = TRANSFER_TYPES;
    // Any `transactionType` but the code of `third`, even a missing one, lists own transfers. `||`
    // turns an empty status into undefined, while `??` keeps an empty `searchType`.
    return {
      endDate,
      startDate,
      page: 1,
      limitPage: 20,
      productChargeId: filter.productChargeId,
      searchType: filter.searchType ?? 'AUTHORIZED',
      status: filter.status || undefined,
      transactionType: (filter.transactionType === third.code ? third : own).transferHistory,
    };
  },
};
export type TransferHistoryRequest = ReturnType<typeof TransferHistoryRequest.createObjectDefault>;

export interface TransferAbroadHistoryFilter extends PeriodFilter {
  readonly companyID?: string;
  readonly status?: string | null;
}

export const TransferAbroadHistoryRequest = {
  createObjectDefault: (filter: TransferAbroadHistoryFilter) => {
    const { startDate, endDate } = historyPeriod(filter);
    // Unlike the domestic request, a missing status means "TO_PROCESS" here, not all states, and
    // an empty one is passed on as it is.
    return { endDate, startDate, companyID: filter.companyID, status: filter.status ?? 'TO_PROCESS' };
  },
};
export type TransferAbroadHistoryRequest = ReturnType<typeof TransferAbroadHistoryRequest.createObjectDefault>;
