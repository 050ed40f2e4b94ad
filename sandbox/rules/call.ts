import type { Ledger } from './ledger.ts';
import type { Person } from './records.ts';
import type { Session } from './sessions.ts';
import type { World } from './world.ts';

/** One request as an area sees it. */
export interface Call {
  readonly world: World;
  readonly ledger: Ledger;
  /** The session and its person; only the open paths have none. */
  readonly session: Session;
  readonly person: Person;
  /** The bearer token, or the empty text. */
  readonly bearer: string;
  param(name: string): string;
  header(name: string): string;
  /** The JSON body, taken as what the path expects. */
  body<T>(): T;
}

/**
 * An area's table of paths: "POST /user/api/company" → what to answer. The result becomes `data`; `throw refuse(code)`
 * answers a failure. Paths need a signed-in person unless they hold "/excluded/" or belong to `OPEN`.
 */
export type Area = Readonly<Record<`${'GET' | 'POST'} /${string}`, (call: Call) => unknown>>;
