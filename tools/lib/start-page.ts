import type { Environment } from '../../src/environments/environment.model.ts';

export interface Monitoring {
  readonly scriptUrl: string;
  readonly beaconUrl: string;
}

/** reCAPTCHA's own addresses: its script, and the frame and requests that the script makes. */
const RECAPTCHA = ['https://www.google.com', 'https://www.gstatic.com'];

const originsOf = (...addresses: string[]) => [...new Set(addresses.map((address) => new URL(address).origin))];

/**
 * Fits the start page to the bank's build: its security policy lets the bank's and the outside services' addresses in
 * beside the app's own, and the monitoring agent runs before everything else. Deferred scripts keep their order, and the
 * app's files load beside them.
 */
export function finishStartPage(html: string, environment: Environment, monitoring: Monitoring): string {
  const scripts = [...originsOf(environment.adobeAnalyticsUrl, monitoring.scriptUrl), ...RECAPTCHA];
  const requests = originsOf(
    environment.apiParvel.uri,
    environment.adobeAnalyticsUrl,
    environment.adobeTarget.uri,
    `https://${environment.adobeTarget.trackingServer}`,
    environment.ipLocation.uri,
    environment.collector.baseUrl,
    monitoring.beaconUrl,
  );
  const policy: Record<string, string[]> = {
    'script-src': scripts,
    'connect-src': [...requests, ...RECAPTCHA],
    'frame-src': RECAPTCHA,
    // Campaign pictures come from wherever the bank keeps them.
    'img-src': ['https:'],
  };
  const opened = Object.entries(policy).reduce(
    (page, [directive, origins]) => page.replace(`${directive} 'self'`, (own) => `${own} ${origins.join(' ')}`),
    html,
  );
  const address = monitoring.scriptUrl.replaceAll('&', '&amp;').replaceAll('"', '&quot;');
  return opened.replace('<!-- monitoring agent -->', () => `<script src="${address}" defer></script>`);
}
