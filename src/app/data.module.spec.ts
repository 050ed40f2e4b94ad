import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom } from 'rxjs';
import { AnalitycRepository } from '@analytics/analityc.repository';
import { KeyboardUsecase } from '@bank/auth/keyboard.usecase';
import { environment } from '@env';
import { DeviceUsecase } from '@phone/device/device.usecase';
import { DigitalBankingUsecase } from '@phone/device/digital-banking.usecase';
import { PhoneDeviceService } from '@phone/device/phone-device.service';
import { TelemetryProviderUsecase } from '@phone/monitoring/telemetry-provider.usecase';
import { PlatformService } from '@phone/platform.service';
import type { StandIns } from '@phone/stand-ins/stand-ins.model';
import { STAND_INS } from '@phone/stand-ins/stand-ins.token';
import { DataModule } from './data.module';

describe('repositories', () => {
  // Configures a fresh module that is never native. TestBed refuses new configuration once
  // something has been injected, so a test that calls this twice has to reset the module in
  // between.
  function setUp(standIns: StandIns = {}, ios = false): void {
    TestBed.configureTestingModule({
      imports: [DataModule],
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: STAND_INS, useValue: standIns },
        { provide: PlatformService, useValue: { native: false, ios } },
      ],
    });
  }

  // In these rows text is the result off iOS and record the result on iOS, where undefined means
  // that the promise must reject.
  it.each([
    { shell: 'a record', answer: { a: 1 }, text: '{"a":1}', record: { a: 1 } },
    { shell: 'a text', answer: 'a', text: '"a"', record: 'a' },
    { shell: 'nothing', answer: null, text: '', record: undefined },
    { shell: 'a failure', answer: undefined, text: '', record: undefined },
  ])('gives the device-risk data as a record on iOS and as text elsewhere: $shell', async (row) => {
    const getData = async (): Promise<unknown> => {
      // Only undefined stands for a failing shell; null is a real answer that holds nothing.
      if (row.answer === undefined) throw new Error('no data');
      return row.answer;
    };
    setUp({ digitalBanking: { getData } });
    expect(await TestBed.inject(DigitalBankingUsecase).getData()).toBe(row.text);

    TestBed.resetTestingModule();
    setUp({ digitalBanking: { getData } }, true);
    const onIos = TestBed.inject(DigitalBankingUsecase).getData();
    await (row.record === undefined ? expect(onIos).rejects.toThrow() : expect(onIos).resolves.toEqual(row.record));
  });

  it('sorts the keys of a keypad by code, numbers first', async () => {
    setUp();
    // Subscribes at once, so the request is already pending when expectOne looks for it. Awaiting
    // here would hang, as the answer is flushed only further down.
    const keypad = firstValueFrom(TestBed.inject(KeyboardUsecase).keyboard());
    // JavaScript lists integer-like keys first and in ascending order, so x, 7, 3 is read as 3, 7,
    // x. The number 12 has to come out as the text '12', and the tracking id without its spaces.
    const data = { keyboard: 12, keyboardData: { x: '1', 7: '2', 3: '3' } };
    const url = `${environment.apiParvel.uri}/authentication/api/excluded/keys`;
    TestBed.inject(HttpTestingController).expectOne({ method: 'GET', url }).flush({ trackingId: ' t ', data });
    expect(await keypad).toEqual({
      trackingId: 't',
      data: {
        keyboard: '12',
        data: [
          { key: '3', value: '3' },
          { key: '7', value: '2' },
          { key: 'x', value: '1' },
        ],
      },
    });
  });

  it('fails when the answer contains no keypad', async () => {
    setUp();
    const keypad = firstValueFrom(TestBed.inject(KeyboardUsecase).keyboard());
    TestBed.inject(HttpTestingController)
      .expectOne(() => true)
      .flush({ trackingId: 't' });
    await expect(keypad).rejects.toThrow();
  });

  it('gives no device id when the phone has none', async () => {
    setUp();
    // The rejection has to end in DeviceService, which turns it into null.
    vi.spyOn(TestBed.inject(PhoneDeviceService), 'identifier').mockRejectedValue(new Error('off'));
    expect(await TestBed.inject(DeviceUsecase).getId()).toBeNull();
  });

  it('keeps the events in order until the analytics tag reads them', () => {
    setUp();
    const page = globalThis as { quenoraDataLayer?: object[] };
    // The queue hangs on the global object and outlives a test, so entries left from earlier would
    // break the exact comparison below.
    delete page.quenoraDataLayer;
    const analytics = TestBed.inject(AnalitycRepository);
    analytics.viewFull('trackView', { name: 'home' });
    analytics.user('successLogin', { userId: '1' }, { label: 'in' });
    expect(page.quenoraDataLayer).toEqual([
      { event: 'trackView', view: { name: 'home' } },
      { event: 'successLogin', user: { userId: '1' }, action: { label: 'in' } },
    ]);
  });

  it('works without a monitoring agent, and with one that fails', () => {
    vi.spyOn(console, 'debug').mockImplementation(() => undefined);
    const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
    setUp();
    TestBed.inject(TelemetryProviderUsecase).identifyUser('1');
    // Without an agent, identifying the user stays silent, while the event sent next logs exactly
    // one error.
    expect(log).not.toHaveBeenCalled();
    TestBed.inject(TelemetryProviderUsecase).sendBizEvent('TransactionalZOV', {});
    expect(log).toHaveBeenCalledTimes(1);

    TestBed.resetTestingModule();
    // An agent that throws must not disturb its caller: if the error escaped, the call below would
    // fail the test.
    const sendBizEvent = vi.fn(() => {
      throw new Error('broken script');
    });
    setUp({ monitoring: { business: { sendBizEvent } } });
    TestBed.inject(TelemetryProviderUsecase).sendBizEvent('TransactionalZOV', { eventName: 'SUNAT_NPS' });
    expect(sendBizEvent).toHaveBeenCalledWith('TransactionalZOV', { eventName: 'SUNAT_NPS' });
    vi.restoreAllMocks();
  });
});
