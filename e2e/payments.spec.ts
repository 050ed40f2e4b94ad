import type { Page } from '@playwright/test';
import { TestBank } from '../sandbox/test-bank.ts';
import { expect, test } from './fixtures.ts';
import {
  askFor,
  chooseOption,
  findCompany,
  findDebts,
  openPayments,
  pay,
  payFrom,
  SAVE,
  tap,
  TAP_LOCK,
  toPassword,
  typePassword,
} from './payment-steps.ts';

const debts = (page: Page) => page.locator('qno-pay-service-quotes');
const receipt = (page: Page) => page.locator('qno-pay-service-constancy');
const detail = (page: Page) => page.locator('qno-pay-service-constancy-detail');

test('a water bill is paid, its receipt shared, and the payment found again', async ({ app, page }) => {
  await page.addInitScript(() => {
    localStorage.setItem('quenora-sandbox', '{"digitalToken":"registered","digitalTokenUser":"qno-1002"}');
  });
  await openPayments(app, page, '40000002');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'SEDAPAL', '101');
  await debts(page).getByRole('checkbox').check();
  await payFrom(page, '200-3005500018');
  await pay(page);
  await expect(receipt(page)).toContainText('Solicitud de pago enviada');
  await expect(receipt(page)).toContainText('S/ 150.50');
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

test('a payment is kept under a name, paid again from there, and waits for the second signature', async ({
  app,
  baseURL,
  page,
  world,
}) => {
  test.slow();
  await openPayments(app, page, '40000001');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'SEDAPAL', '110');
  const [soles, dollars] = [0, 1].map((index) => page.locator('qno-pay-service-payment').nth(index));
  await soles?.getByRole('checkbox').check();
  await soles?.getByRole('textbox').pressSequentially('2050');
  await dollars?.getByRole('checkbox').check();
  await dollars?.getByRole('textbox').pressSequentially('1000');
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
  await soles?.getByRole('checkbox').check();
  await soles?.getByRole('textbox').pressSequentially('1000000');
  await payFrom(page, 'Planilla');
  await tap(page, 'Continuar');
  await expect(page.getByText('Guardar como operación frecuente')).toBeHidden();
  await tap(page, 'Confirmar');
  await typePassword(page);
  await expect(receipt(page)).toContainText('Solicitud de pago por aprobar');
  const number =
    (await receipt(page)
      .getByText(/^\d{10}$/)
      .textContent()) ?? '';

  const bank = new TestBank(baseURL ?? '', world);
  await bank.signIn('40000006');
  await bank.call('/authorization/api/authorization/authorize', {
    authorizations: [number],
    credentials: { password: 'Empresa1*', token: '123456', keyboard: null },
  });
  await tap(page, 'Ver más');
  await expect(detail(page)).toContainText('Procesada');
  await expect(detail(page)).toContainText('Víctor Manuel Quiñones Arce');
});

test('a recharge, a part of a school fee and a bill in dollars cost what was typed', async ({ app, page }) => {
  test.slow();
  await openPayments(app, page, '40000001');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'BITEL', '109');
  const amount = debts(page).locator('qno-debt-amount input');
  await expect(amount).toHaveValue('35.00');
  await amount.fill('');
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeDisabled();
  await amount.pressSequentially('10001');
  await amount.blur();
  await expect(page.getByText('Monto superior a la cuota a pagar')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeDisabled();
  await amount.fill('');
  await amount.pressSequentially('2000');
  await payFrom(page, 'Planilla');
  await tap(page, 'Continuar');
  await expect(page.locator('qno-pay-service-confirmation')).toContainText('S/ 20.00');
  await tap(page, 'Confirmar');
  await expect(page.locator('ion-modal.custom-modal')).toContainText('S/ 20.00');
  await typePassword(page);
  await expect(receipt(page)).toContainText('S/ 20.00');

  await tap(page, 'Nuevo pago');
  await findCompany(page, 'COLEGIO SANTA ROSALINDA');
  await chooseOption(page, 'Servicio', 'Matrícula');
  await askFor(page, '101');
  await debts(page).getByRole('checkbox').first().check();
  await debts(page).getByText('Pago total').click();
  await amount.pressSequentially('5025');
  await payFrom(page, 'Planilla');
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

test('each refusal is told in words, and nothing that was typed is lost', async ({ app, bank, page }) => {
  test.slow();
  const dialog = page.getByRole('alertdialog');
  await openPayments(app, page, '40000001');
  await tap(page, 'Nuevo pago');
  await findCompany(page, 'CLARIDAD OPTICA');
  for (const [code, words] of [
    ['10599', 'El código ingresado no es valido'],
    ['10742', 'No tienes cuotas por pagar'],
  ] as const) {
    await askFor(page, code);
    await expect(dialog).toContainText(words);
    await dialog.getByRole('button').first().click();
    await expect(page.locator('qno-pay-service-data input').last()).toHaveValue(code);
    await page.waitForTimeout(TAP_LOCK);
  }

  await askFor(page, '110');
  const soles = page.locator('qno-pay-service-payment').first();
  await soles.getByRole('checkbox').check();
  await soles.getByRole('textbox').pressSequentially('10000001');
  await payFrom(page, 'Planilla');
  await tap(page, 'Continuar');
  await expect(dialog).toContainText('Superaste tus límites transaccionales');
  await dialog.getByRole('button').first().click();
  await expect(soles.getByRole('textbox')).toHaveValue('100,000.01');

  await soles.getByRole('textbox').fill('');
  await soles.getByRole('textbox').pressSequentially('3000');
  await page.waitForTimeout(TAP_LOCK);
  await toPassword(page);
  await typePassword(page, 'Empresa2*');
  await expect(page.getByText('Contraseña inválida')).toBeVisible();
  await typePassword(page);
  await expect(receipt(page)).toContainText('S/ 30.00');
  expect(await bank.received(SAVE)).toHaveLength(2);

  await tap(page, 'Nuevo pago');
  await findDebts(page, 'CLARIDAD OPTICA', '102');
  await payFrom(page, '200-3001234574');
  await tap(page, 'Elegir');
  const all = page.getByRole('checkbox', { name: 'Seleccionar todos' });
  await all.check();
  await tap(page, 'Elegir cuotas');
  await expect(dialog).toContainText('la cuenta elegida tendrá un sobregiro');
  await dialog.getByRole('button', { name: 'Por ahora no' }).click();
  await expect(all).toBeChecked();
});
