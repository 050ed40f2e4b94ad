/** Everything the app is told at build time. Secrets of a deployment live here and are never logged or shown. */
export interface Environment {
  readonly production: boolean;
  /** Chats with the bank's assistant that open a credit cancellation or amortization. */
  readonly wtpLinkCreditCancel: string;
  readonly wtpLinkCreditAmortize: string;
  /** Base of every REST address; no trailing slash. The bearer token goes only to addresses below it. */
  readonly apiParvel: { readonly uri: string };
  readonly adobeAnalyticsUrl: string;
  /** Origin of the personalisation service; no trailing slash. */
  readonly adobeTarget: { readonly uri: string; readonly trackingServer: string; readonly propertyToken: string };
  /** Settings of the digital-token plugin. */
  readonly digipass: { readonly salt: string; readonly staticVector: string; readonly storageName: string };
  /** Event code that travels with device-risk data. */
  readonly digitalBanking: { readonly event: string };
  readonly recaptcha: string;
  /** Release of the build, for reference: the running app shows the version that the phone reports. */
  readonly version: string;
  /** Service that tells where a public address is. */
  readonly ipLocation: { readonly uri: string; readonly key: string };
  readonly collector: { readonly baseUrl: string; readonly cid: string };
  /** SHA-256 of the API server's certificate: 32 upper-case pairs joined by colons. */
  readonly fingerprint: string;
}
