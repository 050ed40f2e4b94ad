import { accountNumbered } from '../rules/accounts.ts';
import { bankTime } from '../rules/bank-time.ts';
import type { Area, Call } from '../rules/call.ts';
import { monthlyFee } from '../rules/credits.ts';
import { fromCents, toCents } from '../rules/money.ts';
import { refuse } from '../rules/refusal.ts';
import { LINE_OFFERS, LINE_OUT_OF_ORDER, LINE_TERMS } from '../rules/seed/credits.ts';
import { keptInWorld } from '../rules/world.ts';

const LEAST_DRAW = 500_000;

interface FeeRequest {
  readonly amount: number | string;
  readonly term: number;
  readonly rate: number;
}

interface Draw {
  /** Number of the account that gets the money, without its hyphen. */
  readonly businessId: string;
  readonly amount: string;
  readonly creditNumber: string;
}

/** Cents drawn here, by credit. */
const drawnOf = keptInWorld(() => new Map<string, number>());

function draw({ world, ledger, person, session, body }: Call) {
  const { businessId, amount, creditNumber } = body<Draw>();
  const [companyId, line] = Object.entries(LINE_OFFERS).find(([, known]) => known.creditNumber === creditNumber) ?? [];
  const product = accountNumbered(ledger, businessId)?.product;
  if (!line || !product || product.companyId !== companyId || !person.companyIds.includes(companyId)) {
    throw refuse('CreditLine.unknown', {}, 404);
  }
  // Nothing else proves who asks: no password, no token, no signature.
  if (!session.hasShownFace) throw refuse('CreditLine.noFace', {}, 403);
  const cents = toCents(amount);
  const drawn = drawnOf(world).get(creditNumber) ?? 0;
  if (!(cents >= LEAST_DRAW) || cents > line.approvedCents - line.usedCents - drawn) throw refuse('Amount.invalid');

  session.hasShownFace = false;
  drawnOf(world).set(creditNumber, drawn + cents);
  const campaignId = String(800_001 + ledger.movements.length);
  ledger.post({
    product,
    cents,
    at: world.now(),
    title: 'Giro de línea revolvente',
    description: `Crédito ${creditNumber}`,
    operationNumber: campaignId,
    channel: 'App Empresas',
  });
  return { campaignId, operationDateTime: bankTime(world.now()) };
}

/** Draws on a line that a company has been granted in advance. */
export const creditLine: Area = {
  'POST /user/api/campaign/validation': ({ world, person, body }) => {
    const { companyID } = body<{ creditRequestDto: { companyID: string } }>().creditRequestDto;
    if (companyID === LINE_OUT_OF_ORDER) throw refuse('CreditLine.unavailable', {}, 503);
    const line = person.companyIds.includes(companyID) && LINE_OFFERS[companyID];
    if (!line) return { campaignActive: false };
    const { approvedCents, creditNumber, companyUniqueCode } = line;
    const usedCents = line.usedCents + (drawnOf(world).get(creditNumber) ?? 0);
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

  'POST /credits-payment-bpe/api/campaign/save': draw,
  'POST /user/api/campaign/send-email': () => null,
};
