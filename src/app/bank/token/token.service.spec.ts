import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, of } from 'rxjs';
import { environment } from '@env';
import { Digipass } from '@phone/digipass';
import { TokenService } from './token.service';

const { salt, storageName, staticVector } = environment.digipass;

/** A phone that answers with the call itself. */
const phone = (status: string) =>
  new Proxy({} as Digipass, {
    get:
      (_phone, name) =>
      (...given: string[]) =>
        of(JSON.stringify({ status, body: [name, ...given] })),
  });

function setUp(status = 'success') {
  TestBed.configureTestingModule({
    providers: [provideHttpClient(), { provide: Digipass, useValue: phone(status) }],
  });
  return TestBed.inject(TokenService);
}

it.each([
  [
    'registers the phone',
    (token: TokenService) => token.digipassRegister('activation', 'serial', 'user'),
    ['register', salt, storageName, staticVector, 'serial', 'activation', 'user'],
  ],
  [
    'asks for the token of a user',
    (token: TokenService) => token.digipassCheckRegistry('user'),
    ['checkRegistryWithUser', salt, storageName, 'user'],
  ],
  [
    'asks for the token of anybody',
    (token: TokenService) => token.digipassCheckRegistry(''),
    ['checkRegistry', salt, storageName],
  ],
  ['lets go of the token', (token: TokenService) => token.unregister(), ['unregister', salt, storageName]],
])('%s', async (_what, call, body) => {
  expect(await firstValueFrom(call(setUp()))).toEqual({ status: 'success', body });
});

it.each([
  ['success', true],
  ['Success', false],
  ['locked', false],
])('treats a code with the status "%s" as valid: %s', async (status, valid) => {
  expect((await firstValueFrom(setUp(status).generateOTP())).status).toBe(valid);
});
