import { inject } from '@angular/core';
import { NavigationStart, Router } from '@angular/router';
import { filter, type MonoTypeOperatorFunction, takeUntil } from 'rxjs';

/**
 * For requests of sheets and cards, which have no visit of their own: drops an answer that comes after the user has
 * gone to another page. Call it where `inject` works, and pipe requests through the result.
 */
export function untilNavigation(): <T>() => MonoTypeOperatorFunction<T> {
  const router = inject(Router);
  return () => takeUntil(router.events.pipe(filter((event) => event instanceof NavigationStart)));
}
