import { inject, Injectable, signal } from '@angular/core';
import { type Observable, switchMap, tap } from 'rxjs';
import type { AuthorizationItem } from '@bank/authorization/authorization';
import { HistoryDetailRequest } from '@bank/transfer/transfer-detail-request';
import type { TransferDetail } from '@bank/transfer/transfer-detail';
import { TransferRate } from '@operations/exchange/transfer-rate';
import { SessionMemory } from '@session/session-memory';
import { authorizationRoutesConst } from '@shared/routes/authorization-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { CURRENCY } from '@shared/tables/currency.constants';
import { MONEY_EXCHANGE_CONST } from '@shared/tables/money-exchange.constants';
import { AuthorizationData } from './authorization-data';

const currencyOf = (symbol: string): string => (symbol === CURRENCY.usd.code ? CURRENCY.usd.value : CURRENCY.pen.value);

/** The currency exchange that the user authorizes. Its last signer reserves the rate. */
@Injectable({ providedIn: 'root' })
export class AuthorizationGeneralService extends TransferRate {
  private readonly data = inject(AuthorizationData);

  readonly historyDetail = signal<TransferDetail | undefined>(undefined);
  /** Whether the last authorization completed its request. */
  isLastSigner = true;

  protected override readonly pages = [`/${authorizationRoutesConst.confirmation.fullPath}`];
  protected override readonly words = {
    decline: MONEY_EXCHANGE_CONST.buttonSecondLabelAuthorization,
    back: MONEY_EXCHANGE_CONST.buttonFirstLabelAuthorization,
  };

  constructor() {
    super();
    inject(SessionMemory).include(this);
  }

  override clearVariables(): void {
    super.clearVariables();
    this.historyDetail.set(undefined);
    this.isLastSigner = true;
  }

  loadDetail({ requestNumber, chargeProduct }: AuthorizationItem): Observable<unknown> {
    const request = HistoryDetailRequest.createFormObject(parseInt(requestNumber, 10), chargeProduct?.idProduct ?? '');
    return this.transferService.historyDetail(request).pipe(tap(({ data }) => this.historyDetail.set(data)));
  }

  /** Loads the exchange and reserves today's rate for its amount. */
  reserveFor(request: AuthorizationItem): Observable<unknown> {
    return this.loadDetail(request).pipe(
      switchMap(() => {
        const { destinationProduct, transaction } = this.historyDetail() ?? {};
        const rated = {
          economicGroup: request.companyID ?? '',
          productChargeId: request.chargeProduct?.idProduct ?? '',
          destinationCurrency: currencyOf(destinationProduct?.currency.symbol ?? ''),
        };
        const requested = {
          currencyValue: transaction?.amount ?? 0,
          currencyCode: currencyOf(transaction?.currency.symbol ?? ''),
        };
        this.quoted(rated, { requested });
        return this.reserveQuoted();
      }),
    );
  }

  protected override async dropQuote(): Promise<void> {
    this.form.set(undefined);
    await this.data.clear();
  }

  protected override async goBack(): Promise<void> {
    await this.nav.navigateBack(mainRoutesConst.authorization.fullPath);
  }
}
