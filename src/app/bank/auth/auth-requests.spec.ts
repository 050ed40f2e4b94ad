import { LoginRequest } from './login-request';
import { ResetPasswordRequest } from './reset-password-request';

const keys = ['k7', 'k1', 'k1', 'k9'].map((key) => ({ key, value: '<b>5</b>' }));
const recovery = {
  documentNumber: '40000001',
  documentType: '1',
  platform: '002',
  userId: '1001',
  location: 'Lima, Perú',
  eventCode: '307',
  monitor: 'risk',
};

it.each([
  [
    'document',
    () =>
      LoginRequest.createFormObject(
        { documentType: 1, documentNumber: '40000001', password: 'Empresa1*' },
        'captcha',
        null,
        'risk',
      ),
    '{"principal":"40000001","credentials":{"userId":"","userType":1,"password":"Empresa1*",' +
      '"rememberUserNumber":false,"forceLogin":false,"recaptcha":"captcha","alternativeAuth":false,"otp":"",' +
      '"monitor":{"event":"307","data":"risk"},"csid":null,"userNumber":"40000001","typeLogin":"2"}}',
  ],
  [
    'card: codes of the keys, never their faces',
    () =>
      LoginRequest.createFormObject(
        {
          documentType: 99,
          documentNumber: '8000000000000001',
          password: keys,
          documentRemember: true,
          keyboard: 'layout',
        },
        'captcha',
        'csid',
        'risk',
      ),
    '{"principal":"8000000000000001","credentials":{"userId":"","userType":0,"password":["k7","k1","k1","k9"],' +
      '"rememberUserNumber":true,"forceLogin":false,"recaptcha":"captcha","alternativeAuth":false,"otp":"",' +
      '"monitor":{"event":"307","data":"risk"},"csid":"csid","cardNumber":"8000000000000001","keyboard":"layout",' +
      '"typeLogin":"1"}}',
  ],
  [
    'password recovery',
    () => ResetPasswordRequest.createFormObject(recovery, 'captcha'),
    '{"recaptcha":"captcha","userId":"1001","userType":"1","userNumber":"40000001",' +
      '"reporting":{"documentNumber":"40000001","documentType":"1",' +
      '"transversal":{"channel":"App","device":"002","location":"Lima, Perú","operationType":"05"}},' +
      '"monitor":{"eventCode":"307","data":"risk"}}',
  ],
])('builds the request that the bank expects: %s', (_name, create, json) => {
  expect(JSON.stringify(create())).toBe(json);
});
