import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import type { ApiAnswer } from '@bank/api-answer';
import type { CreditQuota, QuotaDetail } from '@bank/credit/credit';
import { EmailBoxService } from '@operations/receipt/email-box.service';
import { AccordionGroupComponent } from '@ui/accordion/accordion-group.component';
import { AccordionComponent } from '@ui/accordion/accordion.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { ConsultCreditShareQuotaComponent } from './consult-credit-share-quota.component';

/** All details of a credit's quota. */
@Component({
  selector: 'qno-credit-payment-quota-detail',
  imports: [
    AccordionComponent,
    AccordionGroupComponent,
    DetailRowComponent,
    DetailSectionComponent,
    FormatDatePipe,
    FullSheetComponent,
    MoneyPipe,
  ],
  templateUrl: './credit-payment-quota-detail.component.html',
  styleUrl: './credit-payment-quota-detail.component.css',
})
export class CreditPaymentQuotaDetailComponent {
  /** The quota from the schedule, and the bank's answer with its details. */
  readonly quota = input.required<CreditQuota>();
  readonly quotaDetail = input.required<ApiAnswer<QuotaDetail>>();
  readonly shareQuota = input(false, { transform: booleanAttribute });
  private readonly emailBoxes = inject(EmailBoxService);

  protected readonly detail = computed(() => this.quotaDetail().data);
  protected readonly money = computed(() => ({ currency: this.detail().quotaCurrency.symbol }));

  protected async shareDetailCuota(): Promise<void> {
    await this.emailBoxes.open(ConsultCreditShareQuotaComponent, 'Envío de detalle de cuota', {
      quota: this.quota(),
      quotaDetail: this.quotaDetail(),
    });
  }
}
