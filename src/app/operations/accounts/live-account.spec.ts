/*
 * Drives `liveAccount` through two answers of the bank for the same account, with a reload between
 * them. The fake bank makes a new Subject for each request, so the test decides when an answer
 * arrives and can read the signals while it is still awaited.
 */
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { ProductService } from '@bank/product/product.service';
import { GlobalHandleService } from '@session/errors/global-handle.service';
import { liveAccount } from './live-account';
import { ProductMonitorService } from './product-monitor.service';

it('knows no balance while it asks again for the same account: the old one must not count', async () => {
  let bank = new Subject();
  TestBed.configureTestingModule({
    providers: [
      { provide: ProductService, useValue: { productDetail: () => (bank = new Subject()) } },
      { provide: GlobalHandleService, useValue: {} },
      { provide: ProductMonitorService, useValue: { params: async () => ({}) } },
    ],
  });
  const account = TestBed.runInInjectionContext(() =>
    liveAccount(
      () => 'A',
      () => undefined,
    ),
  );
  const answer = async (available: number, code: string) => {
    // The request goes out only after the promise of `params()` has resolved. A completed Subject
    // has no observers, so after the reload this can't pass on the previous one.
    await vi.waitFor(() => expect(bank.observed).toBe(true));
    bank.next({ data: { balances: { available }, situation: { code } } });
    bank.complete();
    await vi.waitFor(() => expect(account.balance()).toBe(available));
    return account.isClosed();
  };
  expect(await answer(10, 'CERRADA')).toBe(true);
  account.reload();
  expect([account.balance(), account.isClosed()]).toEqual([undefined, false]);
  expect(await answer(20, 'NORMAL')).toBe(false);
});
