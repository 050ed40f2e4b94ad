import { MessageHelper } from './message.helper';

it.each([
  [undefined, 'ServerError', undefined],
  [null, 'ServerError', undefined],
  [{ errorCode: 'AC06', trackingId: 'T' }, 'ServerError', 'T'],
  [{ errorCode: 'sessionclosed' }, 'ServerError', undefined],
  [{ errorCode: 'SessionClosed', trackingId: 'A' }, 'SessionClosed', 'A'],
  [{ errorCode: 'SessionClosed' }, 'SessionClosed', undefined],
])('finds the dialog for %j', (refusal, code, trackingId) => {
  expect(MessageHelper.get(refusal)).toMatchObject({ code, trackingId });
});

it('keeps the tracking id of a refusal when the same one comes again', () => {
  const first = MessageHelper.get({ errorCode: 'AG03', trackingId: 'A' });
  MessageHelper.get({ errorCode: 'AG03', trackingId: 'B' });
  expect(first.trackingId).toBe('A');
});
