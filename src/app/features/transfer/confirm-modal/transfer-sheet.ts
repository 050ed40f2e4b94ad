import { Directive, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import type { ApiAnswer } from '@bank/api-answer';
import type { OwnTransfer } from '@bank/evidence/digital-evidence';
import type { Amount, SavedOperation } from '@bank/operation';
import { frequentTransferRequest, frequentTransferReset } from '@bank/store/transfer.actions';
import type {
  SaveTransferRequest,
  SaveTransferTinObRequest,
  TransferToSave,
} from '@bank/transfer/save-transfer-request';
import type { TransferConfirmationData } from '@bank/transfer/transfer-confirmation-data';
import { TransferService } from '@bank/transfer/transfer.service';
import { type Approval, ConfirmSheet } from '@operations/confirm-sheet/confirm-sheet';
import { SHEET_CONTENT } from '@operations/confirm-sheet/confirm-sheet.service';
import { moneyTo, type Operation } from '@operations/confirm-sheet/outcome-memory.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import type { SendType } from '@shared/tables/transfer-types.constants';
import { TransferData } from '../transfer-data';

export interface TransferToConfirm extends Omit<TransferToSave, 'password' | 'token' | 'tokenType'> {
  readonly transferType: 'OWN' | 'THIRD';
  /** "QNO" is a third party at this bank, "OTHER" an account at another bank. */
  readonly transferTypeSaved: 'OWN' | 'QNO' | 'OTHER';
  /** Only for "OTHER" the user has chosen how the money is sent. */
  readonly sendtype?: SendType | '';
}

export interface TransferResult<Failure> {
  readonly status?: true;
  readonly error?: Failure;
}

/** Height of the sheet's content. Between own accounts, the password is enough. */
export const sheetContent = ({ transferTypeSaved }: TransferToConfirm, hasDigitalToken: boolean): number =>
  SHEET_CONTENT[transferTypeSaved === 'OWN' ? 'password' : hasDigitalToken ? 'note' : 'code'];

type SaveArguments = Parameters<typeof SaveTransferRequest.createFormObject>;

/** Base of the sheets that confirm a domestic transfer. */
@Directive()
export abstract class TransferSheet<Failure> extends ConfirmSheet<SavedOperation, TransferResult<Failure>> {
  private readonly transferService = inject(TransferService);
  private readonly collector = inject(CollectorPluginService);
  private readonly transfer = inject(TransferData);
  private readonly store = inject(Store);

  readonly data = input.required<TransferConfirmationData>();
  /** The amount of an exchange that the user did not type. */
  readonly calculated = input<Amount>();

  /** Builds the request of each kind of transfer. */
  protected abstract readonly requests: {
    readonly own: (...transfer: SaveArguments) => OwnTransfer;
    readonly sameBank: (...transfer: SaveArguments) => SaveTransferRequest;
    readonly otherBank: (...transfer: SaveArguments) => SaveTransferTinObRequest;
  };

  protected override payment(): Amount {
    return this.data();
  }

  protected override operation(): Operation {
    const { transferTypeSaved, destIdProduct, destinyAccount } = this.data();
    const account = transferTypeSaved === 'OWN' ? destIdProduct : destinyAccount;
    return moneyTo(account, this.payment(), this.calculated());
  }

  override needsToken(): boolean {
    return this.data().transferTypeSaved !== 'OWN';
  }

  protected override async save({ password, token, tokenType, monitor, device }: Approval) {
    const data = this.data();
    const approved = { ...data, password: password.trim(), token, tokenType };
    const { ticket = '' } = await this.transfer.read('ticket');
    return this.send([approved, monitor, ticket, this.collector.getCSID(), device], data);
  }

  private send(save: SaveArguments, { transferTypeSaved, sendtype }: TransferToConfirm) {
    switch (transferTypeSaved) {
      case 'OWN':
        this.collector.sendContext('ZOVA_TRANSFER_OWN');
        return this.transferService.saveOwnTransferHmac(this.requests.own(...save));
      case 'QNO':
        this.collector.sendContext('ZOVA_TRANSFER_THIRD');
        return this.transferService.saveTransferHmac(this.requests.sameBank(...save));
      case 'OTHER':
        this.collector.sendContext(sendtype === 'BCR' ? 'ZOVA_TRANSFER_BCR' : 'ZOVA_TRANSFER_CCE');
        return this.transferService.saveTransferTinOBHmac(this.requests.otherBank(...save), sendtype);
    }
  }

  protected override async saved({ data: operation }: ApiAnswer<SavedOperation>): Promise<TransferResult<Failure>> {
    const transfer = this.data();
    await this.transfer.keep({
      transferData: {
        ...transfer,
        tokenType: this.hasDigitalToken() ? 'D' : 'F',
        reqNumber: operation.requestNumber,
        opDateTime: operation.operationDateTime,
        opNumber: operation.operationNumber,
      },
    });
    if (transfer.nameFreqOp) {
      const validate = transfer.transferType === 'OWN' ? '2' : '1';
      this.store.dispatch(frequentTransferReset({ validate }));
      this.store.dispatch(frequentTransferRequest({ validate }));
    }
    return { status: true };
  }
}
