import type { Page } from '@playwright/test';
import { join } from 'node:path';
import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { startServer } from '../sandbox/server.ts';
import { environment } from '../src/environments/environment.production.ts';
import { ABROAD_FLOWS } from './flows/abroad.ts';
import { ACCOUNT_FLOWS } from './flows/accounts.ts';
import { AUTHORIZATION_FLOWS } from './flows/authorizations.ts';
import { CREDIT_FLOWS } from './flows/credits.ts';
import { measureFlow } from './flows/flow.ts';
import { ONBOARDING_FLOWS } from './flows/onboarding.ts';
import { OPERATION_FLOWS } from './flows/operations.ts';
import { PASSWORD_FLOWS } from './flows/passwords.ts';
import { PAYMENT_FLOWS } from './flows/payments.ts';
import { TAX_FLOWS } from './flows/taxes.ts';
import { TOKEN_FLOWS } from './flows/token.ts';
import { TRANSFER_FLOWS } from './flows/transfers.ts';
import { root } from './lib/set-up.mjs';
import { browserName, openBrowser, openSignIn, SHOWN_PAGE, SLOWER, timeTo } from './lib/slow-phone.ts';

const ROUNDS = 3;

/** Pages in the order in which a user reaches them; each `open` is the tap that leads there from the page before. */
const PAGES: readonly { readonly name: string; readonly open: (page: Page) => Promise<unknown> }[] = [
  { name: 'sign-in', open: (page) => openSignIn(page) },
];

/** Opens the production build. */
async function openBankBuild(url: string, results: Map<string, number>, slowNetwork = false): Promise<Page> {
  const { page } = await openBrowser({ slowNetwork });
  // The stand-in bank answers instead of the bank. Other services are blocked.
  await page.route(
    ({ origin }) => origin !== url,
    async (route) => {
      const address = route.request().url();
      if (!address.startsWith(environment.apiParvel.uri)) return route.abort();
      const response = await route.fetch({ url: address.replace(environment.apiParvel.uri, `${url}/zov`) });
      return route.fulfill({ response, headers: { ...response.headers(), 'access-control-allow-origin': '*' } });
    },
  );
  const started = performance.now();
  await page.goto(url);
  await page.locator(SHOWN_PAGE).waitFor();
  results.set(`first page${slowNetwork ? ' on a slow network' : ''}, ms`, performance.now() - started);
  return page;
}

/** Measures the production build, up to the pages that need no session. */
async function measureStart(url: string, results: Map<string, number>): Promise<void> {
  const page = await openBankBuild(url, results);
  const { paint, bytes } = await page.evaluate(() => {
    const paint = performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? NaN;
    const code = (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).filter(
      ({ name, responseEnd }) => /\.(js|css)$/.test(name) && responseEnd <= paint,
    );
    return { paint, bytes: code.reduce((sum, { transferSize }) => sum + transferSize, 0) };
  });
  results.set('first paint, ms', paint);
  results.set('JS and CSS until then, kB', bytes / 1000);
  for (const { name, open } of PAGES) results.set(`tap to ${name}, ms`, await timeTo(page, open));
  await page.context().browser()?.close();

  const slow = await openBankBuild(url, results, true);
  await slow.context().browser()?.close();
}

interface Seen {
  placeholder?: number;
  amount?: number;
  moved: number;
}

/** Notes in the page when the home's first placeholder and first amount stand, and how far things have moved. */
function watchHome(): void {
  // The one-time hint would lie over the tabs.
  localStorage.setItem('quenora:validatePopover', 'true');
  const seen: Seen = { moved: 0 };
  Object.assign(globalThis, { seen });
  const note = (name: 'placeholder' | 'amount', selector: string) => {
    // The timer runs once the frame has been painted.
    if (document.querySelector(`qno-home ${selector}`)) setTimeout(() => (seen[name] ??= performance.now()));
  };
  const look = () => {
    if (document.querySelector('qno-home')?.checkVisibility({ opacityProperty: true })) {
      note('placeholder', '.skeleton');
      note('amount', 'li .balance');
    }
    if (!seen.amount) requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
  new PerformanceObserver((list) => {
    const shifts = list.getEntries() as (PerformanceEntry & { readonly value: number })[];
    if (location.pathname === '/main/home') for (const { value } of shifts) seen.moved += value;
  }).observe({ type: 'layout-shift' });
}

/** Outside the bank's shell nobody signs in to its own build: from here on the sandbox build stands in. */
async function measureHome(url: string, results: Map<string, number>): Promise<void> {
  const { browser, page, browserTools } = await openBrowser();
  await page.addInitScript(watchHome);
  await page.goto(url);
  await page.locator(SHOWN_PAGE).waitFor();
  await openSignIn(page);
  await page.getByPlaceholder('Ingresa tu DNI').pressSequentially('40000006');
  await page.getByPlaceholder('Ingresa tu contraseña').fill(WEB_PASSWORD);
  await page.locator('qno-sign-in').getByRole('button', { name: 'Ingresar' }).click();
  await page.locator('qno-home li .balance').first().waitFor();
  await page.waitForTimeout(2000);
  const { placeholder, amount, moved } = await page.evaluate(() => {
    const { seen } = globalThis as unknown as { readonly seen: Required<Seen> };
    const answered = (...paths: string[]) =>
      Math.max(
        ...(performance.getEntriesByType('resource') as PerformanceResourceTiming[])
          .filter(({ name }) => paths.some((path) => name.endsWith(path)))
          .map(({ responseEnd }) => responseEnd),
      );
    return {
      placeholder: seen.placeholder - answered('/me/growth', '/user/api/company', '/menu/permissions'),
      amount: seen.amount - answered('/product/balances'),
      moved: seen.moved,
    };
  });
  results.set('session to home, ms', placeholder);
  results.set('balances to amounts, ms', amount);
  results.set('layout shift, thousandths', moved * 1000);

  const tab = page.getByRole('navigation').getByRole('button', { name: 'Cuenta' });
  results.set('tap to account tab, ms', await timeTo(page, () => tab.click()));
  await browserTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await browserTools.send('Runtime.getHeapUsage');
  results.set('JavaScript heap, kB', usedSize / 1000);
  await browser.close();
}

/** Each area has its own file in `flows`. */
const FLOWS = [
  ...ABROAD_FLOWS,
  ...ACCOUNT_FLOWS,
  ...AUTHORIZATION_FLOWS,
  ...CREDIT_FLOWS,
  ...ONBOARDING_FLOWS,
  ...OPERATION_FLOWS,
  ...PASSWORD_FLOWS,
  ...PAYMENT_FLOWS,
  ...TAX_FLOWS,
  ...TOKEN_FLOWS,
  ...TRANSFER_FLOWS,
];

const serve = (build: string) => startServer({ port: 0, appFolder: join(root, 'dist', build, 'browser') });
const bank = await serve('production');
const sandbox = await serve('sandbox');
const rounds: Map<string, number>[] = [];
for (let round = 0; round < ROUNDS; round++) {
  const results = new Map<string, number>();
  await measureStart(bank.url, results);
  await measureHome(sandbox.url, results);
  if (!process.argv.includes('start')) for (const flow of FLOWS) await measureFlow(sandbox.url, flow, results);
  rounds.push(results);
}
await bank.close();
await sandbox.close();

console.log(`\n${await browserName()} on a processor slowed down ${SLOWER} times, best of ${ROUNDS}:\n`);
for (const name of rounds[0]?.keys() ?? []) {
  const best = Math.min(...rounds.map((round) => round.get(name) ?? NaN));
  console.log(`  ${name.padEnd(48)}${best.toFixed(0).padStart(6)}`);
}
