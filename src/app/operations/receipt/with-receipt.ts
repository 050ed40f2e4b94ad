/**
 * Loads the code of the receipt right after that of the confirmation page, while the user still reads. Otherwise, on a
 * slow network, the page would go on asking for a confirmation after the money has gone.
 */
export const withReceipt =
  <Page>(loadPage: () => Promise<Page>, loadReceipt: () => Promise<unknown>) =>
  (): Promise<Page> => {
    const page = loadPage();
    // If this fails, the code is loaded when the receipt opens.
    page.then(loadReceipt).catch(() => undefined);
    return page;
  };
