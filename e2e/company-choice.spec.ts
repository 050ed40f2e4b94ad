/*
 * Walks a browser through the sign-in of a person who belongs to several companies, and checks
 * both what the user reads and which requests the `bank` fixture has received. `openChoice` brings
 * each test to the list of companies; after `choose`, a company either opens directly, asks for a
 * code or a selfie, or refuses. A successful way there sends two login requests, one for the
 * person and one for the company, so the counts and the moment a fault is set depend on this
 * order. Faults for the company step are set after the list shows, or the first login would use
 * them up.
 */
import type { Page } from '@playwright/test';
import { type App, expect, nextTap, test } from './fixtures.ts';
import { tap } from './gestures.ts';

const LOGIN = '/authentication/api/auth/login';
const HOME = '**/main/home';
const CHOICE = /Selecciona la empresa/;
const SIGN_IN = { name: 'Inicia sesión' };

/** The companies of one person, by what they require. */
const [BY_CODE, KNOWN_DEVICE, BY_SELFIE] = ['Estudio Contable', 'Agrícola Valle', 'Transportes Rumbofirme'] as const;
const NO_PASSWORD = 'Botica Flor';

/**
 * Returning only once the list's text shows means that the person's own login is over, and a later
 * `bank.nextCall(LOGIN, …)` hits the login of the company. The text must also show when the list
 * itself can't be loaded, since the tests for that case come through here too.
 */
async function openChoice(app: App, page: Page): Promise<void> {
  await app.openSignIn();
  await app.typeSignIn('40000003');
  await expect(page.getByText(CHOICE)).toBeVisible();
}

const choose = (page: Page, company: string) => page.getByRole('button', { name: company }).click();
const goOn = (page: Page) => tap(page, 'Continuar');

async function typeCode(page: Page, code: string): Promise<void> {
  await page.getByLabel('Ingresa tu código de verificación').fill(code);
  await goOn(page);
}

/**
 * Both screens have a button "Continuar". Waiting for each heading keeps the second tap from
 * landing on the first screen.
 */
async function takeSelfie(page: Page): Promise<void> {
  await expect(page.getByRole('heading', { name: 'Hola, Carmen', exact: true })).toBeVisible();
  await goOn(page);
  await expect(page.getByRole('heading', { name: '¡Validación exitosa!' })).toBeVisible();
  await goOn(page);
}

test('everyone can read and use the way to a company', async ({ app, page }) => {
  await openChoice(app, page);
  await expect(page.getByRole('button', { name: 'Pesquera' })).toBeVisible();
  await app.expectAccessible();
  await choose(page, BY_CODE);
  await expect(page.getByText('1031@example.com')).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'aquí' }).click();
  await expect(page.getByRole('heading', { name: '¿No es tu correo?' })).toBeVisible();
  await app.expectAccessible();
});

test('a wrong code shows an error and stays in the field; the last one leads back to the companies', async ({
  app,
  page,
}) => {
  await openChoice(app, page);
  await choose(page, BY_CODE);
  await typeCode(page, '111111');
  // Three tries end the code step: `typeCode` has sent the first, and `goOn` at the end of the
  // loop sends the second and third. The third title breaks out before the field is looked for,
  // because the user is then back at the list.
  for (const title of ['Código inválido', 'Código inválido', 'Superaste el límite de intentos']) {
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await page.getByRole('button', { name: 'Entendido' }).click();
    if (title.startsWith('Superaste')) break;
    await expect(page.getByLabel('Ingresa tu código de verificación')).toHaveValue('111111');
    await nextTap(page);
    await goOn(page);
  }
  await expect(page.getByText(CHOICE)).toBeVisible();
});

for (const [company, userId] of [
  [KNOWN_DEVICE, '1032'],
  [BY_SELFIE, '1033'],
] as const) {
  test(`after going back, the user signs in to the company chosen last: ${company}`, async ({ app, bank, page }) => {
    await openChoice(app, page);
    await choose(page, BY_CODE);
    await expect(page.getByText('1031@example.com')).toBeVisible();
    await page.getByRole('button', { name: 'Volver' }).click();
    await expect(page.getByText(CHOICE)).toBeVisible();
    await choose(page, company);
    // A known device needs no further step, so waiting for the selfie's headings there would time
    // out.
    if (company === BY_SELFIE) await takeSelfie(page);
    await page.waitForURL(HOME);
    // Earlier logins are in the same list, so the last one is compared. `toMatchObject` lets the
    // request carry other fields besides `userId`.
    expect((await bank.received(LOGIN)).at(-1)?.body).toMatchObject({ credentials: { userId } });
    // The abandoned company has started a code step; its two-factor data must be gone once another
    // company has been opened.
    expect(await page.evaluate(() => sessionStorage.getItem('quenora:twoFactorAuthInfo'))).toBeNull();
  });
}

