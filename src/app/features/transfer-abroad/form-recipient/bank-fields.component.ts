import { booleanAttribute, Component, computed, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { REGEX } from '@shared/tables/regex.constants';
import type { SelectOption } from '@shared/tables/select-option';
import { controlValue } from '@ui/field/control-value';
import { InputComponent } from '@ui/input/input.component';
import { SelectInputComponent } from '@ui/select-input/select-input.component';
import type { CountryOption } from '../abroad-records';
import { clearPending } from '../form-step/clear-pending';
import { CountryCityComponent } from '../form-step/country-city.component';
import { TRANSFER_ABROAD_CODETYPES } from '../transfer-abroad.constants';
import { type BankGroup, codeRule } from './bank-group';

const { swift, aba } = TRANSFER_ABROAD_CODETYPES;
const SWIFTCODE = { label: swift.label, value: swift.value };
const ABACODE = { label: aba.label, value: aba.value };

/** Asks for a bank abroad. Only banks of some countries have an ABA code. */
@Component({
  selector: 'qno-bank-fields',
  imports: [CountryCityComponent, InputComponent, ReactiveFormsModule, SelectInputComponent],
  template: `
    @let form = group().controls;
    <qno-input
      label="Nombre del banco"
      maxlength="100"
      msgRequired="Debes ingresar el nombre del banco"
      [formControl]="form.name"
      [keyboardPattern]="text"
    />
    <qno-country-city
      [countries]="countries()"
      [country]="form.country"
      [city]="form.city"
      (changed)="onCountrySelect($event)"
    />
    <qno-select-input
      label="Tipo de código y código"
      selectPlaceholder="Tipo"
      inputPlaceholder="Código"
      [formControl]="form.code"
      [selectOptions]="codeTypes()"
      [selectValue]="value()?.codeType?.value"
      [inputMaxlength]="rule().maxLength"
      [inputPattern]="rule().patternReverse"
      [msgRequired]="rule().msgRequired"
      [msgMinlength]="rule().msgMinlength"
      (qnoSelectOption)="onCodeType($event)"
    />
  `,
})
export class BankFieldsComponent {
  readonly group = input.required<BankGroup>();
  readonly countries = input.required<readonly CountryOption[]>();
  /** Another country without ABA codes then also empties a SWIFT code. */
  readonly intermediary = input(false, { transform: booleanAttribute });

  protected readonly text = REGEX.alphanumericSpecialStrict.reverse;
  protected readonly value = controlValue(this.group);
  protected readonly rule = computed(() => codeRule(this.value()?.codeType) ?? swift);
  protected readonly codeTypes = computed(() =>
    this.hasAba(this.value()?.country?.value) ? [SWIFTCODE, ABACODE] : [SWIFTCODE],
  );

  protected onCountrySelect({ value }: CountryOption): void {
    if (this.hasAba(value)) return;
    const { codeType, code } = this.group().controls;
    const isAba = codeType.value?.value === aba.value;
    if (isAba) codeType.setValue(null);
    if (isAba || this.intermediary()) clearPending(code);
  }

  protected onCodeType(type: SelectOption): void {
    const { codeType, code } = this.group().controls;
    codeType.setValue(type as SelectOption<string>);
    clearPending(code);
  }

  private hasAba(country: string | undefined): boolean {
    return this.countries().some(({ value, object }) => value === country && object?.aba);
  }
}
