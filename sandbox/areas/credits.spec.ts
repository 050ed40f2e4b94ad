import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { TestBank } from '../test-bank.ts';

const API = '/credits-payment-bpe/api';
/** A user of a company whose payments all need a second signature. */
const CREDIT = '40030000162';

after(() => TestBank.close());

const credentials = { password: 'Empresa1*', token: '123456', keyboard: null };

async function payable(bank: TestBank) {
  const answer = await bank.call<{ details: { number: number; quotaStatus: string; totalAmount: number }[] }>(
    `${API}/credits/detail`,
    { creditNumber: CREDIT },
  );
  return answer.data.details;
}

async function payOldest(bank: TestBank) {
  const [quota] = await payable(bank);
  return bank.save(`${API}/credits-payment/authorization/save`, {
    chargeProduct: { idProduct: 'P3300014' },
    detailQuotas: [{ quotaNumber: quota?.number }],
    details: { creditNumber: CREDIT },
    transaction: { amount: quota?.totalAmount, currency: 'PEN' },
    credentials,
  });
}

const takesPayment = async (bank: TestBank) =>
  (await bank.call<{ creditValid: boolean }>(`${API}/credits/credit-number/validate`, { creditNumber: CREDIT })).data
    .creditValid;

test('a credit accepts one payment at a time, also while that one waits for the second signature', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  assert.equal(await takesPayment(bank), true);
  const { data } = await payOldest(bank);
  assert.equal(await takesPayment(bank), false);
  assert.equal((await payOldest(bank)).errorCode, 'Credit.inProcess');

  await bank.signIn('40000006');
  const waiting = await bank.call<{ authorizations: { requestNumber: string; requestTypeName: string }[] }>(
    '/authorization/api/authorization/authorizations-by-company',
    { limitPage: 50, page: 1, requestType: 'CREDIT_PAYMENT', authorizationType: 'TRANSACTIONAL' },
  );
  assert.deepEqual(
    waiting.data.authorizations.map(({ requestNumber, requestTypeName }) => [requestNumber, requestTypeName]),
    [[data.requestNumber, 'Pago de crédito']],
  );
  const sign = { authorizations: [data.requestNumber], credentials };
  await bank.call('/authorization/api/authorization/authorize', sign);
  assert.equal(await takesPayment(bank), false);

  await bank.steer.order({ secondsLater: 86_400 });
  await bank.signIn('40000001');
  assert.equal(await takesPayment(bank), true);
  assert.equal((await payable(bank))[0]?.number, 6);
});

test('each draw on the credit line needs its own face check and the offered terms', async () => {
  const bank = await TestBank.open();
  const offered = {
    businessId: '2003001234567',
    amount: '5000.00',
    creditNumber: '40010000999',
    userID: 1001,
    servicePointID: 'L001',
    companyId: 'E0000011',
  };
  const draw = async (change: object = {}) =>
    (await bank.call(`${API}/campaign/save`, { ...offered, ...change })).status;
  const showFace = () =>
    bank.call('/user/api/biometrics/biometric-validation-2fa', { face: { imageQuality: 'a', templateSelfie: 'b' } });

  await bank.signIn('40000001');
  await showFace();
  await bank.signIn('40000001');
  assert.equal(await draw(), 403);
  await showFace();
  assert.deepEqual([await draw({ userID: '1001' }), await draw({ companyId: 'E0000055' })], [400, 400]);
  assert.deepEqual([await draw(), await draw()], [200, 403]);
  const balances = await bank.call<{ balances: { available: number } }[]>('/product/api/product/balances', [
    'P1234567',
  ]);
  assert.equal(balances.data[0]?.balances.available, 130430.55);
});

test('requests about unknown credits are refused', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const quota = { creditNumber: '40010000187', quotaNumber: '5', email: 'rosa@example.com' };
  const asked: [string, object, number][] = [
    ['/query/api/report/bpe/detail/quota/email', quota, 200],
    ['/query/api/report/bpe/detail/quota/email', { ...quota, quotaNumber: '99' }, 404],
    ['/query/api/report/bpe/detail/quota/email', { ...quota, email: 'rosa' }, 400],
    ['/user/api/campaign/send-email', { numberRequestId: '800001', email: 'rosa@example.com' }, 404],
    [`${API}/conditions/accept`, { process: 'BPE-CCP', companyId: 'C1' }, 200],
    [`${API}/conditions/accept`, { process: 'BPE-XXX', companyId: 'C1' }, 404],
  ];
  for (const [path, body, status] of asked) assert.equal((await bank.call(path, body)).status, status, path);
});
