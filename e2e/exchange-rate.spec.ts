import type { Page } from '@playwright/test';
import { TestBank } from '../sandbox/test-bank.ts';
import { type App, expect, test } from './fixtures.ts';
import { approve, balances, confirm, pick, tap } from './transfer-steps.ts';

const SAVE = '/transfer/api/authorization/transfer/own/save';

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const receipt = (page: Page) => page.locator('qno-exchange-rate-constancy');

test.beforeEach(({ page }) => page.addInitScript(() => localStorage.setItem('quenora:validatePopover', 'true')));

/** From the home to the first page of an exchange. */
async function openExchange(app: App, page: Page): Promise<void> {
  await app.signIn('40000001');
  await tap(page, 'Omitir');
  await app.tab('Operar').click();
  await tap(page, 'Cambio de S/ a $');
  await page.waitForURL('**/exchange-rate/data');
  await expect(field(page, 'Tienes')).toBeVisible();
}

/** From the first page to the confirmation. */
async function chooseAccounts(page: Page, charge?: string): Promise<void> {
  await tap(page, 'Continuar');
  await page.waitForURL('**/exchange-rate/accounts');
  if (charge) await pick(page, page.getByRole('combobox', { name: 'Selecciona la cuenta de cargo' }), charge);
  await tap(page, 'Continuar');
  await page.waitForURL('**/exchange-rate/confirmation');
}

test('the owner buys dollars at the rate of her company, and both balances follow', async ({ app, page }) => {
  await openExchange(app, page);
  await tap(page, 'Venta');
  await field(page, 'Recibes').pressSequentially('10000');
  await expect(field(page, 'Tienes')).toHaveValue('375.80');
  await app.expectAccessible();
  await chooseAccounts(page, 'Planilla');
  await expect(page.locator('qno-exchange-rate-confirmation')).toContainText('$ 100.00');
  await app.expectAccessible();
  await tap(page, 'Ver detalle');
  await expect(page.locator('ion-modal')).toContainText('REFERENCIAL A CARGARSES/ 375.80');
  await app.expectAccessible();
  await tap(page, 'Cerrar');
  await confirm(page);
  await expect(receipt(page)).toContainText('Cambio de S/ a $');
  await expect(receipt(page)).toContainText('$ 100.00');
  await app.expectAccessible();
  await tap(page, 'Ver más');
  await expect(page.locator('ion-modal')).toContainText('Detalle de operación');
  await tap(page, 'Cerrar');
  await app.tab('Inicio').click();
  await expect(balances(page).nth(0)).toHaveText('S/ 125,054.75');
  await expect(balances(page).nth(2)).toHaveText('$ 18,300.00');
});
