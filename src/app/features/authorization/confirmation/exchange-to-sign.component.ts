/*
 * Lists what an exchange does to the two accounts: where the money leaves, where it arrives, the
 * amount the request names, the rate and the amount on the other side. Everything is computed from
 * the transfer detail, and a reserved rate, when given, replaces the detail's amounts with its
 * own. The template follows the same split: with a reserved rate it shows the expected and the
 * final rate, and without one a single rate with a notice that it may change.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { TransferDetail, TransferSide } from '@bank/transfer/transfer-detail';
import { EXCHANGE_TYPE } from '@operations/exchange/exchange-total.constants';
import type { RateForm } from '@operations/exchange/transfer-rate';
import { joinTexts } from '@shared/helpers/join-texts';
import { CURRENCY } from '@shared/tables/currency.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { OrDashPipe } from '@ui/pipes/or-dash.pipe';

/**
 * The first line is falsy when the product has no name, so the row must cope with an empty entry
 * before the account.
 */
const linesOf = ({ productName, currency, account }: TransferSide) => [
  productName && joinTexts('Cuenta', productName, currency.description),
  account,
];

/** The accounts, amounts and rates of the exchange that the user authorizes. */
@Component({
  selector: 'qno-exchange-to-sign',
  imports: [CardMessageComponent, DetailRowComponent, OrDashPipe],
  template: `
    @let rates = detail().transaction.exchangeRate;
    <qno-detail-row label="CUENTA DE CARGO" [value]="charge()" />
    <qno-detail-row label="CUENTA DE DESTINO" [value]="destination()" />
    <qno-detail-row label="MONEDA Y MONTO" [value]="amount()" />
    @if (reserved(); as rate) {
      <qno-detail-row label="TIPO DE CAMBIO REFERENCIAL" [value]="[]">
        <span>{{ rates?.expected | orDash }} (Cotizado por el solicitante)</span>
      </qno-detail-row>
      <qno-detail-row label="TIPO DE CAMBIO ACTUALIZADO (FINAL)" [value]="rate.exchangeRate" />
    } @else {
      <qno-detail-row label="TIPO DE CAMBIO" [value]="rates?.expected" />
      <qno-card-message class="my-3">
        Este tipo de cambio es referencial. Sugerimos autorizar a la brevedad para minimizar el impacto de posibles
        variaciones.
      </qno-card-message>
    }
    <qno-detail-row [label]="total().label" [value]="total().text" />
  `,
  styles: `
    :host {
      display: block;
      border-top: 1px solid var(--qno-line);
    }

    qno-detail-row:last-child {
      border: 0;
    }

    span {
      color: var(--qno-ink-2);
    }
  `,
})
export class ExchangeToSignComponent {
  /**
   * The pipe is used from code here, so it needs a provider outside this component, which declares
   * none.
   */
  private readonly money = inject(MoneyPipe);

  readonly detail = input.required<TransferDetail>();
  /** The reserved rate, for the last signer. */
  readonly reserved = input<RateForm>();

  protected readonly charge = computed(() => linesOf(this.detail().chargeProduct));
  protected readonly destination = computed(() => linesOf(this.detail().destinationProduct));
  /**
   * The reserved amount wins over the one in the detail, so that the amount and the final rate
   * come from the same reservation.
   */
  protected readonly amount = computed(() => {
    const rate = this.reserved();
    if (rate) return this.written(rate.transactionAmount, rate.transactionCurrency);
    const { amount, currency } = this.detail().transaction;
    return this.money.transform(amount, { currency: currency.symbol });
  });
  /** What arrives if the request names the amount that is charged. Otherwise, what is charged. */
  protected readonly total = computed(() => {
    const { transaction, chargeProduct, destinationProduct } = this.detail();
    const [typed, charged, received] = [transaction, chargeProduct, destinationProduct].map(
      ({ currency }) => currency.symbol,
    );
    // Compares currencies to learn which side the request names. With a request in dollars, a
    // charge account in dollars and a destination in soles, this is true, so the other side is the
    // destination and the label is that of DEPOSIT. If the request were in soles, it would be the
    // charge account and LOAD. Without a symbol for the charge account, the destination decides: a
    // different currency there means that the charge is named.
    const namesCharge = charged ? typed === charged : typed !== received;
    const other = namesCharge ? destinationProduct : chargeProduct;
    const label = EXCHANGE_TYPE[namesCharge ? 'DEPOSIT' : 'LOAD'].unprocessed.toUpperCase();
    const rate = this.reserved();
    if (rate) return { label, text: this.written(rate.totalAmount, rate.totalCurrency) };
    // Only a missing referential amount falls back to the total charge. A referential amount of
    // zero is kept.
    const amount = other.referentialAmount ?? other.totalChargeAmount;
    return { label, text: this.money.transform(amount, { currency: other.currency.symbol }) };
  });

  /**
   * A reserved rate gives its currency as a value from the table, not as a symbol. Any value other
   * than that of dollars is written as soles.
   */
  private written(amount: number, currency: string): string {
    const { usd, pen } = CURRENCY;
    return this.money.transform(amount, { currency: currency === usd.value ? usd.code : pen.code });
  }
}
