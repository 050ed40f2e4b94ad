/*
 * Shows one debt as read-only rows in a sheet. Most values come straight from the debt, while the
 * discount and the payment mode are computed because they have special cases. The amount to pay
 * appears only for a selected debt.
 */
import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { FormatDatePipe } from '@ui/pipes/format-date.pipe';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import type { Debt } from '../../debt';

/** All details of a debt. */
@Component({
  selector: 'qno-pay-service-quote-detail',
  imports: [DetailRowComponent, FormatDatePipe, FullSheetComponent, MoneyPipe],
  template: `
    @let debt = payment();
    <qno-full-sheet padded heading="Detalle de cuota">
      <qno-detail-row label="CÓDIGO DE CUOTA" [value]="debt.fee" />
      <qno-detail-row label="VENCIMIENTO" [value]="debt.expirationDate | formatDate: 'DD/MM/YYYY'" />
      <qno-detail-row label="DCTO. (-) MORA (+)" [value]="discount()" />
      <qno-detail-row label="MODO DE PAGO" [value]="payMode()" />
      <qno-detail-row label="TOTAL DE CUOTA" [value]="debt.total | money: money()" />
      @if (debt.selected) {
        <qno-detail-row label="MONTO A PAGAR" [value]="debt.payableAmount | money: money()" />
      }
    </qno-full-sheet>
  `,
})
export class PayServiceQuoteDetailComponent {
  private readonly moneyPipe = inject(MoneyPipe);

  readonly payment = input.required<Debt>();
  /** The debt can only be paid at the company, so the app doesn't know the amount. */
  readonly expiredModal = input(false, { transform: booleanAttribute });

  /**
   * One options object serves the template's money pipe and discount(), so the amounts carry the
   * same currency symbol.
   */
  protected readonly money = computed(() => ({ currency: this.payment().currency.symbol }));
  protected readonly discount = computed(() => {
    // Some companies don't send it.
    const discount = this.payment().discount as number | null | undefined;
    // Three outcomes: 12.5 is formatted as money, exactly 0 gives a dash, and a missing value
    // gives an empty text. The test for 0 has to be explicit, since 0 is falsy like null.
    return discount ? this.moneyPipe.transform(discount, this.money()) : discount === 0 ? '-' : '';
  });
  /**
   * The expired case is tested first, so isFullPayment has no say there.
   */
  protected readonly payMode = computed(() => {
    if (this.expiredModal()) return '-';
    return this.payment().isFullPayment ? 'Total' : 'Parcial';
  });
}
