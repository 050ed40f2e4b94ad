/*
 * Enters the migration form twice and takes the phone's own token away in between. The bank, the
 * storage and the token state are stubs, so the row's firstInMigrationStockUser decides which path
 * the second entry takes.
 */
import { TestBed } from '@angular/core/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { of, Subject } from 'rxjs';
import { CustomerService } from '@bank/customer/customer.service';
import { EncryptionService } from '@phone/storage/encryption.service';
import { StorageService } from '@phone/storage/storage.service';
import { DigitalTokenStatusService } from '@session/digital-token-status.service';
import { SessionEndService } from '@session/session-end.service';
import { MemoryStorage } from '@session/session.testing';
import { enterPage, settle } from '@ui/page/page.testing';
import { MigrationFormPage } from './migration-form.page';

it.each([
  ['a first change needs consent and a code', true, 2],
  ['a later one needs neither', false, 0],
])('once the bank has ended the phone’s token, %s', async (_what, firstInMigrationStockUser, boxes) => {
  // Both token checks read this variable when they are called, so changing it later changes their
  // answer without new providers.
  let isOwn = true;
  const isOwnToken = async () => isOwn;
  const hasToken = vi.fn(() => of({ data: { hasTokenActive: true } }));
  TestBed.configureTestingModule({
    providers: [
      provideIonicAngular(),
      { provide: StorageService, useClass: MemoryStorage },
      { provide: EncryptionService, useValue: { decryptData: async () => ({ firstInMigrationStockUser }) } },
      { provide: DigitalTokenStatusService, useValue: { isOwnToken, isOwnTokenAfterCheck: isOwnToken } },
      { provide: SessionEndService, useValue: { ended$: new Subject() } },
      { provide: CustomerService, useValue: { hasToken } },
    ],
  });
  const fixture = TestBed.createComponent(MigrationFormPage);
  const page = fixture.nativeElement as HTMLElement;
  await enterPage(fixture);
  await settle();
  // By now the page has kept true from the first entry. The second entry compares that with this
  // new answer.
  isOwn = false;
  await enterPage(fixture);
  await settle();
  expect(page.querySelectorAll('qno-checkbox')).toHaveLength(boxes);
  // The first entry asks the bank nothing, so the one call for a first change comes from the
  // second entry.
  expect(hasToken).toHaveBeenCalledTimes(boxes ? 1 : 0);
});
