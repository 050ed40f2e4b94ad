import type { RouteGroup } from './route-node.model';

/** Exchange with a reserved rate: the frame shows the title and back target of its two steps. */
export const moneyExchangeRoutesConst = {
  path: 'money-exchange',
  fullPath: 'money-exchange',
  quote: { path: 'quote', fullPath: 'money-exchange/quote' },
  accountConfirmOutlet: {
    path: 'account-confirm-outlet',
    accounts: {
      path: 'accounts',
      fullPath: 'money-exchange/account-confirm-outlet/accounts',
      data: { code: 'account', title: 'Cambio de moneda', notifyShow: true, fullPath: 'money-exchange/quote' },
    },
    confirmation: {
      path: 'confirmation',
      fullPath: 'money-exchange/account-confirm-outlet/confirmation',
      data: {
        code: 'confirmation',
        title: 'Confirmación',
        notifyShow: true,
        fullPath: 'money-exchange/account-confirm-outlet/accounts',
      },
    },
  },
  timerScreen: { path: 'timer-screen', fullPath: 'money-exchange/timer-screen' },
} as const satisfies RouteGroup;
