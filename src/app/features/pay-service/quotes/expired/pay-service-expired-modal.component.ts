import { Component, ElementRef, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import type { PayableCompany } from '@bank/payment/payable-service';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FullSheetService, TALL_SHEET } from '@ui/dialogs/full-sheet.service';
import { HeaderComponent } from '@ui/header/header.component';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';
import type { Debt } from '../../debt';
import { PayServiceQuoteDetailComponent } from '../quote-detail/pay-service-quote-detail.component';

/** Lists overdue debts that can't be paid in the app. */
@Component({
  selector: 'qno-pay-service-expired-modal',
  imports: [CardMessageComponent, FormatDatePipe, HeaderComponent, IonContent, MoneyPipe, OrDashPipe],
  template: `
    <qno-header title="Cuotas Vencidas" showActionLeft borderBottom (qnoActionLeft)="closeModal()" />
    <ion-content>
      <div class="sheet">
        <qno-card-message type="warning" src="assets/icon/caveat.svg">
          El pago de las cuotas vencidas solo puedes pagarlas comunicándote con
          <b>{{ company()?.companyServiceName | orDash }}</b>.
        </qno-card-message>
        @for (debt of payments(); track debt.feeId) {
          <div class="quota">
            <p>
              <b>{{ debt.total | money: { currency: debt.currency.symbol } }}</b>
              <span>Vencida: {{ debt.expirationDate | formatDate: 'DD/MM/YYYY' }}</span>
            </p>
            <button
              type="button"
              attr.aria-label="Ver detalle de la cuota {{ debt.orderNumber }}"
              (click)="goPaymentDetail(debt)"
            >
              Ver detalle
            </button>
          </div>
        }
      </div>
    </ion-content>
  `,
  styles: `
    .sheet {
      display: grid;
      gap: 12px;
      padding: 16px var(--qno-edge) 24px;
    }

    .quota {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      gap: 0 12px;
      padding: 12px 16px;
      border: 1px solid var(--qno-line);
      border-radius: var(--qno-corner-card);
      background: var(--qno-ground);
    }

    p {
      display: grid;
      flex: 1 1 10rem;
    }

    p b {
      font-size: var(--qno-heading-3);
      line-height: var(--qno-heading-3-line);
      font-variant-numeric: tabular-nums lining-nums;
    }

    span {
      color: var(--qno-ink-2);
      font-size: var(--qno-paragraph-2);
      line-height: var(--qno-paragraph-2-line);
    }

    button {
      min-height: var(--qno-touch);
      color: var(--qno-green-text);
      font-size: var(--qno-paragraph-2);
      font-weight: var(--qno-medium);
    }
  `,
})
export class PayServiceExpiredModalComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly sheets = inject(FullSheetService);

  readonly payments = input.required<readonly Debt[]>();
  readonly company = input<PayableCompany>();

  protected async closeModal(): Promise<void> {
    await this.host.closest('ion-modal')?.dismiss();
  }

  protected async goPaymentDetail(payment: Debt): Promise<void> {
    const props = { payment, expiredModal: true };
    await this.sheets.open(PayServiceQuoteDetailComponent, 'Detalle de cuota', props, TALL_SHEET);
  }
}
