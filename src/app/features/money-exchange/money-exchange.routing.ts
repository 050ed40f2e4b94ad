import type { Routes } from '@angular/router';
import { NavegationGuard } from '@session/navegation.guard';
import { moneyExchangeRoutesConst } from '@shared/routes/money-exchange-routes.constants';

export const moneyExchangeRoutes: Routes = [
  {
    path: moneyExchangeRoutesConst.timerScreen.path,
    canActivate: [NavegationGuard],
    loadComponent: () => import('./timer-screen/timer-screen.page').then(({ TimerScreenPage }) => TimerScreenPage),
  },
  // The steps of the exchange don't exist yet.
  { path: '**', loadComponent: () => import('@features/pending/pending.page').then(({ PendingPage }) => PendingPage) },
];
