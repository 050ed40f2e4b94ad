import { TestBed } from '@angular/core/testing';
import { AnalitycUsecase } from '@analytics/analityc.usecase';
import { BiometricService } from '@bank/customer/biometric.service';
import type { CustomerProfile } from '@bank/customer/customer-profile';
import { TokenService } from '@bank/token/token.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadingService } from '@ui/dialogs/loading.service';
import { AffiliationData } from './affiliation-data';
import { TokenOfferService } from './token-offer.service';

it.each<[string, CustomerProfile, readonly string[]]>([
  ['a person', { userType: 1, userID: 'qno-7' }, ['begins']],
  ['a card', { userType: 99, userID: 'qno-7' }, ['Documento de identidad inválido']],
  ['a person whose id the bank has left out', { userType: 1 }, ['error']],
])('begins an affiliation only for %s, else tells why', async (_who, customer, expected) => {
  const happened: string[] = [];
  const unused = [BiometricService, TokenService, DigitalTokenStatusService, AffiliationData, LoadingService];
  TestBed.configureTestingModule({
    providers: [
      ...unused.map((provide) => ({ provide, useValue: {} })),
      { provide: AnalitycUsecase, useValue: { tokenAffiliateStep1: () => happened.push('begins') } },
      { provide: AlertService, useValue: { warn: async ({ title }: { title: string }) => happened.push(title) } },
      { provide: GlobalHandleService, useValue: { handleError: async () => happened.push('error') } },
    ],
  });
  expect(await TestBed.inject(TokenOfferService).begin(customer)).toBe(expected[0] === 'begins');
  expect(happened).toEqual(expected);
});
