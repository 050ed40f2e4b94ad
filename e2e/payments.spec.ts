import type { Page } from '@playwright/test';
import { TestBank } from '../sandbox/test-bank.ts';
import { expect, hideHint, test } from './fixtures.ts';
import {
  approve,
  askFor,
  chooseOption,
  debts,
  findCompany,
  findDebts,
  openPayments,
  pay,
  payFrom,
  receipt,
  tap,
  typeAmount,
  typePassword,
} from './payment-steps.ts';

const SAVE = '/payment-bill/api/authorization/payment-bill/save';

const detail = (page: Page) => page.locator('qno-pay-service-constancy-detail');

test('an owner pays a water bill, shares the receipt, and finds the payment in the history', async ({
  app,
  bank,
  page,
}) => {
  await page.addInitScript(() => {
    localStorage.setItem('quenora-sandbox', '{"digitalToken":"registered","digitalTokenUser":"qno-1002"}');
  });
  await openPayments(app, page, '40000002');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'SEDAPAL', '101');
  await debts(page).getByRole('checkbox').check();
  await app.emit('back-button');
  await tap(page, 'Ahora no');
  await payFrom(page, '200-3005500018');
  await pay(page);
  await expect(receipt(page)).toContainText('Solicitud de pago enviada');
  await expect(receipt(page)).toContainText('S/ 150.50');
  const [saved] = await bank.received(SAVE);
  const stored = await page.evaluate(() => sessionStorage.getItem('quenora:payment_constancy_data'));
  // The password must not be stored.
  expect({ ...JSON.parse(stored ?? ''), credentials: expect.anything() }).toEqual(saved?.body);
  await app.expectAccessible();
  const download = page.waitForEvent('download');
  await tap(page, 'Compartir constancia');
  expect((await download).suggestedFilename()).toMatch(/^\d+\.jpeg$/);
  const number =
    (await receipt(page)
      .getByText(/^\d{10}$/)
      .textContent()) ?? '';

  await app.tab('Inicio').click();
  await page.getByRole('button', { name: /Cuenta Corriente.*018/ }).click();
  await expect(page.locator('qno-product-detail-list li').first()).toContainText('-S/ 150.50');
  await tap(page, 'Volver');

  await tap(page, 'Pagar');
  await tap(page, 'Ver historial');
  await page.getByRole('button', { name: `N. sol: ${number}` }).click();
  await expect(detail(page)).toContainText('Recibo de agua');
  await expect(detail(page)).toContainText('Procesada');
  await app.expectAccessible();
});

test('a saved payment can be made again, and waits for the second signature', async ({ app, baseURL, page, world }) => {
  test.slow();
  await openPayments(app, page, '40000001');
  // Data of an unfinished payment must not appear in the next one.
  await page.getByText('Luz oficina').click();
  await expect(debts(page).getByRole('heading', { name: 'Luz oficina' })).toBeVisible();
  await page.goBack();
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'SEDAPAL', '110');
  await expect(debts(page).getByRole('heading', { name: 'Pago de servicios' })).toBeVisible();
  const soles = page.locator('qno-pay-service-payment').first();
  const dollars = page.locator('qno-pay-service-payment').last();
  await soles.getByRole('checkbox').check();
  await typeAmount(soles.getByRole('textbox'), '2050');
  await dollars.getByRole('checkbox').check();
  await typeAmount(dollars.getByRole('textbox'), '1000');
  await payFrom(page, 'Planilla');
  await tap(page, 'Continuar');
  await page.getByText('Guardar como operación frecuente').click();
  await page.getByPlaceholder('Nombre de pago frecuente').fill('Agua del local');
  await app.expectAccessible();
  await tap(page, 'Confirmar');
  for (const amount of ['S/ 20.50', '$ 10.00']) {
    await expect(page.locator('ion-modal.custom-modal')).toContainText(amount);
  }
  await typePassword(page);
  await expect(receipt(page)).toContainText('$ 10.00');

  await app.tab('Inicio').click();
  await tap(page, 'Pagar');
  await tap(page, 'Ver todos los frecuentes');
  await page.getByPlaceholder('Buscar por nombre de frecuente').fill('del local');
  await page.locator('qno-frequent-filter-modal li').getByText('Agua del local').click();
  await expect(page.getByRole('heading', { name: 'Agua del local' })).toBeVisible();
  await soles.getByRole('checkbox').check();
  await typeAmount(soles.getByRole('textbox'), '1000000');
  await payFrom(page, 'Planilla');
  await tap(page, 'Continuar');
  await expect(page.getByText('Guardar como operación frecuente')).toBeHidden();
  await tap(page, 'Confirmar');
  await typePassword(page);
  await expect(receipt(page)).toContainText('Solicitud de pago por aprobar');
  await approve(receipt(page), new TestBank(baseURL ?? '', world));
  await tap(page, 'Ver más');
  await expect(detail(page)).toContainText('Procesada');
  await expect(detail(page)).toContainText('Víctor Manuel Quiñones Arce');
});

