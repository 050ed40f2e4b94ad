/*
 * Lets the user settle the amount of a transfer and decides whether the flow may go on. The quote
 * from the price service feeds the notice about an adjusted amount and, through an effect, the
 * amount field itself. On going forward, the flow service receives a check that picks its requests
 * by the kind of transfer. An exchange with a reserved rate takes a longer way: the user agrees to
 * the rate first, a changed quote is written back to the price and the field, and the reservation
 * comes last.
 */
import { Component, computed, effect, inject, signal } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { OwnQuote } from '@bank/exchange/exchange-quote';
import { TransferService } from '@bank/transfer/transfer.service';
import { ExchangeHelpService } from '@operations/exchange/exchange-help.service';
import type { TransferAmountForm } from '@operations/transfer-steps/transfer-steps';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { amountText } from '@shared/helpers/amount-text';
import { MONEY_EXCHANGE_CONST, MONEYEXCHANGEADJUSTMENT } from '@shared/tables/money-exchange.constants';
import { TRANSFER_TYPES, type TransferType } from '@shared/tables/transfer-types.constants';
import { pageVisit } from '@ui/page/page-visit';
import { AmountFlowService } from '../amount/amount-flow.service';
import { AmountFrameComponent } from '../amount/amount-frame.component';
import { AmountStepService } from '../amount/amount-step.service';
import { combinationsRequest, ownDuplicateRequest } from '../amount/check-requests';
import { LiveAccountsService } from '../amount/live-accounts.service';
import { TransferChecksService } from '../amount/transfer-checks.service';
import { TransferPriceService } from '../amount/transfer-price.service';
import { TransferGeneralService } from '../transfer-general.service';
import { RateReservationService } from './rate-reservation.service';

const { LIMIT_MIN, LIMIT_MAX, NONE } = MONEYEXCHANGEADJUSTMENT;

/** Amount page for transfers to others, and for those between own accounts with a reserved rate. */
@Component({
  selector: 'qno-transfer-amount',
  imports: [AmountFrameComponent, IonIcon],
  providers: [AmountFlowService, AmountStepService, LiveAccountsService, TransferPriceService],
  templateUrl: './transfer-amount.page.html',
  styleUrl: './transfer-amount.page.css',
})
export class TransferAmountPage {
  private readonly checks = inject(TransferChecksService);
  private readonly collector = inject(CollectorPluginService);
  private readonly flow = inject(AmountFlowService);
  private readonly general = inject(TransferGeneralService);
  private readonly price = inject(TransferPriceService);
  private readonly reservation = inject(RateReservationService);
  private readonly step = inject(AmountStepService);
  private readonly transferService = inject(TransferService);

  protected readonly isEditing = signal(false);
  protected readonly isExchange = computed(() => this.price.needsRate() && !!this.price.transfer()?.isReserved);
  /** The amount that the bank exchanges. It may have adjusted the typed one to its limits. */
  private readonly quoted = computed(() => {
    const quote = this.isExchange() ? this.price.ownQuote() : undefined;
    // A quote that carries no adjustment counts as NONE. The amount becomes text here because it
    // is compared with the typed text and written to the field.
    return quote && { adjustment: quote.adjustment ?? NONE, amount: amountText(quote.requested.currencyValue) };
  });
  protected readonly notice = computed(() => {
    const quoted = this.quoted();
    // The notice holds only while the typed amount is the quoted one. If a quote moved 5.00 to
    // 10.00 with LIMIT_MIN, the notice shows once the field holds 10.00, and turns back to NONE
    // when the user types 12.00.
    return quoted?.amount === this.step.typedAmount() ? quoted.adjustment : NONE;
  });
  /**
   * The template can only reach members of the class, so the constants are repeated as fields.
   */
  protected readonly NONE = NONE;
  protected readonly LIMIT_MIN = LIMIT_MIN;
  protected readonly LIMIT_MAX = LIMIT_MAX;
  protected readonly maximum = MONEY_EXCHANGE_CONST.maximumAmountByOperation;

