import { gapIn, isPayable, isTooEarly } from './payable-quotas';

const AFTERNOON = new Date(2026, 5, 1, 15);
const MIDNIGHT = new Date(2026, 5, 1);

it.each([
  ['overdue for long', 'Vencida', '2026-03-01', AFTERNOON, true, false],
  ['due in 30 days and 9 hours', 'Pendiente', '2026-07-02', AFTERNOON, true, false],
  ['due in 31 days and 9 hours', 'Pendiente', '2026-07-03', AFTERNOON, false, false],
  ['due in 31 days', 'Pendiente', '2026-07-02', MIDNIGHT, false, false],
  ['current and near', 'Vigente', '2026-07-01', MIDNIGHT, true, false],
  ['current and far', 'Vigente', '2026-07-02', MIDNIGHT, true, true],
  ['overdue for long, but without its state', '', '2026-03-01', AFTERNOON, true, false],
  ['current, but without its day', 'Vigente', '', AFTERNOON, true, false],
  ['pending, but without its day', 'Pendiente', '', AFTERNOON, true, false],
  ['paid, and without its day', 'Cancelada', '', AFTERNOON, false, false],
])('a quota that is %s', (_which, quotaStatus, dueDate, today, payable, tooEarly) => {
  const quota = { number: 1, quotaStatus, dueDate, meanQuota: 0, totalInsurance: 0, totalInterest: 0, totalAmount: 0 };
  expect([isPayable(quota, today), isTooEarly(quota, today)]).toEqual([payable, tooEarly]);
});

it.each([
  [0, undefined],
  [undefined, 'Cuota no disponible: falta su interés.'],
])('says what is missing of a quota with the interest %s', (totalInterest, gap) => {
  expect(gapIn({ number: 1, dueDate: '2026-07-01', totalAmount: 10, meanQuota: 10, totalInterest })).toBe(gap);
});
