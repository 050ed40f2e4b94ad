import type { Page } from '@playwright/test';
import { environment } from '../../src/environments/environment.production.ts';
import type { Result } from '../lib/results.ts';
import { signInButton, SHOWN_PAGE, timeTo, withSlowPhone } from '../lib/slow-phone.ts';

/** Opens the production build, and gives the milliseconds until its first page is shown. */
async function openApp(page: Page, url: string): Promise<number> {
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
  return performance.now() - started;
}

/** The bank's build, up to the pages that need no session. */
export async function measureStart(url: string): Promise<Result[]> {
  const results = await withSlowPhone(async (page) => {
    const firstPage = await openApp(page, url);
    const { paint, bytes } = await page.evaluate(() => {
      const paint = performance.getEntriesByName('first-contentful-paint')[0]?.startTime ?? NaN;
      const code = (performance.getEntriesByType('resource') as PerformanceResourceTiming[]).filter(
        ({ name, responseEnd }) => /\.(js|css)$/.test(name) && responseEnd <= paint,
      );
      return { paint, bytes: code.reduce((sum, { transferSize }) => sum + transferSize, 0) };
    });
    return [
      { what: 'first page', value: firstPage },
      { what: 'first paint', value: paint },
      { what: 'JS and CSS until then, kB', value: bytes / 1000, aim: 200 },
      { what: 'sign-in', value: await timeTo(page, signInButton(page)), aim: 400 },
    ];
  });
  const onSlowNetwork = await withSlowPhone((page) => openApp(page, url), { slowNetwork: true });
  return [...results, { what: 'first page on a slow network', value: onSlowNetwork, aim: 3200 }];
}
