import { type Debt, isWithoutData } from '../debt';

export const MAX_PAYMENTS_PER_OPERATION = 25;

/** A debt that the app can't take: too old, it is paid at the company itself. */
export const isExpired = ({ expirationIndicator }: Debt): boolean => expirationIndicator === 'N';

/** Bills of some companies are paid oldest first. */
const isInOrder = ({ successivePaymentIndicator }: Debt): boolean => successivePaymentIndicator === 'S';

export const selectedOf = (debts: readonly Debt[]): readonly Debt[] => debts.filter(({ selected }) => selected);

/** Old debts may be missing from the list, so a number is no place in it. */
const isSelected = (debts: readonly Debt[], number: number): boolean =>
  debts.some(({ orderNumber, selected }) => orderNumber === number && selected);

/** Records that nothing changed stay the same, so that their rows need not be drawn again. */
function changed(debt: Debt, changes: Partial<Debt>): Debt {
  const isSame = Object.entries(changes).every(([field, value]) => debt[field as keyof Debt] === value);
  return isSame ? debt : { ...debt, ...changes };
}

/** Whole again. An amount that only the user knows stays as it was typed. */
const full = (debt: Debt): Partial<Debt> => ({
  isFullPayment: true,
  ...(!isWithoutData(debt) && { payableAmount: debt.total }),
});

/** As the sheet opens: of bills in order, the next one can be ticked, and a part can be paid of the last. */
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

/** After the debt numbered so has been ticked or unticked. */
export function afterTick(debts: readonly Debt[], ticked: number): readonly Debt[] {
  const isOn = isSelected(debts, ticked);
  return debts.map((debt) => {
    if (!isInOrder(debt)) return changed(debt, { canBePaid: true, canBefullpaid: !isExpired(debt) });
    const away = debt.orderNumber - ticked;
    // Nothing is paid before an older bill, and only the last one in part.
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
 * After "Seleccionar todos". `isFirst` is false when the box already stood like this after the last time: it then leaves
 * the 26th bill locked.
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

/** Whether "Seleccionar todos" is ticked: all are, or as many as one payment takes. */
export const isAllSelected = (debts: readonly Debt[]): boolean =>
  selectedOf(debts).length === Math.min(MAX_PAYMENTS_PER_OPERATION, debts.length);
