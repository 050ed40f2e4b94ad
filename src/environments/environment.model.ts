/** Settings from the build. They contain secrets, so never log or show them. */
export interface Environment {
  readonly production: boolean;
  /** Addresses of the bank's chat for paying off a credit or part of it. */
  readonly wtpLinkCreditCancel: string;
  readonly wtpLinkCreditAmortize: string;
  /** Address of the bank's API, without a slash at the end. The session token is sent only to this address. */
  readonly apiParvel: { readonly uri: string };
  readonly adobeAnalyticsUrl: string;
  /** Address of the personalisation service, without a slash at the end. */
  readonly adobeTarget: { readonly uri: string; readonly trackingServer: string; readonly propertyToken: string };
  /** Settings of the digital-token plugin. */
  readonly digipass: { readonly salt: string; readonly staticVector: string; readonly storageName: string };
  /** Event code in requests with device-risk data. */
  readonly digitalBanking: { readonly event: string };
  readonly recaptcha: string;
  /** Version of the build. The app shows the version that the phone reports instead. */
  readonly version: string;
  /** Service that finds the location of an IP address. */
  readonly ipLocation: { readonly uri: string; readonly key: string };
  readonly collector: { readonly baseUrl: string; readonly cid: string };
  /** SHA-256 of the API server's certificate: 32 upper-case pairs joined by colons. */
  readonly fingerprint: string;
}
