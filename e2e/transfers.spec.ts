/*
 * Follows transfers that should succeed, from the home to the receipt and back to the balances,
 * also when scripts, answers or storage fail on the way. The steps come from the transfer steps,
 * while the bank's delays and refusals and the browser's routes are set up in the tests. These
 * have to be in place before the action that sends the request. Balances on the home show what has
 * really been charged.
 */
import type { Page } from '@playwright/test';
import { TYPED_CODE } from '../sandbox/rules/sign-in.ts';
import { type App, expect, hideHint, test } from './fixtures.ts';
import { hold } from './gestures.ts';
import { balances, confirm, openTransfers, pick, tap, toOtherBank, toQuenora, typeAmount } from './transfer-steps.ts';

test.beforeEach(({ page }) => hideHint(page));

/** From the start of the app to a transfer of S/ 150.00 that is filled in. */
async function prepareTransfer(app: App, page: Page): Promise<void> {
  // Ends on the amount page with "Continuar" still untapped, so that a test can first block
  // scripts or change the browser. 15000 is the amount in cents.
  await app.signIn('40000002');
  await openTransfers(page);
  await tap(page, 'Nueva transferencia');
  await toQuenora(page, '2004001000017');
  await pick(page, page.getByRole('combobox', { name: 'Cuenta de cargo' }), '3005500018');
  await typeAmount(page, '15000');
}

test('an owner transfers money to an account at Quenora, and the home shows the new balance @large-text', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000002');
  // With an array, toHaveText compares the whole list, so this also fails when an account is
  // added, missing or in another place.
  await expect(balances(page)).toHaveText(['S/ 86,403.20', '$ 12,150.00']);
  await openTransfers(page);
  await app.expectAccessible();
  await tap(page, 'Nueva transferencia');
  await toQuenora(page, '2004001000017');
  await pick(page, page.getByRole('combobox', { name: 'Cuenta de cargo' }), '3005500018');
  await typeAmount(page, '125050');
  await page.getByRole('textbox', { name: 'Ingresa una descripción' }).fill('Harina');
  await app.expectAccessible();
  await tap(page, 'Continuar');

  await page.waitForURL('**/transfer/qno/confirmation-tin');
  await expect(page.getByRole('main').getByText('Hilados Cumbrealta S.A.C.', { exact: true })).toBeVisible();
  await expect(page.getByRole('main').getByText('GRATIS')).toBeVisible();
  await app.expectAccessible();
  await tap(page, 'Ver detalle');
  await expect(page.getByRole('heading', { name: 'Información de envío' })).toBeVisible();
  await app.expectAccessible();
  await tap(page, 'Cerrar');
  // The slow answer keeps the save open while the second tap of the double click in confirm
  // arrives.
  await bank.nextCall('/transfer/api/authorization/transfer/third/save', { delay: 1500 });
  await confirm(page, TYPED_CODE);

  await page.waitForURL('**/main/operation/transfer-constancy-tin/third');
  await expect(page.getByRole('heading', { name: 'Transferencia exitosa' })).toBeVisible();
  await expect(page.getByText('S/ 1,250.50')).toBeVisible();
  await app.tab('Inicio').click();
  // 86,403.20 less 1,250.50 are 85,152.70, so the amount was charged once and without a fee.
  await expect(balances(page)).toHaveText(['S/ 85,152.70', '$ 12,150.00']);
});

test('once the money has gone, the receipt waits for no code from a slow network', async ({ app, bank, page }) => {
  // Turns off what the app loads while the phone rests.
  await page.addInitScript(() => (globalThis.requestIdleCallback = () => 0));
  // The code of the loading overlay doesn't arrive at first. The payment must have its overlay.
  let hasFailed = false;
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    // The script is recognised by its content, as its name isn't known beforehand. Only the first
    // match is aborted; a later request for it passes, which gives the app the chance to load it
    // again.
    if (hasFailed || !/ as LoadingController\b/.test(await response.text())) return route.fulfill({ response });
    hasFailed = true;
    await route.abort();
  });
  await app.signIn('40000002');
  // Makes sure that the failure really took place during the sign-in. Without a match, the rest
  // would pass without testing anything.
  expect(hasFailed).toBe(true);
  await openTransfers(page);
  await tap(page, 'Nueva transferencia');
  await toQuenora(page, '2004001000017');
  await pick(page, page.getByRole('combobox', { name: 'Cuenta de cargo' }), '3005500018');
  await typeAmount(page, '15000');
  await tap(page, 'Continuar');
  await bank.nextCall('/transfer/api/authorization/transfer/third/save', { delay: 1000 });
  // The wait starts before the tap and is awaited after it, otherwise the request could go out
  // unnoticed.
  const sent = page.waitForRequest('**/third/save');
  await confirm(page, TYPED_CODE);
  await sent;
  await expect(page.locator('ion-loading')).toBeVisible();
  // A route added later takes precedence over the earlier one, so from here no script gets
  // through. The save is still delayed at this point, and the receipt must manage with the code
  // already loaded.
  await page.route('**/*.js', (route) => route.abort());
  await expect(page.getByRole('heading', { name: 'Transferencia exitosa' })).toBeVisible();
});

test('a sent transfer is not told as failed when the code of its receipt does not arrive', async ({ app, page }) => {
  await prepareTransfer(app, page);
  // Added once the amount is filled in, so that only scripts requested from then on are inspected.
  // Those without the receipt are passed on unchanged, and the confirmation can still load.
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    const isReceipt = (await response.text()).includes('qno-transfer-constancy');
    await (isReceipt ? route.abort() : route.fulfill({ response }));
  });
  await tap(page, 'Continuar');
  await confirm(page, TYPED_CODE);
  // The money has gone, so the app must lead to the home and advise looking at the movements
  // first, instead of inviting a second payment.
  await page.waitForURL('**/main/home');
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText('Revisa tus movimientos antes de volver a intentarlo.');
  await tap(page, 'Entendido');
  await expect(dialog).toHaveCount(0);
});

