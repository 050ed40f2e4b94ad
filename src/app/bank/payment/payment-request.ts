import { historyPeriod, type PeriodFilter } from '@shared/helpers/day';

/** Picture of the receipt of a service payment. */
export const ShareImgRequest = {
  createFormObject: ({ requestNumber, productChargeId }: ShareImgRequest): ShareImgRequest => ({
    requestNumber,
    productChargeId,
  }),
};
export interface ShareImgRequest {
  /** With or without zeros on the left. */
  readonly requestNumber: string | number;
  readonly productChargeId: string;
}

/** The user's filter for the history. */
export interface PaymentHistoryFilter extends PeriodFilter {
  readonly productChargeId?: string;
  readonly searchType?: string | null;
  /** Missing or empty means all states. */
  readonly status?: string | null;
}

export const PaymentHistoryBatchRequest = {
  createObjectDefault: (filter: PaymentHistoryFilter) => {
    const { startDate, endDate } = historyPeriod(filter);
    return {
      endDate: filter.endDate || endDate,
      status: filter.status || undefined,
      startDate,
      productChargeId: filter.productChargeId,
      searchType: filter.searchType ?? 'AUTHORIZED',
      requestName: '',
    };
  },
};
export type PaymentHistoryBatchRequest = ReturnType<typeof PaymentHistoryBatchRequest.createObjectDefault>;
