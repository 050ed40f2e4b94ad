/** One line of the table. */
export interface Result {
  readonly what: string;
  /** Milliseconds, if `what` names no other unit. */
  readonly value: number;
  /** The value should not be higher. */
  readonly aim?: number;
  readonly digits?: number;
  /** Where it was, if the line stands for several places. */
  readonly where?: string;
}

export const isMet = ({ value, aim = Infinity }: Result): boolean => value <= aim;

/** The lower value of each line: other programs can only make the app look slower. */
export const bestOf = (first: readonly Result[], second: readonly Result[]): Result[] =>
  first.map((result) => {
    const again = second.find(({ what }) => what === result.what);
    return again && again.value < result.value ? again : result;
  });

const line = (what: string, value: string, aim: string, met: string) =>
  console.log(`${what.padEnd(62)}${value.padStart(8)}${aim.padStart(8)}  ${met}`.trimEnd());

export const printHead = (): void => line('', 'ms', 'aim', 'met');

export function printResults(name: string, results: readonly Result[]): void {
  console.log(`\n${name}`);
  for (const result of results) {
    const { what, value, aim, digits = 0, where } = result;
    const met = aim === undefined ? '' : isMet(result) ? 'yes' : 'NO';
    line(`  ${what}${where ? ` (${where})` : ''}`, value.toFixed(digits), aim?.toString() ?? '', met);
  }
}
