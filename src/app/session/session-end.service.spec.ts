import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { Store } from '@ngrx/store';
import { AuthService } from '@bank/auth/auth.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { PlatformService } from '@phone/platform.service';
import { STAND_INS } from '@phone/stand-ins/stand-ins.token';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { DataService } from './data.service';
import { SessionEndService } from './session-end.service';
import { SessionRenewalService } from './session-renewal.service';
import { MemoryStorage, sessionFor, SlowBank } from './session.testing';

function setUp() {
  const storage = new MemoryStorage();
  const bank = new SlowBank();
  const providers = [
    [StorageService, storage],
    [AuthService, bank],
    [Store, { dispatch: () => undefined }],
    // The phone may never answer.
    [CollectorPluginService, { collectorLogout: () => new Promise(() => undefined) }],
    [LoadingService, { show: async () => undefined, dismiss: async () => undefined }],
    [NavController, { navigateRoot: async () => null }],
  ] as const;
  TestBed.configureTestingModule({ providers: providers.map(([provide, useValue]) => ({ provide, useValue })) });
  let countdown: unknown;
  TestBed.inject(DataService)
    .onExpiredToken()
    .subscribe((expiry) => (countdown = expiry));
  const open = (login = sessionFor(900)) => {
    storage.values.set(TOKEN, login);
    TestBed.inject(SessionRenewalService).startCountdown(login);
    return login;
  };
  return { storage, bank, open, countdown: () => countdown, sessionEnd: TestBed.inject(SessionEndService) };
}

it('ends the current session, not the one that the caller knew, and stops the countdown', async () => {
  const { storage, bank, open, countdown, sessionEnd } = setUp();
  const { token } = open(sessionFor(900, 'renewed'));
  const signedOut = sessionEnd.signOut(sessionFor(10, 'old'));
  expect(countdown()).toBeNull();
  await vi.waitFor(() => expect(bank.logouts).toMatchObject([{ token }]));
  await signedOut;
  expect(storage.values.has(TOKEN)).toBe(false);
});

it('starts no countdown when a renewal is answered during the sign-out', async () => {
  const { storage, bank, open, countdown, sessionEnd } = setUp();
  open();
  void TestBed.inject(SessionRenewalService).renew();
  await vi.waitFor(() => expect(bank.renewals).toHaveLength(1));
  const ended = sessionEnd.end();
  bank.renewals[0]?.next({ trackingId: '', data: sessionFor(900, 'late') });
  await ended;
  expect([countdown(), storage.values.has(TOKEN)]).toEqual([null, false]);
});

it('counts a renewal that the sign-out has cut off as late, not as refused: the session would end twice', async () => {
  const { bank, open, sessionEnd } = setUp();
  open();
  const renewed = TestBed.inject(SessionRenewalService).renew();
  await vi.waitFor(() => expect(bank.renewals).toHaveLength(1));
  void sessionEnd.signOut();
  expect(await renewed).toBe('late');
});

it('never ends the next session when the bank answers the sign-out late', async () => {
  const { storage, bank, open, sessionEnd } = setUp();
  open();
  const signedOut = sessionEnd.signOut();
  await vi.waitFor(() => expect(bank.logouts).toHaveLength(1));
  await sessionEnd.end();
  const next = open(sessionFor(900, 'next'));
  bank.logouts[0]?.answer.next(null);
  await signedOut;
  expect(storage.values.get(TOKEN)).toBe(next);
});

it('ends the session also when the monitoring agent fails', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const endVisit = () => {
    throw new Error('broken script');
  };
  TestBed.overrideProvider(PlatformService, { useValue: { native: true } });
  TestBed.overrideProvider(STAND_INS, { useValue: { monitoring: { mobile: { endVisit } } } });
  const { storage, open, sessionEnd } = setUp();
  open();
  await sessionEnd.end();
  expect(storage.values.has(TOKEN)).toBe(false);
  expect(log).toHaveBeenCalledOnce();
});
