import type { Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';

const BALANCES = '/product/api/product/balances';

const open = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();
const cards = (page: Page) => page.locator('qno-product-list li');

test.beforeEach(({ page }) =>
  // The campaigns would lay a hint over the page.
  page.addInitScript(() => localStorage.setItem('quenora:validatePopover', 'true')),
);

test('from eleven products on the list opens with the accounts, and a pull brings today’s balances', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000020');
  await open(page, 'Ver todos');
  await expect(cards(page)).toHaveCount(10);
  await expect(page.locator('qno-chips [aria-pressed=true]')).toHaveCount(0);
  await open(page, 'Depósito a plazos');
  await expect(cards(page)).toHaveCount(2);
  await open(page, 'Volver');

  await app.chooseCompany('Confecciones');
  await open(page, 'Ver todos');
  await expect(cards(page)).toHaveCount(9);
  await expect(page.getByRole('button', { name: 'Cuentas', pressed: true })).toBeVisible();
  await expect(cards(page).first()).toContainText('Cobranzas de Lima y provincias');
  await app.expectAccessible();

  // Balances that failed to load would read as zeros.
  await bank.order({ balances: { '200-3001220010': 12.5 } });
  await bank.nextCall(BALANCES, { refuse: 'ServerError', status: 500 });
  await pullDown(page);
  await open(page, 'Entendido');
  await expect(cards(page)).toHaveCount(0);
  await pullDown(page);
  await expect(cards(page).first()).toContainText('S/ 12.50');
});

async function pullDown(page: Page): Promise<void> {
  await page.mouse.move(200, 300);
  await page.mouse.down();
  await page.mouse.move(200, 600, { steps: 20 });
  await page.mouse.up();
}
