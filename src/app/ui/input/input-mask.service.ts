import { Injectable } from '@angular/core';

interface MaskPattern {
  readonly pattern: RegExp;
  readonly optional?: boolean;
}

export interface MaskConfig {
  readonly clearIfNotMatch: boolean;
  /** Fields show the masked text and hand the form the text without its separators. */
  readonly dropSpecialCharacters: boolean;
  readonly specialCharacters: readonly string[];
  readonly patterns: Readonly<Record<string, MaskPattern | undefined>>;
}

export const initialMaskConfig: MaskConfig = {
  clearIfNotMatch: false,
  dropSpecialCharacters: true,
  specialCharacters: ['/', '(', ')', '.', ':', '-', ' ', '+'],
  patterns: {
    '0': { pattern: /^[0-9]$/ },
    '9': { pattern: /^[0-9]$/, optional: true },
    A: { pattern: /^[a-zA-Z0-9]$/ },
    S: { pattern: /^[a-zA-Z]$/ },
  },
};

/** Lays account and card numbers over masks such as "000-0000000000". */
@Injectable({ providedIn: 'root' })
export class InputMaskService {
  readonly dropSpecialCharacters = initialMaskConfig.dropSpecialCharacters;
  readonly specialCharacters = initialMaskConfig.specialCharacters;
  readonly patterns = initialMaskConfig.patterns;
  /** Places right after a separator that the mask put in, of every text that this instance has masked. */
  private readonly shifts = new Set<number>();

  /** `report` gets how far a cursor that stands at `position` must move on, past separators put in before it. */
  applyMask(
    value: string | number | null | undefined,
    mask: string,
    position = 0,
    report: (shift: number) => void = () => undefined,
  ): string {
    if (value == null) return '';
    const text = `${value}`;
    let masked = '';
    let cursor = 0;
    for (let index = 0; index < text.length && masked.length < mask.length;) {
      const character = text.charAt(index);
      const symbol = mask.charAt(cursor);
      const rule = this.patterns[symbol];
      if (character === symbol || rule?.pattern.test(character)) {
        masked += character;
        cursor++;
        index++;
      } else if (this.isSpecial(symbol)) {
        masked += symbol;
        this.shifts.add(++cursor);
      } else if (rule?.optional && this.isSpecial(character)) {
        cursor++;
      } else {
        index++;
      }
    }
    const last = mask.slice(-1);
    if (masked.length === mask.length - 1 && this.isSpecial(last)) masked += last;
    report(this.shiftAt(position));
    return masked;
  }

  removeMask<Value extends string | null | undefined>(value: Value): Value | string {
    return (
      value &&
      Array.from(value)
        .filter((character) => !this.isSpecial(character))
        .join('')
    );
  }

  /** Whether a text has another length than its mask. */
  isNotMatch(mask: string, value: string): boolean {
    return mask.length !== value.length;
  }

  private isSpecial(character: string): boolean {
    return this.specialCharacters.includes(character);
  }

  private shiftAt(position: number): number {
    if (!this.shifts.has(position)) return 0;
    let shift = 1;
    while (this.shifts.has(position + shift)) shift++;
    return shift;
  }
}
