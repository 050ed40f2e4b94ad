import type { Page } from '@playwright/test';
import { TestBank } from '../sandbox/test-bank.ts';
import { type App, expect, hideHint, nextTap, test } from './fixtures.ts';
import { goOffline, hold, typeInto } from './gestures.ts';
import { typeAmount } from './payment-steps.ts';
import { balances, confirm, leadTo, pick, signAsVictor, tap } from './transfer-steps.ts';

const SAVE = '/transfer/api/authorization/transfer/own/save';
const COMPANY_RATE = '/user/api/exchange-rate/company';
const PUBLIC_RATE = '/user/api/exchange-rate/USD';

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const receipt = (page: Page) => page.locator('qno-exchange-rate-constancy');

test.beforeEach(({ page }) => hideHint(page));

/** From the home to the first page of an exchange. */
async function openExchange(app: App, page: Page): Promise<void> {
  await app.signIn('40000001');
  await tap(page, 'Omitir');
  await app.tab('Operar').click();
  await tap(page, 'Cambio de S/ a $');
  await page.waitForURL('**/exchange-rate/data');
  await expect(field(page, 'Tienes')).toBeVisible();
}

/** From the first page to the confirmation. */
async function chooseAccounts(page: Page, charge?: string, destiny?: string): Promise<void> {
  await tap(page, 'Continuar');
  await page.waitForURL('**/exchange-rate/accounts');
  if (charge) await pick(page, page.getByRole('combobox', { name: 'Selecciona la cuenta de cargo' }), charge);
  if (destiny) await pick(page, page.getByRole('combobox', { name: 'Selecciona la cuenta de destino' }), destiny);
  await tap(page, 'Continuar');
  await page.waitForURL('**/exchange-rate/confirmation');
}

/** From the confirmation to the first page. */
async function goBackToAmounts(page: Page): Promise<void> {
  await tap(page, 'Volver');
  await page.waitForURL('**/exchange-rate/accounts');
  await tap(page, 'Volver');
  await page.waitForURL('**/exchange-rate/data');
}

test('the owner buys dollars at the rate of her company, and both balances follow', async ({ app, page }) => {
  await openExchange(app, page);
  await tap(page, 'Venta');
  await typeInto(field(page, 'Recibes'), '10000');
  await expect(field(page, 'Tienes')).toHaveValue('375.80');
  await app.expectAccessible();
  await chooseAccounts(page, 'Planilla');
  await expect(page.locator('qno-exchange-rate-confirmation')).toContainText('$ 100.00');
  await app.expectAccessible();
  await tap(page, 'Ver detalle');
  await expect(page.locator('ion-modal')).toContainText('REFERENCIAL A CARGARSES/ 375.80');
  await app.expectAccessible();
  await tap(page, 'Cerrar');
  await confirm(page);
  await expect(receipt(page)).toContainText('Cambio de S/ a $');
  await expect(receipt(page)).toContainText('$ 100.00');
  await app.expectAccessible();
  await tap(page, 'Ver más');
  await expect(page.locator('ion-modal')).toContainText('Detalle de operación');
  await tap(page, 'Cerrar');
  await app.tab('Inicio').click();
  await expect(balances(page).nth(0)).toHaveText('S/ 125,054.75');
  await expect(balances(page).nth(2)).toHaveText('$ 18,300.00');

  // It can't be confirmed a second time.
  await leadTo(page, '/exchange-rate/confirmation');
  await page.waitForURL('**/exchange-rate/data');
  await expect(field(page, 'Recibes')).toHaveValue('');
});

