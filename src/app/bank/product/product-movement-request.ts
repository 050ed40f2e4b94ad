import { addMonths, dayText, monthEnd } from '@shared/helpers/day';

/** The user's filter for the movements. */
export interface MovementFilter {
  /** Filter by the date on which an operation was entered (true) or completed (false). */
  readonly operationDate: boolean;
  readonly startDate: string;
  readonly endDate: string;
  /** Accounts in the list. Not part of the request. */
  readonly accoundIds?: unknown;
}

export const ProductMovementRequest = {
  /** The last six months. */
  createObjectDefault: () => {
    const today = dayText(new Date());
    const start = new Date(`${addMonths(today, -6)}T00:00`);
    start.setDate(start.getDate() + 1);
    return movements(dayText(start), today, true);
  },

  /** From the given day, or from today, to the end of the month. */
  createObjectOneMonth: (date: Date | string = new Date()) => {
    const start = dayText(date);
    return movements(start, monthEnd(start), true);
  },

  createObjectBetweenMonth: ({ startDate, endDate, operationDate }: MovementFilter) =>
    movements(startDate, endDate, operationDate),
};
export type ProductMovementRequest = ReturnType<typeof movements>;

function movements(startDate: string, endDate: string, operationDate: boolean) {
  return { startDate, endDate, ignoreDate: false, operationDate, pagination: null };
}
