import { ICreditPaymentCreditDetailRequest, ICreditPaymentInquiryRequest } from '@bank/credit/credit-payment-request';
import { ValidateLineTurnRequest } from '@bank/credit/validate-line-turn-request';
import { ChangePasswordRequest } from '@bank/customer/change-password-request';
import { UpdateProfileRequest } from '@bank/customer/update-profile-request';
import { PaymentHistoryBatchRequest, ShareImgRequest } from '@bank/payment/payment-request';
import { SaveRequest } from '@bank/sunat/save-request';
import { DetailSunatRequest, HistorySunatRequest, ShareSunatRequest } from '@bank/sunat/sunat-request';
import { OtpEntity } from '@bank/token/otp-entity';
import { UnassignTokenRequest } from '@bank/token/unassign-token-request';

beforeEach(() => vi.useFakeTimers({ now: new Date(2026, 2, 15, 23, 30) }));
afterEach(() => vi.useRealTimers());

const device = { deviceModel: 'One', deviceType: null };
const migration = {
  isAndroid: false,
  name: 'Ana Ríos',
  email: 'a@andina.pe',
  phone: '987654321',
  psw: 'secret',
  token: '123456',
  termsAndPolicies: true,
};
const password = {
  password: 'secret',
  termsAndPolicies: true,
  authorizedData: false,
  platform: '001',
  browser: 'App',
  operationType: '04',
};
const customer = { userType: 1, userNumber: '40000001', numberDocument: '40000001' };
const tax = {
  dataForm: { economicGroup: 'C1', chargeAccount: { id: 'P1' }, description: '-' },
  nps: 'N1',
  sunatValidate: {
    data: { amount: 80.5, companyName: 'Andina', identityDocument: { documentType: 'RUC', numberDocument: '20' } },
  },
};
const passwordReport = (location: string) =>
  `"reporting":{"transversal":{"channel":"App","device":"001",${location}"operationType":"04"},` +
  '"documentType":"1","documentNumber":"40000001"},"monitor":"risk","evidenceData":{"deviceModel":"One","deviceType":null}}';

