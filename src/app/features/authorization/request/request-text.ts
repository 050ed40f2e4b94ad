import type { AuthorizationItem } from '@bank/authorization/authorization';
import { CURRENCY } from '@shared/tables/currency.constants';
import { AUTHORIZATION_REQUEST_TYPE, AUTHORIZATION_TYPES, type AuthorizationType } from '../authorization.constants';

const { TRANSFER_ABROAD } = AUTHORIZATION_REQUEST_TYPE;
const TRANSFERS: readonly (string | undefined)[] = Object.values(AUTHORIZATION_REQUEST_TYPE);

/** The result of a decision may lack what the inbox needs. */
type Request = Partial<AuthorizationItem>;

/** When the bank leaves out the kind of a request, its destination account tells that it is a transfer. */
export const isAbroad = ({ requestType, iban }: Request): boolean =>
  requestType ? requestType === TRANSFER_ABROAD : !!iban;
export const isTransfer = ({ requestType, iban, destinationPAccount }: Request): boolean =>
  requestType ? TRANSFERS.includes(requestType) : !!(iban || destinationPAccount);

/** Who gets the money of a transfer. */
export const recipientOf = (request: Request): string | undefined =>
  isAbroad(request) ? request.beneficiaryName : request.beneficiaryPName;

interface ShownAmount {
  readonly amount?: number;
  readonly symbol?: string;
}

/** Unknown when one of the amounts is. */
function sumOf(amounts: readonly ShownAmount[]): number | undefined {
  const sum = amounts.reduce((total, { amount = NaN }) => total + amount, 0);
  return Number.isNaN(sum) ? undefined : Number(sum.toFixed(2));
}

/**
 * The money that a request names: one amount, or the total of each currency. Where the bank gives no total, as for euros,
 * the single entries are added up. A part that can't be shown has no amount or no symbol.
 */
export function amountsOf(request: Request, type: AuthorizationType['code']): ShownAmount[] {
  const { amounts = [], solesAmount, dollarsAmount } = request;
  const totals = [
    { amount: solesAmount?.amount, symbol: solesAmount?.currency?.symbol || CURRENCY.pen.code },
    { amount: dollarsAmount?.amount, symbol: dollarsAmount?.currency?.symbol || CURRENCY.usd.code },
  ].filter(({ amount }) => amount != null);
  const paid = totals.filter(({ amount }) => amount !== 0);
  const isAdministration = type === AUTHORIZATION_TYPES.administration.code;
  const entries = amounts
    .map(({ amount, currency }) => ({ amount, symbol: currency?.symbol }))
    // The bank also gives changes without money an amount: 0, without a currency.
    .filter(({ amount, symbol }) => !isAdministration || amount || symbol);
  // A transfer always moves money, even if the bank doesn't say how much.
  if (!entries.length && isTransfer(request)) entries.push({ amount: undefined, symbol: undefined });
  if (entries.length === 1) return paid.length ? paid.slice(-1) : entries;
  // Then the totals also contain the entries without a currency.
  if (sumOf(entries) === sumOf(totals)) return paid;
  const others = entries.filter(({ symbol }) => !totals.some((total) => total.symbol === symbol));
  const symbols = new Set(others.map(({ symbol }) => symbol));
  return [
    ...paid,
    ...[...symbols].map((symbol) => ({ symbol, amount: sumOf(others.filter((other) => other.symbol === symbol)) })),
  ];
}

/** Nobody signs money that the screen can't show. What names no money at all can be signed. */
export const isMoneyShown = (request: Request, type: AuthorizationType['code']): boolean =>
  amountsOf(request, type).every(({ amount, symbol }) => amount != null && symbol);

/** What an administrative change is about: a user, or a number of users, signers or combinations of them. */
export function configurationName({ requestType, numberOfConfigurations: count, userName }: Request): string {
  if (!requestType || count == null) return '';
  const written = `${count}`.padStart(2, '0');
  if (requestType === 'JOINT_SIGNATURE') return `${written} ${count === 1 ? 'combinación' : 'combinaciones'}`;
  if (requestType === 'SINGLE_SIGNATURE') return `${written} ${count === 1 ? 'firmante' : 'firmantes'}`;
  return count === 1 ? (userName ?? '') : `${written} usuarios`;
}
