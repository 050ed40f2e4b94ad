import type { Environment } from '../../src/environments/environment.model.ts';

export interface Monitoring {
  readonly cspUrl: string;
  readonly jsUrl: string;
  readonly beaconUrl: string;
}

/** Addresses of reCAPTCHA's script, frame and requests. The rest of these hosts serves scripts of anybody. */
const RECAPTCHA = ['https://www.google.com/recaptcha/', 'https://www.gstatic.com/recaptcha/'];

const originsOf = (...addresses: string[]) => [...new Set(addresses.map((address) => new URL(address).origin))];

/**
 * Changes the start page for the bank's build. The security policy allows the addresses of the bank and of outside
 * services. The app doesn't wait for the monitoring agent.
 */
export function finishStartPage(html: string, environment: Environment, monitoring: Monitoring): string {
  const scripts = [...originsOf(environment.adobeAnalyticsUrl, monitoring.cspUrl, monitoring.jsUrl), ...RECAPTCHA];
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
    // Pictures of campaigns may have any address.
    'img-src': ['https:'],
  };
  const opened = Object.entries(policy).reduce(
    (page, [directive, origins]) => page.replace(`${directive} 'self'`, (own) => `${own} ${origins.join(' ')}`),
    html,
  );
  const address = monitoring.jsUrl.replaceAll('&', '&amp;').replaceAll('"', '&quot;');
  return opened.replace('<!-- monitoring agent -->', () => `<script src="${address}" async></script>`);
}

/** Loads a script beside the app's main one, which would ask for it a second later on a slow network. */
export const preload = (html: string, script: string): string =>
  html.replace('</head>', `<link rel="modulepreload" href="${script}"></head>`);
