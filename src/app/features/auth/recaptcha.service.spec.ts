import { TestBed } from '@angular/core/testing';
import { RecaptchaClient } from '@phone/recaptcha-client';
import { AlertService } from '@ui/dialogs/alert.service';
import { RecaptchaService } from './recaptcha.service';

it.each([
  ['the dialog of its code', { error: { errorCode: 'SessionExpired' } }, 'Sesión expirada'],
  ['the general error without a code', new Error('The script cannot be loaded'), '¡Ups! Error del servicio'],
  ['the general error without a reason', null, '¡Ups! Error del servicio'],
])('shows %s when there is no token', async (_what, failure, title) => {
  const warn = vi.fn(async () => undefined);
  TestBed.configureTestingModule({
    providers: [
      { provide: RecaptchaClient, useValue: { execute: () => Promise.reject(failure as Error) } },
      { provide: AlertService, useValue: { warn } },
    ],
  });
  expect(await TestBed.inject(RecaptchaService).execute()).toBeNull();
  expect(warn).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title }));
});
