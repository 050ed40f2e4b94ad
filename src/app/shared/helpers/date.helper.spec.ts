import { DateHelper, DateValue } from './date.helper';

const SHOWN = 'DD/MM/YYYY - h:mm A';

describe.each([
  ['America/Lima', '-05:00', '2:07 PM'],
  ['UTC', '+00:00', '7:07 PM'],
])('dates on a phone in %s', (zone, offset, localTime) => {
  beforeEach(() => void vi.stubEnv('TZ', zone));
  afterEach(() => void vi.unstubAllEnvs());

  it.each<[DateValue, string, string, string]>([
    ['2024-03-05 14:07:09', 'YYYY-MM-DD HH:mm:ss', SHOWN, '05/03/2024 - 2:07 PM'],
    ['2024-03-05T14:07:09', 'YYYY-MM-DD HH:mm:ss', SHOWN, '05/03/2024 - 2:07 PM'],
    ['2024-03-05', 'YYYY-MM-DD', 'DD/MM/YY', '05/03/24'],
    ['2024-03-05 14:07:09', 'YYYY-MM-DD', 'YYYY-MM-DD', '2024-03-05'],
    ['2024-03-05T19:07:09.000Z', 'YYYY-MM-DD', '', `2024-03-05T00:00:00${offset}`],
    ['2024-03-05', '', 'DD/MM/YYYY HH:mm:ss', '05/03/2024 00:00:00'],
    ['2024-03-05T19:07:09Z', '', SHOWN, `05/03/2024 - ${localTime}`],
    ['2024-03-05 19:07:09.000+0000', '', SHOWN, `05/03/2024 - ${localTime}`],
    [Date.UTC(2024, 2, 5, 19, 7), '', SHOWN, `05/03/2024 - ${localTime}`],
  ])('reads %s by "%s" and writes it by "%s"', (value, input, output, text) => {
    expect(DateHelper.dateToString(value, input, output)).toBe(text);
  });

  it('keeps the time of a date value, whatever the input format', () => {
    const value = new Date(2024, 2, 5, 14, 7, 9);
    expect(DateHelper.dateToString(value, 'YYYY-MM-DD')).toBe(`2024-03-05T14:07:09${offset}`);
  });
});

it.each<[DateValue, string]>([
  ['2024-13-05', 'YYYY-MM-DD'],
  ['2024-02-30', 'YYYY-MM-DD'],
  ['2024-02-30', ''],
  ['mañana', 'YYYY-MM-DD'],
  ['mañana 1', ''],
  ['', ''],
  [0, ''],
  [undefined, ''],
  [new Date(NaN), ''],
])('gives the text for an invalid date for %s', (value, input) => {
  expect(DateHelper.dateToString(value, input, 'DD/MM/YYYY', 'sin fecha')).toBe('sin fecha');
});
