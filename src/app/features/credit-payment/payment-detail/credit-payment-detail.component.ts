import { booleanAttribute, Component, computed, input } from '@angular/core';
import { accountLines } from '@operations/accounts/account-lines';
import { AccordionGroupComponent } from '@ui/accordion/accordion-group.component';
import { AccordionComponent } from '@ui/accordion/accordion.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import type { ChosenPayment } from '../confirmation/credit-payment-request';

/** All details of a credit payment, before and after it is sent. */
@Component({
  selector: 'qno-credit-payment-detail',
  imports: [
    AccordionComponent,
    AccordionGroupComponent,
    DetailRowComponent,
    DetailSectionComponent,
    FormatDatePipe,
    FullSheetComponent,
    MoneyPipe,
  ],
  templateUrl: './credit-payment-detail.component.html',
})
export class CreditPaymentDetailComponent {
  readonly payload = input.required<ChosenPayment>();
  /** Data of the receipt. The sheet then also shows when the request was sent. */
  readonly constancy = input(false, { transform: booleanAttribute });
  readonly operationNumber = input('');
  readonly operationDateTime = input('');

  protected readonly credit = computed(() => this.payload().creditDetail?.data);
  protected readonly symbol = computed(() => this.credit()?.creditCurrency?.symbol);
  protected readonly account = computed(() => accountLines(this.payload().chargeAccount));
}
