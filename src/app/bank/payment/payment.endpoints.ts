/** Payment of services and bills. */
export const ENDPOINT_PAYMENT = {
  companies: '/payment-bill/api/payment-bill/company-service',
  servicesByCompany: '/payment-bill/api/payment-bill/service',
  historyBatch: '/query/api/payment-bill/historical/inquiry/batch',
  historyDetail: '/query/api/payment-bill/historical/detail',
  historyservice: '/payment-bill/historical/inquiry/service',
  sharePayment: '/query/api/payment-bill/report',
  payments: '/payment-bill/api/payment-bill/payments',
  frequents: '/payment-bill/api/payment-bill/frequent-operations',
  deleteFrequents: '/payment-bill/api/payment-bill/frequent-operation/{id}/delete',
  savePayment: '/payment-bill/api/authorization/payment-bill/save',
  shareImg: '/query/api/payment-bill/report/constancy/share/base64',
  saveFrequent: '/payment-bill/api/payment-bill/frequent-operation/save',
} as const;
