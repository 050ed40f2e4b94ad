import { Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { type CompanyOption, EconomicGroupService } from '@operations/accounts/economic-group.service';
import { CompanyData } from '@session/company-data';
import { FormHelper } from '@shared/helpers/form.helper';
import { REGEX } from '@shared/tables/regex.constants';
import { InputComponent } from '@ui/input/input.component';
import { SelectComponent } from '@ui/select/select.component';
import { AbroadData } from '../abroad-data';
import { FormStep } from '../form-step/form-step';
import { FormStepComponent } from '../form-step/form-step.component';

const { required, maxLength, pattern } = Validators;

/** Asks for the company that sends the money, and how the bank abroad can reach it. */
@Component({
  selector: 'qno-transfer-abroad-form-company',
  imports: [FormStepComponent, InputComponent, ReactiveFormsModule, SelectComponent],
  template: `
    <qno-form-step heading="Datos de tu empresa" [step]="step">
      @if (economicGroups().length) {
        <qno-select
          class="mb-5 block"
          header="Selecciona una empresa"
          placeholder="Selecciona una empresa"
          actionText="Cambiar"
          [formControl]="form.controls.company"
          [options]="economicGroups()"
        />
      }
      <qno-input
        label="Dirección"
        maxlength="150"
        msgRequired="Debes ingresar una dirección"
        [formControl]="form.controls.address"
        [keyboardPattern]="text"
      />
      <qno-input type="email" label="Correo electrónico" maxlength="50" [formControl]="form.controls.email" />
      <qno-input
        label="Celular (opcional)"
        maxlength="45"
        [formControl]="form.controls.cellphone"
        [keyboardPattern]="cellphone"
      />
    </qno-form-step>
  `,
})
export class TransferAbroadFormCompanyPage {
  private readonly economicGroup = inject(EconomicGroupService);
  private readonly company = inject(CompanyData);
  private readonly data = inject(AbroadData);

  protected readonly economicGroups = signal<readonly CompanyOption[]>([]);
  protected readonly form = new FormGroup({
    company: new FormControl('', { nonNullable: true }),
    address: new FormControl('', {
      nonNullable: true,
      validators: [required, maxLength(150), pattern(REGEX.alphanumericSpecialStrict.regular)],
    }),
    email: new FormControl('', {
      nonNullable: true,
      validators: [required, FormHelper.emailValidator(), maxLength(50)],
    }),
    cellphone: new FormControl('', {
      nonNullable: true,
      validators: [maxLength(45), pattern(REGEX.cellphone.regular)],
    }),
  });
  protected readonly step = new FormStep({
    form: this.form,
    fill: () => this.initData(),
    keep: (isValid) => this.data.keep({ companyForm: this.form.getRawValue(), companyFormValid: isValid }),
    trace: 'FRAUDE-TRANSFER-ABROAD-1',
  });
  protected readonly text = REGEX.alphanumericSpecialStrict.reverse;
  protected readonly cellphone = REGEX.cellphone.reverse;

  private async initData(): Promise<boolean | undefined> {
    const { companyForm, companyFormValid } = await this.data.read('companyForm', 'companyFormValid');
    const { selected } = await this.company.read('selected');
    this.economicGroups.set(await this.economicGroup.loadEconomicGroups());
    this.form.reset(companyForm ?? { company: this.economicGroups().length ? selected : '' });
    return companyFormValid;
  }
}
