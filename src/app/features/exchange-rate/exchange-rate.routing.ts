/*
 * Maps the steps of the exchange to their pages and loads each page only when its route is opened.
 * The empty path leads to the data step, and only on a full match, because as a prefix it would
 * match every path. The confirmation route also hands withReceipt a loader for the receipt page.
 */
import type { Routes } from '@angular/router';
import { withReceipt } from '@operations/receipt/with-receipt';
import { exchangeRateRoutesConst } from '@shared/routes/exchange-rate-routes.constants';

const { data, accounts, confirmation } = exchangeRateRoutesConst;

/** Exchange between own accounts at the company's rate. */
export const exchangeRateRoutes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: data.path },
  {
    path: data.path,
    loadComponent: () =>
      import('./data/exchange-rate-data.page').then(({ ExchangeRateDataPage }) => ExchangeRateDataPage),
  },
  {
    path: accounts.path,
    loadComponent: () =>
      import('./accounts/exchange-rate-accounts.page').then(({ ExchangeRateAccountsPage }) => ExchangeRateAccountsPage),
  },
  {
    path: confirmation.path,
    loadComponent: withReceipt(
      () =>
        import('./confirmation/exchange-rate-confirmation.page').then(
          ({ ExchangeRateConfirmationPage }) => ExchangeRateConfirmationPage,
        ),
      () => import('./receipt/exchange-rate-constancy.page'),
    ),
  },
];
