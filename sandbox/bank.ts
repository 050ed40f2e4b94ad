/*
 * Answers the bank's API from the tables in AREAS. createBank registers their entries as Hono
 * routes under /zov, and takeCall handles a request to one of them: it picks the world named by
 * the cookie, records the request, applies a planned fault if one fits, checks the session and its
 * evidence, then runs the answer and wraps its data with a tracking id. Code along the way refuses
 * by throwing, and the error handler turns a Refusal into JSON with its code and status.
 */
import { Hono, type Context } from 'hono';
import { getCookie } from 'hono/cookie';
import { setTimeout as wait } from 'node:timers/promises';
import { AREAS } from './areas/index.ts';
import type { Call } from './rules/call.ts';
import { checkEvidence } from './rules/digital-evidence.ts';
import { Refusal, refuse } from './rules/refusal.ts';
import { WORLD_COOKIE, worldNamed, type WrongAnswer } from './rules/world.ts';

/**
 * Compared with the path after /zov has been cut off, so entries here must not begin with it.
 */
const OPEN = ['/authentication/api/auth/login', '/authentication/api/auth/logout'];

/**
 * Shared by all worlds and by error answers too; the first id is QNO000000001.
 */
let answered = 0;
const trackingId = (): string => `QNO${String(++answered).padStart(9, '0')}`;

async function takeCall(context: Context, path: string, answer: (call: Call) => unknown): Promise<Response> {
  const world = worldNamed(getCookie(context, WORLD_COOKIE));
  const text = await context.req.text();
  const body = readJson(text);
  // Recorded before faults, session and evidence, so a request refused by those still shows up. A
  // body that is not JSON has already thrown by now.
  world.received.push({ method: context.req.method, path, headers: context.req.header(), body });

  const index = world.faults.findIndex((fault) => fault.path === path);
  // Taking the fault out makes it work once: two faults for a path hit two requests in turn. It
  // happens before the delay, so a second request that arrives meanwhile can't get the same one.
  const [fault] = index < 0 ? [] : world.faults.splice(index, 1);
  if (fault?.delay) await wait(fault.delay);
  if (fault?.refuse) {
    const { message, shortMessage, status = 400 } = fault;
    throw refuse(fault.refuse, { message, shortMessage }, status);
  }

  const bearer = context.req.header('authorization')?.replace(/^Bearer /, '') ?? '';
  const isOpen = path.includes('/excluded/') || OPEN.includes(path);
  const session = isOpen ? undefined : await world.sessions.session(bearer);
  if (session) checkEvidence(world, session.person, path, body, context.req.header('x-digital') ?? '');

  const data = await answer({
    world,
    ledger: world.ledger,
    bearer,
    // A getter, so that an answer on an open path fails only if it asks for the session. Copying
    // the call with a spread would read it too.
    get session() {
      if (!session) throw new Error(`${path} is open to everybody and knows no person`);
      return session;
    },
    get person() {
      return this.session.person;
    },
    param: (name) => context.req.param(name) ?? '',
    header: (name) => context.req.header(name) ?? '',
    body: <T>() => body as T,
  });
  // The answer has already run, so what it changed in the world stays although the app doesn't
  // learn of it.
  if (fault?.lose) return lostAnswer();
  if (fault?.answer) return WRONG_ANSWERS[fault.answer]();
  const sent = fault?.without ? without(data, fault.without.split('.')) : data;
  return context.json({ trackingId: trackingId(), data: sent ?? null });
}

/** The body may be empty, null or a list. */
function readJson(text: string): unknown {
  if (!text) return null;
  try {
    return JSON.parse(text);
  } catch {
    throw refuse('NotJson');
  }
}

/** The data without one of its members, however deep it lies. */
function without(data: unknown, [member = '', ...inner]: readonly string[]): unknown {
  // Lists take no step of the path: 'rows.id' removes id from every row. Objects are copied on the
  // way, which leaves the world's own data whole.
  if (Array.isArray(data)) return data.map((row) => without(row, [member, ...inner]));
  if (typeof data !== 'object' || !data) return data;
  const { [member]: value, ...others } = data as Readonly<Record<string, unknown>>;
  return inner.length ? { ...others, [member]: without(value, inner) } : others;
}

/**
 * The connection breaks in the middle of the answer. Without any answer, the browser would repeat the request itself.
 */
const lostAnswer = (): Response =>
  new Response(
    new ReadableStream({
      start: (stream) => stream.enqueue(new TextEncoder().encode('{')),
      pull: (stream) => stream.error('An answer got lost, as ordered'),
    }),
  );

const json = (body: string | null, status = 200): Response =>
  new Response(body, { status, headers: { 'content-type': 'application/json' } });

const WRONG_ANSWERS: Readonly<Record<WrongAnswer, () => Response>> = {
  timeout: () => json(JSON.stringify({ errorCode: 'GatewayTimeout', trackingId: trackingId() }), 504),
  'no reason': () => json(JSON.stringify({ errorCode: null, trackingId: trackingId() }), 400),
  empty: () => json(null),
  'no data': () => json(JSON.stringify({ trackingId: trackingId(), data: null })),
  'no number': () => json(JSON.stringify({ trackingId: trackingId(), data: {} })),
  garbled: () => json('{"trackingId":"QNO0000'),
};

/** Answers the bank's API. Paths without a placeholder are tried first. */
export function createBank(): Hono {
  const bank = new Hono().basePath('/zov');
  const routes = AREAS.flatMap((area) => Object.entries(area));
  // Hono tries routes in the order of registration, so /a/{id} placed before /a/list would catch
  // it.
  routes.sort(([a], [b]) => Number(a.includes('{')) - Number(b.includes('{')));
  for (const [route, answer] of routes) {
    const [method = '', path = ''] = route.split(' ');
    bank.on(method, path.replace(/{(\w+)}/g, ':$1'), (context) =>
      takeCall(context, context.req.path.replace(/^\/zov/, ''), answer),
    );
  }
  bank.notFound((context) => context.json({ errorCode: 'UnknownPath', trackingId: trackingId() }, 404));
  bank.onError((failure, context) => {
    if (failure instanceof Refusal) {
      return context.json({ errorCode: failure.code, trackingId: trackingId(), ...failure.texts }, failure.status);
    }
    console.error(failure);
    return context.json({ errorCode: 'InternalError', trackingId: trackingId() }, 500);
  });
  return bank;
}
