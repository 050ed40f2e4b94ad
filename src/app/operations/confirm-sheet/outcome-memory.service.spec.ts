import { TestBed } from '@angular/core/testing';
import { EncryptionService } from '@phone/storage/encryption.service';
import { moneyTo, OutcomeMemoryService } from './outcome-memory.service';

/** Restarts the app with this user. */
function startAs(id: string): OutcomeMemoryService {
  TestBed.resetTestingModule();
  TestBed.configureTestingModule({
    providers: [{ provide: EncryptionService, useValue: { decryptData: async () => ({ id }) } }],
  });
  return TestBed.inject(OutcomeMemoryService);
}

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('remembers a user’s unknown outcome after a restart, until it is known or a day has passed', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const outcomes = startAs('ana');
  await Promise.all([outcomes.mark('A 10 PEN', 'unknown'), outcomes.mark('A 20 PEN', 'unknown')]);
  expect(JSON.stringify(localStorage)).not.toMatch(/ana|PEN/);

  expect(await startAs('luis').isUnknown('A 10 PEN')).toBe(false);
  const restarted = startAs('ana');
  // A refused repetition says nothing about the first try.
  await restarted.mark('A 10 PEN', 'unknown');
  await restarted.mark('A 10 PEN', 'not done');
  expect(await restarted.isUnknown('A 30 PEN')).toBe(false);
  expect(await restarted.isUnknown('A 10 PEN')).toBe(true);
  await restarted.mark('A 10 PEN', 'known');
  expect(await restarted.isUnknown('A 10 PEN')).toBe(false);
  // Not even the hash of a completed payment stays.
  expect(JSON.stringify(localStorage)).not.toContain('[]');

  expect(await restarted.isUnknown(['A 10 PEN', 'A 20 PEN'])).toBe(true);
  vi.setSystemTime(Date.now() + 86_400_000);
  expect(await restarted.isUnknown('A 20 PEN')).toBe(false);
});

it('remembers an unknown outcome on a full phone until the app ends', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('The phone is full', 'QuotaExceededError');
  });
  const outcomes = startAs('ana');
  await outcomes.mark('A 10 PEN', 'unknown');
  expect(await outcomes.isUnknown('A 10 PEN')).toBe(true);
});

it.each(['{"ab":', 'null', '{"x":5}'])('lets payments go on after the unreadable value %s', async (text) => {
  localStorage.setItem('quenora-preference:unknown_outcomes', text);
  const outcomes = startAs('ana');
  await outcomes.mark('A 10 PEN', 'unknown');
  expect(await outcomes.isUnknown('A 10 PEN')).toBe(true);
  expect(await outcomes.isUnknown('A 20 PEN')).toBe(false);
});

it('takes each payment for a repetition while the phone does not tell, and forgets none', async () => {
  await startAs('ana').mark('A 10 PEN', 'unknown');
  const outcomes = startAs('ana');
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const read = vi.spyOn(Storage.prototype, 'getItem').mockReturnValue(new Promise(() => undefined) as never);
  const isUnknown = outcomes.isUnknown('A 30 PEN');
  await vi.runAllTimersAsync();
  expect(await isUnknown).toBe(true);

  read.mockImplementation(() => {
    throw new Error('The phone refuses');
  });
  await outcomes.mark('A 20 PEN', 'unknown');
  read.mockRestore();
  expect(await outcomes.isUnknown('A 30 PEN')).toBe(false);
  for (const sent of ['A 10 PEN', 'A 20 PEN']) expect(await outcomes.isUnknown(sent)).toBe(true);
});

it('recognises the same money to the same account from another page, or typed in other letters', () => {
  const sent = moneyTo('ES7620770024', { amount: '1000.00', currency: 'EUR' });
  expect(moneyTo('es7620770024', { amount: 1000, currency: 'EUR' })).toEqual(sent);
  expect(moneyTo('ES7620770024', { amount: '1000.01', currency: 'EUR' })).not.toEqual(sent);
});

it('recognises an exchange by each of its amounts, whichever the user types', async () => {
  const outcomes = startAs('ana');
  const dollars = { amount: '100.00', currency: 'USD' };
  await outcomes.mark(moneyTo('D1', dollars, { amount: 100 * 3.762, currency: 'PEN' }), 'unknown');
  for (const typed of [dollars, { amount: '376.20', currency: 'PEN' }])
    expect(await outcomes.isUnknown(moneyTo('D1', typed))).toBe(true);
  expect(await outcomes.isUnknown(moneyTo('D1', { amount: '100.00', currency: 'PEN' }))).toBe(false);
});
