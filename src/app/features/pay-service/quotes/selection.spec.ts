/*
 * Checks the selection rules on small made-up lists, without any component. Bills are built, run
 * through opened and changed by ticks, and the result is compared as a short text with one mark
 * per bill.
 */
import type { Debt } from '../debt';
import { afterSelectAll, afterTick, isAllSelected, opened } from './selection';

/**
 * By default only bill 1 can be paid. The values in more are spread last, so they win.
 */
const debt = (orderNumber: number, more: Partial<Debt> = {}) =>
  ({
    orderNumber,
    expirationIndicator: 'S',
    successivePaymentIndicator: 'S',
    total: 100,
    payableAmount: 100,
    selected: false,
    canBePaid: orderNumber === 1,
    canBefullpaid: false,
    isFullPayment: true,
    ...more,
  }) as Debt;

/**
 * Bills are numbered from 1, and the list is passed through opened as the sheet does.
 */
const list = (count: number, more?: Partial<Debt>) =>
  opened(Array.from({ length: count }, (_, index) => debt(index + 1, more)));

/**
 * Sets the tick first and applies the rule afterwards, in the same order as a tap in the sheet.
 */
const tick = (debts: readonly Debt[], number: number, selected = true) =>
  afterTick(
    debts.map((each) => (each.orderNumber === number ? { ...each, selected } : each)),
    number,
  );

/** A character for each bill: "x" chosen, "o" free, "-" locked, and "%" when a part can be paid. */
const seen = (debts: readonly Debt[]) =>
  debts
    .map(
      ({ selected, canBePaid, canBefullpaid }) => (selected ? 'x' : canBePaid ? 'o' : '-') + (canBefullpaid ? '%' : ''),
    )
    .join(' ');

it('allows ordered bills one after the other, and a part only for the last one', () => {
  const first = list(5);
  expect(seen(first)).toBe('o% - - - -');
  const one = tick(first, 1);
  expect(seen(one)).toBe('x% o% - - -');
  const two = tick(one, 2);
  expect(seen(two)).toBe('x x% o% - -');
  const four = tick(tick(two, 3), 4);
  // Bills 1 to 4 are chosen. Unticking 2 also drops 3 and 4 and locks them, and bill 1 becomes the
  // last one, which may be paid in part.
  expect(seen(tick(four, 2, false))).toBe('x% o% - - -');
});

it.each([
  ['the next one is ticked', (debts: readonly Debt[]) => tick(debts, 3)],
  ['all are ticked', (debts: readonly Debt[]) => afterSelectAll(debts, true)],
  ['all are ticked once more', (debts: readonly Debt[]) => afterSelectAll(debts, true, false)],
])('pays the full amount again when %s', (_when, next) => {
  const two = tick(tick(list(5), 1), 2);
  const inPart = two.map((each) =>
    each.orderNumber === 2 ? { ...each, isFullPayment: false, payableAmount: 50 } : each,
  );
  // Bill 2 was set to 50 of 100. Once it may no longer be the last one chosen, it must return to
  // 100.
  expect(next(inPart)[1]).toMatchObject({ isFullPayment: true, payableAmount: 100 });
});

it('chooses as many bills as a payment allows', () => {
  const all = afterSelectAll(list(30), true);
  // 24 full bills and one that allows a part make 25 chosen. One free and four locked bills
  // complete the 30.
  expect(seen(all)).toBe(`${'x '.repeat(24)}x% o - - - -`);
  expect(isAllSelected(all)).toBe(true);
  expect(seen(afterSelectAll(all, false))).toBe(`o%${' -'.repeat(29)}`);
});

it('allows bills without an order in any combination', () => {
  const free = { successivePaymentIndicator: 'N', canBePaid: true } as const;
  // The numbers start at 3, which shows that these bills don't wait for bill 1.
  const debts = opened([debt(3, free), debt(4, free), debt(5, free)]);
  expect(seen(tick(debts, 4))).toBe('o% x% o%');
  expect(seen(afterSelectAll(debts, true))).toBe('x% x% x%');
});
