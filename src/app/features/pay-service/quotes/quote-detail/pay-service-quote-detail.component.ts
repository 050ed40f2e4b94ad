import { booleanAttribute, Component, computed, ElementRef, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { FORMAT_DDMMYYYY } from '@shared/tables/date-format.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { HeaderComponent } from '@ui/header/header.component';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import type { Debt } from '../../debt';

/** All details of a debt. */
@Component({
  selector: 'qno-pay-service-quote-detail',
  imports: [DetailRowComponent, FormatDatePipe, HeaderComponent, IonContent, MoneyPipe],
  template: `
    <qno-header showActionRight (qnoActionRight)="onClose()" />
    <ion-content>
      @let debt = payment();
      <h1>Detalle de cuota</h1>
      <qno-detail-row label="CÓDIGO DE CUOTA" [value]="debt.fee" />
      <qno-detail-row label="VENCIMIENTO" [value]="debt.expirationDate | formatDate: format" />
      <qno-detail-row label="DCTO. (-) MORA (+)" [value]="discount()" />
      <qno-detail-row label="MODO DE PAGO" [value]="payMode()" />
      <qno-detail-row label="TOTAL DE CUOTA" [value]="debt.total | money: money()" />
      @if (debt.selected) {
        <qno-detail-row label="MONTO A PAGAR" [value]="debt.payableAmount | money: money()" />
      }
    </ion-content>
  `,
  styles: `
    ion-content {
      --padding-start: var(--qno-edge);
      --padding-end: var(--qno-edge);
      --padding-bottom: 24px;
    }
  `,
})
export class PayServiceQuoteDetailComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly moneyPipe = inject(MoneyPipe);

  readonly payment = input.required<Debt>();
  /** The debt can only be paid at the company, so the app doesn't know the amount. */
  readonly expiredModal = input(false, { transform: booleanAttribute });

  protected readonly format = FORMAT_DDMMYYYY;
  protected readonly money = computed(() => ({ currency: this.payment().currency.symbol }));
  protected readonly discount = computed(() => {
    // Some companies don't send it.
    const discount = this.payment().discount as number | null | undefined;
    return discount ? this.moneyPipe.transform(discount, this.money()) : discount === 0 ? '-' : '';
  });
  protected readonly payMode = computed(() => {
    if (this.expiredModal()) return '-';
    return this.payment().isFullPayment ? 'Total' : 'Parcial';
  });

  protected async onClose(): Promise<void> {
    await this.host.closest('ion-modal')?.dismiss();
  }
}
