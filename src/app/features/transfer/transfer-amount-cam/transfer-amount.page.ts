/*
 * Hosts the shared amount form for transfers between own accounts and adds the checks of this kind
 * of transfer. The flow service handles entering, leaving and going on; the page hands it a check
 * that records the form and asks the bank about duplicates and combinations. The flow, step,
 * account and price services are provided by the component, so their state belongs to this page
 * and ends with it.
 */
import { Component, inject } from '@angular/core';
import { TransferService } from '@bank/transfer/transfer.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { pageVisit } from '@ui/page/page-visit';
import { AmountFlowService } from '../amount/amount-flow.service';
import { AmountFrameComponent } from '../amount/amount-frame.component';
import { AmountStepService } from '../amount/amount-step.service';
import { combinationsRequest, ownDuplicateRequest } from '../amount/check-requests';
import { LiveAccountsService } from '../amount/live-accounts.service';
import { TransferChecksService } from '../amount/transfer-checks.service';
import { TransferPriceService } from '../amount/transfer-price.service';

/** Amount page for transfers between own accounts without a reserved rate. */
@Component({
  selector: 'qno-transfer-amount',
  imports: [AmountFrameComponent],
  providers: [AmountFlowService, AmountStepService, LiveAccountsService, TransferPriceService],
  template: '<qno-amount-frame (next)="goForward()" />',
})
export class TransferAmountPage {
  private readonly checks = inject(TransferChecksService);
  private readonly collector = inject(CollectorPluginService);
  private readonly flow = inject(AmountFlowService);
  private readonly step = inject(AmountStepService);
  private readonly transferService = inject(TransferService);

  /**
   * The callbacks read this.visit when they run, so they must not be called before pageVisit has
   * returned. Going back does nothing extra here.
   */
  private readonly visit = pageVisit({
    enter: () => this.flow.enter(this.visit, false),
    leave: () => this.flow.leave(),
    back: () => undefined,
  });

  /**
   * The template does not wait for the result, hence the void. The flow receives the check as a
   * function and decides when to run it.
   */
  protected goForward(): void {
    void this.flow.goForward(() => this.check());
  }

  /**
   * The form is recorded once, and both requests are built from that same record, so they describe
   * the same amount and accounts.
   */
  private check(): Promise<boolean> {
    this.collector.sendContext('ZOVA_TRANSFER_OWN');
    const form = this.step.record();
    // Resolves to whether the user may go on, which the flow awaits.
    return this.checks.mayGoOn(
      this.visit,
      this.transferService.duplicateOwn(ownDuplicateRequest(form)),
      this.transferService.combinations(combinationsRequest(form, TRANSFER_TYPES.own)),
    );
  }
}
