import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { EMPTY } from 'rxjs';
import type { MessageEntry } from '@shared/texts/alert.types';
import { AlertService } from '@ui/dialogs/alert.service';
import { LoadProductsBalancesService } from '../accounts/load-products-balances.service';
import { ReceiptOpenerService } from './receipt-opener.service';

it.each([
  ['opens the receipt', true, '/receipt', ['receipt'], []],
  [
    'opens the home when the code of the receipt does not arrive, and tells that the money may have gone',
    false,
    '/confirmation',
    ['receipt', 'main/home'],
    [expect.stringContaining('Revisa tus movimientos')],
  ],
  ['leaves the user on the page of a link', false, '/link', ['receipt'], []],
])('%s', async (_what, isOpen, url, opened, told) => {
  const router = { url: '/confirmation', currentNavigation: () => null };
  const asked: string[] = [];
  const dialogs: (string | undefined)[] = [];
  const navigateRoot = async (path: string) => {
    asked.push(path);
    router.url = url;
    return isOpen;
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: Router, useValue: router },
      { provide: AlertService, useValue: { warn: async ({ message }: MessageEntry) => void dialogs.push(message) } },
      { provide: NavController, useValue: { navigateRoot } },
      { provide: LoadProductsBalancesService, useValue: { load: () => EMPTY } },
    ],
  });
  await TestBed.inject(ReceiptOpenerService).open('receipt');
  expect([asked, dialogs]).toEqual([opened, told]);
});
