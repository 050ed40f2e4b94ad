/*
 * Plays tax payments in the browser, from the search for an NPS number through the account, the
 * confirmation and the password to the receipt and the history. The helpers at the top find the
 * parts of the page, and the tests chain them in the order of the screens: an amount must be found
 * and an account chosen before the confirmation opens. What the user sees is read from the page,
 * while the bank fixture tells which requests arrived and can refuse, delay or lose the next
 * answer of a path.
 */
import type { Page } from '@playwright/test';
import { TestBank } from '../sandbox/test-bank.ts';
import { expect, nextTap, test } from './fixtures.ts';
import { tapAsOnIphone } from './gestures.ts';
import { approve, chooseOption, openPayments, tap, typePassword } from './payment-steps.ts';

const SAVE = '/external-payment/api/sunat/authorization/save';
const AMOUNT = '/external-payment/api/sunat/amount';

const data = (page: Page) => page.locator('qno-sunat-payment-data');
const nps = (page: Page) => page.getByPlaceholder('Ingresa el NPS');
const receipt = (page: Page) => page.locator('qno-sunat-payment-constancy');
const detail = (page: Page) => page.locator('qno-sunat-payment-constancy-detail');
const dialog = (page: Page) => page.getByRole('alertdialog');
const payFrom = (page: Page, account: string) => chooseOption(page, 'Selecciona la cuenta de cargo', account);

async function openTaxes(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Sunat NPS' }).click();
}

/**
 * Doesn't wait for an amount, because some callers expect a refusal. Filling replaces the old
 * number, so a test can search again without clearing the field.
 */
async function search(page: Page, number: string): Promise<void> {
  await nps(page).fill(number);
  await nextTap(page);
  await tap(page, 'Buscar');
}

/**
 * Returns only when the address is that of the confirmation. Where a dialog is expected to stop
 * the payment, the tests tap Continuar themselves, as this wait would run out.
 */
async function toConfirmation(page: Page): Promise<void> {
  await nextTap(page);
  await tap(page, 'Continuar');
  await page.waitForURL('**/sunat-payment/confirmation');
}

/**
 * Looks inside the confirmation, since other pages and sheets have a button called Volver too.
 */
const goBack = (page: Page) => page.locator('qno-confirmation').getByRole('button', { name: 'Volver' }).click();

test('a tax is paid, its receipt shared, and the payment found again', async ({ app, page }) => {
  test.slow();
  await openPayments(app, page, '40000002');
  await openTaxes(page);
  await tap(page, 'Nuevo pago');
  await search(page, '123450');
  await expect(data(page)).toContainText('Monto a pagar: S/ 1,234.50');
  await payFrom(page, '200-3005500018');
  await app.expectAccessible();
  await toConfirmation(page);
  // The typed 123450 is shown with zeros in front, 13 digits in all.
  await expect(page.locator('qno-sunat-payment-confirmation')).toContainText('0000000123450');
  await app.expectAccessible();
  await tap(page, 'Confirmar');
  await typePassword(page);
  await expect(receipt(page)).toContainText('Solicitud de pago enviada');
  await expect(receipt(page)).toContainText('S/ 1,234.50');
  await app.expectAccessible();
  // The wait starts before the tap, because a download that begins first would be missed.
  const download = page.waitForEvent('download');
  await tap(page, 'Compartir constancia');
  // The name is a whole number without a leading zero, such as 57.jpeg; 0.jpeg or 057.jpeg would
  // fail.
  expect((await download).suggestedFilename()).toMatch(/^[1-9]\d*\.jpeg$/);
  await tap(page, 'Ver más');
  await expect(detail(page)).toContainText('Procesada');
  await expect(detail(page)).toContainText('Molinos Ocrevilla S.A.');
  await tap(page, 'Cerrar');

  await app.tab('Inicio').click();
  // 018 are the last digits of 200-3005500018, the account that has paid. Its first movement must
  // be this payment, with a minus sign.
  await page.getByRole('button', { name: /Cuenta Corriente.*018/ }).click();
  await expect(page.locator('qno-product-detail-list li').first()).toContainText('-S/ 1,234.50');
  await tap(page, 'Volver');
  await tap(page, 'Pagar');
  await openTaxes(page);
  await tap(page, 'Ver historial');
  await page.locator('qno-sunat-history li button').first().click();
  await expect(detail(page)).toContainText('0000000123450');
  await app.expectAccessible();
});

