import { Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { REGEX } from '@shared/tables/regex.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { InputComponent } from '@ui/input/input.component';
import { AbroadData } from '../abroad-data';
import type { Beneficiary, CountryOption } from '../abroad-records';
import { CountryCityComponent } from '../form-step/country-city.component';
import { FormStep } from '../form-step/form-step';
import { FormStepComponent } from '../form-step/form-step.component';
import { TRANSFER_ABROAD_CITY } from '../transfer-abroad.constants';

const { required, maxLength, pattern } = Validators;
const text = (length: number, characters: RegExp) =>
  new FormControl('', { nonNullable: true, validators: [required, maxLength(length), pattern(characters)] });

/** Asks who gets the money, and for the account. */
@Component({
  selector: 'qno-transfer-abroad-form-beneficiary',
  imports: [CardMessageComponent, CountryCityComponent, FormStepComponent, InputComponent, ReactiveFormsModule],
  template: `
    <qno-form-step heading="Datos del beneficiario" [step]="step">
      <qno-input
        label="Nombre o razón social"
        maxlength="70"
        msgRequired="Debes ingresar un nombre o razón social"
        [formControl]="form.controls.name"
        [keyboardPattern]="text"
      />
      <qno-input
        label="Dirección"
        maxlength="150"
        msgRequired="Debes ingresar una dirección"
        [formControl]="form.controls.address"
        [keyboardPattern]="text"
      />
      <qno-input
        label="Cuenta de abono"
        maxlength="39"
        msgRequired="Debes ingresar una cuenta de abono"
        [formControl]="form.controls.account"
        [keyboardPattern]="lettersAndDigits"
      />
      <qno-card-message class="mb-5">
        <p><b>IBAN:</b> Colocarlo si la transferencia va a Europa y Emiratos Árabes (15 - 34 dígitos).</p>
        <p><b>CLABE:</b> Colocarlo si la transferencia va a México (18 dígitos).</p>
      </qno-card-message>
      <qno-country-city [countries]="countries()" [country]="form.controls.country" [city]="form.controls.city" />
    </qno-form-step>
  `,
})
export class TransferAbroadFormBeneficiaryPage {
  private readonly data = inject(AbroadData);

  protected readonly countries = signal<readonly CountryOption[]>([]);
  protected readonly form = new FormGroup({
    name: text(70, REGEX.alphanumericSpecialStrict.regular),
    address: text(150, REGEX.alphanumericSpecialStrict.regular),
    account: text(39, REGEX.alphanumericStrict.regular),
    country: new FormControl<Beneficiary['country']>(null, required),
    city: text(TRANSFER_ABROAD_CITY.maxLength, TRANSFER_ABROAD_CITY.pattern),
  });
  protected readonly step = new FormStep({
    form: this.form,
    fill: () => this.initData(),
    keep: (isValid) => this.data.keep({ beneficiaryForm: this.form.getRawValue(), beneficiaryFormValid: isValid }),
    trace: 'FRAUDE-TRANSFER-ABROAD-2',
  });
  protected readonly text = REGEX.alphanumericSpecialStrict.reverse;
  protected readonly lettersAndDigits = REGEX.alphanumericStrict.reverse;

  private async initData(): Promise<boolean | undefined> {
    const {
      beneficiaryForm,
      beneficiaryFormValid,
      countries = [],
    } = await this.data.read('beneficiaryForm', 'beneficiaryFormValid', 'countries');
    this.countries.set(countries);
    this.form.reset(beneficiaryForm);
    return beneficiaryFormValid;
  }
}
