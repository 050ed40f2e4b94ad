import { sign, verify } from 'hono/jwt';
import { randomBytes, randomUUID } from 'node:crypto';
import type { Person } from './records.ts';
import { refuse } from './refusal.ts';

/** After a renewal, the old token is accepted for this time: earlier requests still use it. */
const OLD_TOKEN_ACCEPTED_MS = 10_000;

export interface Session {
  readonly person: Person;
  /** The person has passed a face check, which is valid for one draw on a credit line. */
  hasShownFace: boolean;
  closedByNewerLogin: boolean;
}

interface Bearer {
  readonly session: Session;
  validUntil: number;
}

export interface TokenPair {
  readonly token: string;
  readonly refreshToken: string;
}

/** Signed-in people. A token is accepted when this bank has signed and registered it, and it has not expired. */
export class Sessions {
  /** How long new tokens are valid, in seconds. */
  tokenLife = 900;

  private readonly secret = randomBytes(32).toString('hex');
  private readonly bearers = new Map<string, Bearer>();
  private readonly now: () => number;

  constructor(now: () => number) {
    this.now = now;
  }

  open(person: Person): Promise<TokenPair> {
    for (const { session } of this.bearers.values()) {
      if (session.person === person) session.closedByNewerLogin = true;
    }
    return this.issue({ person, hasShownFace: false, closedByNewerLogin: false });
  }

  async renew(token: string): Promise<TokenPair> {
    const bearer = await this.find(token);
    bearer.validUntil = Math.min(bearer.validUntil, this.now() + OLD_TOKEN_ACCEPTED_MS);
    return this.issue(bearer.session);
  }

  /** Ends the session of a token. Unknown tokens are ignored. */
  async close(token: string): Promise<void> {
    const closing = await this.find(token).catch(() => undefined);
    for (const [id, { session }] of this.bearers) {
      if (session === closing?.session) this.bearers.delete(id);
    }
  }

  async session(token: string): Promise<Session> {
    return (await this.find(token)).session;
  }

  private async issue(session: Session): Promise<TokenPair> {
    const id = randomUUID();
    const iat = Math.floor(this.now() / 1000);
    const exp = iat + this.tokenLife;
    this.bearers.set(id, { session, validUntil: exp * 1000 });
    const token = await sign({ jti: id, sub: session.person.profile.id, iat, exp }, this.secret, 'HS256');
    return { token, refreshToken: randomUUID() };
  }

  private async find(token: string): Promise<Bearer> {
    // The library would compare the times with this machine's clock, but the bank's clock can be moved.
    const claims = await verify(token, this.secret, { alg: 'HS256', exp: false, iat: false }).catch(() => undefined);
    const bearer = this.bearers.get(String(claims?.['jti']));
    if (!bearer) throw refuse('JWT Token Not Registered', {}, 401);
    if (bearer.session.closedByNewerLogin) throw refuse('SessionClosed', {}, 401);
    if (bearer.validUntil <= this.now()) throw refuse('SessionExpired', {}, 401);
    return bearer;
  }
}
