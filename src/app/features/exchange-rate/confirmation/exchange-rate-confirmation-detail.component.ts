/*
 * Turns an exchange that awaits confirmation into the texts of a detail sheet. Every text is
 * computed from the one payload input, so a new payload refreshes them together. The last row
 * shows the side of the exchange that the user did not enter, and its label depends on that side
 * and on whether there is a ticket.
 */
import { Component, computed, inject, input } from '@angular/core';
import { companyAccountTexts } from '@operations/accounts/account-name';
import { EXCHANGE_RATE_OPERATIONS } from '@shared/tables/money-exchange.constants';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { FreeBadgeComponent } from '@ui/free-badge/free-badge.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { type CompleteExchange, CURRENCIES, orderedAmount, TCInputClicked } from '../exchange';

/** All details of an exchange that is not sent yet, with the rate and the calculated amount. */
@Component({
  selector: 'qno-exchange-rate-confirmation-detail',
  imports: [DetailRowComponent, DetailSectionComponent, FreeBadgeComponent, FullSheetComponent],
  template: `
    <qno-full-sheet heading="Detalle de operación">
      <qno-detail-section heading="Información de cuentas">
        <qno-detail-row label="CUENTA DE CARGO" [value]="chargeAccount()" />
        <qno-detail-row label="CUENTA DE DESTINO" [value]="destinyAccount()" />
      </qno-detail-section>
      <qno-detail-section heading="Información de pago">
        <qno-detail-row label="MONEDA Y MONTO" [value]="amount()" />
        <qno-detail-row label="COMISIÓN" [value]="[]"><qno-free-badge /></qno-detail-row>
        @if (payload().ticket; as ticket) {
          <qno-detail-row label="TICKET" [value]="ticket" />
        }
        <qno-detail-row [label]="'TIPO DE CAMBIO (' + operation() + ')'" [value]="rate()" />
        <qno-detail-row [label]="otherLabel()" [value]="otherAmount()" />
      </qno-detail-section>
      <qno-detail-section heading="Información de envío">
        <qno-detail-row label="DESCRIPCIÓN" [value]="payload().description || '-'" />
      </qno-detail-section>
    </qno-full-sheet>
  `,
})
export class ExchangeRateConfirmationDetailComponent {
  private readonly money = inject(MoneyPipe);

  readonly payload = input.required<CompleteExchange>();

  protected readonly chargeAccount = computed(() => companyAccountTexts(this.payload().chargeAccount));
  protected readonly destinyAccount = computed(() => companyAccountTexts(this.payload().destinyAccount));
  /**
   * Amount and currency come from one call, so the text cannot pair the amount of one side with
   * the currency of the other.
   */
  protected readonly amount = computed(() => {
    const { amount, currency } = orderedAmount(this.payload());
    return this.money.transform(amount, { currency: currency.code });
  });
  protected readonly operation = computed(() => EXCHANGE_RATE_OPERATIONS[this.payload().operation].label.toUpperCase());
  /**
   * The company's rate holds an entry for each operation, and the current operation picks the one
   * to show, with three decimals. Without a rate the pipe receives undefined.
   */
  protected readonly rate = computed(() => {
    const { companyExchangeRate, operation } = this.payload();
    return this.money.transform(companyExchangeRate?.[operation].currencyValue, { decimal: 3 });
  });

  /**
   * True when the start amount was the one entered. Any other value, also a missing one, is
   * treated as if the end amount had been entered.
   */
  private readonly isCharged = computed(() => this.payload().inputClicked === TCInputClicked.startAmount);
  /**
   * With a ticket and the start amount entered this gives "TOTAL A DEPOSITARSE"; without a ticket
   * and with the end amount entered, "REFERENCIAL A CARGARSE".
   */
  protected readonly otherLabel = computed(
    () => `${this.payload().ticket ? 'TOTAL' : 'REFERENCIAL'} ${this.isCharged() ? 'A DEPOSITARSE' : 'A CARGARSE'}`,
  );
  /**
   * For a start amount of 100 and an end amount of 370, entering the start shows 370 in the "to"
   * currency, and entering the end shows 100 in the "from" currency.
   */
  protected readonly otherAmount = computed(() => {
    const { operation, startAmount, endAmount } = this.payload();
    const { from, to } = CURRENCIES[operation];
    // Picked as a pair, and by the same flag as the label, so that amount, currency and wording
    // stay in step.
    const [amount, { code }] = this.isCharged() ? [endAmount, to] : [startAmount, from];
    return this.money.transform(amount, { currency: code });
  });
}
