import { Component, inject, input } from '@angular/core';
import { MoneyExchangeService } from '@data/services/money-exchange.service';
import type { ApiAnswer, ApiRefusal } from '@domain/entities/api-answer';
import type { MoneyExchange } from '@domain/entities/digital-evidence';
import type { SavedOperation } from '@domain/entities/operation';
import { EMPTY_AUTHORIZATION, EMPTY_CLIENT } from '@domain/entities/save-operation';
import { MoneyExchangeGeneralService } from '@features/money-exchange/money-exchange-general.service';
import { type Approval, CONFIRM_SHEET_IMPORTS, ConfirmSheet, type Payment } from '../confirm-sheet/confirm-sheet';

export interface MoneyExchangeResult {
  readonly status?: true;
  readonly error?: ApiRefusal;
}

/** Confirms that dollars are bought or sold at the reserved rate. */
@Component({
  selector: 'qno-money-exchange-confirm-modal',
  imports: CONFIRM_SHEET_IMPORTS,
  templateUrl: '../confirm-sheet/confirm-sheet.html',
  styleUrl: '../confirm-sheet/confirm-sheet.css',
})
export class MoneyExchangeConfirmModalComponent extends ConfirmSheet<SavedOperation, MoneyExchangeResult> {
  private readonly exchangeService = inject(MoneyExchangeService);
  protected override readonly flow = inject(MoneyExchangeGeneralService);

  readonly request = input.required<MoneyExchange>();

  protected override payment(): Payment {
    const { chargeProduct, transaction } = this.request();
    return { charge: chargeProduct.idProduct, amount: transaction.amount, currency: transaction.currency };
  }

  protected override needsToken(): boolean {
    return false;
  }

  protected override isWanted(): Promise<boolean> {
    return this.duplicated.confirmIfDuplicated(this.request());
  }

  protected override save({ password, monitor, device }: Approval) {
    const request = {
      ...this.request(),
      authorization: EMPTY_AUTHORIZATION,
      credentials: { password, keyboard: null },
      clientData: { ...EMPTY_CLIENT, monitor },
      evidenceData: device,
    };
    return this.exchangeService.saveMoneyExchangeHmac(request);
  }

  protected override async saved(answer: ApiAnswer<SavedOperation>): Promise<MoneyExchangeResult> {
    await this.duplicated.saveOperation(this.request());
    this.flow.saveResponse = answer;
    return { status: true };
  }

  /** The bank's own words tell of a rate that has run out. */
  protected override refused(error: ApiRefusal): MoneyExchangeResult {
    return { error };
  }
}
