import type { Routes } from '@angular/router';
import { multiCompanyRoutes } from '@features/auth/multi-company.routing';
import { passwordRoutes } from '@features/auth/password.routing';
import { SignInPage } from '@features/auth/sign-in/sign-in.page';
import { WelcomePage } from '@features/welcome/welcome.page';
import { signedInGuard } from '@session/signed-in.guard';
import { accountPersonalizationRoutesConst } from '@shared/routes/account-personalization-routes.constants';
import { accountRoutesConst } from '@shared/routes/account-routes.constants';
import { authRoutesConst } from '@shared/routes/auth-routes.constants';
import { creditPaymentRoutesConst } from '@shared/routes/credit-payment-routes.constants';
import { exchangeRateRoutesConst } from '@shared/routes/exchange-rate-routes.constants';
import { lineTurnRoutesConst } from '@shared/routes/line-turn-routes.constants';
import { authorizationCamRoutesConst } from '@shared/routes/authorization-cam-routes.constants';
import { authorizationRoutesConst } from '@shared/routes/authorization-routes.constants';
import { mainRoutesConst } from '@shared/routes/main-routes.constants';
import { payServiceRoutesConst } from '@shared/routes/pay-service-routes.constants';
import { movementRoutesConst } from '@shared/routes/movement-routes.constants';
import { productRoutesConst } from '@shared/routes/product-routes.constants';
import { onboardingRoutesConst } from '@shared/routes/onboarding-routes.constants';
import { publicRoutesConst } from '@shared/routes/public-routes.constants';
import { sunatPaymentRoutesConst } from '@shared/routes/sunat-payment-routes.constants';
import { tokenRoutesConst } from '@shared/routes/token-routes.constants';
import { transferAbroadRoutesConst } from '@shared/routes/transfer-abroad-routes.constants';

const authorizationArea = () =>
  import('@features/authorization/authorization.routing').then(({ authorizationRoutes }) => authorizationRoutes);

/**
 * Each area is loaded when the user first opens it. Only welcome and sign-in are part of the app's first load. There is
 * no route for an empty or unknown address: start-up opens the first page, and a wrong address changes nothing.
 */
export const appRoutes: Routes = [
  { path: publicRoutesConst.welcome.path, component: WelcomePage },
  { path: publicRoutesConst.login.path, component: SignInPage },
  // The id names the page to open after sign-in. Start-up has stored it.
  { path: `${publicRoutesConst.login.path}/:id`, component: SignInPage },
  {
    path: authRoutesConst.path,
    loadChildren: () => import('@features/auth/auth.routing').then(({ authRoutes }) => authRoutes),
  },
  {
    path: mainRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () => import('@features/main/main.routing').then(({ mainRoutes }) => mainRoutes),
  },
  {
    path: 'transfer/:id',
    canActivate: [signedInGuard],
    loadChildren: () => import('@features/transfer/transfer.routing').then(({ transferRouting }) => transferRouting),
  },
  {
    path: transferAbroadRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () =>
      import('@features/transfer-abroad/transfer-abroad.routing').then(
        ({ transferAbroadRoutes }) => transferAbroadRoutes,
      ),
  },
  {
    path: payServiceRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () =>
      import('@features/pay-service/pay-service.routing').then(({ payServiceRoutes }) => payServiceRoutes),
  },
  {
    path: exchangeRateRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () =>
      import('@features/exchange-rate/exchange-rate.routing').then(({ exchangeRateRoutes }) => exchangeRateRoutes),
  },
  {
    path: 'money-exchange',
    canActivate: [signedInGuard],
    loadChildren: () => import('@features/money-exchange/money-exchange.routing').then(({ routes }) => routes),
  },
  {
    path: productRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () => import('@features/product/product.routing').then(({ routes }) => routes),
  },
  ...passwordRoutes,
  ...multiCompanyRoutes,
  {
    path: creditPaymentRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () =>
      import('@features/credit-payment/credit-payment.routing').then(({ creditPaymentRoutes }) => creditPaymentRoutes),
  },
  {
    path: accountRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () => import('@features/account/account.routing').then(({ accountRoutes }) => accountRoutes),
  },
  {
    path: 'error',
    loadChildren: () => import('@features/error/error.routing').then(({ errorRoutes }) => errorRoutes),
  },
  {
    path: onboardingRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () =>
      import('@features/onboarding/onboarding.routing').then(({ onboardingRoutes }) => onboardingRoutes),
  },
  {
    path: tokenRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () => import('@features/token/token.routing').then(({ tokenRoutes }) => tokenRoutes),
  },
  { path: authorizationRoutesConst.path, canActivate: [signedInGuard], loadChildren: authorizationArea },
  { path: authorizationCamRoutesConst.path, canActivate: [signedInGuard], loadChildren: authorizationArea },
  {
    path: sunatPaymentRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () =>
      import('@features/sunat-payment/sunat-payment.routing').then(({ sunatPaymentRoutes }) => sunatPaymentRoutes),
  },
  {
    path: accountPersonalizationRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () =>
      import('@features/account/account-personalization.routing').then(
        ({ accountPersonalizationRoutes }) => accountPersonalizationRoutes,
      ),
  },
  {
    path: lineTurnRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () => import('@features/line-turn/line-turn.routing').then(({ lineTurnRoutes }) => lineTurnRoutes),
  },
  {
    path: movementRoutesConst.path,
    canActivate: [signedInGuard],
    loadChildren: () => import('@features/product/movement.routing').then(({ movementRoutes }) => movementRoutes),
  },
];
