/*
 * Opens the codes of a registered phone from the sign-in page and returns there.
 */
import { expect, test } from './fixtures.ts';

test('a phone that is a digital token shows its codes without sign-in', async ({ app, page }) => {
  // Set before the app's own code runs, so that the phone already counts as a token when the
  // sign-in page opens.
  await page.addInitScript(() => localStorage.setItem('quenora-sandbox', '{"digitalToken":"registered"}'));
  await app.openSignIn();
  await page.getByRole('button', { name: 'Token' }).click();
  await expect(page.getByText('123456')).toBeVisible();
  await app.expectAccessible();
  // The phone's own back button does nothing here.
  await app.emit('back-button');
  await expect(page.getByText('123456')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
});