test('a tax in dollars is shown, signed and paid in dollars, also from soles', async ({ app, bank, page }) => {
  await openPayments(app, page, '40000002');
  await openTaxes(page);
  await tap(page, 'Nuevo pago');
  await payFrom(page, '200-3005500018');
  // More than the balance only after the conversion.
  await search(page, '9000005000000');
  await nextTap(page);
  await tap(page, 'Continuar');
  await expect(dialog(page)).toContainText('la cuenta elegida tendrá un sobregiro');
  // Declining the overdraft leaves the user on the same page with the account still chosen. That's
  // why the next search goes on to the confirmation without choosing an account again.
  await tap(page, 'Por ahora no');

  await search(page, '9000000010000');
  await expect(data(page)).toContainText('Monto a pagar: $ 100.00');
  await toConfirmation(page);
  await expect(page.locator('qno-sunat-payment-confirmation')).toContainText('$ 100.00');
  await tap(page, 'Confirmar');
  await expect(page.locator('ion-modal.custom-modal')).toContainText('$ 100.00');
  await typePassword(page);
  await expect(receipt(page)).toContainText('$ 100.00');
  // A list in toMatchObject must also have the same length, so this proves both the currency and
  // that exactly one payment was sent.
  expect((await bank.received(SAVE)).map(({ body }) => body)).toMatchObject([{ transaction: { currency: 'USD' } }]);
  await tap(page, 'Ver más');
  await expect(detail(page)).toContainText('$ 100.00');
});

test('one company of several pays a tax, and the second signer completes it', async ({ app, baseURL, page, world }) => {
  test.slow();
  await openPayments(app, page, '40000001');
  await openTaxes(page);
  await tap(page, 'Nuevo pago');
  await search(page, '1234567');
  // Another company has other accounts. The number stays.
  await payFrom(page, 'Planilla');
  await app.chooseCompany('Distribuidora Norpampa');
  await expect(page.getByRole('combobox', { name: 'Selecciona la cuenta de cargo' })).toContainText('Elegir');
  await app.chooseCompany('Textiles Quillavanta');
  // Only the account is chosen again. The number isn't typed a second time, and 1234567 must still
  // give S/ 12,345.67 further down.
  await payFrom(page, 'Planilla');
  await toConfirmation(page);
  // Going back must keep the amount and the account, so that the confirmation opens again without
  // a new search.
  await goBack(page);
  await expect(data(page)).toContainText('Monto a pagar: S/ 12,345.67');
  await expect(data(page)).toContainText('Planilla');
  await toConfirmation(page);
  await tap(page, 'Confirmar');
  await typePassword(page);
  await expect(receipt(page)).toContainText('Solicitud de pago por aprobar');
  // Returns the number of the request once it is approved. The history lists the payment under
  // that number, which is how the test finds it below.
  const number = await approve(receipt(page), new TestBank(baseURL ?? '', world));
  await app.tab('Operar').click();
  await page.getByRole('button', { name: 'Pagos' }).click();
  await openTaxes(page);
  await tap(page, 'Ver historial');
  await page.getByRole('button', { name: `Nº Sol: ${number}` }).click();
  await expect(detail(page)).toContainText('Procesada');
  await expect(detail(page)).toContainText('Víctor Manuel Quiñones Arce');
  await page.locator('ion-modal').getByRole('button', { name: 'Volver' }).click();
  // The sheet has its own Volver, so it must be gone before the page's Volver is tapped.
  await expect(detail(page)).toHaveCount(0);
  await tap(page, 'Volver');
  await expect(page.getByRole('button', { name: 'Sunat NPS', pressed: true })).toBeVisible();
});

