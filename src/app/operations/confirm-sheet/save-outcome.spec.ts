import { HttpErrorResponse } from '@angular/common/http';
import { readFailedSave } from './save-outcome';

const known = { errorCode: 'MoneyExchange.006', trackingId: 'T' };
const unheardOf = { errorCode: 'Pay.77', trackingId: 'T' };

it.each([
  ['the bank refuses', 400, 'refused', unheardOf],
  ['the bank refuses with a 500 that the app knows', 500, 'refused', known],
  ['the bank fails in a way that the app does not know', 500, 'unknown', unheardOf],
  ['the bank only says that something failed', 500, 'unknown', { errorCode: 'ServerError' }],
  ['a gateway refuses without a code', 403, 'unknown', '<html>'],
  ['the answer has an empty code', 400, 'unknown', { errorCode: null }],
  ['a gateway gives up, with a code', 504, 'unknown', known],
  ['the answer is broken or empty', 200, 'unknown', null],
  ['the answer gets lost', 0, 'unknown', new ProgressEvent('error')],
])('when %s (%d), the outcome is %s', (_why, status, outcome, error) => {
  const failed = readFailedSave(new HttpErrorResponse({ status, error }));
  expect(failed.outcome).toBe(outcome);
  expect(failed.refusal).toEqual(
    outcome === 'refused' ? error : expect.objectContaining({ errorCode: 'OutcomeUnknown' }),
  );
});

it('knows that nothing was sent when the failure is on the phone', () => {
  expect(readFailedSave(new Error('No key to sign with'))).toEqual({ outcome: 'not sent', refusal: {} });
});
