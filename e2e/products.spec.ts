import type { Page } from '@playwright/test';
import { expect, hideHint, nextTap, test } from './fixtures.ts';
import { hold, tap, typeInto } from './gestures.ts';

const BALANCES = '/product/api/product/balances';

const cards = (page: Page) => page.locator('qno-product-list li');

test.beforeEach(({ page }) => hideHint(page));

test('with eleven products the list starts with the accounts, and a pull updates the balances', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000020');
  await tap(page, 'Ver todos');
  await expect(cards(page)).toHaveCount(10);
  await expect(page.locator('qno-chips [aria-pressed=true]')).toHaveCount(0);
  await tap(page, /Depósito a plazos/);
  await expect(cards(page)).toHaveCount(2);
  await tap(page, 'Volver');

  await app.chooseCompany('Confecciones');
  await tap(page, 'Ver todos');
  await expect(cards(page)).toHaveCount(9);
  await expect(page.getByRole('button', { name: 'Cuentas', pressed: true })).toBeVisible();
  await expect(cards(page).first()).toContainText('Cobranzas de Lima y provincias');
  await app.expectAccessible();

  // After a failed load, the list must not show zeros.
  await bank.order({ balances: { '200-3001220010': 12.5 } });
  await bank.nextCall(BALANCES, { refuse: 'ServerError', status: 500 });
  await pullDown(page);
  await tap(page, 'Entendido');
  await expect(cards(page)).toHaveCount(0);
  await pullDown(page);
  await expect(cards(page).first()).toContainText('S/ 12.50');
});

async function pullDown(page: Page): Promise<void> {
  await page.mouse.move(200, 300);
  await page.mouse.down();
  await page.mouse.move(200, 600, { steps: 20 });
  await page.mouse.up();
}

