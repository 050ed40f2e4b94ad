/*
 * Shows a transfer between own accounts and has the user confirm it in a modal. The confirmation
 * flow loads the input on entering the page, and the displayed transfer is derived from it, as is
 * the one that gets sent. The outcome of the modal decides what follows: the next page, the error
 * handling, or nothing.
 */
import { Component, computed, inject } from '@angular/core';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { pageVisit } from '@ui/page/page-visit';
import { OperationConfirmService } from '../confirm-modal/cam/operation-confirm.service';
import { calculatedAmount, confirmationData } from '../confirmation/confirmation-data';
import { ConfirmationFlowService } from '../confirmation/confirmation-flow.service';
import { ConfirmationFrameComponent } from '../confirmation/confirmation-frame.component';
import { TransferNavigationService } from '../transfer-navigation.service';

/** Confirmation page for transfers between own accounts without a reserved rate. */
@Component({
  selector: 'qno-transfer-confirmation',
  imports: [ConfirmationFrameComponent],
  providers: [ConfirmationFlowService],
  template: `
    <qno-confirmation-frame
      [transfer]="transfer()"
      [steps]="flow.input()?.steps"
      (back)="goBack()"
      (detail)="goDetailConfirmation()"
      (confirm)="onSendConfirmation($event)"
    />
  `,
})
export class TransferConfirmationPage {
  private readonly collector = inject(CollectorPluginService);
  private readonly digitalToken = inject(DigitalTokenStatusService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly navigation = inject(TransferNavigationService);
  private readonly operationConfirm = inject(OperationConfirmService);
  protected readonly flow = inject(ConfirmationFlowService);

  protected readonly transfer = computed(() => {
    const input = this.flow.input();
    // Stays undefined until the flow has filled its input, so the frame must cope with a missing
    // transfer.
    return input && confirmationData(input);
  });

  constructor() {
    pageVisit({ enter: () => this.flow.enter(), back: () => undefined });
  }

  protected async goBack(): Promise<void> {
    await this.navigation.goBack();
  }

  protected async goDetailConfirmation(): Promise<void> {
    const transfer = this.transfer();
    // The modal's code is loaded on demand. What showDetail receives is the promise, not the
    // component.
    const detail =
      import('@operations/transfer-detail/confirmation-detail/confirmation-detail-cam-modal.component').then(
        (code) => code.ConfirmationDetailCamModalComponent,
      );
    const rate = this.flow.input()?.steps.TRANSFER_TC;
    if (transfer) await this.flow.showDetail(detail, transfer, rate);
  }

  /**
   * Input is read once, before the first wait, so the transfer and its calculated amount belong
   * together. If the modal closes with neither a status nor an error, the user stays on the page
   * and can confirm again.
   */
  protected async onSendConfirmation(nameFreqOp: string): Promise<void> {
    const input = this.flow.input();
    if (!input) return;
    const transfer = { ...confirmationData(input), nameFreqOp };
    const hasDigitalToken = await this.digitalToken.isOwnToken();
    const { data } = await this.operationConfirm.presentModal(transfer, hasDigitalToken, calculatedAmount(input));
    if (data?.status) {
      await this.navigation.goForward();
      // The context is sent only after the navigation has finished, and only for a transfer that
      // went through.
      this.collector.sendContext('ZOVA_TRANSFER_OWN');
    } else if (data?.error) {
      // The modal names the field code, while the handler is given errorCode, so the error is
      // rebuilt with just the two values needed.
      const { code: errorCode, trackingId } = data.error;
      await this.globalHandle.handleError({ error: { errorCode, trackingId } }, true);
    }
  }
}