test('each refusal is told in words, and a tax is paid once whatever happens', async ({ app, bank, page }) => {
  test.slow();
  await tapAsOnIphone(page);
  await openPayments(app, page, '40000001');
  await openTaxes(page);
  await tap(page, 'Nuevo pago');
  // Each number brings its own refusal. After the dialog is closed, the number must still be in
  // the field, where the user can correct it.
  for (const [number, words] of [
    ['1521', 'El NPS ingresado no existe'],
    ['1522', 'El NPS ingresado ha caducado'],
    ['1523', 'El NPS ingresado no registra deuda'],
  ] as const) {
    await search(page, number);
    await expect(dialog(page)).toContainText(words);
    await dialog(page).getByRole('button').first().click();
    await expect(nps(page)).toHaveValue(number);
  }
  await search(page, '10000001');
  await payFrom(page, 'Planilla');
  // The refusal comes before the confirmation opens, so the page stays the same and the account
  // can be changed there.
  await tap(page, 'Continuar');
  await expect(dialog(page)).toContainText('Monto ingresado supera los límites');
  await dialog(page).getByRole('button').first().click();
  await search(page, '250');
  await payFrom(page, '200-3001234574');
  // Somebody else has paid the tax meanwhile: the amount of the first search doesn't count any more.
  await bank.nextCall(AMOUNT, { refuse: 'sunat.api.1523', status: 400 });
  // The field still holds 250, so a tap on Buscar repeats the search. This time it's refused, and
  // the amount from the first search must disappear.
  await nextTap(page);
  await tap(page, 'Buscar');
  await dialog(page).getByRole('button').first().click();
  await expect(data(page)).not.toContainText('Monto a pagar');
  await search(page, '250');
  // The account ending in 4574 is still chosen from before the refusal, and it's the one that
  // would be overdrawn.
  await tap(page, 'Continuar');
  await expect(dialog(page)).toContainText('la cuenta elegida tendrá un sobregiro');
  await tap(page, 'Por ahora no');
  await payFrom(page, 'Planilla');

  await toConfirmation(page);
  await tap(page, 'Confirmar');
  await typePassword(page, 'Empresa2*');
  // The sheet stays open after a wrong password, so the right one is typed below without another
  // tap on Confirmar.
  await expect(page.getByText('Contraseña inválida')).toBeVisible();
  // The answer gets lost: the user is asked before the tax is paid again.
  await bank.nextCall(SAVE, { lose: true });
  await typePassword(page);
  await dialog(page).getByRole('button').first().click();
  await tap(page, 'Confirmar');
  await typePassword(page);
  // The first try was booked although its answer got lost. The second is therefore held back as a
  // duplicate, and when the user insists with Continuar, the bank finds no debt left to pay.
  await expect(dialog(page)).toContainText('Operación duplicada');
  await tap(page, 'Continuar');
  await expect(dialog(page)).toContainText('El NPS ingresado no registra deuda');
  await dialog(page).getByRole('button').first().click();
  await goBack(page);

  await search(page, '380');
  await payFrom(page, 'Planilla');
  await toConfirmation(page);
  await tap(page, 'Confirmar');
  // Earlier tries in this story have reached the same path, so the expected count builds on them:
  // with three requests before, it would be four. The same count is checked again at the end.
  const sent = (await bank.received(SAVE)).length + 1;
  await bank.nextCall(SAVE, { delay: 1500 });
  await typePassword(page);
  // The back button must be pressed while the payment is under way. This waits until the request
  // has arrived, and the delay of 1.5 seconds holds back its answer meanwhile.
  await expect.poll(() => bank.received(SAVE)).toHaveLength(sent);
  await app.emit('back-button');
  await expect(receipt(page)).toContainText('S/ 380.00');
  // Neither the browser's way back nor a direct call of the confirmation's route may bring back a
  // payment that has been sent.
  await page.goBack();
  await expect(receipt(page)).toBeVisible();
  await app.tab('Inicio').click();
  await page.evaluate(() => {
    const { ejecutEventAppRoute } = globalThis as unknown as { ejecutEventAppRoute(path: string): void };
    ejecutEventAppRoute('/sunat-payment/confirmation');
  });
  // What has been paid is gone, and the next payment begins empty.
  await expect(nps(page)).toHaveValue('');
  expect(await bank.received(SAVE)).toHaveLength(sent);

  // A late answer of a page that was left shows nothing.
  await bank.nextCall(AMOUNT, { delay: 1500 });
  await search(page, '410');
  // A click from a script reaches the arrow even if something lies over it. Playwright's own click
  // would wait until the arrow is free, and by then the delayed answer could have come.
  await page
    .locator('qno-sunat-payment-data qno-header button')
    .first()
    .evaluate((arrow: HTMLElement) => arrow.click());
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await openTaxes(page);
  await tap(page, 'Nuevo pago');
  await expect(data(page)).not.toContainText('Monto a pagar');
});
