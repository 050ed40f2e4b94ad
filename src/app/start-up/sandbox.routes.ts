import type { Routes } from '@angular/router';

/** Pages of the sandbox build only. The build for the bank uses `sandbox.routes.production.ts` instead. */
export const SANDBOX_ROUTES: Routes = [
  { path: 'kit', loadComponent: () => import('@features/kit/kit.page').then((file) => file.KitPage) },
];
