import { DateHelper } from '@shared/helpers/date.helper';
import { FORMAT_DDMMYYYY, FORMAT_YYYYMMDD } from '@shared/tables/date-format.constants';
import { MOVEMENT_FILTER_OPTIONS } from './movement-filter.constants';

/** Name of the date that the filter uses. */
export function dateKind(operationDate: boolean): string {
  return MOVEMENT_FILTER_OPTIONS.find(({ value }) => value === operationDate)?.textPrincipal ?? '';
}

/** "DD/MM/YYYY" */
export function shownDay(day: string): string {
  return DateHelper.dateToString(day, FORMAT_YYYYMMDD, FORMAT_DDMMYYYY);
}
