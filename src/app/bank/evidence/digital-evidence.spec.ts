/*
 * Runs each converter on a small request and compares the JSON text of its result with a literal
 * text. That makes the order of the members, numbers written as texts and left-out members part of
 * the test. The requests at the top have extra members and another order than the signed data; the
 * `signed…` constants hold the JSON that has to come out, and the table joins both. The last test
 * covers a missing amount.
 */
import {
  convertAbroadToHMAC,
  convertBcrToHMAC,
  convertBpePaymentToHmac,
  convertCCEToHmac,
  convertMoneyExchangeToHMAC,
  convertOwnToHMAC,
  convertPaymentToHmac,
  convertSunatPaymentToHmac,
  convertThirdToHMAC,
} from './digital-evidence';

const charge = { chargeProduct: { idProduct: 'P1' } };
/**
 * `deferredDate` is in no expected text, which shows that other members are left out. The amount
 * is a number here and has to come out as the text "1500.5".
 */
const transaction = { deferredDate: null, currency: 'PEN', amount: 1500.5, executionType: 'AUTOMATIC' };
/**
 * The order differs from `signedDetails`, where `servicePointName` is last. The description "-"
 * isn't empty, so it is signed.
 */
const details = {
  servicePointName: 'Lima',
  beneficiaryDocumentNumber: '20100000001',
  beneficiaryDocumentType: 'RUC',
  beneficiaryName: 'Andina',
  description: '-',
};
const own = { ...charge, destination: { idProduct: 'P2' }, transaction };
const third = {
  ...charge,
  destination: { accountType: 'SAVINGS', currency: 'PEN', accountNumber: '0011' },
  transaction,
};
/**
 * `owner` is false because a false value has to stay in the signed data, unlike an empty text.
 */
const otherBank = { ...charge, destination: { companyIDSelected: 'C1', cci: '002', owner: false }, transaction };
/**
 * Added to the details of both transfers to other banks. The clearing house signs the operation
 * number and the movement type but not the commission; the central bank signs none of the three.
 */
const cce = { operationNumber: 'O1', commissionCCE: 1, movementType: 'M' };
/**
 * `quotaNumber` isn't signed. As a text the interest keeps its last zero; the number 0.10 would
 * come out as "0.1".
 */
const quota = { quotaNumber: 1, amortization: 100, interest: '0.10', dueDate: '2026-01-31' };

const signedCharge = '"chargeProduct":{"idProduct":"P1"}';
const signedMoney = '"transaction":{"executionType":"AUTOMATIC","amount":"1500.5","currency":"PEN"}';
const signedBeneficiary =
  '"beneficiaryName":"Andina","beneficiaryDocumentType":"RUC","beneficiaryDocumentNumber":"20100000001"';
/**
 * Ends with the service point and a brace. The clearing house case cuts that brace off and appends
 * its two members.
 */
const signedDetails = `"details":{"description":"-",${signedBeneficiary},"servicePointName":"Lima"}`;
const signedOwn = `${signedCharge},"destination":{"idProduct":"P2"},${signedMoney}`;
const signedOtherBank = `${signedCharge},"destination":{"cci":"002","owner":false,"companyIDSelected":"C1"},${signedMoney}`;

