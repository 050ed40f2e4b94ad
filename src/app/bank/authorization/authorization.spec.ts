/*
 * Checks the request builders and answer readers of the authorization pages as plain functions,
 * without HTTP. Requests are compared as JSON text, so the order of members counts, and members
 * that are `undefined` must be missing from the text. Answers are checked for the cautious
 * reading: unsigned only on a clear `false`, nothing selected at first, and an empty list when
 * data is missing.
 */
import { AuthorizationByListResponse, type AuthorizationItem } from './authorization';
import { AuthorizationRequest } from './authorization-request';
import { isUnsigned } from './authorization-result';
import { SendAuthorizationCamRequest, SendAuthorizationRequest } from './send-authorization-request';

const list = { page: 1, authorizationType: 'TRANSACTIONAL' };
/**
 * Has no closing brace, so that each case can add its own last member, such as `reserveId`, or
 * just close the object.
 */
const decision =
  '{"authorizations":["7","9"],"credentials":{"keyboard":null,"password":"secret","token":"123456"},' +
  '"clientData":{"browser":"Chrome","location":"Cusco, Perú","operativeSystem":"MacOS"}';
const numbers = ['7', '9'];

// Company "0" and an empty `reserveId` both become `undefined`, so the first case has no
// `companyId` and the plain authorization has no `reserveId`.
it.each([
  [
    'the list of all companies',
    AuthorizationRequest.createFormObject({ ...list, companyId: '0' }),
    '{"limitPage":40,"page":1,"requestType":null,"authorizationType":"TRANSACTIONAL"}',
  ],
  [
    'one kind of one company',
    AuthorizationRequest.createFormObject({ ...list, companyId: 'C1', requestType: 'TRANSFER_OWN' }),
    '{"limitPage":40,"page":1,"requestType":"TRANSFER_OWN","authorizationType":"TRANSACTIONAL","companyId":"C1"}',
  ],
  ['an authorization', SendAuthorizationRequest.createFormObject(numbers, '', 'secret', '123456'), `${decision}}`],
  [
    'the last signature of a currency exchange',
    SendAuthorizationRequest.createFormObject(numbers, 'R1', 'secret', '123456'),
    `${decision},"reserveId":"R1"}`,
  ],
  [
    'a lock with its reason',
    SendAuthorizationRequest.createFormObjectReasonLock(numbers, 'secret', '123456', 'Error'),
    `${decision},"reasonLocked":"Error"}`,
  ],
  [
    'an authorization without currency exchange',
    SendAuthorizationCamRequest.createFormObject(numbers, 'secret', '123456'),
    `${decision}}`,
  ],
])('asks the bank for %s', (_name, request, json) => {
  expect(JSON.stringify(request)).toBe(json);
});

// A missing `success` or an empty list leaves open whether the request was signed, so both must
// give false.
it.each([
  [[{ success: false }], true],
  [[{ success: true }], false],
  [[{}], false],
  [[], false],
])('takes a request for unsigned only when the bank says so: %j', (results, expected) => {
  const authorizations = results.map((result) => ({ ...result, authorization: {} }));
  expect(isUnsigned({ trackingId: 'T', data: { authorizations } })).toBe(expected);
});

it('never selects a request at first', () => {
  // The flags start as true to show that the defaults win: `createFromObject` sets them after
  // spreading the item. In the other order, the bank's values would stay.
  const item = { requestNumber: '7', selected: true, disabled: true } as unknown as AuthorizationItem;
  const answer = { trackingId: 'T', data: { authorizations: [item], nextPage: 2, total: 41 } };
  expect(AuthorizationByListResponse.createFromObject(answer)).toEqual({
    trackingId: 'T',
    data: { authorizations: [{ requestNumber: '7', selected: false, disabled: false }], nextPage: 2, total: 41 },
  });
});

// The list can be missing at each level: no answer, no data, or a null list.
it.each([undefined, null, {}, { data: null }, { data: { authorizations: null } }])(
  'takes %j as an empty list',
  (answer) => {
    expect(AuthorizationByListResponse.createFromObject(answer).data.authorizations).toEqual([]);
  },
);
