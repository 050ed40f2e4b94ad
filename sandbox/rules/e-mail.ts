import type { Call } from './call.ts';
import { refuse } from './refusal.ts';

/** Nothing is sent to what can't be an address. */
export function requireAddress({ body }: Call): void {
  if (!/^[^@\s]+@[^@\s]+$/.test(body<{ email: string }>().email)) throw refuse('Email.invalid');
}
