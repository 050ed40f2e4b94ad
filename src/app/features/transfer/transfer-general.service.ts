import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { ExchangeQuote } from '@bank/exchange/exchange-quote';
import type { Amount } from '@bank/operation';
import type { ProductWithBalances } from '@bank/product/product';
import type { RateOffer } from '@operations/exchange/reserved-rate';
import { TransferRate } from '@operations/exchange/transfer-rate';
import { TransferStepsService } from '@operations/transfer-steps/transfer-steps.service';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { MONEY_EXCHANGE_CONST } from '@shared/tables/money-exchange.constants';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { TransferNavigationService } from './transfer-navigation.service';

/** The reserved rate of the transfer between own accounts that the user is entering. */
@Injectable({ providedIn: 'root' })
export class TransferGeneralService extends TransferRate {
  private readonly steps = inject(TransferStepsService);
  private readonly navigation = inject(TransferNavigationService);

  /** The amount was typed in the currency of the charge account. */
  isSameCurrency = true;
  /** Accounts of the last transfer, for its receipt. */
  chargeAccount?: ProductWithBalances;
  destinyAccount?: ProductWithBalances;
  /** The amount page works out its amounts anew when the user comes back to it for this. */
  exceedTransactionalLimits = false;

  protected override readonly pages = [
    `/${transferRoutesConst.path}/own${transferRoutesConst.confirmationTin.fullPath}`,
  ];
  protected override readonly words = {
    decline: MONEY_EXCHANGE_CONST.buttonSecondLabelTransfer,
    back: MONEY_EXCHANGE_CONST.buttonFirstLabelTransfer,
    timeOut: 'Permaneciste sin actividad. Deberás volver a cotizar.',
  };

  override clearVariables(): void {
    super.clearVariables();
    this.isSameCurrency = true;
    this.chargeAccount = undefined;
    this.destinyAccount = undefined;
    this.exceedTransactionalLimits = false;
  }

  /** Whether the user alone can send what the charge account pays at this quote. */
  checkSignatureFor({ requested, total }: ExchangeQuote): Observable<boolean> {
    const charged = this.isSameCurrency ? requested : total;
    const amounts: Amount[] = [{ amount: charged?.currencyValue ?? 0, currency: charged?.currencyCode ?? '' }];
    const { economicGroup = '', productChargeId = '', destinationAccount } = this.form() ?? {};
    return this.transferService
      .checkSingleSignatureThird({
        amounts,
        idChargeProduct: productChargeId,
        transactionType: TRANSFER_TYPES.own.transferHistory,
        destinationAccount,
        companyIDSelected: economicGroup,
      })
      .pipe(map(({ data }) => data.ok));
  }

  protected override checkSignature({ comparison, quote }: RateOffer<ExchangeQuote>) {
    return comparison === 'WORST' ? this.checkSignatureFor(quote) : undefined;
  }

  protected override exceedsLimits(): void {
    this.exceedTransactionalLimits = true;
    void this.navigation.goBack();
  }

  override async dropQuote(): Promise<void> {
    this.form.set(undefined);
    await this.steps.forget('amountForm', 'exchangeRate', 'chargeAccount', 'destinyAccount');
  }

  protected override goBack(): Promise<void> {
    return this.navigation.goBack();
  }
}
