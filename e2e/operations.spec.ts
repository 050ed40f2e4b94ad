/*
 * Checks which operations the menu offers to companies with different accounts, and where two of
 * them lead. Both tests compare the whole list, so an extra or missing entry fails them. The
 * sandbox settings and the stored amount are written into the browser's storage while the app
 * runs.
 */
import type { Page } from '@playwright/test';
import { expect, hideHint, test } from './fixtures.ts';
import { tap } from './gestures.ts';

test.beforeEach(({ page }) => hideHint(page));

const menu = (page: Page) => page.locator('qno-operation-list li');

test('the menu offers an exchange when the accounts allow it, and its form is empty', async ({ app, page }) => {
  await app.signIn('40000001');
  await tap(page, 'Omitir');
  await app.chooseCompany('Andariega');
  await app.tab('Operar').click();
  await expect(menu(page)).toHaveText(['Transferencias', 'Pagos', 'Cambio de S/ a $']);
  await app.expectAccessible();
  await tap(page, 'Cambio de S/ a $');
  await expect(page.getByRole('heading', { name: 'Cuentas insuficientes' })).toBeVisible();
  await tap(page, 'Entendido');

  await page.evaluate(() => {
    // An amount left over from earlier. It must be gone once the quote page is open, or the form
    // wouldn't start empty.
    sessionStorage.setItem('quenora:exchange_rate_start_amount', '500');
    localStorage.setItem('quenora-sandbox', '{"moneyExchange":"on"}');
  });
  // Leaving the tab and returning lets the menu take up the new setting: the entry is now called
  // "Cambio de moneda".
  await app.tab('Inicio').click();
  await app.tab('Operar').click();
  await tap(page, 'Cambio de moneda');
  await page.waitForURL('**/money-exchange/quote');
  expect(await page.evaluate(() => sessionStorage.getItem('quenora:exchange_rate_start_amount'))).toBeNull();
});

test('the menu offers no exchange to a company with only soles', async ({ app, page }) => {
  await app.openSignIn();
  await app.typeSignIn('40000004');
  await tap(page, 'Continuar');
  await expect(page.getByRole('heading', { name: '¡Validación exitosa!' })).toBeVisible();
  // The search is limited to the success page, because the sign-in form has a "Continuar" too.
  await page.locator('qno-two-factor-success').getByRole('button', { name: 'Continuar' }).click();
  await page.waitForURL('**/main/home');
  await app.tab('Operar').click();
  await expect(menu(page)).toHaveText(['Transferencias', 'Pagos']);
  // The back button must leave the menu in place, as the next tap still needs it.
  await app.emit('back-button');
  await tap(page, 'Pagos');
  await page.waitForURL('**/pay-service/types/SERVICE');
});
