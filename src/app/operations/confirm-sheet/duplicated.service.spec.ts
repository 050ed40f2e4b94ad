import { TestBed } from '@angular/core/testing';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { DuplicatedService } from './duplicated.service';

const exchange = (change: object = {}) => ({
  chargeProduct: { idProduct: 'A' },
  destination: { idProduct: 'B' },
  transaction: { executionType: 'AUTOMATIC', amount: '100.00', currency: 'USD', ...change },
});
const other = (part: object) => ({ ...exchange(), ...part });

const dialogShow = vi.fn();
const show = vi.fn();
let guard: DuplicatedService;

beforeEach(() => {
  vi.clearAllMocks();
  vi.setSystemTime('2026-03-02T10:00:00.000Z');
  TestBed.configureTestingModule({
    providers: [
      { provide: AlertService, useValue: { dialogShow } },
      { provide: LoadingService, useValue: { show } },
    ],
  });
  guard = TestBed.inject(DuplicatedService);
});
afterEach(() => vi.useRealTimers());

it.each([
  ['primary', false, 0],
  ['secondary', true, 1],
])('asks before the same exchange is sent again: %s answers %s', async (role, goesOn, overlays) => {
  dialogShow.mockResolvedValue({ role });
  expect(await guard.confirmIfOwnDuplicated(exchange(), 'A')).toBe(true);
  expect(dialogShow).not.toHaveBeenCalled();

  await guard.saveExchangeTransfer(exchange());
  // It is asked only once, also when the outcome of an earlier try is unknown.
  await guard.markOutcome('A', 'unknown');
  vi.setSystemTime('2026-03-02T10:02:00.000Z');
  expect(await guard.confirmIfOwnDuplicated(exchange(), 'A')).toBe(goesOn);
  expect(dialogShow).toHaveBeenCalledOnce();
  expect(show).toHaveBeenCalledTimes(overlays);
});

it.each([
  ['another account pays', other({ chargeProduct: { idProduct: 'C' } }), 0],
  ['another account receives', other({ destination: { idProduct: 'C' } }), 0],
  ['the amount differs', exchange({ amount: '100.01' }), 0],
  ['the currency differs', exchange({ currency: 'PEN' }), 0],
  ['two minutes have passed', exchange(), 120001],
])('asks nothing when %s', async (_why, next, later) => {
  await guard.saveExchangeTransfer(exchange());
  vi.setSystemTime(Date.now() + later);
  expect(await guard.confirmIfOwnDuplicated(next, 'A')).toBe(true);
  expect(dialogShow).not.toHaveBeenCalled();
});
