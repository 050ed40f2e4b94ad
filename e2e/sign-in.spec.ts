/*
 * Covers the ways into the app and the ways a session ends: document or card, refusals, lost
 * answers, renewal, inactivity and time in the background. Tests prepare the bank with nextCall
 * for one coming call or with order for a lasting setting, then act through the page, and read
 * what the bank received or what the browser stored. Where time matters, the page's clock is
 * installed before the app opens, so that the app's timers obey it. Many tests end by checking
 * that no token or password is left in storage.
 */
import type { Page } from '@playwright/test';
import { CARD_PASSWORD, WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { type App, expect, nextTap, test } from './fixtures.ts';
import { goOffline, hold, holdWord, tap, typeInto } from './gestures.ts';

const LOGIN = '/authentication/api/auth/login';
const REFRESH = '/authentication/api/excluded/refresh/token';
const HOME = '**/main/home';

/** Everything the browser keeps, as one text. */
const kept = (page: Page) => page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));

test('the first start shows the welcome page, the next ones sign-in', async ({ app, page }) => {
  await app.openApp();
  await expect(page.getByRole('heading', { name: 'Quenora App Empresas' })).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  // Loads the app anew with the same storage, which is how it knows that the welcome page was
  // already shown.
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  await app.expectAccessible();
});

test('a sign-in with a document is encrypted and sent once, and the phone does not store the password', async ({
  app,
  bank,
  page,
}) => {
  await app.openSignIn();
  await page.getByPlaceholder('Ingresa tu DNI').fill('40000002');
  await page.getByPlaceholder('Ingresa tu contraseña').fill(WEB_PASSWORD);
  await expect(page.getByRole('button', { name: 'Ingresar' })).toBeEnabled();
  // Both presses are sent without waiting in between, like a double press. A second login would
  // end up in the rest array below, which must be empty.
  await Promise.all([page.keyboard.press('Enter'), page.keyboard.press('Enter')]);
  await page.waitForURL(HOME);
  const [login, ...more] = await bank.received(LOGIN);
  expect(more).toEqual([]);
  // The list has to match in full, so a document or password sent as a further plain field would
  // fail the test.
  expect(Object.keys(login?.body as object)).toEqual(['iv', 'publicKey', 'cipherMessage', 'mac']);
  expect(await kept(page)).not.toContain(WEB_PASSWORD);
});

test('a foreign document signs in while the keyboard still holds its number', async ({ app, page }) => {
  await app.openSignIn();
  await page.getByRole('combobox').click();
  await page.getByText('CE', { exact: true }).click();
  await page.getByRole('button', { name: 'Aceptar' }).click();
  // The password comes first so that the document field is the last one in use. Its word is then
  // still being composed when the button is clicked, and the app has to take it over.
  await page.getByPlaceholder('Ingresa tu contraseña').fill(WEB_PASSWORD);
  await page.getByPlaceholder('Ingresa tu CE').click();
  await holdWord(page, 'CN000001');
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.waitForURL(HOME);
});

async function chooseCard(app: App, page: Page): Promise<void> {
  await app.openSignIn();
  await page.getByRole('combobox').click();
  await page.getByText('Tarjeta Vektal Empresarial').click();
  await page.getByRole('button', { name: 'Aceptar' }).click();
}

const typeCard = (page: Page) => typeInto(page.getByPlaceholder('Ingresa tu VKT'), '000000000001');

