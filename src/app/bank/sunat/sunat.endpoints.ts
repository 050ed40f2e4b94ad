/** Taxes paid to SUNAT. */
export const ENDPOINT_SUNAT = {
  getAmount: '/external-payment/api/sunat/amount',
  save: '/external-payment/api/sunat/authorization/save',
  history: '/query/api/sunat/historical/inquiry',
  detail: '/query/api/sunat/historical/detail',
  tracker: '/query/api/sunat/historical/tracker',
  share: '/query/api/sunat/constancy/share/base64',
} as const;
