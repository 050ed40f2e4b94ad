import { Component, signal } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { DOCUMENT_TYPE } from '@shared/tables/document-type.constants';
import { SelectInputComponent } from '@ui/select-input/select-input.component';

const { dni, cex, pex, vkt } = DOCUMENT_TYPE;

@Component({
  selector: 'qno-select-text-section',
  imports: [ReactiveFormsModule, SelectInputComponent],
  styles: ':host { display: grid; gap: 8px; }',
  template: `
    <qno-select-input
      [formControl]="number"
      label="Documento de identidad"
      selectClass="w-1/3"
      selectHeader="Selecciona una opción"
      [selectOptions]="documents"
      [selectValue]="document().value"
      inputClass="w-2/3"
      [inputType]="document().type"
      [inputPlaceholder]="document().placeholder"
      [inputMaxlength]="document().maxLength"
      [inputPattern]="document().patternReverse"
      [mask]="document().mask"
      securityMask
      [msgRequired]="document().msgRequired"
      (qnoSelectOption)="document.set($event)"
    />
    <output>{{ number.value }}</output>
    <qno-select-input
      [formControl]="amount"
      selectHeader="Selecciona la moneda"
      selectPlaceholder="Moneda"
      [selectOptions]="currencies"
      inputType="currency"
      inputPlaceholder="Monto"
      inputMaxlength="17"
    />
    <qno-select-input
      [formControl]="city"
      selectHeader="Selecciona el país"
      selectPlaceholder="Selecciona"
      [selectOptions]="countries"
      selectValue="BO"
      inputPlaceholder="Ciudad"
    />
  `,
})
export default class SelectTextSection {
  protected readonly documents = [dni, cex, pex, vkt];
  protected readonly document = signal<(typeof this.documents)[number]>(dni);
  protected readonly currencies = [
    { label: 'Soles', value: 'PEN' },
    { label: 'Dólares', value: 'USD' },
  ];
  protected readonly countries = [
    { label: 'Bolivia, Estado Plurinacional de', value: 'BO' },
    { label: 'Chile', value: 'CL' },
  ];
  protected readonly number = new FormControl('', Validators.required);
  protected readonly amount = new FormControl('12345678.5');
  protected readonly city = new FormControl('');
}
