import type { Ledger } from './ledger.ts';
import type { Person } from './records.ts';
import type { Session } from './sessions.ts';
import type { World } from './world.ts';

/** A request, as the areas get it. */
export interface Call {
  readonly world: World;
  readonly ledger: Ledger;
  /** The session and its person. Missing only for paths that need no sign-in. */
  readonly session: Session;
  readonly person: Person;
  /** The bearer token, or the empty text. */
  readonly bearer: string;
  param(name: string): string;
  header(name: string): string;
  /** The JSON body. Its type is what the path expects. */
  body<T>(): T;
}

/**
 * The paths of an area with their answers, such as "POST /user/api/company". The result is sent as `data`. Use `throw
 * refuse(code)` for a failure. Paths need a signed-in person unless they contain "/excluded/" or are listed in `OPEN`.
 */
export type Area = Readonly<Record<`${'GET' | 'POST'} /${string}`, (call: Call) => unknown>>;
