import { approve } from '../rules/approval.ts';
import { bankTime } from '../rules/bank-time.ts';
import type { Area, Call } from '../rules/call.ts';
import { constancy } from '../rules/constancy.ts';
import { companyRate, convert } from '../rules/exchange.ts';
import { inquire, line, requestNumbered, tracker } from '../rules/history.ts';
import { CURRENCIES, fromCents, toCents } from '../rules/money.ts';
import { expiresAt, operationsOf, ownProduct, receipt } from '../rules/operations.ts';
import { refuse } from '../rules/refusal.ts';
import type { World } from '../rules/world.ts';

/** SUNAT's payment numbers: one is unknown, one has expired, two are already paid. */
const REFUSED = ['1521', '1522', '1523', '1524'];

interface Save {
  readonly chargeProduct: { readonly idProduct: string };
  readonly details: { readonly codeNPS: string; readonly description?: string; readonly businessName: string };
  readonly transaction: { readonly amount: unknown };
}

/** A number can be used only once, also while its payment waits for a signature. */
const isTaken = (world: World, nps: string): boolean =>
  operationsOf(world).all.some(
    (operation) =>
      operation.details?.['codeDebtor'] === nps &&
      (operation.end ? operation.end.state === 'PROCESSED' : world.now() < expiresAt(operation)),
  );

/** The last four digits of a number are its amount in soles. */
function owed({ world }: Call, nps: string): number {
  const digits = nps.slice(-4);
  if (REFUSED.includes(digits)) throw refuse(`sunat.api.${digits}`);
  if (isTaken(world, nps)) throw refuse('sunat.api.1523');
  return (Number(digits) || 1_000) * 100;
}

function save(call: Call) {
  approve(call, 'password and token');
  const { chargeProduct, details, transaction } = call.body<Save>();
  const { codeNPS, description, businessName } = details;
  const charge = ownProduct(call, chargeProduct.idProduct);
  const cents = owed(call, codeNPS);
  if (toCents(transaction.amount) !== cents) throw refuse('Amount.invalid');
  const isExchange = charge.currency.code !== 'PEN';
  const rate = isExchange ? companyRate(call.world, charge.companyId).purchase : 1_000;
  const operation = operationsOf(call.world).enter(call.person, {
    kind: 'EXTERNAL_PAYMENT_SUNAT',
    charge,
    amount: { cents, currency: 'PEN' },
    charged: convert({ cents, currency: 'PEN' }, isExchange ? 'USD' : 'PEN', rate).cents,
    description,
    exchange: isExchange ? { side: 'purchase', rate } : undefined,
    details: { codeDebtor: codeNPS, companyName: businessName },
  });
  return receipt(operation);
}

const asked = (call: Call) => requestNumbered(call, call.body<{ requestNumber: number }>().requestNumber);

/** Taxes that are paid to SUNAT with a number from its web page. */
export const taxes: Area = {
  'POST /external-payment/api/sunat/amount': (call) => {
    const cents = owed(call, call.body<{ paymentId: string }>().paymentId);
    const [company] = call.ledger.companiesOf(call.person);
    return {
      amount: fromCents(cents),
      currency: 'PEN',
      companyName: company?.name,
      identityDocument: { documentType: 'RUC', numberDocument: company?.documentNumber },
    };
  },
  'POST /external-payment/api/sunat/authorization/save': save,

  'POST /query/api/sunat/historical/inquiry': (call) => ({
    externalPayments: inquire(call, ['EXTERNAL_PAYMENT_SUNAT']).map(line),
  }),
  'POST /query/api/sunat/historical/detail': (call) => {
    const operation = asked(call);
    const { charge, amount, details, description, number, createdAt } = operation;
    return {
      ...details,
      orderNumber: receipt(operation).operationNumber,
      chargeAccount: {
        typeAccount: charge.description,
        currencyName: charge.currency.description,
        accountNumber: charge.identifier,
        productChargeId: charge.id,
      },
      transactionAmount: { amount: fromCents(amount.cents), currency: CURRENCIES[amount.currency] },
      requestNumber: number,
      requestDate: bankTime(createdAt),
      description: description ?? '',
    };
  },
  'POST /query/api/sunat/historical/tracker': (call) => tracker(call, asked(call)),
  'POST /query/api/sunat/constancy/share/base64': constancy,
};
