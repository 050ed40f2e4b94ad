import { Component, computed, inject } from '@angular/core';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { AmountStepService } from './amount-step.service';
import { TransferPriceService } from './transfer-price.service';

/** Exchange rate and converted amount of a transfer between two currencies. */
@Component({
  selector: 'qno-exchange-lines',
  imports: [CardMessageComponent, MoneyPipe],
  templateUrl: './exchange-lines.component.html',
  styleUrls: ['../../../operations/exchange/rate-lines.css', './exchange-lines.component.css'],
})
export class ExchangeLinesComponent {
  private readonly step = inject(AmountStepService);
  protected readonly price = inject(TransferPriceService);

  protected readonly isReserved = computed(() => this.price.transfer()?.isReserved ?? false);
  protected readonly rateName = computed(() =>
    this.price.quote()?.betterAny && !this.isReserved() ? 'TC especial' : 'Tipo de cambio',
  );
  protected readonly chargeSymbol = computed(() => this.step.charge()?.currency.symbol);
}
