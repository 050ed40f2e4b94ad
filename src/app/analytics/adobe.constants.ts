/** The bank's account at the personalisation service, and fixed values of the requests. */
export const ADOBE_TARGET = {
  client: 'quenora',
  channel: 'web',
  headers: { contentType: 'application/json', cacheControl: 'no-cache' },
} as const;

export const ADOBEANALITYCSEVENTS = { pageTrack: 'pageTrack', trackAction: 'trackAction' } as const;

/** Names of the pages in analytics reports. */
export const MODULEANDPAGENAME = {
  moneyExchangeData: 'money-exchange/money-exchange/quote',
  moneyExchangeAccounts: 'money-exchange/money-exchange/select-accounts',
} as const;
