import { expect, test } from './fixtures.ts';

test('the app starts', async ({ app, page }) => {
  await app.openApp();
  await expect(page).toHaveTitle('Quenora Empresas');
});
