import { Component, computed, inject, input } from '@angular/core';
import type { CreditDetail, CreditQuota } from '@bank/credit/credit';
import { CreditPaymentService } from '@bank/credit/credit-payment.service';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import { CREDITS_STATES } from '../credits.constants';
import { QuotaDetailService } from '../quota-detail/quota-detail.service';

/** One quota in a credit's schedule. */
@Component({
  selector: 'qno-consult-credit-list',
  imports: [FormatDatePipe, MoneyPipe, OrDashPipe],
  template: `
    <div>
      <b>{{ quota().quotaAmount | money: { currency: creditDetail().creditCurrency.symbol } }}</b>
      <p>N° Cuota: {{ quota().number | orDash }}</p>
      <p [class.overdue]="quotaIsOverdue()">
        {{ quotaIsCanceled() ? 'Cancelada' : 'Vence' }}: {{ quota().dueDate | formatDate: 'DD/MM/YYYY' }}
      </p>
    </div>
    <button
      type="button"
      class="link-button"
      attr.aria-label="Ver detalle de la cuota {{ quota().number }}"
      (click)="getQuotaDetail()"
    >
      Ver detalle
    </button>
  `,
  styleUrl: './consult-credit-list.component.css',
  host: { '[class.canceled]': 'quotaIsCanceled()' },
})
export class ConsultCreditListComponent {
  readonly quota = input.required<CreditQuota>();
  readonly creditDetail = input.required<CreditDetail>();
  private readonly credits = inject(CreditPaymentService);
  private readonly quotaDetail = inject(QuotaDetailService);

  protected readonly quotaIsOverdue = computed(() => this.quota().quotaStatus === CREDITS_STATES.overdue);
  protected readonly quotaIsCanceled = computed(() => this.quota().quotaStatus === CREDITS_STATES.canceled);

  protected async getQuotaDetail(): Promise<void> {
    await this.quotaDetail.open(this.quota(), {
      creditNumber: this.creditDetail().creditNumber,
      ask: (request) => this.credits.quotaConsultDetail(request),
      shareQuota: true,
    });
  }
}
