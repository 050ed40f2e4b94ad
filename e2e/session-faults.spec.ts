/*
 * Puts sessions under unusual conditions and checks that the user either keeps working or lands at
 * sign-in with nothing left from the session before. The faults are a wrong clock, a sleeping
 * phone, a second tab, deleted storage, and empty or missing answers. Page time is moved with
 * Playwright's clock, and the bank's answers are changed through the bank fixture before the call
 * they concern. Several tests sign in a second user with other balances, since the amounts then
 * show whose data is on the screen.
 */
import type { Page } from '@playwright/test';
import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { expect, hideHint, nextTap, test } from './fixtures.ts';

const PRODUCTS = '/product/api/product';
const signInHeading = (page: Page) => page.getByRole('heading', { name: 'Inicia sesión' });
const amounts = (page: Page) => page.locator('qno-home-product li .balance');

for (const [where, minutes] of [
  ['ahead', 20],
  ['behind', -20],
] as const) {
  test(`a phone whose clock is ${where} keeps its session`, async ({ app, bank, page }) => {
    // The life of the token is far shorter than the shift of 20 minutes. An app that compared the
    // bank's expiry time with its own clock would find the token expired at once, or renew it much
    // too late.
    await bank.order({ tokenLife: 60 });
    // For the phone that is behind, -20 * 60_000 gives -1,200,000 ms, so the page starts 20
    // minutes in the past.
    await page.clock.install({ time: Date.now() + minutes * 60_000 });
    await app.signIn('40000002');
    await page.clock.runFor(20_000);
    await expect(page).toHaveURL(/main.home/);
    // Shows the app an active user before the renewal is due. With the next 10 seconds the page
    // has run for 30 of the token's 60, and exactly one renewal must have been sent.
    await page.getByRole('img', { name: 'Quenora Empresas' }).tap();
    await page.clock.runFor(10_000);
    await expect.poll(() => bank.received('/authentication/api/excluded/refresh/token')).toHaveLength(1);
    await expect(page).toHaveURL(/main.home/);
  });
}

test('after the phone has slept, the user is signed out and reads why', async ({ app, page }) => {
  await page.clock.install();
  await app.signIn('40000002');
  await page.getByRole('button', { name: '¡Nuevo!' }).click();
  // Puts a second page on the home, so that the count of pages below can show that the whole stack
  // was removed.
  await app.tab('Cuenta').click();
  await expect(page).toHaveURL(/main.account/);
  await app.emit('app-state', { isActive: false });
  // Its timers did not run in the meantime.
  await page.clock.setSystemTime(Date.now() + 20 * 60_000);
  // This event is the app's chance to notice the 20 minutes, because setSystemTime moves the clock
  // without firing timers.
  await app.emit('app-state', { isActive: true });
  const reason = page.getByRole('heading', { name: 'Tu sesión ha expirado por inactividad' });
  await expect(reason).toBeVisible();
  await expect(page).toHaveURL(/login/);
  await expect(page.locator('ion-router-outlet > .ion-page')).toHaveCount(1);
  await page.clock.runFor(10_000);
  // Neither the phone's own back button nor the browser's history may close the reason or bring a
  // page of the ended session back.
  await app.emit('back-button');
  await page.goBack();
  await expect(reason).toBeVisible();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(signInHeading(page)).toBeVisible();
});

test('“back” keeps the user on the home, and every way to sign-in ends the session', async ({ app, bank, page }) => {
  await app.signIn('40000002');
  await page.getByRole('button', { name: '¡Nuevo!' }).click();
  await page.goBack();
  await expect(page).toHaveURL(/main.home/);
  await expect(amounts(page).first()).toHaveText('S/ 86,403.20');

  // Calls the route function that the app puts on the global object, a way to sign-in without any
  // button. The bank must still receive one logout.
  await page.evaluate(() => {
    (globalThis as unknown as { ejecutEventAppRoute(path: string): void }).ejecutEventAppRoute('/login');
  });
  await expect(signInHeading(page)).toBeVisible();
  await expect.poll(() => bank.received('/authentication/api/auth/logout')).toHaveLength(1);
  // The overlay would cover the form, so typing waits until it is gone.
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await app.typeSignIn('40000006');
  await expect(amounts(page).first()).toHaveText('S/ 125,430.55');
  await expect(page.getByText('Víctor')).toBeVisible();
});

