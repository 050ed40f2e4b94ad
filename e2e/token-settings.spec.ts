/*
 * Checks the digital token from the side of the settings: whose token the phone is as users come
 * and go, how an owner ends it and gets a new one, and what a user without one sees. The phone's
 * owner, the app's flag and the bank's status of the token can differ, and the tests set them
 * apart on purpose. phoneOf prepares the phone before the app starts, openSettings signs in and
 * walks to the token's page, and setPhone changes the phone later.
 */
import type { Page } from '@playwright/test';
import type { App } from './fixtures.ts';
import { expect, hideHint, nextTap, test } from './fixtures.ts';
import { findDebts, payFrom, tap, toPassword } from './payment-steps.ts';
import { acceptOffer, answerDialog, expectAffiliated, isToken, phoneOwner, setPhone } from './token-steps.ts';

/**
 * 1002 is the number of the customer who signs in with 40000002 and owns the phone as qno-1002.
 */
const UNASSIGN = '/user/api/customer/1002/unassign-digital-token';

/** The phone is the digital token of this user. */
const phoneOf = (page: Page, digitalTokenUser: string, more: object = {}) =>
  page.addInitScript(
    (settings) => {
      // The script runs again at each load of a page. Settings that exist are left alone, or a
      // reload would bring back a token that has ended.
      if (!localStorage.getItem('quenora-sandbox')) localStorage.setItem('quenora-sandbox', settings);
    },
    JSON.stringify({ digitalToken: 'registered', digitalTokenUser, ...more }),
  );

async function openSettings(page: Page, app: App, documentType: number, documentNumber: string): Promise<void> {
  await app.signInWith(documentType, documentNumber);
  // A balance shows that the home has loaded after the sign-in; only then is the tab tapped.
  await expect(page.locator('qno-home li .balance').first()).toBeVisible();
  await app.tab('Cuenta').click();
  await page.getByRole('button', { name: 'Configuraciones' }).click();
  await page.locator('qno-configuration').getByRole('button', { name: 'Token' }).click();
  await page.waitForURL('**/account/configuration/token');
}

test('the phone is the token of its owner, whoever else signs in, until another phone is', async ({
  app,
  bank,
  page,
}) => {
  await phoneOf(page, 'qno-1002');
  await hideHint(page);
  await app.signIn('40000006');
  await app.signOut();
  // Another user has signed in and out, yet the phone still shows the codes of its owner.
  await page.getByRole('button', { name: 'Token' }).click();
  await expect(page.getByText('123456')).toBeVisible();
  await page.getByRole('button', { name: 'Volver' }).click();

  await app.typeSignIn('40000002');
  // The app compares the phone with the user some time after the sign-in, so the flag is polled
  // and not read once.
  await expect.poll(() => isToken(page)).toBe(true);
  await app.signOut();
  // The bank now has the owner's token elsewhere. At the next sign-in the app must clear both the
  // phone's owner and its own flag.
  await bank.order({ tokens: { '40000002': { digitalTokenStatus: 'ASSIGNED' } } });
  await app.typeSignIn('40000002');
  await expect.poll(() => phoneOwner(page)).toBeUndefined();
  expect(await isToken(page)).toBe(false);
  await app.signOut();
  await expect(page.getByRole('button', { name: 'Ir a WhatsApp' })).toBeVisible();
});

