import { TestBed } from '@angular/core/testing';
import { StorageService } from '@phone/storage/storage.service';
import { SessionStorageService } from '@session/session-storage.service';
import { MemoryStorage } from '@session/session.testing';
import { DebtsService } from './debts.service';

const SOLES = { code: 'PEN', symbol: 'S/' };

it.each([
  ['a part that is still possible', { total: 120, feePartialIndicator: 'ADMIT' }, [100, false]],
  ['the new total when the company takes no parts', { total: 120, feePartialIndicator: 'NO' }, [120, true]],
  ['the new total when it is lower', { total: 90, feePartialIndicator: 'ADMIT' }, [90, true]],
  ['no choice when it has no amount any more', { total: undefined }, [NaN, true], false],
  ['no choice when it has no currency any more', { total: 120, currency: {} }, [120, true], false],
])('restores a chosen bill that has changed meanwhile with %s', async (_amount, change, amount, selected = true) => {
  const storage = new MemoryStorage();
  const bill = {
    feeId: '1',
    orderNumber: 1,
    expirationIndicator: 'S',
    collectionType: 'DATA',
    currency: SOLES,
    ...change,
  };
  storage.values.set('payment_payments', [bill]).set('payment_payments_to_pay', [{ feeId: '1', payableAmount: 100 }]);
  TestBed.configureTestingModule({
    providers: [
      { provide: StorageService, useValue: storage },
      { provide: SessionStorageService, useValue: { keep: async () => true } },
    ],
  });
  const [debt] = (await TestBed.inject(DebtsService).load()).debts;
  expect([debt?.selected, debt?.payableAmount, debt?.isFullPayment]).toEqual([selected, ...amount]);
});
