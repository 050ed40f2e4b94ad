import {
  computed,
  Directive,
  effect,
  ElementRef,
  inject,
  input,
  linkedSignal,
  numberAttribute,
  output,
  signal,
} from '@angular/core';
import { cutNew, dropCopiedBlanks, isBackspace, isHalfLetter, restore, rewrite, takePaste } from './rewrite';

export type InputKind = 'text' | 'email' | 'password' | 'search' | 'tel' | 'currency';

/** Digits that an amount field takes from a paste. */
const AMOUNT_INPUT_MAX_NUMBERS = 15;

/** A text as the user has left it after a key or a paste. The field corrects it and puts it back with `rewrite`. */
export interface TextEdit {
  readonly text: string;
  /** Only for pasted text. Typed text is already cut. The field cuts a word after it has removed refused characters. */
  readonly maxlength?: number;
  /** Pasted text replaces the whole old text. A word comes from a keyboard that holds it until it is finished. */
  readonly by: 'key' | 'backspace' | 'paste' | 'word';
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
    '[style.-webkit-text-security]': "composing() && endOnly() ? 'disc' : null",
    '(mousedown)': 'onPress()',
    '(click)': 'onClick()',
    '(input)': 'onInput($event)',
    '(compositionend)': 'onWordEnd()',
    '(blur)': 'composing.set(false)',
    '(paste)': 'onPaste($event)',
  },
})
export class TextBoxDirective {
  private readonly box = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  readonly kind = input<InputKind>('text');
  /** The shown text. */
  readonly text = input('');
  readonly maxlength = input(2147483647, { transform: numberAttribute });

  /** For hidden characters: the user can't see the position of the cursor, so it stays at the end. */
  readonly endOnly = input(false);

  readonly edited = output<TextEdit>();
  /** The keyboard begins to hold a word. The word's edits follow. */
  readonly wordBegun = output();

  /** `text` gets an edit only when the page is drawn again. On a slow phone the next key may come before that. */
  private readonly shown = linkedSignal(() => this.text());

  /**
   * The keyboard still holds an unfinished word, and would write it a second time if its text changed in the box. Until
   * the word is finished, only the form gets the corrected text. Dots cover the box meanwhile if it hides characters.
   */
  protected readonly composing = signal(false);

  /** The user is tapping into an amount that has no focus yet. */
  private isFirstTap = false;

  readonly revealed = signal(false);
  protected readonly type = computed(() => {
    const kind = this.kind();
    // The browser's own e-mail field hides the cursor's position.
    if (kind === 'email' || (kind === 'password' && this.revealed())) return 'text';
    return kind === 'currency' ? 'tel' : kind;
  });

  constructor() {
    effect(() => {
      if (!this.composing()) this.box.value = this.shown();
    });
  }

  /** Shows the corrected text and keeps the cursor at its place. `masked`: the text has separators. */
  rewrite(text: string, masked: boolean, { by }: TextEdit): void {
    this.shown.set(text);
    if (this.composing()) return;
    // After an amount that has become zero, the next digits are cents again.
    if (this.endOnly() || (masked && text === '0.00')) this.moveToEnd();
    rewrite(this.box, text, { masked, erased: by === 'backspace' });
  }

  protected onPress(): void {
    this.isFirstTap = this.kind() === 'currency' && document.activeElement !== this.box;
  }

  /**
   * Amounts are typed at the end, so the first tap puts the cursor there. Later it stays where the user puts it.
   *
   * Among hidden characters, quick taps select a part that nobody means: a single star on iPhones. The next key would
   * replace it unseen. So it continues the text instead, or replaces all of a full one.
   */
  protected onClick(): void {
    const isSelection = this.box.selectionStart !== this.box.selectionEnd;
    if (this.endOnly() && isSelection && this.box.value.length >= this.maxlength()) this.box.select();
    else if (this.endOnly() || (this.isFirstTap && !isSelection)) this.moveToEnd();
  }

  private moveToEnd(): void {
    this.box.setSelectionRange(this.box.value.length, this.box.value.length);
  }

  protected onInput(event: Event): void {
    const { data, isComposing } = event as InputEvent;
    const isNumber = this.type() === 'tel';
    if (isComposing && !isNumber && !this.composing()) {
      this.wordBegun.emit();
      this.composing.set(true);
    }
    if (isComposing && isHalfLetter(data)) return;
    // Keyboards insert a copied number like a key.
    if (isNumber && !isComposing && /\d.|.\d/.test(data ?? '')) return this.onPaste(event);
    if (isNumber && data && !/\d/.test(data)) return restore(this.box, this.shown());
    if ((this.kind() === 'password' || this.endOnly()) && !isComposing) dropCopiedBlanks(this.box, data ?? '');
    this.report(this.composing() ? 'word' : isBackspace(event) ? 'backspace' : 'key');
  }

  /** Nothing else tells when a word is finished: a backspace within it looks like any other. */
  protected onWordEnd(): void {
    if (!this.composing()) return;
    this.composing.set(false);
    this.report('word');
  }

  private report(by: TextEdit['by']): void {
    const text = by === 'word' ? this.box.value : this.withinLimit();
    if (text !== this.shown()) this.edited.emit({ text, by });
    else if (!this.composing()) restore(this.box, this.shown());
  }

  /** The browser's own `maxlength` would count the blanks before a copied text, and cut its end. */
  private withinLimit(): string {
    const { value } = this.box;
    const fits = value.length <= Math.max(this.maxlength(), this.shown().length);
    return cutNew(this.shown(), fits || this.kind() === 'password' ? value : value.trimStart(), this.maxlength());
  }

  protected onPaste(event: Event): void {
    this.composing.set(false);
    const text = takePaste(event);
    const longest = this.kind() === 'currency' ? AMOUNT_INPUT_MAX_NUMBERS : undefined;
    const pasted = this.type() === 'tel' ? text.replace(/\D/g, '').slice(0, longest) : text.trim();
    this.edited.emit({ text: pasted, maxlength: this.maxlength(), by: 'paste' });
  }
}
