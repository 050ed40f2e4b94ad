/*
 * Moves money between a customer's own accounts, mostly from soles to dollars at a rate that the
 * bank reserves for a limited time. `reserve` leads to the confirmation page, and the tests go on
 * from there: they confirm, let the time run out, refuse or walk away. The balances on the home
 * page, or the requests that the bank received, then show whether money moved. The other tests
 * cover accounts in one currency, a balance that fails to load and an answer that gets lost.
 */
import type { Page } from '@playwright/test';
import { type App, expect, hideHint, nextTap, test } from './fixtures.ts';
import { hold } from './gestures.ts';
import {
  balances,
  band,
  confirm,
  leadAway,
  letTimeRunOut,
  openTransfers,
  pick,
  tap,
  typeAmount,
} from './transfer-steps.ts';

const COMPARE = '/transfer/api/transfer/own/cvd/compare';

test.beforeEach(({ page }) => hideHint(page));

/**
 * The amount is typed in cents: 37620 stands for S/ 376.20. Waiting for the dollars makes sure
 * that the conversion has arrived before "Continuar". The expected dollars depend on the current
 * rate, so the caller passes them.
 */
async function askToReserve(page: Page, dollars: string): Promise<void> {
  await typeAmount(page, '37620');
  await expect(page.getByText(dollars)).toBeVisible();
  await tap(page, 'Continuar');
  await page.waitForURL('**/transfer/own/confirmation-tin');
}

/** Opens a confirmation with a reserved rate: S/ 376.20 for $ 100.00. */
async function reserve(app: App, page: Page): Promise<void> {
  // 20 minutes behind the bank's clock, which must not change how long the rate lasts.
  await page.clock.install({ time: Date.now() - 1_200_000 });
  await app.signIn('40000002');
  await openTransfers(page);
  await tap(page, 'Entre cuentas');
  await tap(page, 'Nueva transferencia');
  await page.waitForURL('**/transfer/own/amount-tin');
  await askToReserve(page, '$ 100.00');
  await expect(band(page)).toContainText('TC Especial: 3.762');
}

test('money is exchanged between own accounts at the shown rate', async ({ app, page }) => {
  await reserve(app, page);
  await app.expectAccessible();
  await confirm(page);
  await page.waitForURL('**/main/operation/transfer-constancy-tin/own');
  await app.tab('Inicio').click();
  // S/ 86,403.20 less 376.20, and $ 12,150.00 plus 100.00.
  await expect(balances(page)).toHaveText(['S/ 86,027.00', '$ 12,250.00']);
});

// The moves are thousandths of a sol per dollar. With -12 the rate falls from 3.762 to 3.750, and
// S/ 376.20 buys $ 100.32; with 12 it rises to 3.774 and buys $ 99.68. The soles that leave the
// account are the same in each row.
for (const [change, dollarMoves, offer, dollars] of [
  ['better', -12, '¡Tenemos un mejor tipo de cambio!', '$ 12,250.32'],
  ['worse', 12, 'VENTA: 3.774', '$ 12,249.68'],
  ['the same', 0, 'Añadiremos 5 minutos más', '$ 12,250.00'],
] as const) {
  test(`after five minutes the user can accept the current rate: ${change}`, async ({ app, bank, page }) => {
    // At the same rate, the bank may leave out the quote that it compares.
    const leaveOut = () => (dollarMoves ? undefined : bank.nextCall(COMPARE, { without: 'exchangeRate' }));
    // Does something only in the row with move 0, where it's ordered before the reservation and
    // again before the time runs out.
    await leaveOut();
    await reserve(app, page);
    await leaveOut();
    await letTimeRunOut(bank, page, dollarMoves);
    await expect(page.getByRole('alertdialog')).toContainText(offer);
    await tap(page, 'Sí, continuar');
    await expect(band(page)).toContainText(`TC Especial: ${(3762 + dollarMoves) / 1000}`);
    await confirm(page);
    await page.waitForURL('**/main/operation/transfer-constancy-tin/own');
    await app.tab('Inicio').click();
    await expect(balances(page)).toHaveText(['S/ 86,027.00', dollars]);
  });
}

test('no money is sent when the user leaves, refuses the current rate or does not answer', async ({
  app,
  bank,
  page,
}) => {
  await reserve(app, page);
  // First way out: the user leaves the confirmation, then reserves again from the amount page.
  await leadAway(page, 'amount-tin');
  await askToReserve(page, '$ 100.00');
  // Second way out: the rate rises to 3.774 and the user refuses it, which also empties the
  // amount.
  await letTimeRunOut(bank, page, 12);
  await tap(page, 'No, volver a transferencias');
  await page.waitForURL('**/transfer/own/amount-tin');
  await expect(page.getByPlaceholder('0.00')).toHaveValue('');

  // The raised rate stays in force, so the same S/ 376.20 now gives $ 99.68.
  await askToReserve(page, '$ 99.68');
  await tap(page, 'Volver');
  await tap(page, 'Regresar');
  await page.waitForURL('**/transfer/own/amount-tin');
  await nextTap(page);

  await askToReserve(page, '$ 99.68');
  // Third way out: the question about the rate stays open without an answer.
  await letTimeRunOut(bank, page, 0);
  await expect(page.getByRole('alertdialog')).toBeVisible();
  // `runFor` fires each timer on the way, so a countdown in the dialog passes through all its
  // steps.
  await page.clock.runFor('00:32');
  await expect(page.getByRole('alertdialog')).toContainText('Permaneciste sin actividad');
  await tap(page, 'Ir al inicio');
  // The balances from before the first reservation: none of the attempts took any money.
  await expect(balances(page)).toHaveText(['S/ 86,403.20', '$ 12,150.00']);
});

