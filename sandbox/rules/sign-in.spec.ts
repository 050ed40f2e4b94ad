/*
 * Checks signing in from the encrypted request to the end of a session, through the same calls
 * that a client makes. Each test opens its own bank, so locks, used keypads and moved clocks don't
 * reach the next test. Time passes only through `steer.order`, which moves the bank's clock
 * instead of waiting. The users and their passwords come from the seeded people.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { signInRecord, TestBank, type SignInOutcome } from '../test-bank.ts';

const LOGIN = '/authentication/api/auth/login';

after(() => TestBank.close());

test('decrypts a sign-in, also when the shared secret starts with a zero byte', async () => {
  const bank = await TestBank.open();
  // The condition asks for a secret with a leading zero byte. Code that treats a secret as a
  // number loses that byte, and both sides would then derive different keys.
  const seal = await bank.seal(signInRecord('40000002', 'Empresa1*'), (secret) => secret[0] === 0);
  assert.match((await bank.sendSeal(seal)).data.token, /^[\w-]+\.[\w-]+\.[\w-]+$/);
});

test('refuses a sign-in that was changed on the way, and a first one without encryption', async () => {
  const bank = await TestBank.open();
  const record = signInRecord('40000002', 'Empresa1*');
  const seal = await bank.seal(record);
  for (const [name, text] of Object.entries(seal)) {
    // Swaps the last character for another one, so the text surely differs but keeps its length.
    // One field is changed at a time, and its name is the message of a failed assertion.
    const changed = { ...seal, [name]: text.slice(0, -1) + (text.endsWith('0') ? '1' : '0') };
    assert.equal((await bank.sendSeal(changed)).errorCode, 'Seal.broken', name);
  }
  assert.equal((await bank.call(LOGIN, record)).errorCode, 'Seal.missing');
});

test('accepts a card password with its own keypad, once', async () => {
  const bank = await TestBank.open();
  const { data: keypad } = await bank.call<{ keyboard: string; keyboardData: Record<string, string> }>(
    '/authentication/api/excluded/keys',
  );
  const codes = Object.entries(keypad.keyboardData);
  assert.equal(codes.length, 10);
  // The password is sent as key codes, not digits: for each digit, this finds the code whose key
  // shows it.
  const typed = ['1', '2', '3', '4'].map((face) => codes.find(([, shown]) => shown === face)?.[0]);
  const record = signInRecord('8000000000000001', '', {
    userType: 0,
    typeLogin: '1',
    keyboard: keypad.keyboard,
    password: typed,
  });
  assert.ok((await bank.call<SignInOutcome>(LOGIN, record)).data.token);
  // The very same record fails the second time, because its keypad has been used.
  assert.equal((await bank.call(LOGIN, record)).errorCode, 'intranet.validateuser.0014');
});

test('locks a document after three wrong passwords, for a day', async () => {
  const bank = await TestBank.open();
  const codes = [];
  // The attempts must run one after another. The third wrong password already gets the answer for
  // a lock, and the fourth attempt shows that the right one no longer helps.
  for (const password of ['a', 'b', 'c', 'Empresa1*']) codes.push((await bank.signIn('40000001', password)).errorCode);
  assert.deepEqual(
    codes,
    ['9011', '9011', '9016', '9016'].map((code) => `intranet.validateuser.${code}`),
  );
  await bank.steer.order({ secondsLater: 24 * 3600 });
  assert.ok((await bank.signIn('40000001')).data.token);
});

test('each company of a person requires its own identity check', async () => {
  const bank = await TestBank.open();
  const { data: choice } = await bank.signIn('40000003');
  const asked = { userNumber: '40000003', userType: 1, token: choice.tokenMultiCompany };
  const { data: companies } = await bank.call<{ userId: string }[]>('/user/api/excluded/pre-auth', asked);
  // Relies on the order of the companies in `chooser`: C9 asks for a code, C11 for a known device
  // and C12 for a selfie.
  const [code, known, selfie] = companies.map(({ userId }) => userId);

  const pick = (userId = '') => bank.call<SignInOutcome>('/user/api/excluded/otp-generator', { ...asked, userId });
  const enter = (more: object) => bank.call<SignInOutcome>(LOGIN, signInRecord('40000003', 'Empresa1*', more));

  // The same number is accepted a few lines below, so only the missing `pick` causes this refusal.
  assert.equal(
    (await enter({ userId: known, otp: '407215' })).errorCode,
    'intranet.validateuser.3004',
    'not asked yet',
  );
  await pick(known);
  assert.ok((await enter({ userId: known, otp: '407215' })).data.token);

  await pick(code);
  // The number that just worked for the known device is wrong for this company, which wants the
  // code that was sent.
  assert.equal((await enter({ userId: code, otp: '407215' })).errorCode, 'intranet.validateuser.3002');
  assert.ok((await enter({ userId: code, otp: '123456' })).data.token);

  // The token belongs to the company picked here. It is refused together with the id of another
  // company, but is enough without any id.
  const { token } = (await pick(selfie)).data.twoFactorAuthInfo;
  const twoFactorAuth = { token, imageQuality: 'face', selfie: 'face' };
  assert.equal((await enter({ userId: code, twoFactorAuth })).errorCode, 'SecondFactor.otherCompany');
  assert.ok((await enter({ twoFactorAuth })).data.token);
});

test('accepts only the newest token, until it expires or the session ends', async () => {
  const bank = await TestBank.open();
  // Sets the bearer of the whole bank object, so later calls keep using the token that was checked
  // last.
  const profile = async (bearer: string) => {
    bank.bearer = bearer;
    return (await bank.call('/user/api/customer/me/growth', null)).errorCode ?? 'open';
  };

  const first = (await bank.signIn('40000002')).data.token;
  const second = (await bank.signIn('40000002')).data.token;
  assert.equal(await profile(first), 'SessionClosed');

  const { data: renewed } = await bank.call<SignInOutcome>('/authentication/api/excluded/refresh/token', undefined, {
    authorization: `Bearer ${second}`,
  });
  assert.equal(await profile(second), 'open', 'requests under way still carry the old token');
  // One second more than the ten for which `Sessions` still accepts a renewed token.
  await bank.steer.order({ secondsLater: 11 });
  assert.equal(await profile(second), 'SessionExpired');

  const [head, , signature] = renewed.token.split('.');
  // New claims between the old header and signature: the signature no longer fits, so no
  // registered token is found.
  const forged = Buffer.from(JSON.stringify({ sub: '1001', exp: 9e9 })).toString('base64url');
  assert.equal(await profile(`${head}.${forged}.${signature}`), 'JWT Token Not Registered');

  // Logging out deletes the tokens of the session, hence the answer for an unknown token and not
  // 'SessionClosed'.
  await bank.call('/authentication/api/auth/logout', undefined, { 'access-token': renewed.token });
  assert.equal(await profile(renewed.token), 'JWT Token Not Registered');
});
