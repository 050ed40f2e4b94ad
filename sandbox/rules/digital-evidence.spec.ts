/*
 * Checks which parts of a request are signed and how long a key is accepted. Each row of the table
 * pairs a body with its signed text written out by hand, and the signature from `evidence` must
 * equal the HMAC of that text. The last test follows the whole path: a key from `validationKey`, a
 * signature from `evidence`, then `checkEvidence`, while the clock of the world is moved past the
 * key's expiry.
 */
import assert from 'node:assert/strict';
import { createHmac } from 'node:crypto';
import { test } from 'node:test';
import { checkEvidence, evidence, validationKey } from './digital-evidence.ts';
import { World } from './world.ts';

/**
 * Each body in the table contains these credentials, but only the signed text for taxes repeats
 * them. The other rows thus also prove that password and token are left out.
 */
const charge = { chargeProduct: { idProduct: 'P1' }, credentials: { password: 'x', token: '123456' } };
/**
 * The amount is a number here and a text in the signed data: "1500.5". The row for own accounts
 * sends "1500.50" instead and keeps its last zero, so amounts are not reformatted.
 */
const pay = { executionType: 'AUTOMATIC', amount: 1500.5, currency: 'PEN' };
/**
 * One body for two paths that treat its details differently. The clearing house drops the empty
 * `beneficiaryName` and signs `movementType` and `operationNumber`; the central bank does the
 * reverse. `commissionCCE` is signed in neither.
 */
const otherBank = {
  ...charge,
  destination: { companyIDSelected: 'C1', cci: '00219300', owner: false },
  transaction: pay,
  details: { commissionCCE: 3, description: '-', beneficiaryName: '', operationNumber: 77, movementType: 'O' },
};

/** Requests with the text that is signed. */
const SAVES: readonly [kind: string, path: string, body: object, signed: string][] = [
  [
    'own accounts, nothing written',
    '/transfer/api/authorization/transfer/own/save',
    { ...charge, destination: { idProduct: 'P2' }, transaction: { ...pay, amount: '1500.50' } },
    '{"chargeProduct":{"idProduct":"P1"},"destination":{"idProduct":"P2"},"transaction":{"executionType":"AUTOMATIC","amount":"1500.50","currency":"PEN"},"details":{}}',
  ],
  [
    'same bank, beneficiary without a name',
    '/transfer/api/authorization/transfer/third/save',
    {
      ...charge,
      destination: { currency: 'PEN', accountType: 'IMPACS', accountNumber: '200-1' },
      transaction: pay,
      details: { beneficiaryName: '', servicePointName: '', beneficiaryDocumentType: null },
    },
    '{"chargeProduct":{"idProduct":"P1"},"destination":{"accountNumber":"200-1","accountType":"IMPACS"},"transaction":{"executionType":"AUTOMATIC","amount":"1500.5","currency":"PEN"},"details":{"beneficiaryName":"","beneficiaryDocumentType":null}}',
  ],
  [
    'other bank, clearing house',
    '/transfer/api/authorization/transfer/cce/new/save',
    otherBank,
    '{"chargeProduct":{"idProduct":"P1"},"destination":{"cci":"00219300","owner":false,"companyIDSelected":"C1"},"transaction":{"executionType":"AUTOMATIC","amount":"1500.5","currency":"PEN"},"details":{"description":"-","movementType":"O","operationNumber":77}}',
  ],
  [
    'other bank, central bank',
    '/transfer/api/authorization/transfer/bcr/save',
    otherBank,
    '{"chargeProduct":{"idProduct":"P1"},"destination":{"cci":"00219300","owner":false,"companyIDSelected":"C1"},"transaction":{"executionType":"AUTOMATIC","amount":"1500.5","currency":"PEN"},"details":{"description":"-","beneficiaryName":""}}',
  ],
  [
    'abroad',
    '/transfer/api/authorization/transfer/abroad/save',
    {
      ...charge,
      destination: { currency: 'USD', iban: 'ES00', bank: { type: 'SWIFT', code: 'QNOXXX', name: 'Banco' } },
      transaction: { ...pay, amount: 0 },
      details: {
        beneficiary: { countryCode: 'ES', address: 'Calle 1', name: 'Ana', cityName: 'Soria' },
        chargeCompany: { phoneNumber: '1', address: 'Av. 2' },
      },
    },
    '{"chargeProduct":{"idProduct":"P1"},"destination":{"iban":"ES00","bank":{"name":"Banco","code":"QNOXXX"}},"transaction":{"executionType":"AUTOMATIC","amount":"0","currency":"PEN"},"details":{"chargeCompany":{"address":"Av. 2"},"beneficiary":{"name":"Ana","address":"Calle 1","countryCode":"ES"}}}',
  ],
  [
    'money exchange without details',
    '/transfer/api/authorization/transfer/money-exchange/save',
    { ...charge, destination: { idProduct: 'P2' }, transaction: pay, details: { servicePointName: 'Lima' } },
    '{"chargeProduct":{"idProduct":"P1"},"destination":{"idProduct":"P2"},"transaction":{"executionType":"AUTOMATIC","amount":"1500.5","currency":"PEN"}}',
  ],
  [
    'services',
    '/payment-bill/api/authorization/payment-bill/save',
    {
      ...charge,
      destination: {
        paymentList: [
          {
            companyServiceCode: 'A',
            debtorCode: 'D',
            feeId: 3,
            payableAmount: 100,
            sectorCode: 'S',
            serviceCode: 'B',
            frequentOperation: 'N',
          },
        ],
      },
      transaction: pay,
      details: { servicePointName: 'Lima', requestName: 'Luz' },
    },
    '{"chargeProduct":{"idProduct":"P1"},"destination":{"paymentList":[{"feeId":3,"payableAmount":"100","sectorCode":"S","companyServiceCode":"A","serviceCode":"B","debtorCode":"D","frequentOperation":"N"}]},"transaction":{"executionType":"AUTOMATIC"},"details":{"requestName":"Luz"}}',
  ],
  [
    'taxes, signed with the credentials',
    '/external-payment/api/sunat/authorization/save',
    {
      ...charge,
      transaction: { ...pay, transactionType: 'EXTERNAL_PAYMENT_SUNAT', amount: '80.10' },
      details: { codeNPS: '12', description: 'IGV', businessName: 'Q', documentNumber: '20', documentType: 'RUC' },
    },
    '{"chargeProduct":{"idProduct":"P1"},"transaction":{"executionType":"AUTOMATIC","transactionType":"EXTERNAL_PAYMENT_SUNAT","amount":"80.10","currency":"PEN"},"details":{"documentType":"RUC","documentNumber":"20","businessName":"Q","codeNps":"12","description":"IGV"},"credentials":{"password":"x","token":"123456"}}',
  ],
  [
    'credit quotas',
    '/credits-payment-bpe/api/credits-payment/authorization/save',
    {
      ...charge,
      chargeCompany: { idCompany: 'C1' },
      detailQuotas: [{ quotaNumber: 1, interest: 0.1, amortization: 0, dueDate: '2026-12-30' }],
      details: { creditNumber: '9', amountCapital: 5000, creditBalance: 1 },
      transaction: pay,
    },
    '{"chargeCompany":{"idCompany":"C1"},"chargeProduct":{"idProduct":"P1"},"detailQuotas":[{"amortization":"0","interest":"0.1","dueDate":"2026-12-30"}],"details":{"amountCapital":"5000","creditNumber":"9"},"transaction":{"amount":"1500.5","currency":"PEN"}}',
  ],
];

