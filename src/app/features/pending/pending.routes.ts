import type { Route } from '@angular/router';
import { signedInGuard } from '@session/signed-in.guard';

/** For an area that doesn't exist yet: all its addresses open a page that says so. */
export function pending(path: string): Route {
  const loadComponent = () => import('./pending.page').then(({ PendingPage }) => PendingPage);
  return { path, canActivate: [signedInGuard], children: [{ path: '**', loadComponent }] };
}
