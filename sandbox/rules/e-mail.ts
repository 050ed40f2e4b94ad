import type { Call } from './call.ts';
import { refuse } from './refusal.ts';

/** Refuses an invalid e-mail address. */
export function requireAddress({ body }: Call): void {
  if (!/^[^@\s]+@[^@\s]+$/.test(body<{ email: string }>().email)) throw refuse('Email.invalid');
}
