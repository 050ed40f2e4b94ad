import {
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
import { IonModal } from '@ionic/angular/ion-modal';
import { BoundControlDirective } from '@ui/field/bound-control.directive';
import { FieldErrorComponent } from '@ui/field/field-error.component';
import { FIELD_TEXTS, fieldErrors } from '@ui/field/field-errors';
import { FormField } from '@ui/field/form-field';
import { InputKeyboardModalComponent } from './input-keyboard-modal.component';
import { type KeypadKey, KEYS_DEF } from './keypad-key';

/** Four rows of keys and the space below them, in pixels. */
const SHEET_HEIGHT = 271;

export interface KeypadAction {
  readonly data?: unknown;
  /** "refresh" when the user wants another layout, else how the sheet was closed. */
  readonly role?: string;
}

/**
 * A password field with the bank's own keypad instead of the phone's keyboard. The form gets the codes of the pressed
 * keys, which only the bank can read.
 */
@Component({
  selector: 'qno-input-keyboard',
  imports: [FieldErrorComponent, InputKeyboardModalComponent, IonModal],
  templateUrl: './input-keyboard.component.html',
  styleUrls: ['../field/field.css', './input-keyboard.component.css'],
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => InputKeyboardComponent), multi: true }],
  hostDirectives: [BoundControlDirective],
})
export class InputKeyboardComponent extends FormField<readonly KeypadKey[]> {
  private static made = 0;
  protected readonly bound = inject(BoundControlDirective);

  readonly label = input<string>();
  readonly placeholder = input('');
  /** The sheet closes by itself after this many keys. */
  readonly maxlength = input(2147483647, { transform: numberAttribute });
  readonly errorPosition = input<'left' | 'center' | 'right'>('right');
  readonly msgRequired = input<string>(FIELD_TEXTS.msgRequired);
  readonly msgMinlength = input<string>(FIELD_TEXTS.msgMinlength);
  readonly msgMaxlength = input<string>(FIELD_TEXTS.msgMaxlength);
  /** The layout: exactly ten keys, in the order in which they are shown. */
  readonly keys = input<readonly KeypadKey[]>();

  readonly qnoAction = output<KeypadAction>();

  protected readonly id = `qno-input-keyboard-${++InputKeyboardComponent.made}`;
  protected readonly value = signal<readonly KeypadKey[]>([]);
  protected readonly disabled = signal(false);
  protected readonly showModal = signal(false);
  /** Height of the sheet, as a share of the window. */
  protected readonly height = signal(0.5);
  private readonly modal = viewChild.required(IonModal);

  protected readonly layout = computed(() => {
    const keys = this.keys();
    return keys?.length === KEYS_DEF.length ? keys : KEYS_DEF;
  });
  protected readonly errors = computed(() => {
    if (this.showModal() || !this.bound.refused()) return [];
    return fieldErrors(this.bound.errors(), {
      msgRequired: this.msgRequired(),
      msgMinlength: this.msgMinlength(),
      msgMaxlength: this.msgMaxlength(),
    });
  });
  protected readonly name = computed(() => {
    const pressed = this.value().length;
    return [this.label() ?? this.placeholder(), pressed && `teclas pulsadas: ${pressed}`].filter(Boolean).join(', ');
  });

  protected onPresentModal(): void {
    this.height.set(Math.min(1, SHEET_HEIGHT / innerHeight));
    this.showModal.set(true);
  }

  protected onSelected(key: KeypadKey): void {
    if (!key.key) return;
    const room = this.maxlength() - this.value().length;
    if (room > 0) this.report([...this.value(), key]);
    if (room <= 1) void this.modal().dismiss(null, 'complete');
  }

  protected onRefresh(): void {
    this.report([]);
    this.qnoAction.emit({ data: null, role: 'refresh' });
  }

  protected report(value: readonly KeypadKey[]): void {
    this.value.set(value);
    this.tellForm(value);
  }

  protected onClosed({ data, role }: KeypadAction): void {
    this.showModal.set(false);
    this.bound.leave();
    this.qnoAction.emit({ data, role });
  }

  writeValue(value: readonly KeypadKey[] | '' | null): void {
    this.value.set(value || []);
  }

  setDisabledState(disabled: boolean): void {
    this.disabled.set(disabled);
  }
}
