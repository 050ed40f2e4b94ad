import { expect, test } from './fixtures.ts';

test('the app starts in the phone of the first page that npm start shows', async ({ page }) => {
  await page.goto('/phone');
  await expect(page.frameLocator('iframe').locator('ion-router-outlet > .ion-page')).toBeVisible();
});

test('the app starts signed out and loads the key that encrypts a sign-in', async ({ app, bank }) => {
  await app.openApp();
  await expect.poll(() => bank.received('/authentication/api/excluded/ecies/key/public')).toHaveLength(1);
  await app.expectAccessible();
});
