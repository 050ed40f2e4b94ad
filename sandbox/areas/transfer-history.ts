/*
 * Answers questions about operations that were entered before: the list of them, one operation's
 * detail, its tracker, a mailed report and the shareable receipts. The area maps each path to a
 * function that takes the Call. Detail and tracker find their operation with requestNumbered,
 * using the authorizationId from the body. The detail then joins the stored order with ledger data
 * through companyOf and destinationOf. Amounts are held in cents and go through fromCents on the
 * way out.
 */
import { accountNumbered, kindName } from '../rules/accounts.ts';
import { arrivalOf } from '../rules/arrival.ts';
import type { Area, Call } from '../rules/call.ts';
import { constancy } from '../rules/constancy.ts';
import { convert } from '../rules/exchange.ts';
import { inquire, line, requestNumbered, tracker } from '../rules/history.ts';
import { CURRENCIES, fromCents } from '../rules/money.ts';
import type { Operation } from '../rules/operations.ts';
import type { Kind } from '../rules/order.ts';
import type { Company, Product } from '../rules/records.ts';
import { mailReport } from '../rules/report.ts';
import { BANKS } from '../rules/seed/recipients.ts';

const companyOf = ({ ledger }: Call, { companyId }: Product): Company | undefined =>
  ledger.companies.find(({ id }) => id === companyId);

/**
 * Describes the receiving side from what is known about it. An account found in the ledger gives
 * its own name, document and currency. Otherwise the stored recipient is used, the first three
 * characters of the number pick the bank, and the currency is the one the amount was typed in.
 */
function destinationOf({ ledger }: Call, { credit, recipient, amount, exchange }: Operation) {
  const number = credit?.product.identifier ?? recipient?.account ?? '';
  const here = accountNumbered(ledger, number);
  // Cents recorded at credit time win. Without them the typed amount is converted, but only for an
  // account in the ledger on an order with an exchange. An amount for another bank stays as typed,
  // because it arrives in that currency.
  const arrived =
    credit?.cents ??
    (here && exchange ? convert(amount, here.currency === 'PEN' ? 'PEN' : 'USD', exchange.rate) : amount).cents;
  const sums = { referentialAmount: fromCents(arrived), totalDestinationAmount: fromCents(arrived) };
  if (!here) {
    return {
      beneficiary: { name: recipient?.name ?? '0', documentNumber: recipient?.document || '0' },
      productName: BANKS[number.slice(0, 3)]?.longDisplay ?? '',
      account: number,
      currency: CURRENCIES[amount.currency],
      ...sums,
    };
  }
  return {
    beneficiary: { name: here.name, documentNumber: here.document },
    productName: kindName(here.productCode === 'CURRENT'),
    account: here.number,
    currency: CURRENCIES[here.currency],
    ...sums,
  };
}

function domesticDetail(call: Call) {
  const operation = requestNumbered(call, call.body<{ authorizationId: number }>().authorizationId);
  // Orders without a fee have no commission, and the default 0 keeps the sums below from becoming
  // NaN. Rates are whole thousandths, so 3712 is shown as 3.712. The used rate appears only once
  // the operation has ended as PROCESSED.
  const { charge, charged, commission = 0, amount, exchange, end } = operation;
  return {
    requestNumber: operation.number,
    description: operation.description ?? '',
    chargeProduct: {
      idProduct: charge.id,
      companyName: companyOf(call, charge)?.name,
      productName: kindName(charge.type === 'IMPACS'),
      account: charge.identifier,
      currency: charge.currency,
      referentialAmount: fromCents(charged + commission),
      totalChargeAmount: fromCents(charged + commission),
    },
    chargeAccount: { alias: charge.alias },
    destinationProduct: destinationOf(call, operation),
    transaction: {
      amount: fromCents(amount.cents),
      currency: CURRENCIES[amount.currency],
      ticket: operation.ticket,
      commissionExpected: fromCents(commission),
      commissionUsed: fromCents(commission),
      deferredDate: arrivalOf(operation),
      ...(exchange && {
        exchangeRate: {
          type: exchange.side.toUpperCase(),
          expected: (exchange.expected ?? exchange.rate) / 1000,
          ...(end?.state === 'PROCESSED' && { used: exchange.rate / 1000 }),
        },
      }),
      ...operation.details,
    },
  };
}

const OWN: readonly Kind[] = ['TRANSFER_OWN', 'MONEY_EXCHANGE'];
/**
 * TRANSFER_ABROAD is in neither list, so the inquiry below does not ask for it.
 */
const THIRD: readonly Kind[] = ['TRANSFER_THIRD', 'TRANSFER_CCE_NEW', 'TRANSFER_BCR'];

/** History, details and receipts of domestic transfers. Service payments use the same tracker. */
export const transferHistory: Area = {
  'POST /query/api/transfer/historical/inquiry': (call) => {
    // Any other transactionType, even a missing one, selects the THIRD list.
    const isOwn = call.body<{ transactionType: string }>().transactionType === 'TRANSFER_OWN';
    return { historicalTransferResponse: inquire(call, isOwn ? OWN : THIRD).map(line) };
  },
  'POST /query/api/transfer/historical/detail': domesticDetail,
  'POST /query/api/transfer/historical/tracker': (call) =>
    tracker(call, requestNumbered(call, call.body<{ authorizationId: number }>().authorizationId)),
  'POST /query/api/transfer/report': mailReport,
  'POST /query/api/constancy/share/base64': constancy,
  'POST /query/api/constancy/money-exchange/share/base64': constancy,
};
