/*
 * Shows a transfer, has the user confirm it and deals with the answer, taking into account a rate
 * that may change or expire meanwhile. The stored steps come from the confirmation flow and the
 * current rate from the general service; both are merged into one input, from which the displayed
 * and the sent transfer are built. Whether there is an exchange, and whether its rate is reserved,
 * decides what the page shows, how it goes back and which rate it requires on entering. The switch
 * for alerts in the general service is shared state that this page turns off while it reports an
 * error.
 */
import { Component, computed, inject } from '@angular/core';
import type { ApiRefusal } from '@bank/api-answer';
import { RATE_ENDED } from '@operations/exchange/rate-dialog';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { RefusalService } from '@session/errors/refusal.service';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { CODE_ERROR } from '@shared/texts/code-error.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { pageVisit } from '@ui/page/page-visit';
import { ProgressBarPage } from '@ui/progress-bar/progress-bar.page';
import { OperationConfirmService } from '../confirm-modal/tin/operation-confirm.service';
import { calculatedAmount, confirmationData } from '../confirmation/confirmation-data';
import { ConfirmationFlowService } from '../confirmation/confirmation-flow.service';
import { ConfirmationFrameComponent } from '../confirmation/confirmation-frame.component';
import { TransferGeneralService } from '../transfer-general.service';
import { TransferNavigationService } from '../transfer-navigation.service';

/** Confirmation page for transfers to others, and for those between own accounts with a reserved rate. */
@Component({
  selector: 'qno-transfer-confirmation',
  imports: [CardMessageComponent, ConfirmationFrameComponent, ProgressBarPage],
  providers: [ConfirmationFlowService, OperationConfirmService],
  template: `
    <qno-confirmation-frame
      [transfer]="transfer()"
      [steps]="steps()"
      (back)="goBack()"
      (detail)="goDetailConfirmation()"
      (confirm)="onSendConfirmation($event)"
    >
      @if (isReserved()) {
        <qno-progress-bar
          [exchangeRate]="general.form()?.exchangeRate"
          [durationTime]="general.durationTime"
          [currentDate]="general.currentDate()"
          (qnoTimerEnded)="general.onTimerEnded($event)"
        />
      }
      @if (isExchange() && !isReserved()) {
        <qno-card-message>El tipo de cambio cotizado podría variar una vez sea autorizado.</qno-card-message>
      }
    </qno-confirmation-frame>
  `,
})
export class TransferConfirmationPage {
  private readonly collector = inject(CollectorPluginService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly flow = inject(ConfirmationFlowService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly navigation = inject(TransferNavigationService);
  private readonly refusals = inject(RefusalService);
  private readonly operationConfirm = inject(OperationConfirmService);
  protected readonly general = inject(TransferGeneralService);

  protected readonly steps = computed(() => this.flow.input()?.steps);
  protected readonly isExchange = computed(() => {
    const { chargeAccount, destinyAccount } = this.steps() ?? {};
    // PEN to USD is an exchange, PEN to PEN is not. Without steps or a destination account the
    // answer is false, so nothing about rates applies before the flow has loaded.
    return !!destinyAccount && chargeAccount?.currency.code !== destinyAccount.currency.code;
  });
  /** The bank has reserved the rate, because the user is the only signer. */
  protected readonly isReserved = computed(() => this.isExchange() && this.general.isSingleSignature());
  /** With the current rate, which the user can renew on this page. */
  private readonly input = computed(() => {
    const input = this.flow.input();
    const rate = this.general.form();
    const isSingleSignature = this.general.isSingleSignature();
    // Spreading false or undefined adds nothing, so without an exchange or a rate the input passes
    // through unchanged. Reading the form here makes the shown transfer follow each renewal.
    return input && { ...input, ...(this.isExchange() && rate && { exchange: { rate, isSingleSignature } }) };
  });
  protected readonly transfer = computed(() => {
    const input = this.input();
    return input && confirmationData(input);
  });

  constructor() {
    pageVisit({ enter: () => this.enter(), back: () => undefined });
  }

  private async enter(): Promise<void> {
    // An earlier error may have left the alerts off, so each visit turns them on again.
    this.general.showAlerts = true;
    // Input from an earlier visit must not survive. If the flow does not fill it again, isExchange
    // is false and the check at the end does not navigate a second time.
    this.flow.input.set(undefined);
    await this.flow.enter();
    // Another exchange has taken its place, or the rate was released. The amount page asks for a new rate.
    const hasRate = this.isReserved() ? this.general.isHeld : this.general.form();
    // A reserved rate must still be held; for one that is not reserved, having the form is enough.
    if (this.isExchange() && !hasRate) await this.navigation.goBack();
  }

  /**
   * There are three ways back. A reserved rate is left through the general service, a transfer
   * without exchange simply navigates, and an exchange without reservation drops its rate and the
   * stored quote first.
   */
  protected async goBack(): Promise<void> {
    if (this.isReserved()) return this.general.leave('Regresar');
    if (!this.isExchange()) return this.navigation.goBack();
    this.general.clearVariables();
    await this.general.removeStorageWhenReturningToTheQuote();
  }

  protected async goDetailConfirmation(): Promise<void> {
    const transfer = this.transfer();
    const kept = this.steps()?.TRANSFER_TC;
    const currencyValue = this.general.form()?.exchangeRate;
    // The current rate replaces only the value in a copy, and the stored steps stay as they are.
    // If 3.70 was kept and the form now says 3.75, the detail shows 3.75. Without a current value,
    // the kept rate is used.
    const rate = kept && this.isExchange() && currencyValue ? { ...kept, currencyValue } : kept;
    const detail =
      import('@operations/transfer-detail/confirmation-detail/confirmation-detail-tin-modal.component').then(
        (code) => code.ConfirmationDetailTinModalComponent,
      );
    if (transfer) await this.flow.showDetail(detail, transfer, rate);
  }

  protected async onSendConfirmation(nameFreqOp: string): Promise<void> {
    // This is the merged input, not the one of the flow, so a renewed rate is sent. Reading it
    // once keeps the transfer and its calculated amount on the same rate, even if the form changes
    // during the waits.
    const input = this.input();
    if (!input) return;
    const transfer = { ...confirmationData(input), nameFreqOp };
    const hasDigitalToken = await this.digitalToken.isOwnToken();
    const { data } = await this.operationConfirm.presentModal(transfer, hasDigitalToken, calculatedAmount(input));
    if (data?.status) await this.showReceipt();
    else if (data?.error) await this.tell(data.error);
  }

  private async showReceipt(): Promise<void> {
    await this.navigation.goForward();
    // The page also serves transfers to others, for which this context is not sent.
    if (this.steps()?.transferType === TRANSFER_TYPES.own.code) this.collector.sendContext('ZOVA_TRANSFER_OWN');
  }

  private async tell(error: ApiRefusal): Promise<void> {
    // No message about an expired rate may cover the answer.
    this.general.showAlerts = false;
    // With an expired rate, the user reads the message first. Then the rate is cleared and the
    // stored quote removed, which leads back to the amount page with the account still chosen.
    if (error.errorCode === CODE_ERROR.errorExchangeRateTransferOwnExpired) {
      await this.refusals.tell({ error }, RATE_ENDED);
      this.general.clearVariables();
      await this.general.removeStorageWhenReturningToTheQuote();
    } else if (!(await this.globalHandle.handleError({ error }, true))) {
      // If the handler answers false, the alerts stay off until the page is entered again.
      return;
    }
    this.general.showAlerts = true;
  }
}
