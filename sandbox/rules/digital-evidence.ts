/*
 * Makes and checks the signatures of requests that save an operation. `validationKey` hands out a
 * key and remembers it for the person. `evidence` picks the signed fields for the path, writes
 * them as JSON and calculates an HMAC, and `checkEvidence` repeats this with each remembered key
 * that still counts. Both sides must build exactly the same text, so the order of members, the
 * form of numbers and the absence of empty values are all part of the contract.
 */
import { createHmac, randomBytes } from 'node:crypto';
import type { Person } from './records.ts';
import { refuse } from './refusal.ts';
import { keptInWorld, type World } from './world.ts';

/**
 * As keys are replaced in their last minute, one that is handed out has between 60 and 300 seconds
 * left.
 */
const KEY_VALID_MS = 300_000;
/** A key is replaced this long before it expires. Otherwise the app would ask for a key before every request. */
const RENEW_BEFORE_MS = 60_000;
/** An expired key is accepted for this time, because the app may not have got the next one. */
const EXPIRED_KEY_ACCEPTED_MS = 60_000;

type Fields = Readonly<Record<string, unknown>>;

/**
 * A missing or null part becomes an empty object, so reading its members gives undefined instead
 * of throwing.
 */
const part = (body: Fields, name: string): Fields => (body[name] ?? {}) as Fields;
const list = (body: Fields, name: string): readonly Fields[] => (body[name] ?? []) as readonly Fields[];
/** Copies members from the request. Missing ones stay missing. */
const copied = (from: Fields, ...names: readonly string[]): Fields =>
  Object.fromEntries(names.map((name) => [name, from[name]]));
/** Copies members with a value. An empty text, 0, false and null are left out. */
const filled = (from: Fields, ...names: readonly string[]): Fields =>
  Object.fromEntries(names.filter((name) => from[name]).map((name) => [name, from[name]]));
/**
 * Amounts are signed as text: 1500.5 becomes "1500.5", while "1500.50" stays as it is. Unlike in
 * `copied`, a missing member doesn't vanish but becomes the text "undefined".
 */
const texts = (from: Fields, ...names: readonly string[]): Fields =>
  Object.fromEntries(names.map((name) => [name, String(from[name])]));
/**
 * `JSON.stringify` leaves out undefined members, so this removes the whole member where an empty
 * object would be written as {}.
 */
const unlessEmpty = (fields: Fields): Fields | undefined => (Object.keys(fields).length ? fields : undefined);

/**
 * The order here is also the order in the signed text, wherever this list is spread.
 */
const BENEFICIARY = ['beneficiaryName', 'beneficiaryDocumentType', 'beneficiaryDocumentNumber'] as const;

const charge = (body: Fields): Fields => copied(part(body, 'chargeProduct'), 'idProduct');
/**
 * The names in `first` are written before amount and currency. Credit payments pass none.
 */
const transaction = (body: Fields, ...first: readonly string[]): Fields => {
  const from = part(body, 'transaction');
  return { ...copied(from, ...first), ...texts(from, 'amount'), ...copied(from, 'currency') };
};
/**
 * The details come from the caller, because the clearing house and the central bank leave out
 * different empty fields.
 */
const otherBank = (body: Fields, details: Fields): Fields => ({
  chargeProduct: charge(body),
  destination: copied(part(body, 'destination'), 'cci', 'owner', 'companyIDSelected'),
  transaction: transaction(body, 'executionType'),
  details,
});

