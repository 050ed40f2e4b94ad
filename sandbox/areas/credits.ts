import type { Area, Call } from '../bank.ts';
import { CreditView, creditsOf, type Credit } from '../credits.ts';
import { refuse } from '../refusal.ts';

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

/** Credits to look at, and those in soles that can be paid. */
export const credits: Area = {
  'POST /query/api/bpe/inquiry': (call) => ({ details: ofCompany(call).map(({ summary }) => summary) }),
  'POST /query/api/bpe/detail': (call) => {
    const view = asked(call);
    return { ...view.detail, details: view.credit.quotas.map((quota) => view.quota(quota)) };
  },
  'POST /query/api/bpe/detail/quota': askedQuota,
  'POST /query/api/report/bpe/detail/quota/email': () => null,

  // Payments are taken at any hour here, but for one person who shows what a closed bank says.
  'POST /credits-payment-bpe/api/credits/validate-schedules-dates': ({ person }) => {
    if (person.signIn.number === 'CN000001') throw refuse('credit.payment.schedule.invalid');
    return { ok: true };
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
  'POST /credits-payment-bpe/api/credits/credit-number/validate': (call) => ({ creditValid: !asked(call).isInProcess }),
  'POST /credits-payment-bpe/api/conditions/accept': () => null,
};
