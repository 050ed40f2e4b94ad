import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { StorageService } from '@phone/storage/storage.service';
import { CompanyData } from './company-data';
import { SessionService } from './session.service';
import { MemoryStorage } from './session.testing';

function setUp() {
  const storage = new MemoryStorage();
  storage.values.set('token', { token: 'a.b.c' });
  TestBed.configureTestingModule({ providers: [provideStore(), { provide: StorageService, useValue: storage }] });
  return { storage, company: TestBed.inject(CompanyData) };
}

it('shares values by name, and forgets them', async () => {
  const { storage, company } = setUp();
  await company.keep({ selected: 'C1', ruc: '20', target: null });
  expect(storage.values.get('company_selected')).toBe('C1');
  expect(await company.read('selected', 'target', 'rate')).toEqual({ selected: 'C1' });
  await company.forget('selected');
  expect(await company.read('selected', 'ruc')).toEqual({ ruc: '20' });
});

it('stores nothing of a session that is ending', async () => {
  const { storage, company } = setUp();
  expect(await company.keep({ selected: 'C1' })).toBe(true);
  const cleared = TestBed.inject(SessionService).clear();
  expect(await company.keep({ selected: 'late' })).toBe(false);
  await cleared;
  expect(storage.values.has('company_selected')).toBe(false);
});
