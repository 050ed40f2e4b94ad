import {
  booleanAttribute,
  Component,
  effect,
  forwardRef,
  input,
  linkedSignal,
  output,
  signal,
  untracked,
} from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { SelectOption } from '@shared/tables/select-option';
import { FieldLabelComponent } from '@ui/field/field-label.component';
import { identifierOf, shownName } from './option-text';
import { SelectCheckModalComponent } from './select-check-modal.component';
import { SelectExtend } from './select-extend';
import { SelectModalComponent } from './select-modal.component';

/**
 * What the form gets: the option's value ("radio"), the account number of its record ("form"), or the values of several
 * options ("check").
 */
type SelectType = 'radio' | 'form' | 'check';
type Choice<Option, Type> = [Type] extends ['radio' | 'form'] ? Option : readonly Option[];

const ONE_ACCOUNT = 'Cuenta seleccionada';

const isList = <Option>(data: Option | readonly Option[]): data is readonly Option[] => Array.isArray(data);

/** Two lists are equal when they contain the same accounts. */
const isSame = (one: unknown, other: unknown): boolean =>
  one === other ||
  (isList(one) && isList(other) && one.length === other.length && one.every((id, i) => id === other[i]));

/** A field to choose from a list of companies, accounts or anything else. */
@Component({
  selector: 'qno-select',
  imports: [FieldLabelComponent, IonIcon],
  templateUrl: './select.component.html',
  styleUrls: ['../field/field.css', './select.component.css'],
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => SelectComponent), multi: true }],
})
export class SelectComponent<
  Option extends SelectOption = SelectOption,
  Type extends SelectType = SelectType,
> extends SelectExtend<unknown> {
  readonly label = input<string>();
  readonly required = input(false, { transform: booleanAttribute });
  readonly placeholder = input('');
  /** Makes the field grey and unusable. Disabling the form control does neither. */
  readonly disabled = input(false, { transform: booleanAttribute });
  /** Chooses an option by itself if the user can choose no other. */
  readonly isDefaultTextAction = input(true);
  readonly isAlignCenter = input(false, { transform: booleanAttribute });
  readonly type = input<Type>();
  /** Title of the sheet. */
  readonly header = input('');
  /** Text below the chosen option, such as the balance of an account. */
  readonly note = input('');
  /** Text instead of the arrow, such as "Elegir" or "Cambiar". */
  readonly actionText = input('');
  readonly checkboxAll = input(false, { transform: booleanAttribute });
  readonly options = input<readonly Option[]>([]);

  /** Emits each choice, also the same one again, after the form has its value. */
  readonly qnoSelectOption = output<Choice<Option, Type>>();

  protected readonly isOpen = signal(false);
  protected readonly action = linkedSignal(() => this.actionText());
  private readonly itemValue = signal<unknown>('');
  /** When the value isn't among new options, the field shows the placeholder. The form keeps the value. */
  protected readonly itemLabel = linkedSignal(() => this.findText(untracked(this.itemValue)));

  constructor() {
    super();
    effect((onCleanup) => {
      const [option, ...others] = this.options().filter(({ disabled }) => !disabled);
      if (!option || others.length || !untracked(this.isDefaultTextAction)) return;
      const turn = setTimeout(() => this.takeOnly(option));
      onCleanup(() => clearTimeout(turn));
    });
  }

  protected async onPresentModal(): Promise<void> {
    if (this.isOpen()) return;
    this.isOpen.set(true);
    const header = this.header();
    const options = this.options();
    const answer =
      this.type() === 'check'
        ? await this.presentModal<readonly Option[]>(SelectCheckModalComponent, {
            header,
            options,
            checkboxAll: this.checkboxAll(),
          })
        : await this.presentModal<Option>(SelectModalComponent, { header, options, value: this.itemValue() });
    this.isOpen.set(false);
    if (answer?.action === 'selected' && answer.item) this.selectOption(answer.item);
  }

  /** Chooses an option as if the user had confirmed it. For "check" it takes a list. */
  selectOption(data: Option | readonly Option[]): void {
    const value = this.formValueOf(data);
    this.itemValue.set(value);
    this.itemLabel.set(this.textOf(data));
    this.tellForm(value);
    this.qnoSelectOption.emit(data as Choice<Option, Type>);
  }

  /** Reported like a choice of the user, because pages then load the accounts of the company. */
  private takeOnly(option: Option): void {
    if (this.action()) this.action.set('Cambiar');
    const asChoice = (only: Option) => (this.type() === 'check' ? [only] : only);
    const choice = asChoice(option);
    if (!isSame(this.formValueOf(choice), this.itemValue())) return this.selectOption(choice);
    this.itemLabel.set(this.textOf(choice));
    this.qnoSelectOption.emit(asChoice({ ...option, restored: true }) as Choice<Option, Type>);
  }

  private formValueOf(data: Option | readonly Option[]): unknown {
    if (isList(data)) return data.map(({ value }) => value);
    return this.type() === 'form' ? identifierOf({ ...data, value: undefined }) : data.value;
  }

  private textOf(data: Option | readonly Option[]): string {
    if (isList(data)) return data.length > 1 ? 'Cuentas seleccionadas' : ONE_ACCOUNT;
    return shownName(data);
  }

  private findText(value: unknown): string {
    const option = this.options().find((each) => each.value === value);
    return option ? shownName(option) : '';
  }

  writeValue(value: unknown): void {
    const held = isList(value) && !value.length ? '' : value || '';
    this.itemValue.set(held);
    this.itemLabel.set(held && this.type() === 'check' ? ONE_ACCOUNT : this.findText(held));
  }
}
