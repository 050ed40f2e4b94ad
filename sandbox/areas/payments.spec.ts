/*
 * Checks, against a test bank, how bills and taxes are paid: which bills can go together, when an
 * amount may be less than the bill, and what a payment that waits for a signature does to the list
 * of owed bills. The bill tests read that list first, because a payment needs the fee ids and
 * totals from it. Later expectations build on payments made earlier in the same test, so the order
 * of the calls matters.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { TestBank } from '../test-bank.ts';

const SAVE = '/payment-bill/api/authorization/payment-bill/save';
const SOLES = 'P1234567';
/** A user of a company whose payments all need two signatures. */
const TWO_SIGN = 'P3300014';
const credentials = { password: 'Empresa1*', token: '123456', keyboard: null };

after(() => TestBank.close());

interface Shown {
  readonly feeId: string;
  readonly total: number;
}

async function owed(bank: TestBank, debtorCode: string): Promise<readonly Shown[]> {
  const customer = { companyServiceCode: '118', sectorCode: '02', serviceCode: '001', debtorCode };
  const { data } = await bank.call<{ payments: Shown[] }>('/payment-bill/api/payment-bill/payments', customer);
  // An answer without data counts as no bills, so a bill taken from the list can be undefined. The
  // helper for paying accepts that.
  return data?.payments ?? [];
}

/**
 * Without an amount, a bill is paid at its full total. The request keeps the sequence of the
 * arguments, on which the tests about order rely.
 */
const pay = (bank: TestBank, idProduct: string, ...paid: (readonly [Shown | undefined, number?])[]) =>
  bank.save(SAVE, {
    chargeProduct: { idProduct },
    destination: {
      paymentList: paid.map(([bill, amount]) => ({ feeId: bill?.feeId, payableAmount: amount ?? bill?.total })),
    },
    transaction: { executionType: 'AUTOMATIC' },
    details: {},
    credentials,
  });

test('a bill that waits for a signature cannot be paid again, unless the request is cancelled', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const [bill] = await owed(bank, '101');
  const { requestNumber } = (await pay(bank, TWO_SIGN, [bill])).data;

  await bank.signIn('40000006');
  // The array is evaluated from left to right: the second user's attempt is refused first, and
  // then the list is read, which must be empty while the request waits.
  assert.deepEqual([(await pay(bank, TWO_SIGN, [bill])).errorCode, await owed(bank, '101')], ['PaymentBill.0742', []]);
  await bank.call('/authorization/api/authorization/lock', { authorizations: [requestNumber], credentials });
  assert.equal((await owed(bank, '101'))[0]?.total, 150.5);
});

test('a payment contains each bill once, in order, and in parts only when its company allows that', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const [first, second, third] = await owed(bank, '102');
  assert.equal((await pay(bank, SOLES, [first], [first])).errorCode, 'Amount.invalid');
  assert.equal((await pay(bank, SOLES, [second])).errorCode, 'Amount.invalid');
  // A part payment leaves the first bill open, so the second cannot follow it in the same request.
  assert.equal((await pay(bank, SOLES, [first, 50], [second])).errorCode, 'Amount.invalid');
  // The last bill of a request may be paid in part: 40 of the second bill's 100 is paid, and the
  // remaining 60 heads the list below.
  assert.equal((await pay(bank, SOLES, [first], [second, 40])).status, 200);
  assert.deepEqual(
    (await owed(bank, '102')).map(({ total }) => total),
    [60, third?.total, 100, 100],
  );

  const [older, nothing] = await owed(bank, '501');
  assert.equal((await pay(bank, SOLES, [older], [nothing])).status, 200);
  assert.equal((await owed(bank, '501')).length, 1);

  const [late, , whole, inParts] = await owed(bank, '104');
  assert.equal((await pay(bank, SOLES, [late])).errorCode, 'Amount.invalid');
  assert.equal((await pay(bank, SOLES, [whole, 50])).errorCode, 'Amount.invalid');
  assert.equal((await pay(bank, SOLES, [inParts, 50])).status, 200);
});

test('a company without a dollar rate can pay a tax in the currency of its account', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const payTax = (codeNPS: string, currency: string) =>
    bank.save('/external-payment/api/sunat/authorization/save', {
      chargeCompany: { idCompany: 'C3' },
      chargeProduct: { idProduct: TWO_SIGN },
      details: { codeNPS },
      transaction: { amount: 100, currency },
      credentials,
    });
  assert.equal((await payTax('100', 'PEN')).status, 200);
  // After the 9, the other twelve digits are cents: 10,000 cents are 100 dollars. The amount
  // therefore matches, and the request gets as far as asking for the rate.
  const { status, errorCode } = await payTax('9000000010000', 'USD');
  // With a status from 500 on, the app would say that the payment may have gone out.
  assert.deepEqual([status, errorCode], [400, 'ExchangeRate.unavailable']);
});
