import type { Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';

const CONSULT = 'Visualízalo aquí';

/** Reads a dialog and closes it: the page below must be usable again. */
async function expectDialog(page: Page, text: string): Promise<void> {
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText(text);
  await dialog.getByRole('button').last().click();
  await expect(dialog).toBeHidden();
  // A main button takes no second tap within a second.
  await page.waitForTimeout(1000);
}

const row = (page: Page, quota: string) => page.locator('qno-consult-credit-list', { hasText: quota });

test('an owner reads a credit and its quotas, and has one of them mailed', async ({ app, bank, page }) => {
  await app.signIn('40000002');
  await app.tapNews(CONSULT);
  await expect(page.getByRole('heading', { name: 'Visualiza el estado de tus créditos' })).toBeVisible();
  await app.expectAccessible();

  await bank.nextCall('/query/api/bpe/detail', { refuse: 'nobody.knows' });
  const credit = page.getByRole('button', { name: 'S/ 120,000.00 Activo Fijo 40050000224' });
  await credit.click();
  await expectDialog(page, '¡Ups! Error del servicio');
  await credit.click();
  await expect(page.getByRole('heading', { name: 'Total de cuotas: 36' })).toBeVisible();
  await expect(row(page, 'N° Cuota: 10')).toContainText('Cancelada: ');
  await expect(row(page, 'N° Cuota: 11')).toContainText('Vence: ');
  await app.expectAccessible();

  await page.getByRole('button', { name: 'Más detalles' }).click();
  const sheet = page.locator('ion-modal').last();
  await expect(sheet.locator('qno-detail-row', { hasText: 'CUOTAS CANCELADAS' })).toContainText('10');
  await app.expectAccessible();
  await sheet.getByRole('button', { name: 'Volver' }).click();

  await bank.nextCall('/query/api/bpe/detail/quota', { refuse: 'nobody.knows' });
  await page.getByRole('button', { name: 'Ver detalle de la cuota 11' }).click();
  await expectDialog(page, '¡Ups! Error del servicio');
  await page.getByRole('button', { name: 'Ver detalle de la cuota 11' }).click();
  await expect(sheet.locator('qno-detail-row', { hasText: 'ESTADO' })).toContainText('VENCIDA');
  await app.expectAccessible();

  await page.getByRole('button', { name: 'Compartir' }).click();
  await page.getByLabel('Correo electrónico').fill("o'julio+$&@example.com ");
  await app.expectAccessible();
  await page.getByLabel('Correo electrónico').blur();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expectDialog(page, "o'julio+$&@example.com");
  const [mail] = await bank.received('/query/api/report/bpe/detail/quota/email');
  expect(mail?.body).toMatchObject({ companyID: 'C5', creditNumber: '40050000224', quotaNumber: '11' });
});

test('quotas are ticked from the oldest on, up to ten, and from an account that can pay them', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000002');
  await app.tapNews(CONSULT);
  await page.getByRole('button', { name: /Activo Fijo/ }).click();
  await bank.nextCall('/credits-payment-bpe/api/credits/validate-schedules-dates', { refuse: 'nobody.knows' });
  await page.getByRole('button', { name: 'Ir a pagar' }).click();
  await expectDialog(page, '¡Ups! Error del servicio');
  await page.getByRole('button', { name: 'Ir a pagar' }).click();
  await page.waitForURL('**/credit-payment/quotes');

  const quotas = page.locator('qno-credit-quota-checkbox').getByRole('checkbox');
  const ticked = () => quotas.evaluateAll((boxes: HTMLInputElement[]) => boxes.filter(({ checked }) => checked).length);
  const enabled = () => quotas.evaluateAll((boxes: HTMLInputElement[]) => boxes.filter((box) => !box.disabled).length);
  await expect(quotas).toHaveCount(13);
  const all = page.getByRole('checkbox', { name: 'Seleccionar todos' });
  await all.tap();
  await expect.poll(ticked).toBe(10);
  await app.expectAccessible();
  await quotas.nth(2).tap();
  await expect.poll(ticked).toBe(2);
  expect(await enabled()).toBe(3);
  await expect(all).not.toBeChecked();

  await page.getByRole('button', { name: 'Continuar' }).click();
  const account = page.getByRole('radio', { name: /200-3005500018/ });
  await account.click();
  await app.expectAccessible();
  await page.locator('qno-credit-payment-account').getByRole('button', { name: 'Volver' }).click();
  await expect.poll(ticked).toBe(2);
});
