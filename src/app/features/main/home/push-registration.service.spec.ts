import { TestBed } from '@angular/core/testing';
import { lastValueFrom, of } from 'rxjs';
import { PushAfiliationService } from '@data/services/push-afiliation.service';
import type { CustomerProfile } from '@domain/entities/customer/customer-profile';
import { DeviceUsecase } from '@domain/usecases/device.usecase';
import { PhonePushService } from '@infra/native/phone-push.service';
import { PlatformService } from '@infra/native/platform.service';
import { PushRegistrationService } from './push-registration.service';

const REGISTERED = { userId: 'u-1', channelId: 'c-1' };
const REQUEST = { appType: 'ANDROID', mobileUserId: 'u-1', channelId: 'c-1', acousticDevice: 'this phone' };

it.each([
  ['moves the messages here from another phone', 'another phone', REGISTERED, [REQUEST]],
  ['leaves them when they come here already', 'this phone', REGISTERED, []],
  ['waits until the push service knows the phone', 'another phone', { userId: 'u-1' }, []],
])('%s', async (_what, acousticDevice, registration, sent) => {
  const requests: unknown[] = [];
  TestBed.configureTestingModule({
    providers: [
      { provide: DeviceUsecase, useValue: { getId: async () => 'this phone' } },
      { provide: PhonePushService, useValue: { registration: async () => registration } },
      { provide: PlatformService, useValue: { android: true } },
      { provide: PushAfiliationService, useValue: { pushAfiliation: (body: unknown) => of(requests.push(body)) } },
    ],
  });
  const customer = { acousticDevice } as CustomerProfile;
  await lastValueFrom(TestBed.inject(PushRegistrationService).register(customer), { defaultValue: null });
  expect(requests).toEqual(sent);
});
