import { Component, inject, input } from '@angular/core';
import type { ApiAnswer, ApiRefusal } from '@bank/api-answer';
import type { SaveMoneyExchangeRequest } from '@bank/evidence/digital-evidence';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import type { Amount, SavedOperation } from '@bank/operation';
import { EMPTY_AUTHORIZATION, EMPTY_CLIENT } from '@bank/save-operation';
import { ConfirmFormComponent } from '@operations/confirm-sheet/confirm-form.component';
import { type Approval, ConfirmSheet } from '@operations/confirm-sheet/confirm-sheet';
import { moneyTo, type Operation } from '@operations/confirm-sheet/outcome-memory.service';
import { RateHolderService } from '@operations/exchange/rate-holder.service';
import { MoneyExchangeGeneralService } from '../money-exchange-general.service';

export interface MoneyExchangeResult {
  readonly status?: true;
  readonly error?: ApiRefusal;
}

/** Confirms a money exchange at the reserved rate. */
@Component({
  selector: 'qno-money-exchange-confirm-modal',
  imports: [ConfirmFormComponent],
  template: '<qno-confirm-form [sheet]="this" />',
})
export class MoneyExchangeConfirmModalComponent extends ConfirmSheet<SavedOperation, MoneyExchangeResult> {
  private readonly exchangeService = inject(MoneyExchangeService);
  private readonly rates = inject(RateHolderService);
  protected override readonly flow = inject(MoneyExchangeGeneralService);

  readonly request = input.required<SaveMoneyExchangeRequest>();
  /** The amount that the user did not type. */
  readonly calculated = input<Amount>();

  protected override payment(): Amount {
    return this.request().transaction;
  }

  /** The amount that the company gets, as on the confirmation. */
  protected override amounts(): readonly Amount[] {
    const isTyped = this.flow.form().formControlSelected === 'endAmount';
    return [(!isTyped && this.calculated()) || this.payment()];
  }

  protected override operation(): Operation {
    return moneyTo(this.request().destination.idProduct, this.payment(), this.calculated());
  }

  override needsToken(): boolean {
    return false;
  }

  protected override confirmRepetition(operation: Operation): Promise<boolean> {
    return this.duplicated.confirmIfExchangeDuplicated(this.request(), operation);
  }

  protected override save({ password, monitor, device }: Approval) {
    const request = {
      ...this.request(),
      authorization: EMPTY_AUTHORIZATION,
      credentials: { password, keyboard: null },
      clientData: { ...EMPTY_CLIENT, monitor },
      evidenceData: device,
    };
    return this.rates.spend(this.exchangeService.saveMoneyExchangeHmac(request));
  }

  protected override async saved(answer: ApiAnswer<SavedOperation>): Promise<MoneyExchangeResult> {
    await this.duplicated.saveExchangeTransfer(this.request());
    this.flow.saveResponse = answer;
    return { status: true };
  }

  /** Shows the bank's own text when the rate has expired. */
  protected override refused(error: ApiRefusal): MoneyExchangeResult {
    return { error };
  }
}
