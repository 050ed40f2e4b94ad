/*
 * Exercises the payments hub: the list of frequent payments, the sheet that searches them, the
 * entry to credits and the way back. Several tests act faster than the app can answer, by tapping
 * several things at once or leaving during a slow call, and check that nothing opens late. The
 * sandbox bank is told beforehand which call to refuse or delay, and whether credits are within
 * their hours.
 */
import { expect, hideHint, test } from './fixtures.ts';

const FREQUENTS = '/payment-bill/api/payment-bill/frequent-operations';

test.beforeEach(({ page }) => hideHint(page));

test('frequent payments can be searched, paid again and deleted, also for another phone', async ({ app, page }) => {
  await app.signIn('40000001');
  await page.getByRole('button', { name: 'Omitir' }).click();
  await page.getByRole('button', { name: 'Pagar' }).click();
  const rows = page.locator('qno-pay-service-types qno-frequent-list li');
  // The hub shows ten of the twelve frequent payments; the sheet shows all of them. One deletion
  // leaves eleven, so the hub still has ten rows. The second leaves ten, and the button for the
  // full list disappears.
  await expect(rows).toHaveCount(10);
  await app.expectAccessible();

  await page.getByRole('button', { name: 'Ver todos los frecuentes' }).click();
  const sheet = page.locator('qno-frequent-filter-modal');
  await expect(sheet.locator('li')).toHaveCount(12);
  // The search ignores case and also looks inside words, which is why "Celulares" is found.
  await sheet.getByPlaceholder('Buscar por nombre de frecuente').fill('lU');
  await expect(sheet.locator('li')).toContainText(['Luz oficina', 'LUZ almacén', 'Luz del taller', 'Celulares']);
  // "ñ" counts as a letter of its own, so "pena" must not find "Peña móvil".
  await sheet.getByPlaceholder('Buscar por nombre de frecuente').fill('pena');
  await expect(sheet.getByText('No se encontraron resultados.')).toBeVisible();
  await app.expectAccessible();
  await sheet.getByPlaceholder('Buscar por nombre de frecuente').fill('Peña');
  await sheet.getByRole('button', { name: 'Eliminar Peña móvil' }).click();
  // Without `exact`, the name would also match the buttons of the rows, such as "Eliminar Luz
  // oficina".
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await expect(page.getByText('Se eliminó el frecuente con éxito.')).toBeVisible();
  await expect(rows).toHaveCount(10);

  await rows.first().getByRole('button', { name: 'Opciones de Luz oficina' }).click();
  await rows.first().getByRole('button', { name: 'Eliminar Luz oficina' }).click();
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click();
  await expect(rows.first()).toContainText('LUZ almacén');
  await expect(page.getByRole('button', { name: 'Ver todos los frecuentes' })).toBeHidden();

  await page.getByRole('button', { name: 'Volver' }).click();
  // The notice still covers the tabs, but they work.
  await app.tab('Cuenta').click({ timeout: 2500 });
  await app.signOut();
  await app.typeSignIn('40000001');
  await page.getByRole('button', { name: 'Pagar' }).click();
  // After a new sign-in both deletions still hold.
  await expect(rows).toHaveCount(10);
  await expect(rows.first()).toContainText('LUZ almacén');
});

test('quick taps on two things open one sheet, which never stays above another page', async ({ app, page }) => {
  await app.signIn('40000001');
  await page.getByRole('button', { name: 'Omitir' }).click();
  await page.getByRole('button', { name: 'Pagar' }).click();
  // Clicks all matches within one script in the page, with none of the waiting that Playwright
  // does between its own clicks.
  const tapAll = (what: string) =>
    page.locator(what).evaluateAll((buttons) => buttons.forEach((button) => (button as HTMLElement).click()));
  // `evaluateAll` doesn't wait for elements, so the list has to be there first.
  await expect(page.locator('qno-frequent-list').first()).toBeVisible();
  // Taps the company list and the first frequent payment together. The payment opens, and no sheet
  // may remain above its page.
  await tapAll('qno-pay-service-types :is([role=combobox], li:first-child .begin)');
  await expect(page.getByRole('heading', { name: 'Información de recibo' })).toBeVisible();
  await expect(page.locator('ion-modal')).toHaveCount(0);
  // Here all the lists on the page are tapped at once, and just one sheet may open.
  await tapAll('qno-pay-service-quotes [role=combobox]');
  await expect(page.locator('ion-modal')).toHaveCount(1);
});

test('credits open only at the allowed times, and never after the user has left the hub', async ({
  app,
  bank,
  page,
}) => {
  const hours = '/credits-payment-bpe/api/credits/validate-schedules-dates';
  await app.signIn('40000002');
  await page.getByRole('button', { name: 'Pagar' }).click();
  await page.getByRole('button', { name: 'Créditos' }).click();
  await expect(page.getByRole('heading', { name: '¡Tenemos nuevas opciones para ti!' })).toBeVisible();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await app.expectAccessible();

  await bank.order({ creditHours: false });
  await page.getByRole('button', { name: 'Pagar o adelantar cuotas' }).click();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page.getByRole('heading', { name: '¡Ups! Fuera de Horario' })).toBeVisible();
  await page.getByRole('button', { name: 'Entendido' }).click();

  await bank.order({ creditHours: true });
  // The slow answer leaves time to go back while the app is still asking for the hours.
  await bank.nextCall(hours, { delay: 1500 });
  await page.getByRole('button', { name: 'Gestionar mis créditos' }).click();
  await page.getByRole('button', { name: 'Amortizar crédito' }).click();
  await expect(page.locator('ion-loading')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/main\/home$/);
  await expect(page.locator('ion-loading')).toHaveCount(0);
  // Waits out the delay. The check before it passes at once, so only the second one shows that the
  // late answer opens nothing.
  await page.waitForTimeout(1500);
  await expect(page).toHaveURL(/main\/home$/);
});

test('the payments hub works without its frequent payments, and leads back to the earlier page', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000010');
  // Ordered before "Pagar", because opening the hub loads the frequent payments.
  await bank.nextCall(FREQUENTS, { refuse: 'ServerError', status: 500 });
  await page.getByRole('button', { name: 'Pagar' }).click();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page.getByText('¡Ups! Hubo un error al cargar tus pagos frecuentes.')).toBeVisible();
  // The rest of the hub must work all the same: the company is shown and the services open.
  await expect(page.getByRole('combobox')).toHaveText('Bazar Puntomira E.I.R.L.');
  await page.getByRole('button', { name: 'Sunat NPS' }).click();
  await expect(page.getByRole('button', { name: 'Ver historial' })).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(page).toHaveURL(/main\/home$/);
});
