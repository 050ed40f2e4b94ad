import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { Subject, of } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { TokenService } from '@bank/token/token.service';
import { MonitorService } from '@phone/device/monitor.service';
import { StorageService } from '@phone/storage/storage.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { MemoryStorage } from '@session/session.testing';
import { LoadingService } from '@ui/dialogs/loading.service';
import { Visit } from '@ui/page/visit';
import { AffiliationService } from './affiliation.service';

it.each([
  { bank: 'agrees', left: false, happened: ['token', 'congratulations'] },
  { bank: 'refuses', left: false, happened: ['no token', 'free', 'told'] },
  // The next user must not see a token or a dialog of the last one.
  { bank: 'agrees', left: true, happened: [] },
  { bank: 'refuses', left: true, happened: ['no token', 'free'] },
])('the phone is a token only when the bank accepts it: $bank, page left: $left', async ({ bank, left, happened }) => {
  const seen: string[] = [];
  const answer = new Subject<unknown>();
  const affiliate = vi.fn(() => answer);
  const providers = [
    [TokenService, { digipassRegister: () => of({ status: 'success', body: 'derived' }), affiliate }],
    [DigitalTokenStatusService, { confirm: async () => seen.push('token'), remove: async () => seen.push('no token') }],
    [MonitorService, { monitorResponse: async () => ({}) }],
    [StorageService, new MemoryStorage()],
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
  if (left) visit.end();
  if (bank === 'agrees') answer.next({});
  else answer.error({ error: { errorCode: 'Token.down' } });
  await registered;
  expect(seen).toEqual(happened);
});
