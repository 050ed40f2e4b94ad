// The bank's campaigns reach the app through these functions: each raises an event of the page, with its arguments by
// name. Campaign scripts know them by exactly these names.
(() => {
  const define = (name, event, ...fields) => {
    window[name] = (...values) => {
      const detail = Object.fromEntries(fields.map((field, index) => [field, values[index]]));
      document.dispatchEvent(new CustomEvent(event, { detail }));
    };
  };
  define('ejecutEventAppRoute', 'AppRoute', 'path');
  define('ejecutEventNumOfferPromotions', 'numOffer', 'numOffers', 'numPromotions');
  define('ejecutEventActiveDiscover', 'activeDiscover', 'activeDiscover');
  define('ejecutEventFormGrowth', 'dataForm', 'dataForm');
  define('executActiveLineTurn', 'activeLineTurn', 'activeLineTurn');
  define('executEventProductDetail', 'productDetail', 'productDetail');
  define('executeEventSendUrl', 'SendUrl', 'SendUrl');
  define('executeEventActiveMoneyExchange', 'activeMoneyExchange', 'activeMoneyExchange');
  define('executeEventActiveTransfersWithCVD', 'activeTransfersWithCVD', 'activeTransfersWithCVD');
})();
