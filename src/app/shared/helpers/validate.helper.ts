/** Turns loosely typed values from the bank, the storage and forms into the type that a record needs. */
export class ValidateHelper {
  static boolToZeroOrOne(value: unknown, whenEmpty = '0'): string {
    return value == null ? whenEmpty : value ? '1' : '0';
  }

  static toString(value: unknown, whenEmpty = ''): string {
    return typeof value === 'string' || typeof value === 'number' ? String(value).trim() || whenEmpty : whenEmpty;
  }

  static toArray<T>(value: readonly T[] | null | undefined, otherwise?: T[]): T[];
  static toArray(value: unknown, otherwise?: unknown[]): unknown[];
  static toArray(value: unknown, otherwise: unknown[] = []): unknown[] {
    return Array.isArray(value) ? value : otherwise;
  }

  /** Only 0 and "0" count as zero: "0.00", "" and blanks give the default. */
  static toNumber(value: unknown): number | null;
  static toNumber<Default>(value: unknown, otherwise: Default): number | Default;
  static toNumber(value: unknown, otherwise: unknown = null): unknown {
    return value === 0 || value === '0' ? 0 : Number(value) || otherwise;
  }

  static removeManySpaces(text: string): string {
    return text.replace(/\s+/g, ' ');
  }
}
