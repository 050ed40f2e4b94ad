import { join } from 'node:path';
import { chromium, type Page } from '@playwright/test';
import { startServer } from '../sandbox/server.ts';
import { environment } from '../src/environments/environment.production.ts';
import { findBrowser } from './lib/browser.mjs';
import { root } from './lib/set-up.mjs';

/** An everyday phone is about this many times slower than the machine that the app is built on. */
const SLOWER = 4;
const ROUNDS = 3;
const SHOWN_PAGE = 'ion-router-outlet > .ion-page:not(.ion-page-invisible, .ion-page-hidden)';

/** Pages in the order in which a user reaches them; each `open` is the tap that leads there from the page before. */
const PAGES: readonly { readonly name: string; readonly open: (page: Page) => Promise<unknown> }[] = [
  { name: 'sign-in', open: (page) => changeAddress(page, '/login') },
];

/** For a page that no button leads to: the router follows the address as it does with the phone's back button. */
function changeAddress(page: Page, path: string): Promise<void> {
  return page.evaluate((address) => {
    history.pushState({}, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
  }, path);
}

async function measureOnce(url: string): Promise<Map<string, number>> {
  const results = new Map<string, number>();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true });
  // The stand-in bank answers for the bank; the outside services are not there.
  await page.route(
    ({ origin }) => origin !== url,
    async (route) => {
      const address = route.request().url();
      if (!address.startsWith(environment.apiParvel.uri)) return route.abort();
      const response = await route.fetch({ url: address.replace(environment.apiParvel.uri, `${url}/zov`) });
      return route.fulfill({ response, headers: { ...response.headers(), 'access-control-allow-origin': '*' } });
    },
  );
  const browserTools = await page.context().newCDPSession(page);
  await browserTools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  await browserTools.send('Network.enable');
  const code = new Set<string>();
  let bytes = 0;
  browserTools.on('Network.responseReceived', ({ requestId, type }) => {
    if (type === 'Script' || type === 'Stylesheet') code.add(requestId);
  });
  browserTools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (code.has(requestId)) bytes += encodedDataLength;
  });

  const started = performance.now();
  await page.goto(url);
  await page.locator(SHOWN_PAGE).waitFor();
  results.set('first page, ms', performance.now() - started);
  results.set('JS and CSS until then, kB', bytes / 1000);
  const paint = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0]?.startTime);
  results.set('first paint, ms', paint ?? NaN);

  for (const { name, open } of PAGES) {
    await page.locator(SHOWN_PAGE).evaluateAll((pages) => pages.forEach((shown) => shown.classList.add('measured')));
    const tapped = performance.now();
    await open(page);
    await page.locator(`${SHOWN_PAGE}:not(.measured)`).waitFor();
    results.set(`tap to ${name}, ms`, performance.now() - tapped);
    await page.waitForTimeout(500);
  }
  await browser.close();
  return results;
}

const bank = await startServer({ port: 0, appFolder: join(root, 'dist/production/browser') });
const rounds: Map<string, number>[] = [];
for (let round = 0; round < ROUNDS; round++) rounds.push(await measureOnce(bank.url));
await bank.close();

console.log(`\nOn a processor slowed down ${SLOWER} times, best of ${ROUNDS}:\n`);
for (const name of rounds[0]?.keys() ?? []) {
  const best = Math.min(...rounds.map((round) => round.get(name) ?? NaN));
  console.log(`  ${name.padEnd(28)}${best.toFixed(0).padStart(6)}`);
}
