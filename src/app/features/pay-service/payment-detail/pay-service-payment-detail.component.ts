import { Component, computed, inject, input } from '@angular/core';
import { companyAccountTexts } from '@operations/accounts/account-name';
import { AccordionGroupComponent } from '@ui/accordion/accordion-group.component';
import { AccordionComponent } from '@ui/accordion/accordion.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import type { BillPayment } from '../bill-data';
import { amountsOf, hasBills, totalsOf } from '../debt';

/** All details of a payment before it is sent. */
@Component({
  selector: 'qno-pay-service-payment-detail',
  imports: [
    AccordionComponent,
    AccordionGroupComponent,
    DetailRowComponent,
    DetailSectionComponent,
    FormatDatePipe,
    FullSheetComponent,
    MoneyPipe,
  ],
  templateUrl: './pay-service-payment-detail.component.html',
})
export class PayServicePaymentDetailComponent {
  private readonly money = inject(MoneyPipe);

  readonly payment = input.required<BillPayment>();

  protected readonly payments = computed(() => this.payment().payments.filter(({ selected }) => selected));
  protected readonly amounts = computed(() =>
    amountsOf(totalsOf(this.payments())).map(({ amount, symbol }) =>
      this.money.transform(amount, { currency: symbol }),
    ),
  );
  protected readonly validateMaster = computed(() => hasBills(this.payments()));
  protected readonly account = computed(() => companyAccountTexts(this.payment().account));
}
