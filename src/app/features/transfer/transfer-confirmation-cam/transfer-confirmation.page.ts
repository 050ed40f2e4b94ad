import { Component, computed, inject } from '@angular/core';
import { ConfirmSheetService, transferSize } from '@operations/confirm-sheet/confirm-sheet.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { pageVisit } from '@ui/page/page-visit';
import { OperationConfirmModalComponent } from '../confirm-modal/cam/operation-confirm-modal.component';
import type { TransferResult } from '../confirm-modal/transfer-sheet';
import { confirmationData } from '../confirmation/confirmation-data';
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
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly navigation = inject(TransferNavigationService);
  private readonly sheets = inject(ConfirmSheetService);
  protected readonly flow = inject(ConfirmationFlowService);

  protected readonly transfer = computed(() => {
    const input = this.flow.input();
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
    const rate = this.flow.input()?.steps.TRANSFER_TC;
    if (transfer) await this.flow.showDetail(transfer, { rate, hasReservedRate: false });
  }

  protected async onSendConfirmation(nameFreqOp: string): Promise<void> {
    const transfer = this.transfer();
    if (!transfer) return;
    const { data } = await this.sheets.open<TransferResult<ErrorRecord>>(
      OperationConfirmModalComponent,
      { data: { ...transfer, nameFreqOp } },
      transferSize(transfer.transferTypeSaved),
    );
    if (data?.status) {
      await this.navigation.goForward();
      this.collector.sendContext('ZOVA_TRANSFER_OWN');
    } else if (data?.error) {
      const { code: errorCode, trackingId } = data.error;
      await this.globalHandle.handleError({ error: { errorCode, trackingId } }, true);
    }
  }
}
