import type { Page } from '@playwright/test';
import { CARD_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { type App, expect, hideHint, nextTap, test } from './fixtures.ts';
import { tap } from './gestures.ts';
import { answerDialog, setPhone } from './token-steps.ts';

const UPDATE = '/user/api/customer/update-profile-stock';
const UPDATE_WITHOUT_TOKEN = `${UPDATE}-without-token`;
const LOGOUT = '/authentication/api/auth/logout';
const NEW = 'Clave-951';
const PASSWORD = 'Crea tu nueva contraseña';
const TOKEN = 'Ingresa tu clave Token';

const stored = (page: Page) => page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));

/** Signs in with the card of this last digit. */
async function useCard(app: App, page: Page, digit: number, settings: Record<string, string> = {}): Promise<void> {
  await hideHint(page);
  await page.addInitScript(
    (remembered) => {
      localStorage.setItem('quenora:document_remember', remembered);
    },
    JSON.stringify({ documentType: 99, documentNumber: `800000000000000${digit}` }),
  );
  await app.openSignIn();
  await setPhone(page, settings);
  await typeCardKeys(page);
}

async function typeCardKeys(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^Contraseña/ }).click();
  const keypad = page.locator('qno-keyboard-modal');
  for (const key of CARD_PASSWORD) await keypad.getByRole('button', { name: key, exact: true }).click();
  await expect(keypad).toBeHidden();
  await tap(page, 'Ingresar');
}

async function typeNew(page: Page): Promise<void> {
  await page.getByLabel(PASSWORD).fill(NEW);
  await page.getByLabel('Confirma tu nueva contraseña').fill(NEW);
}

async function acceptTerms(page: Page): Promise<void> {
  await tap(page, 'Continuar');
  await page.getByRole('checkbox', { name: 'Términos y Condiciones' }).check();
}

/** From the last page to the home, with the document. */
async function useDocument(app: App, page: Page, number: string, password?: string): Promise<void> {
  await tap(page, 'Volver a iniciar sesión');
  await page.getByRole('combobox').click();
  await page.getByRole('radio', { name: 'DNI' }).click();
  await tap(page, 'Aceptar');
  await app.typeSignIn(number, password);
  await page.waitForURL('**/main/home');
}

