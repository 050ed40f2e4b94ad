import { TestBed } from '@angular/core/testing';
import { lastValueFrom, of } from 'rxjs';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { PushAfiliationService } from '@bank/customer/push-afiliation.service';
import { DeviceUsecase } from '@phone/device/device.usecase';
import { PhonePushService } from '@phone/phone-push.service';
import { PlatformService } from '@phone/platform.service';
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
