/*
 * Turns the simulated phone into a user's digital token, with a selfie or with a code from an
 * e-mail, and checks what remains when a step fails. The tests reach the offer through the home's
 * banner, accept it and go on to the confirmation. State lies in three places: the bank, steered
 * with order and nextCall, the settings of the simulated phone, and the app's own flag in
 * localStorage. After a failure the flag must be off and the phone without an owner, which is why
 * isToken and phoneOwner are so often compared together.
 */
import type { Page } from '@playwright/test';
import type { App } from './fixtures.ts';
import { expect, nextTap, test } from './fixtures.ts';
import { findDebts, payFrom, tap, toPassword, typePassword } from './payment-steps.ts';
import { acceptOffer, answerDialog, expectAffiliated, isToken, phoneOwner, setPhone } from './token-steps.ts';

const ASSIGN = '/user/api/token/digital/assign';
const AFFILIATE = '/user/api/token/digital/affiliate';
const ENROL = '/user/api/biometrics/enroll-express';
/**
 * Has the 21 digits that the field asks for. Wrong codes are made from it by dropping or changing
 * the first digit.
 */
const CODE = '123456000000000000001';

/** Signs in and opens the offer with the home's banner. */
async function openOffer(page: Page, app: App, documentType: number, documentNumber: string): Promise<void> {
  await app.signInWith(documentType, documentNumber);
  await app.tapNews('Afíliate aquí');
  await page.waitForURL('**/token/affiliation');
}

test('a selfie makes the phone a digital token, which confirms a payment without a typed code', async ({
  app,
  bank,
  page,
}) => {
  // Comes before the sign-in, so that the app meets the changed tokens as soon as it loads the
  // user.
  await bank.order({ tokens: { '40000002': { hardTokenStatus: ' ', digitalTokenStatus: ' ' } } });
  await openOffer(page, app, 1, '40000002');
  await app.expectAccessible();
  await acceptOffer(page, 'Acepto afiliarme');
  await app.expectAccessible();
  await page.getByRole('button', { name: '¡Empezar!' }).click();
  await expectAffiliated(page);
  await app.expectAccessible();
  // The phone's back button must not leave the congratulations, whose buttons are still needed in
  // the next steps.
  await app.emit('back-button');
  await page.getByRole('button', { name: 'Generar clave token' }).click();
  await expect(page.locator('qno-generate-token-modal output')).toHaveText('123456');
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Cerrar' }).click();
  await page.getByRole('button', { name: 'Finalizar' }).click();
  await page.waitForURL('**/main/home');

  await tap(page, 'Pagar');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'SEDAPAL', '101');
  await page.locator('qno-pay-service-quotes').getByRole('checkbox').check();
  await payFrom(page, '200-3005500018');
  await toPassword(page);
  const sheet = page.locator('ion-modal.custom-modal');
  await expect(sheet.getByText('Token digital')).toBeVisible();
  // The phone makes the code itself now, so the sheet asks for the password alone.
  await expect(sheet.getByPlaceholder('Ingresa tu clave Token')).toHaveCount(0);
  await typePassword(page);
  await page.waitForURL('**/pay-constancy');
  await expect(page.getByText('Solicitud de pago enviada')).toBeVisible();
});

