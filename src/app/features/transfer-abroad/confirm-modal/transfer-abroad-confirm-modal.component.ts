/*
 * Supplies the steps of ConfirmSheet that are particular to a transfer abroad, while the form in
 * the template drives the sheet through the instance it gets. The steps name the payment, build
 * and send the request, and turn the bank's answer into the result for the page that opened the
 * sheet. All of them read the same request input.
 */
import { Component, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import type { ApiAnswer, ApiRefusal } from '@bank/api-answer';
import type { Amount } from '@bank/operation';
import { frequentTransferRequest, frequentTransferReset } from '@bank/store/transfer.actions';
import {
  SaveTransferAbroadRequest,
  SaveTransferAbroadRequestInterm,
  type TransferAbroadToSave,
} from '@bank/transfer/save-transfer-abroad-request';
import type { SavedAbroadTransfer } from '@bank/transfer/transfer-abroad-detail';
import { TransferService } from '@bank/transfer/transfer.service';
import { ConfirmFormComponent } from '@operations/confirm-sheet/confirm-form.component';
import { type Approval, ConfirmSheet, type SheetResult } from '@operations/confirm-sheet/confirm-sheet';
import { moneyTo, type Operation } from '@operations/confirm-sheet/outcome-memory.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import type { ErrorRecord } from '@shared/texts/alert.types';
import { AbroadData } from '../abroad-data';

/** Data of the transfer abroad. */
export interface TransferAbroadToConfirm extends TransferAbroadToSave {
  /**
   * The flag picks the kind of request in save().
   */
  readonly recipient: TransferAbroadToSave['recipient'] & { readonly intermediaryBankCheck?: boolean };
  /**
   * Tells saved() whether the transfer also becomes a frequent one.
   */
  readonly formAmount: TransferAbroadToSave['formAmount'] & { readonly freqOp?: boolean };
}

/** Confirms a transfer abroad. It shows errors itself, so the page does nothing after a refusal. */
@Component({
  selector: 'qno-transfer-abroad-confirm-modal',
  imports: [ConfirmFormComponent],
  template: '<qno-confirm-form [sheet]="this" />',
})
export class TransferAbroadConfirmModalComponent extends ConfirmSheet<SavedAbroadTransfer, SheetResult> {
  private readonly transferService = inject(TransferService);
  private readonly collector = inject(CollectorPluginService);
  private readonly data = inject(AbroadData);
  private readonly store = inject(Store);

  readonly request = input.required<TransferAbroadToConfirm>();
  /**
   * Counts as not sent: the confirmation page opens the receipt only on success.
   */
  protected override readonly withoutCode = { success: false };

  protected override payment(): Amount {
    const { formAmount, currencySymbol } = this.request();
    return { amount: formAmount.amount, currency: currencySymbol.value };
  }

  protected override operation(): Operation {
    // Built on payment(), so both steps name the same amount and currency.
    return moneyTo(this.request().beneficiary.account, this.payment());
  }

  protected override save({ monitor, device, ...approval }: Approval) {
    console.info('FRAUDE-TRANSFER-ABROAD-6');
    this.collector.sendContext('ZOVA_TRANSFER_ABROAD');
    // A copy, so the token type reaches the request without changing the input.
    const transfer = { ...this.request(), tokenType: approval.tokenType };
    const request = transfer.recipient.intermediaryBankCheck
      ? SaveTransferAbroadRequestInterm.createFormObjectIntermediary(transfer, approval, monitor, device)
      : SaveTransferAbroadRequest.createFormObject(transfer, approval, monitor, device);
    return this.transferService.saveTransferAbroadHmac(request);
  }

  protected override async saved({ data }: ApiAnswer<SavedAbroadTransfer>): Promise<SheetResult> {
    // Awaited, so that it is stored before the page learns of the success. The amount and
    // confirmation pages turn back when they find it, which keeps a sent transfer from being sent
    // twice.
    await this.data.keep({ saveResponse: data });
    if (this.request().formAmount.freqOp) {
      // The reset goes first; after the request, it could wipe what the request brings.
      this.store.dispatch(frequentTransferReset({ validate: '3' }));
      this.store.dispatch(frequentTransferRequest({ validate: '3' }));
    }
    return { success: true };
  }

  protected override refused(refusal: ApiRefusal, error: ErrorRecord): SheetResult {
    // Not awaited, so the result goes back without waiting for the message to be closed.
    void this.globalHandle.handleError({ error: refusal }, true);
    return { error };
  }
}
