/*
 * Takes requests from entry through signatures to a result and posts the money they move to the
 * ledger. `enter` lets `signersFor` check the creator and the limit, stores the request and
 * completes it when one signature is enough; otherwise `sign` does so after the last one.
 * `complete` chooses between rejection and payment and records the choice in `end`, from which
 * `state` works out the current state with the clock. The constructor must load the earlier
 * requests first, because numbers are counted from the length of `all`.
 */
import { bankTime } from './bank-time.ts';
import type { Call } from './call.ts';
import { inSoles } from './exchange.ts';
import type { Ledger } from './ledger.ts';
import type { Money } from './money.ts';
import { KINDS, type Order } from './order.ts';
import type { Person, Product } from './records.ts';
import { refuse } from './refusal.ts';
import { seedAbroad } from './seed/abroad-transfers.ts';
import { seedOperations, type PastOrder } from './seed/operations.ts';
import { seedToSign } from './seed/signatures.ts';
import { keptInWorld, type Outcome, type World } from './world.ts';

const DAY_MS = 86_400_000;
/** After this time a request without all signatures expires. */
const SIGNATURE_WAIT_MS = 30 * DAY_MS;

/** States for the filters of histories, with their texts. */
export const STATES = {
  PENDING_OF_SIGNATURES: 'Pendiente',
  ON_PROCESS: 'En proceso',
  TO_PROCESS: 'Enviada al banco',
  PROCESSED: 'Procesada',
  REJECTED: 'Rechazada',
  LOCKED: 'Bloqueada',
  CANCELED: 'Cancelada',
  EXPIRED: 'Expirada',
} as const;
export type State = keyof typeof STATES;

/**
 * `signedAt` is missing until the person signs; `sign` looks for such gaps to decide whether the
 * request is ready.
 */
export interface Signature {
  readonly signer: Person;
  signedAt?: number;
}

export interface Operation extends Order {
  readonly number: string;
  readonly creator: Person;
  readonly createdAt: number;
  readonly signatures: readonly Signature[];
  /** Set by a test. The request then keeps this state. */
  readonly outcome?: Outcome | undefined;
  /**
   * Missing while the request still waits. Expiry is not stored here, because `state` derives it
   * from the clock.
   */
  end?: {
    readonly state: 'PROCESSED' | 'REJECTED' | 'LOCKED' | 'CANCELED';
    readonly at: number;
    readonly reason?: string;
  };
}

const mayOperate = ({ profile }: Person): boolean => profile.admin || profile.representativeLegal;

/** An account of the person's companies that can pay. */
export function ownProduct({ ledger, person }: Pick<Call, 'ledger' | 'person'>, id: unknown): Product {
  // The search covers only the person's own products, so an unknown id and another company's
  // account get the same refusal.
  const product = ledger.productsOf(person).find((known) => known.id === id);
  if (!product || !['IMPACS', 'SAVINGS'].includes(product.type)) throw refuse('Product.unknown', {}, 403);
  return product;
}

/** Who has to sign, starting with the person who entered the request. Refuses amounts above the company's limit. */
export function signersFor(ledger: Ledger, creator: Person, companyId: string, amounts: readonly Money[]): Person[] {
  const company = ledger.companies.find(({ id }) => id === companyId);
  if (!company || !creator.companyIds.includes(companyId) || !mayOperate(creator)) throw refuse('NotAllowed', {}, 403);
  // Amounts in different currencies are compared with the company's limits only after conversion
  // to cents of a sol. A sum equal to the limit still passes.
  const soles = amounts.reduce((sum, amount) => sum + inSoles(amount), 0);
  if (soles > company.limit) throw refuse('intranet.endorsement.emptylist.0001');
  const other = ledger.people.find(
    (person) => person !== creator && person.companyIds.includes(companyId) && mayOperate(person),
  );
  // The threshold itself counts: with `twoSignaturesFrom` at 1,000,000, a sum of 1,000,000 needs
  // two people and 999,999 needs one. If nobody else may operate for the company, the creator
  // signs alone.
  return soles >= company.twoSignaturesFrom && other ? [creator, other] : [creator];
}

export const expiresAt = ({ createdAt }: Operation): number => createdAt + SIGNATURE_WAIT_MS;

/** All requests of a bank and their results. */
export class Operations {
  /**
   * Entries must stay in this list: `nextNumber` uses its length, so removing one would give a
   * later request a number already in use.
   */
  readonly all: Operation[] = [];
  private readonly world: World;

  constructor(world: World) {
    this.world = world;
    const past = [
      ...seedOperations(world.ledger, world.now()),
      ...seedToSign(world.ledger),
      ...seedAbroad(world.ledger),
    ];
    for (const order of past) this.remember(order);
  }

  /** Accepts a request. The money moves at once, unless another person has to sign. */
  enter(creator: Person, order: Order): Operation {
    const { charge } = order;
    // This can throw, so it comes before any change. A refused request takes no number and leaves
    // `nextOutcome` for the next one.
    const signers = signersFor(this.world.ledger, creator, charge.companyId, [order.amount]);
    const now = this.world.now();
    const operation: Operation = {
      ...order,
      number: this.nextNumber(),
      creator,
      createdAt: now,
      signatures: signers.map((signer) => (signer === creator ? { signer, signedAt: now } : { signer })),
      outcome: this.world.nextOutcome,
    };
    // The outcome applies to one request, so it is cleared as soon as that request holds it.
    this.world.nextOutcome = undefined;
    this.all.push(operation);
    if (signers.length === 1 && operation.outcome !== 'PENDING_OF_SIGNATURES') this.complete(operation);
    return operation;
  }