test('a foreigner replaces a token with a code from an e-mail, which ends the old one at once', async ({
  app,
  bank,
  page,
}) => {
  await openOffer(page, app, 3, 'CN000001');
  await expect(page.getByRole('heading', { name: 'Ya cuentas con un dispositivo afiliado' })).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Continuar' }).click();
  // The old token is on this phone, and the user is changing from the card to a document.
  await setPhone(page, { digitalToken: 'registered', digitalTokenUser: 'qno-1008' });
  // The app keeps its own records apart from those of the simulated phone. Without the flag set
  // here, the later check that it is off would pass without proving anything.
  await page.evaluate(() => {
    localStorage.setItem('quenora:has_digital_token', 'true');
    sessionStorage.setItem('quenora:migration_vkt', 'true');
  });
  // The delay keeps the loading sign up long enough for the test to see it.
  await bank.nextCall(ASSIGN, { delay: 1000 });
  await acceptOffer(page, 'Afiliarme');
  await expect(page.locator('ion-loading')).toBeVisible();
  await expect(page.getByText('****008@example.com')).toBeVisible();
  await expect(page.locator('ion-loading')).toBeHidden();
  // The old token has ended as soon as the code is sent, although the new one isn't confirmed yet.
  expect([await isToken(page), await phoneOwner(page)]).toEqual([false, undefined]);
  await app.expectAccessible();

  for (const [link, heading] of [
    ['clic aquí', '¿No son tus datos?'],
    ['Términos y Condiciones', 'Términos y condiciones'],
  ] as const) {
    await page.locator('qno-token-confirmation').getByRole('button', { name: link }).click();
    await expect(page.locator('ion-modal').getByRole('heading', { name: heading })).toBeVisible();
    await app.expectAccessible();
    await tap(page, 'Cerrar');
  }

  const confirm = page.getByRole('button', { name: 'Confirmar' });
  const field = page.getByLabel('Ingresa tu código de verificación');
  // Sends a code that must fail, closes the dialog, and checks that neither the app nor the phone
  // counts as a token afterwards. The page stays open, so the calls can follow one another.
  const expectRefusal = async (code: string, title: string) => {
    await field.fill(code);
    await confirm.click();
    await answerDialog(page, title);
    expect([await isToken(page), await phoneOwner(page)]).toEqual([false, undefined]);
    await nextTap(page);
  };
  // The consent is given first, so that only the short code can be what keeps Confirmar disabled.
  await page.locator('qno-token-confirmation').getByRole('checkbox').check();
  // Without its first digit the code has 20 digits. The field is left before the message is
  // expected.
  await field.fill(CODE.slice(1));
  await field.blur();
  await expect(page.getByText('El código debe tener 21 dígitos')).toBeVisible();
  await expect(confirm).toBeDisabled();
  // This code has the right length and only a wrong first digit, 9 in place of 1. The field
  // accepts it, and the refusal comes after it has been sent.
  await expectRefusal(`9${CODE.slice(1)}`, 'Código inválido');
  await bank.nextCall(AFFILIATE, { lose: true });
  await expectRefusal(CODE, '¡Ups! Error del servicio');
  // The field still holds the code after the lost answer, so one more tap is enough, and the same
  // code must be accepted.
  await confirm.click();
  await expectAffiliated(page);
  // None of the failed tries may have asked for another code.
  expect(await bank.received(ASSIGN)).toHaveLength(1);

  await page.getByRole('button', { name: 'Finalizar' }).click();
  // Unlike in the first story, Finalizar leads to the sign-in and not to the home, and the token
  // of the session must be gone.
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  expect(await page.evaluate(() => sessionStorage.getItem('quenora:token'))).toBeNull();
});

test('each refusal shows a dialog and removes the unfinished token, and the next selfie works', async ({
  app,
  bank,
  page,
}) => {
  await openOffer(page, app, 1, '40000006');
  await acceptOffer(page, 'Acepto afiliarme');
  const begin = page.getByRole('button', { name: '¡Empezar!' });
  // Each round begins and ends on the same page. A token left over from one failure would spoil
  // the next round, so both records are checked every time.
  const expectRefusal = async (title: string) => {
    await begin.click();
    await answerDialog(page, title);
    expect([await isToken(page), await phoneOwner(page)]).toEqual([false, undefined]);
    await nextTap(page);
  };
  await setPhone(page, { faceCapture: '2' });
  await expectRefusal('Permisos insuficientes');
  await setPhone(page, { faceCapture: '1' });
  await bank.nextCall(ENROL, { refuse: '13.02.14' });
  await expectRefusal('Tenemos problemas con tu selfie');
  await setPhone(page, { tokenRefuses: 'register' });
  await expectRefusal('¡Ups? Error del servicio');
  // A setting of the phone lasts until it is changed, while nextCall counts for one call. The
  // phone must therefore work again before the bank's refusal can be tried alone.
  await setPhone(page, { tokenRefuses: 'nothing' });
  await bank.nextCall(AFFILIATE, { refuse: 'Token.down' });
  await expectRefusal('¡Ups! Error del servicio');
  await begin.click();
  await expectAffiliated(page);
});

test('when the answer to the selfie gets lost, the token that it has ended makes no more codes', async ({
  app,
  bank,
  page,
}) => {
  await openOffer(page, app, 1, '40000006');
  await acceptOffer(page, 'Acepto afiliarme');
  await setPhone(page, { digitalToken: 'registered', digitalTokenUser: 'qno-1006' });
  await page.evaluate(() => localStorage.setItem('quenora:has_digital_token', 'true'));
  // Only the answer is lost: the bank has already ended the old token. The app can't know this, so
  // it must drop the token even though it shows an error.
  await bank.nextCall(ENROL, { lose: true });
  await page.getByRole('button', { name: '¡Empezar!' }).click();
  await answerDialog(page, '¡Ups! Error del servicio');
  expect([await isToken(page), await phoneOwner(page)]).toEqual([false, undefined]);
});

