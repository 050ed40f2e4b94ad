/*
 * Plays whole currency exchanges in a browser against a sandbox bank, from quote through accounts
 * and confirmation to receipt, and then checks balances or recorded calls. `quote`, `accept` and
 * `toConfirmation` each end by waiting for what the next step needs, so they must run in this
 * order. `reserve` bundles sign-in, quote and acceptance and takes over the page's clock first,
 * which lets stories about an ending rate skip minutes. Faults are given to the bank before the
 * tap that triggers the call. Sums rest on a selling rate of 3.762 soles per dollar, moved in
 * thousandths by `dollarMoves`.
 */
import type { Page } from '@playwright/test';
import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { type App, expect, hideHint, nextTap, test } from './fixtures.ts';
import { typeInto } from './gestures.ts';
import { approve, balances, band, confirm, leadAway, leadTo, letTimeRunOut, pick, tap } from './transfer-steps.ts';

/**
 * The bank records calls under these paths, so the constants serve both to prepare the next answer
 * and to count what arrived. `RECEIPT` is a glob for the browser's address instead, as
 * `waitForURL` takes it.
 */
const SAVE = '/transfer/api/authorization/transfer/money-exchange/save';
const RESERVE = '/transfer/api/transfer/own/reserve';
const RELEASE = '/transfer/api/transfer/own/unlock-reserve';
const LOGOUT = '/authentication/api/auth/logout';
const RECEIPT = '**/main/operation/money-exchange-constancy';

test.beforeEach(async ({ page }) => {
  await hideHint(page);
  // An init script runs before the page's own scripts at every load, so the app finds the setting
  // as soon as it starts, also after a reload.
  await page.addInitScript(() => localStorage.setItem('quenora-sandbox', '{"moneyExchange":"on"}'));
});

const field = (page: Page, name: string) => page.getByRole('textbox', { name });

async function openQuote(app: App, page: Page): Promise<void> {
  await app.tab('Operar').click();
  await tap(page, 'Cambio de moneda');
  await page.waitForURL('**/money-exchange/quote');
}

/**
 * The digits are cents: '100000' becomes 1,000.00. Selecting everything first replaces an earlier
 * amount instead of adding to it, and Enter asks for the rate. The last line waits for a
 * successful quote, so a story that expects a refusal has to type the amount by another way.
 */
async function quote(page: Page, side: 'Quiero' | 'Tengo', cents: string): Promise<void> {
  await field(page, side).click();
  await field(page, side).press('ControlOrMeta+a');
  await field(page, side).pressSequentially(cents);
  await field(page, side).press('Enter');
  await expect(page.getByText('tiempo limitado.')).toBeVisible();
}

/** To the accounts, with $ 1,000.00 for S/ 3,762.00. */
async function reserve(app: App, page: Page): Promise<void> {
  // The clock has to be replaced before the app starts its timers, or later calls of `runFor`
  // would not move them.
  await page.clock.install();
  await app.signIn('40000002');
  await openQuote(app, page);
  await quote(page, 'Quiero', '100000');
  await accept(page);
}

/**
 * Fits only while the quoted rate still holds. If the rate has moved, a dialog with the new offer
 * comes before the accounts, and the story must tap through it itself.
 */
async function accept(page: Page): Promise<void> {
  await tap(page, 'Acepto cotización');
  await page.waitForURL('**/accounts');
  // Stories that move the clock would end the requests for the balances.
  await expect(page.getByText('Saldo:')).toHaveCount(2);
}

/** The sheet for the password repeats the amount on the page: what the company gets. */
async function confirmGetting(page: Page, amount: string): Promise<void> {
  await tap(page, 'Confirmar');
  // When dollars are bought this is the dollar amount, such as $ 1,000.00; when they are sold it
  // is the soles, such as S/ 3,708.00. Checking it before `approve` makes sure that the password
  // is given for the right exchange.
  await expect(page.locator('ion-modal')).toContainText(amount);
  await approve(page, WEB_PASSWORD);
}

async function toConfirmation(page: Page): Promise<void> {
  await tap(page, 'Continuar');
  await page.waitForURL('**/confirmation');
}

