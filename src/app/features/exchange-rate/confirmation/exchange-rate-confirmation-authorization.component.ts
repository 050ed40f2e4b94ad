/*
 * Sends an exchange between the company's own accounts and supplies the steps that the confirm
 * sheet leaves to its subclasses. A try, whether answered or failed, is written to the draft
 * before its outcome travels on, with the password blanked. A success is also remembered for the
 * question about repeated orders. What the page receives is either a status or an error, the
 * latter rebuilt with the status code noted during the failed try.
 */
import { Component, inject, input } from '@angular/core';
import { catchError, concatMap } from 'rxjs';
import type { ApiAnswer, ApiFailure, ApiRefusal } from '@bank/api-answer';
import type { Amount, SavedOperation } from '@bank/operation';
import { TransferService } from '@bank/transfer/transfer.service';
import { ConfirmFormComponent } from '@operations/confirm-sheet/confirm-form.component';
import { type Approval, ConfirmSheet } from '@operations/confirm-sheet/confirm-sheet';
import { moneyTo, type Operation } from '@operations/confirm-sheet/outcome-memory.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { CODE_INVALID_PASSWORD_CORE } from '@shared/texts/code-error.constants';
import { type CompleteExchange, CURRENCIES } from '../exchange';
import { ExchangeData } from '../exchange-data';
import { exchangeOrder, saveOwnRequest, type SaveOwnRequest } from './save-own-request';

/**
 * The sheet fills one of the two: saved sets status, refused sets error.
 */
export interface ExchangeResult {
  readonly status?: true;
  readonly error?: ApiFailure;
}

/** Confirms an exchange at the company's rate. It needs only the web password. */
@Component({
  selector: 'qno-exchange-rate-confirmation-authorization',
  imports: [ConfirmFormComponent],
  template: '<qno-confirm-form [sheet]="this" />',
})
export class ExchangeRateConfirmationAuthorizationComponent extends ConfirmSheet<SavedOperation, ExchangeResult> {
  private readonly transferService = inject(TransferService);
  private readonly collector = inject(CollectorPluginService);
  private readonly data = inject(ExchangeData);
  private readonly telemetry = inject(TelemetryProviderUsecase);

  readonly exchange = input.required<CompleteExchange>();
  /**
   * Noted in save, because refused is handed the refusal without its status code, and the page
   * chooses its way of telling the error by that code.
   */
  private failedStatus?: number;

  override needsToken(): boolean {
    return false;
  }

  protected override payment(): Amount {
    return exchangeOrder(this.exchange()).transaction;
  }

  protected override operation(): Operation {
    const { destinyAccount, operation, startAmount = 0, endAmount = 0 } = this.exchange();
    const { from, to } = CURRENCIES[operation];
    const paid = { amount: startAmount, currency: from.value };
    return moneyTo(destinyAccount.id, paid, { amount: endAmount, currency: to.value });
  }

  /**
   * Asks with an order built by the same function as the one stored in saved, so both describe the
   * exchange alike.
   */
  protected override confirmRepetition(operation: Operation): Promise<boolean> {
    return this.duplicated.confirmIfOwnDuplicated(exchangeOrder(this.exchange()), operation);
  }

  protected override save(approval: Approval) {
    const request = saveOwnRequest(this.exchange(), approval, this.collector.getCSID());
    // Stored after every try, also when the sheet is already closed.
    return this.transferService.saveOwnTransferHmac(request).pipe(
      catchError(async (failure: ApiFailure) => {
        // This handler stands before concatMap, so it sees failures of the request and not those
        // of storing a successful answer.
        this.failedStatus = failure.status;
        await this.keep(request, null);
        // A try with an invalid password is stored but not sent to telemetry as a failed exchange.
        if (failure.error?.errorCode !== CODE_INVALID_PASSWORD_CORE) this.report(request, false);
        // Thrown again so that the sheet still sees a failure; a returned value would pass into
        // concatMap as an answer.
        throw failure;
      }),
      concatMap(async (answer) => {
        // The answer is emitted after this write has ended, so whoever receives it finds it in the
        // draft.
        await this.keep(request, answer);
        this.report(request, true, answer.trackingId);
        return answer;
      }),
    );
  }

  protected override async saved(): Promise<ExchangeResult> {
    await this.duplicated.saveOwnTransfer(exchangeOrder(this.exchange()));
    return { status: true };
  }

  protected override refused(error: ApiRefusal): ExchangeResult {
    return { error: { status: this.failedStatus, error } };
  }

  private async keep(request: SaveOwnRequest, saveResponse: ApiAnswer<SavedOperation> | null): Promise<void> {
    // Both levels are copied, so blanking the password does not touch the request that was sent.
    const saveRequest = { ...request, credentials: { ...request.credentials, password: '' } };
    await this.data.keep({ saveRequest, saveResponse });
  }

  private report({ transaction }: SaveOwnRequest, success: boolean, trackingId?: string): void {
    const hasTicket = !!transaction.ticketExchangeRate;
    this.telemetry.sendBizEvent('TransactionalZOV', { eventName: 'ExchangeRateApp', hasTicket, trackingId, success });
  }
}
