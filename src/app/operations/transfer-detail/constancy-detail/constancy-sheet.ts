import { booleanAttribute, computed, Directive, inject, input, type OnInit, signal } from '@angular/core';
import type { OperationTracker } from '@bank/operation';
import { ShareImgTransferRequest } from '@bank/share-img-transfer-request';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import { TransferService } from '@bank/transfer/transfer.service';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FullSheetComponent } from '@ui/dialogs/full-sheet.component';
import { ReceiptPictureService } from '../../receipt/receipt-picture.service';
import { DetailGroupsComponent } from '../detail-groups.component';
import { TransferDetailData } from '../transfer-detail-data';
import { constancyDetail, type ConstancyInputs, constancyNotices } from './constancy-detail';

export const CONSTANCY_SHEET_IMPORTS = [CardMessageComponent, DetailGroupsComponent, FullSheetComponent];

/** Base of the sheets with the details of a sent transfer. They use the data that the caller has stored. */
@Directive()
export abstract class ConstancySheet implements OnInit {
  private readonly data = inject(TransferDetailData);
  private readonly transferService = inject(TransferService);
  private readonly pictures = inject(ReceiptPictureService);

  readonly transactionType = input.required<string>();
  readonly reqNumber = input.required<string | number | undefined>();
  /** The charge account. */
  readonly idProduct = input.required<string>();
  readonly sendtype = input<string>();
  readonly deliverySchedule = input<string>();
  readonly description = input<string | null>();
  readonly transfer_tc = input<ConstancyInputs['transfer_tc']>();
  /** Whether a history has opened the sheet. It then has a button to share the receipt. */
  readonly history = input(false, { transform: booleanAttribute });
  readonly exchangeRateFlow = input(false, { transform: booleanAttribute });
  /** Accepted, because receipts have them, but not shown. */
  readonly opNumber = input<string>();
  readonly opDateTime = input<string>();
  readonly destinyAccountName = input<string>();

  protected abstract readonly hasReservedRate: boolean;
  private readonly records = signal<readonly [TransferDetail, OperationTracker | null] | undefined>(undefined);
  private readonly inputs = computed<ConstancyInputs>(() => ({
    transactionType: this.transactionType(),
    reqNumber: this.reqNumber(),
    sendtype: this.sendtype(),
    deliverySchedule: this.deliverySchedule(),
    description: this.description(),
    transfer_tc: this.transfer_tc(),
    exchangeRateFlow: this.exchangeRateFlow(),
    hasReservedRate: this.hasReservedRate,
  }));
  protected readonly notices = computed(() => {
    const records = this.records();
    return records ? constancyNotices(...records, this.inputs()) : [];
  });
  protected readonly groups = computed(() => {
    const records = this.records();
    return records && constancyDetail(...records, this.inputs());
  });

  async ngOnInit(): Promise<void> {
    const { transferDetailData, trackerDetailData } = await this.data.read('transferDetailData', 'trackerDetailData');
    if (transferDetailData) this.records.set([transferDetailData, trackerDetailData ?? null]);
  }

  protected async goshare(): Promise<void> {
    const authorizationID = parseInt(`${this.reqNumber() ?? ''}`, 10);
    const request = ShareImgTransferRequest.createFormObject({ authorizationID, productId: this.idProduct() });
    const picture = authorizationID ? this.transferService.shareImageTransfer(request) : undefined;
    await this.pictures.share(picture, authorizationID);
  }
}
