/** People of the bank who look after the company. */
export const ENDPOINT_COMPANY = {
  ejecutives: '/user/api/company/broker',
} as const;
