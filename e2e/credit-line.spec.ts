import { expect, test } from './fixtures.ts';

/** A zone in which it is now the given hour: the app takes draws by day only. */
function zoneAt(hour: number): string {
  const difference = new Date().getUTCHours() - hour;
  const behind = difference > 12 ? difference - 24 : difference;
  return `Etc/GMT${behind < 0 ? '' : '+'}${behind}`;
}

test.use({ timezoneId: zoneAt(12) });

test.beforeEach(async ({ app, page }) => {
  // The campaigns would lay a hint over the page.
  await page.addInitScript(() => localStorage.setItem('quenora:validatePopover', 'true'));
  await app.signIn('40000002');
  await app.tapNews('CONSULTA AQUÍ');
  await page.waitForURL('**/line-turn/home');
});

test('a draw goes on only with an amount within the line, and with the quote for that amount', async ({
  app,
  bank,
  page,
}) => {
  const amount = page.getByLabel('Monto a retirar de mi línea');
  const next = page.getByRole('button', { name: 'Continuar' });
  await expect(amount).toHaveValue('12,499.50');
  await expect(page.getByText('S/ 1,122.58')).toBeVisible();
  await expect(next).toBeEnabled();
  await app.expectAccessible();

  await amount.fill('499999');
  await amount.blur();
  await expect(page.getByText('El monto es inferior al mínimo')).toBeVisible();
  await expect(next).toBeDisabled();

  await amount.fill('500000');
  // The tap that leaves the field asks for the quote, which the draw waits for.
  await bank.nextCall('/credits-payment-bpe/api/campaign/calculate-fee', { delay: 300 });
  await next.tap();
  const sheet = page.locator('ion-modal');
  await expect(sheet.getByRole('heading', { name: 'Cuota mensual referencial' })).toBeVisible();
  await app.expectAccessible();
  await sheet.getByRole('button', { name: 'Entendido' }).click();
  await page.waitForURL('**/line-turn/confirmation');
  const row = (label: string) => page.locator('qno-detail-row', { hasText: label });
  await expect(row('MONTO SOLICITADO')).toContainText('S/ 5,000.00');
  await expect(row('CUOTA MENSUAL')).toContainText('S/ 449.05');
  await expect(row('TASA DE INTERÉS')).toContainText('14.99% TEA');

  await page.getByRole('button', { name: /Términos y Condiciones/ }).click();
  await expect(sheet.getByRole('link')).toHaveAttribute('href', /^https:/);
  await app.expectAccessible();
  await sheet.getByRole('button', { name: 'Cerrar' }).click();
  const consents = page.getByRole('checkbox');
  await consents.first().tap();
  await expect(next.last()).toBeDisabled();
  await consents.last().tap();
  await expect(next.last()).toBeEnabled();
  await app.expectAccessible();
});

test.describe('at night', () => {
  test.use({ timezoneId: zoneAt(3) });

  test('the user may reckon, and reads when draws are taken', async ({ page }) => {
    await page.getByRole('button', { name: 'Continuar' }).tap();
    await page.getByRole('button', { name: 'Entendido' }).click();
    await expect(page.getByRole('alertdialog')).toContainText('¡Ups! Fuera de Horario');
    await expect(page).toHaveURL(/line-turn\/home$/);
  });
});
