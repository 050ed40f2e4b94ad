/*
 * Signs a user in on a phone that asks for a selfie, and checks what follows each outcome of the
 * capture and of the bank's check. The tests first reach the greeting page, then set what the
 * phone or the bank will answer, and only then tap on, since the tap starts the capture. Failures
 * that allow another try must leave the user on a page where the same button works again.
 */
import type { Page } from '@playwright/test';
import { type App, expect, nextTap, test } from './fixtures.ts';
import { tap } from './gestures.ts';
import { isToken, setPhone } from './token-steps.ts';

const LOGIN = '/authentication/api/auth/login';
const SIGN_IN = { name: 'Inicia sesión' };

async function openSelfie(app: App, page: Page): Promise<void> {
  await app.openSignIn();
  await app.typeSignIn('40000004');
  await expect(page.getByRole('heading', { name: 'Hola, Miguel', exact: true })).toBeVisible();
}

const goOn = (page: Page) => tap(page, 'Continuar');
/** Sets the result of the phone's next selfie. */
const captureEnds = (page: Page, result: string) => setPhone(page, { faceCapture: result });

test('a selfie opens the home on a new phone, also after failed ones', async ({ app, page }) => {
  // Runs before the app's own scripts, so the app starts with the mark already stored.
  await page.addInitScript(() => localStorage.setItem('quenora:has_digital_token', 'true'));
  await openSelfie(app, page);
  await app.expectAccessible();
  for (const [result, title] of [
    ['2', 'Permisos insuficientes'],
    ['4', 'Superaste el tiempo límite'],
    ['9', '¡Ups? Error inesperado'],
  ] as const) {
    await captureEnds(page, result);
    await goOn(page);
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await page.getByRole('button', { name: 'Volver a intentar' }).click();
    await nextTap(page);
  }
  // Result 3 is the quiet case: no dialog opens, and the user can go on again at once.
  await captureEnds(page, '3');
  await goOn(page);
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeEnabled();
  await expect(page.locator('ion-alert')).toHaveCount(0);

  await captureEnds(page, '1');
  // Keeps the phone's answer about its token back, so that the isToken check below runs before it
  // arrives.
  await setPhone(page, { tokenDelay: '3000' });
  await nextTap(page);
  await goOn(page);
  await expect(page.getByRole('heading', { name: '¡Validación exitosa!' })).toBeVisible();
  // The phone was the token of the user before. A link may open a transfer from here, before the phone tells whose it is.
  expect(await isToken(page)).toBe(false);
  await app.expectAccessible();
  await goOn(page);
  await page.waitForURL('**/main/home');
});

test('after a wrong face the user can try again, until the third one ends the sign-in', async ({ app, bank, page }) => {
  await openSelfie(app, page);
  // Stays in force for all three tries of the loop, unlike nextCall, which changes a single call.
  await bank.order({ knowsFaces: false });
  for (const title of ['No te hemos reconocido', 'No te hemos reconocido', 'Superaste el límite de intentos']) {
    await goOn(page);
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await page.locator('ion-alert button').first().click();
    await nextTap(page);
  }
  await expect(page.getByRole('heading', SIGN_IN)).toBeVisible();
});

test('when loading the session fails, the user reads it, and the next selfie works', async ({ app, bank, page }) => {
  await openSelfie(app, page);
  // Only the first loading of the company is refused, so the second selfie gets through with
  // nothing reset in between.
  await bank.nextCall('/user/api/company', { refuse: 'Companies.down' });
  await goOn(page);
  await expect(page.getByRole('heading', { name: '¡Ups! Error del servicio' })).toBeVisible();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await nextTap(page);
  await goOn(page);
  await expect(page.getByRole('heading', { name: '¡Validación exitosa!' })).toBeVisible();
});

test('a user who goes back while the bank checks the selfie stays at sign-in', async ({ app, bank, page }) => {
  await openSelfie(app, page);
  await bank.nextCall(LOGIN, { delay: 2000 });
  // Starts to listen before the tap, so the answer cannot slip by. The catch lets the test go on
  // if the wait fails, for example because the page dropped the request.
  const late = page.waitForResponse(`**${LOGIN}`).catch(() => undefined);
  await goOn(page);
  await expect(page.locator('ion-loading')).toBeVisible();
  await app.emit('back-button');
  await expect(page.getByRole('heading', SIGN_IN)).toBeVisible();
  await late;
  // Gives the app time to react to the late answer. Without this pause the checks below could pass
  // before a wrong change of page had begun.
  await page.waitForTimeout(500);
  await expect(page.getByRole('heading', SIGN_IN)).toBeVisible();
  await expect(page.locator('ion-loading')).toHaveCount(0);
  expect(await page.evaluate(() => sessionStorage.getItem('quenora:token'))).toBeNull();
});
