/*
 * Checks what the history shows about transfers: their state, order, received amount and exchange
 * rate, and who can get a report. Most tests first make a transfer and then look it up by the
 * request number from the answer. Some also steer the test bank, which sets the outcome of the
 * next request or moves the dollar rate, so the steering has to come before the call that it
 * should affect.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { TestBank } from '../test-bank.ts';

const SOLES = 'P1234567';
const DETAIL = '/query/api/transfer/historical/detail';
const TRACKER = '/query/api/transfer/historical/tracker';
const REPORT = '/query/api/transfer/report';

after(() => TestBank.close());

const pay = (bank: TestBank, accountNumber: string) =>
  bank.save('/transfer/api/authorization/transfer/third/save', {
    chargeProduct: { idProduct: SOLES },
    destination: { accountNumber },
    transaction: { amount: '100.00', currency: 'PEN' },
    details: {},
    credentials: { password: 'Empresa1*', token: '123456', keyboard: null },
  });

test('a test can set the state of the next request, which is found by its number with and without zeros', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  // Each pair holds the outcome to set and the status that the tracker must then show. UNTOLD
  // leaves the status out, and an empty outcome lets the transfer be processed as usual.
  for (const [nextOutcome, status] of [
    ['ON_PROCESS', 'En proceso'],
    ['PENDING_OF_SIGNATURES', 'Pendiente'],
    ['REJECTED', 'Rechazada'],
    ['UNTOLD', undefined],
    ['', 'Procesada'],
  ] as const) {
    // Has to run before each payment, as it applies to the next request.
    await bank.steer.order({ nextOutcome });
    const { requestNumber } = (await pay(bank, '2003005500018')).data;
    assert.match(requestNumber, /^000\d{7}$/);
    // As a number, 0001234567 becomes 1234567, and both forms must find the same request.
    for (const authorizationId of [requestNumber, Number(requestNumber)]) {
      const { data } = await bank.call<{ step3?: { status: string } }>(TRACKER, { authorizationId });
      assert.equal(data.step3?.status, status);
    }
  }
});

test('a history begins with the newest request', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const { data } = await bank.call<{ requestDate: string }[]>('/query/api/foreign-transfer/historical/inquiry', {
    companyID: 'C1',
    startDate: '2000-01-01',
    endDate: '2099-12-31',
  });
  const dates = data.map(({ requestDate }) => requestDate);
  // The dates are compared as text, and the reversed sorted copy is the order from newest to
  // oldest.
  assert.deepEqual(dates, dates.toSorted().reverse());
});

test('the detail of a transfer within the bank contains the received amount in its currency', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const { requestNumber } = (await pay(bank, '2004001000031')).data;
  const { data } = await bank.call<{ destinationProduct: object }>(DETAIL, { authorizationId: requestNumber });
  const { currency, totalDestinationAmount, productName } = data.destinationProduct as Record<string, unknown>;
  assert.deepEqual([(currency as { symbol: string }).symbol, productName], ['$', 'Corriente']);
  // The account sends 100 soles and the receiving one is in dollars. At about 3.758 soles that is
  // some 26.6 dollars, so a result of 100 would mean that the amount was not converted.
  assert.ok(Number(totalDestinationAmount) < 30);
});

test('an exchange keeps the rate at which it was sent, and has a used one only after its last signature', async () => {
  const bank = await TestBank.open();
  const credentials = { password: 'Empresa1*', token: '123456', keyboard: null };
  await bank.signIn('40000001');
  const { requestNumber } = (
    await bank.save('/transfer/api/authorization/transfer/own/save', {
      chargeProduct: { idProduct: SOLES },
      destination: { idProduct: 'P1234581' },
      transaction: { amount: 15_000, currency: 'PEN' },
      details: { useCVD: true },
      credentials,
    })
  ).data;
  // Reads the detail anew on each call, so that the same request can be compared before and after
  // the last signature.
  const rates = async () => {
    const { data } = await bank.call<{ transaction: { exchangeRate: object } }>(DETAIL, {
      authorizationId: requestNumber,
    });
    return data.transaction.exchangeRate;
  };
  // The first user's signature does not complete the request, so there is no used rate yet.
  assert.deepEqual(await rates(), { type: 'SALE', expected: 3.758 });
  // The step is in thousandths: 3.758 becomes 3.768. It comes between the two signatures, so that
  // the expected and the used rate differ.
  await bank.steer.order({ dollarMoves: 10 });
  await bank.signIn('40000006');
  await bank.call('/authorization/api/authorization/authorize', { authorizations: [requestNumber], credentials });
  assert.deepEqual(await rates(), { type: 'SALE', expected: 3.758, used: 3.768 });
});

test('a report is only sent for own accounts and to a valid address', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const order = { email: 'ana@quillavanta.pe', reportType: 1, startDate: '2026-05-01', endDate: '2026-05-31' };
  // The given fields replace those of the valid order, so each case shows the effect of its own
  // change.
  const statusOf = async (report: object) => (await bank.call(REPORT, { ...order, ...report })).status;
  assert.equal(await statusOf({ chargeAccountIds: [SOLES] }), 200);
  // A foreign account gives 403 here, whereas the report on product movements answers 404.
  assert.equal(await statusOf({ chargeAccountIds: ['P5500018'] }), 403);
  assert.equal(await statusOf({ chargeAccountIds: [SOLES], email: 'ana' }), 400);
});