test('each tab has its own session: the end of one leaves the other open', async ({ app, bank, context, page }) => {
  await hideHint(page);
  await app.signIn('40000002');
  await expect(amounts(page).first()).toHaveText('S/ 86,403.20');
  // Pages of one context share localStorage, but each has its own sessionStorage. The second user
  // can therefore be signed in beside the first.
  const otherTab = await context.newPage();
  await otherTab.goto('/');
  await otherTab.getByPlaceholder('Ingresa tu DNI').fill('40000006');
  await otherTab.getByPlaceholder('Ingresa tu contraseña').fill(WEB_PASSWORD);
  await otherTab.getByRole('button', { name: 'Ingresar' }).click();
  await expect(amounts(otherTab).first()).toHaveText('S/ 125,430.55');

  await app.signOut();
  await expect.poll(() => bank.received('/authentication/api/auth/logout')).toHaveLength(1);
  // Starts a transfer after the first tab's logout has reached the bank, so it shows that the
  // other session still works.
  await otherTab.getByRole('button', { name: 'Transferir' }).click();
  await otherTab.waitForURL('**/transfer/home/home/THIRD');
  await expect(otherTab.getByRole('button', { name: 'Nueva transferencia' })).toBeEnabled();
});

test('a session whose data the browser has deleted leaves no page for the next user', async ({ app, page }) => {
  await hideHint(page);
  await app.signIn('40000002');
  await expect(amounts(page).first()).toHaveText('S/ 86,403.20');
  // The app keeps running with what it holds in memory, and the next tap has to reveal that the
  // stored session is gone.
  await page.evaluate(() => [localStorage, sessionStorage].forEach((values) => values.clear()));

  await page.getByRole('button', { name: 'Transferir' }).click();
  await expect(signInHeading(page)).toBeVisible();
  await expect(page.locator('ion-router-outlet > .ion-page')).toHaveCount(1);
  await app.typeSignIn('40000006');
  await expect(amounts(page).first()).toHaveText('S/ 125,430.55');
});

test('an empty answer counts as a failure, and the app still works', async ({ app, bank, page }) => {
  await hideHint(page);
  await app.openSignIn();
  await bank.nextCall('/user/api/customer/me/growth', { answer: 'empty' });
  await app.typeSignIn('40000006');
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page.locator('ion-loading')).toHaveCount(0);

  // Both answers belong to the loading of the home, which must still open without them.
  await bank.nextCall('/user/api/exchange-rate/company', { answer: 'empty' });
  await bank.nextCall(PRODUCTS, { answer: 'empty' });
  await nextTap(page);
  // Only the password is typed again, as the document is still in the form after the failure.
  await page.getByPlaceholder('Ingresa tu contraseña').fill('Empresa1*');
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.waitForURL('**/main/home');
  await app.signOut();
  await bank.nextCall('/product/api/product/balances', { answer: 'no data' });
  await app.typeSignIn('40000006');
  await expect(page.getByText('Planilla')).toBeVisible();
  await app.signOut();
  await app.typeSignIn('40000002');
  // Given a list, toHaveText also checks the number and order of the amounts, so a leftover row of
  // the user before would fail here.
  await expect(amounts(page)).toHaveText(['S/ 86,403.20', '$ 12,150.00']);
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }))).not.toContain('Planilla');
});

test('a bank that does not answer counts as a lost connection', async ({ app, bank, page }) => {
  // Installed before the app opens, so that the timers of its requests follow the test's clock.
  await page.clock.install();
  await app.openSignIn();
  await bank.nextCall('/authentication/api/auth/login', { delay: 600_000 });
  await app.typeSignIn('40000002');
  // The request must be on its way before the clock moves, or its time limit would start after the
  // jump. The answer is held for 600 seconds, and the app has to give up within 61.
  await expect.poll(() => bank.received('/authentication/api/auth/login')).toHaveLength(1);
  await page.clock.runFor(61_000);
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await expect(signInHeading(page)).toBeVisible();
});
