import type { Page } from '@playwright/test';
import { type App, expect, test } from './fixtures.ts';
import { tap, typeInto } from './gestures.ts';
import { answerDialog, setPhone } from './token-steps.ts';

const CHANGE = '/user/api/customer/update-profile-new';
const CHANGE_WITH_TOKEN = `${CHANGE}-with-token`;
const PROFILE = '/user/api/customer/me/growth';
const CODE_CHECK = '/user/api/customer/validate-otp-2fa';
const FACE_CHECK = '/user/api/biometrics/biometric-validation-2fa';
const NEW = 'Clave-951';
const PASSWORD = 'Crea tu nueva contraseña';
const CONFIRM = 'Confirma tu nueva contraseña';
const TOKEN = 'Ingresa tu clave Token';
const CODE = 'Ingresa tu código de verificación';

const goOn = (page: Page) => page.getByRole('button', { name: 'Continuar' });

async function openForm(app: App, page: Page, number: string): Promise<void> {
  await app.openSignIn();
  await app.typeSignIn(number);
  await expect(page.getByLabel(PASSWORD)).toBeVisible();
}

async function typeNew(page: Page, password = NEW): Promise<void> {
  await page.getByLabel(PASSWORD).fill(password);
  await page.getByLabel(CONFIRM).fill(password);
}

async function createPassword(page: Page): Promise<void> {
  await typeNew(page);
  await page.getByRole('checkbox', { name: 'Términos y Condiciones' }).check();
  await tap(page, 'Continuar');
}

/** After a first password, the promotion of the token covers the last page. */
async function closePromotion(page: Page): Promise<void> {
  await page.locator('ion-modal').getByRole('button', { name: 'Cerrar' }).click();
  await expect(page.getByRole('heading', { name: '¡Creación de contraseña exitoso!' })).toBeVisible();
}

/** From the last page to the home, with the new password. */
async function signInAgain(app: App, page: Page, number: string): Promise<void> {
  await page.getByRole('button', { name: 'Volver a iniciar sesión' }).click();
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  expect(await page.evaluate(() => sessionStorage.getItem('quenora:token'))).toBeNull();
  await app.typeSignIn(number, NEW);
  await page.waitForURL('**/main/home');
}

test('a first password shows its rules while the user types, and opens the home', async ({ app, bank, page }) => {
  await openForm(app, page, '41000001');
  await expect(page.getByRole('heading', { name: 'Amparo, crea tu contraseña' })).toBeVisible();
  const rules = page.getByRole('listitem');
  await typeInto(page.getByLabel(PASSWORD), 'clave123');
  await expect(rules.filter({ has: page.getByLabel('Cumple') })).toHaveText([/8 y 25/, /minúscula/, /1 número/]);
  await page.getByLabel(CONFIRM).fill('otra');
  await page.getByLabel(CONFIRM).blur();
  await expect(page.getByText('Esta contraseña no coincide con la anterior')).toBeVisible();
  await app.expectAccessible();

  await typeNew(page);
  await expect(rules.filter({ has: page.getByLabel('Cumple') })).toHaveCount(6);
  await expect(goOn(page)).toBeDisabled();
  await page.getByRole('checkbox', { name: 'Términos y Condiciones' }).check();
  await goOn(page).dblclick();
  await closePromotion(page);
  expect(await bank.received(CHANGE)).toHaveLength(1);
  await app.expectAccessible();
  await signInAgain(app, page, '41000001');
});

test('a first password counts once the code from the e-mail is right', async ({ app, bank, page }) => {
  await openForm(app, page, '41000002');
  await bank.nextCall('/user/api/customer/otp-generation-2fa', { without: 'expirationTimeInSeconds' });
  await createPassword(page);
  await expect(page.getByText('22***@example.com')).toBeVisible();
  await expect(page.getByText(/expira en 2\d\d segundos/)).toBeVisible();
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await app.expectAccessible();
  await page.getByLabel(CODE).fill('111111');
  await tap(page, 'Continuar');
  await answerDialog(page, 'Código inválido');
  await expect(page.getByLabel(CODE)).toHaveValue('111111');
  await bank.nextCall(CODE_CHECK, { refuse: 'intranet.validateuser.3004' });
  await page.getByLabel(CODE).fill('123456');
  await tap(page, 'Continuar');
  await answerDialog(page, 'Código expirado');
  await tap(page, 'Continuar');
  await closePromotion(page);
  await signInAgain(app, page, '41000002');
});

