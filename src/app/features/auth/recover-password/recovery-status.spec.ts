import { plainUserId, recoveryStatus } from './recovery-status';

it.each([
  ['2211MA==', 'inactive'],
  ['2211MQ==', 'usable'],
  ['2211Mw==', 'usable'],
  ['2211NQ==', 'invalid'],
  ['2211OQ==', 'invalid'],
  ['2211#?==', 'invalid'],
  ['MQ==', 'invalid'],
  ['', 'invalid'],
  [undefined, 'invalid'],
])('reads from the id %s whether the password can be replaced: %s', (userId, status) => {
  expect(recoveryStatus({ userId })).toBe(status);
});

it('sends the id without its status', () => {
  expect([plainUserId('2211MQ=='), plainUserId('MQ==')]).toEqual(['2211', '']);
});
