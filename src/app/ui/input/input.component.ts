import {
  booleanAttribute,
  Component,
  computed,
  forwardRef,
  inject,
  input,
  numberAttribute,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ValidateHelper } from '@shared/helpers/validate.helper';
import { BoundControlDirective } from '@ui/field/bound-control.directive';
import { FieldErrorComponent } from '@ui/field/field-error.component';
import { EMAIL_TEXTS, FIELD_TEXTS, fieldErrors } from '@ui/field/field-errors';
import { FieldLabelComponent } from '@ui/field/field-label.component';
import { FormField } from '@ui/field/form-field';
import { PasswordEyeComponent } from '@ui/field/password-eye.component';
import { cutNew, dropRefused } from '@ui/field/rewrite';
import { type InputKind, TextBoxDirective, type TextEdit } from '@ui/field/text-box.directive';
import { CurrencyMask } from './currency-mask';
import { InputMaskService } from './input-mask.service';

/** The one-line field of the app's forms: texts, addresses, passwords, searches, codes, account numbers and amounts. */
@Component({
  selector: 'qno-input',
  imports: [FieldErrorComponent, FieldLabelComponent, IonIcon, PasswordEyeComponent, TextBoxDirective],
  templateUrl: './input.component.html',
  styleUrls: ['../field/field.css', '../field/text-box.css', './input.component.css'],
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => InputComponent), multi: true }],
  hostDirectives: [BoundControlDirective],
  // Both belong to the text box alone.
  host: { '[attr.aria-label]': 'null', '[attr.placeholder]': 'null' },
})
export class InputComponent extends FormField<string> {
  private static made = 0;
  private readonly inputMask = inject(InputMaskService);
  private readonly bound = inject(BoundControlDirective);

  readonly type = input<InputKind>('text');
  readonly label = input<string>();
  /** Names a field without a label to screen readers. */
  readonly ariaLabel = input<string>(undefined, { alias: 'aria-label' });
  readonly required = input(false, { transform: booleanAttribute });
  readonly placeholder = input('');
  readonly prefixText = input<string>();
  readonly imageSrc = input<string>();
  /** Counts what is shown, separators and commas included. */
  readonly maxlength = input(2147483647, { transform: numberAttribute });
  /** Its first match is taken out after every edit: the `reverse` patterns of `REGEX`. */
  readonly keyboardPattern = input<RegExp>();
  readonly mask = input('');
  readonly appearance = input<'outline' | 'line' | 'borderless'>('outline');
  readonly textSize = input('text-paragraph-1');
  readonly bgTransparent = input(false, { transform: booleanAttribute });
  readonly inputSkeleton = input(false, { transform: booleanAttribute });
  readonly showErrorMsgSpace = input(true, { transform: booleanAttribute });
  /** Classes of the text itself, such as `input-error`. */
  readonly ngClass = input('');
  readonly activeError = input(true, { transform: booleanAttribute });
  readonly errorPosition = input<'left' | 'right'>('right');
  /** Without the next texts, the field uses `FIELD_TEXTS`, or `EMAIL_TEXTS` for an e-mail address. */
  readonly msgRequired = input<string>();
  readonly msgMinlength = input<string>();
  readonly msgMaxlength = input<string>();
  readonly msgPattern = input<string>();
  readonly msgMinValue = input<string>();
  readonly msgMaxValue = input<string>();
  /** An error that the page found itself, or the bank. It hides those of the form's rules. */
  readonly msgCustomError = input('');

  readonly qnoChange = output<string>();
  readonly qnoBlur = output<string>();
  /** False when the focus enters the field, true when it leaves. */
  readonly qnoFocus = output<boolean>();

  protected readonly id = `qno-input-${++InputComponent.made}`;
  protected readonly valueInput = signal('');
  protected readonly disabled = signal(false);
  protected readonly inactiveFocus = signal(true);
  private readonly box = viewChild.required(TextBoxDirective);
  private value = '';

  protected readonly refused = computed(() => this.msgCustomError() !== '' || this.bound.refused());
  protected readonly errors = computed(() => {
    if (!this.inactiveFocus()) return [];
    if (this.msgCustomError()) return [this.msgCustomError()];
    if (!this.activeError() || !this.bound.refused()) return [];
    const texts = this.type() === 'email' ? EMAIL_TEXTS : FIELD_TEXTS;
    return fieldErrors(this.bound.errors(), {
      msgRequired: this.msgRequired() ?? texts.msgRequired,
      msgMinValue: this.msgMinValue(),
      msgMaxValue: this.msgMaxValue(),
      msgMinlength: this.msgMinlength() ?? texts.msgMinlength,
      msgMaxlength: this.msgMaxlength() ?? texts.msgMaxlength,
      msgPattern: this.msgPattern() ?? texts.msgPattern,
    });
  });
  protected readonly errorRoom = computed(() => this.showErrorMsgSpace() && this.type() !== 'search');

  /** Amounts and account numbers are never cut: long ones are written smaller. */
  protected readonly fitted = computed(() => this.type() === 'currency' || this.mask() !== '');
  protected readonly fittedLetters = computed(
    () => (this.prefixText()?.length ?? 0) + (this.valueInput() || this.placeholder()).length,
  );

  /** The large amount's text box is as wide as its text. A point or a comma has 0.4 of a digit's width. */
  protected readonly widthInDigits = computed(() => {
    const text = this.valueInput() || this.placeholder();
    return text.length - 0.6 * text.replace(/[^.,]/g, '').length;
  });

  protected edit(typed: TextEdit): void {
    const isText = this.type() === 'text' || this.type() === 'email';
    const spaced = isText ? ValidateHelper.removeManySpaces(typed.text).trimStart() : typed.text;
    let text = spaced.slice(0, typed.maxlength);
    const pattern = this.keyboardPattern();
    if (pattern) text = dropRefused(text, pattern, typed.by === 'word');
    if (typed.by === 'word') text = cutNew(this.valueInput(), text, this.maxlength());

    const mask = this.mask();
    if (mask) text = this.inputMask.applyMask(text.trim(), mask);
    if (this.type() === 'currency') text = CurrencyMask.detectAmount(text.trim());
    this.box().rewrite(text, this.fitted(), typed);
    this.updateValue(text);

    this.tellForm(this.value);
    this.qnoChange.emit(this.value);
  }

  /** The form gets account numbers without separators and amounts without commas. */
  private updateValue(shown: string): void {
    this.valueInput.set(shown);
    if (this.mask()) this.value = this.inputMask.removeMask(shown);
    else this.value = this.type() === 'currency' ? shown.replaceAll(',', '') : shown;
    // Some keyboards add a blank after an address that they complete. It stays in the box until the user leaves.
    if (this.type() === 'email') this.value = shown.trimEnd();
  }

  protected onBlur(): void {
    if (this.type() === 'email' && this.valueInput().endsWith(' ')) {
      this.updateValue(this.value);
      this.tellForm(this.value);
    }
    this.qnoBlur.emit(this.value);
  }

  protected onFocus(inactive: boolean): void {
    this.inactiveFocus.set(inactive);
    if (inactive) this.bound.leave();
    this.qnoFocus.emit(inactive);
  }

  writeValue(written: string | number | null | undefined): void {
    const text = written ? String(written) : '';
    if (this.mask()) this.updateValue(this.inputMask.applyMask(text.trim(), this.mask()));
    else this.updateValue(this.type() === 'currency' ? CurrencyMask.showAmount(text) : text);
  }

  setDisabledState(disabled: boolean): void {
    this.disabled.set(disabled);
  }
}
