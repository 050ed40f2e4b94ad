import type { CreditQuota } from '@bank/credit/credit';
import { CREDITS_STATES } from './credits.constants';

const DAY = 86_400_000;
/** A quota can be paid so many whole days before it is due. */
const PAYABLE_DAYS = 30;

/** Started days don't count. A due date is a local day, so it begins at the phone's midnight. */
function isNear({ dueDate }: CreditQuota, today: Date): boolean {
  const [year = 0, month = 0, day = 0] = dueDate.split('-').map(Number);
  const distance = new Date(year, month - 1, day).getTime() - today.getTime();
  return Math.trunc(Math.abs(distance) / DAY) <= PAYABLE_DAYS;
}

/** A credit whose quotas are all like this has nothing to pay yet. */
export const isTooEarly = (quota: CreditQuota, today: Date): boolean =>
  quota.quotaStatus === CREDITS_STATES.current && !isNear(quota, today);