test('a deposit and a fund show all their details, and the user can copy their numbers', async ({
  app,
  context,
  page,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  const details = page.locator('qno-account-detail-modal');
  const values = details.locator('dt + dd');
  await app.signIn('40000007');
  await tap(page, 'Omitir');

  await tap(page, /Depósito a plazo/);
  await expect(page.getByText('Nº de Cuenta Interbancaria')).toBeHidden();
  await tap(page, /Copiar Cuenta/);
  await expect(page.getByText('Copiado')).toBeVisible();
  expect(await copied()).toBe('Mi número de Depósito a plazo en Quenora es: 200-3007700012');
  await tap(page, /Más detalles/);
  await expect(values.first()).toHaveText('S/ 300,000.00');
  await expect(values).toHaveCount(9);
  await app.expectAccessible();
  await tap(page, 'Cerrar');
  await expect(details).toBeHidden();
  await tap(page, 'Volver');

  await tap(page, /Fondo mutuo/);
  await tap(page, /Copiar Contrato/);
  await expect.poll(copied).toBe('Mi número de Contrato de Fondos Mutuos en Quenora es: 200-3007700029');
  await tap(page, 'Volver');
  await expect(page.getByRole('button', { name: 'Fondo mutuo' })).toBeVisible();
  const top = async (part: string) => (await page.locator(part).last().boundingBox())?.y ?? NaN;
  await expect
    .poll(async () => (await top('qno-footer-tab')) - (await top('ion-toast .toast-icon')))
    .toBeGreaterThan(30);
  await tap(page, /Fondo mutuo/);
  await page.evaluate(() => (navigator.clipboard.writeText = () => Promise.reject(new Error('Refused'))));
  await tap(page, /Copiar Contrato/);
  await expect(page.getByText('No pudimos copiar')).toBeVisible();
  await tap(page, /Más detalles/);
  await expect(values).toHaveText(['Fondo mutuo', '200-3007700029', '$ 104.29', '$397.9399']);
});

test('the user gets statements by e-mail for one month, several or all @large-text', async ({ app, bank, page }) => {
  const path = (id: string) => `/product/api/product/${id}/account-statement/email`;
  const months = page.locator('.months button');
  const success = page.getByText('Envío de estado de cuenta exitoso.');
  const send = async (email: string, meanwhile?: () => Promise<void>) => {
    await tap(page, 'Continuar');
    await page.getByLabel('Ingresa un correo electrónico').fill(email);
    await tap(page, 'Enviar');
    await meanwhile?.();
    await expect(page.locator('qno-send-account-statement-modal')).toBeHidden();
  };
  await app.signIn('40000001');
  await tap(page, 'Omitir');

  await tap(page, /Planilla/);
  await tap(page, /Estado de Cta\./);
  await expect(months).toHaveCount(12);
  // A tap on the text also ticks the box.
  await page.getByText('Seleccionar todos').click();
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeEnabled();
  await app.expectAccessible();
  await months.first().click();
  await expect(page.getByRole('checkbox')).not.toBeChecked();
  await tap(page, 'Continuar');
  await tap(page, /Editar meses/);
  await expect(page.locator('.months [aria-pressed=true]')).toHaveCount(11);
  await page.getByText('Seleccionar todos').click();
  await send('contabilidad@example.com');
  await expect(success).toBeVisible();
  const [all] = await bank.received(path('P1234567'));
  expect(all?.body).toMatchObject({ email: 'contabilidad@example.com', accountStatements: { length: 12 } });
  await tap(page, 'Volver');

  await tap(page, /Cuenta Corriente/);
  await tap(page, /Estado de Cta\./);
  await expect(page.locator('.months [aria-pressed=true]')).toHaveCount(1);
  await bank.nextCall(path('P1234581'), { refuse: 'SessionClosed' });
  await send('contabilidad@example.com');
  await expect(page.getByText('¡Ups! No pudimos compartir tu estado de cuenta')).toBeVisible();

  // The loading overlay goes with the page, not only with the answer.
  await tap(page, /Estado de Cta\./);
  const answer = await hold(page, `**${path('P1234581')}`);
  await send('contabilidad@example.com', async () => {
    // Before it is there, the button only closes the sheet.
    await expect(page.locator('ion-loading')).toBeVisible();
    await app.emit('back-button');
  });
  await page.waitForURL('**/main/home');
  await expect(page.locator('ion-loading')).toHaveCount(0);
  // The notice about the first e-mail may still be there.
  await expect(success).toHaveCount(0);
  answer();
  await expect(success).toBeVisible();

  await app.chooseCompany('Distribuidora Norpampa');
  await tap(page, /Cuenta Ahorros/);
  await tap(page, /Estado de Cta\./);
  await expect(page.getByRole('alertdialog')).toContainText('Sin estados de cuenta');
});

test('a new account name appears everywhere without a new sign-in', async ({ app, bank, page }) => {
  const name = page.getByPlaceholder('Nombre de mi cuenta');
  const save = page.getByRole('button', { name: 'Guardar nombre' });
  await app.signIn('40000001');
  await tap(page, 'Omitir');
  await tap(page, /Planilla/);
  await tap(page, /Editar el nombre/);
  await app.expectAccessible();

  // An invalid character disappears at the end of the name. In the middle it disables the button.
  await typeInto(name, 'Caja_');
  await expect(name).toHaveValue('Caja');
  await name.fill('Caja_1');
  await expect(save).toBeDisabled();
  await name.fill('Caja chica - Lima');
  await bank.nextCall('/product/api/product/save/alias', { refuse: 'ServerError' });
  await save.click();
  await tap(page, 'Entendido');
  await expect(name).toHaveValue('Caja chica - Lima');
  await nextTap(page);
  await bank.nextCall('/product/api/product/save/alias', { delay: 1000 });
  await save.click();
  // The phone's back button waits for the answer.
  await app.emit('back-button');
  await expect(page.getByText('“Caja chica - Lima”.')).toBeVisible();
  await app.expectAccessible();
  await tap(page, 'Entendido');
  await expect(page.getByRole('heading', { name: 'Caja chica - Lima' })).toBeVisible();

  // The phone's back button doesn't open the form again.
  await tap(page, /Editar el nombre/);
  await name.fill('Caja chica - Lima');
  await tap(page, 'Guardar nombre');
  await expect(page.getByText('“Caja chica - Lima”.')).toBeVisible();
  await app.emit('back-button');
  await expect(page.getByRole('heading', { name: 'Caja chica - Lima' })).toBeVisible();

  await tap(page, 'Volver');
  await expect(page.locator('qno-home-product li').first()).toContainText('Caja chica - Lima');
  await tap(page, 'Ver todos');
  await expect(cards(page).first()).toContainText('Caja chica - Lima');
  await tap(page, 'Volver');
  await app.tapNews('CONSULTA AQUÍ');
  await page.getByText('Selecciona una cuenta').click();
  await expect(page.locator('ion-modal .option').first()).toContainText('Caja chica - Lima');
  expect(await bank.received('/product/api/product')).toHaveLength(1);
});

test('the movements of several products are sent once, even if the user leaves the page', async ({
  app,
  bank,
  page,
}) => {
  const report = '/product/api/product/movement/report';
  const chooseAccounts = page.getByRole('combobox', { name: 'Selecciona una o varias cuentas' });
  const send = page.getByRole('button', { name: 'Aplicar' });
  await app.signIn('40000020');
  await app.chooseCompany('Confecciones');
  await tap(page, /Movimientos/);
  await tap(page, /Día específico/);
  await chooseAccounts.click();
  const options = page.locator('ion-modal .option');
  await expect(options).toHaveCount(11);
  for (const index of [0, 1, 2, 6, 7, 9]) await options.nth(index).click();
  await tap(page, 'Aceptar');
  await expect(page.locator('qno-send-movements li')).toHaveText([
    'Seleccionaste 3 Cuenta Corriente',
    'Seleccionaste 2 Cuenta Ahorro',
    'Seleccionaste 1 Depósito a plazos',
  ]);
  await tap(page, /Excel \(antiguo\)/);
  const email = page.getByLabel('Escribe un correo electrónico');
  await email.fill('contabilidad@example.com');
  // The keyboard makes the window lower.
  await page.setViewportSize({ width: 390, height: 480 });
  await expect(email).toBeInViewport({ ratio: 1 });
  await app.expectAccessible();

  await bank.nextCall(report, { delay: 2500 });
  await send.click();
  await expect(send).toBeDisabled();
  await tap(page, 'Volver');
  await app.tab('Cuenta').click();
  await expect(page.getByText('Envío de movimientos exitoso.')).toBeVisible();
  await expect(page).toHaveURL(/main\/account$/);
  const today = new Intl.DateTimeFormat('sv', { timeZone: 'America/Lima' }).format();
  const reports = await bank.received(report);
  expect(reports.map(({ body }) => body)).toEqual([
    {
      accountIds: ['P1220010', 'P1220027', 'P1220034', 'P1220072', 'P1220089', 'P1220102'],
      startDate: today,
      endDate: today,
      type: 5,
      headers: [],
      sendMail: 1,
      email: 'contabilidad@example.com',
    },
  ]);
});
