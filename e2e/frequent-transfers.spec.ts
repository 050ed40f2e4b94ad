import type { Page } from '@playwright/test';
import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { TYPED_CODE } from '../sandbox/rules/sign-in.ts';
import { TestBank } from '../sandbox/test-bank.ts';
import { type App, expect, hideHint, test } from './fixtures.ts';
import { balances, confirm, openTransfers, pick, tap, toQuenora, typeAmount } from './transfer-steps.ts';

const COMPANY = 'Distribuidora Norpampa';
const charge = (page: Page) => page.getByRole('combobox', { name: 'Cuenta de cargo' });

test.beforeEach(({ page }) => hideHint(page));

async function begin(app: App, page: Page): Promise<void> {
  await app.signIn('40000001');
  await tap(page, 'Omitir');
  await openTransfers(page);
}

test('a saved transfer can be sent again with another amount, and deleted', async ({ app, page }) => {
  await begin(app, page);
  await tap(page, 'Nueva transferencia');
  await toQuenora(page, '2004001000017');
  await pick(page, page.locator('qno-transfer-amount').getByRole('combobox').first(), COMPANY);
  await pick(page, charge(page), 'Proveedores');
  await typeAmount(page, '10000');
  await tap(page, 'Continuar');
  await page.getByText('Guardar como operación frecuente').click();
  await page.getByPlaceholder('Nombre de transferencia frecuente').fill('Hilo semanal');
  await confirm(page, TYPED_CODE);
  await page.waitForURL('**/transfer-constancy-tin/third');
  await app.tab('Inicio').click();

  await openTransfers(page);
  await tap(page, 'Ver todos los frecuentes');
  await page.getByPlaceholder('Buscar por nombre de frecuente').fill('hilo sem');
  await app.expectAccessible();
  await page.getByRole('button', { name: /^Hilo semanal/ }).click();
  await page.waitForURL('**/transfer/qno/amount-tin');
  await expect(page.getByRole('heading', { name: 'Hilo semanal' })).toBeVisible();
  await expect(page.getByPlaceholder('0.00')).toHaveValue('');
  await typeAmount(page, '20050');
  await tap(page, 'Continuar');
  await confirm(page, TYPED_CODE);
  // The company has just sent another amount to the same account.
  await page.waitForURL('**/transfer-constancy-tin/third');
  await app.tab('Inicio').click();
  await app.chooseCompany(COMPANY);
  await expect(balances(page)).toContainText(['S/ 48,412.40']);

  await openTransfers(page);
  await tap(page, 'Ver todos los frecuentes');
  await page.getByPlaceholder('Buscar por nombre de frecuente').fill('hilo sem');
  await tap(page, 'Opciones de Hilo semanal');
  await tap(page, 'Eliminar Hilo semanal');
  await tap(page, 'Eliminar');
  await expect(page.getByRole('status')).toContainText('eliminó');
  await tap(page, 'Ver todos los frecuentes');
  await page.getByPlaceholder('Buscar por nombre de frecuente').fill('hilo sem');
  await expect(page.getByText('No se encontraron resultados.')).toBeVisible();
});

test('a transfer with two signers is sent after the second signature', async ({ app, baseURL, page, world }) => {
  await begin(app, page);
  await tap(page, 'Nueva transferencia');
  await toQuenora(page, '2004001000017');
  await pick(page, charge(page), 'Planilla');
  await typeAmount(page, '1000000');
  await tap(page, 'Continuar');
  await page.waitForURL('**/transfer/qno/confirmation-tin');
  await confirm(page, TYPED_CODE);
  await page.waitForURL('**/transfer-constancy-tin/third');
  await expect(page.getByRole('heading', { name: 'Transferencia por aprobar' })).toBeVisible();

  const victor = new TestBank(baseURL ?? '', world);
  await victor.signIn('40000006');
  const { data } = await victor.call<{ authorizations: { requestNumber: string }[] }>(
    '/authorization/api/authorization/authorizations-by-company',
    { limitPage: 1, page: 1, authorizationType: 'TRANSACTIONAL' },
  );
  await victor.call('/authorization/api/authorization/authorize', {
    authorizations: [data.authorizations[0]?.requestNumber],
    credentials: { password: WEB_PASSWORD, token: TYPED_CODE },
  });
  await tap(page, 'Ver más');
  await expect(page.getByText('Procesada')).toBeVisible();
  await tap(page, 'Cerrar');
  await expect(page.getByRole('heading', { name: 'Transferencia exitosa' })).toBeVisible();
  await app.tab('Inicio').click();
  await expect(balances(page)).toContainText(['S/ 115,430.55']);
});
