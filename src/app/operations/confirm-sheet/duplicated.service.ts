import { inject, Injectable } from '@angular/core';
import type { MoneyExchange, OwnTransfer } from '@bank/evidence/digital-evidence';
import { LAST_OPERATION_KEY } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE } from '@shared/texts/message.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { OutcomeMemoryService } from './outcome-memory.service';

type Exchange = OwnTransfer | MoneyExchange;

/** Milliseconds in which the same exchange again looks like a slip. */
const EXPIRATION_TIME = 120000;
const DIALOG_CLASS = 'duplicated-operation';

/** Asks before the same money goes out again, where that looks like a slip. */
@Injectable({ providedIn: 'root' })
export class DuplicatedService {
  private readonly storage = inject(StorageService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly outcomes = inject(OutcomeMemoryService);

  /** For an exchange, whichever of its two ways it takes. False when the user stops. */
  async confirmIfDuplicated(exchange: Exchange): Promise<boolean> {
    return !(await this.isDuplicated(exchange)) || this.ask();
  }

  /** For any operation. False when one like it may have been carried out and the user stops. */
  async confirmIfOutcomeUnknown(operation: string): Promise<boolean> {
    return !(await this.outcomes.isUnknown(operation)) || this.ask();
  }

  /** Mark it `unknown` right before the operation goes out, and `known` once the user has seen how it ended. */
  markOutcome(operation: string, outcome: 'known' | 'unknown'): Promise<void> {
    return this.outcomes.mark(operation, outcome);
  }

  /** Asks in any case. Takes the loading overlay down; "Continuar" puts it up again. */
  async ask(): Promise<boolean> {
    const { role } = await this.alertService.dialogShow({
      ...MESSAGE.potentialDuplicated,
      type: AlertType.alert,
      css: DIALOG_CLASS,
    });
    // "Continuar" is the second button: the one in front is the safe one.
    if (role !== 'secondary') return false;
    await this.loading.show();
    return true;
  }

  /** Call it after a save that succeeded, never after a failed one: the user may well try that again. */
  async saveOperation(exchange: Exchange): Promise<void> {
    await this.storage.set(LAST_OPERATION_KEY, { ...summary(exchange), operationTime: new Date().toISOString() });
  }

  /** For a confirmation that closes while the question is open. */
  async dismissAlert(): Promise<void> {
    await document.querySelector<HTMLIonAlertElement>(`ion-alert.${DIALOG_CLASS}`)?.dismiss();
  }

  private async isDuplicated(exchange: Exchange): Promise<boolean> {
    const last = await this.storage.get<ReturnType<typeof summary> & { operationTime: string }>(LAST_OPERATION_KEY);
    if (!last || Date.parse(last.operationTime) + EXPIRATION_TIME < Date.now()) return false;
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
