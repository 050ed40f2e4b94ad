import { Component, inject, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { CheckboxComponent } from '@ui/checkbox/checkbox.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';

/** The consents to a first web password: the terms, which the bank requires, and other uses of the user's data. */
@Component({
  selector: 'qno-consents',
  imports: [CheckboxComponent, ReactiveFormsModule],
  template: `
    <qno-checkbox customClass="items-start" [formControl]="termsAndPolicies()">
      He leído y acepto los
      <button type="button" class="text-link" (click)="showAlertTermsAndCondition()">Términos y Condiciones</button> y
      la <button type="button" class="text-link" (click)="showAlertPolicyAndPrivacy()">Política de privacidad.</button>
    </qno-checkbox>
    <qno-checkbox customClass="items-start" [bottomSpacing]="false" [formControl]="authorizedData()">
      Autorizo el uso de mis datos personales para <b>finalidades opcionales</b> previstas en la Política de Privacidad.
    </qno-checkbox>
  `,
  styles: ':host { display: block; }',
})
export class ConsentsComponent {
  private readonly sheets = inject(FullSheetService);

  readonly termsAndPolicies = input.required<FormControl<boolean | null>>();
  readonly authorizedData = input.required<FormControl<boolean | null>>();

  protected async showAlertTermsAndCondition(): Promise<void> {
    const component = import('@features/legal/terms-conditions-modal.component').then(
      (code) => code.TermsConditionModalComponent,
    );
    await this.sheets.open(component, 'Términos y Condiciones');
  }

  protected async showAlertPolicyAndPrivacy(): Promise<void> {
    const component = import('@features/legal/policy-privacy-modal.component').then(
      (code) => code.PolicyPrivacyModalComponent,
    );
    await this.sheets.open(component, 'Política de privacidad');
  }
}
