import type { Installment } from '@bank/payment/payable-service';
import { GlobalHelper } from '@shared/helpers/global.helper';
import { CURRENCY } from '@shared/tables/currency.constants';

/** A bill of a customer code with what the user has chosen for it. Amounts are not a number while their field is empty. */
export interface Debt extends Installment {
  readonly selected: boolean;
  /** Its box may be ticked. */
  readonly canBePaid: boolean;
  /** Its switch "Pago total" may be changed. */
  readonly canBefullpaid: boolean;
  readonly isFullPayment: boolean;
}

/** A bill of the payment, as the bank takes it. */
export interface PaymentLine {
  readonly companyServiceCode: string;
  readonly debtorCode: string;
  readonly feeId: string;
  readonly payableAmount: number;
  readonly sectorCode: string;
  readonly serviceCode: string;
  /** "S" for a payment that began with a frequent one. */
  readonly frequentOperation: 'S' | 'N';
}

const MASTER = 'MASTER';
const WITHOUT_DATA: readonly string[] = [MASTER, 'NO_DATA'];
const LEAST = 0.01;
const MOST = 9999999999999.99;

/** The company doesn't tell what is owed: the user types an amount. */
export const isWithoutData = ({ collectionType }: Installment): boolean => WITHOUT_DATA.includes(collectionType);

/** Whether some bill is more than a field for an amount. */
export const hasBills = (debts: readonly Installment[]): boolean =>
  debts.some(({ collectionType }) => collectionType !== MASTER);

/** What is charged for a debt: the one rule for checks, screens and the bank. */
export const amountToPay = (debt: Debt): number =>
  isWithoutData(debt) || !debt.isFullPayment || debt.total === 0 ? debt.payableAmount : debt.total;

/** Most that a debt takes. */
export const limitOf = ({ total }: Installment): number => total || MOST;

export const hasValidAmount = (debt: Debt): boolean => {
  const amount = amountToPay(debt);
  return amount >= LEAST && amount <= limitOf(debt);
};

export interface Totals {
  readonly pen: number;
  readonly usd: number;
}

/** What the chosen debts come to. Other currencies than these two are not counted. */
export function totalsOf(debts: readonly Debt[]): Totals {
  const sumIn = (wanted: string) =>
    GlobalHelper.roundedToFixed(
      debts
        .filter(({ selected, currency }) => selected && currency.code === wanted)
        .reduce((sum, debt) => sum + amountToPay(debt), 0),
    );
  return { pen: sumIn(CURRENCY.pen.value), usd: sumIn(CURRENCY.usd.value) };
}

/** A sum for each currency in which something is paid. */
export const amountsOf = ({ pen, usd }: Totals): readonly { amount: number; currency: string; symbol: string }[] =>
  [
    { amount: pen, currency: CURRENCY.pen.value, symbol: CURRENCY.pen.code },
    { amount: usd, currency: CURRENCY.usd.value, symbol: CURRENCY.usd.code },
  ].filter(({ amount }) => amount);
