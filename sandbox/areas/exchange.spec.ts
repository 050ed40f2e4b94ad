import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { TestBank } from '../test-bank.ts';

const DAY_SECONDS = 86_400;

after(() => TestBank.close());

async function openBank() {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  /** Gives the rate, or the code of the refusal. */
  const check = async (ticket: string, originCurrency = 'PEN', companyID = 'C1') => {
    const { data, errorCode } = await bank.call<{ currencyValue: number }>(
      `/user/api/exchange-rate/special/${ticket}`,
      { companyID, originCurrency, transactionAmount: '100.00', transactionCurrency: 'USD' },
    );
    return errorCode ?? data.currencyValue;
  };
  return { bank, check };
}

test('a ticket gives its rate to one company, in one direction and on one day', async () => {
  const { bank, check } = await openBank();
  assert.deepEqual(
    [
      await check('1000001'),
      await check('1000002', 'USD'),
      await check('1000001', 'USD'),
      await check('1000001', 'PEN', 'C2'),
      await check('1000008'),
      await check('1000009'),
    ],
    [3.743, 3.727, 'Ticket.V.1903', 'Ticket.V.1900', 'Ticket.V.1901', 'Ticket.V.1902'],
  );
  await bank.steer.order({ secondsLater: DAY_SECONDS });
  await bank.signIn('40000001');
  assert.equal(await check('1000001'), 'Ticket.V.1901');
});

test('a ticket is good for one exchange', async () => {
  const { bank, check } = await openBank();
  const exchange = {
    chargeProduct: { idProduct: 'P1234567' },
    destination: { idProduct: 'P1234581' },
    transaction: { amount: 100, currency: 'USD', ticketExchangeRate: '1000001' },
    details: { originModule: 'EXCHANGE_RATE' },
    credentials: { password: 'Empresa1*', keyboard: null },
  };
  const save = () => bank.save('/transfer/api/authorization/transfer/own/save', exchange);
  assert.deepEqual([(await save()).status, (await save()).errorCode], [200, 'Ticket.V.1902']);
  assert.deepEqual([await check('1000004'), await check('1000004')], [3.743, 'Ticket.V.1902']);
});
