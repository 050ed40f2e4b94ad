import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { Store } from '@ngrx/store';
import { BehaviorSubject, type Observable, of, Subject, throwError } from 'rxjs';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import type { LoginAnswer } from '@bank/auth/login-answer';
import { CustomerService } from '@bank/customer/customer.service';
import { PermissionService } from '@bank/customer/permission.service';
import { CollectorPluginService } from '@phone/collector/collector-plugin.service';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { EncryptionService } from '@phone/storage/encryption.service';
import { StorageService } from '@phone/storage/storage.service';
import { DataService } from '@session/data.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { SessionEndService } from '@session/session-end.service';
import { SessionStorageService } from '@session/session-storage.service';
import { MemoryStorage, sessionFor } from '@session/session.testing';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { Visit } from '@ui/page/visit';
import { SIGN_IN_WAYS, type SignInWay } from './sign-in-ways';
import { SessionStartService } from './session-start.service';

const PROFILE = { id: '7', userID: 'qno-7', userType: 1, numberDocument: '40000001', passwordActive: true };
const answer = (data: unknown) => of({ trackingId: '', data });

function setUp({ profile = {}, companies = answer([]) }: { profile?: object; companies?: Observable<unknown> } = {}) {
  const storage = new MemoryStorage();
  const pages: string[] = [];
  const dialogs: string[] = [];
  const told: string[] = [];
  const signOut = vi.fn(async () => storage.clear());
  const open = async (path: string) => void pages.push(path);
  const providers = [
    [StorageService, storage],
    [Store, { dispatch: () => undefined }],
    [EncryptionService, { encryptData: (key: string, text: string) => storage.set(key, text) }],
    [CustomerService, { me: () => answer({ ...PROFILE, ...profile }), companyInfo: () => companies }],
    [PermissionService, { permissions: () => answer([]) }],
    [DataService, { expiredToken: null }],
    [SessionStorageService, { inTurn: (task: () => unknown) => task() }],
    [SessionEndService, { ended$: new Subject(), signOut }],
    [DigitalTokenStatusService, { refresh: async () => undefined }],
    [AnalitycUsecase, { home: vi.fn(), serviceMe: vi.fn(), migration: vi.fn() }],
    [TelemetryProviderUsecase, { identifyUser: vi.fn() }],
    [CollectorPluginService, { setUserId: (id: string) => told.push(id), sendContext: vi.fn() }],
    [LoadingService, { dismiss: async () => undefined }],
    [AlertService, { warn: async ({ title }: { title: string }) => void dialogs.push(title) }],
    [NavController, { navigateRoot: open, navigateForward: open }],
  ] as const;
  TestBed.configureTestingModule({
    providers: providers.map(([provide, useValue]) => ({ provide, useValue })),
  });
  const visit = new Visit();
  visit.begin();
  const follow = (data: LoginAnswer, way: SignInWay = SIGN_IN_WAYS.signIn) =>
    TestBed.inject(SessionStartService).handleLoginResponse(data, way, { visit });
  return { storage, pages, dialogs, told, signOut, visit, follow };
}

const { signIn, company, selfie, companySelfie } = SIGN_IN_WAYS;
const session = sessionFor(900);
const asksSelfie = { twoFactorAuthInfo: { token: 't' }, fullName: 'Ana Ríos', multiCompany: true };
const asksCompany = { multiCompany: true, tokenMultiCompany: 'm', userName: 'Ana Ríos' };

it.each<[string, LoginAnswer, SignInWay, string]>([
  ['a session', session, signIn, 'main/home'],
  ['a selfie, before any company', asksSelfie, signIn, 'auth/two-factor-welcome'],
  ['a selfie for the chosen company', asksSelfie, company, 'auth/two-factor-welcome'],
  ['a selfie without a name is no selfie', { ...asksSelfie, fullName: '' }, signIn, 'multi-company'],
  ['companies', asksCompany, signIn, 'multi-company'],
  ['companies after the selfie', asksCompany, selfie, 'multi-company'],
  ['a session of one of several companies', { ...session, multiCompany: true }, selfie, 'auth/two-factor-success'],
  ['a session after the company’s selfie', session, companySelfie, 'multi-company-biometric-success'],
])('leads on from %s', async (_name, data, way, page) => {
  const { follow, pages, dialogs } = setUp();
  await follow(data, way);
  expect([pages, dialogs]).toEqual([[page], []]);
});

it.each([
  ['card', { migrate: true }, '1', 'auth/migration-form'],
  ['card', { migrate: false }, '1', 'auth/migration-disabled'],
  ['document', { migrate: true }, '2', 'change-password'],
])('keeps a %s user without a web password out of the app: %o', async (_name, profile, typeLogin, page) => {
  const { storage, follow, pages } = setUp({ profile: { ...profile, passwordActive: false } });
  storage.values.set('login_info', { credentials: { typeLogin } });
  storage.values.set('login_id', 'TRANSFER');
  await follow(session);
  expect(pages).toEqual([page]);
});

it.each([
  ['opens a session on a full phone, which keeps it in memory', true, ['main/home'], []],
  ['tells when the phone can keep nothing', false, [], ['¡Ups! Error del servicio']],
])('%s', async (_name, keeps, opened, told) => {
  const { storage, follow, pages, dialogs } = setUp();
  storage.set = async (key, value) => (keeps && storage.values.set(key, value), false);
  await follow(session);
  expect([pages, dialogs]).toEqual([opened, told]);
});

it('opens no session on a token that cannot be read', async () => {
  const { storage, follow, dialogs } = setUp();
  await follow({ token: 'nonsense' }, selfie);
  expect([dialogs, storage.values.size]).toEqual([['¡Ups! Error del servicio'], 0]);
});

it.each([
  ['signs out at the first sign-in', signIn, 1],
  ['takes the token back later', company, 0],
])('tells when the session does not open whole, and %s', async (_name, way, signOuts) => {
  const refusal = { error: { errorCode: 'intranet.validateuser.9019' } };
  const { storage, follow, pages, dialogs, signOut } = setUp({ companies: throwError(() => refusal) });
  await follow(session, way);
  expect(dialogs).toEqual(['Tu empresa está inactiva']);
  expect(signOut).toHaveBeenCalledTimes(signOuts);
  expect([pages, storage.values.size]).toEqual([[], 0]);
});

it('opens nothing once the page was left, however late the bank answers', async () => {
  const companies = new BehaviorSubject<unknown>(undefined);
  const { storage, follow, pages, dialogs, told, visit } = setUp({ companies });
  const following = follow(session, company);
  await vi.waitFor(() => expect(companies.observed).toBe(true));
  visit.end();
  companies.complete();
  await following;
  expect([pages, dialogs, told, storage.values.size]).toEqual([[], [], [], 0]);
  await follow(asksCompany);
  expect(pages).toEqual([]);
});
