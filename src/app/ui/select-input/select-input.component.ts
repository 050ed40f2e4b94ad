import {
  booleanAttribute,
  Component,
  computed,
  DestroyRef,
  forwardRef,
  inject,
  input,
  linkedSignal,
  numberAttribute,
  output,
  signal,
  untracked,
  viewChild,
} from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { SelectOption } from '@shared/tables/select-option';
import { BoundControlDirective } from '@ui/field/bound-control.directive';
import { FieldErrorComponent } from '@ui/field/field-error.component';
import { FIELD_TEXTS, fieldErrors } from '@ui/field/field-errors';
import { FieldLabelComponent } from '@ui/field/field-label.component';
import { PasswordEyeComponent } from '@ui/field/password-eye.component';
import { cutNew, dropRefused, findChange } from '@ui/field/rewrite';
import { type InputKind, TextBoxDirective, type TextEdit } from '@ui/field/text-box.directive';
import { CurrencyMask } from '@ui/input/currency-mask';
import { InputMaskService } from '@ui/input/input-mask.service';
import { SelectExtend } from '@ui/select/select-extend';
import { SelectModalComponent } from '@ui/select/select-modal.component';

/** An open keyboard of the phone needs this long to make room for the sheet. */
const KEYBOARD_CLOSES_MS = 500;
const VISIBLE_CHARACTERS = 4;

const hide = (text: string) => text.slice(0, -VISIBLE_CHARACTERS).replace(/./g, '*') + text.slice(-VISIBLE_CHARACTERS);

/**
 * A picker joined to a text: document type and number, country and city, currency and amount. The form holds the text;
 * the page hears of the choice and decides what it means for the text.
 */
@Component({
  selector: 'qno-select-input',
  imports: [FieldErrorComponent, FieldLabelComponent, IonIcon, PasswordEyeComponent, TextBoxDirective],
  templateUrl: './select-input.component.html',
  styleUrls: ['../field/field.css', '../field/text-box.css', './select-input.component.css'],
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => SelectInputComponent), multi: true }],
  hostDirectives: [BoundControlDirective],
})
export class SelectInputComponent<Option extends SelectOption = SelectOption> extends SelectExtend<string> {
  private readonly bound = inject(BoundControlDirective);
  private readonly inputMask = inject(InputMaskService);
  private readonly life = inject(DestroyRef);

  readonly label = input<string>();
  readonly inputPlaceholder = input('');
  readonly inputIcon = input<string>();
  readonly inputMaxlength = input(2147483647, { transform: numberAttribute });
  /** What the text begins with before the user types. Some users type it again: it is taken out once. */
  readonly inputStart = input('');
  readonly inputClass = input('w-1/2');
  /** Its first match is taken out after every edit: the `reverse` patterns of `REGEX`. */
  readonly inputPattern = input<RegExp>();
  readonly inputType = input<Exclude<InputKind, 'search'>>('text');
  /** Taken out of what the form gets. It shows in what the form writes, not while the user types. */
  readonly mask = input('');
  /** Show the last four characters only. */
  readonly securityMask = input(false, { transform: booleanAttribute });
  /** Shuts the picker, not the text. */
  readonly disabled = input(false, { transform: booleanAttribute });
  readonly selectPlaceholder = input('');
  readonly selectHeader = input('');
  readonly selectOptions = input<readonly Option[]>([]);
  readonly selectValue = input<unknown>();
  readonly selectClass = input('w-1/2');
  readonly selectActionShow = input(false, { transform: booleanAttribute });
  readonly selectActionText = input('');
  readonly msgRequired = input<string>(FIELD_TEXTS.msgRequired);
  readonly msgMinlength = input<string>(FIELD_TEXTS.msgMinlength);
  readonly msgMaxlength = input<string>(FIELD_TEXTS.msgMaxlength);
  readonly msgPattern = input<string>(FIELD_TEXTS.msgPattern);
  readonly msgMinValue = input<string>();
  readonly msgMaxValue = input<string>();

  /** The sheet is about to open. */
  readonly clicked = output();
  readonly qnoSelectClose = output<true>();
  /** Another option than the one shown. */
  readonly qnoSelectOption = output<Option>();
  readonly qnoSelectAction = output<true>();
  readonly qnoInputChange = output<string>();
  readonly qnoInputBlur = output<string>();
  /** False when the text gains the focus, true when it loses it. */
  readonly qnoInputFocus = output<boolean>();

  protected readonly isOpen = signal(false);
  protected readonly isDisabled = signal(false);
  protected readonly inactiveFocus = signal(true);
  private readonly box = viewChild.required(TextBoxDirective);
  private opening?: ReturnType<typeof setTimeout>;
  private isTyping = false;
  protected value = '';
  /** The value without the word that the keyboard still holds. */
  protected beforeWord = '';

