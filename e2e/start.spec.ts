import { expect, test } from './fixtures.ts';

test('the app starts inside the phone that npm start shows first', async ({ page }) => {
  await page.goto('/phone');
  const app = page.frameLocator('iframe');
  await expect(app.locator('ion-router-outlet > .ion-page')).toBeVisible();
});

test('the app starts signed out at its own address', async ({ app, bank, page }) => {
  await app.openApp();
  await expect(page).toHaveTitle('Quenora Empresas');
  await expect.poll(() => bank.received('/authentication/api/excluded/ecies/key/public')).toHaveLength(1);
});