// The rows also fix what happens to empty values. For the same bank, null and the empty name of
// the beneficiary are kept, while the empty `servicePointName` is dropped. Without any details,
// own accounts sign "details":{} but a money exchange has no such member at all. An amount of 0 is
// signed as "0".
for (const [kind, path, body, signed] of SAVES) {
  test(`the right part of a request is signed: ${kind}`, () => {
    // The expected side starts from plain text rather than from an object, so a change in the
    // order of members, or from text to number, fails here.
    assert.equal(evidence(path, body, 'key'), createHmac('sha256', 'key').update(signed).digest('base64'));
  });
}

test('a request is accepted with the key of its person, until shortly after the key has expired', () => {
  const world = new World();
  // Two people are needed, because keys belong to one person each.
  const [person, other] = world.ledger.people;
  const [save] = SAVES;
  // Stops the test if the data has too few people, and tells TypeScript that these values exist.
  assert.ok(person && other && save);
  const [, path, body] = save;
  // Has to come before signing: `checkEvidence` accepts only keys that were handed out in this
  // world.
  const { key, expiresIn } = validationKey(world, person);
  // `evidence` gives undefined for paths without a signature, which the type of `checkEvidence`
  // doesn't allow.
  const signature = evidence(path, body, key) ?? '';

  // Success is that nothing is thrown.
  checkEvidence(world, person, path, body, signature);
  // Changes a single signed member and keeps the old signature.
  const tampered = { ...body, chargeProduct: { idProduct: 'P9' } };
  assert.throws(() => checkEvidence(world, person, path, tampered, signature), /mismatch/);
  // The other person has never asked for a key, so there is nothing that the signature could
  // match.
  assert.throws(() => checkEvidence(world, other, path, body, signature), /mismatch/);

  // 30 seconds after the expiry, halfway through the minute in which an old key still counts. The
  // distance to both ends keeps the running time of the test from mattering.
  world.clockAhead = expiresIn + 30_000;
  checkEvidence(world, person, path, body, signature);
  // The clock is set anew, not moved on: 90 seconds after the expiry, so 30 seconds after that
  // minute has ended.
  world.clockAhead = expiresIn + 90_000;
  assert.throws(() => checkEvidence(world, person, path, body, signature), /mismatch/);
});
