import type { Page } from '@playwright/test';
import { expect, hideHint, nextTap, test } from './fixtures.ts';
import { tap } from './gestures.ts';

const DONE = '/user/api/customer/tutorial-done';

/** Closes the hint about the new tab, which the home shows once on a phone. */
const closeSpotlight = (page: Page) => page.getByRole('button', { name: '¡Nuevo!' }).click();

test('each tab opens its page and is highlighted', async ({ app, page }) => {
  await app.signIn('40000002');
  await closeSpotlight(page);
  for (const [name, title] of [
    ['Operar', 'Operaciones'],
    ['+Negocio', '+Negocio'],
    ['Autorizar', 'Autorizaciones'],
    ['Cuenta', 'Cuenta'],
  ] as const) {
    await app.tab(name).click();
    await expect(page.getByRole('heading', { name: title, level: 1 })).toBeVisible();
    await expect(page.locator('[aria-current=page]')).toHaveText(name);
    await app.expectAccessible();
  }
  await app.tab('Inicio').click();
  await expect(page.getByRole('img', { name: 'Quenora Empresas' })).toBeVisible();
});

test('after two quick taps on the tabs, the second page is shown with its title', async ({ app, page }) => {
  await app.signIn('40000002');
  await closeSpotlight(page);
  await page.route('**/*.js', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    await route.continue();
  });
  await app.tab('Cuenta').click();
  await page.waitForTimeout(200);
  await app.tab('Inicio').click();
  await page.waitForTimeout(1500);
  await expect(page).toHaveURL(/main.home/);
  await expect(page.getByRole('img', { name: 'Quenora Empresas' })).toBeVisible();
  await expect(page.locator('[aria-current=page]')).toHaveText('Inicio');
});

test('a page says why it does not open when its code does not arrive, and opens later', async ({ app, page }) => {
  await app.signIn('40000002');
  // The banners are the last to load their code.
  await expect(page.locator('qno-carousel.swiper-initialized')).toBeVisible();
  await page.waitForLoadState('networkidle');
  const dialog = page.getByRole('alertdialog');
  await page.route('**/*.js', (route) => route.abort());
  await page.getByRole('button', { name: 'Transferir' }).click();
  await expect(dialog).toContainText('¡Ups! Error del servicio');
  await tap(page, 'Entendido');
  await page.context().setOffline(true);
  await app.tab('Autorizar').click();
  await expect(dialog).toContainText('Sin conexión a internet');
  await tap(page, 'Entendido');

  await page.context().setOffline(false);
  await page.unroute('**/*.js');
  await app.tab('Autorizar').click();
  await page.waitForURL('**/main/authorization*');
});

test('the contact page opens for a company without an executive, but not after a failure', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000002');
  await closeSpotlight(page);
  await app.tab('Cuenta').click();
  await bank.nextCall('/user/api/company/broker', { refuse: 'ServerError' });
  await page.getByRole('button', { name: 'Contáctanos' }).click();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page).toHaveURL(/main\/account$/);
  await bank.nextCall('/user/api/company/broker', { answer: 'no data' });
  await page.getByRole('button', { name: 'Contáctanos' }).click();
  await expect(page.getByRole('button', { name: /Contáctate vía llamada/ })).toBeVisible();
  await expect(page.getByText('Contacta con tu ejecutivo')).toBeHidden();
});

/** What the app has told the bank's analytics. */
const reported = (page: Page) =>
  page.evaluate(() => JSON.stringify((globalThis as { quenoraDataLayer?: object[] }).quenoraDataLayer));

test('a sign-out deletes all data of the user', async ({ app, page }) => {
  await app.signIn('40000002');
  await closeSpotlight(page);
  expect(await reported(page)).toContain('serviceMe');
  await app.signOut();
  await expect(page.locator('qno-business')).toHaveCount(0);
  // These values belong to the phone, not to the session.
  const kept = await page.evaluate(() =>
    Object.keys({ ...localStorage, ...sessionStorage }).filter((key) => key.startsWith('quenora:')),
  );
  expect(kept.sort()).toEqual(['quenora:check_first_login', 'quenora:validatePopover']);
  expect(await reported(page)).not.toContain('serviceMe');
  await page.goBack();
  await expect(page).toHaveURL(/login$/);

  await app.typeSignIn('40000006');
  await page.waitForURL('**/main/home');
  await app.tab('Cuenta').click();
  await expect(page.getByText('Víctor Manuel Quiñones Arce')).toBeVisible();
  await expect(page.getByText('Julio César')).toHaveCount(0);
});

test('each new user sees the tutorial once, also on a phone with other users', async ({ app, bank, page }) => {
  const tutorial = page.locator('qno-on-boarding-tutorial');
  await hideHint(page);
  await app.signIn('40000001');
  await expect(tutorial).toBeVisible();
  await app.expectAccessible();
  await tutorial.getByRole('button', { name: '¡Comencemos!' }).click();
  await expect(tutorial.getByRole('button', { name: 'Continuar' })).toBeVisible();
  await app.emit('back-button');
  await expect(tutorial.getByRole('button', { name: '¡Comencemos!' })).toBeVisible();

  await bank.nextCall(DONE, { refuse: 'ServerError' });
  await tutorial.getByRole('button', { name: 'Omitir' }).click();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(tutorial).toBeHidden();

  for (const number of ['40000001', '40000007']) {
    await app.signOut();
    await app.typeSignIn(number);
    await tutorial.getByRole('button', { name: 'Omitir' }).click();
    await expect(tutorial).toBeHidden();
  }
  await app.signOut();
  await app.typeSignIn('40000001');
  await expect(page.getByText('Transferir')).toBeVisible();
  await expect(tutorial).toBeHidden();
});

for (const [number, outcome] of [
  ['40000001', 'Token digital'],
  ['40000007', 'No tienes disponible la afiliación a Token digital'],
] as const) {
  test(`the tutorial ends with the offer of the token: ${outcome}`, async ({ app, page }) => {
    await app.signIn(number);
    for (const action of ['¡Comencemos!', 'Continuar', 'Continuar', 'Continuar', '¡Afiliarme ahora!']) {
      await page.getByRole('button', { name: action }).click();
      await nextTap(page);
    }
    await expect(page.getByRole('heading', { name: outcome })).toBeVisible();
  });
}