/** Sends a first password, and then what this person has to prove. */
async function sendAll(page: Page, number: string): Promise<void> {
  await createPassword(page);
  if (number === '41000002') {
    await page.getByLabel(CODE).fill('123456');
    await tap(page, 'Continuar');
  } else if (number === '41000003') await tap(page, 'Confirmar');
}

for (const [number, path, button] of [
  ['41000001', CHANGE, 'Continuar'],
  ['41000002', CODE_CHECK, 'Continuar'],
  ['41000003', FACE_CHECK, 'Volver'],
] as const) {
  test(`a valid password isn’t sent again when the answer got lost: ${path}`, async ({ app, bank, page }) => {
    await bank.nextCall(path, { lose: true });
    await openForm(app, page, number);
    await sendAll(page, number);
    if (path === FACE_CHECK) await tap(page, 'Continuar');
    await closePromotion(page);
    await signInAgain(app, page, number);
  });

  test(`nothing is sent again before the profile tells whether the password is valid: ${path}`, async ({
    app,
    bank,
    page,
  }) => {
    await openForm(app, page, number);
    await bank.nextCall(path, { lose: true });
    for (let tries = 0; tries < 3; tries++) await bank.nextCall(PROFILE, { lose: true });
    await sendAll(page, number);
    await answerDialog(page, '¡Ups! Error del servicio');
    if (path === CHANGE) await expect(page.getByLabel(PASSWORD)).toBeDisabled();
    await bank.nextCall(PROFILE, { refuse: 'Profile.down' });
    await tap(page, button);
    await answerDialog(page, '¡Ups! Error del servicio');
    await tap(page, button);
    if (path === FACE_CHECK) await tap(page, 'Continuar');
    await closePromotion(page);
    expect(await bank.received(path)).toHaveLength(1);
  });
}

test('a first password counts once the bank has recognised the user', async ({ app, page }) => {
  await openForm(app, page, '41000003');
  await createPassword(page);
  await expect(page.getByRole('heading', { name: 'Solo nos falta validar tu identidad' })).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expect(page.getByRole('heading', { name: '¡Validación exitosa!' })).toBeVisible();
  await app.expectAccessible();
  await tap(page, 'Continuar');
  await closePromotion(page);
  await signInAgain(app, page, '41000003');
});

test('after the last selfie a code from an e-mail takes its place; a broken service ends the session', async ({
  app,
  bank,
  page,
}) => {
  const takeSelfie = () => tap(page, 'Confirmar');
  await openForm(app, page, '41000003');
  await createPassword(page);
  await page.getByRole('button', { name: 'Volver' }).click();
  await expect(page.getByLabel(PASSWORD)).toHaveValue('');
  await createPassword(page);
  await bank.nextCall(FACE_CHECK, { refuse: '13.01.15' });
  await takeSelfie();
  await answerDialog(page, 'Superaste el límite de intentos');
  await expect(page.getByRole('heading', { name: 'No te preocupes, aún podemos validar' })).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar sesión' }).click();

  await app.typeSignIn('41000003');
  await createPassword(page);
  for (const [code, title] of [
    ['1', 'Hubo un inconveniente'],
    ['13.02.14', 'Tenemos problemas con tu selfie'],
    ['1', 'Hubo un inconveniente'],
    ['1', 'El inconveniente persiste'],
  ] as const) {
    await bank.nextCall(FACE_CHECK, { refuse: code });
    await takeSelfie();
    await answerDialog(page, title);
  }
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  await expect(page.locator('ion-loading')).toHaveCount(0);
});

test('a change needs the code of the user’s token, and a refusal loses nothing typed', async ({ app, bank, page }) => {
  await bank.nextCall('/user/api/customer/has-token', { refuse: 'Token.down' });
  await app.openSignIn();
  await app.typeSignIn('41000004');
  await answerDialog(page, '¡Ups! Error del servicio');
  await expect(page.getByRole('heading', { name: 'Dante, cambia tu contraseña' })).toBeVisible();
  await typeNew(page, 'Empresa1*');
  await tap(page, 'Continuar');
  await page.getByLabel(TOKEN).fill('12345x');
  await expect(page.getByLabel(TOKEN)).toHaveValue('12345');
  await expect(goOn(page)).toBeDisabled();
  expect(await bank.received(CHANGE)).toEqual([]);
  await app.expectAccessible();

  await page.getByLabel(TOKEN).fill('123456');
  await tap(page, 'Continuar');
  await answerDialog(page, 'Has utilizado anteriormente la contraseña registrada');
  await typeNew(page);
  await page.getByLabel(TOKEN).fill('111111');
  await tap(page, 'Continuar');
  await answerDialog(page, 'Token inválido');
  await expect(page.getByLabel(PASSWORD)).toHaveValue(NEW);
  await page.getByLabel(TOKEN).fill('123456');
  await tap(page, 'Continuar');
  await expect(page.getByRole('heading', { name: '¡Cambio de contraseña exitoso!' })).toBeVisible();
  await signInAgain(app, page, '41000004');
});

