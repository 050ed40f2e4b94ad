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

/** Whether the quota is among those to pay. Without its state, an old one may still be owed. */
export const isPayable = (quota: CreditQuota, today: Date): boolean =>
  quota.quotaStatus === CREDITS_STATES.overdue ||
  quota.quotaStatus === CREDITS_STATES.current ||
  isNear(quota, today) ||
  (!quota.quotaStatus && dayText(quota.dueDate) < dayText(today));

/** Whether it is too early to pay the quota. */
export const isTooEarly = (quota: CreditQuota, today: Date): boolean =>
  quota.quotaStatus === CREDITS_STATES.current && !isNear(quota, today);

/** A quota about which the bank has said everything that its payment needs. */
type KnownQuota = CreditQuota &
  Required<Pick<CreditQuota, 'number' | 'dueDate' | 'quotaStatus' | 'meanQuota' | 'totalInterest' | 'totalAmount'>>;

export const isKnown = (quota: CreditQuota): quota is KnownQuota => {
  const { number, dueDate, quotaStatus, meanQuota, totalInterest, totalAmount } = quota;
  return [number, dueDate || null, quotaStatus || null, meanQuota, totalInterest, totalAmount].every(
    (value) => value != null,
  );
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
