import { inject, Injectable } from '@angular/core';
import type { OwnTransfer, SaveMoneyExchangeRequest } from '@bank/evidence/digital-evidence';
import { LAST_OPERATION_KEY } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE } from '@shared/texts/message.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import {
  EXPIRATION_TIME,
  type LastExchange,
  moneyExchange2transfer,
  own2transfer,
  serializeTransfer,
  Transfer,
} from './last-exchange';
import { type Operation, type Outcome, OutcomeMemoryService } from './outcome-memory.service';

const DIALOG_CLASS = 'duplicated-operation';

/** Asks before an operation is sent again, when that is probably a mistake. */
@Injectable({ providedIn: 'root' })
export class DuplicatedService {
  private readonly storage = inject(StorageService);
  private readonly alertService = inject(AlertService);
  private readonly loading = inject(LoadingService);
  private readonly outcomes = inject(OutcomeMemoryService);

  /** Asks when the same operation may already be completed. Answers false when the user doesn't want to continue. */
  async confirmIfRepeated(operation: Operation): Promise<boolean> {
    return !(await this.outcomes.isUnknown(operation)) || this.showDuplicatedAlert();
  }

  /** The same for an exchange at the company's rate. It also asks when the last exchange was equal. */
  confirmIfOwnDuplicated(request: OwnTransfer, operation?: Operation): Promise<boolean> {
    return this.confirmExchange(own2transfer(request), EXPIRATION_TIME.exchangeRate, operation);
  }

  /** The same for an exchange at a quoted rate. */
  confirmIfExchangeDuplicated(request: SaveMoneyExchangeRequest, operation?: Operation): Promise<boolean> {
    return this.confirmExchange(moneyExchange2transfer(request), EXPIRATION_TIME.moneyExchange, operation);
  }

  /**
   * Use `unknown` right before the operation is sent, then `not done` when it was refused, or `known` once the user has
   * seen the result.
   */
  markOutcome(operation: Operation, outcome: Outcome): Promise<void> {
    return this.outcomes.mark(operation, outcome);
  }

  /** Always asks. It hides the loading overlay, and shows it again after "Continuar". */
  async showDuplicatedAlert(): Promise<boolean> {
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
  saveOwnTransfer(request: OwnTransfer): Promise<boolean> {
    return this.storage.set(LAST_OPERATION_KEY, serializeTransfer(own2transfer(request)));
  }

  saveExchangeTransfer(request: SaveMoneyExchangeRequest): Promise<boolean> {
    return this.storage.set(LAST_OPERATION_KEY, serializeTransfer(moneyExchange2transfer(request)));
  }

  /** Closes the question when its confirmation sheet closes. */
  async dismissAlert(): Promise<void> {
    await document.querySelector<HTMLIonAlertElement>(`ion-alert.${DIALOG_CLASS}`)?.dismiss();
  }

  /** Whether the last exchange was the same, and sent less than `time` milliseconds ago. */
  async isDuplicated(exchange: LastExchange, time: number): Promise<boolean> {
    const raw = await this.storage.get<Transfer['raw']>(LAST_OPERATION_KEY);
    const last = raw && new Transfer(raw);
    return !!last && !last.isExpired(time) && last.equals(exchange);
  }

  private async confirmExchange(exchange: LastExchange, time: number, operation?: Operation): Promise<boolean> {
    const isRepeated =
      (operation !== undefined && (await this.outcomes.isUnknown(operation))) ||
      (await this.isDuplicated(exchange, time));
    return !isRepeated || this.showDuplicatedAlert();
  }
}
