import { Component, computed, inject, input } from '@angular/core';
import type { OperationTracker } from '@bank/operation';
import { ShareImgTransferRequest } from '@bank/share-img-transfer-request';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import { TransferService } from '@bank/transfer/transfer.service';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { ReceiptPictureService } from '../../receipt/receipt-picture.service';
import { DetailGroupsComponent } from '../detail-groups.component';
import { constancyDetail, type ConstancyInputs, constancyNotices } from './constancy-detail';

export interface SentTransfer extends ConstancyInputs {
  /** The charge account. */
  readonly idProduct: string;
  /** Whether a history opens the sheet. It then has a button to share the receipt. */
  readonly history?: boolean;
}

/** All details of a sent transfer. */
@Component({
  selector: 'qno-constancy-detail-modal',
  imports: [CardMessageComponent, DetailGroupsComponent, FullSheetComponent],
  templateUrl: './constancy-detail-modal.component.html',
  styleUrl: '../detail-sheet.css',
})
export class ConstancyDetailModalComponent {
  private readonly transferService = inject(TransferService);
  private readonly pictures = inject(ReceiptPictureService);

  readonly transfer = input.required<SentTransfer>();
  readonly detail = input.required<TransferDetail>();
  /** Null when the bank doesn't know the state. */
  readonly tracker = input.required<OperationTracker | null>();

  protected readonly notices = computed(() => constancyNotices(this.detail(), this.tracker(), this.transfer()));
  protected readonly groups = computed(() => constancyDetail(this.detail(), this.tracker(), this.transfer()));

  protected async goshare(): Promise<void> {
    const { reqNumber, idProduct: productId } = this.transfer();
    const authorizationID = parseInt(`${reqNumber}`, 10);
    const request = ShareImgTransferRequest.createFormObject({ authorizationID, productId });
    await this.pictures.share(this.transferService.shareImageTransfer(request), authorizationID);
  }
}
