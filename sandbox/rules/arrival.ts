import { bankDay, bankTime } from './bank-time.ts';
import type { Operation } from './operations.ts';

type Sent = Pick<Operation, 'kind' | 'details' | 'createdAt' | 'end'>;

/**
 * When another bank gets the money of a deferred transfer, or of one through the central bank. Both pay only on
 * workdays. Undefined for other transfers.
 */
export function arrivalOf({ kind, details, createdAt, end }: Sent): string | undefined {
  const isThroughCentralBank = kind === 'TRANSFER_BCR';
  if (!isThroughCentralBank && details?.['movementType'] !== 'B') return undefined;
  const sentAt = end?.at ?? createdAt;
  const [day = '', time = ''] = bankTime(sentAt).split(' ');
  const weekday = new Date(day).getUTCDay();
  const isWorkday = weekday > 0 && weekday < 6;
  const nextWorkday = bankDay(sentAt, weekday < 5 ? -1 : weekday - 8);
  if (isThroughCentralBank) {
    const isOpen = isWorkday && time >= '09:30' && time < '12:51';
    return isOpen ? bankTime(sentAt) : `${nextWorkday} 09:30:00`;
  }
  if (!isWorkday) return `${nextWorkday} 14:45:00`;
  if (time < '12:01') return `${day} 14:45:00`;
  return time < '14:31' ? `${day} 16:45:00` : `${nextWorkday} 09:30:00`;
}