test('while “Continuar” waits, nothing can be changed, also after a dialog has removed the overlay', async ({
  app,
  bank,
  page,
}) => {
  // Combines two controls: the bank will refuse the call, and the hold keeps it waiting until the
  // returned function is called. The test thereby decides when each of the two refusals arrives.
  const refuseLater = async (path: string) => {
    await bank.nextCall(path, { refuse: 'ServerError' });
    return hold(page, `**${path}`);
  };
  await app.signIn('40000002');
  await openTransfers(page);
  await tap(page, 'Nueva transferencia');
  // Set up before the destination is filled in, so that the request for the rate can't slip
  // through before the hold.
  const refuseRate = await refuseLater('/user/api/exchange-rate/USD');
  await toQuenora(page, '2004001000017');
  await pick(page, page.getByRole('combobox', { name: 'Cuenta de cargo' }), '3005500018');
  await typeAmount(page, '10000');
  const refuseTransfer = await refuseLater('/authorization/api/combinations');
  await tap(page, 'Continuar');
  // The refused rate brings up a dialog while the transfer is still waiting. Closing it is what
  // removes the overlay, and the page must stay locked even so.
  refuseRate();
  await tap(page, 'Entendido');
  await expect(page.getByRole('alertdialog')).toBeHidden();
  // A normal click would wait until the element can be clicked. With force it is sent at once, as
  // by a user who taps a locked page.
  await page.getByText('Dólares').click({ force: true });
  refuseTransfer();
  await tap(page, 'Entendido');
  // After the second refusal the page is usable again, and the focus is back on the button that
  // started the wait.
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeFocused();
  await tap(page, 'Continuar');
  await page.waitForURL('**/transfer/qno/confirmation-tin');
  // The amount is still in soles, so the tap on "Dólares" during the wait changed nothing.
  await expect(page.getByText('S/ 100.00')).toBeVisible();
});

test('an owner transfers money to another bank at once, later and through the central bank', async ({ app, page }) => {
  await app.signIn('40000002');
  await openTransfers(page);
  await tap(page, 'Nueva transferencia');
  // One transfer per way, all from the same account, so that the balance at the end adds up the
  // three amounts and their fees.
  for (const [way, cents] of [
    ['Inmediata', '50000'],
    ['Diferida', '60000'],
    ['BCR', '500000'],
  ] as const) {
    await toOtherBank(page, '00219300111122233344', '20990000612', 'Botones del Norte');
    await pick(page, page.getByRole('combobox', { name: 'Cuenta de cargo' }), '3005500018');
    await typeAmount(page, cents);
    await tap(page, 'Continuar');
    await page.waitForURL('**/transfer/other/send-type-tin');
    await tap(page, way);
    await app.expectAccessible();
    await tap(page, 'Continuar');
    await page.waitForURL('**/transfer/other/confirmation-tin');
    await app.expectAccessible();
    await confirm(page, TYPED_CODE);
    await page.waitForURL('**/main/operation/transfer-constancy-tin/third');
    // The first two rounds return to the destination page, where toOtherBank begins. The last one
    // stays on the receipt, from which the test goes to the home.
    if (way !== 'BCR') await tap(page, 'Nueva transferencia');
  }
  await app.tab('Inicio').click();
  // The first transfer is free. The others cost S/ 3.50 and S/ 16.00.
  await expect(balances(page)).toHaveText(['S/ 80,283.70', '$ 12,150.00']);
});

test('a user with one account and one permission reads which transfers are not possible', async ({ app, page }) => {
  await app.signIn('40000021');
  await openTransfers(page);
  await expect(page.getByRole('button', { name: 'Ver historial' })).toBeVisible();
  await tap(page, 'Entre cuentas');
  await expect(page.getByText('No tienes acceso a este módulo')).toBeVisible();
  // toBeHidden also passes when the button doesn't exist at all.
  await expect(page.getByRole('button', { name: 'Nueva transferencia' })).toBeHidden();
  await app.expectAccessible();
});

test('on a full phone, the confirmation and the receipt still show the typed amount', async ({ app, page }) => {
  await prepareTransfer(app, page);
  await tap(page, 'Continuar');
  // The first visit to the confirmation happens while storage still works. If the app later fell
  // back on stored data, the old S/ 150.00 would appear instead of the new amount.
  await expect(page.getByText('S/ 150.00')).toBeVisible();
  await tap(page, 'Volver');
  await page.waitForURL('**/transfer/qno/amount-tin');

  await page.evaluate(() => {
    // Replacing the method on the prototype makes writes fail in both localStorage and
    // sessionStorage, while reading goes on as before.
    Storage.prototype.setItem = () => {
      throw new DOMException('The phone is full', 'QuotaExceededError');
    };
  });
  await typeAmount(page, '30000');
  await tap(page, 'Continuar');
  await expect(page.getByText('S/ 300.00')).toBeVisible();
  await confirm(page, TYPED_CODE);
  await expect(page.getByRole('heading', { name: 'Transferencia exitosa' })).toBeVisible();
  await expect(page.getByText('S/ 300.00')).toBeVisible();
  // The detail is checked as well as the receipt, since both have to show the 30000 cents typed
  // last.
  await tap(page, 'Ver más');
  await expect(page.locator('ion-modal')).toContainText('S/ 300.00');
  await tap(page, 'Cerrar');

  await app.signOut();
  await app.typeSignIn('40000002');
  await page.waitForURL('**/main/home');
  await expect(page.getByRole('heading', { name: 'Productos' })).toBeVisible();
});
