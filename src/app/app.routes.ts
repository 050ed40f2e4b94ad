import type { Route, Routes } from '@angular/router';
import { mainRoutesConst } from '@shared/utils/constants/routes/main-routes.constants';
import { publicRoutesConst } from '@shared/utils/constants/routes/public-routes.constants';

const PENDING = () => import('@pages/pending/pending.page').then(({ PendingPage }) => PendingPage);

/** An area that is still to come: every address below it opens one page that says so and leads back. */
function pending(path: string): Route {
  return { path, children: [{ path: '**', loadComponent: PENDING }] };
}

/**
 * Every area loads when it is first entered. There is no entry for the empty path or an unknown one:
 * start-up opens the first page, and a wrong address leaves the page that is shown.
 */
export const appRoutes: Routes = [
  pending(publicRoutesConst.welcome.path),
  pending(publicRoutesConst.login.path),
  pending('auth'),
  {
    path: mainRoutesConst.path,
    loadChildren: () => import('@features/main/main.routing').then(({ mainRoutes }) => mainRoutes),
  },
  { path: 'transfer/:id', children: [{ path: '**', loadComponent: PENDING }] },
  pending('transfer-abroad'),
  pending('pay-service'),
  pending('exchange-rate'),
  {
    path: 'money-exchange',
    loadChildren: () =>
      import('@features/money-exchange/money-exchange.routing').then(({ moneyExchangeRoutes }) => moneyExchangeRoutes),
  },
  pending('product'),
  pending('change-password'),
  pending('change-password-biometrics'),
  pending('change-password-biometrics-success'),
  pending('change-password-confirm'),
  pending('change-password-otp'),
  pending('multi-company'),
  pending('multi-company-otp'),
  pending('multi-company-biometric'),
  pending('multi-company-biometric-success'),
  pending('credit-payment'),
  pending('account'),
  {
    path: 'error',
    loadChildren: () => import('@features/error/error.routing').then(({ errorRoutes }) => errorRoutes),
  },
  pending('onboarding'),
  pending('token'),
  pending('authorization_confirmation'),
  pending('authorization_confirmation-cam'),
  pending('sunat-payment'),
  pending('account-personalization'),
  pending('line-turn'),
  pending('movement'),
];
