/*
 * Mounts the operations menu over a storage held in memory, taps one entry twice and looks at what
 * is stored when the navigation starts. The tap handler of the page first keeps the way back, then
 * deletes the earlier exchange data, then navigates. The fake navigation therefore records the
 * stored keys, which shows both the number of navigations and whether the deletion came first.
 */
import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { provideIonicAngular } from '@ionic/angular/provide';
import { EncryptionService } from '@phone/storage/encryption.service';
import { EXCHANGE_RATE_DATA } from '@phone/storage/flow-keys.constants';
import { StorageService } from '@phone/storage/storage.service';
import { SessionStorageService } from '@session/session-storage.service';
import { MemoryStorage } from '@session/session.testing';
import { AlertService } from '@ui/dialogs/alert.service';
import { enterPage } from '@ui/page/page.testing';
import { OperationListPage } from './operation-list.page';

it('opens an operation once, after the data of the earlier one is deleted', async () => {
  const storage = new MemoryStorage();
  storage.values.set(EXCHANGE_RATE_DATA.startAmount, '500');
  storage.values.set(EXCHANGE_RATE_DATA.history, 'exchange-rate');
  const left: unknown[][] = [];
  // Writes into the same map as the storage, so the recorded keys include what is kept for the
  // session.
  const keep = async (values: object) =>
    Object.entries(values).forEach(([key, value]) => storage.values.set(key, value));
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: StorageService, useValue: storage },
      { provide: EncryptionService, useValue: { decryptData: async () => null } },
      { provide: SessionStorageService, useValue: { keep } },
      { provide: AlertService, useValue: {} },
      { provide: NavController, useValue: { navigateForward: async () => left.push([...storage.values.keys()]) } },
    ],
  });
  const fixture = TestBed.createComponent(OperationListPage);
  await enterPage(fixture);
  const page = fixture.nativeElement as HTMLElement;
  // The rows appear only after the page's asynchronous reads, so each try renders again before it
  // looks for the button.
  const payments = await vi.waitFor(() => {
    fixture.detectChanges();
    const found = [...page.querySelectorAll('button')].find(({ textContent }) => textContent.includes('Pagos'));
    if (!found) throw new Error('The menu is still loading');
    return found;
  });

  // Deleting takes time, as on a phone.
  const remove = storage.remove.bind(storage);
  // With 20 ms for each deletion, the second tap comes while the first is still at work. A
  // navigation that didn't wait would also record the start amount.
  storage.remove = (key) => new Promise((resolve) => setTimeout(() => resolve(remove(key)), 20));
  payments.click();
  payments.click();
  await vi.waitFor(() => expect(left).toHaveLength(1));
  // A Map lists keys in the order of insertion: the history was there first and survives, and the
  // way back was added by the tap.
  expect(left).toEqual([[EXCHANGE_RATE_DATA.history, 'payment_initial_navigation']]);
});
