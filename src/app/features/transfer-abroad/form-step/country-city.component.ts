import { Component, computed, input, output } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { controlValue } from '@ui/field/control-value';
import { SelectInputComponent } from '@ui/select-input/select-input.component';
import type { Beneficiary, CountryOption } from '../abroad-records';
import { TRANSFER_ABROAD_CITY } from '../transfer-abroad.constants';
import { clearPending } from './clear-pending';

/** Asks for a country and a city. Another country empties the city. */
@Component({
  selector: 'qno-country-city',
  imports: [ReactiveFormsModule, SelectInputComponent],
  template: `
    <qno-select-input
      label="País y ciudad"
      selectHeader="Selecciona el país"
      selectPlaceholder="Selecciona"
      inputPlaceholder="Ciudad"
      [formControl]="city()"
      [selectOptions]="countries()"
      [selectValue]="chosen()"
      [inputMaxlength]="rule.maxLength"
      [inputPattern]="rule.patternReverse"
      [msgRequired]="rule.msgRequired"
      (qnoSelectOption)="onCountrySelect($event)"
    />
  `,
})
export class CountryCityComponent {
  readonly countries = input.required<readonly CountryOption[]>();
  readonly country = input.required<FormControl<Beneficiary['country']>>();
  readonly city = input.required<FormControl<string>>();
  readonly changed = output<CountryOption>();

  protected readonly rule = TRANSFER_ABROAD_CITY;
  private readonly value = controlValue(this.country);
  protected readonly chosen = computed(() => this.value()?.value);

  protected onCountrySelect(country: CountryOption): void {
    this.country().setValue(country);
    clearPending(this.city());
    this.changed.emit(country);
  }
}