/** The signed data of each request. The order of the members matters. */
const SIGNED: Readonly<Record<string, (body: Fields) => Fields>> = {
  '/transfer/api/authorization/transfer/own/save': (body) => ({
    chargeProduct: charge(body),
    destination: copied(part(body, 'destination'), 'idProduct'),
    transaction: transaction(body, 'executionType'),
    details: filled(part(body, 'details'), 'description', ...BENEFICIARY, 'servicePointName'),
  }),

  '/transfer/api/authorization/transfer/third/save': (body) => ({
    chargeProduct: charge(body),
    destination: copied(part(body, 'destination'), 'accountNumber', 'accountType'),
    transaction: transaction(body, 'executionType'),
    details: thirdPartyDetails(part(body, 'details')),
  }),

  '/transfer/api/authorization/transfer/cce/new/save': (body) =>
    otherBank(
      body,
      filled(
        part(body, 'details'),
        'description',
        ...BENEFICIARY,
        'servicePointName',
        'movementType',
        'operationNumber',
      ),
    ),

  '/transfer/api/authorization/transfer/bcr/save': (body) => otherBank(body, thirdPartyDetails(part(body, 'details'))),

  '/transfer/api/authorization/transfer/abroad/save': (body) => {
    const destination = part(body, 'destination');
    const details = part(body, 'details');
    return {
      chargeProduct: charge(body),
      destination: { ...copied(destination, 'iban'), bank: copied(part(destination, 'bank'), 'name', 'code') },
      transaction: transaction(body, 'executionType'),
      details: {
        chargeCompany: copied(part(details, 'chargeCompany'), 'address'),
        beneficiary: copied(part(details, 'beneficiary'), 'name', 'address', 'countryCode'),
      },
    };
  },

  '/transfer/api/authorization/transfer/money-exchange/save': (body) => ({
    chargeProduct: charge(body),
    destination: copied(part(body, 'destination'), 'idProduct'),
    transaction: transaction(body, 'executionType'),
    details: unlessEmpty(filled(part(body, 'details'), 'description', ...BENEFICIARY, 'reserveId')),
  }),

  '/payment-bill/api/authorization/payment-bill/save': (body) => ({
    chargeProduct: charge(body),
    destination: {
      paymentList: list(part(body, 'destination'), 'paymentList').map((payment) => ({
        ...copied(payment, 'feeId'),
        ...texts(payment, 'payableAmount'),
        ...copied(payment, 'sectorCode', 'companyServiceCode', 'serviceCode', 'debtorCode', 'frequentOperation'),
      })),
    },
    transaction: copied(part(body, 'transaction'), 'executionType'),
    details: unlessEmpty(filled(part(body, 'details'), 'requestName')),
  }),

  '/external-payment/api/sunat/authorization/save': (body) => {
    // The code is read as `codeNPS` but signed as `codeNps`; both spellings are needed. This is
    // the one path whose signature also covers the credentials, which come last.
    const details = part(body, 'details');
    return {
      chargeProduct: charge(body),
      transaction: transaction(body, 'executionType', 'transactionType'),
      details: {
        ...copied(details, 'documentType', 'documentNumber', 'businessName'),
        codeNps: details['codeNPS'],
        ...filled(details, 'description'),
      },
      credentials: copied(part(body, 'credentials'), 'password', 'token'),
    };
  },

  '/credits-payment-bpe/api/credits-payment/authorization/save': (body) => ({
    chargeCompany: copied(part(body, 'chargeCompany'), 'idCompany'),
    chargeProduct: charge(body),
    detailQuotas: list(body, 'detailQuotas').map((quota) => ({
      ...texts(quota, 'amortization', 'interest'),
      ...copied(quota, 'dueDate'),
    })),
    details: { ...texts(part(body, 'details'), 'amountCapital'), ...copied(part(body, 'details'), 'creditNumber') },
    transaction: transaction(body),
  }),
};

/**
 * Fields of the beneficiary are kept even when they are empty or null, while an empty description
 * or service point is dropped. With both `beneficiaryName` and `servicePointName` empty, only
 * "beneficiaryName":"" is signed.
 */
function thirdPartyDetails(details: Fields): Fields {
  return {
    ...filled(details, 'description'),
    ...copied(details, ...BENEFICIARY),
    ...filled(details, 'servicePointName'),
  };
}

/**
 * Keys of each person, oldest first. More than one can count at a time, as an old key outlives its
 * replacement for a while.
 */
const keysOf = keptInWorld(() => new Map<Person, { readonly key: string; readonly until: number }[]>());

/** The person's key for signatures, and for how many milliseconds it is valid. */
export function validationKey(world: World, person: Person): { key: string; expiresIn: number } {
  const now = world.now();
  // Forgets keys that are no longer accepted, so the list stays short.
  const keys = (keysOf(world).get(person) ?? []).filter(({ until }) => until + EXPIRED_KEY_ACCEPTED_MS > now);
  let current = keys.at(-1);
  // A key made at 0 ms is valid until 300000. At 200000 it is handed out again with 100000 left.
  // At 250000 only 50000 are left, so a new key is made, and the old one is still accepted until
  // 360000.
  if (!current || current.until - now < RENEW_BEFORE_MS) {
    current = { key: randomBytes(32).toString('base64'), until: now + KEY_VALID_MS };
    keys.push(current);
  }
  // `filter` has made a new array, so it must be stored even when no key was added.
  keysOf(world).set(person, keys);
  return { key: current.key, expiresIn: current.until - now };
}

/** The right signature of a request with this key; `undefined` for paths without a signature. */
export function evidence(path: string, body: unknown, key: string): string | undefined {
  const signed = SIGNED[path]?.(body as Fields);
  // `JSON.stringify` writes members in the order in which they were added. The key is used as its
  // base64 text, not as the 32 bytes behind it, so the other side must do the same.
  return signed && createHmac('sha256', key).update(JSON.stringify(signed)).digest('base64');
}

/** Refuses a request whose signature is wrong. */
export function checkEvidence(world: World, person: Person, path: string, body: unknown, signature: string): void {
  // Only paths listed in `SIGNED` are checked; a new path that needs a signature must be added
  // there.
  if (!(path in SIGNED)) return;
  // Without an earlier call of `validationKey` the list is empty, and the request is refused.
  const keys = keysOf(world).get(person) ?? [];
  // The request doesn't say which key it used, so each one is tried. The time is checked again
  // because old keys are removed only when a key is asked for.
  const isSigned = keys.some(
    ({ key, until }) => until + EXPIRED_KEY_ACCEPTED_MS > world.now() && evidence(path, body, key) === signature,
  );
  if (!isSigned) throw refuse('DigitalEvidence.mismatch');
}
