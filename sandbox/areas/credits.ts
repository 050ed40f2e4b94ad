import { approve } from '../rules/approval.ts';
import type { Area, Call } from '../rules/call.ts';
import { constancy } from '../rules/constancy.ts';
import { CreditView, creditsOf, type Credit } from '../rules/credits.ts';
import { requireAddress } from '../rules/e-mail.ts';
import { toCents, total } from '../rules/money.ts';
import { operationsOf, ownProduct, receipt, type Operation } from '../rules/operations.ts';
import { refuse } from '../rules/refusal.ts';
import { keptInWorld } from '../rules/world.ts';

/** Requests about a credit that the user can agree to. */
const PROCESSES: readonly unknown[] = ['BPE-CCP', 'BPE-ACP'];

/** The newest payment of each credit, by the credit's number. */
const lastPaymentOf = keptInWorld(() => new Map<string, Operation>());

interface Asked {
  readonly companyID: string;
  readonly creditNumber: string;
  readonly quotaNumber: number;
}

function views({ world, person }: Call, isWanted: (credit: Credit) => boolean): CreditView[] {
  return creditsOf(world)
    .filter((credit) => person.companyIds.includes(credit.companyId) && isWanted(credit))
    .map((credit) => new CreditView(credit, world));
}

function ofCompany(call: Call): CreditView[] {
  const { companyID } = call.body<Asked>();
  return views(call, ({ companyId }) => companyId === companyID);
}

function asked(call: Call): CreditView {
  const { creditNumber } = call.body<Asked>();
  const [view] = views(call, ({ number }) => number === creditNumber);
  if (!view) throw refuse('Credit.unknown', {}, 404);
  return view;
}

function askedQuota(call: Call) {
  const view = asked(call);
  const quota = view.credit.quotas.find(({ number }) => number === Number(call.body<Asked>().quotaNumber));
  if (!quota) throw refuse('Credit.unknownQuota', {}, 404);
  return view.quotaDetail(quota);
}

/** A credit accepts no payment while the last one waits for a signature or is not processed yet. */
function isInProcess({ world }: Call, { credit, isInProcess: isProcessing }: CreditView): boolean {
  const last = lastPaymentOf(world).get(credit.number);
  return isProcessing || (last !== undefined && operationsOf(world).state(last) === 'PENDING_OF_SIGNATURES');
}

function sendQuota(call: Call) {
  askedQuota(call);
  requireAddress(call);
  return null;
}

function accept({ person, body }: Call) {
  const { process, companyId } = body<{ process: string; companyId: string }>();
  if (!PROCESSES.includes(process) || !person.companyIds.includes(companyId))
    throw refuse('Conditions.unknown', {}, 404);
  return null;
}

const NO_MONEY = {
  shortMessage: 'Saldo insuficiente',
  message: 'La cuenta de cargo no tiene saldo suficiente. Elige otra cuenta.',
};

interface Save {
  readonly chargeProduct: { readonly idProduct: string };
  readonly detailQuotas: readonly { readonly quotaNumber: number }[];
  readonly details: { readonly creditNumber: string };
  readonly transaction: { readonly amount: unknown };
}

function save(call: Call) {
  approve(call, 'password');
  const { chargeProduct, detailQuotas, details, transaction } = call.body<Save>();
  const [view] = views(call, ({ number }) => number === details.creditNumber);
  const charge = ownProduct(call, chargeProduct.idProduct);
  if (!view || view.credit.currency !== charge.currency.code) throw refuse('Credit.unknown', {}, 404);
  const quotas = view.payable.slice(0, detailQuotas.length);
  const cents = total(quotas, (quota) => view.due(quota));
  // Quotas must be paid from the oldest on, without a gap, at today's amount.
  const isRight = quotas.every(({ number }, index) => number === detailQuotas[index]?.quotaNumber);
  if (!isRight || quotas.length < detailQuotas.length || toCents(transaction.amount) !== cents) {
    throw refuse('Credit.otherAmount');
  }
  if (isInProcess(call, view)) throw refuse('Credit.inProcess');
  if ((charge.cents ?? 0) < cents) throw refuse('Credit.noMoney', NO_MONEY);
  const operation = operationsOf(call.world).enter(call.person, {
    kind: 'CREDIT_PAYMENT',
    charge,
    amount: { cents, currency: 'PEN' },
    charged: cents,
    description: `Crédito ${view.credit.number}`,
    whenDone: () => new CreditView(view.credit, call.world).pay(quotas),
  });
  lastPaymentOf(call.world).set(view.credit.number, operation);
  return receipt(operation);
}

/** Credits to look at, and credits in soles to pay. */
export const credits: Area = {
  'POST /query/api/bpe/inquiry': (call) => ({ details: ofCompany(call).map(({ summary }) => summary) }),
  'POST /query/api/bpe/detail': (call) => {
    const view = asked(call);
    return { ...view.detail, details: view.credit.quotas.map((quota) => view.quota(quota)) };
  },
  'POST /query/api/bpe/detail/quota': askedQuota,
  'POST /query/api/report/bpe/detail/quota/email': sendQuota,

  // Open at any time, unless a test closes them. For one person it is always refused.
  'POST /credits-payment-bpe/api/credits/validate-schedules-dates': ({ world, person }) => {
    if (person.signIn.number === 'CN000001') throw refuse('credit.payment.schedule.invalid');
    return { ok: world.creditHours };
  },
  'POST /credits-payment-bpe/api/credits/inquiry': (call) => ({
    details: ofCompany(call)
      .filter(({ credit }) => credit.currency === 'PEN')
      .map(({ summary }) => summary),
  }),
  'POST /credits-payment-bpe/api/credits/detail': (call) => {
    const view = asked(call);
    return { ...view.detail, details: view.payable.map((quota) => view.quota(quota)) };
  },
  'POST /credits-payment-bpe/api/credits/detail/quota': askedQuota,
  'POST /credits-payment-bpe/api/credits/credit-number/validate': (call) => ({
    creditValid: !isInProcess(call, asked(call)),
  }),
  'POST /credits-payment-bpe/api/credits-payment/authorization/save': save,
  'POST /credits-payment-bpe/api/credits/share/base64': constancy,
  'POST /credits-payment-bpe/api/conditions/accept': accept,
};