test('a recharge, a part of a school fee and a bill in dollars are paid with the typed amount', async ({
  app,
  bank,
  page,
}) => {
  test.slow();
  await openPayments(app, page, '40000001');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'BITEL', '109');
  const amount = debts(page).locator('qno-debt-amount input');
  await expect(amount).toHaveValue('35.00');
  await payFrom(page, 'Planilla');
  await typeAmount(amount, '');
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeDisabled();
  await typeAmount(amount, '10001');
  await amount.blur();
  await expect(page.getByText('Monto superior a la cuota a pagar')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeDisabled();
  await typeAmount(amount, '2000');
  await tap(page, 'Continuar');
  await expect(page.locator('qno-pay-service-confirmation')).toContainText('S/ 20.00');
  await tap(page, 'Confirmar');
  await expect(page.locator('ion-modal.custom-modal')).toContainText('S/ 20.00');
  await bank.nextCall('/product/api/product/balances', { refuse: 'ServerError', status: 500 });
  await typePassword(page);
  await expect(receipt(page)).toContainText('S/ 20.00');

  await tap(page, 'Nuevo pago');
  await findCompany(page, 'COLEGIO SANTA ROSALINDA');
  await chooseOption(page, 'Servicio', 'Matrícula');
  await askFor(page, '101');
  await debts(page).getByRole('checkbox').first().check();
  await debts(page).getByText('Pago total').click();
  await typeAmount(amount, '5025');
  await payFrom(page, 'Planilla');
  // The new balance has not arrived with the receipt, so this page asks for it.
  await expect(page.getByRole('combobox', { name: 'Selecciona la cuenta de cargo' })).toContainText('Saldo: S/');
  await pay(page);
  await expect(receipt(page)).toContainText('S/ 50.25');

  await tap(page, 'Nuevo pago');
  await findDebts(page, 'DIRECT TV', '104');
  await tap(page, 'Ver cuotas vencidas aquí');
  await expect(page.locator('ion-modal')).toContainText('Cuotas Vencidas');
  await page.locator('ion-modal').getByRole('button').first().click();
  await tap(page, 'Elegir');
  await page.locator('ion-modal').getByRole('checkbox', { name: '$ 100.00' }).first().check();
  await app.expectAccessible();
  await tap(page, 'Elegir cuotas');
  await expect(debts(page)).toContainText('Monto dólares: $ 100.00');
  await payFrom(page, 'Planilla');
  await pay(page);
  await expect(receipt(page)).toContainText('$ 100.00');
});

test('a history shows the payments of each company in both currencies, and can be sent by e-mail', async ({
  app,
  bank,
  page,
}) => {
  test.slow();
  const HISTORY = '/query/api/payment-bill/historical/inquiry/batch';
  const history = page.locator('qno-pay-service-history');
  const rows = history.locator('li');
  const share = page.getByRole('button', { name: 'Compartir' });
  await openPayments(app, page, '40000001');
  await tap(page, 'Ver historial');
  await expect(rows.filter({ hasText: /S\/.*\$/ })).toHaveCount(1);
  await tap(page, 'Compartir');
  await expect(page.getByText('Pago de servicios | Por lote')).toBeVisible();
  await app.expectAccessible();
  await page.getByLabel('Ingresa correo electrónico').fill('contabilidad@quillavanta.pe');
  await tap(page, 'Enviar');
  await expect(page.getByText('exitoso')).toBeVisible();

  await expect.poll(() => bank.received(HISTORY)).toHaveLength(1);
  await app.chooseCompany('Inversiones Lumaraya S.R.L.');
  await expect(page.getByText('No tienes pagos de servicios realizadas.')).toBeVisible();
  await expect(share).toBeDisabled();
  expect(await bank.received(HISTORY)).toHaveLength(1);
});

test('a campaign’s link begins with the account that pays, also that of another company', async ({ app, page }) => {
  await hideHint(page);
  await app.signIn('40000001');
  await tap(page, 'Omitir');
  await page.evaluate(() => {
    const { ejecutEventAppRoute } = globalThis as unknown as { ejecutEventAppRoute(path: string): void };
    ejecutEventAppRoute('/pay-service/account');
  });
  await expect(page.getByRole('heading', { name: 'Paga desde' })).toBeVisible();
  await app.chooseCompany('Distribuidora Norpampa');
  await page.getByRole('radio', { name: /200-3002200012/ }).click();
  await tap(page, 'Continuar');
  await findDebts(page, 'BITEL', '109');
  await expect(debts(page)).toContainText('Norpampa');
  await expect(page.getByRole('combobox', { name: 'Selecciona la cuenta de cargo' })).toContainText('Saldo: S/ 0.00');
});
