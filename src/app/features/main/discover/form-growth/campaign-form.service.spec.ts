/*
 * Tests where the service finds a campaign's form, in storage or in a later event, and what it
 * gives when there is none. Storage and decryption are replaced and the timers are fake, so `load`
 * can count the answers after one second and collect the rest until six seconds have passed.
 */
import { TestBed } from '@angular/core/testing';
import { provideStore } from '@ngrx/store';
import { EncryptionService } from '@phone/storage/encryption.service';
import { StorageService } from '@phone/storage/storage.service';
import { MemoryStorage } from '@session/session.testing';
import { CampaignFormService } from './campaign-form.service';

/**
 * `exists` looks for the key, not at the value, so the empty `products` list counts as present.
 */
class Storage extends MemoryStorage {
  async exists(key: string): Promise<boolean> {
    return this.values.has(key);
  }
}

const FORM = { dataForm: { idForm: 'CAMP', title: 'POS', inputList: [] } };
let storage: Storage;

beforeEach(() => {
  vi.useFakeTimers();
  storage = new Storage();
  // The product is there under `CAMP-d`, but the form is not. A test that needs the form stores it
  // or sends it.
  storage.values.set('products', []).set('token', { token: 'secret' }).set('CAMP-d', { id: 'CAMP' });
  const customer = { fullName: 'Rosa', userType: 99, userNumber: '8000', email: 'a@b.pe' };
  TestBed.configureTestingModule({
    providers: [
      provideStore(),
      { provide: StorageService, useValue: storage },
      { provide: EncryptionService, useValue: { decryptData: async () => customer } },
    ],
  });
});
afterEach(() => vi.useRealTimers());

/** The form that the page gets, and the time until then. */
async function load(id: string, meanwhile?: () => void) {
  const answers: unknown[] = [];
  TestBed.inject(CampaignFormService)
    .load(id)
    .subscribe((answer) => answers.push(answer));
  // A stored form has answered by now, so `early` is 1. While the service still waits for a form,
  // it is 0.
  await vi.advanceTimersByTimeAsync(1000);
  const early = answers.length;
  // Runs while the load is already waiting, so an event sent here can still reach it.
  meanwhile?.();
  await vi.advanceTimersByTimeAsync(5000);
  return { early, answers };
}

it('gives the stored form with its product, also when it has no fields', async () => {
  // This form has no `inputList`, but the answer must have an empty one.
  storage.values.set('CAMP', { dataForm: { idForm: 'CAMP', title: 'POS' } });
  expect(await load('CAMP')).toMatchObject({
    early: 1,
    answers: [{ form: FORM.dataForm, product: { id: 'CAMP' }, sender: { campaignCode: 'CAMP', userType: undefined } }],
  });
});

it('waits for a form that its campaign sends later', async () => {
  const bring = () => document.dispatchEvent(new CustomEvent('dataForm', { detail: FORM }));
  expect(await load('CAMP', bring)).toMatchObject({ early: 0, answers: [{ form: FORM.dataForm }] });
});

// Nothing is stored under `CAMP`, while `token` exists but holds no form. Both must end with
// undefined after the wait.
it.each(['CAMP', 'token'])('gives no form when "%s" is not one', async (id) => {
  expect(await load(id)).toEqual({ early: 0, answers: [undefined] });
});

it('gives no form when the products are missing', async () => {
  // With the form in place, the missing products alone cause the undefined, and it comes within
  // the first second.
  storage.values.set('CAMP', FORM);
  storage.values.delete('products');
  expect(await load('CAMP')).toEqual({ early: 1, answers: [undefined] });
});
