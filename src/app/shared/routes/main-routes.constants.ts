import type { RouteGroup } from './route-node.model';

const RECEIPT = { title: 'Constancia', titlePosition: 'center', notifyShow: false, ngInit: true } as const;

/**
 * The frame for signed-in users. The address of a domestic transfer's receipt needs "/" and the kind of transfer, in
 * lower case, at its end.
 */
export const mainRoutesConst = {
  path: 'main',
  home: {
    path: 'home',
    fullPath: 'main/home',
    data: { code: 'home', title: '', titlePosition: 'left', notifyShow: true, ngInit: true },
  },
  operation: {
    path: 'operation',
    fullPath: 'main/operation',
    list: {
      path: 'list',
      fullPath: 'main/operation/list',
      data: { code: 'operation', title: 'Operaciones', titlePosition: 'left', notifyShow: true },
    },
    transferConstancyTin: {
      path: 'transfer-constancy-tin/:id',
      fullPath: 'main/operation/transfer-constancy-tin',
      data: { code: 'constancy', ...RECEIPT },
    },
    transferConstancyCam: {
      path: 'transfer-constancy-cam/:id',
      fullPath: 'main/operation/transfer-constancy-cam',
      data: { code: 'constancy', ...RECEIPT },
    },
    transferAbroadConstancy: {
      path: 'transfer-abroad-constancy',
      fullPath: 'main/operation/transfer-abroad-constancy',
      data: { code: 'transfer-abroad-constancy', ...RECEIPT },
    },
    payConstancy: {
      path: 'pay-constancy',
      fullPath: 'main/operation/pay-constancy',
      data: { code: 'pay-constancy', ...RECEIPT },
    },
    sunatPaymentConstancy: {
      path: 'sunat-constancy',
      fullPath: 'main/operation/sunat-constancy',
      data: { code: 'sunat-constancy', ...RECEIPT },
    },
    lineTurnConstancy: {
      path: 'line-turn-constancy',
      fullPath: 'main/operation/line-turn-constancy',
      data: { code: 'line-turn-constancy', ...RECEIPT },
    },
    creditPaymentConstancy: {
      path: 'credit-payment-constancy',
      fullPath: 'main/operation/credit-payment-constancy',
      data: { code: 'credit-payment-constancy', ...RECEIPT },
    },
    exchangeRateConstancy: {
      path: 'exchange-rate-constancy',
      fullPath: 'main/operation/exchange-rate-constancy',
      data: { code: 'exchange-rate-constancy', ...RECEIPT },
    },
    moneyExchangeConstancy: {
      path: 'money-exchange-constancy',
      fullPath: 'main/operation/money-exchange-constancy',
      data: { code: 'money-exchange-constancy', ...RECEIPT },
    },
    authorizationConstancy: {
      path: 'authorization-constancy',
      fullPath: 'main/operation/authorization-constancy',
      data: { code: 'authorization-constancy', ...RECEIPT },
    },
    authorizationConstancyCam: {
      path: 'authorization-constancy-cam',
      fullPath: 'main/operation/authorization-constancy-cam',
      data: { code: 'authorization-constancy', ...RECEIPT },
    },
  },
  authorization: {
    path: 'authorization',
    fullPath: 'main/authorization',
    data: { code: 'authorization', title: 'Autorizaciones', titlePosition: 'left', notifyShow: true },
  },
  authorizationCam: {
    path: 'authorization-cam',
    fullPath: 'main/authorization-cam',
    data: { code: 'authorization', title: 'Autorizaciones', titlePosition: 'left', notifyShow: true },
  },
  discover: {
    path: 'discover',
    discoverList: {
      path: 'discover-list',
      fullPath: 'main/discover/discover-list',
      data: { code: 'discover', title: '+Negocio', titlePosition: 'left' },
    },
    formGrowth: {
      path: 'form-growth/:id',
      fullPath: 'main/discover/form-growth/:id',
      data: {
        code: 'form-growth',
        title: 'Formulario',
        titlePosition: 'center',
        showActionLeft: true,
        fullPath: 'main/discover/discover-list',
      },
    },
    offerList: {
      path: 'offer-list',
      fullPath: 'main/discover/offer-list',
      data: {
        code: 'discover',
        title: 'Ofertas destacadas',
        titlePosition: 'center',
        showActionLeft: true,
        fullPath: 'main/discover/discover-list',
      },
    },
    promotionList: {
      path: 'promotion-list',
      fullPath: 'main/discover/promotion-list',
      data: {
        code: 'discover',
        title: 'Promociones para ti',
        titlePosition: 'center',
        showActionLeft: true,
        fullPath: 'main/discover/discover-list',
      },
    },
  },
  account: {
    path: 'account',
    fullPath: 'main/account',
    data: { code: 'account', title: 'Cuenta', titlePosition: 'left', notifyShow: true },
  },
  notNetwork: { path: 'not-network', fullPath: 'main/not-network' },
  serverError: { path: 'server-error', fullPath: 'main/server-error' },
} as const satisfies RouteGroup;