test('dollars are bought and sold at the rate that the user accepted', async ({ app, bank, page }) => {
  await app.signIn('40000002');
  await openQuote(app, page);
  await app.expectAccessible();
  await quote(page, 'Quiero', '100000');
  await expect(page.getByText('VENTA: 3.762')).toBeVisible();
  await expect(field(page, 'Tengo')).toHaveValue('3,762.00');
  await app.expectAccessible();

  // The rate rises between the quote and its acceptance, from 3.762 to 3.765. The same 1,000
  // dollars now cost S/ 3,765.00, and the accounts, the details and the receipt must all show the
  // newer sum.
  await bank.order({ dollarMoves: 3 });
  await tap(page, 'Acepto cotización');
  await expect(page.getByRole('alertdialog')).toContainText('Nueva oferta vigente: 3.765');
  await tap(page, 'Continuar con esta oferta');
  await page.waitForURL('**/accounts');
  await expect(page.getByText('S/ 3,765.00')).toBeVisible();
  await app.expectAccessible();
  await toConfirmation(page);
  await app.expectAccessible();
  await tap(page, 'Ver detalle');
  // Label and amount stand in neighbouring elements, so their texts join without a space: "CARGAR"
  // runs straight into "S/".
  await expect(page.locator('ion-modal')).toContainText('REFERENCIAL A CARGARS/ 3,765.00');
  await app.expectAccessible();
  await tap(page, 'Cerrar');
  await confirmGetting(page, '$ 1,000.00');
  await page.waitForURL(RECEIPT);
  await expect(page.getByRole('heading', { name: 'Cambio exitoso' })).toBeVisible();
  await app.expectAccessible();
  await tap(page, 'Ver más');
  await expect(page.locator('ion-modal')).toContainText('TOTAL A CARGARSES/ 3,765.00');
  await tap(page, 'Cerrar');
  // The wait for the download starts before the tap and is awaited after it. Started later, it
  // could miss the event.
  const shared = page.waitForEvent('download');
  await tap(page, 'Compartir constancia');
  expect((await shared).suggestedFilename()).toMatch(/^\d+\.jpeg$/);

  await tap(page, 'Nueva operación');
  // The address changes before the page can react to the button.
  await expect(field(page, 'Quiero')).toBeVisible();
  await app.emit('back-button');
  await page.waitForURL('**/main/operation/list');
  await openQuote(app, page);
  await expect(field(page, 'Quiero')).toHaveValue('');
  // After the swap, "Tengo" holds the dollars, so the same 1,000.00 is now sold at the lower
  // buying rate and brings in S/ 3,708.00.
  await tap(page, 'Intercambiar monedas');
  await quote(page, 'Tengo', '100000');
  await expect(page.getByText('COMPRA: 3.708')).toBeVisible();
  await accept(page);
  await toConfirmation(page);
  await confirmGetting(page, 'S/ 3,708.00');
  await page.waitForURL(RECEIPT);
  // The next operation already knows the new balances.
  await app.tab('Operar').click();
  await tap(page, 'Pagos');
  await page.getByRole('button', { name: 'Sunat NPS' }).click();
  await tap(page, 'Nuevo pago');
  await page.getByPlaceholder('Ingresa el NPS').fill('123450');
  await tap(page, 'Buscar');
  // The company started with S/ 86,403.20, paid 3,765.00 and got 3,708.00 back, which leaves
  // 86,346.20. The dollars went up and down by 1,000.00 and end where they began.
  await pick(page, page.getByRole('combobox', { name: 'Selecciona la cuenta de cargo' }), 'Saldo: S/ 86,346.20');
  await tap(page, 'Volver');
  await page.waitForURL('**/pay-service/types/**');
  await tap(page, 'Volver');
  await app.tab('Inicio').click();
  await expect(balances(page)).toHaveText(['S/ 86,346.20', '$ 12,150.00']);

  // It can't be confirmed a second time.
  await leadTo(page, '/money-exchange/account-confirm-outlet/confirmation');
  await page.waitForURL('**/money-exchange/quote');
});