for (const rates of ['on', 'off']) {
  test(`a group transfers money between accounts in the same currency, with reserved rates ${rates}`, async ({
    app,
    page,
  }) => {
    await page.addInitScript((transfersWithCVD) => {
      localStorage.setItem('quenora-sandbox', JSON.stringify({ transfersWithCVD }));
    }, rates);
    // With reserved rates the same journey runs through the pages ending in "tin", without them
    // through those ending in "cam".
    const pages = rates === 'on' ? 'tin' : 'cam';
    await app.signIn('40000001');
    await tap(page, 'Omitir');
    await openTransfers(page);
    await tap(page, 'Entre cuentas');
    await tap(page, 'Nueva transferencia');
    await page.waitForURL(`**/transfer/own/amount-${pages}`);
    const lists = page.locator('qno-transfer-amount').getByRole('combobox');
    // Both sides belong to the same company, so lists 0 and 2 get the same name, and lists 1 and 3
    // tell the accounts apart.
    await pick(page, lists.nth(0), 'Norpampa');
    await pick(page, lists.nth(1), 'Proveedores');
    await pick(page, lists.nth(2), 'Norpampa');
    await pick(page, lists.nth(3), '200-3002200012');
    // S/ 999,999.99, more than the account holds: the page must say so and block "Continuar". The
    // next amount, S/ 1,000.00, frees it again.
    await typeAmount(page, '99999999');
    await expect(page.getByText('Saldo de cuenta insuficiente')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Continuar' })).toBeDisabled();
    await typeAmount(page, '100000');
    await app.expectAccessible();
    await tap(page, 'Continuar');
    await page.waitForURL(`**/transfer/own/confirmation-${pages}`);
    await app.expectAccessible();
    await confirm(page);
    await page.waitForURL(`**/main/operation/transfer-constancy-${pages}/own`);
    await app.tab('Inicio').click();
    await app.chooseCompany('Distribuidora Norpampa');
    await expect(balances(page)).toContainText(['S/ 1,000.00', 'S/ 47,712.90']);
  });
}

test('an account whose balance fails during “Continuar” stops the transfer, and the reserved rate is released', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000002');
  await openTransfers(page);
  await tap(page, 'Entre cuentas');
  const dollars = '/product/api/product/P5500025';
  // The refusal and both holds must be in place before "Nueva transferencia", which opens the page
  // that needs the balances.
  await bank.nextCall(dollars, { refuse: 'ServerError' });
  const refuseDollars = await hold(page, `**${dollars}`);
  const reserve = await hold(page, '**/cvd/reserve');
  await tap(page, 'Nueva transferencia');
  await page.waitForURL('**/transfer/own/amount-tin');
  await typeAmount(page, '37620');
  await expect(page.getByText('$ 100.00')).toBeVisible();
  // Makes sure that the reservation is already on its way when the balance fails. Otherwise the
  // transfer could stop before there was a rate to release.
  const reserving = page.waitForRequest('**/cvd/reserve');
  await tap(page, 'Continuar');
  await reserving;
  refuseDollars();
  await tap(page, 'Entendido');
  // The reservation is answered only after the transfer has stopped, so the app must give back a
  // rate that it no longer needs.
  reserve();
  // Nothing on the page tells that the rate was released, so the bank's record is polled.
  await expect.poll(() => bank.received('/transfer/api/transfer/own/unlock-reserve')).toHaveLength(1);
  await expect(page.getByRole('combobox', { name: 'Cuenta de destino' })).toContainText('Elegir');
});

test('after a lost answer, the same exchange typed in the other currency leads to a question', async ({
  app,
  bank,
  page,
}) => {
  const SAVE = '/transfer/api/authorization/transfer/own/save';
  const quote = async (currency: string, cents: string, other: string) => {
    await tap(page, currency);
    await typeAmount(page, cents);
    await expect(page.getByText(other)).toBeVisible();
    await tap(page, 'Continuar');
  };
  await app.signIn('40000002');
  await openTransfers(page);
  await tap(page, 'Entre cuentas');
  await tap(page, 'Ver historial');
  await page.waitForURL('**/transfer/own/history');
  await tap(page, 'Volver');
  await expect(page.getByRole('button', { name: 'Entre cuentas', pressed: true })).toBeVisible();
  await tap(page, 'Nueva transferencia');
  await page.waitForURL('**/transfer/own/amount-tin');
  // The bank receives the first transfer, but the app gets no answer and can't know whether it was
  // made.
  await bank.nextCall(SAVE, { lose: true });
  await quote('Dólares', '10000', 'S/ 376.20');
  await page.waitForURL('**/transfer/own/confirmation-tin');
  await confirm(page);
  await tap(page, 'Entendido');
  await tap(page, 'Volver');
  await tap(page, 'Regresar');
  await page.waitForURL('**/transfer/own/amount-tin');
  // The same exchange from the other side: $ 100.00 and S/ 376.20 again. Typing it in soles must
  // not hide that it's a repeat.
  await quote('Soles', '37620', '$ 100.00');
  await expect(page.getByRole('alertdialog')).toContainText('Has enviado una transferencia con');
  await tap(page, 'Continuar');
  await page.waitForURL('**/transfer/own/confirmation-tin');
  await confirm(page);
  await expect(page.getByRole('alertdialog')).toContainText('Operación duplicada');
  await tap(page, 'Cancelar');
  // The user cancels at the second question, so only the first transfer reached the bank.
  expect(await bank.received(SAVE)).toHaveLength(1);
});
