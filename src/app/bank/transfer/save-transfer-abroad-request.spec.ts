import {
  SaveTransferAbroadRequest,
  SaveTransferAbroadRequestInterm,
  type TransferAbroadToSave,
} from './save-transfer-abroad-request';

const transfer: TransferAbroadToSave = {
  company: { address: 'Av. Sol 1', email: 'a@andina.pe', cellphone: 987654321 },
  beneficiary: {
    name: 'Delta GmbH',
    account: ' DE89370400440532013000 ',
    address: 'Hauptstr. 2',
    city: 'Köln',
    country: { value: 'DE' },
  },
  recipient: {
    bankName: 'Bank A',
    city: 'Bonn',
    country: { value: 'DE' },
    codeType: { value: 'SWI' },
    code: 'BANKDEFF',
    intermediaryBank: 'Bank B',
    intermediaryCity: 'Miami',
    intermediaryCountry: { value: 'US' },
    intermediaryCodeType: { value: 'ABA' },
    intermediaryCode: '021000021',
  },
  formAmount: {
    chargeAccount: 'P1',
    amount: '250.75',
    commission: 'OUR',
    reason: '01',
    paymentDetail: 'Factura 7',
    nameFreqOp: 'Delta',
  },
  currencySymbol: { value: 'EUR' },
  tokenType: 'F',
};
const form = { password: 'secret', token: '123456' };
const device = { deviceType: 'Acme', deviceModel: 'One' };

const expected = (intermediary: object) => ({
  chargeProduct: { idProduct: 'P1' },
  destination: {
    currency: 'EUR',
    iban: 'DE89370400440532013000',
    bank: { name: 'Bank A', countryCode: 'DE', cityName: 'Bonn', type: 'SWI', code: 'BANKDEFF' },
    ...intermediary,
  },
  transaction: {
    amount: 250.75,
    currency: 'EUR',
    deferredDate: '',
    executionType: 'AUTOMATIC',
    frequentOperation: { name: 'Delta' },
    ticketExchangeRate: '',
  },
  details: {
    chargeCompany: { address: 'Av. Sol 1', emailAddress: 'a@andina.pe', phoneNumber: '987654321' },
    beneficiary: {
      name: 'Delta GmbH',
      address: 'Hauptstr. 2',
      countryCode: 'DE',
      cityName: 'Köln',
      phoneNumber: '',
    },
    correspondentExpenses: { code: 'OUR' },
    reason: { code: '01', detail: 'Factura 7' },
  },
  authorization: { idCombination: '' },
  credentials: { password: 'secret', keyboard: null, token: '123456' },
  clientData: { operativeSystem: '', browser: '', location: '', ipAddress: '', monitor: 'risk' },
  tokenType: 'F',
  evidenceData: device,
});

it('builds the request that the bank expects for a transfer abroad', () => {
  const request = SaveTransferAbroadRequest.createFormObject(transfer, form, 'risk', device);
  expect(JSON.stringify(request)).toBe(JSON.stringify(expected({})));
});

it('puts the intermediary bank last in the destination', () => {
  const request = SaveTransferAbroadRequestInterm.createFormObjectIntermediary(transfer, form, 'risk', device);
  const intermediaryBank = { name: 'Bank B', type: 'ABA', code: '021000021', countryCode: 'US', cityName: 'Miami' };
  expect(JSON.stringify(request)).toBe(JSON.stringify(expected({ intermediaryBank })));
});
