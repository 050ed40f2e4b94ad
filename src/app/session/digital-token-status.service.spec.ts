import { TestBed } from '@angular/core/testing';
import { defer, of, type Observable, Subject } from 'rxjs';
import { TokenService } from '@bank/token/token.service';
import { StorageService } from '@phone/storage/storage.service';
import { DigitalTokenStatusService } from './digital-token-status.service';
import { MemoryStorage } from './session.testing';

interface Answer {
  readonly status: string;
  readonly body?: string;
}

function setUp({
  owner = 'qno-7',
  refusals = 0,
  answer,
  atBank = { status: 'ACTIVE', serialNumber: 'DT1' },
}: {
  owner?: string;
  refusals?: number;
  answer?: Observable<Answer>;
  atBank?: { status: string; serialNumber: string };
}) {
  const phone = { owner: owner as string | undefined, removals: 0 };
  const registry = (asked?: string): Answer =>
    phone.owner && (!asked || asked === phone.owner) ? { status: 'success', body: 'enabled' } : { status: 'error' };
  const unregister = () => {
    if (phone.removals++ < refusals) return { status: 'error' };
    phone.owner = undefined;
    return { status: 'success' };
  };
  const storage = new MemoryStorage();
  storage.values.set('has_digital_token', true);
  const bank = { token: atBank };
  TestBed.configureTestingModule({
    providers: [
      { provide: StorageService, useValue: storage },
      {
        provide: TokenService,
        useValue: {
          statusInformation: () => of({ data: { tokens: [{ type: 'DIGITAL', ...bank.token }] } }),
          digipassCheckRegistry: (asked?: string) => answer ?? of(registry(asked)),
          unregister: () => defer(async () => unregister()),
        },
      },
    ],
  });
  return { phone, bank, status: TestBed.inject(DigitalTokenStatusService) };
}

it.each([
  ['the user', 'qno-7', true],
  ['somebody else', 'qno-8', false],
  ['somebody, and the bank does not say who the user is', undefined, false],
])('knows whether the phone is the user’s digital token: that of %s', async (_whose, userID, isOwn) => {
  const { status } = setUp({});
  await status.refresh({ id: '7', userID });
  expect(await status.isOwnToken()).toBe(isOwn);
});

it.each([
  ['has ended it', { status: ' ', serialNumber: 'DT1' }, false],
  ['waits for another phone', { status: 'ASSIGNED', serialNumber: 'DT2' }, false],
  ['knows another phone as the token', { status: 'ACTIVE', serialNumber: 'DT2' }, false],
  ['has locked it', { status: 'BLOCKED_TEMPORAL', serialNumber: 'DT1' }, true],
])('uses the phone’s token until the bank %s', async (_what, now, isOwn) => {
  const { phone, bank, status } = setUp({});
  const user = { id: '7', userID: 'qno-7' };
  await status.refresh(user);
  expect(await status.isOwnToken()).toBe(true);
  bank.token = now;
  await status.refresh(user);
  expect([await status.isOwnToken(), phone.owner]).toEqual([isOwn, isOwn ? 'qno-7' : undefined]);
});

it('ignores a late answer of the phone', async () => {
  const answer = new Subject<Answer>();
  const { status } = setUp({ answer });
  const refreshed = status.refresh({ id: '7', userID: 'qno-7' });
  await status.confirm();
  answer.next({ status: 'error' });
  await refreshed;
  expect(await status.isOwnToken()).toBe(true);
});

it('lets the first pages wait for the phone’s answer, but not for long', async () => {
  vi.useFakeTimers();
  const answer = new Subject<Answer>();
  const { status } = setUp({ answer });
  void status.refresh({ id: '7', userID: 'qno-7' });
  const known = status.isOwnTokenAfterCheck();
  await vi.advanceTimersByTimeAsync(2000);
  answer.next({ status: 'error' });
  expect(await known).toBe(false);

  void status.refresh({ id: '7', userID: 'qno-7' });
  const given = vi.fn();
  void status.isOwnTokenAfterCheck().then(given);
  await vi.advanceTimersByTimeAsync(2900);
  expect(given).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(200);
  expect(given).toHaveBeenCalled();
  vi.useRealTimers();
});

it.each([
  { owner: 'qno-7', refusals: 0, isGone: true, left: undefined },
  { owner: 'qno-7', refusals: 1, isGone: true, left: undefined },
  { owner: 'qno-7', refusals: 2, isGone: false, left: 'qno-7' },
  { owner: 'qno-8', refusals: 0, isGone: true, left: 'qno-8' },
])('removes only the user’s own token: %o', async ({ isGone, left, ...given }) => {
  const { phone, status } = setUp(given);
  expect(await status.removeOwn('qno-7')).toBe(isGone);
  expect(phone.owner).toBe(left);
  expect(await status.isOwnToken()).toBe(false);
});
