/*
 * Maps the addresses of the operation area to the menu and to the receipt pages, each loaded by a
 * dynamic import when its route needs it. The empty address redirects to the menu and has to match
 * in full, since an empty path is a prefix of every address. Paths come from the shared route
 * constants, and `framed` joins each of them with its page.
 */
import type { Routes } from '@angular/router';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { framed } from '../framed.routes';

/**
 * The redirect and the menu's own route both read `list`, so a changed path stays the same in
 * both. A new receipt needs an entry in these constants as well as a route below.
 */
const {
  list,
  transferConstancyTin,
  transferConstancyCam,
  payConstancy,
  creditPaymentConstancy,
  authorizationConstancy,
  authorizationConstancyCam,
  exchangeRateConstancy,
  moneyExchangeConstancy,
  sunatPaymentConstancy,
  transferAbroadConstancy,
  lineTurnConstancy,
} = mainRoutesConst.operation;

/**
 * Two routes show this receipt, so the import is written once and passed to both. A change of the
 * page affects both addresses.
 */
const transferConstancy = () =>
  import('@features/transfer/receipt/transfer-constancy.page').then(
    ({ TransferConstancyPage }) => TransferConstancyPage,
  );

/**
 * Shared in the same way by the two authorization routes.
 */
const authorizationResult = () =>
  import('@features/authorization/result/authorization-constancy.page').then(
    ({ AuthorizationConstancyPage }) => AuthorizationConstancyPage,
  );

/** The menu "Operar" and all receipts. The receipt pages are in the folders of their flows. */
export const operationRoutes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: list.path },
  framed(list, () => import('./operation-list/operation-list.page').then(({ OperationListPage }) => OperationListPage)),
  framed(transferConstancyTin, transferConstancy),
  framed(transferConstancyCam, transferConstancy),
  framed(payConstancy, () =>
    import('@features/pay-service/receipt/pay-service-constancy.page').then(
      ({ PayServiceConstancyPage }) => PayServiceConstancyPage,
    ),
  ),
  framed(creditPaymentConstancy, () =>
    import('@features/credit-payment/receipt/credit-payment-constancy.page').then(
      ({ CreditPaymentConstancyPage }) => CreditPaymentConstancyPage,
    ),
  ),
  framed(exchangeRateConstancy, () =>
    import('@features/exchange-rate/receipt/exchange-rate-constancy.page').then(
      ({ ExchangeRateConstancyPage }) => ExchangeRateConstancyPage,
    ),
  ),
  framed(moneyExchangeConstancy, () =>
    import('@features/money-exchange/receipt/money-exchange-constancy.page').then(
      ({ MoneyExchangeConstancyPage }) => MoneyExchangeConstancyPage,
    ),
  ),
  framed(authorizationConstancy, authorizationResult),
  framed(authorizationConstancyCam, authorizationResult),
  framed(sunatPaymentConstancy, () =>
    import('@features/sunat-payment/receipt/sunat-payment-constancy.page').then(
      ({ SunatPaymentConstancyPage }) => SunatPaymentConstancyPage,
    ),
  ),
  framed(transferAbroadConstancy, () =>
    import('@features/transfer-abroad/receipt/transfer-abroad-constancy.page').then(
      ({ TransferAbroadConstancyPage }) => TransferAbroadConstancyPage,
    ),
  ),
  framed(lineTurnConstancy, () =>
    import('@features/line-turn/receipt/line-turn-constancy.page').then(
      ({ LineTurnConstancyPage }) => LineTurnConstancyPage,
    ),
  ),
];
