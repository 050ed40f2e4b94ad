import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { provideStore } from '@ngrx/store';
import type { TransferSteps } from '@operations/transfer-steps/transfer-steps';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { enterPage } from '@ui/page/page.testing';
import { TransferData } from '../transfer-data';
import { TransferDestinationPage } from './transfer-destination.page';

it('keeps neither the holder nor the fees of the account before', async () => {
  const opened: string[] = [];
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      provideHttpClient(),
      provideStore(),
      { provide: Router, useValue: { url: '/transfer/third/destination' } },
      { provide: NavController, useValue: { navigateForward: async (page: string) => opened.push(page) } },
    ],
  });
  await TestBed.inject(StorageService).set(TOKEN, {});
  const steps = TestBed.inject(TransferData);
  await steps.keep({
    transferType: 'THIRD',
    thirdTransferType: 'OTHER',
    destinationForm: { cciNumber: '00219300111122233344', companyIsOwner: true },
    bank: { trackingId: '1', data: { shortName: 'CREDITO' } },
    frequent: { nameFrequent: 'Botones' },
    commission: { commissionCcei: { conversionValue: 1 } },
  } as unknown as Partial<TransferSteps>);
  const fixture = TestBed.createComponent(TransferDestinationPage);
  await enterPage(fixture);
  const next: HTMLButtonElement = fixture.nativeElement.querySelector('qno-footer button');
  await vi.waitFor(() => expect(next.disabled).toBe(false));
  next.click();
  await vi.waitFor(() => expect(opened).toEqual(['transfer/other/amount-tin']));
  expect(await steps.read('frequent', 'commission', 'thirdTransferType')).toEqual({ thirdTransferType: 'OTHER' });
});
