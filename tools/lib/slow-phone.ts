import { chromium, type Page } from '@playwright/test';
import { basename } from 'node:path';
import { findBrowser } from './browser.mjs';

/** An everyday phone is about this many times slower than the machine that the app is built on. */
export const SLOWER = 4;
export const SHOWN_PAGE = 'ion-router-outlet > .ion-page:not(.ion-page-invisible, .ion-page-hidden)';

/** A weak mobile connection, in milliseconds and bytes per second. */
const SLOW_NETWORK = { offline: false, latency: 562, downloadThroughput: 180_000, uploadThroughput: 84_000 };

const launch = () => chromium.launch({ executablePath: findBrowser() });

/** Name and version: different browsers give different results. */
export async function browserName(): Promise<string> {
  const browser = await launch();
  const name = `${basename(findBrowser() ?? 'chromium')} ${browser.version()}`;
  await browser.close();
  return name;
}

export async function openBrowser({ slowNetwork = false } = {}) {
  const browser = await launch();
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true });
  const browserTools = await page.context().newCDPSession(page);
  await browserTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  if (slowNetwork) await browserTools.send('Network.emulateNetworkConditions', SLOW_NETWORK);
  return { browser, page, browserTools };
}

/** Opens the sign-in from the welcome page, which a new phone shows first. */
export const openSignIn = (page: Page): Promise<void> =>
  page.locator('qno-welcome').getByRole('button', { name: 'Ingresar' }).click();

/** Opens any page of the app directly, as a campaign does. Works only after the home was shown. */
export const openAddress = (page: Page, path: string): Promise<boolean> =>
  page.evaluate((target) => document.dispatchEvent(new CustomEvent('AppRoute', { detail: { path: target } })), path);

/** Time between a tap and the new page. */
export async function timeTo(page: Page, open: (page: Page) => Promise<unknown>): Promise<number> {
  await page.locator(SHOWN_PAGE).evaluateAll((pages) => pages.forEach((shown) => shown.classList.add('measured')));
  const tapped = performance.now();
  await open(page);
  await page.locator(`${SHOWN_PAGE}:not(.measured)`).waitFor();
  const time = performance.now() - tapped;
  await page.waitForTimeout(500);
  return time;
}
