import type { AuthorizationItem } from '@bank/authorization/authorization';
import { CURRENCY } from '@shared/tables/currency.constants';
import { AUTHORIZATION_REQUEST_TYPE } from '../authorization.constants';

const TRANSFERS: readonly (string | undefined)[] = Object.values(AUTHORIZATION_REQUEST_TYPE);

export const isTransfer = (requestType: string | undefined): boolean => TRANSFERS.includes(requestType);

/** Who gets the money of a transfer. */
export const recipientOf = ({ requestType, beneficiaryName, beneficiaryPName }: AuthorizationItem) =>
  requestType === AUTHORIZATION_REQUEST_TYPE.TRANSFER_ABROAD ? beneficiaryName : beneficiaryPName;

interface ShownAmount {
  readonly amount?: number;
  readonly symbol?: string;
}

/** The amounts of an operation: one, or one for each currency. The entries tell what a missing total would hide. */
export function amountsOf({ amounts = [], solesAmount, dollarsAmount }: AuthorizationItem): ShownAmount[] {
  const soles = { amount: solesAmount?.amount ?? 0, symbol: solesAmount?.currency?.symbol ?? CURRENCY.pen.code };
  const dollars = { amount: dollarsAmount?.amount ?? 0, symbol: dollarsAmount?.currency?.symbol ?? CURRENCY.usd.code };
  const totals = [soles, dollars].filter(({ amount }) => amount !== 0);
  const entries = amounts.map(({ amount, currency }) => ({ amount, symbol: currency?.symbol }));
  if (amounts.length === 1) return totals.length ? totals.slice(-1) : entries;
  const hasTotals = solesAmount?.amount != null && dollarsAmount?.amount != null;
  return hasTotals || !amounts.length ? totals : entries;
}

/** Nobody should sign a payment without seeing its amount. */
export const hasAmount = (request: AuthorizationItem): boolean => amountsOf(request).some(({ amount }) => amount);

/** What an administrative change is about: a user, or a number of users, signers or combinations of them. */
export function configurationName({ requestType, numberOfConfigurations, userName }: AuthorizationItem): string {
  const count = numberOfConfigurations ?? 0;
  const written = `${count}`.padStart(2, '0');
  if (requestType === 'JOINT_SIGNATURE') return `${written} ${count === 1 ? 'combinación' : 'combinaciones'}`;
  if (requestType === 'SINGLE_SIGNATURE') return `${written} ${count === 1 ? 'firmante' : 'firmantes'}`;
  return count === 1 ? (userName ?? '') : `${written} usuarios`;
}
