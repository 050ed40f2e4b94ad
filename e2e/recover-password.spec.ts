import type { Page } from '@playwright/test';
import { MAILED_PASSWORD, WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { type App, expect, hideHint, test } from './fixtures.ts';
import { tap, typeInto } from './gestures.ts';
import { answerDialog } from './token-steps.ts';

const RESET = '/user/api/excluded/reset-password';
const NEW = 'Clave-951';

/** The page before may still be moving away. */
const goOn = (page: Page) => page.getByRole('button', { name: 'Continuar' }).last();
const number = (page: Page) => page.getByLabel('Ingresa tu documento de identidad');

async function openRecovery(app: App, page: Page, document: string): Promise<void> {
  await app.openSignIn();
  await typeInto(page.getByPlaceholder('Ingresa tu DNI'), document);
  await page.getByRole('button', { name: 'Recuperar contraseña' }).click();
  await expect(number(page)).toHaveValue(document);
}

async function expectSent(page: Page): Promise<void> {
  await expect(page.getByRole('heading', { name: 'Contraseña temporal enviada' })).toBeVisible();
  await page.getByRole('button', { name: 'Volver a iniciar sesión' }).click();
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
}

async function choose(page: Page, company: string): Promise<void> {
  await page.getByRole('button', { name: company }).click();
}

async function changePassword(page: Page, token = '123456'): Promise<void> {
  for (const field of ['Crea tu nueva contraseña', 'Confirma tu nueva contraseña']) {
    await page.getByLabel(field).fill(NEW);
  }
  await page.getByLabel('Ingresa tu clave Token').fill(token);
  await tap(page, 'Continuar');
}

test('a forgotten password leads over the temporary one to a new one', async ({ app, bank, page }) => {
  await openRecovery(app, page, '40000005');
  await app.expectAccessible();
  await bank.nextCall(RESET, { delay: 1500 });
  await goOn(page).dblclick();
  await page.waitForTimeout(1100);
  await expect(page.locator('ion-loading')).toBeVisible();
  await expectSent(page);
  expect(await bank.received(RESET)).toHaveLength(1);

  await app.typeSignIn('40000005', WEB_PASSWORD);
  await answerDialog(page, 'Datos de inicio de sesión inválidos');
  await page.getByPlaceholder('Ingresa tu contraseña').fill(MAILED_PASSWORD);
  await tap(page, 'Ingresar');
  await changePassword(page);
  await page.getByLabel('Ingresa tu código de verificación').fill('123456');
  await tap(page, 'Continuar');
  await page.getByRole('button', { name: 'Volver a iniciar sesión' }).click();
  await app.typeSignIn('40000005', NEW);
  await page.waitForURL('**/main/home');
});

test('with several companies the user chooses the address, and the new password opens them all', async ({
  app,
  bank,
  page,
}) => {
  await openRecovery(app, page, '42000002');
  await tap(page, 'Continuar');
  const picker = page.getByRole('combobox', { name: 'Selecciona un correo registrado' });
  const pick = async (at: number) => {
    await picker.click();
    await page.locator('ion-modal').getByRole('radio').nth(at).check();
    await page.getByRole('button', { name: 'Aceptar' }).click();
  };
  await expect(goOn(page)).toBeDisabled();
  await app.expectAccessible();
  await pick(3);
  await tap(page, 'Continuar');
  await answerDialog(page, 'No pudimos enviar tu contraseña');
  await pick(1);
  await bank.nextCall(RESET, { answer: 'garbled' });
  await tap(page, 'Continuar');
  await answerDialog(page, '¡Ups! Error del servicio');
  await tap(page, 'Continuar');
  await expectSent(page);
  expect((await bank.received(RESET)).at(-1)?.body).toMatchObject({ userId: '2212', userNumber: '42000002' });

  await app.typeSignIn('42000002', MAILED_PASSWORD);
  await choose(page, 'Cerámicas');
  await changePassword(page);
  await page.getByRole('button', { name: 'Volver a iniciar sesión' }).click();
  await app.typeSignIn('42000002', NEW);
  await choose(page, 'Hostal');
  await page.waitForURL('**/main/home');
});

for (const [document, title] of [
  ['42000004', 'Tu usuario se encuentra inactivo'],
  ['48888888', 'Documento inválido'],
  ['40000012', 'Cambia tu inicio de sesión'],
] as const) {
  test(`the user reads why no password is sent, and can correct the document: ${title}`, async ({ app, page }) => {
    await openRecovery(app, page, document);
    await tap(page, 'Continuar');
    await answerDialog(page, title);
    await expect(number(page)).toHaveValue(document);
  });
}

test('without a usable document or address the user learns what to do', async ({ app, page }) => {
  await openRecovery(app, page, '42000005');
  await tap(page, 'Continuar');
  const invalid = page.getByText('Documento de identidad inválido');
  await expect(invalid).toBeVisible();
  await app.expectAccessible();
  await number(page).press('End');
  await expect(invalid).toBeVisible();
  await number(page).press('Backspace');
  await expect(invalid).toBeHidden();

  await number(page).fill('42000003');
  await tap(page, 'Continuar');
  await expect(page.getByRole('heading', { name: '¡Actualiza tus datos!' })).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Entiendo' }).click();
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
});

test('no password is reset but that of the user to whom it belongs', async ({ app, bank, page }) => {
  const answerWith = (...data: readonly object[]) =>
    page.route('**/reset-pre-auth', (route) => route.fulfill({ json: { data } }), { times: 1 });
  const other = { userId: '2212MQ==', email: 'ot***@empresa.pe' };
  await openRecovery(app, page, '42000002');
  await answerWith({ userId: null, email: 'un***@empresa.pe' }, other);
  await goOn(page).click();
  await expect(page.getByText('Documento de identidad inválido')).toBeVisible();

  await answerWith(other, { email: 'un***@empresa.pe' });
  await goOn(page).click({ delay: 1000 });
  const picker = page.getByRole('combobox', { name: 'Selecciona un correo registrado' });
  await expect(picker).toHaveText('Seleccionar');
  await expect(goOn(page)).toBeDisabled();
  await picker.click();
  await expect(page.getByRole('radio', { name: 'un***@empresa.pe' })).toBeDisabled();
  expect(await bank.received(RESET)).toEqual([]);
});

test('a user taken for a robot starts again at sign-in', async ({ app, page }) => {
  await openRecovery(app, page, '49990000');
  await tap(page, 'Continuar');
  await answerDialog(page, 'No se pudo continuar con el cambio de contraseña');
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  expect(await page.evaluate(() => sessionStorage.getItem('quenora:login_info'))).toBeNull();
});

test('the question about the token sends nothing before the user has answered it', async ({ app, page }) => {
  await hideHint(page);
  await app.signIn('40000002');
  await page.evaluate(() => {
    (globalThis as unknown as { ejecutEventAppRoute(path: string): void }).ejecutEventAppRoute(
      'auth/recover-password-token',
    );
  });
  await expect(page.getByRole('heading', { name: '¿Estás afiliado al Token?' })).toBeVisible();
  await expect(goOn(page)).toBeDisabled();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'No tengo Token' }).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Cerrar' }).click();
  await page.getByRole('checkbox').check();
  await expect(goOn(page)).toBeEnabled();
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(page.getByRole('heading', { name: 'Recuperar contraseña' })).toBeVisible();
});
