/*
 * Sends requests to a TestBank and checks the answers of the transfer areas from outside. One test
 * goes through the fees and open ways at the amount limits, one checks the rounding of a converted
 * fee, and one follows an immediate transfer through time and then looks for repeats. Each test
 * opens its own bank and signs in before anything else. The last two save a transfer first and use
 * its requestNumber to ask about it.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { TestBank } from '../test-bank.ts';

const [SOLES, DOLLARS] = ['P1234567', 'P1234581'];
/**
 * The first three digits choose the bank, and the last two could choose a refusal, so another
 * number may change what these tests get.
 */
const CCI = '00219300111122233344';

after(() => TestBank.close());

test('the ways to another bank and their fees depend on the amount and its currency', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  // Each row holds currency, amount, charge account and the fee of each open way. A missing key
  // means that the way is closed, which is not the same as a fee of 0: PEN 500 can go at once for
  // nothing, while PEN 30,000.01 cannot go at once at all.
  const cases: readonly (readonly [string, number, string, object])[] = [
    // The highest free amount, the highest immediate one, the highest one for the clearing house, and each plus a cent.
    ['PEN', 500, SOLES, { now: 0, later: 3.5 }],
    ['PEN', 500.01, SOLES, { now: 3.5, later: 3.5 }],
    ['USD', 150, DOLLARS, { now: 0, later: 1.2 }],
    ['PEN', 30_000, SOLES, { now: 3.5, later: 3.5, bcr: 16 }],
    ['PEN', 30_000.01, SOLES, { later: 3.5, bcr: 16 }],
    ['USD', 10_000.01, DOLLARS, { later: 1.2, bcr: 5 }],
    ['PEN', 420_000.01, SOLES, { bcr: 16 }],
    ['USD', 75_000.01, DOLLARS, { bcr: 5 }],
    ['PEN', 4_999.99, SOLES, { now: 3.5, later: 3.5 }],
    ['USD', 2_000, DOLLARS, { now: 1.2, later: 1.2, bcr: 5 }],
  ];
  for (const [currencyCode, amount, productChargeId, expected] of cases) {
    const { data } = await bank.call<{ commissionCce: Record<string, unknown>; commissionBcr: { amount: number } }>(
      '/transfer/api/transfer/newCommission',
      { cci: CCI, amount, currencyCode, productChargeId },
    );
    // Fees are sent even for closed ways, so the flags decide which of them enter the comparison.
    const { immediate, deferred, commissionTotalImmediate, commissionTotalDeferred } = data.commissionCce;
    assert.deepEqual(
      {
        ...(immediate === true && { now: commissionTotalImmediate }),
        ...(deferred === true && { later: commissionTotalDeferred }),
        ...(data.commissionBcr.amount > 0 && { bcr: data.commissionBcr.amount }),
      },
      expected,
      `${currencyCode} ${amount}`,
    );
  }
});

test('soles for another bank and their fee leave an account in dollars as one sum', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const { data } = await bank.save('/transfer/api/authorization/transfer/cce/new/save', {
    chargeProduct: { idProduct: DOLLARS },
    destination: { cci: CCI },
    transaction: { amount: '2504.72', currency: 'PEN' },
    details: { movementType: 'B' },
    credentials: { password: 'Empresa1*', token: '123456', keyboard: null },
  });
  // The total in the detail is the charged amount plus the commission, so it shows whether the two
  // parts add up to the sum rounded once: 250822 / 3.712 is 67570.6, so 67571. Rounded apart they
  // are 67476 and 94, together 67570.
  const detail = await bank.call<{ chargeProduct: { totalChargeAmount: number } }>(
    '/query/api/transfer/historical/detail',
    { authorizationId: data.requestNumber },
  );
  // S/ 2,508.22 at 3.712. Rounded one by one, the two amounts would be a cent less.
  assert.equal(detail.data.chargeProduct.totalChargeAmount, 675.71);
});

test('an immediate transfer can be free, and a repeat is recognised by both amounts', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const transfer = {
    chargeProduct: { idProduct: SOLES },
    destination: { cci: CCI },
    transaction: { amount: '100.00', currency: 'USD' },
    details: { movementType: 'O' },
    credentials: { password: 'Empresa1*', token: '123456', keyboard: null },
  };
  const { data } = await bank.save('/transfer/api/authorization/transfer/cce/new/save', transfer);
  // Asks again on each call, because the state changes with the bank's clock.
  const stateOf = async () =>
    (
      await bank.call<{ step3: { status: string } }>('/query/api/transfer/historical/tracker', {
        authorizationId: data.requestNumber,
      })
    ).data.step3.status;
  assert.equal(await stateOf(), 'Enviada al banco');
  // Exactly the minute that an immediate transfer takes, so this also checks that the limit itself
  // counts as done.
  await bank.steer.order({ secondsLater: 60 });
  assert.equal(await stateOf(), 'Procesada');

  const { data: products } = await bank.call<{ balances: { available: number } }[]>('/product/api/product/balances', [
    SOLES,
  ]);
  // The drop from the opening balance equals the charged amount only because this transfer has no
  // fee. toFixed removes the floating point remainder of the subtraction.
  const charged = (125_430.55 - (products[0]?.balances.available ?? 0)).toFixed(2);
  const isRepeat = async (amount: string, currency: string) =>
    (
      await bank.call<{ duplicate: boolean }>('/transfer/api/transfer/cce/duplicate', {
        ...transfer,
        transaction: { amount, currency },
      })
    ).data.duplicate;
  assert.equal(await isRepeat('100.00', 'USD'), true);
  assert.equal(await isRepeat(charged, 'PEN'), true);
  // The same figure in the other currency is neither the typed nor the charged amount.
  assert.equal(await isRepeat('100.00', 'PEN'), false);
});
