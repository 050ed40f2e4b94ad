import { Component, computed, effect, inject, output, viewChild } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { DescriptionFieldComponent } from '@operations/description/description-field.component';
import { CURRENCY } from '@shared/tables/currency.constants';
import { ButtonGroupItemComponent } from '@ui/button-group/button-group-item.component';
import { ButtonGroupComponent } from '@ui/button-group/button-group.component';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { InputComponent } from '@ui/input/input.component';
import { AmountStepService } from './amount-step.service';
import { ExchangeLinesComponent } from './exchange-lines.component';
import { TransferPriceService } from './transfer-price.service';

/** Fields for amount, currency and description. Content of the page appears right below the amount. */
@Component({
  selector: 'qno-amount-fields',
  imports: [
    ButtonGroupComponent,
    ButtonGroupItemComponent,
    CardMessageComponent,
    DescriptionFieldComponent,
    ExchangeLinesComponent,
    InputComponent,
    ReactiveFormsModule,
  ],
  templateUrl: './amount-fields.component.html',
  styleUrl: './amount-fields.component.css',
})
export class AmountFieldsComponent {
  protected readonly step = inject(AmountStepService);
  protected readonly price = inject(TransferPriceService);

  /** Whether the amount field has the focus. */
  readonly editing = output<boolean>();

  /** For transfers to another bank the next page asks for the description. */
  protected readonly isOtherBank = computed(() => this.price.transfer()?.kind === 'OTHER');
  protected readonly currencies = [CURRENCY.pen, CURRENCY.usd];
  protected readonly currencyControl = new FormControl('', { nonNullable: true });
  private readonly group = viewChild.required(ButtonGroupComponent);

  constructor() {
    // The currency also changes when the user chooses an account.
    effect(() => {
      this.currencyControl.setValue(this.step.currency());
      this.group().buttonSelected();
    });
  }

  /** Repeats no failed request: the dialog about it takes the focus too, and would lead to the next one. */
  protected onFocus(hasLeft: boolean): void {
    if (hasLeft) this.step.settleTyped();
    this.editing.emit(!hasLeft);
  }
}
