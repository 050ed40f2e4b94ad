import { Component, computed, inject } from '@angular/core';
import type { SavedAbroadTransfer } from '@bank/transfer/transfer-abroad-detail';
import { ShareImgTransferAbroadRequest, TrackerTransferAbroadRequest } from '@bank/transfer/transfer-detail-request';
import { TransferService } from '@bank/transfer/transfer.service';
import { TransferNavigationService } from '@features/transfer/transfer-navigation.service';
import { OPERATION_IMG_STATUS, OPERATION_STATUS } from '@operations/history/operation-status.constants';
import { receiptTime } from '@operations/receipt/operation-track.component';
import { Receipt } from '@operations/receipt/receipt';
import { ReceiptFieldComponent } from '@operations/receipt/receipt-field.component';
import { ReceiptComponent, type ReceiptLooks } from '@operations/receipt/receipt.component';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { CardMessageComponent } from '@ui/card-message/card-message.component';
import { FullSheetService } from '@ui/dialogs/full-sheet.service';
import { MoneyPipe } from '@ui/pipes/money.pipe';
import { AbroadData } from '../abroad-data';
import type { AbroadTransferData } from '../abroad-records';
import { place } from '../place';
import { TransferAbroadConstancyDetailComponent } from './transfer-abroad-constancy-detail.component';

const { processed, SentToTheBank, inProcess, pending, rejected } = OPERATION_STATUS;
const IN_PROCESS = { icon: 'process', title: 'Transferencia en proceso' } as const;
const TO_APPROVE = { icon: 'process', title: 'Transferencia por aprobar' } as const;

interface SentTransfer extends SavedAbroadTransfer {
  readonly transfer: AbroadTransferData;
}

const requestOf = ({ identifier, transfer }: SentTransfer) =>
  TrackerTransferAbroadRequest.createFormObject(identifier, transfer.chargeAmount.company.id);

/** Receipt of a transfer abroad. */
@Component({
  selector: 'qno-transfer-abroad-constancy',
  imports: [CardMessageComponent, ReceiptComponent, ReceiptFieldComponent],
  template: `
    @let saved = receipt.saved();
    <qno-receipt
      [receipt]="receipt"
      [looks]="looks"
      [amounts]="amounts()"
      heading="Detalle de transferencia"
      next="Nueva transferencia"
      (more)="goDetailConstancy()"
      (shared)="shareImageConstancy()"
      (begin)="onNewTransfer()"
    >
      @if (!isPending()) {
        <qno-receipt-field label="Número de solicitud:">{{ saved?.requestNumber }}</qno-receipt-field>
      }
      <qno-receipt-field label="Número de referencia:">{{ saved?.identifier }}</qno-receipt-field>
      <qno-receipt-field label="Fecha y hora de envío:">{{ time() }}</qno-receipt-field>
      <qno-receipt-field label="Datos del beneficiario:" lines="3" [texts]="beneficiary()" />
      <qno-card-message src="assets/icon/clock.svg">
        <b>¿En cuánto tiempo llega una transferencia?</b>
        <p>
          Las solicitudes son procesadas de lunes a viernes hasta la 1:45 p.m. Toda solicitud enviada fuera de ese
          horario será procesada con fecha del siguiente día útil. Recibirás el mensaje de SWIFT en un plazo de 48 horas
          como confirmación.
        </p>
      </qno-card-message>
    </qno-receipt>
  `,
})
export class TransferAbroadConstancyPage {
  private readonly transferService = inject(TransferService);
  private readonly data = inject(AbroadData);
  private readonly navigation = inject(TransferNavigationService);
  private readonly sheets = inject(FullSheetService);
  private readonly money = inject(MoneyPipe);

  protected readonly looks: ReceiptLooks = {
    [processed]: { icon: 'success', title: 'Transferencia exitosa' },
    [inProcess]: IN_PROCESS,
    [SentToTheBank]: IN_PROCESS,
    [pending]: TO_APPROVE,
    [rejected]: { icon: 'warning', title: 'Transferencia rechazada' },
    untracked: TO_APPROVE,
  };
  protected readonly receipt = new Receipt<SentTransfer>({
    code: mainRoutesConst.operation.transferAbroadConstancy.data.code,
    read: () => this.readTransfer(),
    start: transferAbroadRoutesConst.transferAbroadFormHome.fullPath,
    track: (saved) => this.transferService.trackerTransferAbroad(requestOf(saved)),
    renewsState: true,
  });
  protected readonly isPending = computed(() => this.receipt.state() === pending);
  protected readonly amounts = computed(() => {
    const { formAmount, currencySymbol } = this.receipt.saved()?.transfer ?? {};
    return formAmount ? [this.money.transform(formAmount.amount, { currency: currencySymbol?.object?.symbol })] : [];
  });
  protected readonly time = computed(() => receiptTime(this.receipt.saved()?.operationDateTime));
  protected readonly beneficiary = computed(() => {
    const beneficiary = this.receipt.saved()?.transfer.beneficiary;
    return beneficiary && [beneficiary.name, beneficiary.address, place(beneficiary.city, beneficiary.country?.label)];
  });

  private async readTransfer(): Promise<SentTransfer | undefined> {
    const { saveResponse: saved, transferAmountAbroad: transfer } = await this.data.read(
      'saveResponse',
      'transferAmountAbroad',
    );
    return saved && transfer ? { ...saved, transfer } : undefined;
  }

  protected async goDetailConstancy(): Promise<void> {
    await this.receipt.openDetail(
      (saved) => this.transferService.historyTransferAbroadDetail(requestOf(saved)),
      async (saved, dataDetail, trackerDetail) => {
        if (!(await this.data.keep({ trackerDetail }))) return;
        const props = { saveData: { data: saved }, dataDetail };
        await this.sheets.open(TransferAbroadConstancyDetailComponent, 'Detalle de transferencia', props);
      },
    );
  }

  protected async shareImageConstancy(): Promise<void> {
    // The heading for an unknown state says that the transfer waits for signatures. The picture must say the same.
    const state = this.receipt.stage() === 'untracked' ? pending : this.receipt.state();
    const status = OPERATION_IMG_STATUS.find(({ value }) => value === state)?.label;
    await this.receipt.share((saved) => {
      const { transferAbroadNumber, companyID } = requestOf(saved);
      const request =
        status && ShareImgTransferAbroadRequest.createObjectDefault(status, transferAbroadNumber, companyID);
      return { request: request && this.transferService.shareImageTransferAbroad(request), name: transferAbroadNumber };
    });
  }

  protected async onNewTransfer(): Promise<void> {
    await this.navigation.newTransfer({ transferType: TRANSFER_TYPES.abroad.code });
  }
}
