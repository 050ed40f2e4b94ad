import { chromium, type Locator, type Page } from '@playwright/test';
import { randomUUID } from 'node:crypto';
import { basename } from 'node:path';
import { WORLD_COOKIE } from '../../sandbox/rules/world.ts';
import { findBrowser } from './browser.mjs';
import { zoneAt } from './time-zone.ts';

/** An everyday phone is about this many times slower than the machine that the app is built on. */
export const SLOWER = 4;
export const SHOWN_PAGE = 'ion-router-outlet > .ion-page:not(.ion-page-invisible, .ion-page-hidden)';

/** A weak mobile connection, in milliseconds and bytes per second. */
const SLOW_NETWORK = { offline: false, latency: 562, downloadThroughput: 180_000, uploadThroughput: 84_000 };
/** After this, a step has failed, also on a busy machine. */
const TIMEOUT_MS = 20_000;

const launch = () => chromium.launch({ executablePath: findBrowser() });

/** Name and version: different browsers give different results. */
export async function browserName(): Promise<string> {
  const browser = await launch();
  const name = `${basename(findBrowser() ?? 'chromium')} ${browser.version()}`;
  await browser.close();
  return name;
}

/** Runs `use` with a page in a new browser, and closes the browser also when `use` fails. */
export async function withSlowPhone<T>(use: (page: Page) => Promise<T>, { slowNetwork = false } = {}): Promise<T> {
  const browser = await launch();
  try {
    const page = await browser.newPage({
      viewport: { width: 390, height: 844 },
      hasTouch: true,
      isMobile: true,
      timezoneId: zoneAt(12),
    });
    page.setDefaultTimeout(TIMEOUT_MS);
    await page.addInitScript(feel);
    const browserTools = await page.context().newCDPSession(page);
    await browserTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    if (slowNetwork) await browserTools.send('Network.emulateNetworkConditions', SLOW_NETWORK);
    return await use(page);
  } finally {
    await browser.close();
  }
}

/** Opens the sandbox build on its first page, with a bank of its own. */
export async function openSandbox(page: Page, url: string): Promise<void> {
  await page.context().addCookies([{ name: WORLD_COOKIE, value: randomUUID(), url }]);
  await page.goto(url);
  await page.locator(SHOWN_PAGE).waitFor();
}

/** Opens the sign-in from the welcome page, which a new phone shows first. */
export const signInButton = (page: Page): Locator =>
  page.locator('qno-welcome').getByRole('button', { name: 'Ingresar' });

/** Opens any page of the app directly, as a campaign does. Works only after the home was shown. */
export const openAddress = (page: Page, path: string): Promise<boolean> =>
  page.evaluate((target) => document.dispatchEvent(new CustomEvent('AppRoute', { detail: { path: target } })), path);

/** What the user waits for after a tap: an element that has this text and was not visible before. */
export interface Sight {
  readonly css: string;
  readonly text?: string;
}

interface Shift extends PerformanceEntry {
  readonly value: number;
  /** The user has just tapped or typed, so the change is expected. */
  readonly hadRecentInput: boolean;
}

/** What the page notes about itself. */
interface Felt {
  tapped: number;
  /** When the wanted sight was painted. */
  seen: Promise<number>;
  slowest: number;
  moved: number;
}

type FeelingPage = typeof globalThis & { felt: Felt };

/** Notes taps, the slowest answer to a tap or key, and unexpected layout shifts. Runs in the page. */
function feel(): void {
  const felt: Felt = { tapped: 0, seen: Promise.resolve(0), slowest: 0, moved: 0 };
  Object.assign(globalThis, { felt });
  // Otherwise the list of requests ends after 250.
  performance.setResourceTimingBufferSize(10_000);
  addEventListener('click', ({ timeStamp }) => (felt.tapped = timeStamp), { capture: true });
  new PerformanceObserver((list) => {
    for (const { value, hadRecentInput } of list.getEntries() as Shift[]) if (!hadRecentInput) felt.moved += value;
  }).observe({ type: 'layout-shift' });
  new PerformanceObserver((list) => {
    for (const { duration } of list.getEntries()) felt.slowest = Math.max(felt.slowest, duration);
  }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
}

/** The page's notes so far. The slowest answer is forgotten, so that each step has its own. */
export const readFelt = (page: Page): Promise<Pick<Felt, 'moved' | 'slowest'>> =>
  page.evaluate(() => {
    const { felt } = globalThis as FeelingPage;
    const { moved, slowest } = felt;
    felt.slowest = 0;
    return { moved, slowest };
  });

/** Notes when the first new element that fits has been painted. Runs in the page. */
function watchFor({ css, text = '' }: Sight): void {
  const visible = (element: Element) =>
    element.textContent.includes(text) && element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
  const before = new Set([...document.querySelectorAll(css)].filter(visible));
  (globalThis as FeelingPage).felt.seen = new Promise((resolve) => {
    const look = () => {
      const found = [...document.querySelectorAll(css)].some((element) => !before.has(element) && visible(element));
      // The timer runs once the frame has been painted.
      if (found) setTimeout(() => resolve(performance.now()));
      else requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
}

/** Milliseconds from the last tap until the sight was painted, on top of the bank's answers. Runs in the page. */
async function timeSinceTap(timeout: number): Promise<number> {
  const { felt } = globalThis as FeelingPage;
  const seen = await Promise.race([
    felt.seen,
    new Promise<never>((_, reject) => setTimeout(reject, timeout, 'nothing new appeared')),
  ]);
  const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
  let waited = 0;
  let answered = felt.tapped;
  for (const { name, startTime, responseEnd } of files) {
    if (!name.includes('/zov/') || responseEnd > seen || responseEnd < answered) continue;
    waited += responseEnd - Math.max(startTime, answered);
    answered = responseEnd;
  }
  return seen - felt.tapped - waited;
}

/** Taps, and gives the milliseconds until the sight is painted. Without a sight it waits for another page. */
export async function timeTo(page: Page, target: Locator, sight: Sight = { css: SHOWN_PAGE }): Promise<number> {
  // Waits until the target can be tapped. The tap itself is a plain one, because Playwright's own takes part of the page's time.
  await target.click({ trial: true });
  const { x, y, width, height } = (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
  await page.evaluate(watchFor, sight);
  await page.mouse.click(x + width / 2, y + height / 2);
  const time = await page.evaluate(timeSinceTap, TIMEOUT_MS);
  // The page's transition ends.
  await page.waitForTimeout(400);
  return time;
}
