import type { CurrencyCode } from '../money.ts';

export interface CreditSeed {
  readonly number: string;
  readonly companyId: string;
  readonly product: string;
  readonly currency: CurrencyCode;
  readonly cents: number;
  /** Effective yearly rate in percent. */
  readonly rate: number;
  readonly months: number;
  readonly paid: number;
  /** Days until the first unpaid quota is due; negative when it is overdue. */
  readonly dueIn: number;
  readonly daysGrace?: number;
  /** The last paid quota is still being processed. */
  readonly isInProcess?: boolean;
}

interface LineOffer {
  readonly approvedCents: number;
  readonly usedCents: number;
  readonly creditNumber: string;
  readonly companyUniqueCode: string;
}

const credit = (
  number: string,
  companyId: string,
  product: string,
  [currency, cents, rate, months]: readonly [CurrencyCode, number, number, number],
  paid: number,
  dueIn: number,
  more: Partial<CreditSeed> = {},
): CreditSeed => ({ number, companyId, product, currency, cents, rate, months, paid, dueIn, ...more });

export const CREDIT_SEEDS: readonly CreditSeed[] = [
  credit('40010000187', 'C1', 'Capital de Trabajo', ['PEN', 8_000_000, 18, 12], 4, -12),
  credit('40010000253', 'C1', 'Activo Fijo', ['USD', 2_500_000, 11.5, 24], 7, 15, { daysGrace: 30 }),
  credit('40030000162', 'C3', 'Capital de Trabajo', ['PEN', 4_500_000, 17.5, 12], 4, -12),
  credit('40040000174', 'C4', 'Crédito Impulso', ['PEN', 600_000, 12.9, 12], 11, 10),
  credit('40050000118', 'C5', 'Capital de Trabajo', ['PEN', 3_600_000, 19.9, 18], 6, 9),
  credit('40050000224', 'C5', 'Activo Fijo', ['PEN', 12_000_000, 14.25, 36], 10, -342),
  credit('40050000330', 'C5', 'Crédito Impulso', ['PEN', 1_500_000, 9.9, 12], 8, 44),
  credit('40050000446', 'C5', 'Campaña Navideña', ['PEN', 2_000_000, 21, 6], 2, 33, { isInProcess: true }),
  credit('40050000668', 'C5', 'Maquinaria', ['PEN', 4_800_000, 13.5, 24], 5, 75),
  credit('40050000552', 'C5', 'Local Comercial', ['USD', 6_000_000, 10.75, 60], 21, 20),
  credit('40080000167', 'C8', 'Activo Fijo', ['USD', 900_000, 12, 12], 3, 11),
  credit('40140000151', 'C14', 'Capital de Trabajo', ['PEN', 25_000_000, 16.4, 24], 23, 6),
];

/** Rates of all credit lines: the special rate for the app and the normal one. 0.2 means 20 %. */
export const LINE_TERMS = { term: 12, baseRate: 0.1499, rate: 0.2199, servicePointId: 'L001' } as const;

/** Companies with a credit line. Other companies have no offer. */
export const LINE_OFFERS: Readonly<Record<string, LineOffer>> = {
  C1: { approvedCents: 6_000_000, usedCents: 1_500_000, creditNumber: '40010000999', companyUniqueCode: 'E0000011' },
  C5: { approvedCents: 2_000_000, usedCents: 750_050, creditNumber: '40050000999', companyUniqueCode: 'E0000055' },
  C8: { approvedCents: 1_000_000, usedCents: 0, creditNumber: '40080000999', companyUniqueCode: 'E0000088' },
};

/** For this company, the request for the credit line fails. */
export const LINE_OUT_OF_ORDER = 'C2';
