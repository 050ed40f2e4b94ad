import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { TestBank } from '../test-bank.ts';

const THIRD = '/transfer/api/authorization/transfer/third/save';
const OWN = '/transfer/api/authorization/transfer/own/save';
const [SOLES, DOLLARS, JULIO] = ['P1234567', 'P1234581', 'P5500018'];

after(() => TestBank.close());

const credentials = { password: 'Empresa1*', token: '123456', keyboard: null };
const toJulio = (amount: number | string, more: object = {}) => ({
  chargeProduct: { idProduct: SOLES },
  destination: { accountNumber: '2003005500018', accountType: 'CURRENT', currency: 'PEN' },
  transaction: { executionType: 'AUTOMATIC', amount, currency: 'PEN' },
  details: { description: 'Harina' },
  credentials,
  ...more,
});

async function balance(bank: TestBank, id: string): Promise<number | undefined> {
  const { data } = await bank.call<{ balances: { available: number } }[]>('/product/api/product/balances', [id]);
  return data[0]?.balances.available;
}

async function statusOf(bank: TestBank, requestNumber: string): Promise<string> {
  const { data } = await bank.call<{ step3: { status: string } }>('/query/api/transfer/historical/tracker', {
    productChargeId: SOLES,
    authorizationId: Number(requestNumber),
  });
  return data.step3.status;
}

test('a transfer moves money once, and both sides see it', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const { data } = await bank.save(THIRD, toJulio('100.10'));
  assert.equal(await balance(bank, SOLES), 125330.45);

  const { data: history } = await bank.call<{ historicalTransferResponse: { requestNumber: string }[] }>(
    '/query/api/transfer/historical/inquiry',
    {
      productChargeId: SOLES,
      transactionType: 'TRANSFER_THIRD',
      searchType: 'AUTHORIZED',
      startDate: data.operationDateTime.slice(0, 10),
      endDate: data.operationDateTime.slice(0, 10),
    },
  );
  const listed = history.historicalTransferResponse.filter(({ requestNumber }) => requestNumber === data.requestNumber);
  assert.equal(listed.length, 1);

  await bank.signIn('40000002');
  assert.equal(await balance(bank, JULIO), 86503.3);
  const { data: account } = await bank.call<{ movements: { amount: number; contableBalance: number }[] }>(
    `/product/api/product/${JULIO}/movement`,
    { startDate: '2000-01-01', endDate: '2999-12-31' },
  );
  assert.deepEqual([account.movements[0]?.amount, account.movements[0]?.contableBalance], [100.1, 86503.3]);
});

test('a transfer with a wrong signature, password or code moves nothing', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const wrong: [string, object, object?][] = [
    ['DigitalEvidence.mismatch', toJulio(9000), toJulio(90)],
    ['InvalidPassword.core', toJulio(90, { credentials: { ...credentials, password: 'Empresa2*', token: '1' } })],
    ['tokenmanager.verifyotp.STAT_OTP_INCORRECT', toJulio(90, { credentials: { ...credentials, token: '654321' } })],
    ['Product.unknown', toJulio(90, { chargeProduct: { idProduct: JULIO } })],
    ['Amount.invalid', toJulio(-90)],
    ['intranet.endorsement.emptylist.0001', toJulio(100_000.01)],
  ];
  for (const [code, body, signed] of wrong) assert.equal((await bank.save(THIRD, body, signed)).errorCode, code);
  assert.equal(await balance(bank, SOLES), 125430.55);
});

test('with two signers, money moves only after both have signed, and the receipt changes', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const { requestNumber } = (await bank.save(THIRD, toJulio(10_000))).data;
  assert.deepEqual([await statusOf(bank, requestNumber), await balance(bank, SOLES)], ['Pendiente', 125430.55]);

  const authorize = () =>
    bank.call<{ authorizations: { success: boolean }[] }>('/authorization/api/authorization/authorize', {
      authorizations: [requestNumber],
      credentials,
    });
  assert.equal((await authorize()).data.authorizations[0]?.success, false);
  await bank.signIn('40000006');
  assert.equal((await authorize()).data.authorizations[0]?.success, true);
  assert.equal((await authorize()).data.authorizations[0]?.success, false);

  await bank.signIn('40000001');
  assert.deepEqual([await statusOf(bank, requestNumber), await balance(bank, SOLES)], ['Procesada', 115430.55]);
});

test('the last signature on a transfer from an empty account is told as a failure, with its reason', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const { requestNumber } = (await bank.save(THIRD, toJulio(10_000))).data;
  await bank.steer.order({ balances: { '200-3001234567': 1 } });
  await bank.signIn('40000006');
  const { data } = await bank.call<{ authorizations: { success: boolean; observation: string }[] }>(
    '/authorization/api/authorization/authorize',
    { authorizations: [requestNumber], credentials },
  );
  const [{ success, observation } = {}] = data.authorizations;
  assert.deepEqual([success, observation], [false, 'La cuenta de cargo no tiene saldo suficiente']);
});

test('a reserved rate is valid for five minutes, one transfer and its own amount', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const reserve = async () => {
    const { data } = await bank.call<{ reserveId: string }>('/transfer/api/transfer/own/cvd/reserve', {
      productChargeId: SOLES,
      destinationCurrency: 'USD',
      transactionAmount: '375.80',
      transactionCurrency: 'PEN',
      transactionType: 'PRO',
    });
    return data.reserveId;
  };
  const exchange = (reserveId: string, amount = '375.80') =>
    bank.save(OWN, {
      chargeProduct: { idProduct: SOLES },
      destination: { idProduct: DOLLARS },
      transaction: { executionType: 'AUTOMATIC', amount, currency: 'PEN' },
      details: { useCVD: true, reserveId },
      credentials,
    });

  const first = await reserve();
  assert.equal((await exchange(first, '3758.00')).errorCode, 'authorization.cvd.reserve.001');
  await bank.steer.order({ dollarMoves: 100 });
  assert.equal((await exchange(first)).status, 200);
  assert.equal(await balance(bank, DOLLARS), 18300);
  assert.equal((await exchange(first)).errorCode, 'authorization.cvd.reserve.001');

  const late = await reserve();
  await bank.steer.order({ secondsLater: 300 });
  assert.equal((await exchange(late)).errorCode, 'authorization.cvd.reserve.001');
  assert.equal(await balance(bank, DOLLARS), 18300);
});
