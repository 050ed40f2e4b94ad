import { accountNumbered } from '../rules/accounts.ts';
import { bankTime } from '../rules/bank-time.ts';
import type { Area, Call } from '../rules/call.ts';
import { monthlyFee } from '../rules/credits.ts';
import { requireAddress } from '../rules/e-mail.ts';
import { fromCents, toCents, total } from '../rules/money.ts';
import { refuse } from '../rules/refusal.ts';
import { LINE_OFFERS, LINE_OUT_OF_ORDER, LINE_TERMS } from '../rules/seed/credits.ts';
import { keptInWorld, type World } from '../rules/world.ts';

const MIN_DRAW_CENTS = 500_000;

interface FeeRequest {
  readonly amount: number | string;
  readonly term: number;
  readonly rate: number;
}

interface DrawRequest {
  /** Number of the account that receives the money, without its hyphen. */
  readonly businessId: string;
  readonly amount: string;
  readonly creditNumber: string;
  readonly companyId: string;
  readonly servicePointID: string;
  readonly userID: number;
}

interface Draw {
  readonly campaignId: string;
  readonly creditNumber: string;
  readonly cents: number;
}

const drawsOf = keptInWorld((): Draw[] => []);

const drawnCents = (world: World, creditNumber: string): number =>
  total(
    drawsOf(world).filter((draw) => draw.creditNumber === creditNumber),
    ({ cents }) => cents,
  );

function draw({ world, ledger, person, session, body }: Call) {
  const { businessId, amount, creditNumber, companyId: companyCode, servicePointID, userID } = body<DrawRequest>();
  const [companyId, line] = Object.entries(LINE_OFFERS).find(([, known]) => known.creditNumber === creditNumber) ?? [];
  const product = accountNumbered(ledger, businessId)?.product;
  if (!line || !product || product.companyId !== companyId || !person.companyIds.includes(companyId)) {
    throw refuse('CreditLine.unknown', {}, 404);
  }
  const isAsOffered = companyCode === line.companyUniqueCode && servicePointID === LINE_TERMS.servicePointId;
  if (!isAsOffered || userID !== Number(person.profile.id)) throw refuse('CreditLine.otherOffer');
  // The face check is the only proof of identity here: there is no password, token or signature.
  if (!session.hasShownFace) throw refuse('CreditLine.noFace', {}, 403);
  const cents = toCents(amount);
  const left = line.approvedCents - line.usedCents - drawnCents(world, creditNumber);
  if (!(cents >= MIN_DRAW_CENTS) || cents > left) throw refuse('Amount.invalid');

  session.hasShownFace = false;
  const campaignId = String(800_001 + ledger.movements.length);
  drawsOf(world).push({ campaignId, creditNumber, cents });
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

function sendDraw(call: Call) {
  const { numberRequestId, creditNumber } = call.body<{ numberRequestId: string; creditNumber: string }>();
  const isKnown = drawsOf(call.world).some(
    (known) => known.campaignId === numberRequestId && known.creditNumber === creditNumber,
  );
  if (!isKnown) throw refuse('CreditLine.unknownRequest', {}, 404);
  requireAddress(call);
  return null;
}

/** Draws on a company's approved credit line. */
export const creditLine: Area = {
  'POST /user/api/campaign/validation': ({ world, person, body }) => {
    const { companyID } = body<{ creditRequestDto: { companyID: string } }>().creditRequestDto;
    if (companyID === LINE_OUT_OF_ORDER) throw refuse('CreditLine.unavailable', {}, 503);
    const line = person.companyIds.includes(companyID) && LINE_OFFERS[companyID];
    if (!line) return { campaignActive: false };
    const { approvedCents, creditNumber, companyUniqueCode } = line;
    const usedCents = line.usedCents + drawnCents(world, creditNumber);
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
  'POST /user/api/campaign/send-email': sendDraw,
};
