/** Draws on a revolving credit line. */
export const ENDPOINT_LINE_TURN = {
  validate: '/user/api/campaign/validation',
  save: '/credits-payment-bpe/api/campaign/save',
  report: '/user/api/campaign/send-email',
  calculateQuote: '/credits-payment-bpe/api/campaign/calculate-fee',
} as const;
