import type { Routes } from '@angular/router';
import { movementRoutesConst } from '@shared/routes/movement-routes.constants';

export const movementRoutes: Routes = [
  {
    path: movementRoutesConst.sendMovement.path,
    loadComponent: () =>
      import('./send-movements/send-movements.page').then(({ SendMovementsPage }) => SendMovementsPage),
  },
];
