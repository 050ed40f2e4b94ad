import { kindName } from '../rules/accounts.ts';
import type { Area, Call } from '../rules/call.ts';
import { constancy } from '../rules/constancy.ts';
import { inquire, line, requestNumbered, tracker } from '../rules/history.ts';
import { CURRENCIES, fromCents } from '../rules/money.ts';
import { abroadNumber, type Operation } from '../rules/operations.ts';
import { mailReport } from '../rules/report.ts';
import { refuse } from '../rules/refusal.ts';
import { countryName, REASONS } from '../rules/seed/abroad.ts';
import { arbitrationOf } from '../rules/seed/exchange.ts';
import type { BankAbroad } from '../rules/seed/frequents.ts';

const asked = (call: Call): Operation =>
  requestNumbered(call, call.body<{ transferAbroadNumber: string }>().transferAbroadNumber.replace('TE', ''));

const withNames = (bank: BankAbroad) => ({
  ...bank,
  countryName: countryName(bank.countryCode),
  typeName: bank.type === 'ABA' ? 'ABA' : 'SWIFT',
});

function detail(call: Call) {
  const operation = asked(call);
  const { abroad, charge, charged, commission = 0, amount, exchange, ticket } = operation;
  if (!abroad) throw refuse('Request.unknown', {}, 404);
  const { destination, details } = abroad;
  const company = call.ledger.companies.find(({ id }) => id === charge.companyId);
  const { intermediaryBank } = destination;
  return {
    transferNumber: operation.number,
    transferAbroadNumber: abroadNumber(operation),
    chargeCompany: { ...details.chargeCompany, name: company?.name },
    beneficiary: { ...details.beneficiary, countryName: countryName(details.beneficiary.countryCode) },
    chargeProduct: {
      productTypeName: kindName(charge.type === 'IMPACS'),
      currencyTypeName: charge.currency.description,
      account: charge.identifier,
    },
    destination: {
      iban: destination.iban,
      bank: withNames(destination.bank),
      ...(intermediaryBank && { intermediaryBank: withNames(intermediaryBank) }),
    },
    transaction: {
      amount: fromCents(amount.cents),
      currency: CURRENCIES[amount.currency],
      ticket: ticket ?? '',
      arbitrationRate: arbitrationOf(amount.currency, ticket),
      arbitrationRateCurrency: CURRENCIES.USD,
      exchangeRate: charge.currency.code === 'PEN' && exchange ? exchange.rate / 1000 : 0,
      exchangeRateCurrency: CURRENCIES.PEN,
      amountChargeReference: fromCents(charged + commission),
      referenceCurrency: charge.currency,
    },
    correspondentExpenses: details.correspondentExpenses,
    reason: { ...details.reason, name: REASONS.find(({ code }) => code === details.reason.code)?.name },
    disclaimer: [
      { bulletPoint: '*', description: 'Se aplica el cambio del momento en que el banco ejecuta la operación.' },
      { bulletPoint: '**', description: 'Incluye la comisión por envío de fondos.' },
    ],
  };
}

/** History, details and receipts of transfers abroad. */
export const abroadHistory: Area = {
  'POST /query/api/foreign-transfer/historical/inquiry': (call) =>
    inquire(call, ['TRANSFER_ABROAD']).map((operation) => ({
      ...line(operation),
      transferAbroadNumber: abroadNumber(operation),
    })),
  'POST /query/api/foreign-transfer/historical/detail': detail,
  'POST /query/api/foreign-transfer/historical/tracker': (call) => tracker(call, asked(call)),
  'POST /query/api/foreign-transfer/report': mailReport,
  'POST /query/api/foreign-transfer/report/share/base64': constancy,
};
