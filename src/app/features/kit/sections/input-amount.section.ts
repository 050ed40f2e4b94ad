import { Component } from '@angular/core';
import { FormControl, ReactiveFormsModule, Validators } from '@angular/forms';
import { InputComponent } from '@ui/input/input.component';

@Component({
  selector: 'qno-input-amount-section',
  imports: [InputComponent, ReactiveFormsModule],
  styles: ':host { display: grid; gap: 8px; }',
  template: `
    <qno-input
      [formControl]="transfer"
      type="currency"
      aria-label="Monto a transferir"
      prefixText="S/"
      placeholder="0.00"
      maxlength="20"
      appearance="borderless"
      textSize="text-amount"
      errorPosition="left"
      msgMinValue="Debes ingresar un monto a transferir"
    />
    <qno-input
      [formControl]="payment"
      type="currency"
      aria-label="Monto a pagar"
      prefixText="S/"
      placeholder="0.00"
      maxlength="20"
      appearance="line"
      textSize="text-heading-1"
      errorPosition="left"
      msgMaxValue="Monto superior a la cuota a pagar"
    />
    <qno-input
      [formControl]="draw"
      type="currency"
      label="Monto del crédito"
      prefixText="S/"
      placeholder="0.00"
      maxlength="12"
      textSize="text-heading-3"
    />
    <qno-input
      [formControl]="wanted"
      type="currency"
      aria-label="Quiero"
      prefixText="$"
      maxlength="15"
      appearance="borderless"
      bgTransparent
      ngClass="input-error"
      [showErrorMsgSpace]="false"
    />
    <qno-input [formControl]="quoted" type="currency" aria-label="Tengo" prefixText="S/" inputSkeleton />
  `,
})
export default class InputAmountSection {
  protected readonly transfer = new FormControl('', Validators.min(0.01));
  protected readonly payment = new FormControl(1234567.5, Validators.max(5000));
  protected readonly draw = new FormControl('');
  protected readonly wanted = new FormControl('100');
  protected readonly quoted = new FormControl('');
}
