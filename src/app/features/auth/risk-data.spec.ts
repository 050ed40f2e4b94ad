import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { DigitalBankingUsecase } from '@phone/device/digital-banking.usecase';
import { MonitorService } from '@phone/device/monitor.service';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { PlatformService } from '@phone/platform.service';
import { STAND_INS } from '@phone/stand-ins/stand-ins.token';
import { AlertService } from '@ui/dialogs/alert.service';
import { IpLocationService } from './ip-location.service';
import { RecaptchaService } from './recaptcha.service';

it.each([
  ['reports it from a phone', true, 1],
  ['keeps quiet in a browser', false, 0],
])('gives no data when the device-risk data is unreadable, and %s', async (_what, native, reports) => {
  const reportError = vi.fn();
  const failure = new SyntaxError('Unexpected end of JSON input');
  TestBed.configureTestingModule({
    providers: [
      { provide: DigitalBankingUsecase, useValue: { getData: () => Promise.reject(failure) } },
      { provide: TelemetryProviderUsecase, useValue: { reportError } },
      { provide: PlatformService, useValue: { native } },
    ],
  });
  expect(await TestBed.inject(MonitorService).monitorResponse()).toBeUndefined();
  expect(reportError.mock.calls).toEqual(
    Array(reports).fill([{ name: 'MonitorError', message: failure, stack: failure.stack }]),
  );
});

it('asks an outside service for the location without sending the session', async () => {
  const intercept = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptorsFromDi()),
      provideHttpClientTesting(),
      { provide: HTTP_INTERCEPTORS, useValue: { intercept }, multi: true },
    ],
  });
  const service = TestBed.inject(IpLocationService);
  const location = firstValueFrom(service.location());
  TestBed.inject(HttpTestingController)
    .expectOne(({ url }) => /\/json\/[\w-]{36}$/.test(url))
    .flush({ country_name: 'Peru', city: 'Lima' });
  expect(service.getLocationFormatted(await location)).toBe('Lima, Perú');
  expect(service.getLocationFormatted({ city: null, countryName: 'Chile' })).toBe('Chile');
  expect(intercept).not.toHaveBeenCalled();
});

it('shows a dialog and gives no token when reCAPTCHA fails', async () => {
  const warn = vi.fn(async () => ({ role: 'primary' }));
  const recaptcha = vi.fn(async (action: string) => `token for ${action}`);
  TestBed.configureTestingModule({
    providers: [
      { provide: AlertService, useValue: { warn } },
      { provide: STAND_INS, useValue: { recaptcha } },
    ],
  });
  const service = TestBed.inject(RecaptchaService);
  expect(await service.execute()).toBe('token for login');

  recaptcha.mockRejectedValue(new Error('blocked'));
  expect(await service.execute()).toBeNull();
  expect(warn).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ title: '¡Ups! Error del servicio' }));
});
