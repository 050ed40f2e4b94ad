import { bankDay, bankTime } from './bank-time.ts';
import type { Call } from './call.ts';
import { CURRENCIES, fromCents } from './money.ts';
import { isNumbered, operationsOf, STATES, type Operation, type State } from './operations.ts';
import { type Kind } from './order.ts';
import { refuse } from './refusal.ts';

const NOT_AUTHORIZED: readonly State[] = ['PENDING_OF_SIGNATURES', 'LOCKED', 'CANCELED', 'EXPIRED'];

interface Inquiry {
  readonly startDate: string;
  readonly endDate: string;
  readonly status?: State | 'ALL';
  readonly searchType?: 'AUTHORIZED' | 'UNAUTHORIZED';
  readonly page?: number;
  readonly limitPage?: number;
  readonly productChargeId?: string;
  readonly companyID?: string;
}

/** Requests of an account or company that match a history's filter, newest first. */
export function inquire(call: Call, kinds: readonly Kind[]): Operation[] {
  const { startDate, endDate, status, searchType, page = 1, limitPage = 100, ...whose } = call.body<Inquiry>();
  const operations = operationsOf(call.world);
  const isWanted = (state: State): boolean => {
    if (searchType && NOT_AUTHORIZED.includes(state) !== (searchType === 'UNAUTHORIZED')) return false;
    return !status || status === 'ALL' || state === status || (status === 'ON_PROCESS' && state === 'TO_PROCESS');
  };
  return operations.all
    .filter(({ kind, charge, createdAt }) => {
      const day = bankDay(createdAt);
      const isAsked = whose.productChargeId
        ? charge.id === whose.productChargeId
        : charge.companyId === whose.companyID;
      return (
        isAsked &&
        kinds.includes(kind) &&
        call.person.companyIds.includes(charge.companyId) &&
        day >= startDate &&
        day <= endDate
      );
    })
    .filter((operation) => isWanted(operations.state(operation)))
    .sort((a, b) => b.createdAt - a.createdAt || b.number.localeCompare(a.number))
    .slice((page - 1) * limitPage, page * limitPage);
}

/** One request of the signed-in person's companies. */
export function requestNumbered({ world, person }: Call, number: unknown): Operation {
  const found = operationsOf(world).all.find(
    (operation) => isNumbered(operation, number) && person.companyIds.includes(operation.charge.companyId),
  );
  if (!found) throw refuse('Request.unknown', {}, 404);
  return found;
}

/** Who entered a request, who has signed it, and its result. */
export function tracker({ world }: Call, operation: Operation) {
  const { creator, createdAt, signatures, end, outcome } = operation;
  return {
    step1: { operator: creator.profile.fullName, createdDate: bankTime(createdAt) },
    ...(outcome !== 'UNTOLD' && {
      step3: { status: STATES[operationsOf(world).state(operation)], reason: end?.reason ?? '' },
    }),
    signatures: signatures.map(({ signer, signedAt }) => ({
      signer: signer.profile.fullName,
      status: signedAt === undefined ? 'PENDING' : 'SIGNED',
      date: signedAt === undefined ? null : bankTime(signedAt),
    })),
  };
}

/** An entry of a history. */
export const line = ({ number, createdAt, amount }: Operation) => ({
  requestNumber: number,
  requestDate: bankTime(createdAt),
  amount: fromCents(amount.cents),
  currency: CURRENCIES[amount.currency],
});
