import { historyPeriod, type PeriodFilter } from '@shared/helpers/day';
import { SUNAT_TRANSACTION } from './save-request';

/** The user's filter for the history. */
export interface SunatHistoryFilter extends PeriodFilter {
  readonly companyID?: string;
  readonly searchType?: string | null;
  /** Missing or empty means all states. */
  readonly status?: string | null;
}

export const HistorySunatRequest = {
  createObjectDefault: (filter: SunatHistoryFilter) => {
    const { startDate, endDate } = historyPeriod(filter);
    return {
      endDate,
      startDate,
      status: filter.status || undefined,
      transactionType: SUNAT_TRANSACTION,
      searchType: filter.searchType ?? 'AUTHORIZED',
      page: 1,
      limitPage: 20,
      companyID: filter.companyID,
    };
  },
};
export type HistorySunatRequest = ReturnType<typeof HistorySunatRequest.createObjectDefault>;

/** Asks for the detail and the steps of a tax payment. */
export const DetailSunatRequest = {
  createObjectDefault: (companyID: string, requestNumber: number) => ({ companyID, requestNumber }),
};
export type DetailSunatRequest = ReturnType<typeof DetailSunatRequest.createObjectDefault>;

/** Asks for the picture of a tax payment's receipt. */
export const ShareSunatRequest = {
  createObjectDefault: (authorizationID: number, productId: string) => ({ authorizationID, productId }),
};
export type ShareSunatRequest = ReturnType<typeof ShareSunatRequest.createObjectDefault>;
