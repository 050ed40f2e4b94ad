import type { Environment } from './environment.model';

/** For the sandbox build. The stand-in bank has the same address as the app. */
export const environment: Environment = {
  production: false,
  wtpLinkCreditCancel: 'https://example.com/credit-cancel',
  wtpLinkCreditAmortize: 'https://example.com/credit-amortize',
  apiParvel: { uri: `${location.origin}/zov` },
  adobeAnalyticsUrl: `${location.origin}/sandbox/tag.js`,
  adobeTarget: {
    uri: location.origin,
    trackingServer: location.host,
    propertyToken: '00000000-0000-0000-0000-000000000000',
  },
  digipass: {
    salt: 'sandbox_salt_'.repeat(7).slice(0, 80),
    staticVector: '5A'.repeat(319),
    storageName: 'parveleSecureStorage',
  },
  digitalBanking: { event: '307' },
  recaptcha: 'sandbox_site_key_sandbox_site_key_000000',
  version: '4.1.0',
  ipLocation: { uri: location.origin, key: '00000000-0000-0000-0000-000000000000' },
  collector: { baseUrl: `${location.origin}/sandbox/collector`, cid: 'quenora' },
  fingerprint: Array(32).fill('5A').join(':'),
};
