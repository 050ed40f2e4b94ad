import { Component, input, numberAttribute } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { REGEX } from '@shared/tables/regex.constants';
import { InputComponent } from '@ui/input/input.component';

const LONGEST = 30;

/** The form control of a description. The bank takes only digits and letters without accents. */
export const createDescription = (maxlength = LONGEST): FormControl<string> =>
  new FormControl('', {
    nonNullable: true,
    validators: [Validators.maxLength(maxlength), Validators.pattern(REGEX.description.regular)],
  });

/** Field for what the user writes about an operation. */
@Component({
  selector: 'qno-description-field',
  imports: [InputComponent, ReactiveFormsModule],
  template: `
    <qno-input
      aria-label="Descripción"
      msgPattern="Solo puedes ingresar números y letras sin tildes"
      [formControl]="description()"
      [label]="label()"
      [maxlength]="maxlength()"
      [msgMaxlength]="'La descripción debe tener máximo ' + maxlength() + ' caracteres'"
      [keyboardPattern]="pattern"
    />
  `,
  host: { class: 'block' },
})
export class DescriptionFieldComponent {
  readonly description = input.required<FormControl<string>>();
  readonly label = input<string>();
  readonly maxlength = input(LONGEST, { transform: numberAttribute });

  protected readonly pattern = REGEX.description.reverse;
}
