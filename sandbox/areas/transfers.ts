/*
 * Answers what must be known before a transfer is sent: who the beneficiary is, which ways are
 * open and at what fee, who has to sign, and whether the same transfer was made a short while ago.
 * It also lists, loads and deletes frequent operations, and that deletion is the one change made
 * here. Handlers read the body, turn amounts into cents with money, and throw a refusal when a
 * bank or account is unknown. Fees come from the same clearingFee that the save requests use, so
 * the user is shown what will be charged.
 */
import { accountNumbered, digits } from '../rules/accounts.ts';
import type { Area, Call } from '../rules/call.ts';
import { dropFrequent, frequentOf, frequentsOf } from '../rules/frequents.ts';
import { CURRENCIES, fromCents, toCents, type CurrencyCode, type Money } from '../rules/money.ts';
import { operationsOf, ownProduct, signersFor } from '../rules/operations.ts';
import { refuse } from '../rules/refusal.ts';
import { COUNTRIES, REASONS } from '../rules/seed/abroad.ts';
import { BANKS, CCI_REFUSALS, holderOf } from '../rules/seed/recipients.ts';
import { aboveClearingLimit, bcrFee, clearingFee } from '../rules/transfer-fees.ts';

/** A transfer counts as a repeat when the same amount went to the same account within this time. */
const REPEAT_WITHIN_MS = 3 * 3_600_000;
const DOCUMENT_CODES = { DNI: 1, RUC: 2, CE: 3, PASSPORT: 5 } as const;

interface Amount {
  readonly amount: string | number;
  readonly currency: CurrencyCode;
}

interface Transfer {
  readonly chargeProduct: { readonly idProduct: string };
  readonly destination: { readonly idProduct?: string; readonly accountNumber?: string; readonly cci?: string };
  readonly transaction: Amount;
}

interface OtherBank {
  readonly cci: string;
  readonly amount: string | number;
  readonly currencyCode: CurrencyCode;
  readonly productChargeId: string;
  readonly operationType: 'O' | 'B';
}

const money = ({ amount, currency }: Amount): Money => ({ cents: toCents(amount), currency });

/**
 * The first three digits of the number name the bank. They are cut from the text as it was sent,
 * so it must begin with them. An unknown bank is refused here, and callers can use the result
 * without a check.
 */
function bankOf(cci: string) {
  const bank = BANKS[cci.slice(0, 3)];
  if (!bank) throw refuse('Bank.unknown', {}, 404);
  return bank;
}

const isDuplicate = ({ world, body }: Call) => {
  const { chargeProduct, destination, transaction } = body<Transfer>();
  const asked = money(transaction);
  // An own transfer is recognised by the id of its target product, any other by the digits of the
  // account. Both sides go through digits, so different spacing does not hide a repeat.
  const target = destination.idProduct ?? digits(destination.accountNumber ?? destination.cci);
  const operations = operationsOf(world);
  // All conditions must hold for one and the same operation. After USD 100.00 from a soles
  // account, a request for USD 100.00 is a repeat, and so is one for the soles that were charged,
  // but PEN 100.00 is not. The age limit is strict: at exactly three hours an operation no longer
  // counts. A rejected one never does, since its money was not sent and the user may try again.
  const duplicate = operations.all.some(
    (known) =>
      known.charge.id === chargeProduct.idProduct &&
      [known.credit?.product.id, digits(known.recipient?.account)].includes(target) &&
      // With an exchange, the request may contain the typed or the charged amount.
      [known.amount, { cents: known.charged, currency: known.charge.currency.code }].some(
        ({ cents, currency }) => cents === asked.cents && currency === asked.currency,
      ) &&
      known.createdAt > world.now() - REPEAT_WITHIN_MS &&
      operations.state(known) !== 'REJECTED',
  );
  return { duplicate };
};

interface Combination {
  readonly amounts: readonly Amount[];
  readonly idChargeProduct?: string;
  readonly companyID?: string;
  readonly companyIDSelected?: string;
}