for (const [number, settings, path, token] of [
  [
    '41000005',
    { digitalToken: 'registered', digitalTokenUser: 'qno-2205', tokenDelay: '1500' },
    CHANGE_WITH_TOKEN,
    '123456',
  ],
  ['41000006', {}, CHANGE, ''],
] as const) {
  test(`a change asks for no code that the user can’t type: ${number}`, async ({ app, bank, page }) => {
    // A flag that the bank leaves out means no.
    if (!token) await bank.nextCall('/user/api/customer/has-token', { without: 'hasTokenActive' });
    await app.openSignIn();
    await setPhone(page, settings);
    await app.typeSignIn(number);
    await typeNew(page);
    if (token) await expect(page.getByText('de forma automática con tu Token digital')).toBeVisible();
    await tap(page, 'Continuar');
    await expect(page.getByRole('heading', { name: '¡Cambio de contraseña exitoso!' })).toBeVisible();
    await expect(page.getByLabel(TOKEN)).toHaveCount(0);
    const [sent] = await bank.received(path);
    expect(sent?.body).toMatchObject({ credentials: { pinBlock: '', token } });
  });
}

test('once the bank has ended the phone’s token, a change needs the code of another one', async ({
  app,
  bank,
  page,
}) => {
  await app.openSignIn();
  await setPhone(page, { digitalToken: 'registered', digitalTokenUser: 'qno-2205' });
  await app.typeSignIn('41000005');
  await typeNew(page);
  await bank.nextCall(CHANGE_WITH_TOKEN, { refuse: 'tokenmanager.verifyotp.STAT_USER_UNKNOWN' });
  await tap(page, 'Continuar');
  await answerDialog(page, 'No tienes asignado un token');
  await page.getByLabel(TOKEN).fill('12');
  await expect(goOn(page)).toBeDisabled();
  await page.getByLabel(TOKEN).fill('123456');
  await tap(page, 'Continuar');
  await expect(page.getByRole('heading', { name: '¡Cambio de contraseña exitoso!' })).toBeVisible();
});

test('a user about whose token the bank did not tell can type its code after the refusal', async ({
  app,
  bank,
  page,
}) => {
  await bank.nextCall('/user/api/customer/has-token', { without: 'hasTokenActive' });
  await openForm(app, page, '41000004');
  await typeNew(page);
  await tap(page, 'Continuar');
  await answerDialog(page, 'Token inválido');
  await tap(page, 'Continuar');
  await page.getByLabel(TOKEN).fill('123456');
  await tap(page, 'Continuar');
  await expect(page.getByRole('heading', { name: '¡Cambio de contraseña exitoso!' })).toBeVisible();
});

test('no way back leads out of the session or to an earlier step', async ({ app, page }) => {
  await openForm(app, page, '41000001');
  await app.emit('back-button');
  await page.goBack();
  await createPassword(page);
  await closePromotion(page);
  await page.goBack();
  await page.waitForTimeout(500);
  await expect(page.getByRole('heading', { name: '¡Creación de contraseña exitoso!' })).toBeVisible();
  await page.getByRole('button', { name: 'Volver a iniciar sesión' }).click();
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  await page.goBack();
  await page.waitForTimeout(500);
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
});

test('without an answer to the first e-mail the session ends, and sign-in can be used', async ({ app, bank, page }) => {
  await page.clock.install();
  await openForm(app, page, '41000002');
  await bank.nextCall('/user/api/customer/otp-generation-2fa', { delay: 8000 });
  await createPassword(page);
  await page.waitForURL('**/change-password-otp/otp');
  await page.clock.runFor(33_000);
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  await page.waitForTimeout(8000);
  await expect(page.locator('ion-loading, ion-alert')).toHaveCount(0);
  await expect(page.getByPlaceholder('Ingresa tu DNI')).toBeEditable();
});