  state(operation: Operation): State {
    const { end, way, outcome } = operation;
    const now = this.world.now();
    // The last moment still counts as waiting: a request is pending at exactly 30 days and expired
    // one millisecond later.
    if (!end) return now > expiresAt(operation) ? 'EXPIRED' : 'PENDING_OF_SIGNATURES';
    if (outcome === 'ON_PROCESS' || outcome === 'TO_PROCESS' || outcome === 'PROCESSED') return outcome;
    // A paid transfer with `way` `TO_PROCESS` and `takes` of 86,400,000 shows that state for a day
    // after `end.at`, then `PROCESSED`. Other end states show at once.
    return end.state === 'PROCESSED' && way && now < end.at + way.takes ? way.state : end.state;
  }

  /** Adds a signature. After the last one the money moves, at the rate that its signer has reserved. */
  sign(operation: Operation, signer: Person, terms: Partial<Order> = {}): void {
    const signature = operation.signatures.find((known) => known.signer === signer);
    if (signature) signature.signedAt = this.world.now();
    // While a signature is missing, `terms` are dropped, so only those of the last signer take
    // effect.
    if (operation.signatures.some(({ signedAt }) => signedAt === undefined)) return;
    // The terms must be in place before `complete`, which reads `charged` and `credit` from the
    // operation.
    Object.assign(operation, terms);
    this.complete(operation);
  }

  private complete(operation: Operation): void {
    const { charge, charged, commission = 0, credit, outcome } = operation;
    const at = this.world.now();
    if (outcome === 'REJECTED') {
      operation.end = { state: 'REJECTED', at, reason: 'La cuenta de destino no recibe abonos' };
      return;
    }
    // The fee must be covered too: a balance of 10,000 cannot pay 9,800 plus a commission of 300.
    // A null balance counts as 0. Rejection returns before anything is posted and without calling
    // `whenDone`.
    if ((charge.cents ?? 0) < charged + commission) {
      operation.end = { state: 'REJECTED', at, reason: 'La cuenta de cargo no tiene saldo suficiente' };
      return;
    }
    operation.end = { state: 'PROCESSED', at };
    // Charge, commission and credit share this time and operation number, which ties their
    // separate movements together.
    const movement = this.movementOf(operation, at);
    this.world.ledger.post({ ...movement, product: charge, cents: -charged });
    if (commission) this.world.ledger.post({ ...movement, product: charge, cents: -commission, title: 'Comisión' });
    if (credit) this.world.ledger.post({ ...movement, ...credit, title: 'Abono recibido' });
    operation.whenDone?.();
  }

  /**
   * Leaves out product and cents, which the callers add. An empty description also falls back to
   * the recipient's name, then to the name of the kind.
   */
  private movementOf({ kind, number, description, recipient }: Operation, at: number) {
    return {
      at,
      title: KINDS[kind],
      description: description || recipient?.name || KINDS[kind],
      operationNumber: number,
      channel: 'App Empresas',
    };
  }

  /** Adds a request from before the start of the bank. Its amount is already part of the balances. */
  private remember({ daysAgo, waits, reason, signers: named, ...order }: PastOrder): void {
    const { ledger } = this.world;
    const createdAt = this.world.now() - daysAgo * DAY_MS;
    // Named signers skip the checks of `signersFor`. Without them, an earlier request must meet
    // the same limit and permissions as a new one, or the constructor throws.
    const signers = named ?? signersFor(ledger, order.creator, order.charge.companyId, [order.amount]);
    const operation: Operation = {
      ...order,
      number: this.nextNumber(),
      createdAt,
      signatures: signers.map((signer) =>
        waits && signer !== order.creator ? { signer } : { signer, signedAt: createdAt },
      ),
    };
    this.all.push(operation);
    if (waits === 'PENDING') return;
    const state = waits ?? (reason ? 'REJECTED' : 'PROCESSED');
    operation.end = { state, at: createdAt, ...(reason && { reason }) };
    if (state === 'PROCESSED') {
      // Goes straight into the list of movements instead of through `post`, since the balance
      // already includes this amount.
      ledger.movements.push({ ...this.movementOf(operation, createdAt), product: order.charge, cents: -order.charged });
    }
  }

  private nextNumber(): string {
    // The first request gets 5,100,001, padded to "0005100001"; `receipt` turns that into the
    // operation number "7100001".
    return String(5_100_001 + this.all.length).padStart(10, '0');
  }
}

export const operationsOf = keptInWorld((world) => new Operations(world));

/** The app may send a request's number without the zeros on the left. */
export const isNumbered = ({ number }: { readonly number: string }, asked: unknown): boolean =>
  Number(number) === Number(asked);

/** The answer to a new request. */
export const receipt = ({ number, createdAt }: Operation) => ({
  requestNumber: number,
  operationNumber: String(Number(number) + 2_000_000),
  operationDateTime: bankTime(createdAt),
});

/** Transfers abroad have a second number besides that of the request. */
export const abroadNumber = ({ number }: Operation): string => `TE${number}`;
