import { Subject } from 'rxjs';
import type { ApiAnswer } from '@bank/api-answer';
import type { TokenRecord } from '@bank/auth/token-record';

/** A storage in memory. Like the phone's storage, it answers later and never fails. */
export class MemoryStorage {
  readonly values = new Map<string, unknown>();

  async get(key: string): Promise<unknown> {
    return this.values.get(key);
  }
  async set(key: string, value: unknown): Promise<boolean> {
    this.values.set(key, value);
    return true;
  }
  async remove(key: string): Promise<boolean> {
    return this.values.delete(key);
  }
  async clear(): Promise<boolean> {
    this.values.clear();
    return true;
  }
}

/** A session whose token ends `seconds` from now. */
export function sessionFor(seconds: number, name = 'a'): TokenRecord {
  const iat = Math.floor(Date.now() / 1000);
  const payload = btoa(JSON.stringify({ iat, exp: iat + seconds, name }))
    .replace(/\+/g, '-')
    .replace(/\//g, '_')
    .replace(/=+$/, '');
  return { token: `head.${payload}.sign`, refreshToken: `refresh-${name}` };
}

/** Replaces the bank's sign-in client. The test decides when it answers. */
export class SlowBank {
  readonly renewals: Subject<ApiAnswer<TokenRecord>>[] = [];
  readonly logouts: { readonly token?: string; readonly answer: Subject<unknown> }[] = [];

  refreshToken(): Subject<ApiAnswer<TokenRecord>> {
    const renewal = new Subject<ApiAnswer<TokenRecord>>();
    this.renewals.push(renewal);
    return renewal;
  }
  logout(token?: string): Subject<unknown> {
    const answer = new Subject<unknown>();
    this.logouts.push({ token, answer });
    return answer;
  }
}
