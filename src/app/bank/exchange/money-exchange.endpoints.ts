/** Buying and selling dollars at a reserved rate. */
export const ENDPOINT_MONEY_EXCHANGE = {
  calculate: '/transfer/api/transfer/own/calculate',
  reserve: '/transfer/api/transfer/own/reserve',
  unlockReserve: '/transfer/api/transfer/own/unlock-reserve',
  saveMoneyExchange: '/transfer/api/authorization/transfer/money-exchange/save',
  shareImg: '/query/api/constancy/money-exchange/share/base64',
} as const;
