import type { Page } from '@playwright/test';
import { CARD_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { expect, hideHint, test } from './fixtures.ts';
import { typeInto } from './gestures.ts';

const BALANCES = '/product/api/product/balances';
const RATE = '/user/api/exchange-rate/company';

const amounts = (page: Page) => page.locator('qno-home-product li .balance');
const strip = (page: Page) => page.locator('qno-home-exchange-rate');

/** The stored value of a key. */
const kept = (page: Page, key: string) => page.evaluate((name) => sessionStorage.getItem(`quenora:${name}`), key);

async function pull(page: Page): Promise<void> {
  await page.mouse.move(200, 300);
  await page.mouse.down();
  await page.mouse.move(200, 700, { steps: 20 });
  await page.mouse.up();
}

test.beforeEach(({ page }) => hideHint(page));

test('an owner sees the products and the dollar rate of the chosen company', async ({ app, page }) => {
  await app.signIn('40000001');
  await page.getByRole('button', { name: 'Omitir' }).click();
  await expect(page.getByRole('heading', { name: 'Hola Rosa,' })).toBeVisible();
  await expect(amounts(page)).toHaveText(['S/ 125,430.55', '-S/ 1,234.50', '$ 18,200.00', '€ 3,150.00']);
  await expect(strip(page)).toContainText('Compra S/ 3.712');
  await app.expectAccessible();

  await app.chooseCompany('Distribuidora Norpampa');
  await expect(amounts(page)).toHaveText(['S/ 0.00', 'S/ 48,712.90', '$ 9,620.75', '$ 25,000.00']);
  await expect(page.getByRole('button', { name: 'Ver todos' })).toBeHidden();
  await expect(strip(page)).not.toContainText('3.712');
  await expect(strip(page)).toContainText('Compra S/ 3.69');

  await app.chooseCompany('Inversiones Lumaraya');
  await expect(page.getByRole('heading', { name: 'Aún no tienes cuentas asignadas' })).toBeVisible();
  await app.expectAccessible();
});

test('a user with only deposits can see them, but not start operations', async ({ app, page }) => {
  await app.signIn('40000007');
  await page.getByRole('button', { name: 'Omitir' }).click();
  await expect(amounts(page)).toHaveText(['S/ 300,000.00', '$ 41,500.00']);
  await expect(page.getByRole('combobox')).toBeHidden();
  await page.getByRole('button', { name: 'Transferir' }).click({ force: true });
  await page.getByRole('button', { name: 'Movimientos' }).click();
  await expect(page).toHaveURL(/movement\/send-movement$/);
});

test('a user without products reads how to reach the bank', async ({ app, page }) => {
  await app.openSignIn();
  await page.getByRole('combobox').click();
  await page.getByText('Tarjeta Vektal Empresarial').last().click();
  await page.getByRole('button', { name: 'Aceptar' }).click();
  await typeInto(page.getByPlaceholder('Ingresa tu VKT'), '8000000000000001');
  await page.getByRole('button', { name: 'Contraseña' }).click();
  for (const face of CARD_PASSWORD) await page.getByRole('button', { name: face, exact: true }).click();
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.getByRole('button', { name: 'Omitir' }).click();
  await expect(page.getByRole('heading', { name: 'Aún no tienes cuentas asignadas' })).toBeVisible();
  await expect(page.getByText('Hola')).toBeHidden();
});

test('when the balances fail, the home shows no amounts, and the full list loads them again', async ({
  app,
  bank,
  page,
}) => {
  await bank.nextCall(BALANCES, { refuse: 'ServerError', status: 500 });
  await app.signIn('40000006');
  await expect(page.getByText('Planilla')).toBeVisible();
  await expect(amounts(page)).toHaveCount(0);
  await page.getByRole('button', { name: 'Ver todos' }).click();
  await expect(page.locator('qno-product-list').getByText('S/ 125,430.55')).toBeVisible();
});

test('the home shows new balances after a return, and never the old ones', async ({ app, bank, page }) => {
  await app.signIn('40000006');
  await expect(amounts(page).first()).toHaveText('S/ 125,430.55');
  await app.tab('Cuenta').click();
  // With these values, the token's pages would go back to sign-in, and transfers to their first page.
  await page.evaluate(() => {
    sessionStorage.setItem('quenora:migration_vkt', 'true');
    sessionStorage.setItem('quenora:target', '"target"');
  });
  await bank.order({ balances: { '200-3001234567': 99 } });
  await bank.nextCall(BALANCES, { delay: 1500 });
  await app.tab('Inicio').click();
  await expect(page.getByText('Hola')).toBeHidden();
  await expect(amounts(page)).toHaveCount(0);
  await expect(amounts(page).first()).toHaveText('S/ 99.00');
  expect([await kept(page, 'migration_vkt'), await kept(page, 'target')]).toEqual([null, null]);
});

test('a late answer never shows one user’s balances to the next', async ({ app, bank, page }) => {
  await bank.nextCall('/product/api/product', { delay: 8000 });
  await app.signIn('40000006');
  await app.signOut();
  await app.typeSignIn('40000002');
  await expect(amounts(page)).toHaveText(['S/ 86,403.20', '$ 12,150.00']);
  await app.tab('Cuenta').click();
  await app.tab('Inicio').click();
  await expect(amounts(page)).toHaveText(['S/ 86,403.20', '$ 12,150.00']);
  expect(await kept(page, 'products')).not.toContain('Planilla');
});

test('a company without a rate shows and stores none, until the user pulls the page', async ({ app, bank, page }) => {
  await app.signIn('40000006');
  await expect(strip(page)).toContainText('3.712');
  await expect.poll(() => kept(page, 'exchange_rate')).toContain('3.712');

  await app.chooseCompany('Andariega');
  await expect.poll(() => bank.received(RATE)).toHaveLength(2);
  await expect(strip(page)).toHaveText('');
  expect(await kept(page, 'exchange_rate')).toBeNull();
  await app.tab('Cuenta').click();
  await app.tab('Inicio').click();
  await expect(amounts(page).first()).toHaveText('S/ 1,482,307.10');
  await page.waitForTimeout(1000);
  expect(await bank.received(RATE)).toHaveLength(2);

  await app.chooseCompany('Quillavanta');
  await expect.poll(() => kept(page, 'exchange_rate')).toContain('3.712');
});

test('a refused exchange rate shows no error after the sign-out', async ({ app, bank, page }) => {
  await bank.nextCall(RATE, { delay: 3000, refuse: 'SessionClosed' });
  const asked = page.waitForRequest(`**${RATE}`);
  const refused = page.waitForResponse(`**${RATE}`);
  await app.signIn('40000006');
  await asked;
  await app.signOut();
  await refused;
  await page.waitForTimeout(500);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});

test('pulling the page loads everything again, and so does the next sign-in', async ({ app, bank, page }) => {
  await app.signIn('40000006');
  await expect(strip(page)).toContainText('3.712');
  await bank.order({ balances: { '200-3001234567': 7 }, dollarMoves: 10 });
  await bank.nextCall(BALANCES, { delay: 1500 });
  await pull(page);
  await expect(app.tab('Operar')).toBeDisabled();
  await expect(amounts(page).first()).toHaveText('S/ 7.00');
  await expect(app.tab('Operar')).toBeEnabled();
  await expect(strip(page)).toContainText('3.722');
  expect(await bank.received('/product/api/product')).toHaveLength(2);

  await bank.nextCall(BALANCES, { refuse: 'ServerError', delay: 1500 });
  await pull(page);
  await expect(app.tab('Operar')).toBeDisabled();
  // The accounts are there, as before.
  await expect(app.tab('Operar')).toBeEnabled();
  await expect(amounts(page)).toHaveCount(0);

  await bank.order({ dollarMoves: 20 });
  await app.signOut();
  await app.typeSignIn('40000006');
  await expect(strip(page)).toContainText('3.732');
});

test('hidden balances stay hidden at the next sign-in', async ({ app, page }) => {
  await app.signIn('40000002');
  await page.getByRole('button', { name: 'Ocultar saldos' }).click();
  await expect(amounts(page).first()).toHaveText(/S\/ •{8}/);
  await app.signIn('40000006');
  await page.getByRole('button', { name: 'Mostrar saldos' }).click();
  await expect(amounts(page).first()).toHaveText('S/ 125,430.55');
});

test('nothing moves while the home loads @large-text', async ({ app, bank, page }) => {
  await page.addInitScript(() => {
    const sum = Object.assign(globalThis, { moved: 0 });
    new PerformanceObserver((list) => {
      for (const { value } of list.getEntries() as (PerformanceEntry & { value: number })[]) {
        if (location.pathname === '/main/home') sum.moved += value;
      }
    }).observe({ type: 'layout-shift' });
  });
  await bank.nextCall(BALANCES, { delay: 1000 });
  await bank.nextCall(RATE, { delay: 1500 });
  await app.signIn('40000006');
  await expect(amounts(page).first()).toBeVisible();
  await expect(strip(page)).toContainText('3.712');
  expect(await page.evaluate(() => (globalThis as unknown as { moved: number }).moved)).toBeLessThan(0.05);
});

test('a campaign can store its form, but cannot change the session', async ({ app, page }) => {
  await app.signIn('40000002');
  const token = await kept(page, 'token');
  await page.evaluate(() => {
    const { ejecutEventFormGrowth } = globalThis as unknown as { ejecutEventFormGrowth(form: object): void };
    for (const idForm of ['token', 'OTHER']) ejecutEventFormGrowth({ idForm });
  });
  await expect.poll(() => kept(page, 'OTHER')).toContain('idForm');
  expect(await kept(page, 'token')).toBe(token);
});