// The converters run while this table is built, before the first test, so an exception in one of
// them stops the whole file. Without details, own accounts still sign `"details":{}`, but a money
// exchange signs no `details`. With empty texts, the same bank case drops the description and
// keeps `"beneficiaryName":""`.
it.each([
  ['own accounts', convertOwnToHMAC({ ...own, details }), `{${signedOwn},${signedDetails}}`],
  ['own accounts, no details', convertOwnToHMAC(own), `{${signedOwn},"details":{}}`],
  [
    'same bank',
    convertThirdToHMAC({ ...third, details }),
    `{${signedCharge},"destination":{"accountNumber":"0011","accountType":"SAVINGS"},${signedMoney},${signedDetails}}`,
  ],
  [
    'same bank, empty texts',
    convertThirdToHMAC({ ...third, details: { description: '', beneficiaryName: '' } }),
    `{${signedCharge},"destination":{"accountNumber":"0011","accountType":"SAVINGS"},${signedMoney},"details":{"beneficiaryName":""}}`,
  ],
  [
    'clearing house',
    convertCCEToHmac({ ...otherBank, details: { ...details, ...cce } }),
    `{${signedOtherBank},${signedDetails.slice(0, -1)},"movementType":"M","operationNumber":"O1"}}`,
  ],
  [
    'central bank',
    convertBcrToHMAC({ ...otherBank, details: { ...details, ...cce, beneficiaryName: '' } }),
    `{${signedOtherBank},${signedDetails.replace('Andina', '')}}`,
  ],
  [
    'abroad',
    convertAbroadToHMAC({
      ...charge,
      destination: { iban: 'DE89', bank: { code: 'BANKDEFF', name: 'Bank A' } },
      transaction,
      details: {
        beneficiary: { countryCode: 'DE', address: 'Hauptstr. 2', name: 'Delta' },
        chargeCompany: { address: 'Av. Sol 1' },
      },
    }),
    `{${signedCharge},"destination":{"iban":"DE89","bank":{"name":"Bank A","code":"BANKDEFF"}},${signedMoney},` +
      '"details":{"chargeCompany":{"address":"Av. Sol 1"},' +
      '"beneficiary":{"name":"Delta","address":"Hauptstr. 2","countryCode":"DE"}}}',
  ],
  [
    'money exchange',
    convertMoneyExchangeToHMAC({ ...own, details: { ...details, reserveId: 'R1' } }),
    `{${signedOwn},"details":{"description":"-",${signedBeneficiary},"reserveId":"R1"}}`,
  ],
  ['money exchange, no details', convertMoneyExchangeToHMAC({ ...own, details: {} }), `{${signedOwn}}`],
  [
    'services',
    convertPaymentToHmac({
      ...charge,
      destination: {
        paymentList: [
          {
            companyServiceCode: '020',
            debtorCode: 'D1',
            feeId: 7,
            payableAmount: '80.50',
            sectorCode: '01',
            serviceCode: '001',
            frequentOperation: 'N',
          },
        ],
      },
      transaction,
      details: { requestName: 'Luz' },
    }),
    `{${signedCharge},"destination":{"paymentList":[{"feeId":7,"payableAmount":"80.50","sectorCode":"01",` +
      '"companyServiceCode":"020","serviceCode":"001","debtorCode":"D1","frequentOperation":"N"}]},' +
      '"transaction":{"executionType":"AUTOMATIC"},"details":{"requestName":"Luz"}}',
  ],
  [
    'taxes',
    convertSunatPaymentToHmac({
      credentials: { token: '123456', password: 'secret' },
      ...charge,
      details: { codeNPS: 'N1', description: 'IGV', businessName: 'Andina', documentNumber: '20', documentType: 'RUC' },
      transaction: { ...transaction, transactionType: 'EXTERNAL_PAYMENT_SUNAT' },
    }),
    `{${signedCharge},"transaction":{"executionType":"AUTOMATIC","transactionType":"EXTERNAL_PAYMENT_SUNAT",` +
      '"amount":"1500.5","currency":"PEN"},"details":{"documentType":"RUC","documentNumber":"20",' +
      '"businessName":"Andina","codeNps":"N1","description":"IGV"},"credentials":{"password":"secret","token":"123456"}}',
  ],
  [
    'credits',
    convertBpePaymentToHmac({
      ...charge,
      chargeCompany: { idCompany: 'C1' },
      transaction,
      details: { creditNumber: 'K1', amountCapital: 900 },
      detailQuotas: [quota],
    }),
    `{"chargeCompany":{"idCompany":"C1"},${signedCharge},` +
      '"detailQuotas":[{"amortization":"100","interest":"0.10","dueDate":"2026-01-31"}],' +
      '"details":{"amountCapital":"900","creditNumber":"K1"},"transaction":{"amount":"1500.5","currency":"PEN"}}',
  ],
])('signs the data that the bank checks: %s', (_name, record, json) => {
  // `toEqual` on the objects would also pass with the members in another order.
  expect(JSON.stringify(record)).toBe(json);
});

it('signs nothing when an amount is missing', () => {
  // The cast gets the missing amount past the type check; at run time `text` then fails on it.
  const unpriced = { ...quota, amortization: undefined as unknown as number };
  const request = { ...charge, chargeCompany: { idCompany: 'C1' }, transaction, detailQuotas: [unpriced] };
  // The other amounts are given, so the error can come only from the quota.
  expect(() => convertBpePaymentToHmac({ ...request, details: { creditNumber: 'K1', amountCapital: 9 } })).toThrow();
});
