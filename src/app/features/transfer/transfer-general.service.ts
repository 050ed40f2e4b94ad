import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import type { OwnQuote } from '@bank/exchange/exchange-quote';
import type { RateOffer } from '@operations/exchange/reserved-rate';
import { TransferRate } from '@operations/exchange/transfer-rate';
import { SessionMemory } from '@session/session-memory';
import { transferRoutesConst } from '@shared/routes/transfer-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { MONEY_EXCHANGE_CONST } from '@shared/tables/money-exchange.constants';
import { TRANSFER_TYPES } from '@shared/tables/transfer-types.constants';
import { TransferData } from './transfer-data';
import { TransferNavigationService } from './transfer-navigation.service';

/** The reserved rate for the current transfer between own accounts. */
@Injectable({ providedIn: 'root' })
export class TransferGeneralService extends TransferRate {
  private readonly data = inject(TransferData);
  private readonly navigation = inject(TransferNavigationService);

  protected override readonly pages = [
    `/${transferRoutesConst.path}/own${transferRoutesConst.confirmationTin.fullPath}`,
  ];
  protected override readonly words = {
    decline: MONEY_EXCHANGE_CONST.buttonSecondLabelTransfer,
    back: MONEY_EXCHANGE_CONST.buttonFirstLabelTransfer,
    timeOut: 'Permaneciste sin actividad. Deberás volver a cotizar.',
  };

  constructor() {
    super();
    inject(SessionMemory).include(this);
  }

  /** Whether the user is the only signer for this amount. */
  checkSignatureFor({ sale, requested, total }: OwnQuote): Observable<boolean> {
    // `sale` means that the bank sells dollars, so the company pays in soles.
    const paid = sale ? CURRENCY.pen.value : CURRENCY.usd.value;
    const { currencyValue: amount, currencyCode: currency } = requested.currencyCode === paid ? requested : total;
    const amounts = [{ amount, currency }];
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

  protected override checkSignature({ comparison, quote }: RateOffer<OwnQuote>) {
    return comparison === 'WORST' ? this.checkSignatureFor(quote) : undefined;
  }

  /** The amount page asks for a new rate. */
  protected override exceedsLimits(): void {
    void this.data.forget('exchangeRate').then(() => this.navigation.goBack());
  }

  clearFormFields(): void {
    this.form.set(undefined);
  }

  /** Deletes the stored amount and its rate. The next quote is for the same accounts. */
  async removeData(): Promise<void> {
    const { amountForm } = await this.data.read('amountForm');
    if (amountForm) await this.data.keep({ amountForm: { ...amountForm, amount: '' } });
    await this.data.forget('exchangeRate', 'chargeAccount', 'destinyAccount');
  }

  protected override async dropQuote(): Promise<void> {
    this.clearFormFields();
    await this.removeData();
  }

  protected override goBack(): Promise<void> {
    return this.navigation.goBack();
  }
}
