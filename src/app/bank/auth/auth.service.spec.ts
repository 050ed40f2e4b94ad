import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { environment } from '@env';
import { PlatformService } from '@phone/platform.service';
import { AuthService } from './auth.service';

describe('AuthService', () => {
  function setUp(platform: Partial<PlatformService>) {
    TestBed.configureTestingModule({
      providers: [provideHttpClient(), provideHttpClientTesting(), { provide: PlatformService, useValue: platform }],
    });
    return { auth: TestBed.inject(AuthService), server: TestBed.inject(HttpTestingController) };
  }

  it.each([
    ['an Android phone', { native: true, android: true }, '001'],
    ['an iPhone', { native: true, android: false }, '002'],
    ['a browser', { native: false, android: false }, '003'],
  ])('tells the bank that the sign-in comes from %s', (_where, platform, code) => {
    const { auth, server } = setUp(platform);
    const body = { iv: '00' };
    auth.login(body, true).subscribe();
    auth.login(body).subscribe();
    const sent = server
      .match(`${environment.apiParvel.uri}/authentication/api/auth/login`)
      .map(({ request }) => request);
    expect(sent.map(({ headers }) => [headers.get('Source-Browser-Code'), headers.get('x-cipher-with')])).toEqual([
      [code, 'ecies'],
      [code, null],
    ]);
    expect(sent[0]?.body).toBe(body);
  });

  it.each([
    [
      ['t', 'r'],
      ['t', 'r'],
    ],
    [[], [null, null]],
  ])('signs out with the session %s', (session, headers) => {
    const { auth, server } = setUp({});
    auth.logout(...session).subscribe();
    const { request } = server.expectOne(`${environment.apiParvel.uri}/authentication/api/auth/logout`);
    expect([request.headers.get('access-token'), request.headers.get('refresh-token')]).toEqual(headers);
  });
});
