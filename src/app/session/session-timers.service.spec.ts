import { TestBed } from '@angular/core/testing';
import { firstValueFrom, Subject } from 'rxjs';
import { AuthService } from '@bank/auth/auth.service';
import { PhoneAppService } from '@phone/phone-app.service';
import { SelphiPluginService } from '@phone/selphi-plugin.service';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { DataService } from './data.service';
import { RefreshTokenModalService } from './refresh-token-modal/refresh-token-modal.service';
import { SessionEndService } from './session-end.service';
import { SessionRenewalService } from './session-renewal.service';
import { SessionTimersService } from './session-timers.service';
import { SessionStorageService } from './session-storage.service';
import { MemoryStorage, sessionFor, SlowBank } from './session.testing';

const seconds = (count: number) => vi.advanceTimersByTimeAsync(count * 1000);

async function setUp() {
  vi.useFakeTimers({ now: new Date('2026-12-30T10:00:00') });
  const storage = new MemoryStorage();
  const bank = new SlowBank();
  const presentModal = vi.fn<(seconds: number) => Promise<void>>(async () => undefined);
  const selphi = { isOpen: false };
  const end = vi.fn(async () => undefined);
  const sessionEnd = { end, signOut: vi.fn(end), isLeaving: false };
  const dialogShow = vi.fn<() => Promise<{ role: string }>>(async () => ({ role: 'primary' }));
  let setActive: (isActive: boolean) => void = () => undefined;
  const phoneApp = { onActiveChange: async (listener: typeof setActive) => void (setActive = listener) };
  TestBed.configureTestingModule({
    providers: [
      { provide: StorageService, useValue: storage },
      { provide: AuthService, useValue: bank },
      { provide: PhoneAppService, useValue: phoneApp },
      { provide: RefreshTokenModalService, useValue: { presentModal } },
      { provide: SessionEndService, useValue: sessionEnd },
      { provide: SessionStorageService, useValue: { inTurn: (task: () => unknown) => task() } },
      { provide: AlertService, useValue: { dialogShow } },
      { provide: SelphiPluginService, useValue: selphi },
    ],
  });
  const timers = TestBed.inject(SessionTimersService);
  await timers.appState();
  timers.idleUserInactive();
  timers.expiredToken();
  const signIn = (login = sessionFor(100)) => {
    storage.values.set(TOKEN, login);
    TestBed.inject(DataService).expiredToken = Math.floor(Date.now() / 1000) + 100;
    return login;
  };
  return {
    storage,
    bank,
    timers,
    presentModal,
    sessionEnd,
    dialogShow,
    selphi,
    signIn,
    setActive: (on: boolean) => setActive(on),
  };
}

afterEach(() => vi.useRealTimers());

it('renews the token of an active user without asking, and restarts the countdown', async () => {
  const { storage, bank, timers, presentModal, signIn } = await setUp();
  signIn();
  await seconds(60);
  timers.onTouchStart();
  await seconds(8);
  expect(bank.renewals).toHaveLength(0);
  await seconds(1);
  const renewed = sessionFor(100, 'b');
  bank.renewals[0]?.next({ trackingId: '', data: renewed });
  await seconds(0);
  expect(storage.values.get(TOKEN)).toBe(renewed);

  timers.onTouchStart();
  await seconds(50);
  timers.onTouchStart();
  await seconds(19);
  expect(bank.renewals).toHaveLength(2);
  expect(presentModal).not.toHaveBeenCalled();
});

it.each([
  { case: 'asks an idle user with the seconds that are left', left: 20, asked: [[18]], ended: 0 },
  { case: 'ends a session whose token is over', left: 1, asked: [], ended: 1 },
])('$case', async ({ left, asked, ended }) => {
  const { presentModal, sessionEnd } = await setUp();
  await seconds(31);
  TestBed.inject(DataService).expiredToken = Math.floor(Date.now() / 1000) + left;
  await seconds(1);
  expect(presentModal.mock.calls).toEqual(asked);
  expect(sessionEnd.end).toHaveBeenCalledTimes(ended);
});

it.each([
  ['refuses', (renewal?: Subject<never>) => renewal?.error({ status: 401 })],
  ['answers without a token', (renewal?: Subject<never>) => renewal?.next({ trackingId: '' } as never)],
])('ends the session when the bank %s', async (_what, answer) => {
  const { bank, timers, sessionEnd, signIn } = await setUp();
  signIn();
  await seconds(60);
  timers.onTouchStart();
  await seconds(9);
  answer(bank.renewals[0] as never);
  await seconds(1);
  expect(sessionEnd.end).toHaveBeenCalledOnce();
});

it.each([
  ['gets lost', (renewal?: Subject<never>) => renewal?.error({ status: 0 })],
  ['never comes', () => undefined],
])('repeats a renewal when the answer %s', async (_what, lose) => {
  const { storage, bank, timers, sessionEnd, signIn } = await setUp();
  signIn();
  await seconds(60);
  timers.onTouchStart();
  await seconds(9);
  lose(bank.renewals[0] as never);
  for (let tick = 0; tick < 10 && bank.renewals.length < 2; tick++) await seconds(1);
  bank.renewals[1]?.next({ trackingId: '', data: sessionFor(100, 'second') });
  await seconds(20);
  expect(storage.values.get(TOKEN)).toMatchObject({ refreshToken: 'refresh-second' });
  expect(sessionEnd.end).not.toHaveBeenCalled();
});

