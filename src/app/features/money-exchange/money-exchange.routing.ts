/*
 * Maps the steps of a money exchange to their pages, from the quote to the receipt. An empty path
 * leads to the quote page, the only page here without NavegationGuard, and the accounts and
 * confirmation pages open as children of AccountConfirmOutletPage. The path texts come from the
 * shared constants that the flow also navigates with.
 */
import type { Routes } from '@angular/router';
import { withReceipt } from '@operations/receipt/with-receipt';
import { NavegationGuard } from '@session/navegation.guard';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';
import { AccountConfirmOutletPage } from './account-confirm-outlet.page';

const { quote, timerScreen, accountConfirmOutlet } = moneyExchangeRoutesConst;
const { accounts, confirmation } = accountConfirmOutlet;

/**
 * Both empty paths need pathMatch 'full': an empty path is a prefix of every URL, so without it
 * the redirect would also catch the other steps. The outlet component is imported directly and
 * loads with these routes, while the pages load on demand.
 */
export const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: quote.path },
  {
    path: quote.path,
    loadComponent: () =>
      import('./quote/money-exchange-data.page').then(({ MoneyExchangeDataPage }) => MoneyExchangeDataPage),
  },
  {
    path: timerScreen.path,
    canActivate: [NavegationGuard],
    // The second loader of the confirmation route imports this module too. The browser evaluates
    // it once, so the later of the two gets the module that is already loaded.
    loadComponent: () => import('./timer-screen/timer-screen.page').then(({ TimerScreenPage }) => TimerScreenPage),
  },
  {
    path: accountConfirmOutlet.path,
    component: AccountConfirmOutletPage,
    children: [
      { path: '', pathMatch: 'full', redirectTo: accounts.path },
      {
        path: accounts.path,
        data: accounts.data,
        canActivate: [NavegationGuard],
        loadComponent: () =>
          import('./accounts/money-exchange-accounts.page').then(
            ({ MoneyExchangeAccountsPage }) => MoneyExchangeAccountsPage,
          ),
      },
      {
        path: confirmation.path,
        data: confirmation.data,
        canActivate: [NavegationGuard],
        loadComponent: withReceipt(
          () =>
            import('./confirmation/money-exchange-confirmation.page').then(
              ({ MoneyExchangeConfirmationPage }) => MoneyExchangeConfirmationPage,
            ),
          () =>
            Promise.all([
              import('./timer-screen/timer-screen.page'),
              import('./receipt/money-exchange-constancy.page'),
            ]),
        ),
      },
    ],
  },
];
