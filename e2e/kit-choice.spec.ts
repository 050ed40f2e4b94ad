import { expect, test } from './fixtures.ts';

test('a switch and a credit card update the form', async ({ app, page }) => {
  await app.openApp('/kit');
  const frequent = page.getByRole('switch', { name: 'Guardar como operación frecuente' });
  const held = page.locator('#toggle output');
  await frequent.tap();
  await expect(held).toHaveText('true');
  await frequent.press('Space');
  await expect(held).toHaveText('false');

  const credits = page.locator('#credit-radio-button');
  await expect(credits.getByRole('radio', { name: '50001234' })).toBeChecked();
  await credits.getByText('Vencida: 01/12/2026').tap();
  await expect(credits.locator('output')).toHaveText('50009876');
});
