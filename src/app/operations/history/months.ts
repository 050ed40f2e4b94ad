import { dayText, monthEnd } from '@shared/helpers/day';
import type { Chip } from './chips/chips.component';
import { MONTH } from './month.constants';

/** A month to choose. `value` is its number, "01" to "12". */
export interface Month extends Chip {
  /** "YYYY-MM-DD", as the next one. */
  readonly firstDay: string;
  readonly lastDay: string;
}

/** The last twelve months, newest first. With `upToToday`, the current month ends today. */
export function lastTwelveMonths({ upToToday }: { readonly upToToday: boolean }): readonly Month[] {
  const now = new Date();
  return MONTH.map((_, back) => {
    const first = new Date(now.getFullYear(), now.getMonth() - back, 1);
    const { text, value } = MONTH[first.getMonth()] ?? MONTH[0];
    const firstDay = dayText(first);
    return { text, value, firstDay, lastDay: upToToday && !back ? dayText(now) : monthEnd(firstDay) };
  });
}
