import { approve } from '../rules/approval.ts';
import { bankDay, bankTime } from '../rules/bank-time.ts';
import type { Area, Call } from '../rules/call.ts';
import { RATE_EXPIRED, redeem, sides } from '../rules/exchange.ts';
import { CURRENCIES, fromCents, shown, type CurrencyCode } from '../rules/money.ts';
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

function transaction(call: Call, operation: Operation) {
  const { kind, number, charge, amount, creator, signatures } = operation;
  const missing = signatures.filter(({ signedAt }) => signedAt === undefined);
  const amountIn = (currency: CurrencyCode) => ({
    amount: amount.currency === currency ? fromCents(amount.cents) : 0,
    currency: CURRENCIES[currency],
  });
  return {
    requestType: kind,
    requestTypeName: KINDS[kind],
    requestNumber: number,
    companyID: charge.companyId,
    chargeProduct: { idProduct: charge.id },
    amounts: [shown(amount)],
    solesAmount: amountIn('PEN'),
    dollarsAmount: amountIn('USD'),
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

/** The last signer's reserved rate replaces the rate of the original request. */
function termsOf({ world, body }: Call, operation: Operation): Partial<Order> {
  const isLast = operation.signatures.filter(({ signedAt }) => signedAt === undefined).length === 1;
  if (!isLast || !isExchange(operation) || !operation.credit) return {};
  const { charge, credit, amount } = operation;
  const held = redeem(world, charge.companyId, body<ActionRequest>().reserveId, amount);
  if (!held) throw refuse('authorization.cvd.reserve.001', RATE_EXPIRED);
  const { PEN, USD } = sides(held);
  const [charged, cents] = charge.currency.code === 'PEN' ? [PEN, USD] : [USD, PEN];
  return { charged, credit: { ...credit, cents }, exchange: { side: held.side, rate: held.rate } };
}

function actOnOperation(call: Call, action: Action, operation: Operation): boolean {
  const { world, person } = call;
  const isPending = operationsOf(world).state(operation) === 'PENDING_OF_SIGNATURES';
  const isAllowed = action === 'cancel' ? operation.creator === person : waitsFor(call, operation);
  // An exchange has its own rate, so it must be signed alone.
  const isCrowded = isExchange(operation) && call.body<ActionRequest>().authorizations.length > 1;
  if (!isPending || !isAllowed || (action === 'authorize' && isCrowded)) return false;
  if (action === 'authorize') operationsOf(world).sign(operation, person, termsOf(call, operation));
  else operation.end = { state: action === 'lock' ? 'LOCKED' : 'CANCELED', at: world.now() };
  return true;
}

function actOnAdministration({ world, person }: Call, action: Action, request: AdministrationRequest): boolean {
  const isOwn = request.creatorId === person.profile.id;
  const isAllowed =
    person.companyIds.includes(request.companyId) && person.profile.admin && isOwn === (action === 'cancel');
  if (!isAllowed || settledOf(world).has(request.number)) return false;
  settledOf(world).add(request.number);
  return true;
}

function act(call: Call, action: Action) {
  approve(call, 'password and token');
  const results = call.body<ActionRequest>().authorizations.map((number) => {
    const operation = operationsOf(call.world).all.find(
      (known) => isNumbered(known, number) && call.person.companyIds.includes(known.charge.companyId),
    );
    const request = ADMINISTRATION.find(
      (known) => isNumbered(known, number) && call.person.companyIds.includes(known.companyId),
    );
    const success =
      (operation && actOnOperation(call, action, operation)) ??
      (request && actOnAdministration(call, action, request)) ??
      false;
    const shownRequest = operation ? transaction(call, operation) : request && administration(call, request);
    const isPartly = operation?.end === undefined && action === 'authorize' && operation !== undefined;
    return {
      success,
      signedDate: bankTime(call.world.now()),
      observation: success ? '' : 'No se pudo procesar la solicitud',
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
