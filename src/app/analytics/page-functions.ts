/**
 * The bank's campaigns call these global functions, so their names must not change. Each of them sends an event with
 * its arguments by name.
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

/** Call it before the app starts: campaigns may load first. */
export function definePageFunctions(): void {
  for (const [name, [event, ...fields]] of Object.entries(PAGE_FUNCTIONS)) {
    const raise = (...values: readonly unknown[]) => {
      const detail = Object.fromEntries(fields.map((field, index) => [field, values[index]]));
      document.dispatchEvent(new CustomEvent(event, { detail }));
    };
    Object.assign(globalThis, { [name]: raise });
  }
}
