import { approve } from '../rules/approval.ts';
import { bankDay, bankTime } from '../rules/bank-time.ts';
import type { Area, Call } from '../rules/call.ts';
import { quote, RATE_EXPIRED, redeem, sides } from '../rules/exchange.ts';
import { shown, type CurrencyCode, type Money } from '../rules/money.ts';
import { expiresAt, isNumbered, operationsOf, type Operation } from '../rules/operations.ts';
import { KINDS, type Order } from '../rules/order.ts';
import { refuse } from '../rules/refusal.ts';
import { ADMINISTRATION, type AdministrationRequest } from '../rules/seed/administration.ts';
import { keptInWorld } from '../rules/world.ts';

interface ListRequest {
  readonly limitPage: number;
  readonly page: number;
  readonly requestType: string | null;
  readonly authorizationType: 'TRANSACTIONAL' | 'ADMINISTRATION';
  readonly companyId?: string;
}

interface ActionRequest {
  readonly authorizations: readonly (string | number)[];
  readonly reserveId?: string;
}

/** The bank takes so many requests in one decision. */
const MAX_REQUESTS = 40;

type Action = 'authorize' | 'lock' | 'cancel';
const DONE: Record<Action, string> = { authorize: 'Autorizado', lock: 'Bloqueado', cancel: 'Cancelado' };

/** Numbers of the administrative requests that are already decided. */
const settledOf = keptInWorld(() => new Set<string>());

/** An exchange between own accounts whose last signer reserves the rate. */
const isExchange = ({ credit, exchange, recipient, hasFixedRate }: Operation): boolean =>
  Boolean(credit && exchange) && recipient === undefined && !hasFixedRate;

function recipientOf({ ledger }: Call, { abroad, recipient, credit }: Operation) {
  if (abroad) {
    const { beneficiary } = abroad.details;
    const { bank, iban } = abroad.destination;
    return {
      beneficiaryName: beneficiary.name,
      beneficiaryAddress: beneficiary.address,
      beneficiaryCityName: beneficiary.cityName,
      beneficiaryCountryCode: beneficiary.countryCode,
      bankName: bank.name,
      bankCityName: bank.cityName,
      bankCountryCode: bank.countryCode,
      iban,
    };
  }
  const company = ledger.companies.find(({ id }) => id === credit?.product.companyId);
  return {
    beneficiaryPName: recipient?.name ?? company?.name ?? '',
    beneficiaryPDocumentNumber: recipient?.document ?? company?.documentNumber ?? '',
    destinationPAccount: recipient?.account ?? credit?.product.identifier ?? '',
  };
}

/** A service payment can have bills in both currencies. */
function amountsOf({ amount, service }: Operation) {
  const paid: Money[] = service ? service.bills.map(({ cents, currency }) => ({ cents, currency })) : [amount];
  const totalIn = (currency: CurrencyCode): Money => ({
    cents: paid.reduce((sum, part) => sum + (part.currency === currency ? part.cents : 0), 0),
    currency,
  });
  const totals = [...new Set(paid.map(({ currency }) => currency))].map(totalIn);
  return { amounts: totals.map(shown), solesAmount: shown(totalIn('PEN')), dollarsAmount: shown(totalIn('USD')) };
}

function transaction(call: Call, operation: Operation) {
  const { kind, number, charge, creator, signatures } = operation;
  const missing = signatures.filter(({ signedAt }) => signedAt === undefined);
  return {
    requestType: kind,
    requestTypeName: KINDS[kind],
    requestNumber: number,
    companyID: charge.companyId,
    chargeProduct: { idProduct: charge.id },
    ...amountsOf(operation),
    creatorUserName: creator.profile.fullName,
    expirationDate: bankDay(expiresAt(operation)),
    processOnlyOne: isExchange(operation),
    isLastSigner: missing.length === 1 && missing[0]?.signer === call.person,
    ...recipientOf(call, operation),
  };
}

const administration = ({ world, ledger }: Call, request: AdministrationRequest) => ({
  requestType: request.type,
  requestTypeName: request.name,
  requestNumber: request.number,
  companyID: request.companyId,
  amounts: [],
  numberOfConfigurations: request.count,
  userName: request.userName ?? '',
  creatorUserName: ledger.person(request.creatorId)?.profile.fullName,
  expirationDate: bankDay(world.now(), request.daysAgo - 30),
  processOnlyOne: false,
  isLastSigner: true,
});

const waitsFor = ({ person }: Call, { signatures }: Operation): boolean =>
  signatures.some(({ signer, signedAt }) => signer === person && signedAt === undefined);

/** Requests that wait for the user's signature, or that the user has entered and others must sign. */
function list(call: Call, isMine: boolean) {
  const { limitPage, page, requestType, authorizationType, companyId } = call.body<ListRequest>();
  const { world, person } = call;
  const isOfCompany = (id: string) => (companyId ? id === companyId : person.companyIds.includes(id));
  const operations = operationsOf(world);
  const found =
    authorizationType === 'ADMINISTRATION'
      ? ADMINISTRATION.filter(
          (request) =>
            person.companyIds.includes(request.companyId) &&
            isOfCompany(request.companyId) &&
            !settledOf(world).has(request.number) &&
            (request.creatorId === person.profile.id) === isMine,
        ).map((request) => administration(call, request))
      : operations.all
          .filter(
            (operation) =>
              isOfCompany(operation.charge.companyId) &&
              operations.state(operation) === 'PENDING_OF_SIGNATURES' &&
              (isMine ? operation.creator === person : waitsFor(call, operation)),
          )
          .map((operation) => transaction(call, operation))
          .reverse();
  const asked = found.filter((request) => !requestType || request.requestType === requestType);
  const start = (page - 1) * limitPage;
  return {
    authorizations: asked.slice(start, start + limitPage),
    nextPage: asked.length > start + limitPage ? page + 1 : null,
    total: asked.length,
  };
}

