import { inject, Injector, type Type } from '@angular/core';

/**
 * For services whose code is loaded with their first use, so that the app starts faster. Angular's `injectAsync`
 * remembers a failed load for good. This one tries again: the phone may have had no network for a moment.
 */
export function injectLazily<Service>(load: () => Promise<Type<Service>>): () => Promise<Service> {
  const injector = inject(Injector);
  return async () => injector.get(await load());
}
