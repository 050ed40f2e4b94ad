import type { Routes } from '@angular/router';

/** Pages that only sandbox builds have; the production build takes `sandbox.routes.production.ts` in its place. */
export const SANDBOX_ROUTES: Routes = [
  { path: 'kit', loadComponent: () => import('@features/kit/kit.page').then((file) => file.KitPage) },
];
