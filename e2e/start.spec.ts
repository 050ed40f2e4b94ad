/*
 * Drives the app before and during a sign-in: inside the phone page on a wide screen, and opened
 * directly.
 */
import { expect, test } from './fixtures.ts';

test.describe('on a wide screen', () => {
  test.use({ viewport: { width: 1280, height: 900 }, isMobile: false });

  test('a tap on a person of the phone page signs in through the app', async ({ page }) => {
    // The app runs in an iframe, so its texts are looked up in this frame, while the buttons of
    // the phone page are looked up outside it.
    const phone = page.frameLocator('iframe');
    await page.goto('/phone');
    await page.getByRole('button', { name: 'Sign in as Julio' }).click();
    await expect(phone.getByText('Hola Julio')).toBeVisible();

    await page.getByText('People', { exact: true }).click();
    await page.getByRole('button', { name: '8000 0000 0000 0001' }).click();
    await expect(phone.getByRole('heading', { name: '¡Te damos la bienvenida!' })).toBeVisible();
  });
});

test('the app starts signed out and loads the key that encrypts a sign-in', async ({ app, bank }) => {
  await app.openApp();
  await expect.poll(() => bank.received('/authentication/api/excluded/ecies/key/public')).toHaveLength(1);
  await app.expectAccessible();
});
