import { type Debt, isWithoutData } from '../debt';

export const MAX_PAYMENTS_PER_OPERATION = 25;

/** An overdue debt that can only be paid at the company. */
export const isExpired = ({ expirationIndicator }: Debt): boolean => expirationIndicator === 'N';

/** Most companies require that older bills are paid first. */
export const isInOrder = ({ successivePaymentIndicator }: Debt): boolean => successivePaymentIndicator !== 'N';

export const selectedOf = (debts: readonly Debt[]): readonly Debt[] => debts.filter(({ selected }) => selected);

/** Old debts may be missing in the list, so a debt's number is not its position. */
const isSelected = (debts: readonly Debt[], number: number): boolean =>
  debts.some(({ orderNumber, selected }) => orderNumber === number && selected);

/** Keeps unchanged records, so that Angular doesn't draw their rows again. */
function changed(debt: Debt, changes: Partial<Debt>): Debt {
  const isSame = Object.entries(changes).every(([field, value]) => debt[field as keyof Debt] === value);
  return isSame ? debt : { ...debt, ...changes };
}

/** Resets the debt to its full amount. An amount that the user has to type stays. */
const full = (debt: Debt): Partial<Debt> => ({
  isFullPayment: true,
  ...(!isWithoutData(debt) && { payableAmount: debt.total ?? NaN }),
});

/**
 * State when the sheet opens. Of ordered bills, the next one can be chosen, and only the last one can be paid in part.
 */
export function opened(debts: readonly Debt[]): readonly Debt[] {
  const count = selectedOf(debts).length;
  return debts.map((debt) => {
    const { orderNumber: order, canBePaid } = debt;
    return changed(debt, {
      canBePaid: canBePaid || (order > 1 && isSelected(debts, order - 1)),
      canBefullpaid: isInOrder(debt) ? order === count || order === count + 1 : !isExpired(debt),
    });
  });
}

/** State after the user has ticked or unticked a debt. */
export function afterTick(debts: readonly Debt[], ticked: number): readonly Debt[] {
  const isOn = isSelected(debts, ticked);
  return debts.map((debt) => {
    if (!isInOrder(debt)) return changed(debt, { canBePaid: true, canBefullpaid: !isExpired(debt) });
    const away = debt.orderNumber - ticked;
    // Older bills must be paid first, and only the last one can be paid in part.
    const isLocked = away > 0 && !isOn;
    return changed(debt, {
      ...(isLocked && { selected: false, canBePaid: false }),
      ...(away === 1 && isOn && { canBePaid: true }),
      ...((isLocked || away === -1) && full(debt)),
      canBefullpaid: away === 0 || (away === 1 && isOn) || (away === -1 && !isOn),
    });
  });
}

/**
 * State after "Seleccionar todos". `isFirst` is false when the check box had the same state after the last tap. The
 * 26th bill then stays locked.
 */
export function afterSelectAll(debts: readonly Debt[], isOn: boolean, isFirst = true): readonly Debt[] {
  const last = Math.min(MAX_PAYMENTS_PER_OPERATION, debts.length);
  const wasLastSelected = isSelected(debts, last);
  const reach = isFirst ? MAX_PAYMENTS_PER_OPERATION + 1 : MAX_PAYMENTS_PER_OPERATION;
  return debts.map((debt) => {
    const { orderNumber: order } = debt;
    const selected = isOn && order <= MAX_PAYMENTS_PER_OPERATION && !isExpired(debt);
    if (!isInOrder(debt)) return changed(debt, { selected, canBePaid: true, canBefullpaid: !isExpired(debt) });
    return changed(debt, {
      selected,
      canBePaid: order === 1 || (isOn && order <= reach),
      canBefullpaid: wasLastSelected ? order === 1 : order === last,
      ...((order < last || !isOn) && full(debt)),
    });
  });
}

/** Whether "Seleccionar todos" is ticked: all debts are chosen, or as many as a payment allows. */
export const isAllSelected = (debts: readonly Debt[]): boolean =>
  selectedOf(debts).length === Math.min(MAX_PAYMENTS_PER_OPERATION, debts.length);
