import { expect, test } from './fixtures.ts';

test('the app starts inside the phone that npm start shows first', async ({ page }) => {
  await page.goto('/phone');
  await expect(page.frameLocator('iframe').locator('ion-router-outlet > .ion-page')).toBeVisible();
});

test('the app starts signed out and asks the bank for the key that seals a sign-in', async ({ app, bank }) => {
  await app.openApp();
  await expect.poll(() => bank.received('/authentication/api/excluded/ecies/key/public')).toHaveLength(1);
  await app.expectAccessible();
});
