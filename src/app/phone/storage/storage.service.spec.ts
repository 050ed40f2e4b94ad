import { TestBed } from '@angular/core/testing';
import { SecureStore } from './secure-store';
import { StorageService } from './storage.service';

describe('StorageService', () => {
  let storage: StorageService;
  const stored = (key: string) => sessionStorage.getItem(`quenora:${key}`);

  beforeEach(() => {
    storage = TestBed.inject(StorageService);
  });

  it.each([
    ['a text in Spanish', 'Señor Muñoz debe 5 € y más 😀'],
    ['a record', { list: [1, 0.1, null], nested: { flag: false } }],
    ['null', null],
  ])('gives back %s unchanged, from a text that the phone can store', async (_what, value) => {
    expect(await storage.set('key', value)).toBe(true);
    expect(stored('key')).toMatch(/^[^\u0100-\uffff]*$/);
    expect(await storage.get('key')).toEqual(value);
    expect(await storage.exists('key')).toBe(true);
  });

  it('distinguishes a missing key from an unreadable value', async () => {
    expect(await storage.get('none')).toBeUndefined();
    expect(await storage.exists('none')).toBe(false);

    expect(await storage.set('absent', undefined)).toBe(true);
    expect(await storage.get('absent')).toBeUndefined();
    expect(await storage.exists('absent')).toBe(true);
  });

  it('refuses an invalid text and keeps the stored value', async () => {
    await storage.set('key', 'good');
    expect(await storage.set('key', { broken: '\ud83d' })).toBe(false);
    expect(await storage.get('key')).toBe('good');
  });

  it('gives the new value when the phone is full, and the old one never again', async () => {
    await storage.set('amount', 150);
    const setItem = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new DOMException('The phone is full', 'QuotaExceededError');
    });
    expect(await storage.set('amount', 300)).toBe(false);
    expect(await storage.get('amount')).toBe(300);
    setItem.mockRestore();
    await storage.set('amount', 400);
    expect(await storage.get('amount')).toBe(400);
    await storage.remove('amount');
    expect(await storage.exists('amount')).toBe(false);
  });

  it('deletes its own keys only', async () => {
    localStorage.setItem('foreign', 'stays');
    await storage.set('token', 1);
    await storage.set('securityMask', true);
    expect(await storage.clear()).toBe(true);
    expect(Object.keys({ ...localStorage, ...sessionStorage })).toEqual(['foreign']);
  });

  it('answers although the phone never does, so that sign-in and sign-out end', async () => {
    vi.useFakeTimers();
    const silent = () => new Promise<never>(() => undefined);
    TestBed.resetTestingModule().overrideProvider(SecureStore, {
      useValue: { get: silent, set: silent, remove: silent, clear: silent },
    });
    storage = TestBed.inject(StorageService);
    const answers = Promise.all([storage.get('a'), storage.set('a', 1), storage.remove('a'), storage.clear()]);
    await vi.runAllTimersAsync();
    expect(await answers).toEqual([undefined, false, false, false]);
    vi.useRealTimers();
  });
});