test('a card user corrects the data, creates a password, and signs in with the document', async ({
  app,
  bank,
  page,
}) => {
  // Only the request for a further company contains it.
  await bank.nextCall('/user/api/customer/me/growth', { without: 'userType' });
  await useCard(app, page, 5);
  await expect(page.getByRole('heading', { name: '¡Protege tu cuenta ahora!' })).toBeVisible();
  await expect(page.getByText('Solo puedes ingresar números y letras sin tildes')).toBeVisible();
  await app.expectAccessible();
  await page.getByLabel('Nombre completo').fill('Sofia Landa Pumacahua');
  await page.getByLabel('Celular').fill('987654321');
  await page.getByLabel('Correo Electrónico').fill('sofia@example.com ');
  await typeNew(page);
  await acceptTerms(page);
  await expect(page.getByLabel(TOKEN)).toHaveCount(0);
  await app.expectAccessible();
  await tap(page, 'Continuar');

  await expect(page.getByRole('heading', { name: 'Confirmación de datos' })).toBeVisible();
  expect(await stored(page)).not.toContain(NEW);
  await app.expectAccessible();
  await page.getByLabel('Volver').click();
  await expect(page.getByLabel(PASSWORD)).toHaveValue(NEW);
  await tap(page, 'Continuar');

  await bank.nextCall(UPDATE_WITHOUT_TOKEN, { refuse: 'ServerErrorMigration' });
  await tap(page, 'Confirmar');
  await answerDialog(page, '¡Ups! Error del servicio');
  await nextTap(page);
  await page.getByRole('button', { name: 'Confirmar' }).dblclick();
  await expect(page.getByRole('heading', { name: '¡Cuentas con una nueva forma de iniciar sesión!' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Ten en cuenta lo siguiente' })).toBeVisible();
  await app.expectAccessible();
  await page.goBack();
  await page.waitForTimeout(500);
  await expect(page.getByRole('heading', { name: '¡Cuentas con una nueva forma' })).toBeVisible();
  expect(await bank.received(UPDATE_WITHOUT_TOKEN)).toHaveLength(2);

  await useDocument(app, page, '40000015', NEW);
  await app.tab('Cuenta').click();
  await tap(page, 'Mi Perfil');
  await expect(page.getByText('so***@example.com')).toBeVisible();
});

test('the phone that is the token makes the code itself, and the card is refused from then on', async ({
  app,
  bank,
  page,
}) => {
  await useCard(app, page, 6, { digitalToken: 'registered', digitalTokenUser: 'qno-2232', tokenDelay: '1000' });
  await expect(page.getByText('de forma automática con tu Token digital')).toBeVisible();
  await typeNew(page);
  await acceptTerms(page);
  await tap(page, 'Continuar');
  await setPhone(page, { tokenRefuses: 'generateOTP' });
  await tap(page, 'Confirmar');
  await answerDialog(page, 'Error del servicio');
  expect(await bank.received(UPDATE)).toEqual([]);
  await setPhone(page, { tokenRefuses: '' });
  await tap(page, 'Confirmar');
  await expect(page.getByRole('heading', { name: '¡Cuentas con una nueva forma' })).toBeVisible();
  const [sent] = await bank.received(UPDATE);
  expect(sent?.body).toMatchObject({ credentials: { pinBlock: '', token: '123456' }, reporting: { documentType: 1 } });

  await tap(page, 'Volver a iniciar sesión');
  await typeCardKeys(page);
  await answerDialog(page, 'Ahora tu inicio de sesión es con Documento de identidad');
});

test('once the bank has ended the phone’s token, the change needs the code of another one', async ({
  app,
  bank,
  page,
}) => {
  await useCard(app, page, 6, { digitalToken: 'registered', digitalTokenUser: 'qno-2232' });
  await typeNew(page);
  await acceptTerms(page);
  await nextTap(page);
  await tap(page, 'Continuar');
  await bank.nextCall(UPDATE, { refuse: 'tokenmanager.verifyotp.STAT_USER_UNKNOWN' });
  await tap(page, 'Confirmar');
  await answerDialog(page, 'No tienes asignado un token');
  await page.getByLabel(TOKEN).fill('123456');
  await expect(page.getByLabel(PASSWORD)).toHaveValue(NEW);
  await nextTap(page);
  await tap(page, 'Continuar');
  await tap(page, 'Confirmar');
  await expect(page.getByRole('heading', { name: '¡Cuentas con una nueva forma' })).toBeVisible();
});

test('an administrator can’t change the data, and types a code', async ({ app, bank, page }) => {
  await useCard(app, page, 2);
  await expect(page.getByRole('heading', { name: 'Verifica tus datos' })).toBeVisible();
  await expect(page.getByLabel('Celular')).toBeDisabled();
  await typeNew(page);
  await acceptTerms(page);
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeDisabled();
  await page.getByLabel(TOKEN).fill('111111');
  await tap(page, 'Continuar');
  await tap(page, 'Confirmar');
  await answerDialog(page, 'Token inválido');
  await expect(page.getByLabel(TOKEN)).toHaveValue('111111');
  await tap(page, 'Cerrar sesión');
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  expect(await bank.received(LOGOUT)).toHaveLength(1);
});

test('a user who has already moved adds a further company without a new password', async ({ app, bank, page }) => {
  await useCard(app, page, 4);
  await expect(page.getByRole('heading', { name: 'a todas tus empresas' })).toBeVisible();
  await tap(page, 'Continuar');
  await tap(page, 'Confirmar');
  await expect(page.getByRole('heading', { name: 'Consideraciones' })).toBeVisible();
  const [sent] = await bank.received('/user/api/customer/logincheck');
  expect(sent?.body).toMatchObject({ docNumber: '40000014', docType: '01', location: 'Lima, Perú' });
  await useDocument(app, page, '40000014');
});

test('after a lost answer, signing in again shows that the bank has made the change', async ({ app, bank, page }) => {
  await useCard(app, page, 4);
  await tap(page, 'Continuar');
  await bank.nextCall('/user/api/customer/logincheck', { lose: true, delay: 1500 });
  await tap(page, 'Confirmar');
  await expect(page.locator('ion-loading')).toBeVisible();
  await page.goBack();
  await answerDialog(page, 'No sabemos si tu inicio de sesión ya cambió', 'Cerrar sesión');
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  await typeCardKeys(page);
  await answerDialog(page, 'Ahora tu inicio de sesión es con Documento de identidad');
});

test('a card user who may not move can only get the token or sign out', async ({ app, bank, page }) => {
  await useCard(app, page, 3);
  await expect(page.getByRole('heading', { name: 'Hola, Beatriz' })).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Y opera de forma segura' }).click();
  await page.waitForURL('**/token/affiliation');
  await page
    .getByLabel('Volver')
    .or(page.getByRole('button', { name: 'Ahora no' }))
    .first()
    .click();
  await expect(page.getByRole('heading', { name: 'Hola, Beatriz' })).toBeVisible();
  await app.emit('back-button');
  await tap(page, 'Cerrar sesión');
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  expect(await bank.received(LOGOUT)).toHaveLength(1);
});
