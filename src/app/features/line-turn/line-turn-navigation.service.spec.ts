import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { of } from 'rxjs';
import { LineTurnService } from '@bank/credit/line-turn.service';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { TokenOfferService } from '@features/token/token-offer.service';
import { TOKEN } from '@phone/storage/storage-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { CompanyData } from '@session/company-data';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { Visit } from '@ui/page/visit';
import { LineTurnNavigationService } from './line-turn-navigation.service';

it('pays the credit line of a company into its own accounts, also after a transfer of another one', async () => {
  const navigateByUrl = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: Router, useValue: { navigateByUrl } },
      { provide: LineTurnService, useValue: { getValidate: () => of({ data: { campaignActive: true } }) } },
      { provide: TokenOfferService, useValue: { mayTry: async () => true } },
      { provide: AlertService, useValue: {} },
      { provide: GlobalHandleService, useValue: {} },
      { provide: LoadingService, useValue: { show: async () => undefined, dismiss: async () => undefined } },
    ],
  });
  await TestBed.inject(StorageService).set(TOKEN, {});
  const company = TestBed.inject(CompanyData);
  await company.keep({ shown: 'C1', selected: 'C2' });
  const visit = new Visit();
  visit.begin();
  await TestBed.inject(LineTurnNavigationService).open({ userType: 1 } as CustomerProfile, 'C1', visit);
  expect(navigateByUrl).toHaveBeenCalledWith('line-turn/home');
  expect((await company.read('selected')).selected).toBe('C1');
});
