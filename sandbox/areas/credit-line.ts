import type { Area } from '../bank.ts';
import { monthlyFee } from '../credits.ts';
import { fromCents, toCents } from '../money.ts';
import { refuse } from '../refusal.ts';
import { LINE_OFFERS, LINE_OUT_OF_ORDER, LINE_TERMS } from '../seed/credits.ts';

interface FeeRequest {
  readonly amount: number | string;
  readonly term: number;
  readonly rate: number;
}

/** Draws on a line that a company has been granted in advance. */
export const creditLine: Area = {
  'POST /user/api/campaign/validation': ({ person, body }) => {
    const { companyID } = body<{ creditRequestDto: { companyID: string } }>().creditRequestDto;
    if (companyID === LINE_OUT_OF_ORDER) throw refuse('CreditLine.unavailable', {}, 503);
    const line = person.companyIds.includes(companyID) && LINE_OFFERS[companyID];
    if (!line) return { campaignActive: false };
    const { approvedCents, usedCents, creditNumber, companyUniqueCode } = line;
    return {
      campaignActive: true,
      aprovedAmount: fromCents(approvedCents),
      amountAvailable: fromCents(approvedCents - usedCents),
      usedLine: fromCents(usedCents),
      creditNumber,
      companyUniqueCode,
      ...LINE_TERMS,
    };
  },

  'POST /credits-payment-bpe/api/campaign/calculate-fee': ({ body }) => {
    const { amount, rate, term } = body<FeeRequest>();
    return { currentAmount: fromCents(monthlyFee(toCents(amount), rate, term)) };
  },

  'POST /user/api/campaign/send-email': () => null,
};