test('a card opens the home with the bank’s keypad, also after a wrong password and lost answers', async ({
  app,
  bank,
  page,
}) => {
  await chooseCard(app, page);
  await typeCard(page);

  const field = page.getByRole('button', { name: /^Contraseña/ });
  const keypad = page.locator('qno-keyboard-modal');
  // Opens the keypad, presses the keys by name and expects the keypad to close by itself after the
  // last one. A call must therefore complete the password, or the check for the hidden keypad
  // fails.
  const press = async (keys: Iterable<string>) => {
    await field.click();
    for (const name of keys) await keypad.getByRole('button', { name, exact: true }).click();
    await expect(keypad).toBeHidden();
    await page.getByRole('button', { name: 'Ingresar' }).click();
  };
  const readAndClose = async (title: string) => {
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await page.getByRole('button', { name: 'Entendido' }).click();
    await nextTap(page);
  };
  await press('1235');
  await readAndClose('Datos de inicio de sesión inválidos');
  await bank.nextCall(LOGIN, { lose: true });
  // Nor does a new keypad arrive until the user opens it.
  await bank.nextCall('/authentication/api/excluded/keys', { lose: true });
  // The keys of the failed try are still in the field. Borrar takes the 5 off 1235, and one key
  // completes the right password, which works because the two differ in the last key only.
  await press(['Borrar', CARD_PASSWORD.slice(-1)]);
  await readAndClose('¡Ups! Error del servicio');
  // The bank has accepted these keys, and would take them for a wrong password now.
  await bank.nextCall('/user/api/menu/permissions', { lose: true });
  // Types the whole password, as the keys used before are spent. The login is answered this time,
  // but the permissions after it are lost, so the next try needs all keys once more.
  await press(CARD_PASSWORD);
  await readAndClose('¡Ups! Error del servicio');
  await press(CARD_PASSWORD);
  await page.waitForURL(HOME);
});

test('a late keypad does not replace the one whose keys the user is pressing', async ({ app, page }) => {
  // Set up before the card is chosen, because that choice already asks for the first keypad. The
  // returned function releases the held answer.
  const answerFirst = await hold(page, '**/authentication/api/excluded/keys');
  await chooseCard(app, page);
  // A tap before the loading overlay is there asks for another keypad.
  await page.getByText('Ingresa tu contraseña').dispatchEvent('click');
  const press = async (keys: string) => {
    for (const name of keys)
      await page.locator('qno-keyboard-modal').getByRole('button', { name, exact: true }).click();
  };
  // Two keys go in before the late answer is released and the others after it. A replaced keypad
  // would lose the first two or give the later ones another meaning.
  await press(CARD_PASSWORD.slice(0, 2));
  answerFirst();
  // Leaves the late keypad time to arrive and do harm before the remaining keys are pressed.
  await page.waitForTimeout(500);
  await press(CARD_PASSWORD.slice(2));
  await typeCard(page);
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await page.waitForURL(HOME);
});

// Each number makes the bank refuse in another way. 49999019, for example, leads to the same title
// as the refusal code ending in 9019 that a later test sets by hand.
for (const [number, title] of [
  ['49999019', 'Tu empresa está inactiva'],
  ['49990290', 'Lo sentimos, por el momento no puedes iniciar sesión'],
  ['49990000', 'No se pudo iniciar sesión'],
] as const) {
  test(`a refused sign-in shows a dialog: ${title}`, async ({ app, page }) => {
    await app.openSignIn();
    await app.typeSignIn(number);
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
  });
}

test('a dialog appears when the phone has lost its network', async ({ app, page }) => {
  await app.openSignIn();
  // The network goes only after the form has loaded, so the sign-in call is what fails.
  await goOffline(page);
  await app.typeSignIn('40000002');
  await expect(page.getByRole('heading', { name: '¡Ups! Error del servicio' })).toBeVisible();
});

test('the bank counts wrong passwords, and the typed document stays', async ({ app, page }) => {
  await app.openSignIn();
  await app.typeSignIn('40000002', 'Equivocada1');
  // The first wrong try is sent before the loop, and each round closes the dialog and sends the
  // same form again. That makes 1 + 2 = 3 tries, and the third one brings the other title.
  for (const title of ['Datos de inicio de sesión inválidos', 'Datos de inicio de sesión inválidos']) {
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await page.getByRole('button', { name: 'Entendido' }).click();
    await nextTap(page);
    await page.getByRole('button', { name: 'Ingresar' }).click();
  }
  await expect(page.getByRole('heading', { name: 'Superaste el límite de intentos' })).toBeVisible();
});

