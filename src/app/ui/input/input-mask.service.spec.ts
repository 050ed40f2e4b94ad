import { InputMaskService } from './input-mask.service';

const CCI = '000-000-000000000000-00';
const ACCOUNT = '000-0000000000';

it.each([
  [CCI, '12345678901234567890', '123-456-789012345678-90', '12345678901234567890'],
  [ACCOUNT, '123', '123', '123'],
  [ACCOUNT, '1234', '123-4', '1234'],
  [ACCOUNT, '123-', '123-', '123'],
  [ACCOUNT, '12a34', '123-4', '1234'],
  [ACCOUNT, '123-4567', '123-4567', '1234567'],
  [ACCOUNT, '(01) 234', '012-34', '01234'],
  ['0000 0000 0000 0000', '80001234567890123456', '8000 1234 5678 9012', '8000123456789012'],
  ['(000)', '12', '(12', '12'],
  ['(000)', '123', '(123)', '123'],
  ['099/00', '1/23', '1/23', '123'],
  ['099/00', '12345', '123/45', '12345'],
  ['9-00', '-12', '-12', '12'],
  ['SS-00', 'ab12', 'ab-12', 'ab12'],
  ['SS-00', '1a2b', 'ab', 'ab'],
  ['N-00', '1N2', 'N-2', 'N2'],
  ['000-00', 12345, '123-45', '12345'],
  ['', '123', '', ''],
  [ACCOUNT, undefined, '', ''],
])('under the mask "%s" %s shows "%s" and is kept as "%s"', (mask, value, shown, kept) => {
  const engine = new InputMaskService();
  expect(engine.applyMask(value, mask)).toBe(shown);
  expect(engine.removeMask(shown)).toBe(kept);
});

it('reports how far the cursor moves past a separator that was put in', () => {
  const engine = new InputMaskService();
  const shifts = [3, 4].map((position) => {
    const report = vi.fn();
    engine.applyMask('12345', '000-00', position, report);
    return report.mock.lastCall;
  });
  expect(shifts).toEqual([[0], [1]]);
});
