import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { Ledger } from './ledger.ts';
import { Sessions } from './sessions.ts';

/** Changes the next call of a path, once. */
export interface Fault {
  readonly path: string;
  /** Refuses the call with this error code. */
  readonly refuse?: string;
  readonly status?: ContentfulStatusCode;
  readonly message?: string;
  readonly shortMessage?: string;
  /** Delay in milliseconds. */
  readonly delay?: number;
  /** Does the work, but the answer gets lost. */
  readonly lose?: boolean;
  /** Does the work, but answers with this instead of the result. */
  readonly answer?: WrongAnswer;
  /** Leaves this member out of the answer's data, such as "destination.bank.code". In a list: out of each row. */
  readonly without?: string;
}

/**
 * `timeout` is a 504 with an error code, and `no reason` a 400 without one. `empty` has no body, `no data` has `data`
 * null, and `no number` has `data` without any members.
 */
export type WrongAnswer = 'timeout' | 'no reason' | 'empty' | 'no data' | 'no number' | 'garbled';

/** The state in which a request stays. With "UNTOLD" it continues normally, but its tracker contains no state. */
export type Outcome = 'PENDING_OF_SIGNATURES' | 'ON_PROCESS' | 'TO_PROCESS' | 'PROCESSED' | 'REJECTED' | 'UNTOLD';

export interface ReceivedRequest {
  readonly method: string;
  readonly path: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body: unknown;
}

/** A bank with its own people, money, sessions and clock. */
export class World {
  readonly ledger = new Ledger();
  readonly sessions = new Sessions(() => this.now());
  readonly faults: Fault[] = [];
  readonly received: ReceivedRequest[] = [];
  /** How far the bank's clock is ahead, in milliseconds. */
  clockAhead = 0;
  /** Whether the next selfies match the person. */
  knowsFaces = true;
  /** Whether credits can be paid now. */
  creditHours = true;
  /** The state in which the next request stays. */
  nextOutcome?: Outcome | undefined;
  /** Change of all dollar rates, in thousandths of a sol. */
  dollarMoves = 0;

  now(): number {
    return Date.now() + this.clockAhead;
  }
}

const worlds = new Map<string, World>();

/**
 * Browser stories run in parallel on one server, each with its own bank. The cookie `sandbox-world` names it. Without
 * the cookie, all browsers share one bank.
 */
export const WORLD_COOKIE = 'sandbox-world';

export function worldNamed(name = ''): World {
  return worlds.get(name) ?? resetWorld(name);
}

export function resetWorld(name = ''): World {
  const world = new World();
  worlds.set(name, world);
  return world;
}

/** Data of one area. It is part of the world, so that a reset deletes it too. */
export function keptInWorld<T>(create: (world: World) => T): (world: World) => T {
  const states = new WeakMap<World, T>();
  return (world) => {
    let state = states.get(world);
    if (state === undefined) states.set(world, (state = create(world)));
    return state;
  };
}
