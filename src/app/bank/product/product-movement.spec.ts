import { AccountStatementEmailRequest } from './account-statement-email-request';
import { ProductMovementRequest } from './product-movement-request';
import { ProductMovementResponse } from './product-movement-response';
import { ProductShareMovementRequest } from './product-share-movement-request';

const accountIds = [{ id: 'P1' }, { id: 'P2' }];
const form = { startDate: '', endDate: '2025-08-31T10:00:00', email: 'a@andina.pe' };

beforeEach(() => vi.useFakeTimers({ now: new Date(2025, 7, 31, 23, 30) }));
afterEach(() => vi.useRealTimers());

it.each([
  ['the last six months', () => ProductMovementRequest.createObjectDefault(), '2025-03-01', '2025-08-31'],
  ['a month', () => ProductMovementRequest.createObjectOneMonth(new Date(2024, 1, 1)), '2024-02-01', '2024-02-29'],
  ['the rest of this month', () => ProductMovementRequest.createObjectOneMonth(), '2025-08-31', '2025-08-31'],
])('asks for the movements of %s', (_name, create, startDate, endDate) => {
  expect(JSON.stringify(create())).toBe(
    `{"startDate":"${startDate}","endDate":"${endDate}","ignoreDate":false,"operationDate":true,"pagination":null}`,
  );
});

it.each([
  [
    'movements by the day they were carried out',
    () => ProductMovementRequest.createObjectBetweenMonth({ startDate: 'A', endDate: 'B', operationDate: false }),
    '{"startDate":"A","endDate":"B","ignoreDate":false,"operationDate":false,"pagination":null}',
  ],
  [
    'a report of the list on screen',
    () => ProductShareMovementRequest.createFormObject({ ...form, accountIds, type: 1, operationDate: true }),
    '{"accountIds":["P1","P2"],"startDate":"","endDate":"2025-08-31T10:00:00","type":1,"headers":[],"sendMail":1,' +
      '"email":"a@andina.pe","operationDate":true}',
  ],
  [
    'a report of chosen days',
    () => ProductShareMovementRequest.createFormObjectPerDay(3, accountIds, form),
    '{"accountIds":["P1","P2"],"startDate":"","endDate":"2025-08-31","type":3,"headers":[],"sendMail":1,' +
      '"email":"a@andina.pe"}',
  ],
  [
    'statements',
    () =>
      AccountStatementEmailRequest.createFormObject({
        email: 'a@andina.pe',
        accountStatements: [{ period: '202508', selected: true }],
      }),
    '{"email":"a@andina.pe","accountStatements":[{"period":"202508"}]}',
  ],
])('builds the request that the bank expects for %s', (_name, create, json) => {
  expect(JSON.stringify(create())).toBe(json);
});

it('fills in the missing members of a movement', () => {
  const movements = [{ amount: '12.50', title: ' Pago ' }, { currency: { code: '604', symbol: 'S/' } }];
  const answer = ProductMovementResponse.createFromObject({ data: { movements, pagination: { next: 2 } } });
  expect(answer.data?.pagination).toEqual({ next: 2 });
  expect(answer.data?.movements[0]).toEqual({
    operationDate: '',
    processDate: '',
    operationNumber: '-',
    title: 'Pago',
    description: '-',
    channel: '-',
    currency: null,
    amount: 12.5,
    contableBalance: 0,
    type: null,
  });
  expect(answer.data?.movements[1]?.currency).toEqual({ code: 604, symbol: 'S/' });
});

it('gives no movements for an answer without any', () => {
  expect(ProductMovementResponse.createFromObject({})).toEqual({ data: null });
  expect(ProductMovementResponse.createFromObject({ data: { movements: null } }).data?.movements).toEqual([]);
});