// Each row starts from S/ 86,403.20 and buys 1,000 dollars at the rate after the move. With -12
// the rate is 3.750, so 3,750.00 leaves 82,653.20; with 12 it is 3.774 and leaves 82,629.20. With
// 0 the rate stays, and the dialog offers five more minutes instead of a new price.
for (const { step, dollarMoves, offer, soles } of [
  { step: 'accounts', dollarMoves: -12, offer: 'VENTA: 3.75', soles: 'S/ 82,653.20' },
  { step: 'confirmation', dollarMoves: 12, offer: 'VENTA: 3.774', soles: 'S/ 82,629.20' },
  { step: 'confirmation', dollarMoves: 0, offer: '5 minutos más', soles: 'S/ 82,641.20' },
]) {
  test(`after five minutes on the page "${step}", the user can take the current rate: ${offer}`, async ({
    app,
    bank,
    page,
  }) => {
    await reserve(app, page);
    if (step === 'confirmation') await toConfirmation(page);
    await letTimeRunOut(bank, page, dollarMoves);
    await expect(page.getByRole('alertdialog')).toContainText(offer);
    await tap(page, 'Sí, continuar');
    // The division drops trailing zeros: 3750 / 1000 gives "3.75". That still matches a band that
    // shows three decimals, because only a part of the text is compared.
    await expect(band(page)).toContainText(`TC Especial: ${(3762 + dollarMoves) / 1000}`);
    // Taking the new rate keeps the user on the page where the time ran out, so from the accounts
    // the step to the confirmation is still to come.
    if (step === 'accounts') await toConfirmation(page);
    await confirm(page);
    await page.waitForURL('**/timer-screen');
    await page.clock.runFor('00:06');
    await page.waitForURL(RECEIPT);

    // The rate would have ended by now.
    await app.emit('app-state', { isActive: false });
    await page.clock.runFor('00:30');
    await app.emit('app-state', { isActive: true });
    await expect(page.getByRole('heading', { name: 'Cambio exitoso' })).toBeVisible();
    await app.tab('Inicio').click();
    await expect(balances(page)).toHaveText([soles, '$ 13,150.00']);
  });
}

test('a user who leaves, refuses the new rate, goes back or does nothing can quote again', async ({
  app,
  bank,
  page,
}) => {
  await reserve(app, page);
  await leadAway(page, 'quote');
  await quote(page, 'Quiero', '100000');
  await accept(page);
  await letTimeRunOut(bank, page, 12);
  await tap(page, 'No, volver al cotizador');
  await page.waitForURL('**/quote');
  // Refusing the new rate clears the amount. When the bank itself ends the rate, in a later story,
  // the amount stays.
  await expect(field(page, 'Quiero')).toHaveValue('');

  await quote(page, 'Quiero', '100000');
  await accept(page);
  await toConfirmation(page);
  // Like the button "Volver", the browser's back button asks before it releases the rate.
  await page.goBack();
  // The first step back has to finish before the second one, otherwise the second could start
  // while the confirmation is still on its way out.
  await expect(page.locator('qno-money-exchange-confirmation')).toHaveCount(0);
  await page.goBack();
  // Both answers of the dialog are tried: the first keeps the process going, and the second, after
  // "Volver", gives it up.
  await tap(page, 'Continuar proceso');
  await tap(page, 'Volver');
  await tap(page, 'Volver al Cotizador');
  await page.waitForURL('**/quote');
  await nextTap(page);

  await quote(page, 'Quiero', '100000');
  await accept(page);
  await letTimeRunOut(bank, page, 0);
  await expect(page.getByRole('alertdialog')).toBeVisible();
  // The offer of more time is left unanswered. After another 32 seconds the message about
  // inactivity has taken its place, and the way out leads home with the balances untouched.
  await page.clock.runFor('00:32');
  await expect(page.getByRole('alertdialog')).toContainText('Permaneciste varios minutos sin actividad');
  await tap(page, 'Ir al inicio');
  await expect(balances(page)).toHaveText(['S/ 86,403.20', '$ 12,150.00']);
});

/**
 * The keys complete the title of the test, and the functions run right after the bank has received
 * the reservation, while its answer is still delayed. The first one leaves during that delay; the
 * other two wait for the accounts, so they leave with a rate that is already reserved.
 */
