import { WEB_PASSWORD } from '../../sandbox/rules/seed/people.ts';
import type { Result } from '../lib/results.ts';
import { signInButton, readFelt, openSandbox, timeTo, withSlowPhone } from '../lib/slow-phone.ts';

interface Seen {
  placeholder?: number;
  amount?: number;
}

/** Notes when the home's first placeholder and first amount stand. Runs in the page. */
function watchHome(): void {
  // The one-time hint would lie over the tabs.
  localStorage.setItem('quenora:validatePopover', 'true');
  const seen: Seen = {};
  Object.assign(globalThis, { seen });
  const note = (name: keyof Seen, selector: string) => {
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
}

/** From the sign-in to the home and its neighbour. */
export const measureHome = (url: string): Promise<Result[]> =>
  withSlowPhone(async (page) => {
    await page.addInitScript(watchHome);
    await openSandbox(page, url);
    await signInButton(page).click();
    await page.getByPlaceholder('Ingresa tu DNI').pressSequentially('40000006');
    await page.getByPlaceholder('Ingresa tu contraseña').fill(WEB_PASSWORD);
    const { moved: movedBefore } = await readFelt(page);
    await page.locator('qno-sign-in').getByRole('button', { name: 'Ingresar' }).click();
    await page.locator('qno-home li .balance').first().waitFor();
    await page.waitForTimeout(2000);
    const { placeholder, amount } = await page.evaluate(() => {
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
      };
    });
    const { moved } = await readFelt(page);
    const tab = page.getByRole('navigation').getByRole('button', { name: 'Cuenta' });
    const tabTime = await timeTo(page, tab);
    const browserTools = await page.context().newCDPSession(page);
    await browserTools.send('HeapProfiler.collectGarbage');
    const { usedSize } = await browserTools.send('Runtime.getHeapUsage');
    return [
      { what: 'from the open session to the home', value: placeholder, aim: 200 },
      { what: 'from the balances to the amounts', value: amount },
      { what: 'layout shift', value: moved - movedBefore, aim: 0.05, digits: 3 },
      { what: 'account tab', value: tabTime, aim: 400 },
      { what: 'JavaScript heap, kB', value: usedSize / 1000 },
    ];
  });