test('a user without a web password has to set one first, also after a selfie', async ({ app, page }) => {
  await openChoice(app, page);
  await choose(page, NO_PASSWORD);
  await takeSelfie(page);
  await page.waitForURL('**/change-password');
});

// `next` is the text that must show after the alert is closed: the first refusal leads back to the
// list, the other two to the sign-in form. The known device would normally get in, so its refusal
// comes from the 360 seconds alone.
for (const [company, secondsLater, title, next] of [
  ['Imprenta', 0, 'Debes actualizar tu usuario con esta empresa', CHOICE],
  ['Pesquera', 0, 'Hemos detectado algo inusual y queremos validar tu identidad', /Ingresa tus datos/],
  [KNOWN_DEVICE, 360, 'Sesión expirada', /Ingresa tus datos/],
] as const) {
  test(`the user reads why a company refuses the sign-in: ${title}`, async ({ app, bank, page }) => {
    await openChoice(app, page);
    await expect(page.getByRole('button', { name: company })).toBeVisible();
    // Ordered after the list shows, so that the time passes between the person's login and the
    // choice of the company.
    await bank.order({ secondsLater });
    await choose(page, company);
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await page.locator('ion-alert button').first().click();
    await expect(page.getByText(next)).toBeVisible();
  });
}

for (const [missing, setting] of [
  ['reCAPTCHA fails', '{"recaptcha":"fail"}'],
  ['the phone gives no device-risk data', '{"deviceRisk":"absent"}'],
] as const) {
  test(`nothing is sent when ${missing}, and the user reads it`, async ({ app, bank, page }) => {
    // Waits for the loading overlay to go as well, since one left behind would cover the page for
    // the next step.
    const readAndClose = async () => {
      await expect(page.getByRole('heading', { name: '¡Ups! Error del servicio' })).toBeVisible();
      await page.getByRole('button', { name: 'Entendido' }).click();
      await expect(page.locator('ion-loading')).toHaveCount(0);
    };
    // Replaces the whole setting, so `{}` takes the fault away again. The text is passed as an
    // argument because the inner function runs in the browser and can't see the test's variables.
    const setPhone = (settings: string) =>
      page.evaluate((text) => localStorage.setItem('quenora-sandbox', text), settings);
    await app.openSignIn();
    await setPhone(setting);
    await app.typeSignIn('40000003');
    await readAndClose();
    expect(await bank.received(LOGIN)).toHaveLength(0);

    await setPhone('{}');
    await nextTap(page);
    await page.getByRole('button', { name: 'Ingresar' }).click();
    await expect(page.getByText(CHOICE)).toBeVisible();
    await setPhone(setting);
    await choose(page, KNOWN_DEVICE);
    await readAndClose();
    // The one login is that of the person, sent while the phone worked. The choice of the company
    // has added none.
    expect(await bank.received(LOGIN)).toHaveLength(1);
  });
}

for (const [missing, path, fault] of [
  ['a list of companies', '/user/api/excluded/pre-auth', { refuse: 'nobody.knows' }],
  ['the token to ask for the companies', LOGIN, { without: 'tokenMultiCompany' }],
] as const) {
  test(`without ${missing}, the user reads it and signs in again`, async ({ app, bank, page }) => {
    // Must come before `openChoice`, because both calls already happen during the sign-in that it
    // performs.
    await bank.nextCall(path, fault);
    await openChoice(app, page);
    await expect(page.getByRole('heading', { name: '¡Ups! Error del servicio' })).toBeVisible();
    await page.getByRole('button', { name: 'Entendido' }).click();
    await expect(page.getByRole('heading', SIGN_IN)).toBeVisible();
  });
}

test('the session that a selfie has opened is renewed too', async ({ app, bank, page }) => {
  await openChoice(app, page);
  // Set between the two logins, so that it applies to the session the selfie opens.
  await bank.order({ tokenLife: 40 });
  await choose(page, BY_SELFIE);
  await takeSelfie(page);
  await page.waitForURL(HOME);
  await expect.poll(() => bank.received('/authentication/api/excluded/refresh/token')).toHaveLength(1);
});

for (const path of [LOGIN, '/user/api/menu/permissions']) {
  test(`a user who follows a link while the company loads is free to begin again (${path})`, async ({
    app,
    bank,
    page,
  }) => {
    await openChoice(app, page);
    // The person's login is already in the list when `path` is `LOGIN`: 1 before the choice, so
    // the poll waits for 2. Counting first lets the same test serve the other path.
    const calls = (await bank.received(path)).length;
    await bank.nextCall(path, { delay: 3000 });
    await choose(page, KNOWN_DEVICE);
    await expect.poll(() => bank.received(path)).toHaveLength(calls + 1);
    await app.emit('app-url-open', { url: 'quenora://app' });
    await expect(page.getByRole('heading', SIGN_IN)).toBeVisible();
    await expect(page.locator('ion-loading')).toHaveCount(0);
    await nextTap(page);
    await app.typeSignIn('40000002');
    await page.waitForURL(HOME);
    // Waits as long as the answer was delayed, so that the first person's late answer can arrive
    // and would show if it replaced Julio's session.
    await page.waitForTimeout(3000);
    await expect(page.getByText('Hola Julio')).toBeVisible();
  });
}

