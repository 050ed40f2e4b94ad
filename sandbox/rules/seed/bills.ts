import type { CurrencyCode } from '../money.ts';

/** A bill. Amounts in cents. */
export interface BillSeed {
  /** 0 when the user chooses the amount, or when there is nothing to pay. */
  readonly cents: number;
  readonly currency: CurrencyCode;
  /** Days until it is due; negative when it is overdue. */
  readonly dueIn: number;
  /** Older bills must be paid first. */
  readonly inOrder: boolean;
  readonly takesParts: boolean;
  /** Overdue, so it can only be paid at the company. */
  readonly isLocked: boolean;
  /** "COMPLETE" has a fixed amount. For the other two the user types it. */
  readonly collection: 'COMPLETE' | 'NO_DATA' | 'MASTER';
  /** Part of the amount. Negative: a discount. Positive: a charge for late payment. */
  readonly discount: number;
  /** Suggested amount. */
  readonly proposed?: number;
}

export const bill = (cents: number, dueIn: number, more: Partial<BillSeed> = {}): BillSeed => ({
  cents,
  dueIn,
  currency: 'PEN',
  inOrder: true,
  takesParts: true,
  isLocked: false,
  collection: 'COMPLETE',
  discount: 0,
  ...more,
});

const inDollars = { currency: 'USD', inOrder: false } as const;

/** Bills of these customer codes, at every company. */
export const BILLS_OF_CODE: Readonly<Record<string, readonly BillSeed[]>> = {
  101: [bill(15_050, 10)],
  102: [
    bill(10_000, 1, { discount: -1_000 }),
    bill(10_000, 2),
    bill(10_000, 12, { discount: 1_250 }),
    bill(10_000, 42),
    bill(10_000, 72),
  ],
  103: Array.from({ length: 30 }, (_, index) => bill(5_000 + 100 * index, 5 + 30 * index)),
  104: [
    bill(10_000, -70, { ...inDollars, isLocked: true }),
    bill(10_000, -40, { ...inDollars, isLocked: true }),
    bill(10_000, 5, { ...inDollars, takesParts: false }),
    bill(10_000, 35, inDollars),
    bill(10_000, 65, inDollars),
  ],
  106: [bill(8_000, -95, { isLocked: true }), bill(8_000, -65, { isLocked: true })],
  107: [],
  109: [bill(10_000, 15, { collection: 'NO_DATA', proposed: 3_500 })],
  110: [
    bill(0, 15, { collection: 'MASTER', inOrder: false }),
    bill(0, 15, { collection: 'MASTER', inOrder: false, currency: 'USD' }),
  ],
  501: [bill(10_000, 5), bill(0, 35), bill(10_000, 65)],
};
