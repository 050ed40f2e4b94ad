/** Turns loosely typed values from the bank, the storage and forms into the type that a record needs. */
export class ValidateHelper {
  /** The default replaces null only. A missing value is false. */
  static toBoolean<T>(value: T, whenNull = false): NonNullable<T> | boolean {
    return value === undefined ? false : (value ?? whenNull);
  }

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

  /** Removes emoji and pictographs, also typographic quotes, dashes and the euro sign. */
  static replaceEmoji(text: string, replacement = ''): string {
    return ValidateHelper.removeManySpaces(
      text
        .replace(/[\u2011-\u27BF\uE000-\uF8FF\u{1F000}-\u{1F7FF}\u{1F910}-\u{1F9FF}]/gu, () => replacement)
        .replace(
          /\p{Emoji_Modifier_Base}\p{Emoji_Modifier}?|\p{Emoji_Presentation}|\p{Emoji}\uFE0F/gu,
          () => replacement,
        ),
    );
  }

  static removeManySpaces(text: string): string {
    return text.replace(/\s+/g, ' ');
  }
}