const WAYS_OUT: Readonly<Record<string, (app: App, page: Page) => Promise<void>>> = {
  'goes back while the bank still reserves it': (app) => app.emit('back-button'),
  'follows a campaign': async (_app, page) => {
    await page.waitForURL('**/accounts');
    await leadTo(page, '/main/home');
  },
  'stays away too long': async (app, page) => {
    await page.waitForURL('**/accounts');
    await app.emit('app-state', { isActive: false });
    // `fastForward` jumps over 61 seconds and fires each due timer at most once, like a phone that
    // slept, whereas `runFor` would run through every tick.
    await page.clock.fastForward('01:01');
    await app.emit('app-state', { isActive: true });
  },
};

for (const [way, leave] of Object.entries(WAYS_OUT)) {
  test(`colleagues needn’t wait for the rate of a user who ${way}`, async ({ app, bank, page }) => {
    await page.clock.install();
    await app.signIn('40000002');
    await openQuote(app, page);
    await quote(page, 'Quiero', '100000');
    await bank.nextCall(RESERVE, { delay: 500 });
    await tap(page, 'Acepto cotización');
    // Leaving before the request has reached the bank would test nothing, because there would be
    // no reservation to release.
    await expect.poll(() => bank.received(RESERVE)).toHaveLength(1);
    await leave(app, page);
    await expect.poll(() => bank.received(RELEASE)).toHaveLength(1);
    // After the logout, the bank would refuse it.
    const [last] = (await bank.received()).filter(({ path }) => [RELEASE, LOGOUT].includes(path));
    expect(last?.path).toBe(RELEASE);
  });
}

test('a rate that ends at the bank sends no money, and the amount is quoted again', async ({ app, bank, page }) => {
  await reserve(app, page);
  await toConfirmation(page);
  // The refusal applies to the next save only, so the second exchange below can go through.
  await bank.nextCall(SAVE, { refuse: 'MoneyExchange.006', shortMessage: 'El tipo de cambio expiró' });
  await confirm(page);
  await expect(page.getByRole('alertdialog')).toContainText('El tipo de cambio expiró');
  await tap(page, 'Solicitar nuevo tipo de cambio');
  await page.waitForURL('**/quote');
  await expect(field(page, 'Tengo')).toHaveValue('3,762.00');
  await nextTap(page);

  // The time on the screen ends while the bank is still busy with the exchange.
  await accept(page);
  await toConfirmation(page);
  // 3:50 and 0:50 leave about twenty seconds of the five minutes. The 30 seconds after the save
  // then pass the end while the bank's answer is still held back.
  await page.clock.runFor('03:50');
  await tap(page, 'Ver detalle');
  await tap(page, 'Cerrar');
  await page.clock.runFor('00:50');
  await bank.nextCall(SAVE, { delay: 3000 });
  await confirm(page);
  // The refused save and this one make two. The clock may move on only once the second has
  // arrived, or the time could end before the exchange was sent.
  await expect.poll(() => bank.received(SAVE)).toHaveLength(2);
  await page.clock.runFor('00:30');
  await expect(band(page)).toContainText('00:00 min');
  await page.waitForURL('**/timer-screen');
  await page.clock.runFor('00:06');
  await page.waitForURL(RECEIPT);
  await app.tab('Inicio').click();
  // One purchase at 3.762 is booked: 86,403.20 less 3,762.00 is 82,641.20. The refused attempt
  // left no trace.
  await expect(balances(page)).toHaveText(['S/ 82,641.20', '$ 13,150.00']);
});

