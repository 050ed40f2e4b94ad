/*
 * Checks which movements an account lists for a range of days, and that a user cannot request a
 * report on an account of someone else. The first test finds its own sample in the listed data, so
 * it does not depend on fixed dates.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { TestBank } from '../test-bank.ts';

const PAYROLL = 'P1234567';

interface Movement {
  readonly operationDate: string;
  readonly processDate: string;
  readonly operationNumber: string;
  readonly amount: number;
}

after(() => TestBank.close());

test('movements are listed by the day on which they were entered or completed', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000001');
  const movements = async (startDate: string, endDate: string, operationDate: boolean) => {
    const request = { startDate, endDate, operationDate };
    return (await bank.call<{ movements: Movement[] }>(`/product/api/product/${PAYROLL}/movement`, request)).data
      .movements;
  };
  const year = await movements('2000-01-01', '2999-12-31', true);
  // Movements without a number or with a zero amount have to stay in the data, as clients must
  // cope with both.
  assert.ok(year.some(({ operationNumber }) => !operationNumber));
  assert.ok(year.some(({ amount }) => !amount));

  // Only the year and month are compared, so the sample is a movement entered in one month and
  // completed in a later one.
  const cheque = year.find(({ operationDate, processDate }) => operationDate.slice(0, 7) < processDate.slice(0, 7));
  assert.ok(cheque);
  const { operationDate, processDate } = cheque;
  const numbers = (list: readonly Movement[]) => list.map(({ operationNumber }) => operationNumber);
  assert.ok(numbers(await movements(operationDate, operationDate, true)).includes(cheque.operationNumber));
  // The same day finds the movement by its entry date but not by its completion date.
  assert.ok(!numbers(await movements(operationDate, operationDate, false)).includes(cheque.operationNumber));
  const days = (await movements(processDate, '2999-12-31', false)).map((movement) => movement.processDate);
  // Days compare as text. The newest comes first, and the last one equals the start date, which
  // shows that the range includes its first day.
  assert.deepEqual(days, days.toSorted().reverse());
  assert.equal(days.at(-1), processDate);
});

test('a user cannot get another company’s movements by e-mail', async () => {
  const bank = await TestBank.open();
  await bank.signIn('40000002');
  const { status } = await bank.call('/product/api/product/movement/report', { accountIds: ['P5500018', PAYROLL] });
  assert.equal(status, 404);
});
