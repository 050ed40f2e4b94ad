/*
 * Prepares the texts of the detail sheet of a sent exchange. The payload brings the accounts and
 * the saved answer, while the flow service holds the bank's detail and tracker. Those two are read
 * once, when the component is created, so they must be in the flow before the sheet opens. Values
 * that need the payload are computed, and the others are plain fields.
 */
import { Component, computed, inject, input } from '@angular/core';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import { OPERATION_STATUS } from '@operations/history/operation-status.constants';
import { OperationTrackComponent, receiptTime } from '@operations/receipt/operation-track.component';
import { joinTexts } from '@shared/helpers/join-texts';
import { DetailRowComponent } from '@ui/detail-row/detail-row.component';
import { DetailSectionComponent } from '@ui/detail-row/detail-section.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { FreeBadgeComponent } from '@ui/free-badge/free-badge.component';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { MoneyExchangeGeneralService } from '../money-exchange-general.service';
import type { SentExchange } from './sent-exchange';

/**
 * Only fields that both products have can be read through this union. Their totals have different
 * names, so `amountOf` gets the total as a separate argument.
 */
type Side = TransferDetail['chargeProduct' | 'destinationProduct'];

/** All details of a sent exchange. What the bank hasn't told stays empty. */
@Component({
  selector: 'qno-money-exchange-constancy-detail',
  imports: [
    DetailRowComponent,
    DetailSectionComponent,
    FreeBadgeComponent,
    FullSheetComponent,
    OperationTrackComponent,
  ],
  templateUrl: './money-exchange-constancy-detail.component.html',
})
export class MoneyExchangeConstancyDetailComponent {
  private readonly money = inject(MoneyPipe);
  private readonly flow = inject(MoneyExchangeGeneralService);

  readonly payload = input.required<SentExchange>();

  protected readonly tracker = this.flow.trackerDetailResponse;
  /**
   * A plain copy of the reference, not a signal: a later change in the flow doesn't reach an open
   * sheet. The fields below are built from it in order, so it must stay above them, and `money`
   * above the amounts.
   */
  private readonly detail = this.flow.historyDetailResponse;
  private readonly rate = this.detail?.transaction.exchangeRate;

  /**
   * Computed because a required input can't be read yet while the fields are initialized: Angular
   * throws an error then.
   */
  protected readonly charge = computed(() => linesOf(this.payload().chargeAccount?.alias, this.detail?.chargeProduct));
  protected readonly destiny = computed(() =>
    linesOf(this.payload().destinyAccount?.alias, this.detail?.destinationProduct),
  );
  protected readonly received = this.amountOf(
    this.detail?.destinationProduct,
    this.detail?.destinationProduct.totalDestinationAmount,
  );
  protected readonly charged = this.amountOf(this.detail?.chargeProduct, this.detail?.chargeProduct.totalChargeAmount);
  /** The rate may still change until the exchange is completed. */
  protected readonly exchangeRate =
    this.tracker?.step3?.status === OPERATION_STATUS.processed ? this.rate?.used : this.rate?.expected;
  /**
   * Stays undefined without a rate. Each type other than 'SALE' counts as a purchase.
   */
  protected readonly operation = this.rate && (this.rate.type === 'SALE' ? 'Venta' : 'Compra');
  protected readonly time = computed(() => receiptTime(this.payload().saved.operationDateTime));

  /**
   * A total that is missing or zero gives way to the referential amount: with a total of 0 and a
   * referential amount of 100, the row shows 100. Without a side there is no currency either, so
   * the text is empty.
   */
  private amountOf(side: Side | undefined, total: number | undefined): string {
    return side ? this.money.transform(total || side.referentialAmount, { currency: side.currency.symbol }) : '';
  }
}

/**
 * An empty alias counts as missing too, and the product name and currency then stand in for it.
 * Without an alias and a side, both lines are undefined.
 */
const linesOf = (alias: string | null | undefined, side: Side | undefined) => [
  alias || (side && joinTexts('Cuenta', side.productName, side.currency.description)),
  side?.account,
];
