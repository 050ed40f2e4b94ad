import { TestBed } from '@angular/core/testing';
import { EncryptionService } from './encryption.service';
import { StorageService } from './storage.service';

const PROFILE = { fullName: 'Ana Núñez', companies: [1, 2] };

describe('EncryptionService', () => {
  let encryption: EncryptionService;
  let storage: StorageService;

  beforeEach(() => {
    encryption = TestBed.inject(EncryptionService);
    storage = TestBed.inject(StorageService);
  });

  const write = () => encryption.encryptData('customer', JSON.stringify(PROFILE));

  it('can read a profile in its own session only', async () => {
    expect(await write()).toBe(false);
    expect(await encryption.startEncryptionSession()).toBe(true);
    expect(await write()).toBe(true);
    expect(await encryption.decryptData('customer')).toEqual(PROFILE);
    expect(JSON.stringify(sessionStorage)).not.toContain('Ana');

    await encryption.startEncryptionSession();
    expect(await encryption.decryptData('customer')).toBeNull();
  });

  it('removes everything at the end of the session', async () => {
    await encryption.startEncryptionSession();
    await write();
    await write();
    await encryption.endEncryptionSession();
    expect(sessionStorage).toHaveLength(0);
  });

  it('gives no record when it was changed', async () => {
    await encryption.startEncryptionSession();
    await write();
    const text = (await storage.get<string>('customer')) ?? '';
    await storage.set('customer', (text.startsWith('A') ? 'B' : 'A') + text.slice(1));
    expect(await encryption.decryptData('customer')).toBeNull();
  });

  it.each(['customer', 'customer_iv'])('answers false when the phone refuses to store "%s"', async (refused) => {
    await encryption.startEncryptionSession();
    const set = storage.set.bind(storage);
    vi.spyOn(storage, 'set').mockImplementation(async (key, value) => key !== refused && set(key, value));
    expect(await write()).toBe(false);
  });
});
