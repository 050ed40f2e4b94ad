/** Credits to look at. */
export const ENDPOINT_CONSULT_CREDIT_PAYMENT = {
  inquiry: '/query/api/bpe/inquiry',
  detail: '/query/api/bpe/detail',
  quotaDetail: '/query/api/bpe/detail/quota',
  report: '/query/api/report/bpe/detail/quota/email',
} as const;

/** Credits to pay. */
export const ENDPOINT_CREDIT_PAYMENT = {
  validateSchedules: '/credits-payment-bpe/api/credits/validate-schedules-dates',
  inquiry: '/credits-payment-bpe/api/credits/inquiry',
  detail: '/credits-payment-bpe/api/credits/detail',
  quotaDetail: '/credits-payment-bpe/api/credits/detail/quota',
  validatePaymentInProcess: '/credits-payment-bpe/api/credits/credit-number/validate',
  creditPaymentSave: '/credits-payment-bpe/api/credits-payment/authorization/save',
  downloadConstancy: '/credits-payment-bpe/api/credits/share/base64',
  detailTyC: '/credits-payment-bpe/api/terms-conditions/obtain-detail',
  acceptTyC: '/credits-payment-bpe/api/conditions/accept',
} as const;
