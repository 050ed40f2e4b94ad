import { RememberingStore, SecureStore } from './secure-store';

/** A phone's storage whose calls end when the test says so. */
class SlowStore extends SecureStore {
  readonly texts = new Map<string, string>();
  readonly calls: ((failure?: Error) => void)[] = [];

  async get(key: string): Promise<string | null> {
    return this.call(() => this.texts.get(key) ?? null);
  }

  async set(key: string, text: string): Promise<void> {
    await this.call(() => this.texts.set(key, text));
  }

  async remove(key: string): Promise<void> {
    await this.call(() => this.texts.delete(key));
  }

  async clear(): Promise<void> {
    await this.call(() => this.texts.clear());
  }

  private call<T>(work: () => T): Promise<T> {
    return new Promise((resolve, reject) => {
      this.calls.push((failure) => (failure ? reject(failure) : resolve(work())));
    });
  }
}

describe('RememberingStore', () => {
  let phone: SlowStore;
  let store: RememberingStore;

  beforeEach(() => {
    phone = new SlowStore();
    phone.texts.set('key', 'old');
    store = new RememberingStore(phone);
  });

  /** Ends the phone's open calls, by default in their order. */
  const end = async (order = phone.calls.map((_, index) => index)) => {
    const calls = phone.calls.splice(0);
    for (const index of order) {
      calls[index]?.();
      await Promise.resolve();
    }
  };
  const read = async () => {
    const text = store.get('key').catch(() => null);
    const asked = phone.calls.length;
    await end();
    return { text: await text, asked };
  };

  it('asks the phone only for what it has neither read nor written', async () => {
    expect(await read()).toEqual({ text: 'old', asked: 1 });
    expect(await read()).toEqual({ text: 'old', asked: 0 });
    const written = store.set('key', 'new');
    await end();
    await written;
    expect(await read()).toEqual({ text: 'new', asked: 0 });
  });

  it('asks the phone again after a write that failed', async () => {
    await read();
    const written = store.set('key', 'new');
    phone.calls.splice(0)[0]?.(new Error('The phone is full'));
    await expect(written).rejects.toThrow();
    expect(await read()).toEqual({ text: 'old', asked: 1 });
  });

  it.each([
    ['refuses to delete it', (end?: (failure: Error) => void) => end?.(new Error('Refused'))],
    ['never answers', () => undefined],
  ])('forgets the last session when the phone %s', async (_what, answer) => {
    await read();
    void store.clear().catch(() => undefined);
    answer(phone.calls.splice(0)[0]);
    expect(await read()).toEqual({ text: null, asked: 0 });
    const written = store.set('key', 'new');
    await end();
    await written;
    expect((await read()).text).toBe('new');
  });

  it('says what the phone holds after two calls at the same time, whichever ends first', async () => {
    const calls = {
      read: () => store.get('key'),
      write: () => store.set('key', 'first'),
      'other write': () => store.set('key', 'second'),
      removal: () => store.remove('key'),
      clearing: () => store.clear(),
    };
    for (const [first, start] of Object.entries(calls)) {
      for (const [second, startNext] of Object.entries(calls)) {
        for (const order of [
          [0, 1],
          [1, 0],
        ]) {
          const both = [start(), startNext()].map((call) => call.catch(() => undefined));
          await end(order);
          await Promise.all(both);
          expect((await read()).text, `${first}, ${second}, order ${order}`).toBe(phone.texts.get('key') ?? null);
        }
      }
    }
  });
});
