/**
 * The bank's campaigns reach the app through these functions of the page, and know them by exactly these names. Each
 * raises an event of the page, which holds the function's arguments by name.
 */
export const PAGE_FUNCTIONS: Readonly<Record<string, readonly [event: string, ...fields: string[]]>> = {
  ejecutEventAppRoute: ['AppRoute', 'path'],
  ejecutEventNumOfferPromotions: ['numOffer', 'numOffers', 'numPromotions'],
  ejecutEventActiveDiscover: ['activeDiscover', 'activeDiscover'],
  ejecutEventFormGrowth: ['dataForm', 'dataForm'],
  executActiveLineTurn: ['activeLineTurn', 'activeLineTurn'],
  executEventProductDetail: ['productDetail', 'productDetail'],
  executeEventSendUrl: ['SendUrl', 'SendUrl'],
  executeEventActiveMoneyExchange: ['activeMoneyExchange', 'activeMoneyExchange'],
  executeEventActiveTransfersWithCVD: ['activeTransfersWithCVD', 'activeTransfersWithCVD'],
};

/** They stand before the app starts: campaigns come with it. */
export function definePageFunctions(): void {
  for (const [name, [event, ...fields]] of Object.entries(PAGE_FUNCTIONS)) {
    const raise = (...values: readonly unknown[]) => {
      const detail = Object.fromEntries(fields.map((field, index) => [field, values[index]]));
      document.dispatchEvent(new CustomEvent(event, { detail }));
    };
    Object.assign(globalThis, { [name]: raise });
  }
}