it.each([
  [
    'profile update',
    () => UpdateProfileRequest.createFormObject(migration, { id: 'U1', type: 'Pasaporte', value: 'X1' }),
    '{"password":"secret","acceptTermsAndConditions":true,"acceptPrivacyPolicy":true,"operativeSystem":"Ios",' +
      '"browser":"","location":"Lima, Perú","credentials":{"pinBlock":"","token":"123456"},' +
      '"reporting":{"transversal":{"channel":"app","device":"Ios","location":"Lima, Perú","operationType":"04"},' +
      '"documentType":5,"documentNumber":"X1"},' +
      '"userInfoRequestDto":{"id":"U1","fullName":"Ana Ríos","email":"a@andina.pe","phone":"987654321"}}',
  ],
  [
    'profile update without its form',
    () => UpdateProfileRequest.createFormObject(null, { id: 'U1', type: 'DNI', value: '4' }),
    'null',
  ],
  [
    'first password, place unknown',
    () => ChangePasswordRequest.createFormObject(password, customer, 'risk', device),
    '{"password":"secret","acceptTermsAndConditions":true,"acceptPrivacyPolicy":false,"operativeSystem":"001",' +
      `"browser":"App","credentials":null,${passwordReport('')}`,
  ],
  [
    'new password',
    () =>
      ChangePasswordRequest.createFormObject(
        { ...password, location: 'Lima, Perú', credentials: { token: '123456', pinBlock: '' } },
        customer,
        'risk',
        device,
      ),
    '{"password":"secret","acceptTermsAndConditions":true,"acceptPrivacyPolicy":false,"operativeSystem":"001",' +
      '"browser":"App","location":"Lima, Perú","credentials":{"pinBlock":"","token":"123456"},' +
      passwordReport('"location":"Lima, Perú",'),
  ],
  [
    'token removal',
    () => UnassignTokenRequest.createObjectDefault('ios', '3', 'S1'),
    '{"reporting":{"transversal":{"channel":"App","device":"ios","location":"United States","operationType":"3"},' +
      '"tokenSeries":"S1"}}',
  ],
  [
    'receipt of a service payment',
    () => ShareImgRequest.createFormObject({ productChargeId: 'P1', requestNumber: 7 }),
    '{"requestNumber":7,"productChargeId":"P1"}',
  ],
  [
    'service payments of this month',
    () => PaymentHistoryBatchRequest.createObjectDefault({ productChargeId: 'P1' }),
    '{"endDate":"2026-03-15","startDate":"2026-03-15","productChargeId":"P1","searchType":"AUTHORIZED","requestName":""}',
  ],
  [
    'service payments of chosen days',
    () =>
      PaymentHistoryBatchRequest.createObjectDefault({
        startDate: '2026-01-05T08:00:00',
        endDate: '2026-01-09T08:00:00',
        status: 'LOCKED',
        productChargeId: 'P1',
      }),
    '{"endDate":"2026-01-09T08:00:00","status":"LOCKED","startDate":"2026-01-05","productChargeId":"P1",' +
      '"searchType":"AUTHORIZED","requestName":""}',
  ],
  [
    'tax payment',
    () => SaveRequest.createObject(tax, { token: '123456', password: 'secret' }, device),
    '{"authorization":{"idCombination":""},"chargeCompany":{"idCompany":"C1"},"chargeProduct":{"idProduct":"P1"},' +
      '"credentials":{"password":"secret","token":"123456","pinBlock":"","serialNumber":"","keyboard":""},' +
      '"details":{"codeNPS":"N1","description":"-","businessName":"Andina","documentNumber":"20","documentType":"RUC"},' +
      '"transaction":{"amount":80.5,"amountPEN":0,"amountUSD":0,"commissionExpected":0,"currency":"PEN",' +
      '"deferredDate":null,"executionType":"AUTOMATIC","transactionType":"EXTERNAL_PAYMENT_SUNAT"},' +
      '"evidenceData":{"deviceModel":"One","deviceType":null}}',
  ],
  [
    'tax payment in dollars',
    () => {
      const sunatValidate = { data: { ...tax.sunatValidate.data, currency: 'USD' } };
      return SaveRequest.createObject({ ...tax, sunatValidate }, { token: '1', password: 'x' }, device).transaction
        .currency;
    },
    '"USD"',
  ],
  [
    'tax payments',
    () => HistorySunatRequest.createObjectDefault({ companyID: 'C1', status: 'PROCESSED' }),
    '{"endDate":"2026-03-15","startDate":"2026-03-15","status":"PROCESSED","transactionType":"EXTERNAL_PAYMENT_SUNAT",' +
      '"searchType":"AUTHORIZED","page":1,"limitPage":20,"companyID":"C1"}',
  ],
  [
    'detail of a tax payment',
    () => DetailSunatRequest.createObjectDefault('C1', 7),
    '{"companyID":"C1","requestNumber":7}',
  ],
  [
    'receipt of a tax payment',
    () => ShareSunatRequest.createObjectDefault(7, 'P1'),
    '{"authorizationID":7,"productId":"P1"}',
  ],
  [
    'credits',
    () => ICreditPaymentInquiryRequest.createObjectDefault('C1'),
    '{"companyID":"C1","product":"ALL","searchType":"STATUS","nextCreditNumber":"","page":1}',
  ],
  [
    'a credit',
    () => ICreditPaymentCreditDetailRequest.createObjectDefault('C1', { data: { creditNumber: 'K1' } }),
    '{"companyID":"C1","operationType":"","creditNumber":"K1"}',
  ],
  [
    'a credit without data',
    () => ICreditPaymentCreditDetailRequest.createObjectDefault('C1', {}),
    '{"companyID":"C1","operationType":""}',
  ],
  [
    'draw on a credit line',
    () => ValidateLineTurnRequest.createObjectDefault(customer, 'C1'),
    '{"identityType":1,"identityNumber":"40000001","creditRequestDto":{"companyID":"C1","product":"ALL",' +
      '"searchType":"STATUS","nextCreditNumber":"","page":1,"isChannelApp":true}}',
  ],
])('builds the request that the bank expects: %s', (_name, create, json) => {
  expect(JSON.stringify(create())).toBe(json);
});

it.each([
  ['success', true],
  ['Success', false],
])('treats a token code with the status "%s" as valid: %s', (status, made) => {
  expect(OtpEntity.createFromObject({ status, body: '123456', date: '' }).status).toBe(made);
});
