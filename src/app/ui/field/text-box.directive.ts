import { computed, Directive, ElementRef, inject, input, numberAttribute, output, signal } from '@angular/core';
import { isBackspace, isHalfLetter, rewrite, takePaste } from './rewrite';

export type InputKind = 'text' | 'password' | 'search' | 'tel' | 'currency';

/** Digits that an amount field takes from a paste. */
const AMOUNT_INPUT_MAX_NUMBERS = 15;

/** A text as the user has left it after a key or a paste. The field corrects it and puts it back with `rewrite`. */
export interface TextEdit {
  readonly text: string;
  /** Longest text to keep; undefined when the text must not be cut. */
  readonly maxlength?: number;
  /** Pasted text replaces the whole old text. */
  readonly by: 'key' | 'backspace' | 'paste';
}

/**
 * The text box of the fields: it knows how to show each kind of text, and reports what the user types and pastes. A
 * password is readable while `revealed` is set.
 */
@Directive({
  selector: 'input[qnoTextBox]',
  exportAs: 'qnoTextBox',
  host: {
    autocomplete: 'off',
    autocorrect: 'off',
    autocapitalize: 'off',
    spellcheck: 'false',
    '[type]': 'type()',
    '[value]': 'text()',
    '[attr.maxlength]': 'maxlength()',
    '(input)': 'onInput($event)',
    '(paste)': 'onPaste($event)',
  },
})
export class TextBoxDirective {
  private readonly box = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  readonly kind = input<InputKind>('text');
  /** The shown text. */
  readonly text = input('');
  readonly maxlength = input(2147483647, { transform: numberAttribute });

  readonly edited = output<TextEdit>();

  readonly revealed = signal(false);
  protected readonly type = computed(() => {
    const kind = this.kind();
    if (kind === 'password' && this.revealed()) return 'text';
    return kind === 'currency' ? 'tel' : kind;
  });

  /** Shows the corrected text and keeps the cursor at its place. `masked`: the text has separators. */
  rewrite(text: string, masked: boolean, { by }: TextEdit): void {
    rewrite(this.box, text, { masked, erased: by === 'backspace' });
  }

  protected onInput(event: Event): void {
    if (isHalfLetter(event)) return;
    const text = this.box.value;
    // A paste may have left an amount that is longer than `maxlength`. Cutting it now would change more than one digit.
    const isShorterAmount = this.kind() === 'currency' && text.length < this.text().length;
    const maxlength = isShorterAmount ? undefined : this.maxlength();
    this.edited.emit({ text, maxlength, by: isBackspace(event) ? 'backspace' : 'key' });
  }

  protected onPaste(event: ClipboardEvent): void {
    const text = takePaste(event);
    const longest = this.kind() === 'currency' ? AMOUNT_INPUT_MAX_NUMBERS : undefined;
    const pasted = this.type() === 'tel' ? text.replace(/\D/g, '').slice(0, longest) : text.trim();
    this.edited.emit({ text: pasted, maxlength: this.maxlength(), by: 'paste' });
  }
}
