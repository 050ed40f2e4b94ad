import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { NEVER, Subject, of } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { TokenService } from '@bank/token/token.service';
import { MonitorService } from '@phone/device/monitor.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { StorageService } from '@phone/storage/storage.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MemoryStorage } from '@session/session.testing';
import { LoadingService } from '@ui/dialogs/loading.service';
import { Visit } from '@ui/page/visit';
import { AffiliationService } from './affiliation.service';

function open(services: readonly (readonly [Type<unknown>, object])[]): AffiliationService {
  const unused = [TokenService, MonitorService, GlobalHandleService, AnalitycUsecase, NavController];
  const given = [...unused.map((service) => [service, {}] as const), [StorageService, new MemoryStorage()] as const];
  const providers = [...given, ...services].map(([provide, useValue]) => ({ provide, useValue }));
  TestBed.configureTestingModule({ providers: [AffiliationService, ...providers] });
  return TestBed.inject(AffiliationService);
}

it.each([
  { bank: 'agrees', now: 'on the page', happened: ['token', 'congratulations'] },
  { bank: 'refuses', now: 'on the page', happened: ['no token', 'free', 'told'] },
  { bank: 'agrees', now: 'on another page', happened: ['token'] },
  // The next user must not see a token or a dialog of the last one.
  { bank: 'agrees', now: 'signed out', happened: [] },
  { bank: 'refuses', now: 'signed out', happened: ['no token', 'free'] },
])('the phone is a token only when the bank accepts it: $bank, the user is $now', async ({ bank, now, happened }) => {
  const seen: string[] = [];
  const answer = new Subject<unknown>();
  const affiliate = vi.fn(() => answer);
  const affiliation = open([
    [TokenService, { digipassRegister: () => of({ status: 'success', body: 'derived' }), affiliate }],
    [
      DigitalTokenStatusService,
      {
        forgetSerial: async () => undefined,
        confirm: async () => seen.push('token'),
        remove: async () => seen.push('no token'),
      },
    ],
    [MonitorService, { monitorResponse: async () => ({}) }],
    [EncryptionService, { decryptData: async () => ({ userID: now === 'signed out' ? 'qno-8' : 'qno-7' }) }],
    [GlobalHandleService, { handleError: async () => seen.push('told') }],
    [AnalitycUsecase, { tokenAffiliateStep2Otp: () => undefined }],
    [LoadingService, { show: async () => undefined, dismiss: async () => undefined }],
    [NavController, { navigateRoot: async (path: string) => seen.push(path.replace('token/', '')) }],
  ]);
  const visit = new Visit();
  visit.begin();
  await affiliation.fetchMonitor();
  const check = { visit, release: () => seen.push('free'), refusal: { message: '' } };
  const registered = affiliation.register('code', 'serial', 'qno-7', check);
  await vi.waitFor(() => expect(affiliate).toHaveBeenCalledOnce());
  if (now !== 'on the page') visit.end();
  if (bank === 'agrees') answer.next({});
  else answer.error({ error: { errorCode: 'Token.down' } });
  await registered;
  expect(seen).toEqual(happened);
});

it('leaves the next sign-in a new token whose affiliation the end of the app has interrupted', async () => {
  const storage = new MemoryStorage();
  // The phone was somebody else's token before.
  storage.values.set('digital_token_serial', 'DT-former');
  const affiliate = vi.fn(() => NEVER);
  const unregister = vi.fn(() => of({ status: 'success' }));
  const tokens = [{ type: 'DIGITAL', status: 'ACTIVE', serialNumber: 'DT-new' }];
  const affiliation = open([
    [StorageService, storage],
    [
      TokenService,
      {
        digipassRegister: () => of({ status: 'success', body: 'derived' }),
        digipassCheckRegistry: () => of({ status: 'success', body: 'enabled' }),
        statusInformation: () => of({ data: { tokens } }),
        affiliate,
        unregister,
      },
    ],
    [MonitorService, { monitorResponse: async () => ({}) }],
    [LoadingService, { show: async () => undefined }],
  ]);
  const visit = new Visit();
  visit.begin();
  await affiliation.fetchMonitor();
  void affiliation.register('code', 'DT-new', 'qno-7', { visit, release: vi.fn(), refusal: { message: '' } });
  await vi.waitFor(() => expect(affiliate).toHaveBeenCalledOnce());

  const status = TestBed.inject(DigitalTokenStatusService);
  await status.refresh({ id: '7', userID: 'qno-7' });
  expect([await status.isOwnToken(), unregister.mock.calls]).toEqual([true, []]);
});

it.each([
  ['the last user', 'qno-7', 1],
  ['the next user', 'qno-8', 0],
])(
  'a late answer after a sign-out ends only the old token of its user: the phone is of %s',
  async (_who, owner, ended) => {
    const remove = vi.fn();
    const affiliation = open([
      [EncryptionService, { decryptData: async () => ({ userID: 'qno-8' }) }],
      [
        DigitalTokenStatusService,
        { isOwnToken: async () => true, isRegisteredFor: async (userID: string) => userID === owner, remove },
      ],
    ]);
    await affiliation.endFormerToken('qno-7');
    expect(remove).toHaveBeenCalledTimes(ended);
  },
);
