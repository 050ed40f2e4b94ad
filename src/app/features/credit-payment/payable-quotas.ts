import type { Credit, CreditQuota } from '@bank/credit/credit';
import { dayText } from '@shared/helpers/day';
import { CURRENCY } from '@shared/tables/currency.constants';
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

/** What a payment needs of each quota. */
const NEEDED = {
  number: 'su número',
  dueDate: 'su fecha de vencimiento',
  totalAmount: 'su monto',
  meanQuota: 'su amortización',
  totalInterest: 'su interés',
} as const;

type KnownQuota = CreditQuota & Required<Pick<CreditQuota, keyof typeof NEEDED>>;

/** Why a quota can't be paid, if the bank has left out what a payment needs. It is shown too, because it is still owed. */
export function gapIn(quota: CreditQuota): string | undefined {
  const gap = (Object.keys(NEEDED) as (keyof typeof NEEDED)[]).find((name) => (quota[name] ?? '') === '');
  return gap && `Cuota no disponible: falta ${NEEDED[gap]}.`;
}

export const isKnown = (quota: CreditQuota): quota is KnownQuota => !gapIn(quota);

/** Why no quota of a credit can be paid. Credits are paid only in soles, and signed with their capital. */
export function gapInCredit({ creditCurrency, amountCapital }: Credit): string | undefined {
  if (!creditCurrency.symbol) return 'Crédito no disponible: falta su moneda.';
  if (creditCurrency.symbol !== CURRENCY.pen.code) return 'Crédito no disponible: no está en soles.';
  return amountCapital == null ? 'Crédito no disponible: falta su monto capital.' : undefined;
}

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