test('the next start fills in the remembered document, without a password', async ({ app, page }) => {
  await app.openSignIn();
  await page.getByLabel('Recordar mi documento de identidad').check();
  await app.typeSignIn('40000002');
  await page.waitForURL(HOME);
  await page.goto('/');
  // The field shows only the last four digits of 40000002, with four stars before them.
  await expect(page.getByPlaceholder('Ingresa tu DNI')).toHaveValue('****0002');
  await expect(page.getByPlaceholder('Ingresa tu contraseña')).toHaveValue('');
});

// Runs once from the normal start and once from the link that leads to a transfer, as both must
// clean up in the same way.
for (const path of ['/', '/login/TRANSFER']) {
  test(`when loading the session fails, it is closed again and the user reads why (${path})`, async ({
    app,
    bank,
    page,
  }) => {
    await app.openSignIn(path);
    // The login itself succeeds, and the refusal comes with the company data. By then a session
    // exists, which is why the token has to be gone at the end.
    await bank.nextCall('/user/api/company', { refuse: 'intranet.validateuser.9019' });
    await app.typeSignIn('40000002');
    await expect(page.getByRole('heading', { name: 'Tu empresa está inactiva' })).toBeVisible();
    await page.getByRole('button', { name: 'Entendido' }).click();
    await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
    expect(await kept(page)).not.toContain('quenora:token');
  });
}

test('the session of an active user is renewed without a question', async ({ app, bank, page }) => {
  // A short life makes the renewal fall within the 10 seconds of the poll, in real time.
  await bank.order({ tokenLife: 34 });
  await app.signIn('40000002');
  // Applies to the renewed token. With the short life kept, that one would soon be renewed too,
  // and the count could pass 1.
  await bank.order({ tokenLife: 900 });
  await expect.poll(() => bank.received(REFRESH), { timeout: 10_000 }).toHaveLength(1);
  await expect(page).toHaveURL(/main.home/);
  await expect(page.locator('ion-modal, ion-alert')).toHaveCount(0);
});

test('an inactive user is asked whether to stay signed in, and signed out without an answer', async ({
  app,
  bank,
  page,
}) => {
  await page.clock.install();
  await app.signIn('40000002');
  await page.clock.fastForward('00:10');
  // A keyboard user never touches the screen.
  await page.keyboard.press('Tab');
  // About 4:05 after the sign-in but only 3:55 after the key press, so no question may appear yet.
  // The next 6 seconds make it 4:01 since the key, and the question must be there.
  await page.clock.fastForward('03:55');
  await expect(page.locator('ion-modal')).toHaveCount(0);
  await page.clock.fastForward('00:06');
  await expect(page.getByRole('heading', { name: '¿Sigues ahí?' })).toBeVisible();
  // Unlike fastForward, which fires a due timer at most once, runFor fires every tick, as a
  // countdown by seconds needs.
  await page.clock.runFor(31_000);
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  await expect.poll(() => bank.received('/authentication/api/auth/logout')).toHaveLength(1);
});

test('a minute in the background ends the session and deletes its data', async ({ app, page }) => {
  await page.clock.install();
  await app.signIn('40000002');
  await app.emit('app-state', { isActive: false });
  // Here the timers do fire while the app is in the background, one second past the minute.
  await page.clock.fastForward('01:01');
  await app.emit('app-state', { isActive: true });
  await expect(page.getByRole('heading', { name: 'Tu sesión ha expirado por inactividad' })).toBeVisible();
  await page.getByRole('button', { name: 'Entendido' }).click();

  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  // The comparison below is turned round: every key found must be one of the two listed, but
  // either of them may be missing.
  const keys = await page.evaluate(() =>
    Object.keys({ ...localStorage, ...sessionStorage }).filter((key) => key.startsWith('quenora:')),
  );
  // Both belong to the phone: which greeting and which hint it has shown.
  expect(['quenora:check_first_login', 'quenora:validatePopover']).toEqual(expect.arrayContaining(keys));
  await expect(page.locator('ion-router-outlet > .ion-page')).toHaveCount(1);
});

