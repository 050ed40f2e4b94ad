import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { TestBank } from '../test-bank.ts';

after(() => TestBank.close());

const CHANGE = '/user/api/customer/update-profile-new';
const change = (bank: TestBank, password: string, token?: string) =>
  bank.call(CHANGE, { password, credentials: token === undefined ? null : { pinBlock: '', token } });

test('accepts only passwords that follow its own rules and were not used before', async () => {
  const bank = await TestBank.open();
  await bank.signIn('41000001');
  const weak = ['Cla-951', 'clave-951', 'CLAVE-951', 'Clave-uno', 'Clave0951', 'Clave-123', 'Clavé-951', 'Clave -951'];
  for (const password of [...weak, 'Clave-951'.padEnd(26, 'x')]) {
    assert.equal((await change(bank, password)).errorCode, 'Password.weak', password);
  }
  assert.equal((await change(bank, 'Empresa1*')).errorCode, 'intranet.validateuser.9022');
  assert.equal((await change(bank, 'Clave-951')).status, 200);
  assert.equal((await bank.signIn('41000001')).errorCode, 'intranet.validateuser.9011');
  assert.ok((await bank.signIn('41000001', 'Clave-951')).data.token);
});

test('changes nothing before the second proof', async () => {
  const bank = await TestBank.open();
  await bank.signIn('41000002');
  await change(bank, 'Clave-951');
  const { bearer } = bank;
  assert.equal((await bank.signIn('41000002', 'Clave-951')).errorCode, 'intranet.validateuser.9011');
  bank.bearer = bearer;
  await bank.call('/user/api/customer/otp-generation-2fa', null);
  await bank.call('/user/api/customer/validate-otp-2fa', { otpValue: '123456' });
  assert.ok((await bank.signIn('41000002', 'Clave-951')).data.token);
});

test('a user with a token needs its code for a change, whichever kind it is', async () => {
  const bank = await TestBank.open();
  for (const [number, has] of [
    ['41000004', true],
    ['41000005', true],
    ['41000006', false],
  ] as const) {
    await bank.signIn(number);
    const { data } = await bank.call('/user/api/customer/has-token', null);
    assert.deepEqual(data, { hasTokenActive: has });
    assert.equal((await change(bank, 'Clave-951', '')).status, has ? 400 : 200, number);
    if (has) assert.equal((await change(bank, 'Clave-951', '123456')).status, 200, number);
  }
});

test('a temporary password replaces the old one for all companies, and shows nobody an address', async () => {
  const bank = await TestBank.open();
  const who = { userType: '1', userNumber: '42000002', recaptcha: 'token' };
  const { data: entries } = await bank.call<{ userId: string; email?: string }[]>(
    '/user/api/excluded/reset-pre-auth',
    who,
  );
  const addresses = entries.map(({ email }) => email);
  assert.deepEqual(addresses, ['ne***@empresa.pe', 'ne***@empresa.pe', 'ge***@barrofino.pe', undefined]);

  const reset = (at: number) =>
    bank.call('/user/api/excluded/reset-password', { ...who, userId: entries[at]?.userId.slice(0, -4) });
  assert.equal((await reset(3)).status, 400);
  assert.equal((await reset(1)).status, 200);
  assert.equal((await bank.signIn('42000002')).errorCode, 'intranet.validateuser.9011');
  assert.ok((await bank.signIn('42000002', 'Temporal1*')).data.tokenMultiCompany);
});
