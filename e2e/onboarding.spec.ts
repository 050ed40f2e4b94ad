/*
 * Follows owners of new companies from the news card "Revisa tu solicitud" to the page that tells
 * how far their account is. The sign-in picks the case: an account still in progress, refused
 * powers, an open account, or an open account that lacks a token. Refusals by the bank are ordered
 * through `bank` just before the tap that meets them, and `bank.received` then counts what reached
 * it.
 */
import { expect, nextTap, test } from './fixtures.ts';

const OPENING = 'Revisa tu solicitud';
const UPDATE = '/user/api/customer/update-onboarding';

test('the owner of a new company reads how far the account is', async ({ app, context, page }) => {
  // The route belongs to the context, not the page, because the chat opens in a popup, which is a
  // page of its own.
  await context.route('https://chat.example.com/**', (route) => route.fulfill({ body: '' }));
  await app.signInWith(1, '40000001');
  await page.getByRole('button', { name: 'Omitir' }).click();
  await app.tapNews(OPENING);
  await expect(page.getByRole('heading', { name: 'Podrás operar desde tu App' })).toBeVisible();
  const cards = page.locator('qno-onboarding-status article');
  // Two cards must match in this order. The `$` holds the second date to eight characters, so a
  // year of four digits would fail.
  await expect(cards).toContainText([/Realizado: [\d/]{10} - [\d:]+ [AP]M/, /Plazo de fecha: [\d/]{8}$/]);
  await expect(cards.nth(1).getByRole('heading', { name: 'Paso 2: Validación de poderes' })).toBeInViewport({
    ratio: 1,
  });
  await app.expectAccessible();

  // The wait starts before the click, since a popup that opens earlier would be missed.
  const chat = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Si tienes alguna otra duda' }).click();
  expect((await chat).url()).toContain('chat.example.com');
});

test('the owner reads why the bank refused the powers, and reaches an adviser', async ({ app, context, page }) => {
  await context.route('https://chat.example.com/**', (route) => route.fulfill({ body: '' }));
  const reason = page.getByRole('alertdialog');
  const ask = page.getByRole('button', { name: '¿Por qué no se validaron?' });

  await app.signInWith(1, '43000001');
  await app.tapNews(OPENING);
  await expect(page.getByRole('heading', { name: '¡Ups! Hubo un fallo en la validación' })).toBeVisible();
  await app.expectAccessible();
  await ask.click();
  await expect(reason).toContainText('no cuentas con facultades individuales');
  await reason.getByRole('button', { name: 'Entendido' }).click();
  await page.getByLabel('Volver').click();
  await app.signOut();

  await app.signInWith(1, '43000002');
  await app.tapNews(OPENING);
  await ask.click();
  const chat = page.waitForEvent('popup');
  await reason.getByRole('button', { name: 'Contactar con un asesor' }).click();
  expect((await chat).url()).toContain('chat.example.com');
  // The chat opens beside the app, which stays on the status page.
  await expect(page).toHaveURL(/onboarding-status$/);
});

test('the owner of an open account goes on to the operations', async ({ app, bank, page }) => {
  // Runs before the app's own scripts on each load, so the token is already registered when the
  // app starts.
  await page.addInitScript(() =>
    localStorage.setItem('quenora-sandbox', '{"digitalToken":"registered","digitalTokenUser":"qno-2236"}'),
  );
  await app.signInWith(1, '43000003');
  await app.tapNews(OPENING);
  await expect(page.getByRole('img', { name: 'Hecho' })).toHaveCount(3);
  await app.expectAccessible();
  // Only the first update fails, so the first tap ends in a dialog and the second goes through.
  // Both requests count below.
  await bank.nextCall(UPDATE, { refuse: 'ServerError' });
  const go = page.getByRole('button', { name: 'Ir a operaciones' });
  await go.click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Entendido' }).click();
  await nextTap(page);
  await go.click();
  await page.waitForURL('**/main/operation/list');
  expect(await bank.received(UPDATE)).toHaveLength(2);
});

test('the owner of an open account without a token gets it first', async ({ app, page }) => {
  await app.signInWith(5, 'PA000001');
  await app.tapNews(OPENING);
  await expect(page.getByRole('img', { name: 'Hecho' })).toHaveCount(2);
  // Opening and closing the help must leave the button for the token usable.
  await page.getByRole('button', { name: '¿Problemas para afiliarte el Token?' }).click();
  await page.locator('ion-modal').getByLabel('Cerrar').click();
  await page.getByRole('button', { name: 'Afiliarme al token digital' }).click();
  await page.waitForURL('**/token/affiliation');
});
