import { inject, Injectable } from '@angular/core';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_EXCHANGE } from '@shared/texts/message-exchange.constants';
import { AlertService } from '@ui/dialogs/alert.service';

/** Explains what a user can exchange, and how to get a better rate for a large amount. */
@Injectable({ providedIn: 'root' })
export class ExchangeHelpService {
  private readonly alertService = inject(AlertService);

  showRules(): void {
    void this.alertService.dialogShow(MESSAGE_EXCHANGE.moneyExchangeRules);
  }

  showPreferentialRate(): void {
    void this.alertService.dialogShow({
      ...MESSAGE_EXCHANGE.moneyExchangePreferentialRate,
      type: AlertType.info,
      iconSize: 88,
    });
  }
}
