import { Component, forwardRef, input, output, signal } from '@angular/core';
import { NG_VALUE_ACCESSOR } from '@angular/forms';
import { FormField } from '@ui/field/form-field';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { CREDITS_STATES } from '../credits.constants';

/** Data of a credit for the list. */
export interface CreditOption {
  readonly creditNumber?: string;
  readonly creditProduct?: string;
  readonly amountCapital?: number;
  readonly creditBalance?: number;
  readonly creditCurrency: { readonly symbol?: string };
  readonly nextCreditDate?: string;
  readonly creditSituation?: string;
}

let count = 0;

/**
 * A card for each credit, to choose one. The form gets the credit's number, `qnoSelected` the whole record. A credit
 * without its number can't be chosen.
 */
@Component({
  selector: 'qno-credit-radio-button',
  imports: [FormatDatePipe, MoneyPipe, OrDashPipe],
  templateUrl: './credit-radio-button.component.html',
  styleUrl: '../../../ui/radio-card/radio-card.css',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => CreditRadioButtonComponent), multi: true }],
  host: { role: 'radiogroup' },
})
export class CreditRadioButtonComponent<Credit extends CreditOption> extends FormField<string> {
  readonly options = input<readonly Credit[]>([]);
  readonly qnoSelected = output<Credit>();

  protected readonly name = `credit-${count++}`;
  protected readonly value = signal('');

  protected selectOption(credit: Credit): void {
    const { creditNumber = '' } = credit;
    this.value.set(creditNumber);
    this.tellForm(creditNumber);
    this.qnoSelected.emit(credit);
  }

  protected creditIsDefeated({ creditSituation }: Credit): boolean {
    return creditSituation === CREDITS_STATES.overdue;
  }

  writeValue(value: string | null): void {
    this.value.set(value ?? '');
  }
}
