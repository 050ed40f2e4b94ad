/** Accounts with their balances, movements and statements. */
export const ENDPOINT_PRODUCT = {
  products: '/product/api/product',
  balances: '/product/api/product/balances',
  productDetail: '/product/api/product/{accountId}',
  productMovements: '/product/api/product/{accountId}/movement',
  accountStatements: '/product/api/product/{accountId}/account-statement/list',
  accountStatementEmail: '/product/api/product/{accountId}/account-statement/email',
  productShareMovements: '/product/api/product/movement/report',
  saveAccountAlias: '/product/api/product/save/alias',
} as const;
