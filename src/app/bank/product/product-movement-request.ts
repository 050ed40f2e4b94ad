import { dayText, monthEnd } from '@shared/helpers/day';

/** Days and kind of date that the user narrowed the movements to. */
export interface MovementFilter {
  /** By the day an operation was entered (true) or carried out (false). */
  readonly operationDate: boolean;
  readonly startDate: string;
  readonly endDate: string;
  /** Accounts that the list shows; travels along and is not sent. */
  readonly accoundIds?: unknown;
}

export const ProductMovementRequest = {
  /** The last six months. */
  createObjectDefault: () => {
    const today = new Date();
    const month = today.getMonth() - 6;
    // From 31 August back to the end of February, not into March.
    const lastDay = new Date(today.getFullYear(), month + 1, 0).getDate();
    const start = new Date(today.getFullYear(), month, Math.min(today.getDate(), lastDay) + 1);
    return movements(dayText(start), dayText(today), true);
  },

  /** From the given day, or today, to the end of its month. */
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
