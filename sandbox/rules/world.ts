import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { Ledger } from './ledger.ts';
import { Sessions } from './sessions.ts';

/** What happens to the next call of a path, once. */
export interface Fault {
  readonly path: string;
  /** Refuse with this code instead of answering. */
  readonly refuse?: string;
  readonly status?: ContentfulStatusCode;
  readonly message?: string;
  readonly shortMessage?: string;
  /** Milliseconds that the call waits first. */
  readonly delay?: number;
  /** Do the work, then let the answer get lost on its way. */
  readonly lose?: boolean;
  /** Do the work, then answer with this in place of its result. */
  readonly answer?: WrongAnswer;
}

/** `timeout` is a 504 with an error code, `empty` has no body, `no data` has the envelope with null in it. */
export type WrongAnswer = 'timeout' | 'empty' | 'no data' | 'garbled';

export interface ReceivedRequest {
  readonly method: string;
  readonly path: string;
  readonly headers: Readonly<Record<string, string>>;
  readonly body: unknown;
}

/** One bank with people, money, sessions and a clock of its own. */
export class World {
  readonly ledger = new Ledger();
  readonly sessions = new Sessions(() => this.now());
  readonly faults: Fault[] = [];
  readonly received: ReceivedRequest[] = [];
  /** Milliseconds by which this bank's clock runs ahead. */
  clockAhead = 0;
  /** Whether the bank takes the next selfies for the signed-in person's. */
  knowsFaces = true;
  /** Whether this is an hour at which credits can be paid. */
  creditHours = true;
  /** Thousandths of a sol by which every dollar rate has moved. */
  dollarMoves = 0;

  now(): number {
    return Date.now() + this.clockAhead;
  }
}

const worlds = new Map<string, World>();

/**
 * Browser stories run side by side against one server, each in a bank of its own: the cookie `sandbox-world` names it.
 * Without the cookie everybody shares one.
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

/** State that belongs to one area, kept with the world so that a reset forgets it too. */
export function keptInWorld<T>(create: (world: World) => T): (world: World) => T {
  const states = new WeakMap<World, T>();
  return (world) => {
    let state = states.get(world);
    if (state === undefined) states.set(world, (state = create(world)));
    return state;
  };
}
