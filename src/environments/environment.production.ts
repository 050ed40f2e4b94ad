import type { Environment } from './environment.model';

/** The build for the bank. */
export const environment: Environment = {
  production: true,
  wtpLinkCreditCancel: 'https://example.com/credit-cancel',
  wtpLinkCreditAmortize: 'https://example.com/credit-amortize',
  apiParvel: { uri: 'https://api.example.com/zov' },
  adobeAnalyticsUrl: 'https://tags.example.com/tag.js',
  adobeTarget: { uri: 'https://target.example.com' },
  digipass: { salt: 'A'.repeat(80), staticVector: '00'.repeat(319), storageName: 'parveleSecureStorage' },
  digitalBanking: { event: '307' },
  recaptcha: 'A'.repeat(40),
  version: '4.1.0',
  collector: { baseUrl: 'https://collector.example.com', cid: 'quenora' },
  fingerprint: Array(32).fill('00').join(':'),
};
