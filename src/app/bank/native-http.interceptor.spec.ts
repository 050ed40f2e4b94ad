import { HTTP_INTERCEPTORS, HttpClient, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting, type TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { environment } from '@env';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import type { PinAnswer } from '@phone/stand-ins/shell-plugins.model';
import { STAND_INS } from '@phone/stand-ins/stand-ins.token';
import { StorageService } from '@phone/storage/storage.service';
import { NativeHttpInterceptor } from './native-http.interceptor';
import { OpenSession } from './open-session';

const BANK = environment.apiParvel.uri;
const SESSION = { token: 'live', refreshToken: 'r' };

describe('NativeHttpInterceptor', () => {
  const reportError = vi.fn();
  afterEach(() => vi.useRealTimers());

  async function setUp(stored?: object, check?: () => Promise<PinAnswer>): Promise<HttpTestingController> {
    reportError.mockClear();
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptorsFromDi()),
        provideHttpClientTesting(),
        { provide: HTTP_INTERCEPTORS, useClass: NativeHttpInterceptor, multi: true },
        { provide: TelemetryProviderUsecase, useValue: { reportError } },
        { provide: STAND_INS, useValue: check ? { certificatePin: { check } } : {} },
      ],
    });
    if (stored) await TestBed.inject(StorageService).set('token', stored);
    return TestBed.inject(HttpTestingController);
  }

  const post = (url: string, type?: string) =>
    TestBed.inject(HttpClient).post(url, null, { headers: type ? { 'Content-Type': type } : {} });

  it.each([
    ['the bank', SESSION, `${BANK}/product/api/product`, 'Bearer live'],
    [
      'the bank, by a user who still chooses a company',
      { token: '', tokenMultiCompany: 'pre' },
      `${BANK}/x`,
      'Bearer pre',
    ],
    ['the bank without a session', undefined, `${BANK}/x`, null],
    [
      'the renewal, a public path that needs the session',
      SESSION,
      `${BANK}/authentication/api/excluded/refresh/token`,
      'Bearer live',
    ],
    ['the public key', SESSION, `${BANK}/authentication/api/excluded/ecies/key/public`, null],
    ['the sign-in', SESSION, `${BANK}/authentication/api/auth/login`, null],
    ['the recovery lookup', SESSION, `${BANK}/user/api/excluded/reset-pre-auth`, null],
    ['the password reset', SESSION, `${BANK}/user/api/excluded/reset-password`, null],
    ['another service', SESSION, 'https://elsewhere.example/delivery', null],
    ['a host whose name begins like the bank', SESSION, `${BANK}.elsewhere.example/x`, null],
  ])('sends the session token only to the right addresses: %s', async (_whom, stored, url, bearer) => {
    const server = await setUp(stored);
    post(url).subscribe();
    const { headers } = (await vi.waitFor(() => server.expectOne(url))).request;
    expect(headers.get('Authorization')).toBe(bearer);
    expect(headers.get('x-requested-with')).toBe(bearer && 'XMLHttpRequest');
    expect(headers.get('Content-Type')).toBe('application/json');
  });

  it.each([
    ['text/plain', 'text/plain'],
    ['none', null],
  ])('sends the content type "%s" as %s', async (given, sent) => {
    const server = await setUp();
    post(`${BANK}/x`, given).subscribe();
    expect((await vi.waitFor(() => server.expectOne(`${BANK}/x`))).request.headers.get('Content-Type')).toBe(sent);
  });

  it('sends nothing to a server with another certificate', async () => {
    const server = await setUp(SESSION, async () => ({ fingerprintMatched: false }));
    await expect(new Promise((_done, fail) => post(`${BANK}/x`).subscribe({ error: fail }))).rejects.toThrow(
      'Fingerprint not matched',
    );
    server.verify();
    expect(reportError).toHaveBeenCalledExactlyOnceWith({
      name: 'SSLPinningError',
      message: '{"fingerprintMatched":false}',
      stack: '',
    });
  });

  it('sends nothing when the phone never finishes the check of the certificate', async () => {
    vi.useFakeTimers();
    const server = await setUp(SESSION, () => new Promise(() => undefined));
    const failed = vi.fn();
    post(`${BANK}/x`).subscribe({ error: failed });
    await vi.advanceTimersByTimeAsync(15_000);
    expect(failed).toHaveBeenCalledOnce();
    server.verify();
  });

  it('checks the server of each address, and does not change the bank’s refusal', async () => {
    const check = vi.fn(async () => ({ fingerprintMatched: true }));
    const server = await setUp(SESSION, check);
    const outcome = new Promise((_done, fail) => post(`${BANK}/x`).subscribe({ error: fail }));
    const refusal = { errorCode: 'SessionClosed', trackingId: '7' };
    (await vi.waitFor(() => server.expectOne(`${BANK}/x`))).flush(refusal, { status: 400, statusText: 'Bad' });
    await expect(outcome).rejects.toMatchObject({ status: 400, error: refusal });
    expect(check).toHaveBeenCalledWith({ origin: new URL(BANK).origin, fingerprint: environment.fingerprint });
    expect(reportError).not.toHaveBeenCalled();
  });

  it('finishes a request after its page was left', async () => {
    const server = await setUp();
    post(`${BANK}/x`).subscribe().unsubscribe();
    expect((await vi.waitFor(() => server.expectOne(`${BANK}/x`))).cancelled).toBe(false);
  });

  it.each([
    ['an answer', (late: TestRequest) => late.flush({})],
    ['a refusal', (late: TestRequest) => late.flush(null, { status: 400, statusText: 'Bad' })],
    ['silence', () => vi.advanceTimersByTimeAsync(60_000)],
  ])('lets %s of an ended session reach nobody', async (_what, finish) => {
    vi.useFakeTimers();
    const server = await setUp(SESSION);
    const heard = vi.fn();
    post(`${BANK}/x`).subscribe({ next: heard, error: heard, complete: heard });
    const late = await vi.waitFor(() => server.expectOne(`${BANK}/x`));
    TestBed.inject(OpenSession).end();
    await finish(late);
    await vi.advanceTimersByTimeAsync(0);
    expect(heard).not.toHaveBeenCalled();
  });

  it('sends no request of an ended session with the token of the next one', async () => {
    const server = await setUp(SESSION);
    post(`${BANK}/x`).subscribe();
    TestBed.inject(OpenSession).end();
    post(`${BANK}/next`).subscribe();
    await vi.waitFor(() => server.expectOne(`${BANK}/next`));
    server.verify();
  });

  it('fails when the server does not answer for a minute', async () => {
    vi.useFakeTimers();
    const server = await setUp();
    const failed = vi.fn();
    post(`${BANK}/x`).subscribe({ error: failed });
    await vi.advanceTimersByTimeAsync(59_999);
    expect(failed).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(failed).toHaveBeenCalledWith(expect.objectContaining({ name: 'HttpErrorResponse', status: 0 }));
    server.expectOne(`${BANK}/x`);
  });
});
