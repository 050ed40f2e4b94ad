import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { type App, expect, hideHint, test } from './fixtures.ts';
import { tap } from './gestures.ts';

const QUESTION = 'La notificación te redirigirá a otro módulo. ¿Deseas continuar?';

/** Opens a link from a message of the bank while the app is running. */
const follow = (app: App, target: string) =>
  app.emit('app-url-open', { url: `quenora://app/login/${target}?from=message` });

test('a link that opens the app continues after sign-in', async ({ app, bank, page }) => {
  await app.openSignIn('/login/OPERATE');
  await page.waitForLoadState('networkidle');
  // The code for links doesn't arrive at first.
  const login = '/authentication/api/auth/login';
  await bank.nextCall(login, { delay: 500 });
  await app.typeSignIn('40000002');
  await expect.poll(() => bank.received(login)).toHaveLength(1);
  await page.route('**/*.js', (route) => route.abort(), { times: 1 });
  await tap(page, 'Entendido');
  await page.getByPlaceholder('Ingresa tu contraseña').fill(WEB_PASSWORD);
  await tap(page, 'Ingresar');
  await page.waitForURL('**/main/operation/list');
  // The page has the data that the home loads.
  expect(await bank.received('/product/api/product/balances')).toHaveLength(1);
  await expect(page.locator('ion-app > ion-router-outlet > .ion-page')).toHaveCount(1);
});

test('a link still works after the welcome page of the first start', async ({ app, page }) => {
  await app.openApp('/login/TIN');
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await app.typeSignIn('40000002');
  await expect(page.getByRole('heading', { name: 'Transferencia a terceros' })).toBeVisible();
  // The link's page is the only one, so the phone's back button has no earlier page.
  await page.goBack();
  await expect(page.getByRole('button', { name: 'Nueva transferencia' })).toBeVisible();
  await page.goBack();
  await page.waitForURL('**/main/home');
});

test('a link asks the user before it leaves the current page', async ({ app, page }) => {
  await hideHint(page);
  await app.signIn('40000002');
  await follow(app, 'TRANSFER');
  await expect(page.getByText(QUESTION)).toBeVisible();
  await page.getByRole('button', { name: 'Ahora no' }).click();
  await expect(page.getByText(QUESTION)).toBeHidden();
  await expect(page).toHaveURL(/main.home/);

  await app.tab('Operar').click();
  await tap(page, 'Cambio de S/ a $');
  await tap(page, 'Ver historial');
  await page.waitForURL('**/transfer/own/history');
  await follow(app, 'TRANSFER');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.waitForURL('**/transfer/home/home/THIRD');
  // This history doesn't lead back to the exchange.
  await tap(page, 'Ver historial');
  await page.waitForURL('**/transfer/third/history');
  await tap(page, 'Volver');
  await expect(page.getByRole('heading', { name: 'Transferencias', exact: true })).toBeVisible();
  // No page lies below this one.
  await app.emit('back-button');
  await page.waitForURL('**/main/home');
});

test('a link that is still loading when the session ends opens nothing', async ({ app, bank, page }) => {
  const products = '/product/api/product';
  const reason = page.getByRole('heading', { name: 'Tu sesión ha expirado por inactividad' });
  await page.clock.install();
  await app.openSignIn('/login/OPERATE');
  await bank.nextCall(products, { delay: 2000 });
  const answered = page.waitForResponse(`**${products}`);
  await app.typeSignIn('40000002');
  await expect.poll(() => bank.received(products)).toHaveLength(1);

  await app.emit('app-state', { isActive: false });
  await page.clock.fastForward('01:01');
  await app.emit('app-state', { isActive: true });
  await expect(reason).toBeVisible();
  await answered;
  await page.clock.runFor(1000);
  await expect(reason).toBeVisible();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
});

test('a message that wakes a locked app, or arrives during sign-in, opens its page afterwards', async ({
  app,
  bank,
  page,
}) => {
  const profile = '/user/api/customer/me/growth';
  await page.clock.install();
  await app.signIn('40000002');
  await app.emit('app-state', { isActive: false });
  await page.clock.fastForward('01:01');
  await app.emit('app-state', { isActive: true });
  await follow(app, 'TRANSFER');
  await page.clock.runFor(2000);
  await expect(page.getByRole('heading', { name: 'Tu sesión ha expirado por inactividad' })).toBeVisible();
  await page.getByRole('button', { name: 'Entendido' }).click();

  await bank.nextCall(profile, { delay: 1500 });
  await app.typeSignIn('40000002');
  await expect.poll(() => bank.received(profile)).toHaveLength(2);
  await follow(app, 'OPERATE');
  await page.waitForURL('**/main/operation/list');
});

test('a campaign’s link to a page without its data opens the one before it', async ({ app, bank, page }) => {
  const open = (address: string) =>
    page.evaluate((path) => {
      (globalThis as unknown as { ejecutEventAppRoute(path: string): void }).ejecutEventAppRoute(path);
    }, address);
  // The first page waits for the accounts that the home is still loading.
  await bank.nextCall('/product/api/product/balances', { delay: 1500 });
  await app.signIn('40000002');
  await open('/transfer/home/home/THIRD');
  await page.waitForURL('**/transfer/home/home/THIRD');
  expect(await page.evaluate(() => sessionStorage.getItem('quenora:products'))).not.toBeNull();
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.waitForURL('**/main/home');
  for (const [address, first] of [
    ['/product/movement-list', 'product-list'],
    ['/product/movement-detail', 'product-list'],
    ['/account-personalization/edit-account', 'product-list'],
    ['/account-personalization/confirm-account', 'product-list'],
    ['/token/confirmation', 'token/affiliation'],
    ['/token/congratulations', 'token/affiliation'],
    ['/pay-service/data', 'pay-service/types/SERVICE'],
    ['/main/operation/pay-constancy', 'pay-service/types/SERVICE'],
    ['/main/operation/transfer-constancy-tin/third', 'transfer/home/home/THIRD'],
  ] as const) {
    await open(address);
    await page.waitForURL(`**/${first}`);
    await page.getByRole('button', { name: 'Volver' }).click();
    await page.waitForURL('**/main/home');
  }
  // The credit line asks for the company's offer first.
  await open('/line-turn/home');
  await expect(page.getByRole('heading', { name: 'Quiero retirar de mi línea:' })).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  await page.waitForURL('**/main/home');
  // Nobody confirms a transfer without a recipient.
  await open('/transfer/qno/amount-tin');
  await page.waitForURL('**/transfer/third/destination');
});
