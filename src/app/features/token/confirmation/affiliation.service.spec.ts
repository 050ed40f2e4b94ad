import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { Subject, of } from 'rxjs';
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
  const providers = [
    [TokenService, { digipassRegister: () => of({ status: 'success', body: 'derived' }), affiliate }],
    [DigitalTokenStatusService, { confirm: async () => seen.push('token'), remove: async () => seen.push('no token') }],
    [MonitorService, { monitorResponse: async () => ({}) }],
    [StorageService, new MemoryStorage()],
    [EncryptionService, { decryptData: async () => ({ userID: now === 'signed out' ? 'qno-8' : 'qno-7' }) }],
    [GlobalHandleService, { handleError: async () => seen.push('told') }],
    [AnalitycUsecase, { tokenAffiliateStep2Otp: () => undefined }],
    [LoadingService, { show: async () => undefined, dismiss: async () => undefined }],
    [NavController, { navigateRoot: async (path: string) => seen.push(path.replace('token/', '')) }],
  ] as const;
  TestBed.configureTestingModule({
    providers: [AffiliationService, ...providers.map(([provide, useValue]) => ({ provide, useValue }))],
  });
  const affiliation = TestBed.inject(AffiliationService);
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
