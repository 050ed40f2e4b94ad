/*
 * Holds the amount of one debt in its own small form and emits each typed value as a number. The
 * debt flows in once, at the start, to set the limits and the first value. From then on the parent
 * learns of changes through amountChange, and can raise checks to bring up the validation
 * messages.
 */
import { Component, effect, input, type OnInit, output } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { FormHelper } from '@shared/helpers/form.helper';
import { REGEX } from '@shared/tables/regex.constants';
import { InputComponent } from '@ui/input/input.component';
import { type Debt, limitOf } from '../../debt';

const MAX_LENGTH = 20;

/** Field for the amount of a debt. */
@Component({
  selector: 'qno-debt-amount',
  imports: [InputComponent, ReactiveFormsModule],
  template: `
    <qno-input
      type="currency"
      appearance="line"
      textSize="text-heading-1"
      errorPosition="left"
      placeholder="0.00"
      msgRequired="Debes ingresar un monto a pagar"
      msgMinValue="Debes ingresar un monto a pagar"
      msgMaxValue="Monto superior a la cuota a pagar"
      [label]="label()"
      [aria-label]="'Monto en ' + (debt().currency.code === 'PEN' ? 'soles' : 'dólares')"
      [maxlength]="maxLength"
      [prefixText]="debt().currency.symbol"
      [formControl]="control"
      (qnoChange)="amountChange.emit(parseFloat($event))"
    />
  `,
})
export class DebtAmountComponent implements OnInit {
  readonly debt = input.required<Debt>();
  readonly label = input<string>();
  /** Each new value makes the field show that the amount is missing. */
  readonly checks = input(0);
  /** NaN while the field is empty. */
  readonly amountChange = output<number>();

  protected readonly maxLength = MAX_LENGTH;
  /**
   * A template can't reach globals, so the function is offered as a member. It turns an empty text
   * into NaN.
   */
  protected readonly parseFloat = Number.parseFloat;
  private readonly form = new FormGroup({ amount: new FormControl<string | number>('', { nonNullable: true }) });
  protected readonly control = this.form.controls.amount;

  constructor() {
    effect(() => {
      // The starting value 0 is falsy, so no message appears before the first request.
      if (this.checks()) FormHelper.validateAllFormFields(this.form);
    });
  }

  /** Set only once. After that, the debt gets its amount from this field. */
  ngOnInit(): void {
    const debt = this.debt();
    // Added here and not in the constructor, because the upper limit depends on the debt and a
    // required input has no value there yet.
    this.control.addValidators([
      Validators.required,
      Validators.min(0.01),
      Validators.max(limitOf(debt)),
      Validators.maxLength(MAX_LENGTH),
      Validators.pattern(REGEX.numericC.regular),
    ]);
    // Must follow addValidators, which doesn't validate by itself, while reset() does. An amount
    // of 0 or NaN becomes an empty text, so the placeholder shows.
    this.control.reset(debt.payableAmount || '');
  }
}
