/*
 * Tests the sandbox's steering from the outside: a test opens its own bank, gives orders through
 * `bank.steer` and then calls the bank as the app would, to see what the orders changed. These
 * banks share one server, and the world named in each cookie keeps their orders apart. The last
 * test needs no bank and asks a steering app directly.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { TestBank } from '../test-bank.ts';
import { createSteering } from './steering.ts';

const PRODUCTS = '/product/api/product';

after(() => TestBank.close());

test('a fault changes the next call of its path, once, and only in its own bank', async () => {
  const [bank, other] = [await TestBank.open(), await TestBank.open()];
  await bank.signIn('40000002');
  await other.signIn('40000002');

  await bank.steer.nextCall(PRODUCTS, { refuse: 'Products.down', status: 503 });
  const { status, errorCode, trackingId } = await bank.call(PRODUCTS, null);
  assert.deepEqual([status, errorCode, Boolean(trackingId)], [503, 'Products.down', true]);
  assert.equal((await bank.call(PRODUCTS, null)).status, 200);

  // The other bank is called first. If worlds shared their faults, that call would use this one up
  // and the last call would succeed.
  await bank.steer.nextCall(PRODUCTS, { lose: true });
  assert.equal((await other.call(PRODUCTS, null)).status, 200);
  await assert.rejects(bank.call(PRODUCTS, null));
});

test('the bank can do its work and answer with a failure', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000002');
  const wrongAnswers = [
    ['timeout', 504, /"errorCode":"GatewayTimeout"/],
    ['empty', 200, /^$/],
    ['no data', 200, /"data":null/],
    ['garbled', 200, /^{[^}]+$/],
  ] as const;
  // Each round saves the name of the wrong answer as the alias, so the list read afterwards proves
  // that this very call did its work. It uses `send` because `call` can't parse an empty or
  // garbled body.
  for (const [answer, status, body] of wrongAnswers) {
    await bank.steer.nextCall('/product/api/product/save/alias', { answer });
    const response = await bank.send('/product/api/product/save/alias', { productId: 'P5500018', alias: answer });
    assert.equal(response.status, status);
    assert.match(await response.text(), body);
    const { data } = await bank.call<{ id: string; alias: string }[]>(PRODUCTS, null);
    assert.equal(data.find(({ id }) => id === 'P5500018')?.alias, answer);
  }
});

test('the bank can leave a member out of its answer, in all rows', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000002');
  await bank.steer.nextCall(PRODUCTS, { without: 'currency.code' });
  const { data } = await bank.call<{ id?: string; currency: { code?: string; symbol?: string } }[]>(PRODUCTS, null);
  assert.ok(data.length > 1);
  assert.ok(data.every(({ id, currency }) => id && currency.symbol && currency.code === undefined));
});

test('a test can set balances and read the requests, until a reset', async () => {
  const bank = await TestBank.open();
  // Signs in every time, because a reset replaces the whole world and the old session goes with
  // it.
  const balance = async () => {
    await bank.signIn('40000002');
    const { data } = await bank.call<{ balances: { available: number } }[]>('/product/api/product/balances', [
      'P5500018',
    ]);
    return data[0]?.balances.available;
  };
  await bank.steer.order({ balances: { '200-3005500018': 0.29 } });
  // In floating point, 0.29 * 100 is 28.999999999999996, so the balance is right only if the order
  // is rounded to 29 cents and not cut to 28.
  assert.equal(await balance(), 0.29);
  assert.deepEqual((await bank.steer.received('/product/api/product/balances'))[0]?.body, ['P5500018']);

  await bank.steer.reset();
  // Must come before `balance()`, whose own requests would fill the new list.
  assert.deepEqual(await bank.steer.received(), []);
  assert.equal(await balance(), 86403.2);
});

test('refuses requests from other web pages', async () => {
  const ask = async (host: string, origin?: string) => {
    const headers = { ...(origin && { origin }) };
    return (await createSteering().request(`http://${host}/received`, { headers })).status;
  };
  assert.equal(await ask('127.0.0.1:4200'), 200);
  // Only the host names count, so different ports are accepted.
  assert.equal(await ask('127.0.0.1:4201', 'http://localhost:4200'), 200);
  assert.equal(await ask('127.0.0.1:4200', 'https://elsewhere.example'), 403);
  // The text "null" can't be parsed as an address, so it counts as foreign.
  assert.equal(await ask('127.0.0.1:4200', 'null'), 403);
  assert.equal(await ask('leads-here.example:4200'), 403);
});
