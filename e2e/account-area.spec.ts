import type { Page } from '@playwright/test';
import { expect, hideHint, nextTap, test } from './fixtures.ts';
import { tap } from './gestures.ts';

const ALERTS = '/user/api/config-alert';
const SAVE_ALERTS = '/user/api/config-alert/update';

const facts = (page: Page) => page.locator('qno-detail-row dt + dd');

test.beforeEach(({ page }) => hideHint(page));

test('an administrator sees the profile, the terms and the company’s executive', async ({ app, page }) => {
  await app.signIn('40000002');
  await app.tab('Cuenta').click();
  await tap(page, 'Mi Perfil');
  await expect(page.locator('qno-profile').getByText('Usuario administrador RL')).toBeVisible();
  await expect(facts(page)).toHaveText([
    'Activo',
    'DNI - ****0002',
    '10**@example.com',
    '*****1002',
    'Gerente general',
    'Molinos Ocrevilla S.A.',
  ]);
  await app.expectAccessible();
  await tap(page, 'Términos y Condiciones');
  await page.getByRole('button', { name: 'Cerrar' }).click();
  await tap(page, 'Volver');

  await tap(page, 'Contáctanos');
  await expect(facts(page)).toHaveText(['Renato Cáceda Villar', '900033344', 'renato.caceda@example.com']);
  await expect(page.getByRole('link', { name: 'Contactar: 900033344' })).toHaveAttribute('href', 'tel:900033344');
  await app.expectAccessible();
  await page.getByRole('button', { name: /Contáctate vía llamada/ }).click();
  await tap(page, 'Entendido');

  // The chat opens in another window, so the session goes on.
  await page.evaluate(() =>
    Object.assign(globalThis, { open: (...call: string[]) => document.body.append(call[0] ?? '') }),
  );
  await page.getByRole('button', { name: /asistente virtual/ }).click();
  await expect(page.getByText('https://chat.example.com')).toBeAttached();
  await expect(page).toHaveURL(/account\/contact$/);
});

test('a user without permissions sees only the executive’s phone number', async ({ app, page }) => {
  await app.signIn('40000007');
  await page.getByRole('button', { name: 'Omitir' }).click();
  await app.tab('Cuenta').click();
  await tap(page, 'Mi Perfil');
  await expect(page.getByText('Usuario', { exact: true })).toBeVisible();
  await expect(page.getByText('solicítale a tu usuario administrador')).toBeVisible();
  await tap(page, 'Volver');
  await tap(page, 'Contáctanos');
  await expect(facts(page)).toHaveText(['900055566']);
});

test('a new company has no executive, no phone number and no alerts', async ({ app, page }) => {
  await app.signInWith(3, 'CN000001');
  await app.tab('Cuenta').click();
  await tap(page, 'Mi Perfil');
  await expect(facts(page).nth(3)).toHaveText('-');
  await tap(page, 'Volver');
  await tap(page, 'Contáctanos');
  await expect(page.getByText('¿Tienes alguna duda por resolver?')).toBeVisible();
  await expect(page.getByText('Contacta con tu ejecutivo')).toBeHidden();
  await tap(page, 'Volver');
  await tap(page, 'Configuraciones');
  await expect(page.locator('qno-configuration .skeleton')).toHaveCount(0);
  await expect(page.locator('qno-configuration li')).toHaveText(['Token']);
  expect(await page.evaluate(() => sessionStorage.getItem('quenora:configAlerts'))).toBe('[]');
  await app.expectAccessible();
});

test('changed alerts are saved, also after a first try failed', async ({ app, bank, page }) => {
  await app.signIn('40000002');
  await app.tab('Cuenta').click();
  await bank.nextCall(ALERTS, { refuse: 'ServerError' });
  await tap(page, 'Configuraciones');
  await tap(page, 'Entendido');
  await expect(page.getByRole('button', { name: 'Alertas' })).toBeHidden();
  await tap(page, 'Volver');
  await tap(page, 'Configuraciones');
  await tap(page, 'Alertas');

  const [signIns, locks] = [page.getByRole('switch').first(), page.getByRole('switch').last()];
  const save = page.getByRole('button', { name: 'Guardar' });
  await expect(signIns).toBeChecked();
  await expect(locks).not.toBeChecked();
  await expect(save).toBeDisabled();
  await expect(page.getByText('1002@example.com')).toBeVisible();
  await app.expectAccessible();
  await locks.click();
  await bank.nextCall(SAVE_ALERTS, { refuse: 'SessionClosed' });
  await save.click();
  await expect(page.getByRole('alertdialog')).toContainText('No se guardó la configuración');
  await tap(page, 'Entendido');
  await nextTap(page);
  await save.click();
  await expect(page.getByText('Tus alertas se actualizaron correctamente.')).toBeVisible();
  const [, saved] = await bank.received(SAVE_ALERTS);
  expect(saved?.body).toEqual({ configurationAlert: [{ configurationType: 'ALERT_ATTEMPT_LOCK', active: true }] });

  await tap(page, 'Entendido');
  await expect(page).toHaveURL(/main\/account$/);
  await tap(page, 'Configuraciones');
  await tap(page, 'Alertas');
  await expect(locks).toBeChecked();
});

test('the token page opens with the token’s status, or an error is shown', async ({ app, bank, page }) => {
  await app.signIn('40000002');
  await app.tab('Cuenta').click();
  await tap(page, 'Configuraciones');
  await bank.nextCall('/user/api/customer/user/1002', { refuse: 'ServerError' });
  await tap(page, 'Token');
  await tap(page, 'Entendido');
  await expect(page).toHaveURL(/account\/configuration$/);
  await tap(page, 'Token');
  await page.waitForURL('**/account/configuration/token');
  expect(await page.evaluate(() => sessionStorage.getItem('quenora:informTokens'))).toContain('DT00001002');
});
