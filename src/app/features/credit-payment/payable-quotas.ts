import type { CreditQuota } from '@bank/credit/credit';
import { dayText } from '@shared/helpers/day';
import { CREDITS_STATES } from './credits.constants';

const DAY = 86_400_000;
/** A quota can be paid so many whole days before it is due. */
const PAYABLE_DAYS = 30;
/** One payment takes no more quotas. */
export const MAX_QUOTAS = 10;

/** Started days don't count. A due date is a local day, so it begins at the phone's midnight. */
function isNear({ dueDate }: CreditQuota, today: Date): boolean {
  const distance = new Date(`${dayText(dueDate)}T00:00`).getTime() - today.getTime();
  return Math.trunc(Math.abs(distance) / DAY) <= PAYABLE_DAYS;
}

/** Whether the quota is offered for payment. */
export const isPayable = (quota: CreditQuota, today: Date): boolean =>
  quota.quotaStatus === CREDITS_STATES.overdue || quota.quotaStatus === CREDITS_STATES.current || isNear(quota, today);

/** A credit whose quotas are all like this has nothing to pay yet. */
export const isTooEarly = (quota: CreditQuota, today: Date): boolean =>
  quota.quotaStatus === CREDITS_STATES.current && !isNear(quota, today);

/** A quota as the payment names it. The bank compares the amounts and the date with its own: they stay as they came. */
export const selectedQuota = (quota: CreditQuota) => ({
  amortization: quota.meanQuota,
  dueDate: quota.dueDate,
  insurances: quota.totalInsurance,
  interest: quota.totalInterest,
  quotaNumber: quota.number,
  quotaStatus: quota.quotaStatus,
  totalAmount: quota.totalAmount,
});
export type SelectedQuota = ReturnType<typeof selectedQuota>;