test('a second tap while the next page still loads does not replace the reserved rate', async ({ app, bank, page }) => {
  await app.signIn('40000002');
  await openQuote(app, page);
  await quote(page, 'Quiero', '100000');
  // Slowing down every script keeps the quote page on the screen long enough for a second tap to
  // hit it.
  await page.route('**/*.js', async (route) => {
    await nextTap(page);
    await route.continue();
  });
  const button = page.getByRole('button', { name: 'Acepto cotización', includeHidden: true });
  await button.click();
  await nextTap(page);
  // A dispatched event skips Playwright's checks for visibility and cover, so it reaches the
  // button even when a real tap would be held back. For the same reason the locator includes
  // hidden elements.
  await button.dispatchEvent('click');
  await page.waitForURL('**/accounts');
  expect(await bank.received('/transfer/api/transfer/own/reserve')).toHaveLength(1);
  // Handlers may still be waiting when the test ends; their late errors are ignored.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

// Both companies get a rate. The refusal comes only when they accept it, and closing the dialog
// leads home.
for (const { type, number, refusal } of [
  { type: 3, number: 'CN000001', refusal: 'Hay un cambio de moneda en curso' },
  { type: 5, number: 'PA000001', refusal: 'Solo se pueden realizar 100 operaciones por día' },
]) {
  test(`a company that can't exchange now is told why: ${refusal}`, async ({ app, page }) => {
    await app.signInWith(type, number);
    await openQuote(app, page);
    await quote(page, 'Tengo', '10000');
    await tap(page, 'Acepto cotización');
    await expect(page.getByRole('alertdialog')).toContainText(refusal);
    await tap(page, 'Entendido');
    await page.waitForURL('**/main/home');
  });
}

test('accounts that can’t take part are refused, and another company of the group can get the money', async ({
  app,
  page,
}) => {
  await app.signIn('40000008');
  await openQuote(app, page);
  await quote(page, 'Tengo', '300000');
  await accept(page);
  // Position 1 is the account that pays, 2 the company that receives and 3 its account. Positions
  // are needed because both sides offer the same kind of list.
  const lists = page.locator('qno-money-exchange-accounts').getByRole('combobox');
  const next = page.getByRole('button', { name: 'Continuar' }).last();
  await expect(next).toBeEnabled();
  await pick(page, lists.nth(1), 'Solo abonos');
  await expect(page.getByText('Saldo de cuenta insuficiente.')).toBeVisible();
  await pick(page, lists.nth(1), 'Corriente Soles');
  await pick(page, lists.nth(3), 'Bloqueada');
  await expect(page.getByText('Cuenta no disponible.')).toBeVisible();
  await expect(next).toBeDisabled();
  // Choosing another company replaces the blocked account on the receiving side, which makes it
  // possible to continue again.
  await pick(page, lists.nth(2), 'Altamarea');
  await expect(page.getByText('Saldo: $ 2,100.00')).toBeVisible();
  await toConfirmation(page);
  await confirm(page);
  await page.waitForURL(RECEIPT);
  await app.tab('Inicio').click();
  // With a list, `toContainText` wants these texts in this order but accepts further balances
  // between them, unlike `toHaveText`.
  await expect(balances(page)).toContainText(['S/ 7,000.00', '$ 5,000.00']);
});

test('an only account whose balance fails is loaded again when the user chooses it', async ({ app, bank, page }) => {
  await app.signIn('40000002');
  await openQuote(app, page);
  await quote(page, 'Quiero', '10000');
  // Only the next call for this account fails. The list then shows "Elegir" instead of a chosen
  // account, and picking the account asks the bank again, this time with success.
  await bank.nextCall('/product/api/product/P5500018', { refuse: 'ServerError' });
  await tap(page, 'Acepto cotización');
  await tap(page, 'Entendido');
  const charge = page.getByRole('combobox', { name: 'Cuenta de cargo' });
  await expect(charge).toContainText('Elegir');
  await pick(page, charge, 'Corriente Soles');
  await toConfirmation(page);
});

test('a user who may not transfer between own accounts is told so', async ({ app, page }) => {
  await app.signIn('40000009');
  await openQuote(app, page);
  await quote(page, 'Tengo', '600000');
  await tap(page, 'Continuar');
  await tap(page, 'Ir a transferencias');
  await page.waitForURL('**/transfer/home/home/THIRD');
  await expect(page.locator('qno-transfer-home')).toContainText('No tienes acceso');
});

test('an amount that others must sign becomes a transfer between own accounts', async ({ app, page }) => {
  await app.signIn('40000008');
  await openQuote(app, page);
  await quote(page, 'Tengo', '600000');
  await tap(page, 'Continuar');
  // Declining leaves the quote usable: the same button brings the question back. For this user
  // 3,000.00 can be exchanged directly, as an earlier story shows, while 6,000.00 needs other
  // signers.
  await tap(page, 'No, ahora no');
  await nextTap(page);
  await tap(page, 'Continuar');
  await tap(page, 'Ir a transferencias');
  await page.waitForURL('**/transfer/own/amount-tin');
  await expect(page.locator('qno-transfer-amount').getByPlaceholder('0.00')).toHaveValue('6,000.00');
});

test('the user agrees only to a rate on the screen, and only for the last amount', async ({ app, bank, page }) => {
  const CALCULATE = '/transfer/api/transfer/own/calculate';
  await app.signIn('40000002');
  await openQuote(app, page);
  await quote(page, 'Quiero', '10000000');
  await bank.nextCall(CALCULATE, { refuse: 'ServerError', delay: 1000 });
  // Now the amount is above the limit. The next quote lowers it.
  await field(page, 'Quiero').press('5');
  await field(page, 'Quiero').press('Enter');
  // The dialog takes the focus from the field again, and must not lead to another quote and dialog.
  await field(page, 'Quiero').click();
  await tap(page, 'Entendido');
  await tap(page, 'Acepto cotización');
  await expect(page.getByText('tiempo limitado.')).toBeVisible();
  // The first quote, the refused one and the one requested by the tap on "Acepto cotización" make
  // three. That tap had no valid rate to accept, so it fetches one and reserves nothing.
  expect(await bank.received(CALCULATE)).toHaveLength(3);
  expect(await bank.received('/transfer/api/transfer/own/reserve')).toHaveLength(0);

  await bank.nextCall(CALCULATE, { delay: 1500 });
  await field(page, 'Quiero').press('1');
  await field(page, 'Quiero').press('Enter');
  await quote(page, 'Quiero', '20000');
  // The slow answer for the earlier amount needs real time to arrive. It must not overwrite the
  // newer quote: 200.00 dollars at 3.762 are 752.40 soles.
  await page.waitForTimeout(1500);
  await expect(field(page, 'Quiero')).toHaveValue('200.00');
  await expect(field(page, 'Tengo')).toHaveValue('752.40');
});

test('an amount above the company’s limit is refused, and stays', async ({ app, page }) => {
  await app.signIn('40000006');
  await openQuote(app, page);
  // `quote` would wait for a rate that doesn't come here, so the amount, 100,000.01, is typed
  // directly.
  await typeInto(field(page, 'Tengo'), '10000001');
  await field(page, 'Tengo').press('Enter');
  await expect(page.getByRole('alertdialog')).toContainText('límite');
  await tap(page, 'Entendido');
  await expect(field(page, 'Tengo')).toHaveValue('100,000.01');
  await expect(page.getByRole('button', { name: 'Acepto cotización' })).toBeDisabled();
});

test('a campaign shows the next user nothing of the last exchange', async ({ app, page }) => {
  await app.signIn('40000002');
  await openQuote(app, page);
  await quote(page, 'Quiero', '100000');
  await accept(page);
  await toConfirmation(page);
  // The address is kept before the campaign leads away, so that the next user can be sent to
  // exactly the page the first one left.
  const { pathname } = new URL(page.url());
  await leadTo(page, '/login');
  await expect(page.getByRole('heading', { name: 'Inicia sesión' })).toBeVisible();

  await app.typeSignIn('40000006');
  await page.waitForURL('**/main/home');
  await leadTo(page, pathname);
  await page.waitForURL('**/money-exchange/**');
  await expect(page.getByText('S/ 3,762.00')).toHaveCount(0);
  await expect(field(page, 'Quiero')).toHaveValue('');
});

test('after a lost answer and a restart, the same exchange typed on the other side leads to a question', async ({
  app,
  bank,
  page,
}) => {
  // Signing in anew each time stands for the restart, so the warning can't rest on what the pages
  // still showed.
  const exchange = async (side: 'Quiero' | 'Tengo', cents: string) => {
    await app.signIn('40000002');
    await openQuote(app, page);
    await quote(page, side, cents);
    await accept(page);
    await toConfirmation(page);
    await confirm(page);
  };
  await bank.nextCall(SAVE, { lose: true });
  await exchange('Quiero', '10000');
  await expect(page.getByRole('alertdialog')).toContainText('Revisa tus movimientos');
  // 37620 cents of soles are 376.20, the price of 100.00 dollars at 3.762. Typed on the other
  // side, it is still the same exchange.
  await exchange('Tengo', '37620');
  await expect(page.getByRole('alertdialog')).toContainText('Operación duplicada');
  await tap(page, 'Cancelar');
  // The question comes before the second save is sent, so cancelling leaves the bank with the
  // first one alone.
  expect(await bank.received(SAVE)).toHaveLength(1);
});
