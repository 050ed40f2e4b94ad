import type { Installment } from '@bank/payment/payable-service';
import { GlobalHelper } from '@shared/helpers/global.helper';
import { CURRENCY } from '@shared/tables/currency.constants';

/** A bill with the user's choice. An amount is NaN while its field is empty, and so is what the bank has left out. */
export interface Debt extends Installment {
  readonly orderNumber: number;
  readonly payableAmount: number;
  readonly selected: boolean;
  /** Whether the user can choose it. */
  readonly canBePaid: boolean;
  /** Whether the user can change "Pago total". */
  readonly canBefullpaid: boolean;
  readonly isFullPayment: boolean;
}

/** A bill for the request. */
export interface PaymentLine {
  readonly companyServiceCode: string;
  readonly debtorCode: string;
  readonly feeId: string;
  readonly payableAmount: number;
  readonly sectorCode: string;
  readonly serviceCode: string;
  /** "S" when the user has started from a frequent payment. */
  readonly frequentOperation: 'S' | 'N';
}

const MASTER = 'MASTER';
const WITHOUT_DATA: readonly string[] = [MASTER, 'NO_DATA'];
const CURRENCIES: readonly string[] = [CURRENCY.pen.value, CURRENCY.usd.value];
const MIN_AMOUNT = 0.01;
const MAX_AMOUNT = 9999999999999.99;

/** Whether the user types the amount, because the company doesn't give one. */
export const isWithoutData = ({ collectionType }: Installment): boolean => WITHOUT_DATA.includes(collectionType ?? '');

/**
 * Why a debt can't be paid, if the bank has left out what a payment needs. It is shown too, because the company still
 * owes it. The amount may be missing when the user types it.
 */
export function gapIn(debt: Installment): string | undefined {
  if (!debt.feeId) return 'Cuota no disponible: falta su código.';
  if (!debt.currency.code || !debt.currency.symbol) return 'Cuota no disponible: falta su moneda.';
  if (!CURRENCIES.includes(debt.currency.code)) return 'Cuota no disponible: no está en soles ni en dólares.';
  return debt.total == null && !isWithoutData(debt) ? 'Cuota no disponible: falta su monto.' : undefined;
}

export const isKnown = <Bill extends Installment>(debt: Bill): debt is Bill & { readonly feeId: string } =>
  !gapIn(debt);

/** Whether there are bills, and not only a field for an amount. */
export const hasBills = (debts: readonly Installment[]): boolean =>
  debts.some(({ collectionType }) => collectionType !== MASTER);

/** Amount to pay for a debt. Used for the checks, the screens and the request. */
export const amountToPay = (debt: Debt): number =>
  isWithoutData(debt) || !debt.isFullPayment ? debt.payableAmount : (debt.total ?? NaN);

/** Highest amount for a debt. */
export const limitOf = ({ total }: Installment): number => total || MAX_AMOUNT;

/** A bill of 0 that is paid whole is valid too: it doesn't hold up the others. */
export const hasValidAmount = (debt: Debt): boolean => {
  const amount = amountToPay(debt);
  const isNothing = amount === 0 && debt.isFullPayment && !isWithoutData(debt);
  return isKnown(debt) && (isNothing || (amount >= MIN_AMOUNT && amount <= limitOf(debt)));
};

export interface Totals {
  readonly pen: number;
  readonly usd: number;
}

/** Sums of the chosen debts in soles and dollars. */
export function totalsOf(debts: readonly Debt[]): Totals {
  const sumIn = (wanted: string) =>
    GlobalHelper.roundedToFixed(
      debts
        .filter(({ selected, currency }) => selected && currency.code === wanted)
        .reduce((sum, debt) => sum + amountToPay(debt), 0),
    );
  return { pen: sumIn(CURRENCY.pen.value), usd: sumIn(CURRENCY.usd.value) };
}

/** The sums that are not 0, with their currency. */
export const amountsOf = ({ pen, usd }: Totals): readonly { amount: number; currency: string; symbol: string }[] =>
  [
    { amount: pen, currency: CURRENCY.pen.value, symbol: CURRENCY.pen.code },
    { amount: usd, currency: CURRENCY.usd.value, symbol: CURRENCY.usd.code },
  ].filter(({ amount }) => amount);

interface PaidAmount {
  readonly amount?: number;
  readonly symbol?: string;
}

/** The amounts of a sent payment. Empty when both are 0, and one without an amount when the bank has left it out. */
export function paidAmounts(payment: {
  readonly solesAmount?: number;
  readonly dollarsAmount?: number;
}): readonly PaidAmount[] {
  const { solesAmount: pen, dollarsAmount: usd } = payment;
  const known = amountsOf({ pen: pen ?? 0, usd: usd ?? 0 });
  return known.length || (pen === 0 && usd === 0) ? known : [{}];
}
