export class GlobalHelper {
  /** Gives an empty list when the bank sent none, or something else. */
  static toArray<Item>(value: readonly Item[] | null | undefined): Item[];
  static toArray(value: unknown): unknown[];
  static toArray(value: unknown): unknown[] {
    return Array.isArray(value) ? value : [];
  }

  /** One piece of a text that is cut at the separator. The first piece is 0. */
  static truncateString(text: string | null | undefined, block = 0, separator = ' '): string {
    return text?.split(separator)[block] ?? '';
  }

  /** For sizes on screen, not for money: 1.005 gives 1. */
  static roundedToFixed(value: number | null | undefined, decimals = 2): number {
    const power = 10 ** decimals;
    return value ? Math.round(value * power) / power : 0;
  }
}