test('going back from every step, the user finds amounts, ticket and accounts again, until a new quote', async ({
  app,
  page,
}) => {
  await openExchange(app, page);
  await typeInto(field(page, 'Tienes'), '10000');
  await expect(field(page, 'Recibes')).toHaveValue('371.20');
  await typeInto(field(page, 'Ingresa el Ticket de TC'), '1000002');
  await tap(page, 'Validar');
  await expect(page.getByText('TC especial (')).toBeVisible();
  await expect(field(page, 'Recibes')).toHaveValue('372.70');
  await app.expectAccessible();

  await tap(page, 'Continuar');
  await page.waitForURL('**/exchange-rate/accounts');
  await tap(page, 'Volver');
  await page.waitForURL('**/exchange-rate/data');
  await expect(page.getByRole('button', { name: 'Eliminar ticket' })).toBeVisible();
  await expect(field(page, 'Recibes')).toHaveValue('372.70');
  await app.emit('back-button');
  await tap(page, 'Ahora no');
  await nextTap(page);

  await tap(page, 'Continuar');
  await page.waitForURL('**/exchange-rate/accounts');
  await pick(page, page.getByRole('combobox', { name: 'Selecciona la cuenta de destino' }), 'Planilla');
  await field(page, 'Ingresa una descripción').fill('Pago de importacion');
  await app.expectAccessible();
  await tap(page, 'Continuar');
  await expect(page.getByText('Estás a un paso de')).toBeVisible();
  await app.emit('back-button');
  await tap(page, 'Volver');
  await page.waitForURL('**/exchange-rate/accounts');
  await expect(field(page, 'Ingresa una descripción')).toHaveValue('Pago de importacion');
  await app.emit('back-button');
  await page.waitForURL('**/exchange-rate/data');
  await nextTap(page);
  // The next quote may be for another company.
  await tap(page, 'Continuar');
  await page.waitForURL('**/exchange-rate/accounts');
  const destiny = page.getByRole('combobox', { name: 'Selecciona la cuenta de destino' });
  await expect(destiny).toContainText('Elegir');
  await expect(field(page, 'Ingresa una descripción')).toHaveValue('');
  await pick(page, destiny, 'Planilla');
  await tap(page, 'Continuar');
  await page.waitForURL('**/exchange-rate/confirmation');
  await confirm(page);
  await expect(receipt(page)).toContainText('$ 100.00');

  await tap(page, 'Nueva operación');
  await page.waitForURL('**/exchange-rate/data');
  await expect(field(page, 'Tienes')).toHaveValue('');
  await expect(field(page, 'Ingresa el Ticket de TC')).toHaveValue('');
  await tap(page, 'Volver');
  await app.tab('Inicio').click();
  await expect(balances(page).nth(0)).toHaveText('S/ 125,803.25');
  await expect(balances(page).nth(2)).toHaveText('$ 18,100.00');
});

test('a large exchange waits for the second signer, and its receipt tells when that one has signed', async ({
  app,
  baseURL,
  page,
  world,
}) => {
  await openExchange(app, page);
  await tap(page, 'Venta');
  await typeInto(field(page, 'Tienes'), '1200000');
  await chooseAccounts(page, 'Planilla');
  await confirm(page);
  await expect(receipt(page)).toContainText('Cambio de S/ a $ por aprobar');
  await signAsVictor(page, new TestBank(baseURL ?? '', world));
  await tap(page, 'Ver más');
  await expect(page.locator('ion-modal')).toContainText('Procesada');
  await tap(page, 'Cerrar');
  await expect(receipt(page)).not.toContainText('por aprobar');
});

test('each refusal is told in words and loses no amount', async ({ app, page }) => {
  const dialog = page.getByRole('alertdialog');
  await openExchange(app, page);
  await tap(page, 'Venta');
  await typeInto(field(page, 'Tienes'), '10000001');
  await tap(page, 'Continuar');
  await expect(dialog).toContainText('límite');
  await tap(page, 'Entendido');
  await expect(field(page, 'Tienes')).toHaveValue('100,000.01');
  await nextTap(page);

  // Less than a dollar.
  await typeAmount(field(page, 'Tienes'), '300');
  await field(page, 'Tienes').press('Tab');
  await field(page, 'Ingresa el Ticket de TC').click();
  await expect(page.getByText('Debes ingresar un monto válido')).toBeVisible();
  await typeAmount(field(page, 'Tienes'), '10000');
  await typeInto(field(page, 'Ingresa el Ticket de TC'), '1000009');
  await tap(page, 'Validar');
  await expect(page.getByText('El número de ticket ingresado ya fue utilizado.')).toBeVisible();
  await field(page, 'Ingresa el Ticket de TC').fill('1000004');
  await nextTap(page);
  await tap(page, 'Validar');
  await expect(page.getByText('TC especial (')).toBeVisible();
  await tap(page, 'Continuar');
  await expect(dialog).toContainText('El número de ticket ingresado ya fue utilizado.');
  await tap(page, 'Entendido');
  await tap(page, 'Eliminar ticket');
  await expect(field(page, 'Tienes')).toHaveValue('100.00');
  await expect(field(page, 'Recibes')).toHaveValue('26.61');
});

test('an account without money is warned of first, and then the bank refuses the exchange', async ({ app, page }) => {
  await openExchange(app, page);
  await tap(page, 'Venta');
  await typeInto(field(page, 'Tienes'), '10000');
  await tap(page, 'Continuar');
  await page.waitForURL('**/exchange-rate/accounts');
  await pick(page, page.getByRole('combobox', { name: 'Selecciona la cuenta de cargo' }), '200-3001234574');
  await expect(page.getByText('la cuenta elegida tendrá un sobregiro')).toBeVisible();
  await tap(page, 'Continuar');
  await page.waitForURL('**/exchange-rate/confirmation');
  await confirm(page);
  await expect(receipt(page)).toContainText('Solicitud de cambio rechazada');
  await app.expectAccessible();
});