  protected readonly help = inject(ExchangeHelpService);
  private readonly visit = pageVisit({
    // The callback reads this.visit, which is assigned only after pageVisit has returned, so it
    // must not run during that call.
    enter: () => this.flow.enter(this.visit, true),
    leave: () => this.flow.leave(),
    back: () => undefined,
  });

  constructor() {
    // Without a quote, the typed amount comes back. Don't change it while the user is typing.
    effect(() => {
      const amount = this.quoted()?.amount ?? this.step.settledAmount();
      // An empty amount never overwrites the field. The effect also depends on isEditing, so an
      // amount held back during typing is written as soon as editing ends.
      if (amount && !this.isEditing()) this.step.amount.setValue(amount);
    });
  }

  protected goForward(): void {
    void this.flow.goForward(() => this.check());
  }

  private async check(): Promise<boolean> {
    const kind = this.price.transfer()?.kind;
    // This kind needs no request at all, and the collector is not told about it either.
    if (kind === 'OTHER') return true;
    this.collector.sendContext(kind === 'OWN' ? 'ZOVA_TRANSFER_OWN' : 'ZOVA_TRANSFER_THIRD');
    const quote = this.price.ownQuote();
    if (this.isExchange() && quote) return this.checkExchange(quote);
    const form = this.step.record();
    // As a function, it builds only the request for the type that the branch below chooses.
    const combinations = (type: TransferType) => this.transferService.combinations(combinationsRequest(form, type));
    return kind === 'OWN'
      ? this.checks.mayGoOn(this.visit, this.duplicateOwn(), combinations(TRANSFER_TYPES.own))
      : this.checks.mayGoOn(this.visit, this.duplicateThird(form), combinations(TRANSFER_TYPES.third));
  }

  /** Lets the user accept the rate, and reserves it. */
  private async checkExchange(shown: OwnQuote): Promise<boolean> {
    const { chargeEconomicGroup, chargeAccount } = this.step.record();
    const destiny = this.step.destiny();
    const transfer = {
      economicGroup: chargeEconomicGroup,
      productChargeId: chargeAccount,
      destinationAccount: destiny?.identifier,
      destinationCurrency: destiny?.currency.code ?? '',
    };
    // The general service gets the quote before the user is asked, and again below if the user
    // agrees to a different one.
    this.general.quoted(transfer, shown);
    const agreed = await this.reservation.agree(this.visit, shown);
    if (agreed === 'another') this.price.requote();
    // Both answers keep the user on this page. After 'another', a new quote has already been
    // requested.
    if (!agreed || agreed === 'another') return false;
    // The comparison is by identity: a different object means that the rate was renewed meanwhile.
    // Its amount may differ too, so the price and the field must follow before the duplicate check
    // reads the record.
    if (agreed !== shown) {
      this.general.quoted(transfer, agreed);
      this.price.take(agreed);
      this.step.amount.setValue(amountText(agreed.requested.currencyValue));
    }
    const isWanted = await this.checks.mayGoOn(this.visit, this.duplicateOwn());
    // Reserving comes last, so no rate is reserved for a transfer that the user gives up at the
    // duplicate check.
    return isWanted && this.reservation.reserve(this.visit, agreed);
  }

  private duplicateOwn() {
    return this.transferService.duplicateOwn(ownDuplicateRequest(this.step.record()));
  }

  /**
   * The account to charge, the amount and the currency come from the record that the combinations
   * request also uses. What the flow or the price does not know yet is sent as empty text.
   */
  private duplicateThird({ chargeAccount, amount, currency }: TransferAmountForm) {
    const { accountNumber = '' } = this.flow.destination() ?? {};
    const { destinationCurrency = '' } = this.price.transfer() ?? {};
    return this.transferService.duplicateThirdQno({
      chargeProduct: { idProduct: chargeAccount },
      destination: {
        accountNumber,
        accountType: this.flow.accountType()?.productCode ?? '',
        currency: destinationCurrency,
      },
      transaction: { amount, currency },
    });
  }
}
