import type { Call } from './call.ts';
import { refuse } from './refusal.ts';

/** Refuses an invalid e-mail address. */
export function requireAddress({ body }: Call): void {
  if (!/^[^@\s]+@[^@\s]+$/.test(body<{ email: string }>().email)) throw refuse('Email.invalid');
}

/** Shows only the start of an address, to people who have not proved yet who they are. */
export const maskedAddress = (address: string): string => address.replace(/^(..?)[^@]*/, '$1***');
