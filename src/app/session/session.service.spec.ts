import { TestBed } from '@angular/core/testing';
import { provideStore, Store } from '@ngrx/store';
import * as home from '@bank/store/home.actions';
import { homeReducer } from '@bank/store/home.reducer';
import * as transfer from '@bank/store/transfer.actions';
import { transferReducer } from '@bank/store/transfer.reducer';
import { PhonePreferencesService } from '@phone/storage/phone-preferences.service';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from './data.service';
import { MainGeneralService } from './main-general.service';
import { SessionService } from './session.service';
import { MemoryStorage } from './session.testing';

const KEPT = {
  has_digital_token: true,
  check_first_login: { version: '4.0.1', firstLogin: false },
  document_remember: { documentType: 1, documentNumber: '40000001' },
  validatePopover: true,
  securityMask: false,
  suggestions_modal_was_shown: {
    from: 'home',
    data: [
      { sentReply: true, modalWasShown: true },
      { sentReply: false, modalWasShown: false },
    ],
  },
};
const SEEN = {
  ...KEPT.suggestions_modal_was_shown,
  data: [{ sentReply: true }, null, { sentReply: false, modalWasShown: true }],
};

function setUp({ dispatch = () => undefined }: { dispatch?: () => void } = {}) {
  const storage = new MemoryStorage();
  Object.entries(KEPT).forEach(([key, value]) => storage.values.set(key, value));
  storage.values.set('suggestions_modal_was_shown', SEEN);
  storage.values.set('token', { token: 'a.b.c' });
  storage.values.set('companies', []);
  TestBed.configureTestingModule({
    providers: [
      { provide: StorageService, useValue: storage },
      { provide: PhonePreferencesService, useValue: { set: async () => undefined } },
      { provide: Store, useValue: { dispatch } },
    ],
  });
  return { storage, session: TestBed.inject(SessionService) };
}

it('keeps only the values of the phone, also when it is called twice at the same time', async () => {
  const { storage, session } = setUp();
  const empty = storage.clear.bind(storage);
  let second: Promise<boolean> | undefined;
  storage.clear = async () => {
    await empty();
    // At this moment, only the first call has the values that must be kept.
    second ??= session.clear();
    return true;
  };
  expect(await session.clear()).toBe(true);
  expect(await second).toBe(true);
  expect(Object.fromEntries(storage.values)).toEqual(KEPT);
});

it('removes the session and keeps the rest when a step fails', async () => {
  const { storage, session } = setUp({
    dispatch: () => {
      throw new Error('store');
    },
  });
  expect(await session.clear()).toBe(false);
  expect(Object.fromEntries(storage.values)).toEqual(KEPT);
});

it('removes the data of the bank and its campaigns for the last user', async () => {
  const preferences = new Map([['inactiveONB', 'true']]);
  const set = async (key: string, value: string) => void preferences.set(key, value);
  TestBed.configureTestingModule({
    providers: [
      provideStore({ homeReducer, transferReducer }),
      { provide: StorageService, useValue: new MemoryStorage() },
      { provide: PhonePreferencesService, useValue: { set } },
    ],
  });
  const store = TestBed.inject(Store);
  const switches = TestBed.inject(MainGeneralService);
  const answer = { trackingId: 't', data: ['of the last user'] as never };
  store.dispatch(home.productSuccess(answer));
  store.dispatch(home.balancesSuccess({ payload: answer }));
  store.dispatch(transfer.frequentTransferSuccess({ action: 'all', data: [answer, answer, answer] }));
  store.dispatch(transfer.countriesSuccess(answer));
  const countdown = vi.fn();
  TestBed.inject(DataService).onExpiredToken().subscribe(countdown);
  TestBed.inject(DataService).expiredToken = 1_800_000_000;
  switches.activeMoneyExchange = switches.activeTransfersWithCVD = true;
  switches.activeDiscover.set(true);

  await TestBed.inject(SessionService).clear();
  expect(JSON.stringify(store.selectSignal((state: object) => state)())).not.toContain('last user');
  const { activeMoneyExchange, activeTransfersWithCVD, activeDiscover } = switches;
  expect([activeMoneyExchange, activeTransfersWithCVD, activeDiscover()]).toEqual([false, false, false]);
  expect(countdown).toHaveBeenLastCalledWith(null);
  expect(preferences.get('inactiveONB')).toBe('false');
});
