import { HttpErrorResponse, provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore } from '@ngrx/store';
import { EMPTY, NEVER, Subject } from 'rxjs';
import { DigitalEvidenceService } from '@bank/evidence/digital-evidence.service';
import { MoneyExchangeService } from '@bank/exchange/money-exchange.service';
import { DeviceInfoService } from '@operations/confirm-sheet/device-info.service';
import { MonitorService } from '@phone/device/monitor.service';
import { StorageService } from '@phone/storage/storage.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { OverlayService } from '@ui/dialogs/overlay.service';
import { InputHarness } from '@ui/input/input.harness';
import { MoneyExchangeGeneralService } from '../money-exchange-general.service';
import { MoneyExchangeConfirmModalComponent } from './money-exchange-confirm-modal.component';

const request = {
  chargeProduct: { idProduct: 'soles' },
  destination: { idProduct: 'dollars' },
  transaction: { executionType: 'AUTOMATIC', amount: 100, currency: 'USD' },
};
const nothing = async () => undefined;

async function confirm() {
  const bank = new Subject<unknown>();
  const closeSheets = vi.fn(nothing);
  const providers = [
    [Router, { url: '/money-exchange/account-confirm-outlet/confirmation', events: EMPTY }],
    [NavController, {}],
    [MoneyExchangeService, { saveMoneyExchangeHmac: () => bank, calculate: () => NEVER }],
    [DigitalEvidenceService, { getValidHash: nothing }],
    [MonitorService, { monitorResponse: async () => 'risk' }],
    [DeviceInfoService, { getDeviceInfo: async () => ({ deviceType: null, deviceModel: null }) }],
    [LoadingService, { show: nothing, dismiss: nothing }],
    [OverlayService, { closeSheets }],
  ] as const;
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideHttpClient(),
      provideStore(),
      ...providers.map(([provide, useValue]) => ({ provide, useValue })),
    ],
  });
  const fixture = TestBed.createComponent(MoneyExchangeConfirmModalComponent);
  fixture.componentRef.setInput('request', request);
  const lastOperation = () => TestBed.inject(StorageService).get('last_operation');
  const closed = vi.fn(async (result: unknown) => [result, await lastOperation()]);
  const sheet = Object.assign(document.createElement('ion-modal'), { dismiss: closed });
  sheet.append(fixture.nativeElement);
  await fixture.whenStable();
  await new InputHarness(sheet, 'clave web').fill('Empresa1*');
  await fixture.whenStable();
  sheet.querySelector<HTMLElement>('qno-button button')?.click();
  await vi.waitFor(() => expect(bank.observed).toBe(true));
  return { bank, closeSheets, closed, rateEnds: () => TestBed.inject(MoneyExchangeGeneralService).onTimerEnded() };
}

it('stays open when the reserved rate expires during the request, and stores the exchange first', async () => {
  const { bank, closeSheets, closed, rateEnds } = await confirm();
  await rateEnds();
  bank.next({ trackingId: 'T', data: { requestNumber: '1' } });
  await vi.waitFor(() => expect(closed).toHaveBeenCalled());
  expect(await closed.mock.results[0]?.value).toEqual([
    { status: true },
    expect.objectContaining({ accOrigin: 'soles', accDestination: 'dollars' }),
  ]);
  expect(closeSheets).not.toHaveBeenCalled();

  TestBed.inject(MoneyExchangeGeneralService).clearVariables();
  await rateEnds();
  expect(closeSheets).toHaveBeenCalled();
});

it('closes when the reserved rate expires after a refusal', async () => {
  const { bank, closeSheets, closed, rateEnds } = await confirm();
  const error = { errorCode: 'MoneyExchange.006', message: 'Vuelve a cotizar.' };
  bank.error(new HttpErrorResponse({ status: 400, error }));
  await vi.waitFor(() => expect(closed).toHaveBeenCalled());
  expect(closed).toHaveBeenCalledWith({ error });
  await rateEnds();
  expect(closeSheets).toHaveBeenCalled();
});