test('the next person finds no typed password after a minute, and no company to open', async ({ app, page }) => {
  await page.clock.install();
  await app.openSignIn();
  const password = page.getByPlaceholder('Ingresa tu contraseña');
  await page.getByPlaceholder('Ingresa tu DNI').fill('40000003');
  await password.fill('Clave-951');
  await app.emit('app-state', { isActive: false });
  // Checks both sides of the limit: after 59 seconds the password is still there, and at 61 it is
  // gone although the app has not come back to the front.
  await page.clock.fastForward('00:59');
  await expect(password).toHaveValue('Clave-951');
  await page.clock.fastForward('00:02');
  await expect(password).toHaveValue('');
  await expect(page.getByPlaceholder('Ingresa tu DNI')).toHaveValue('****0003');
  await app.emit('app-state', { isActive: true });

  await password.fill(WEB_PASSWORD);
  // Stops between password and company. The bank has accepted the user, but no home is open, and
  // this state must expire as well.
  await page.getByRole('button', { name: 'Ingresar' }).click();
  await expect(page.getByText('Selecciona la empresa')).toBeVisible();
  await app.emit('app-state', { isActive: false });
  // Timers stop while the phone sleeps.
  await page.clock.setSystemTime(Date.now() + 3_600_000);
  await app.emit('app-state', { isActive: true });
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();

  // The third case leaves from the page behind the chosen company. After three minutes away,
  // Volver must lead to sign-in and not to the list of companies.
  await app.typeSignIn('40000003');
  await page.getByRole('button', { name: 'Estudio Contable' }).click();
  await expect(page.getByText('1031@example.com')).toBeVisible();
  await app.emit('app-state', { isActive: false });
  await page.clock.fastForward('03:00');
  await app.emit('app-state', { isActive: true });
  await tap(page, 'Volver');
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
});

// The two paths stand for two moments: the login answer itself, and a call made when the login has
// already been accepted.
for (const path of [LOGIN, '/user/api/menu/permissions']) {
  test(`no late answer lets the next person in after a minute (${path})`, async ({ app, bank, page }) => {
    await page.clock.install();
    await app.openSignIn();
    await bank.nextCall(path, { delay: 3000 });
    const late = page.waitForResponse(`**${path}`).catch(() => undefined);
    await app.typeSignIn('40000002');
    // Waits until the call has reached the bank, so that the app goes to the background with the
    // answer still open.
    await expect.poll(() => bank.received(path)).toHaveLength(1);
    await app.emit('app-state', { isActive: false });
    // Timers stop while the phone sleeps.
    await page.clock.setSystemTime(Date.now() + 180_000);
    await app.emit('app-state', { isActive: true });
    await expect(page.getByPlaceholder('Ingresa tu contraseña')).toHaveValue('');
    await late;
    // This pause runs in real time, not on the page's clock, and gives the late answer a chance to
    // open the home or store a token.
    await page.waitForTimeout(500);
    await expect(page).toHaveURL(/login/);
    expect(await kept(page)).not.toContain('quenora:token');
  });
}

test('a session that the bank has ended is not renewed', async ({ app, bank, page }) => {
  await bank.order({ tokenLife: 36 });
  await app.signIn('40000002');
  // Moves the bank's time 60 seconds on, past the token's life of 36, after the sign-in has
  // succeeded. When the app then tries to renew, the bank sees an ended session and the user must
  // land at sign-in.
  await bank.order({ secondsLater: 60 });
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible({ timeout: 10_000 });
  expect(await kept(page)).not.toContain('quenora:token');
});

test('the session ends when the user signs in on another phone', async ({ app, bank, page }) => {
  // Prepared before the sign-in, because the home asks for the products as soon as it opens.
  await bank.nextCall('/product/api/product', { refuse: 'SessionClosed' });
  await app.signIn('40000002');
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  expect(await kept(page)).not.toContain('quenora:token');
});