test('an owner ends the digital token and gets a new one', async ({ app, bank, page }) => {
  // The phone refuses to give up its token. The app must still count the token as ended when the
  // bank has ended it.
  await phoneOf(page, 'qno-1002', { tokenRefuses: 'unregister' });
  await openSettings(page, app, 1, '40000002');
  const settings = page.locator('qno-token');
  await expect(settings.getByRole('heading', { name: 'Token Digital' })).toBeVisible();
  await expect(settings.getByText('Activo')).toBeVisible();
  await app.expectAccessible();
  await settings.getByRole('button', { name: 'Más detalles del token' }).click();
  await expect(page.getByRole('heading', { name: 'Consideraciones' })).toBeVisible();
  await app.expectAccessible();
  await page.locator('qno-token-details').getByRole('button', { name: 'Volver' }).click();

  const end = settings.getByRole('button', { name: 'Desafiliar' });
  await end.click();
  await answerDialog(page, '¿Deseas desafiliar', 'No, ahora no');
  await nextTap(page);
  await bank.nextCall(UNASSIGN, { refuse: 'Token.down' });
  await end.click();
  await answerDialog(page, '¿Deseas desafiliar', 'Sí, desafiliar');
  await answerDialog(page, 'No se guardó la configuración', 'Entendido');
  // The bank has refused, so the token is still valid and the flag must stay on.
  expect(await isToken(page)).toBe(true);

  await nextTap(page);
  await end.click();
  await bank.nextCall(UNASSIGN, { delay: 1000 });
  await answerDialog(page, '¿Deseas desafiliar', 'Sí, desafiliar');
  // Two requests are the refused one and this one; the earlier answer “No, ahora no” has sent
  // none.
  await expect.poll(() => bank.received(UNASSIGN)).toHaveLength(2);
  // Until the token has ended, the button does nothing.
  await app.emit('back-button');
  await answerDialog(page, 'Token digital desafiliado', 'Entendido');
  expect(await isToken(page)).toBe(false);
  await expect(settings.getByRole('heading', { name: 'No estás afiliado a token' })).toBeVisible();
  await app.expectAccessible();

  // What the home's banner has found before the end of the token no longer counts.
  await page.evaluate(() => sessionStorage.setItem('quenora:banner_active', 'true'));
  const affiliate = settings.getByRole('button', { name: 'Afiliarme a token digital' });
  await affiliate.click();
  await page.waitForURL('**/token/affiliation');
  await page.locator('qno-token-affiliation').getByRole('button', { name: 'Volver' }).click();
  await expect(settings.getByRole('heading', { name: 'No estás afiliado a token' })).toBeVisible();
  // The refusal set at the start would last, so it's lifted before the phone has to take a new
  // token.
  await setPhone(page, { tokenRefuses: 'nothing' });
  await nextTap(page);
  await affiliate.click();
  // The phone still has the old token, and a new one replaces it.
  await page.getByRole('button', { name: 'Continuar' }).click();
  await acceptOffer(page, 'Acepto afiliarme');
  await page.getByRole('button', { name: '¡Empezar!' }).click();
  await expectAffiliated(page);
  await page.getByRole('button', { name: 'Finalizar' }).click();
  await page.waitForURL('**/main/home');
});

test('after the end of a token, codes are typed again, and another user’s phone stays a token', async ({
  app,
  bank,
  page,
}) => {
  await bank.order({ tokens: { '40000006': { digitalTokenStatus: 'INACTIVE' } } });
  await phoneOf(page, 'qno-1002');
  await openSettings(page, app, 1, '40000006');
  await bank.nextCall('/user/api/customer/1006/unassign-digital-token', { lose: true });
  await page.getByRole('button', { name: 'Desafiliar' }).click();
  await answerDialog(page, '¿Deseas desafiliar', 'Sí, desafiliar');
  // The token has ended although the answer was lost, so the user must read that and not an error.
  await answerDialog(page, 'Token digital desafiliado');
  await expect(page.locator('qno-token section')).toHaveText(/Token físico/);
  // The flag is off for this user, but the token on the phone belongs to qno-1002 and must stay
  // registered.
  expect([await isToken(page), await phoneOwner(page)]).toEqual([false, 'qno-1002']);

  // The token's page lies on top of the configuration, so it's closed first.
  for (const area of ['qno-token', 'qno-configuration']) {
    await page.locator(area).getByRole('button', { name: 'Volver' }).click();
  }
  await app.tab('Inicio').click();
  await tap(page, 'Pagar');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'SEDAPAL', '101');
  await page.locator('qno-pay-service-quotes').getByRole('checkbox').check();
  await payFrom(page, '200-3001234567');
  await toPassword(page);
  // Without a digital token for this user, the sheet has the field for a typed code again.
  await expect(page.getByPlaceholder('Ingresa tu clave Token')).toBeVisible();
});

test('a user whose face checks are locked reads when to try again', async ({ app, page }) => {
  await openSettings(page, app, 5, 'PA000001');
  await expect(page.getByRole('heading', { name: 'No estás afiliado a token' })).toBeVisible();
  await page.getByRole('button', { name: 'Afiliarme a token digital' }).click();
  await answerDialog(page, 'no podrás afiliarte en máximo 24 horas');
  // The dialog has taken the place of the offer: the address is still that of the token's
  // settings.
  await expect(page).toHaveURL(/configuration\/token$/);
  await app.emit('back-button');
  await page.waitForURL('**/account/configuration');
});
