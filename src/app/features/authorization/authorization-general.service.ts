import { inject, Injectable, signal } from '@angular/core';
import { map, type Observable, switchMap, tap } from 'rxjs';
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

const { pen, usd } = CURRENCY;
const currencyOf = ({ currency }: { readonly currency: { readonly symbol?: string } }): string | undefined =>
  [pen, usd].find(({ code }) => code === currency.symbol)?.value;

function detailRequestOf({ requestNumber, chargeProduct }: AuthorizationItem): HistoryDetailRequest {
  const account = chargeProduct?.idProduct;
  if (!requestNumber || !account) throw new Error('A request without its number or its account');
  return HistoryDetailRequest.createFormObject(parseInt(requestNumber, 10), account);
}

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

  /** Nobody signs an exchange whose amount the screen can't show. */
  loadDetail(request: AuthorizationItem): Observable<TransferDetail> {
    return this.transferService.historyDetail(detailRequestOf(request)).pipe(
      map(({ data }) => data),
      tap((detail) => {
        const { amount, currency } = detail.transaction;
        if (!amount || !currency.symbol) throw new Error('An exchange without its amount or its currency');
        this.historyDetail.set(detail);
      }),
    );
  }

  /** Loads the exchange and reserves today's rate for its amount. */
  reserveFor(request: AuthorizationItem): Observable<unknown> {
    return this.loadDetail(request).pipe(
      switchMap(({ destinationProduct, transaction }) => {
        const destinationCurrency = currencyOf(destinationProduct);
        const transactionCurrency = currencyOf(transaction);
        const { amount: transactionAmount } = transaction;
        if (!destinationCurrency || !transactionCurrency || !transactionAmount) {
          throw new Error('An exchange without its amount or a currency');
        }
        const transfer = {
          economicGroup: request.companyID,
          productChargeId: detailRequestOf(request).productChargeId,
          destinationCurrency,
        };
        return this.reserveFirst(transfer, { transactionAmount, transactionCurrency });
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
