/** Exchange rates. `CustomerService` asks for the same company's rate as `rateCompany`, but encrypted. */
export const ENDPOINT_EXCHANGE_RATE = {
  rate: '/user/api/exchange-rate',
  rateUSD: '/user/api/exchange-rate/USD',
  rateSpecial: '/user/api/exchange-rate/special/{ticket}',
  rateCompany: '/user/api/exchange-rate/company',
  validate: '/transfer/api/transfer/exchange-rate/validate',
} as const;
