/*
 * Checks the requests for histories, details and receipt images of transfers, down to the order of
 * their members. The clock is fixed, because a history without dates depends on the current day.
 */
import { ShareImgTransferRequest } from '@bank/share-img-transfer-request';
import {
  HistoryAbroadDetailRequest,
  HistoryDetailRequest,
  ShareImgTransferAbroadRequest,
  TrackerTransferAbroadRequest,
} from './transfer-detail-request';
import { TransferAbroadHistoryRequest, TransferHistoryRequest } from './transfer-history-request';

// Months count from 0, so this is 15 March 2026. The late hour matters: in a zone well behind UTC,
// a day taken from the UTC time would already be the 16th.
beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 2, 15, 23, 30) }));
afterEach(() => vi.useRealTimers());

// A start date alone runs to the end of its month, but not past today: February ends on the 28th,
// March on the 15th. The third case has an end at 23:00, which must still count as the 9th.
it.each([
  ['a past month', { startDate: new Date(2026, 1, 1) }, '2026-02-01', '2026-02-28'],
  ['the current month', { startDate: '2026-03-01' }, '2026-03-01', '2026-03-15'],
  ['chosen days', { startDate: '2026-01-05', endDate: new Date(2026, 0, 9, 23) }, '2026-01-05', '2026-01-09'],
  ['no filter', {}, '2026-03-15', '2026-03-15'],
])('lists the transfers of %s', (_name, filter, startDate, endDate) => {
  expect(TransferHistoryRequest.createObjectDefault(filter)).toMatchObject({ startDate, endDate });
});

const days = '"endDate":"2026-03-15","startDate":"2026-03-15"';
// The empty status in the first case must vanish from the JSON: it becomes undefined, and
// `JSON.stringify` drops such members.
it.each([
  [
    TransferHistoryRequest.createObjectDefault,
    { productChargeId: 'P1', status: '' },
    `{${days},"page":1,"limitPage":20,"productChargeId":"P1","searchType":"AUTHORIZED","transactionType":"TRANSFER_OWN"}`,
  ],
  [
    TransferHistoryRequest.createObjectDefault,
    { productChargeId: 'P1', searchType: 'UNAUTHORIZED', status: 'LOCKED', transactionType: 'THIRD' },
    `{${days},"page":1,"limitPage":20,"productChargeId":"P1","searchType":"UNAUTHORIZED","status":"LOCKED","transactionType":"TRANSFER_THIRD"}`,
  ],
  [
    TransferAbroadHistoryRequest.createObjectDefault,
    { companyID: 'C1' },
    `{${days},"companyID":"C1","status":"TO_PROCESS"}`,
  ],
])('builds the request that the bank expects for a history', (create, filter, json) => {
  // Comparing text instead of objects also fixes the order of the members, so reordering a literal
  // in a `create` method fails here.
  expect(JSON.stringify(create(filter))).toBe(json);
});

it('builds the request that the bank expects for one transfer', () => {
  const requests = [
    HistoryDetailRequest.createFormObject(7, 'P1'),
    HistoryAbroadDetailRequest.createFormObject('7', 'C1'),
    TrackerTransferAbroadRequest.createFormObject('7', 'C1'),
    ShareImgTransferRequest.createFormObject({ productId: 'P1', authorizationID: 7 }),
    ShareImgTransferAbroadRequest.createObjectDefault('PROCESSED', '7', 'C1'),
  ];
  expect(requests.map((request) => JSON.stringify(request))).toEqual([
    '{"productChargeId":"P1","authorizationId":7}',
    '{"companyID":"C1","transferAbroadNumber":"7"}',
    '{"transferAbroadNumber":"7","companyID":"C1"}',
    '{"authorizationID":7,"productId":"P1"}',
    '{"status":"PROCESSED","companyID":"C1","transferAbroadNumber":"7"}',
  ]);
});
