/*
 * Turns a quote and its conversion into at most two lines, one in dollars and one in soles, and
 * shows them in a card. The parent passes in all values; nothing is requested or converted here.
 * While the quote is undefined, the two currencies alone foretell which lines will come, and the
 * template draws a skeleton in each of them.
 */
import { booleanAttribute, Component, computed, input } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { type ExchangeQuote, isAboveZero } from '@bank/exchange/exchange-quote';
import { CURRENCY } from '@shared/tables/currency.constants';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import type { ExchangeConversion } from './exchange-conversion';

interface Line {
  readonly symbol?: string;
  readonly rate?: number;
  readonly amount?: number;
}

/**
 * Shows what leaves the account. It has its full height before the bank has given a rate, so that the fields below don't
 * move under the user's finger.
 */
@Component({
  selector: 'qno-rate-box',
  imports: [IonIcon, MoneyPipe],
  template: `
    <ion-icon src="assets/icon/saving-account-rounded.svg" aria-hidden="true" />
    <div aria-live="polite">
      <p>Referencial a cargarse sin comisión {{ hasTicket() ? '(con ticket)' : '' }}</p>
      @for (line of lines(); track $index) {
        <div class="line" [class.only]="lines().length === 1">
          @if (quote()) {
            <span>Convertido a {{ line.symbol }} {{ line.rate }}*</span>
            <b>{{ line.amount | money: { currency: line.symbol } }}</b>
          } @else {
            <span><span class="skeleton"></span></span><b><span class="skeleton"></span></b>
          }
        </div>
      }
      <small>
        @if (hasTicket()) {
          *Recuerda que este tipo de cambio solo es válido el mismo día de su asignación.
        } @else {
          *Se aplicará el cambio del momento en que la operación sea ejecutada por el banco.
        }
      </small>
    </div>
  `,
  styleUrl: './rate-box.component.css',
  host: { class: 'card' },
})
export class RateBoxComponent {
  readonly currencies = input.required<{ readonly from: string; readonly to: string }>();
  readonly quote = input.required<ExchangeQuote | undefined>();
  readonly conversion = input.required<ExchangeConversion>();
  /**
   * The bare attribute counts as true: booleanAttribute turns away only false, "false", null and
   * undefined.
   */
  readonly hasTicket = input(false, { transform: booleanAttribute });

  protected readonly lines = computed((): readonly Line[] => {
    const { from, to } = this.currencies();
    const quote = this.quote();
    const { arbitrationRate, arbitrationSale, currencyValue, sale } = this.conversion();
    // With a quote, a rate above zero decides. Without one, soles to euros foretells two lines,
    // soles to dollars only the one in soles, and dollars to euros only the one in dollars.
    const isArbitrated = quote ? isAboveZero(quote.arbitrationSale?.currencyValue) : to !== CURRENCY.usd.value;
    const isSold = quote ? isAboveZero(quote.sale?.currencyValue) : from === CURRENCY.pen.value;
    // As on the next pages, when the bank leaves out a symbol.
    const dollars = quote?.arbitrationSale?.currencySymbol || CURRENCY.usd.code;
    const soles = quote?.sale?.currencySymbol || CURRENCY.pen.code;
    // Dollars stand before soles, in the order of the conversion: 100 of the sent currency at 1.25
    // and then 3.5 gives lines of 125 dollars and 437.5 soles.
    return [
      ...(isArbitrated ? [{ symbol: dollars, rate: arbitrationRate, amount: arbitrationSale }] : []),
      ...(isSold ? [{ symbol: soles, rate: currencyValue, amount: sale }] : []),
    ];
  });
}
