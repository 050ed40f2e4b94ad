import { inject, Injectable } from '@angular/core';
import type { SaveMoneyExchangeRequest, OwnTransfer } from '@bank/evidence/digital-evidence';
import { LAST_OPERATION_KEY } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE } from '@shared/texts/message.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { type Operation, type Outcome, OutcomeMemoryService } from './outcome-memory.service';

export type Exchange = OwnTransfer | SaveMoneyExchangeRequest;

/** Within this time, the same exchange again is probably a mistake. */
const REPEAT_WITHIN_MS = 120_000;
const DIALOG_CLASS = 'duplicated-operation';

/** Asks before an operation is sent again, when that is probably a mistake. */
@Injectable({ providedIn: 'root' })
export class DuplicatedService {
  private readonly storage = inject(StorageService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly outcomes = inject(OutcomeMemoryService);

  /**
   * Asks when the same operation may already be completed, and for exchanges also when the last one was equal. Answers
   * false when the user doesn't want to continue.
   */
  async confirmIfRepeated(operation: Operation, exchange?: Exchange): Promise<boolean> {
    const isRepeated =
      (await this.outcomes.isUnknown(operation)) || (exchange !== undefined && (await this.isDuplicated(exchange)));
    return !isRepeated || this.ask();
  }

  /**
   * Use `unknown` right before the operation is sent, then `not done` when it was refused, or `known` once the user has
   * seen the result.
   */
  markOutcome(operation: Operation, outcome: Outcome): Promise<void> {
    return this.outcomes.mark(operation, outcome);
  }

  /** Always asks. It hides the loading overlay, and shows it again after "Continuar". */
  async ask(): Promise<boolean> {
    const { role } = await this.alertService.dialogShow({
      ...MESSAGE.potentialDuplicated,
      type: AlertType.alert,
      css: DIALOG_CLASS,
    });
    // "Continuar" is the second button, because the first one should be the safe choice.
    if (role !== 'secondary') return false;
    await this.loading.show();
    return true;
  }

  /** Call it only after a success: a failed exchange may be sent again without a question. */
  async saveOperation(exchange: Exchange): Promise<void> {
    await this.storage.set(LAST_OPERATION_KEY, { ...summary(exchange), operationTime: new Date().toISOString() });
  }

  /** Closes the question when its confirmation sheet closes. */
  async dismissAlert(): Promise<void> {
    await document.querySelector<HTMLIonAlertElement>(`ion-alert.${DIALOG_CLASS}`)?.dismiss();
  }

  private async isDuplicated(exchange: Exchange): Promise<boolean> {
    const last = await this.storage.get<ReturnType<typeof summary> & { operationTime: string }>(LAST_OPERATION_KEY);
    if (!last || Date.parse(last.operationTime) + REPEAT_WITHIN_MS < Date.now()) return false;
    const { accOrigin, accDestination, amount } = summary(exchange);
    return (
      last.accOrigin === accOrigin &&
      last.accDestination === accDestination &&
      last.amount.value === amount.value &&
      last.amount.currency === amount.currency
    );
  }
}

function summary({ chargeProduct, destination, transaction }: Exchange) {
  return {
    accOrigin: chargeProduct.idProduct,
    accDestination: destination.idProduct,
    amount: { value: transaction.amount, currency: transaction.currency },
  };
}