test('without device-risk data the affiliation stops, and the next try works', async ({ app, bank, page }) => {
  await openOffer(page, app, 1, '40000006');
  await setPhone(page, { deviceRisk: 'absent' });
  await acceptOffer(page, 'Acepto afiliarme');
  const begin = page.getByRole('button', { name: '¡Empezar!' });
  await expect(begin).toBeVisible();
  // The data was missing when the confirmation opened and is there before the tap. The first try
  // still stops after the selfie was sent: nothing reaches the path for affiliation, and the phone
  // gets no owner.
  await setPhone(page, { deviceRisk: 'present' });
  await begin.click();
  await expect.poll(() => bank.received(ENROL)).toHaveLength(1);
  // Waits until the try is over, since a check that nothing was sent would pass too early.
  await expect(page.locator('ion-loading')).toHaveCount(0);
  expect([await phoneOwner(page), await bank.received(AFFILIATE)]).toEqual([undefined, []]);

  await nextTap(page);
  await begin.click();
  await expectAffiliated(page);
});

test('the third wrong face ends the session, and deletes its data', async ({ app, bank, page }) => {
  await openOffer(page, app, 1, '40000006');
  await acceptOffer(page, 'Acepto afiliarme');
  await bank.order({ knowsFaces: false });
  // After the first two refusals the button is there for another try. The third leads to the
  // sign-in.
  for (const title of ['No te hemos reconocido', 'No te hemos reconocido', 'Superaste el límite de intentos']) {
    await page.getByRole('button', { name: '¡Empezar!' }).click();
    await answerDialog(page, title);
    await nextTap(page);
  }
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();
  // The sign-in page wouldn't show that data is left over, so the storage is read directly. A
  // deleted key gives null.
  const kept = await page.evaluate(() =>
    ['token', 'token_terms_and_conditions'].map((key) => sessionStorage.getItem(`quenora:${key}`)),
  );
  expect(kept).toEqual([null, null]);
});

test('quick taps send nothing twice, and only the newest code is valid', async ({ app, bank, page }) => {
  await openOffer(page, app, 3, 'CN000001');
  await page.getByRole('button', { name: 'Continuar' }).click();
  await bank.nextCall(ASSIGN, { delay: 1500 });
  await acceptOffer(page, 'Afiliarme');
  // Clicks five times within one script, faster than Playwright's own clicks, which wait for the
  // button to be ready. A name that fits no button is passed over without an error.
  const hammer = (name: string) =>
    page.evaluate((text) => {
      const buttons = [...document.querySelectorAll<HTMLElement>('qno-token-confirmation button')];
      const button = buttons.find(({ textContent }) => textContent?.trim() === text);
      for (let tap = 0; tap < 5; tap++) button?.click();
    }, name);
  // The page itself sends the first code.
  await expect.poll(() => bank.received(ASSIGN)).toHaveLength(1);
  await hammer('Reenviar código');
  await expect(page.locator('ion-loading')).toHaveCount(0);
  // The first burst met a request still under way; this one comes after its answer. Right after a
  // code was sent, neither may ask for another.
  await hammer('Reenviar código');
  expect(await bank.received(ASSIGN)).toHaveLength(1);

  await page.locator('qno-token-confirmation').getByRole('checkbox').check();
  await page.getByLabel('Ingresa tu código de verificación').fill(CODE);
  await bank.nextCall(AFFILIATE, { delay: 1000 });
  await hammer('Confirmar');
  await nextTap(page);
  // The first answer is delayed by a second, so this burst meets an open request, and the count
  // must stay at one.
  await hammer('Confirmar');
  await expectAffiliated(page);
  expect(await bank.received(AFFILIATE)).toHaveLength(1);
});

test('the user is warned on another user’s phone, and “back” opens the home', async ({ app, page }) => {
  // The script runs before the app's own code, so the app finds the phone already registered for
  // qno-1002 when another user signs in.
  await page.addInitScript(() =>
    localStorage.setItem('quenora-sandbox', '{"digitalToken":"registered","digitalTokenUser":"qno-1002"}'),
  );
  await openOffer(page, app, 1, '40000006');
  await expect(page.getByRole('heading', { name: 'Este dispositivo ya se encuentra afiliado' })).toBeVisible();
  await page.getByRole('button', { name: 'Ahora no' }).click();
  await page.waitForURL('**/main/home');
});