function signers(call: Call) {
  const { amounts, idChargeProduct, companyID, companyIDSelected } = call.body<Combination>();
  // A charge account decides the company, whatever ids the body holds besides. Without one, the
  // selected company goes before the general companyID.
  const companyId = idChargeProduct ? ownProduct(call, idChargeProduct).companyId : (companyIDSelected ?? companyID);
  return signersFor(call.ledger, call.person, companyId ?? '', amounts.map(money));
}

/**
 * Uses the same signers as the combinations request, so the yes or no here always fits the list of
 * names shown there.
 */
const isSingle = (call: Call) => ({ ok: signers(call).length === 1 });

/**
 * With an empty reason both texts are empty. The caller can therefore build the message for an
 * open way and a closed one alike.
 */
const closed = (name: string, why = '') => ({
  header: why && `Lo sentimos, no puedes utilizar CCE ${name}`,
  body: why,
});

function commissions(call: Call) {
  const { cci, amount, currencyCode, productChargeId } = call.body<OtherBank>();
  const bank = bankOf(cci);
  const typed = money({ amount, currency: currencyCode });
  const currency = { currencyCode, currencySymbol: CURRENCIES[currencyCode].symbol };
  // Holds the reason why the way is closed, or an empty value when it is open; the flags and the
  // messages are both made from it. A bank that does not take part is named as the reason before
  // the amount is looked at.
  const notImmediate = bank.immediate
    ? aboveClearingLimit(typed, true)
    : 'El banco de destino no recibe transferencias inmediatas';
  const notDeferred = bank.cce
    ? aboveClearingLimit(typed, false)
    : 'El banco de destino no recibe transferencias diferidas';
  // Both fees are worked out even if a way is closed. A reader of the answer must look at the
  // immediate and deferred flags before using them.
  const immediate = clearingFee(typed, true);
  const deferred = clearingFee(typed, false);
  return {
    commissionCce: {
      immediate: !notImmediate,
      deferred: !notDeferred,
      amount: fromCents(deferred.total),
      commissionTotalImmediate: fromCents(immediate.total),
      commissionTotalDeferred: fromCents(deferred.total),
      commissionQnoImmediate: fromCents(immediate.own),
      commissionQnoDeferred: fromCents(deferred.own),
      commissionCceImmediate: fromCents(immediate.clearingHouse),
      commissionCceDeferred: fromCents(deferred.clearingHouse),
      ...currency,
      messageImmediate: closed('inmediata', notImmediate),
      messageDeferred: closed('diferida', notDeferred),
    },
    commissionCcei: { amount: fromCents(immediate.total), ...currency },
    commissionBcr: { ...bcrFee(bank.bcr, typed, ownProduct(call, productChargeId).currency.code), ...currency },
  };
}

/** Asks the other bank for the holder of the account, before any money is sent. */
function beneficiary({ body }: Call) {
  const { cci, operationType, amount, currencyCode } = body<OtherBank>();
  // The last two digits of the number can stand for a refusal. For other endings the empty list
  // leaves refusal undefined and the request goes on.
  const [refusal, message] = CCI_REFUSALS[cci.slice(-2)] ?? [];
  if (refusal) throw refuse(refusal, { shortMessage: 'No pudimos validar la cuenta', message });
  const { name, documentType, document } = holderOf(cci);
  // Here 'O' means immediate and anything else deferred, whereas the save request tests for 'B'.
  // The two agree as long as one of these two letters is sent.
  const fee = clearingFee(money({ amount, currency: currencyCode }), operationType === 'O');
  // The operation number is the type followed by the last eight digits: 'O' with
  // 00219300111122233344 gives O22233344. It is the same on each request for that account, so it
  // does not identify a single transfer.
  return {
    operationNumber: `${operationType}${cci.slice(-8)}`,
    movementType: operationType,
    beneficiaryBankName: bankOf(cci).longDisplay,
    beneficiaryName: name,
    beneficiaryDocumentType: DOCUMENT_CODES[documentType],
    beneficiaryDocumentTypeWord: documentType,
    beneficiaryDocumentNumber: document,
    amountCommissionCCE: fromCents(fee.clearingHouse),
    amountCommissionQNO: fromCents(fee.own),
    amountCommissionTotal: fromCents(fee.total),
  };
}