test('when loading the session fails, the user reads it, and the next try works', async ({ app, bank, page }) => {
  await openChoice(app, page);
  await bank.nextCall('/user/api/menu/permissions', { refuse: 'Permissions.down' });
  await choose(page, KNOWN_DEVICE);
  await expect(page.getByRole('heading', { name: '¡Ups! Error del servicio' })).toBeVisible();
  // The company's login has succeeded by now, but its token must not remain when the rest of the
  // session can't be loaded.
  expect(await page.evaluate(() => sessionStorage.getItem('quenora:token'))).toBeNull();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await choose(page, KNOWN_DEVICE);
  await page.waitForURL(HOME);
});

test('the user can ask for another code after half a minute, and both countdowns restart', async ({
  app,
  bank,
  page,
}) => {
  const asked = () => bank.received('/user/api/excluded/otp-generator');
  // Must precede the loading of the app, so that its timers and dates come from the controlled
  // clock.
  await page.clock.install();
  await openChoice(app, page);
  await page.getByRole('button', { name: BY_CODE }).dblclick();
  const resend = page.getByRole('button', { name: 'Reenviar código' });
  // `force` skips Playwright's wait for an enabled button, so this click is tried before the half
  // minute is over.
  await resend.click({ force: true });
  // Meanwhile the phone's clock, an hour fast, is set right.
  await page.clock.setSystemTime(Date.now() - 3_600_000);
  await page.clock.fastForward(31_000);
  // 200 to 209 seconds left after a jump of 31 fits a countdown from 240: 240 − 31 = 209, less the
  // few seconds the steps take. Following the changed clock would put it off by an hour.
  await expect(page.getByText(/expira en 20\d segundos/)).toBeVisible();
  // Neither the double click on the company nor the early click on the button may ask for a second
  // code.
  expect(await asked()).toHaveLength(1);
  await resend.dblclick();
  await expect(page.getByText('El código anterior queda inválido')).toBeVisible();
  expect(await asked()).toHaveLength(2);
  // 230 to 249 is more than the 20x seconds seen before, so the countdown has begun anew.
  await expect(page.getByText(/expira en 2[34]\d segundos/)).toBeVisible();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await typeCode(page, '123456');
  await page.waitForURL(HOME);
});

for (const company of [BY_CODE, BY_SELFIE]) {
  test(`no late answer lets the next person in after a minute: ${company}`, async ({ app, bank, page }) => {
    await page.clock.install();
    await openChoice(app, page);
    await choose(page, company);
    await bank.nextCall(LOGIN, { delay: 3000 });
    // Listens before the request is sent, so that the answer can't be missed. The `catch` keeps
    // the test going if no answer ever reaches the page, for instance because the app has
    // cancelled the request.
    const late = page.waitForResponse(`**${LOGIN}`).catch(() => undefined);
    if (company === BY_CODE) await typeCode(page, '123456');
    else await goOn(page);
    await expect.poll(() => bank.received(LOGIN)).toHaveLength(2);
    await app.emit('app-state', { isActive: false });
    // Timers stop while the phone sleeps.
    await page.clock.setSystemTime(Date.now() + 180_000);
    // Setting the time fires no timers, so the app can notice the three minutes only by comparing
    // times when it becomes active again.
    await app.emit('app-state', { isActive: true });
    await expect(page.getByRole('button', { name: 'Continuar' })).toBeEnabled();
    await late;
    await page.waitForTimeout(500);
    await expect(page.getByRole('button', { name: 'Continuar' })).toBeEnabled();
    expect(await page.evaluate(() => sessionStorage.getItem('quenora:token'))).toBeNull();
  });
}

test('the sign-in ends after four minutes, and a late answer opens nothing', async ({ app, bank, page }) => {
  await page.clock.install();
  await openChoice(app, page);
  await choose(page, BY_CODE);
  await expect(page.getByText('1031@example.com')).toBeVisible();
  await bank.nextCall(LOGIN, { delay: 4000 });
  const late = page.waitForResponse(`**${LOGIN}`).catch(() => undefined);
  await typeCode(page, '123456');
  await expect(page.locator('ion-loading')).toBeVisible();
  // One second past the limit of 240, while the overlay shows that the login is still unanswered.
  await page.clock.fastForward(241_000);
  await expect(page.getByRole('heading', SIGN_IN)).toBeVisible();
  await late;
  await page.waitForTimeout(500);
  await expect(page.getByRole('heading', SIGN_IN)).toBeVisible();
  expect(await page.evaluate(() => sessionStorage.getItem('quenora:token'))).toBeNull();
});