test('after a lost answer the user is asked before money moves again, and after a refusal not', async ({
  app,
  bank,
  page,
}) => {
  const dialog = page.getByRole('alertdialog');
  await openExchange(app, page);
  await tap(page, 'Venta');
  await typeInto(field(page, 'Recibes'), '10000');
  await chooseAccounts(page, 'Planilla');
  await bank.nextCall(SAVE, { refuse: 'Account.blocked', shortMessage: 'Cuenta bloqueada', message: 'Elige otra.' });
  await confirm(page);
  await expect(dialog).toContainText('Cuenta bloqueada');
  await tap(page, 'Entendido');
  await nextTap(page);
  await bank.nextCall(SAVE, { lose: true });
  await confirm(page);
  await expect(dialog).toContainText('movimientos');
  await tap(page, 'Entendido');
  await nextTap(page);
  await confirm(page);
  await expect(dialog).toContainText('Operación duplicada');
  await tap(page, 'Cancelar');

  // The other side of the same exchange.
  await page.locator('ion-backdrop').click({ position: { x: 5, y: 5 } });
  await goBackToAmounts(page);
  await typeAmount(field(page, 'Tienes'), '37580');
  await expect(field(page, 'Recibes')).toHaveValue('100.00');
  await chooseAccounts(page, 'Planilla');
  await confirm(page);
  await expect(dialog).toContainText('Operación duplicada');
  await tap(page, 'Cancelar');
  expect(await bank.received(SAVE)).toHaveLength(2);
});

test('the user continues only at the rate of the chosen company, which needs no public rate', async ({
  app,
  bank,
  page,
}) => {
  const next = page.getByRole('button', { name: 'Continuar', includeHidden: true });
  await app.signIn('40000001');
  await tap(page, 'Omitir');
  await app.tab('Operar').click();
  await bank.nextCall(PUBLIC_RATE, { refuse: 'ServerError' });
  const refuse = await hold(page, `**${PUBLIC_RATE}`);
  await tap(page, 'Cambio de S/ a $');
  await app.chooseCompany('Quillavanta');
  await typeInto(field(page, 'Tienes'), '10000');
  refuse();
  await tap(page, 'Entendido');
  await expect(field(page, 'Tienes')).toHaveValue('100.00');
  await expect(next).toBeEnabled();

  let isGrey = false;
  await page.route(`**${COMPANY_RATE}`, async (route) => {
    isGrey = await next.isDisabled();
    await route.continue();
  });
  await app.chooseCompany('Norpampa');
  await expect(next).toBeEnabled();
  expect(isGrey).toBe(true);

  // The amount still follows the rate of the company before.
  await expect(field(page, 'Recibes')).toHaveValue('371.20');
  await chooseAccounts(page, 'Cuenta Corriente Dólares', 'Proveedores');
  await tap(page, 'Ver detalle');
  await expect(page.locator('ion-modal')).toContainText('S/ 369.00');
  await tap(page, 'Cerrar');
  await goBackToAmounts(page);
  await typeAmount(field(page, 'Recibes'), '369');
  await expect(field(page, 'Tienes')).toHaveValue('1.00');
  await app.chooseCompany('Quillavanta');
  await tap(page, 'Continuar');
  await expect(page.getByText('Debes ingresar un monto válido')).toBeVisible();
  await expect(field(page, 'Tienes')).toHaveValue('0.99');
});

test('the page says when the company has no rate or the phone no connection, and then goes on', async ({
  app,
  bank,
  context,
  page,
}) => {
  await openExchange(app, page);
  await app.chooseCompany('Andariega');
  await expect(page.getByText('Cuentas Insuficientes')).toBeVisible();
  await app.expectAccessible();
  // This company has accounts in soles and in dollars.
  await bank.nextCall(COMPANY_RATE, { refuse: 'ExchangeRate.unavailable' });
  await app.chooseCompany('Norpampa');
  await expect(page.getByText('¡Ups! Error del servicio')).toBeVisible();
  await expect(page.getByText('Cuentas Insuficientes')).toHaveCount(0);
  await app.chooseCompany('Quillavanta');
  await expect(field(page, 'Tienes')).toBeVisible();
  await tap(page, 'Ver historial');
  await expect(page.getByRole('heading', { name: 'Historial' })).toBeVisible();
  await app.emit('back-button');
  await expect(field(page, 'Tienes')).toBeVisible();
  await tap(page, 'Volver');
  await page.waitForURL('**/main/operation/list');
  await goOffline(page);
  await tap(page, 'Cambio de S/ a $');
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText('Sin conexión a internet');
  await app.emit('back-button');
  await expect(dialog).toHaveCount(0);
  await page.waitForURL('**/main/operation/list');
  await tap(page, 'Cambio de S/ a $');
  await expect(dialog).toContainText('Sin conexión a internet');
  await context.setOffline(false);
  // The last that the phone has told.
  await page.evaluate(() => dispatchEvent(new Event('offline')));
  await tap(page, 'Entendido');
  await expect(field(page, 'Tienes')).toBeVisible();
});
