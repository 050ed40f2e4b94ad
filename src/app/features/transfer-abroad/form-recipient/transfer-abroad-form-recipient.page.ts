import { Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { AbroadData } from '../abroad-data';
import type { CountryOption, Recipient } from '../abroad-records';
import { FormStep } from '../form-step/form-step';
import { FormStepComponent } from '../form-step/form-step.component';
import { BankFieldsComponent } from './bank-fields.component';
import { createBankGroup } from './bank-group';

/** Asks for the beneficiary's bank, and for another bank if the money goes through one. */
@Component({
  selector: 'qno-transfer-abroad-form-recipient',
  imports: [BankFieldsComponent, CheckboxComponent, FormStepComponent, ReactiveFormsModule],
  template: `
    <qno-form-step heading="Datos del destino" [step]="step">
      <qno-bank-fields [group]="form.controls.bank" [countries]="countries()" />
      <qno-checkbox [formControl]="form.controls.intermediaryBankCheck" (qnoChange)="updateCheckbox($event)">
        Usar un banco intermediario
      </qno-checkbox>
      @if (intermediaryBankCheck()) {
        <div class="shown" role="group" aria-label="Banco intermediario">
          <qno-bank-fields intermediary [group]="form.controls.intermediary" [countries]="countries()" />
        </div>
      }
    </qno-form-step>
  `,
})
export class TransferAbroadFormRecipientPage {
  private readonly data = inject(AbroadData);

  protected readonly countries = signal<readonly CountryOption[]>([]);
  protected readonly intermediaryBankCheck = signal(false);
  /** A disabled group doesn't count for the rules of the form. */
  protected readonly form = new FormGroup({
    bank: createBankGroup(),
    intermediaryBankCheck: new FormControl(false, { nonNullable: true }),
    intermediary: createBankGroup(),
  });
  protected readonly step = new FormStep({
    form: this.form,
    fill: () => this.initData(),
    keep: (isValid) => this.data.keep({ recipientForm: this.read(), recipientFormValid: isValid }),
    trace: 'FRAUDE-TRANSFER-ABROAD-3',
  });
  private stored?: Recipient;

  private async initData(): Promise<boolean | undefined> {
    const {
      recipientForm,
      recipientFormValid,
      countries = [],
    } = await this.data.read('recipientForm', 'recipientFormValid', 'countries');
    this.countries.set(countries);
    this.stored = recipientForm;
    const { bankName: name, country, city, codeType, code, intermediaryBankCheck = false } = recipientForm ?? {};
    this.form.reset({ bank: { name, country, city, codeType, code }, intermediaryBankCheck });
    this.updateCheckbox(intermediaryBankCheck);
    return recipientFormValid;
  }

  protected updateCheckbox(isTicked: boolean): void {
    const { intermediary } = this.form.controls;
    this.intermediaryBankCheck.set(isTicked);
    if (!isTicked) return intermediary.disable();
    const { intermediaryBank, intermediaryCountry, intermediaryCity, intermediaryCodeType, intermediaryCode } =
      this.stored ?? {};
    intermediary.enable();
    intermediary.reset({
      name: intermediaryBank,
      country: intermediaryCountry,
      city: intermediaryCity,
      codeType: intermediaryCodeType,
      code: intermediaryCode,
    });
  }

  private read(): Recipient {
    const { bank, intermediaryBankCheck, intermediary } = this.form.getRawValue();
    const { name, ...others } = bank;
    return {
      bankName: name,
      ...others,
      intermediaryBankCheck,
      ...(intermediaryBankCheck && {
        intermediaryBank: intermediary.name,
        intermediaryCountry: intermediary.country,
        intermediaryCity: intermediary.city,
        intermediaryCodeType: intermediary.codeType,
        intermediaryCode: intermediary.code,
      }),
    };
  }
}
