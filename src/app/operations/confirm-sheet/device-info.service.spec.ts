import { TestBed } from '@angular/core/testing';
import { PhoneDeviceService } from '@phone/device/phone-device.service';
import { DeviceInfoService } from './device-info.service';

afterEach(() => vi.useRealTimers());

it.each([
  ['fails', () => Promise.reject(new Error('refused'))],
  ['never answers', () => new Promise<never>(() => undefined)],
])('lets a payment go on without maker and model when the phone %s', async (_how, info) => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({ providers: [{ provide: PhoneDeviceService, useValue: { info } }] });
  const device = TestBed.inject(DeviceInfoService).getDeviceInfo();
  await vi.runAllTimersAsync();
  expect(await device).toEqual({ deviceType: null, deviceModel: null });
});
