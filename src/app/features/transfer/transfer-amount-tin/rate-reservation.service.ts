import { inject, Injectable } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { ApiFailure } from '@bank/api-answer';
import type { OwnQuote } from '@bank/exchange/exchange-quote';
import { rateOf } from '@operations/exchange/transfer-rate';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { escapeHtml } from '@shared/helpers/fill-text';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { MONEYEXCHANGEADJUSTMENT } from '@shared/tables/money-exchange.constants';
import { AlertType } from '@shared/texts/alert.types';
import { MESSAGE_EXCHANGE } from '@shared/texts/message-exchange.constants';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import type { Visit } from '@ui/page/visit';
import { TransferGeneralService } from '../transfer-general.service';

/** The bank reserves a rate for one dollar or more. */
const MINIMUM = { transactionAmount: 1, transactionCurrency: CURRENCY.usd.value };

/** Reserves the rate of the amount page for the confirmation. */
@Injectable({ providedIn: 'root' })
export class RateReservationService {
  private readonly alertService = inject(AlertService);
  private readonly general = inject(TransferGeneralService);
  private readonly globalHandle = inject(GlobalHandleService);
  private readonly loading = inject(LoadingService);
  private readonly nav = inject(NavController);

  /** Returns the rate that the user accepts, possibly a new one, or "another" if the user wants another quote. */
  async agree(visit: Visit, shown: OwnQuote): Promise<OwnQuote | 'another' | undefined> {
    const compared = await this.ask(visit.ask(this.general.compareRates()));
    if (!compared || compared.result === 'SAME') return compared && shown;
    const { rate } = rateOf(compared.exchangeRate);
    const { role } = await this.alertService.dialogShow({
      ...MESSAGE_EXCHANGE.exchangeRateValidity,
      type: AlertType.alert,
      message: `Esta es la nueva tasa vigente: <br><b>${escapeHtml(String(rate))}</b>`,
    });
    await this.loading.show();
    return role === 'primary' ? compared.exchangeRate : 'another';
  }

  /**
   * Whether the user can confirm the transfer: with a reserved rate, or without one if others have to sign too. Opens
   * the home if the company has reached its limit for money exchange.
   */
  async reserve(visit: Visit, quote: OwnQuote): Promise<boolean> {
    const isEnough = await this.ask(visit.ask(this.general.checkSignatureFor(quote)));
    this.general.isSingleSignature.set(isEnough ?? false);
    if (!isEnough) return isEnough === false;
    const amount = quote.adjustment === MONEYEXCHANGEADJUSTMENT.LIMIT_MIN ? MINIMUM : undefined;
    try {
      return (await visit.ask(this.general.reserveQuoted(amount))) !== undefined;
    } catch (failure) {
      const { mayTryAgain } = await this.general.tellRefusal(failure as ApiFailure);
      if (!mayTryAgain) await this.leave();
      return false;
    }
  }

  private async leave(): Promise<void> {
    await this.general.removeData();
    this.general.clearVariables();
    await this.nav.navigateRoot(mainRoutesConst.home.fullPath);
  }

  /** Shows an error to the user and returns undefined. */
  private ask<T>(answer: Promise<T>): Promise<T | undefined> {
    return answer.catch((failure: unknown) => {
      void this.globalHandle.handleError(failure, true);
      return undefined;
    });
  }
}
