import type { Environment } from './environment.model.ts';

// tools/build.ts runs this file for the bank's build. The app contains only the result.

/** Settings that still have their placeholder. */
export const placeholders: string[] = [];

/** Secrets come from environment variables, never from the repository. */
function setting(name: string, placeholder: string): string {
  const value = process.env[name];
  if (!value) placeholders.push(name);
  return value || placeholder;
}

export const environment: Environment = {
  production: true,
  wtpLinkCreditCancel: setting('QUENORA_CREDIT_CANCEL_LINK', 'https://example.com/credit-cancel'),
  wtpLinkCreditAmortize: setting('QUENORA_CREDIT_AMORTIZE_LINK', 'https://example.com/credit-amortize'),
  apiParvel: { uri: setting('QUENORA_API_URI', 'https://api.example.com/zov') },
  adobeAnalyticsUrl: setting('QUENORA_ANALYTICS_URL', 'https://tags.example.com/tag.js'),
  adobeTarget: {
    uri: setting('QUENORA_PERSONALISATION_URI', 'https://target.example.com'),
    trackingServer: setting('QUENORA_ANALYTICS_TRACKING_SERVER', 'tracking.example.com'),
    propertyToken: setting('QUENORA_PERSONALISATION_TOKEN', '00000000-0000-0000-0000-000000000000'),
  },
  digipass: {
    salt: setting('QUENORA_DIGIPASS_SALT', 'A'.repeat(80)),
    staticVector: setting('QUENORA_DIGIPASS_STATIC_VECTOR', '00'.repeat(319)),
    storageName: 'parveleSecureStorage',
  },
  digitalBanking: { event: '307' },
  recaptcha: setting('QUENORA_RECAPTCHA_KEY', 'A'.repeat(40)),
  version: '4.1.0',
  ipLocation: {
    uri: setting('QUENORA_IP_LOCATION_URI', 'https://location.example.com'),
    key: setting('QUENORA_IP_LOCATION_KEY', '00000000-0000-0000-0000-000000000000'),
  },
  collector: {
    baseUrl: setting('QUENORA_COLLECTOR_URL', 'https://collector.example.com'),
    cid: setting('QUENORA_COLLECTOR_CLIENT', 'quenora'),
  },
  fingerprint: setting('QUENORA_API_FINGERPRINT', Array(32).fill('00').join(':')),
};

/** Settings of the monitoring agent. The start page loads its script beside the app, which reads none of them. */
export const monitoring = {
  /** Other addresses from which the agent loads scripts have this origin. */
  cspUrl: setting('QUENORA_MONITORING_URL', 'https://monitoring.example.com'),
  /** Also names the application and holds the key of the agent. */
  jsUrl: setting('QUENORA_MONITORING_SCRIPT_URL', 'https://monitoring.example.com/agent.js'),
  beaconUrl: setting('QUENORA_MONITORING_BEACON_URL', 'https://monitoring.example.com/beacon'),
};
