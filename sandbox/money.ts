/** Cents of an amount that came as number or text, half a cent rounded up on the written digits; NaN for no amount. */
export function toCents(amount: unknown): number {
  const [, whole, decimals = ''] = /^(\d{1,12})(?:\.(\d+))?$/.exec(String(amount)) ?? [];
  if (whole === undefined) return NaN;
  const digits = decimals.padEnd(3, '0');
  return Number(whole) * 100 + Number(digits.slice(0, 2)) + Number(digits.charAt(2) >= '5');
}

export const fromCents = (cents: number): number => cents / 100;

const sumOf = (amounts: readonly number[]): number => amounts.reduce((sum, amount) => sum + amount, 0);

/** What one cent field of every record adds up to. */
export const total = <T>(records: readonly T[], cents: (record: T) => number): number => sumOf(records.map(cents));