/**
 * The id alone names the entry, so the three delete paths can share this function.
 */
const drop = ({ world, person, param }: Call) => dropFrequent(world, person, param('idFrequent'));

/** Requests that a transfer needs before it is sent. */
export const transfers: Area = {
  'POST /transfer/api/transfer/third/frequent-operations': ({ world, person }) => frequentsOf(world, person, 'third'),
  'POST /transfer/api/transfer/own/frequent-operations': ({ world, person }) => frequentsOf(world, person, 'own'),
  'POST /transfer/api/transfer/abroad/frequent-operations': ({ world, person }) => frequentsOf(world, person, 'abroad'),
  'POST /transfer/api/transfer/third/frequent-operation/{idFrequent}/delete': drop,
  'POST /transfer/api/transfer/own/frequent-operation/{idFrequent}/delete': drop,
  'POST /transfer/api/transfer/abroad/frequent-operation/{idFrequent}/delete': drop,
  'POST /transfer/api/transfer/abroad/{idFrequent}': ({ world, person, param }) => {
    const frequent = frequentOf(world, person, param('idFrequent'));
    // The lookup takes any kind of frequent operation, but only one of kind abroad has the saved
    // form that is read next. An unknown id gives undefined here and gets the same refusal.
    if (frequent?.kind !== 'abroad') throw refuse('Frequent.unknown', {}, 404);
    const { destination, details } = frequent.save;
    // The company is taken from the stored charge account and written over the one in the saved
    // details, so the two cannot disagree in the filled form.
    const { id, companyId } = frequent.charge;
    return {
      chargeProductID: id,
      destination,
      details: { ...details, chargeCompany: { ...details.chargeCompany, companyID: companyId } },
    };
  },

  'POST /transfer/api/transfer/abroad/reasons': () => REASONS,
  'POST /transfer/api/transfer/abroad/countries': () => COUNTRIES,
  'POST /transfer/api/transfer/abroad/currencies': () => [CURRENCIES.USD, CURRENCIES.EUR, CURRENCIES.GBP],

  'POST /transfer/api/product/account-beneficiary': ({ ledger, body }) => {
    const account = accountNumbered(ledger, body<{ accountNumber: string }>().accountNumber);
    // Same refusal as when the transfer is saved, so a wrong number is reported alike in both
    // steps.
    if (!account) throw refuse('Beneficiary.0153');
    const { name, documentType, document, currency, productCode } = account;
    return {
      beneficiaryName: name,
      currencyCode: currency,
      subProductCode: productCode,
      documentType,
      documentNumber: document,
    };
  },
  'POST /transfer/api/transfer/bank': ({ body }) => bankOf(body<{ cci: string }>().cci),
  'POST /transfer/api/transfer/newCommission': commissions,
  'POST /transfer/api/transfer/beneficiary': beneficiary,

  'POST /transfer/api/transfer/third/duplicate': isDuplicate,
  'POST /transfer/api/transfer/own/duplicate': isDuplicate,
  'POST /transfer/api/transfer/bcr/duplicate': isDuplicate,
  'POST /transfer/api/transfer/cce/duplicate': isDuplicate,

  'POST /authorization/api/combinations': (call) => [
    { idCombination: '', signatures: signers(call).map(({ profile }) => ({ signer: profile.fullName })) },
  ],
  'POST /authorization/api/combinations/check-single-signature-money-exchange': isSingle,
  'POST /authorization/api/combinations/check-single-signature-third': isSingle,
};