/** The last signer's reserved rate replaces the rate of the original request. Without one, the rate of the day counts. */
function termsOf({ world, body }: Call, operation: Operation): Partial<Order> {
  const isLast = operation.signatures.filter(({ signedAt }) => signedAt === undefined).length === 1;
  if (!isLast || !isExchange(operation) || !operation.credit) return {};
  const { charge, credit, amount, exchange } = operation;
  const { reserveId } = body<ActionRequest>();
  const held = reserveId
    ? redeem(world, charge.companyId, reserveId, amount)
    : quote(world, {
        companyId: charge.companyId,
        paid: charge.currency.code === 'PEN' ? 'PEN' : 'USD',
        typed: amount,
      });
  if (!held) throw refuse('authorization.cvd.reserve.001', RATE_EXPIRED);
  const { PEN, USD } = sides(held);
  const [charged, cents] = charge.currency.code === 'PEN' ? [PEN, USD] : [USD, PEN];
  return {
    charged,
    credit: { ...credit, cents },
    exchange: { side: held.side, rate: held.rate, expected: exchange?.rate },
  };
}

/** Why a request can't be processed; empty when it can. */
function obstacleFor(call: Call, action: Action, operation: Operation): string {
  const { world, person } = call;
  const hasSigned = operation.signatures.some(({ signer, signedAt }) => signer === person && signedAt !== undefined);
  if (hasSigned && action !== 'cancel') return 'Ya firmaste esta solicitud';
  if (operationsOf(world).state(operation) !== 'PENDING_OF_SIGNATURES') return 'La solicitud ya no está pendiente';
  const isAllowed = action === 'cancel' ? operation.creator === person : waitsFor(call, operation);
  if (!isAllowed) return 'No puedes firmar esta solicitud';
  // An exchange has its own rate, so it must be signed alone.
  const isCrowded = isExchange(operation) && call.body<ActionRequest>().authorizations.length > 1;
  return action === 'authorize' && isCrowded ? 'Un cambio de moneda se autoriza por separado' : '';
}

function actOnOperation(call: Call, action: Action, operation: Operation): string {
  const { world, person } = call;
  const obstacle = obstacleFor(call, action, operation);
  if (obstacle) return obstacle;
  if (action === 'authorize') operationsOf(world).sign(operation, person, termsOf(call, operation));
  else operation.end = { state: action === 'lock' ? 'LOCKED' : 'CANCELED', at: world.now() };
  // The last signature can come too late, for example when the account is empty by then.
  return operation.end?.reason ?? '';
}

function actOnAdministration({ world, person }: Call, action: Action, request: AdministrationRequest): string {
  const isOwn = request.creatorId === person.profile.id;
  const isAllowed =
    person.companyIds.includes(request.companyId) && person.profile.admin && isOwn === (action === 'cancel');
  if (!isAllowed) return 'No puedes firmar esta solicitud';
  if (settledOf(world).has(request.number)) return 'La solicitud ya no está pendiente';
  settledOf(world).add(request.number);
  return '';
}

function act(call: Call, action: Action) {
  approve(call, 'password and token');
  const numbers = call.body<ActionRequest>().authorizations;
  if (numbers.length > MAX_REQUESTS) throw refuse('Request.tooMany');
  const results = numbers.map((number) => {
    const operation = operationsOf(call.world).all.find(
      (known) => isNumbered(known, number) && call.person.companyIds.includes(known.charge.companyId),
    );
    const request = ADMINISTRATION.find(
      (known) => isNumbered(known, number) && call.person.companyIds.includes(known.companyId),
    );
    const obstacle =
      (operation && actOnOperation(call, action, operation)) ??
      (request && actOnAdministration(call, action, request)) ??
      'La solicitud no existe';
    const success = !obstacle;
    const shownRequest = operation ? transaction(call, operation) : request && administration(call, request);
    const isPartly = operation?.end === undefined && action === 'authorize' && operation !== undefined;
    return {
      success,
      signedDate: bankTime(call.world.now()),
      observation: obstacle,
      authorization: {
        ...shownRequest,
        requestStatus: !success ? 'Abierto' : isPartly ? 'Parcialmente autorizado' : DONE[action],
      },
    };
  });
  return { authorizations: results };
}

/** Requests that need more than one signature. */
export const authorizations: Area = {
  'POST /authorization/api/authorization/authorizations-by-company': (call) => list(call, false),
  'POST /authorization/api/authorization/my-authorizations': (call) => list(call, true),
  'POST /authorization/api/authorization/authorize': (call) => act(call, 'authorize'),
  'POST /authorization/api/authorization/lock': (call) => act(call, 'lock'),
  'POST /authorization/api/authorization/cancel': (call) => act(call, 'cancel'),
};
