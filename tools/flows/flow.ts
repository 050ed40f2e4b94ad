import type { Locator, Page } from '@playwright/test';
import { CARD_PASSWORD, WEB_PASSWORD } from '../../sandbox/rules/seed/people.ts';
import { Steer } from '../../sandbox/steering/steer.ts';
import { openBrowser, openSignIn, SHOWN_PAGE, timeTo } from '../lib/slow-phone.ts';

const DOCUMENT_CARD = 99;

interface Step {
  /** Name of the result. */
  readonly to: string;
  /** Preparation such as filling in a form. Not measured. */
  readonly before?: (page: Page) => Promise<unknown>;
  readonly tap: (page: Page) => Locator;
  /** The element to wait for, if the tap opens no new page. */
  readonly until?: (page: Page) => Locator;
}

/** A series of measured taps. */
export interface Flow {
  readonly name: string;
  /** Type and number of the document: 1 DNI, 3 CE, 5 passport, 99 card. */
  readonly user: readonly [documentType: number, documentNumber: string];
  /** Where it begins. At sign-in, the document and the password are typed already. */
  readonly from?: 'home' | 'sign-in';
  readonly steps: readonly Step[];
}

interface Shift extends PerformanceEntry {
  readonly value: number;
  /** The user has just tapped or typed, so the change is expected. */
  readonly hadRecentInput: boolean;
}

interface Felt {
  moved: number;
  slowest: number;
}

/** Measures unexpected layout shifts, and the slowest response to a tap or key. */
function feel(): void {
  const felt: Felt = { moved: 0, slowest: 0 };
  Object.assign(globalThis, { felt });
  new PerformanceObserver((list) => {
    for (const { value, hadRecentInput } of list.getEntries() as Shift[]) if (!hadRecentInput) felt.moved += value;
  }).observe({ type: 'layout-shift' });
  new PerformanceObserver((list) => {
    for (const { duration } of list.getEntries()) felt.slowest = Math.max(felt.slowest, duration);
  }).observe({ type: 'event', durationThreshold: 16 } as PerformanceObserverInit);
}

export async function measureFlow(
  url: string,
  { name, user, from = 'home', steps }: Flow,
  results: Map<string, number>,
): Promise<void> {
  await new Steer(url).reset();
  const { browser, page } = await openBrowser();
  const [documentType, documentNumber] = user;
  await page.addInitScript((remembered) => {
    localStorage.setItem('quenora:validatePopover', 'true');
    localStorage.setItem('quenora:document_remember', remembered);
  }, JSON.stringify({ documentType, documentNumber }));
  await page.goto(url);
  await page.locator(SHOWN_PAGE).waitFor();
  await openSignIn(page);
  if (documentType === DOCUMENT_CARD) await typeCardKeys(page);
  else await page.getByPlaceholder('Ingresa tu contraseña').fill(WEB_PASSWORD);
  if (from === 'home') {
    await page.locator('qno-sign-in').getByRole('button', { name: 'Ingresar' }).click();
    await page.locator('qno-home li .balance').first().waitFor();
  }
  await page.waitForTimeout(2000);
  await page.evaluate(feel);

  for (const { to, before, tap, until } of steps) {
    await before?.(page);
    const target = tap(page);
    // Scrolls to the button, which the user would see already.
    await target.focus();
    await page.waitForTimeout(500);
    const time = until ? await timeUntil(page, target, until(page)) : await timeTo(page, () => target.click());
    results.set(`${name}: ${to}, ms`, time);
  }
  const { moved, slowest } = await page.evaluate(() => (globalThis as unknown as { readonly felt: Felt }).felt);
  results.set(`${name}: slowest tap or key, ms`, slowest);
  results.set(`${name}: layout shift, thousandths`, moved * 1000);
  await browser.close();
}

async function typeCardKeys(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^Contraseña/ }).click();
  const keypad = page.locator('qno-keyboard-modal');
  for (const key of CARD_PASSWORD) await keypad.getByRole('button', { name: key, exact: true }).click();
  await keypad.waitFor({ state: 'hidden' });
}

async function timeUntil(page: Page, target: Locator, sight: Locator): Promise<number> {
  const tapped = performance.now();
  await target.click();
  await sight.waitFor();
  const time = performance.now() - tapped;
  await page.waitForTimeout(500);
  return time;
}
