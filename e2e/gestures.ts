import { expect, type Locator, type Page } from '@playwright/test';

/** What a finger does. A script is faster than any user, so these functions wait as a user does. */

const MOVING = [
  // While the app goes from one page to the next, both are shown.
  'ion-router-outlet > .ion-page:not(.ion-page-hidden) ~ .ion-page:not(.ion-page-hidden)',
  // While a dialog or a sheet closes, it takes no taps.
  ':is(ion-alert, ion-modal)[style*="pointer-events: none"]',
].join();

/** The app's buttons ignore a second tap within a second. Marks a tapped button during this time. */
function markTapped(): void {
  addEventListener('click', ({ target }) => {
    const button = target instanceof Element ? target.closest('button') : undefined;
    button?.setAttribute('data-tapped', '');
    setTimeout(() => button?.removeAttribute('data-tapped'), 1000);
  });
}

/**
 * In idle time the app loads the code of its dialogs and that of all pages. The pages would take longer than most
 * stories, which open only a few, so idle time ends with the dialogs.
 */
function idleUntilDialogs(): void {
  const whenIdle = globalThis.requestIdleCallback.bind(globalThis);
  globalThis.requestIdleCallback = (callback, options) =>
    customElements.get('ion-alert') ? 0 : whenIdle(callback, options);
}

/** On iPhones a tapped button takes no focus, so that nothing has it. Call it before the app opens. */
export const tapAsOnIphone = (page: Page): Promise<unknown> =>
  page.addInitScript(() =>
    addEventListener('mousedown', (press) => {
      if (!(press.target instanceof Element) || press.target.closest('input, textarea')) return;
      press.preventDefault();
      if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
    }),
  );

/** Makes all actions and checks of a story wait until the next page is there and closed dialogs are gone. */
export async function actLikeUser(page: Page): Promise<void> {
  await page.addInitScript(idleUntilDialogs);
  await page.addInitScript(markTapped);
  await page.addLocatorHandler(page.locator(MOVING).filter({ visible: true }).first(), () => Promise.resolve());
}

/** Taps a button, but never the same one twice within a second. */
export const tap = (place: Page | Locator, name: string | RegExp): Promise<void> =>
  place.getByRole('button', { name, exact: true }).and(place.locator(':not([data-tapped])')).last().click();

/**
 * Waits until the app's buttons take taps again, also those of hidden pages: the user may go back to one. `tap` does
 * this by itself.
 */
export async function nextTap(page: Page): Promise<void> {
  await page.waitForFunction(() => !document.querySelector('qno-button [data-tapped]'));
}

/** Takes the phone off the network. In a browser, code that is still on its way would never arrive. */
export async function goOffline(page: Page): Promise<void> {
  await page.waitForFunction(() => customElements.get('ion-alert'));
  await page.waitForFunction(async () => {
    const loaded = () => performance.getEntriesByType('resource').length;
    const before = loaded();
    await new Promise((resolve) => setTimeout(resolve, 500));
    return loaded() === before;
  });
  await page.context().setOffline(true);
}

/** Holds the next request to an address until the returned function is called. */
export async function hold(page: Page, address: string): Promise<() => void> {
  const { promise, resolve } = Promise.withResolvers<void>();
  const waits = [promise];
  // Not with `times`: Playwright removes such a route at its end, and with the last route it lets all held requests go.
  await page.route(address, async (route) => {
    await waits.pop();
    await route.fallback();
  });
  return resolve;
}

/** Chooses an option of a picker. */
export async function pick(page: Page, picker: Locator, option: string): Promise<void> {
  await picker.click();
  const sheet = page.locator('ion-modal');
  await sheet.getByText(option).click();
  await tap(page, 'Aceptar');
  await expect(sheet).toBeHidden();
}

/** Types into an empty field. While its page is still hidden, a field takes no focus, so the user taps it first. */
export async function typeInto(field: Locator, text: string): Promise<void> {
  await field.click();
  await field.pressSequentially(text);
}

/** Types a word as on Android's keyboards: they hold it until it is finished, and write all of it with each key. */
export async function holdWord(page: Page, word: string): Promise<void> {
  const keyboard = await page.context().newCDPSession(page);
  for (let end = 1; end <= word.length; end++) {
    const cursor = { selectionStart: end, selectionEnd: end };
    await keyboard.send('Input.imeSetComposition', { text: word.slice(0, end), ...cursor });
  }
}

/** Replaces the amount of a field. */
export async function typeAmount(field: Locator, digits: string): Promise<void> {
  await field.click();
  await field.press('ControlOrMeta+a');
  await field.press('Delete');
  await field.pressSequentially(digits);
}
