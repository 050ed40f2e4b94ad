import { Location } from '@angular/common';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { NEVER, throwError } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { AnalyticsTagService } from '@analytics/analytics-tag.service';
import { AuthService } from '@bank/auth/auth.service';
import { TokenService } from '@bank/token/token.service';
import { DeviceUsecase } from '@phone/device/device.usecase';
import { PhoneDeviceService } from '@phone/device/phone-device.service';
import { PhoneAppService } from '@phone/phone-app.service';
import { PhoneDisplayService } from '@phone/phone-display.service';
import { PhoneKeyboardService } from '@phone/phone-keyboard.service';
import { PhoneNetworkService } from '@phone/phone-network.service';
import { PhoneSharingService } from '@phone/phone-sharing.service';
import { PlatformService } from '@phone/platform.service';
import { StorageService } from '@phone/storage/storage.service';
import { SessionTimersService } from '@session/session-timers.service';
import { SessionService } from '@session/session.service';
import { MemoryStorage } from '@session/session.testing';
import { AlertService } from '@ui/dialogs/alert.service';
import { StartUpService } from './start-up.service';

const refused = () => Promise.reject(new Error('refused'));
const silent = () => new Promise<never>(() => undefined);
type Answer = typeof refused;

/** A plugin that gives the same answer to every call but its `own`. */
const answering = (answer: Answer, own = {}) =>
  new Proxy(own, {
    get: (_, call) => Reflect.get(own, call) ?? (call === 'ngOnDestroy' ? undefined : () => answer()),
  });

const timers = { idleUserInactive: () => undefined, expiredToken: () => undefined };

async function start({ stored, address = '/' }: { stored?: object; address?: string }, answer: Answer = refused) {
  const storage = new MemoryStorage();
  if (stored) storage.values.set('check_first_login', stored);
  const navigateRoot = vi.fn(async () => true);
  const clear = vi.fn(async () => true);
  const hideSplash = vi.fn(answer);
  const platform = {
    native: true,
    android: true,
    ready: answer,
    height: () => 844,
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: StorageService, useValue: storage },
      { provide: NavController, useValue: { navigateRoot } },
      { provide: SessionService, useValue: { clear } },
      { provide: PlatformService, useValue: platform },
      { provide: Router, useValue: { navigated: false, currentNavigation: () => null } },
      { provide: Location, useValue: { path: () => address } },
      { provide: AuthService, useValue: { keyPublic: () => NEVER } },
      { provide: TokenService, useValue: { digipassCheckRegistry: () => throwError(() => new Error('none')) } },
      { provide: DeviceUsecase, useValue: { getId: async () => null } },
      { provide: AnalyticsTagService, useValue: { load: () => undefined } },
      { provide: SessionTimersService, useValue: { ...timers, appState: answer } },
      { provide: PhoneDisplayService, useValue: answering(answer, { hideSplash }) },
      ...[
        AlertService,
        PhoneAppService,
        PhoneDeviceService,
        PhoneKeyboardService,
        PhoneNetworkService,
        PhoneSharingService,
        AnalitycUsecase,
      ].map((facility) => ({
        provide: facility,
        useValue: answering(answer),
      })),
    ],
  });
  void TestBed.inject(StartUpService).run();
  await vi.runAllTimersAsync();
  return { storage, navigateRoot, clear, hideSplash };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const current = { version: '4.0.1', firstLogin: false };

it.each([
  { case: 'the first start', page: 'welcome' },
  { case: 'the first start of a version', stored: { ...current, version: '3.9.0' }, page: 'welcome' },
  { case: 'a first start by a link', address: '/login/TIN', page: 'welcome', id: 'TIN' },
  { case: 'a later start', stored: current, page: 'login' },
  { case: 'a start in the middle of the app', stored: current, address: '/main/home', page: 'login' },
  { case: 'an address with nothing but a query', stored: current, address: '/login?x=1', page: 'login' },
  { case: 'a link that names a user', stored: current, address: '/login/abc?x=1', page: ['login', 'abc'], id: 'abc' },
])('opens the right page at $case, although the phone refuses everything', async ({ page, id, ...given }) => {
  const { storage, navigateRoot, clear } = await start(given);
  expect(clear).toHaveBeenCalledOnce();
  expect(navigateRoot).toHaveBeenCalledExactlyOnceWith(page, { replaceUrl: true });
  expect(storage.values.get('check_first_login')).toEqual(current);
  expect(storage.values.get('login_id')).toBe(id);
});

it('opens the first page although the phone never answers, and only then ends the splash screen', async () => {
  const { navigateRoot, hideSplash } = await start({ stored: current }, silent);
  expect(navigateRoot).toHaveBeenCalledOnce();
  expect(navigateRoot).toHaveBeenCalledBefore(hideSplash);
});
