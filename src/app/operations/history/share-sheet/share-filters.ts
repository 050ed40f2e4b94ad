import { DateHelper } from '@shared/helpers/date.helper';
import { FORMAT_DDMMYYYY, FORMAT_YYYYMMDD } from '@shared/tables/date-format.constants';
import { FILE_TYPE } from '@shared/tables/file-type.constants';
import type { ProductWithBalances } from '@bank/product/product';
import { SEARCHTYPE_TRANSFER, STATE_FILTER } from '../history-filter.constants';

export const SHARE_FORMATS = [FILE_TYPE.pdf, FILE_TYPE.xls] as const;

export interface SharedHistory {
  /** Kind of operations in the history. */
  readonly kind: string;
  readonly account: ProductWithBalances | undefined;
  /** Texts of the kind of search and of the state. */
  readonly search: string;
  readonly state: string;
  readonly startDate: string;
  readonly endDate: string;
}

const shownDay = (day: string): string => DateHelper.dateToString(day, FORMAT_YYYYMMDD, FORMAT_DDMMYYYY);

export const searchLabel = (searchType: string): string =>
  searchType === SEARCHTYPE_TRANSFER.authorized.label ? 'Autorizadas' : 'No Autorizadas';

/** Text for the state. Without a state it is "Todos". */
export const stateLabel = (status: string | null | undefined): string =>
  status ? (STATE_FILTER.find(({ value }) => value === status)?.label ?? '') : 'Todos';

/** The lines under "Filtros aplicados". */
export function shareFilters({ kind, account, search, state, startDate, endDate }: SharedHistory): string[] {
  return [
    kind,
    `${account?.company.name ?? ''} | ${account?.identifier ?? ''}`,
    `${search} | ${state}`,
    `Del ${shownDay(startDate)} al ${shownDay(endDate)}`,
  ];
}
