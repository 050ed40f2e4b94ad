import type { Route } from '@angular/router';

/** An area that is still to come: every address below it opens one page that says so and leads back. */
export function pending(path: string): Route {
  const loadComponent = () => import('./pending.page').then(({ PendingPage }) => PendingPage);
  return { path, children: [{ path: '**', loadComponent }] };
}
