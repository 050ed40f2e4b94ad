import type { CreditQuota } from '@bank/credit/credit';
import { dayText } from '@shared/helpers/day';
import { CREDITS_STATES } from './credits.constants';

const DAY_MS = 86_400_000;
/** A quota can be paid this many days before it is due. */
const PAYABLE_DAYS = 30;
/** Highest number of quotas in a payment. */
export const MAX_QUOTAS = 10;

/** Counts whole days only. The due date starts at midnight on the phone's clock. */
function isNear({ dueDate }: CreditQuota, today: Date): boolean {
  const distance = new Date(`${dayText(dueDate)}T00:00`).getTime() - today.getTime();
  return Math.trunc(Math.abs(distance) / DAY_MS) <= PAYABLE_DAYS;
}

/** Whether the quota is among those to pay. Without its state or its day, it may still be owed. */
export function isPayable(quota: CreditQuota, today: Date): boolean {
  const { quotaStatus } = quota;
  const day = dayText(quota.dueDate);
  if (!day) return quotaStatus !== CREDITS_STATES.canceled;
  const isOwed = quotaStatus === CREDITS_STATES.overdue || quotaStatus === CREDITS_STATES.current;
  return isOwed || isNear(quota, today) || (!quotaStatus && day < dayText(today));
}

/** Whether it is too early to pay the quota. */
export const isTooEarly = (quota: CreditQuota, today: Date): boolean =>
  quota.quotaStatus === CREDITS_STATES.current && !!dayText(quota.dueDate) && !isNear(quota, today);

/** A quota about which the bank has said everything that its payment needs. */
type KnownQuota = CreditQuota &
  Required<Pick<CreditQuota, 'number' | 'dueDate' | 'meanQuota' | 'totalInterest' | 'totalAmount'>>;

export const isKnown = (quota: CreditQuota): quota is KnownQuota => {
  const { number, dueDate, meanQuota, totalInterest, totalAmount } = quota;
  return [number, dueDate || null, meanQuota, totalInterest, totalAmount].every((value) => value != null);
};

/** A quota for the request. Its amounts and date must not be changed: the bank compares them with its own. */
export const selectedQuota = (quota: KnownQuota) => ({
  amortization: quota.meanQuota,
  dueDate: quota.dueDate,
  insurances: quota.totalInsurance,
  interest: quota.totalInterest,
  quotaNumber: quota.number,
  quotaStatus: quota.quotaStatus,
  totalAmount: quota.totalAmount,
});
export type SelectedQuota = ReturnType<typeof selectedQuota>;