  private readonly itemValue = linkedSignal(() => this.selectValue());
  protected readonly itemLabel = computed(() => {
    const held = this.itemValue();
    return (held && this.selectOptions().find(({ value }) => value === held)?.label) || '';
  });
  protected readonly valueInput = linkedSignal(() => this.shownText());
  protected readonly refused = this.bound.refused;
  protected readonly errors = computed(() => {
    const errors = this.bound.errors();
    if (!this.inactiveFocus() || !this.refused()) return [];
    return fieldErrors(errors, {
      msgRequired: this.msgRequired(),
      msgMinlength: this.msgMinlength(),
      msgMaxlength: this.msgMaxlength(),
      msgPattern: this.msgPattern(),
      ...(!errors?.['pattern'] && { msgMinValue: this.msgMinValue(), msgMaxValue: this.msgMaxValue() }),
    });
  });

  constructor() {
    super();
    this.life.onDestroy(() => clearTimeout(this.opening));
  }

  /** The tap that follows takes the focus from the text and closes the keyboard. */
  protected onPress(): void {
    this.isTyping = document.activeElement instanceof HTMLInputElement;
  }

  protected onPresentModal(): void {
    if (this.isOpen()) return;
    this.isOpen.set(true);
    this.opening = setTimeout(() => void this.choose(), this.isTyping ? KEYBOARD_CLOSES_MS : 0);
  }

  private async choose(): Promise<void> {
    this.clicked.emit();
    const answer = await this.presentModal<Option>(SelectModalComponent, {
      header: this.selectHeader(),
      options: this.selectOptions(),
      value: this.itemValue(),
      selectActionShow: this.selectActionShow(),
      selectActionText: this.selectActionText(),
    });
    if (this.life.destroyed) return;
    this.isOpen.set(false);
    this.qnoSelectClose.emit(true);
    if (answer?.action === 'action') this.qnoSelectAction.emit(true);
    if (!answer?.item || answer.item.value === this.itemValue()) return;
    this.itemValue.set(answer.item.value);
    this.qnoSelectOption.emit(answer.item);
  }

  /**
   * The text box doesn't contain the hidden characters, so what the user has changed is applied to the held ones. They
   * can't see the cursor's position: without a selection, the change belongs to the end, and the cursor goes there. In a
   * word that the keyboard holds, the cursor can't be moved, so the change counts where it was made.
   */
  private unhide({ text, by }: TextEdit): string {
    if (!this.securityMask() || by === 'paste') return text;
    const isWord = by === 'word';
    const before = isWord ? this.beforeWord : this.value;
    const { start, removed, added } = findChange(hide(before), text);
    const isSelection = removed > 1 || (removed === 1 && added !== '');
    const from = isWord || isSelection ? start : before.length - removed;
    return before.slice(0, from) + added + before.slice(from + removed);
  }

  private withoutRepeat(text: string): string {
    const start = this.inputStart();
    const longest = this.inputMaxlength();
    if (!start || text.length <= longest) return text;
    return text.slice(text.startsWith(start + start) ? start.length : 0).slice(0, longest);
  }

  protected edit(typed: TextEdit): void {
    const isAmount = this.inputType() === 'currency';
    let text = this.withoutRepeat(this.unhide(typed).slice(0, typed.maxlength));
    const pattern = this.inputPattern();
    if (pattern) text = dropRefused(text, pattern, typed.by === 'word');
    if (typed.by === 'word') text = cutNew(this.value, text, this.inputMaxlength());
    if (isAmount) text = CurrencyMask.detectAmount(text.trim());

    this.value = this.mask() ? this.inputMask.removeMask(text) : isAmount ? text.replaceAll(',', '') : text;
    const shown = this.securityMask() ? hide(text) : text;
    this.box().rewrite(shown, isAmount, typed);
    this.valueInput.set(shown);

    this.tellForm(this.value);
    this.qnoInputChange.emit(this.value);
  }

  protected onInputBlur(): void {
    this.qnoInputBlur.emit(this.value);
    this.valueInput.set(this.mask() && !this.securityMask() ? this.value : this.shownText());
  }

  protected onInputFocus(inactive: boolean): void {
    this.inactiveFocus.set(inactive);
    if (inactive) this.bound.leave();
    this.qnoInputFocus.emit(inactive);
  }

  writeValue(written: string | number | null | undefined): void {
    this.value = written ? String(written) : '';
    this.valueInput.set(untracked(() => this.shownText()));
  }

  setDisabledState(disabled: boolean): void {
    this.isDisabled.set(disabled);
  }

  private shownText(): string {
    if (this.securityMask()) return hide(this.value);
    if (this.mask()) return this.inputMask.applyMask(this.value.trim(), this.mask());
    return this.inputType() === 'currency' ? CurrencyMask.showAmount(this.value) : this.value;
  }
}
