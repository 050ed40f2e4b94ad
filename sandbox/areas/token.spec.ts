/*
 * Follows one digital token from its assignment to its removal, and tries a transfer after each
 * step to see whether the phone can confirm. The steps build on each other, so they cannot be
 * reordered.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { TestBank } from '../test-bank.ts';

after(() => TestBank.close());

test('only the phone with the newest token can confirm, and only until the token is removed', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const assign = async () => (await bank.call<{ serialNumber: string }>('/user/api/token/digital/assign')).data;
  // The bank compares only the part before the hyphen with the serial number of the newest token.
  const affiliate = ({ serialNumber }: { serialNumber: string }) =>
    bank.call('/user/api/token/digital/affiliate', { derivationCode: `${serialNumber}-000000` });
  const pay = async (tokenType: 'D' | 'F') => {
    const { errorCode } = await bank.save('/transfer/api/authorization/transfer/third/save', {
      chargeProduct: { idProduct: 'P1234567' },
      destination: { accountNumber: '2003005500018', accountType: 'CURRENT', currency: 'PEN' },
      transaction: { executionType: 'AUTOMATIC', amount: 1, currency: 'PEN' },
      details: { description: 'Harina' },
      credentials: { password: 'Empresa1*', token: '123456', keyboard: null },
      tokenType,
    });
    // Undefined means that the transfer was accepted.
    return errorCode;
  };
  const UNKNOWN = 'tokenmanager.verifyotp.STAT_USER_UNKNOWN';

  // Each assignment raises a count at the end of the serial number, so the second one makes the
  // first serial outdated.
  const [first, newest] = [await assign(), await assign()];
  assert.equal((await affiliate(first)).errorCode, 'Token.notAssigned');
  // The newest token is assigned but not yet active, so D fails while F still works.
  assert.deepEqual([await pay('D'), await pay('F')], [UNKNOWN, undefined]);
  assert.equal((await affiliate(newest)).status, 200);
  assert.equal(await pay('D'), undefined);

  const unassign = '/user/api/customer/1001/unassign-digital-token';
  assert.equal((await bank.call(unassign, { reporting: { tokenSeries: newest.serialNumber } })).status, 200);
  // The serial number is still the newest, but removal has cleared the token's status, and that
  // alone is enough to refuse it.
  assert.equal((await affiliate(newest)).errorCode, 'Token.notAssigned');
  assert.deepEqual([await pay('D'), await pay('F')], [UNKNOWN, undefined]);
});
