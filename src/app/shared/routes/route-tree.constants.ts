import { accountPersonalizationRoutesConst } from './account-personalization-routes.constants';
import { accountRoutesConst } from './account-routes.constants';
import { authRoutesConst } from './auth-routes.constants';
import { authorizationCamRoutesConst } from './authorization-cam-routes.constants';
import { authorizationRoutesConst } from './authorization-routes.constants';
import { creditPaymentRoutesConst } from './credit-payment-routes.constants';
import { errorPageRoutesConst } from './error-page-routes.constants';
import { exchangeRateRoutesConst } from './exchange-rate-routes.constants';
import { lineTurnRoutesConst } from './line-turn-routes.constants';
import { mainRoutesConst } from './main-routes.constants';
import { moneyExchangeRoutesConst } from './money-exchange-routes.constants';
import { movementRoutesConst } from './movement-routes.constants';
import { onboardingRoutesConst } from './onboarding-routes.constants';
import { payServiceRoutesConst } from './pay-service-routes.constants';
import { productRoutesConst } from './product-routes.constants';
import { publicRoutesConst } from './public-routes.constants';
import { sunatPaymentRoutesConst } from './sunat-payment-routes.constants';
import { tokenRoutesConst } from './token-routes.constants';
import { transferAbroadRoutesConst } from './transfer-abroad-routes.constants';
import { transferRoutesConst } from './transfer-routes.constants';

/** The routes of all areas. A page that needs one area imports that area's file: this one loads them all. */
export const routeConst = {
  ...publicRoutesConst,
  auth: authRoutesConst,
  main: mainRoutesConst,
  product: productRoutesConst,
  transfer: transferRoutesConst,
  transferAbroad: transferAbroadRoutesConst,
  creditPayment: creditPaymentRoutesConst,
  lineTurn: lineTurnRoutesConst,
  payService: payServiceRoutesConst,
  exchangeRate: exchangeRateRoutesConst,
  moneyExchange: moneyExchangeRoutesConst,
  sunatPayment: sunatPaymentRoutesConst,
  account: accountRoutesConst,
  accountPersonalization: accountPersonalizationRoutesConst,
  movement: movementRoutesConst,
  errorPage: errorPageRoutesConst,
  onboarding: onboardingRoutesConst,
  token: tokenRoutesConst,
  authorization: authorizationRoutesConst,
  authorizationCam: authorizationCamRoutesConst,
} as const;
