import type { Routes } from '@angular/router';
import { NavegationGuard } from '@shared/guards/navegation.guard';
import { moneyExchangeRoutesConst } from '@shared/utils/constants/routes/money-exchange-routes.constants';

export const moneyExchangeRoutes: Routes = [
  {
    path: moneyExchangeRoutesConst.timerScreen.path,
    canActivate: [NavegationGuard],
    loadComponent: () => import('./timer-screen/timer-screen.page').then(({ TimerScreenPage }) => TimerScreenPage),
  },
  // The steps of the exchange are still to come.
  { path: '**', loadComponent: () => import('@pages/pending/pending.page').then(({ PendingPage }) => PendingPage) },
];