it.each([
  ['behind', -60],
  ['ahead', 1200],
])('counts from the arrival of the token when the phone’s clock is %s', async (_where, wrong) => {
  const { bank, timers } = await setUp();
  const login = sessionFor(100);
  vi.setSystemTime(Date.now() + wrong * 1000);
  await TestBed.inject(StorageService).set(TOKEN, login);
  TestBed.inject(SessionRenewalService).startCountdown(login);
  await seconds(60);
  timers.onTouchStart();
  await seconds(8);
  expect(bank.renewals).toHaveLength(0);
  await seconds(1);
  expect(bank.renewals).toHaveLength(1);
});

it.each([
  { direction: 'forward', change: 3600, after: 1 },
  { direction: 'back', change: -3600, after: 49 },
])('renews an active user’s token when the phone’s clock is set $direction', async ({ change, after }) => {
  const { bank, timers, sessionEnd, signIn } = await setUp();
  signIn();
  await seconds(20);
  vi.setSystemTime(Date.now() + change * 1000);
  await seconds(after - 1);
  timers.onTouchStart();
  await seconds(1);
  expect(bank.renewals).toHaveLength(1);
  expect(sessionEnd.end).not.toHaveBeenCalled();
});

it.each([
  { case: 'a new token after the user has left', then: undefined, fails: false },
  { case: 'a new token after somebody else has signed in', then: sessionFor(500, 'other'), fails: false },
  { case: 'a refusal after somebody else has signed in', then: sessionFor(500, 'other'), fails: true },
])('ignores $case', async ({ then, fails }) => {
  const { storage, bank, timers, sessionEnd, signIn } = await setUp();
  signIn();
  await seconds(60);
  timers.onTouchStart();
  await seconds(9);
  storage.values.delete(TOKEN);
  if (then) storage.values.set(TOKEN, then);
  if (fails) bank.renewals[0]?.error({ status: 401 });
  else bank.renewals[0]?.next({ trackingId: '', data: sessionFor(100, 'late') });
  await seconds(1);
  expect(storage.values.get(TOKEN)).toBe(then);
  expect(sessionEnd.end).not.toHaveBeenCalled();
});

it('ends the session after a minute in the background, and tells why', async () => {
  const { setActive, dialogShow, sessionEnd, signIn } = await setUp();
  const login = signIn(sessionFor(1000));
  setActive(false);
  await seconds(59);
  setActive(true);
  await seconds(5);
  expect(dialogShow).not.toHaveBeenCalled();

  setActive(false);
  await seconds(60);
  expect(sessionEnd.signOut).toHaveBeenCalledWith(login);
  expect(dialogShow).toHaveBeenCalledWith(expect.objectContaining({ css: 'alert-priority' }), false);
});

it('ends the session after the phone has slept, before it shows the dialog', async () => {
  const { setActive, dialogShow, sessionEnd, signIn } = await setUp();
  signIn(sessionFor(100));
  let ended: () => void = () => undefined;
  sessionEnd.signOut.mockReturnValue(new Promise<undefined>((resolve) => (ended = () => resolve(undefined))));
  setActive(false);
  vi.setSystemTime(Date.now() + 600_000);
  setActive(true);
  await seconds(0);
  expect(sessionEnd.signOut).toHaveBeenCalledOnce();
  expect(dialogShow).not.toHaveBeenCalled();
  ended();
  await seconds(0);
  expect(dialogShow).toHaveBeenCalledOnce();
});

it.each([
  { case: 'keeps the session during a selfie, which covers the app', away: 70, locked: 0 },
  { case: 'locks the app when the camera never gives it back', away: 200, locked: 1 },
])('$case', async ({ away, locked }) => {
  const { setActive, dialogShow, sessionEnd, selphi, signIn } = await setUp();
  signIn(sessionFor(1000));
  selphi.isOpen = true;
  setActive(false);
  await seconds(away);
  selphi.isOpen = false;
  sessionEnd.isLeaving = locked > 0;
  setActive(true);
  await seconds(1);
  expect(dialogShow).toHaveBeenCalledTimes(locked);
});

it('renews the token in time although the page freezes now and then', async () => {
  const { bank, timers, signIn } = await setUp();
  signIn();
  await seconds(30);
  vi.setSystemTime(Date.now() + 38_000);
  timers.onTouchStart();
  expect(bank.renewals).toHaveLength(0);
  await seconds(2);
  expect(bank.renewals).toHaveLength(1);
});

it('signs an idle user out when the question cannot open', async () => {
  const { presentModal, sessionEnd, signIn } = await setUp();
  signIn();
  presentModal.mockRejectedValue(new TypeError('Failed to fetch dynamically imported module'));
  await seconds(70);
  expect(sessionEnd.signOut).toHaveBeenCalledOnce();
});

it('shows no inactivity dialog in the foreground when the phone reads slowly', async () => {
  const { storage, setActive, dialogShow, signIn } = await setUp();
  const login = signIn(sessionFor(1000));
  const read = new Subject<unknown>();
  vi.spyOn(storage, 'get').mockReturnValueOnce(firstValueFrom(read));
  setActive(false);
  setActive(true);
  await seconds(1);
  read.next(login);
  await seconds(61);
  expect(dialogShow).not.toHaveBeenCalled();
});

it('asks a signed-in user after four minutes without a touch', async () => {
  const { timers, presentModal, storage, signIn } = await setUp();
  timers.onTouchStart();
  await seconds(240);
  expect(presentModal).not.toHaveBeenCalled();

  signIn();
  storage.values.set(TOKEN, sessionFor(1000));
  TestBed.inject(DataService).expiredToken = null;
  timers.onTouchStart();
  await seconds(240);
  expect(presentModal).toHaveBeenCalledExactlyOnceWith(30);
});
