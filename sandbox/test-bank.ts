/*
 * Gives tests a client that talks to the sandbox over HTTP. The first `open` starts the server,
 * and each opened bank gets a random world name. Requests to the bank go through `send`, which
 * adds this name as a cookie and the session token from `bearer`, so `signIn` has to come before
 * calls that need a session.
 */
import { getPublicKey, getSharedSecret, utils } from '@noble/secp256k1';
import { createCipheriv, createHash, createHmac, randomBytes, randomUUID } from 'node:crypto';
import { evidence } from './rules/digital-evidence.ts';
import { startServer, type Sandbox } from './server.ts';
import { Steer } from './steering/steer.ts';

/** Any answer of the bank. Tests check the members that they expect. */
interface Answer<T> {
  readonly status: number;
  readonly errorCode?: string;
  readonly trackingId: string;
  readonly data: T;
}

export interface SignInOutcome {
  readonly token: string;
  readonly refreshToken: string;
  readonly tokenMultiCompany: string;
  readonly twoFactorAuthInfo: { readonly token: string };
  readonly fullName: string;
}

interface SaveReceipt {
  readonly requestNumber: string;
  readonly operationDateTime: string;
}

let sandbox: Sandbox | undefined;

/** Calls the bank as the app does. Each caller has its own bank on one shared server. */
export class TestBank {
  readonly steer: Steer;
  private readonly url: string;
  private readonly world: string;
  bearer = '';

  /** Pass a `world` to use the bank of the browser with this cookie. */
  constructor(url: string, world: string = randomUUID()) {
    this.url = url;
    this.world = world;
    // Shares the world name with `send`, so orders reach the same bank as the calls.
    this.steer = new Steer(url, world);
  }

  static async open(): Promise<TestBank> {
    sandbox ??= await startServer({ port: 0 });
    return new TestBank(sandbox.url);
  }

  /**
   * Call it after the last test: `sandbox` keeps the closed server, and `open` would still hand
   * out its address.
   */
  static close(): Promise<void> | undefined {
    return sandbox?.close();
  }

  async call<T = unknown>(path: string, body?: unknown, headers?: Record<string, string>): Promise<Answer<T>> {
    const response = await this.send(path, body, headers);
    // Rejects when the body isn't JSON; `send` returns such answers unread.
    return { status: response.status, ...((await response.json()) as Omit<Answer<T>, 'status'>) };
  }

  /** For answers that are not JSON. */
  send(path: string, body?: unknown, headers: Record<string, string> = {}): Promise<Response> {
    // A body of null is sent as JSON, while undefined sends none. The given headers come last and
    // can replace the cookie or the token.
    return fetch(`${this.url}/zov${path}`, {
      method: /\/(keys|get)$/.test(path) ? 'GET' : 'POST',
      headers: {
        cookie: `sandbox-world=${this.world}`,
        ...(this.bearer && { authorization: `Bearer ${this.bearer}` }),
        ...headers,
      },
      ...(body !== undefined && { body: JSON.stringify(body) }),
    });
  }

  /** Signs in with a DNI, encrypted. Later calls use the new session token. */
  async signIn(principal: string, password = 'Empresa1*'): Promise<Answer<SignInOutcome>> {
    // A sign-in without a token in its answer empties `bearer`, so later calls don't continue an
    // earlier session.
    const answer = await this.sendSeal(await this.seal(signInRecord(principal, password)));
    this.bearer = answer.data?.token ?? '';
    return answer;
  }

  /** Sends a signed request. Pass `signed` to make the signature of another body. */
  async save<T = SaveReceipt>(path: string, body: object, signed = body): Promise<Answer<T>> {
    const { data } = await this.call<{ key: string }>('/authentication/api/validation-key/get');
    return this.call<T>(path, body, { 'x-digital': evidence(path, signed, data.key) ?? '' });
  }

  sendSeal(seal: unknown): Promise<Answer<SignInOutcome>> {
    return this.call('/authentication/api/auth/login', seal, { 'x-cipher-with': 'ecies' });
  }

  /** Encrypts with a shared secret for which `accept` answers true. */
  async seal(record: unknown, accept: (secret: Buffer) => boolean = () => true): Promise<Record<string, string>> {
    const { data } = await this.call<{ publicKey: string }>('/authentication/api/excluded/ecies/key/public');
    const serverKey = Buffer.from(data.publicKey, 'hex');
    let privateKey: Uint8Array;
    let secret: Buffer;
    // Makes new key pairs until `accept` agrees, so a test can ask for a rare secret, such as one
    // that starts with a zero byte. The first byte of the shared point is only its prefix and is
    // cut off.
    do {
      privateKey = utils.randomSecretKey();
      secret = Buffer.from(getSharedSecret(privateKey, serverKey)).subarray(1);
    } while (!accept(secret));

    // Drops leading zero bytes, as a conversion through a number does. Shortened example: 000abc
    // becomes abc, and the odd number of digits gets one zero back, giving the bytes 0a bc.
    // Without it, `Buffer.from` would lose the last digit.
    const withoutZeros = Buffer.from(
      BigInt(`0x${secret.toString('hex')}`)
        .toString(16)
        .replace(/^(.(..)*)$/, '0$1'),
      'hex',
    );
    // The 64 bytes of the hash serve as two keys: the first 32 encrypt, the last 32 sign.
    const keys = createHash('sha512').update(withoutZeros).digest();
    const iv = randomBytes(16);
    const cipher = createCipheriv('aes-256-cbc', keys.subarray(0, 32), iv);
    const message = Buffer.concat([cipher.update(JSON.stringify(record)), cipher.final()]);
    const publicKey = Buffer.from(getPublicKey(privateKey, false));
    // The receiver has to join the parts in this same order, or the codes differ.
    const mac = createHmac('sha256', keys.subarray(32))
      .update(Buffer.concat([iv, publicKey, message]))
      .digest();
    return Object.fromEntries(
      Object.entries({ iv, publicKey, cipherMessage: message, mac }).map(([name, bytes]) => [
        name,
        bytes.toString('hex'),
      ]),
    );
  }
}

/**
 * By default a first step with a document: `otp` is empty, and the password is plain text, which
 * needs no keypad. Members in `more` replace the defaults, for example `typeLogin: '1'` for a
 * card.
 */
export const signInRecord = (principal: string, password: string, more: object = {}) => ({
  principal,
  credentials: { userId: '', userType: 1, password, recaptcha: 'token', otp: '', typeLogin: '2', ...more },
});
