/*
 * These browser tests look at credits and pay their quotas, from the choice of the quotas to the
 * receipt. Helpers carry the shared path: openQuotas() goes from the home to the quotas, payFrom()
 * continues to the confirmation, and confirm() sends the payment with a password. The tests then
 * order refusals, delays or lost answers from bank, and count the saved payments to show that none
 * was sent twice or for the wrong company. An order has to be given before the step that causes
 * the request. Several tests also change the company or the user, to show that nothing of the one
 * before remains.
 */
import type { Page } from '@playwright/test';
import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { type App, expect, hideHint, nextTap, test } from './fixtures.ts';
import { pick, tap } from './gestures.ts';
import { typePassword } from './payment-steps.ts';

const CONSULT = 'Visualízalo aquí';
const SAVE = '/credits-payment-bpe/api/credits-payment/authorization/save';

test.beforeEach(({ page }) => hideHint(page));

/** Checks a dialog and closes it. The page below must be usable again. */
async function expectDialog(page: Page, text: string): Promise<void> {
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText(text);
  // The last button closes the dialog whatever its label is, so callers pass only the text. Where
  // a certain answer matters, as in the last test, the button is chosen by name instead.
  await dialog.getByRole('button').last().click();
  await expect(dialog).toBeHidden();
  await nextTap(page);
}

/**
 * hasText finds a part of the text, so the number has to be complete: 'N° Cuota: 1' would also fit
 * the quotas 10 and 11.
 */
const row = (page: Page, quota: string) => page.locator('qno-consult-credit-list', { hasText: quota });

/** Opens a page of the app by its address. */
const openRoute = (page: Page, path: string): Promise<void> =>
  page.evaluate((to) => {
    // The function is a global of the app and unknown to TypeScript, hence the cast. The path is
    // passed as an argument because the callback runs in the browser and can't see the variables
    // of the test.
    (globalThis as unknown as { ejecutEventAppRoute(path: string): void }).ejecutEventAppRoute(to);
  }, path);

async function openQuotas(app: App, page: Page, credit: RegExp): Promise<void> {
  // Works only from the home, where the card is. A caller that is elsewhere has to go back first.
  await app.tapNews(CONSULT);
  await page.getByRole('button', { name: credit }).click();
  await page.getByRole('button', { name: 'Ir a pagar' }).click();
  await page.waitForURL('**/credit-payment/quotes');
}

/** From the home to the confirmation of the credit's oldest quotas. */
async function payFrom(app: App, page: Page, credit: RegExp, quotas = 1): Promise<void> {
  await openQuotas(app, page, credit);
  const boxes = page.locator('qno-credit-quota-checkbox').getByRole('checkbox');
  await expect(boxes.first()).toBeEnabled();
  // No quota may be ticked in advance, for example by an earlier payment. evaluateAll reads the
  // boxes once without waiting, so the check before it makes sure that they are loaded and
  // enabled.
  expect(await boxes.evaluateAll((all: HTMLInputElement[]) => all.some(({ checked }) => checked))).toBe(false);
  // The order matters: a quota can be ticked only after the older ones, so the boxes are tapped
  // one by one from the first.
  for (let index = 0; index < quotas; index += 1) await boxes.nth(index).tap();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.waitForURL('**/credit-payment/account');
  // The app must not propose an account. The user has to choose which one is charged.
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
  await page.getByRole('radio').first().click();
  // The page of the quotas has a button with the same name and may still be there below. last()
  // takes that of the newer page, as a locator with two matches fails.
  await page.getByRole('button', { name: 'Continuar' }).last().click();
  await page.waitForURL('**/credit-payment/confirmation');
  await page.getByRole('checkbox').last().tap();
}

/** From the home to the credits in the payments hub. */
async function openHub(page: Page): Promise<void> {
  // Because of the dialog that is shown once, a second call in the same test would wait for a
  // button that doesn't come.
  await page.getByRole('button', { name: 'Pagar' }).click();
  await page.getByRole('button', { name: 'Créditos' }).click();
  // A dialog about the new feature is shown once.
  await page.getByRole('button', { name: 'Entendido' }).click();
}

async function confirm(page: Page, password = WEB_PASSWORD): Promise<void> {
  // Needs the confirmation page with its consent ticked, as payFrom() leaves it. typePassword also
  // submits the password, so the payment is on its way when this returns, but not yet answered.
  await page.getByRole('button', { name: 'Confirmar' }).first().click();
  await typePassword(page, password);
}

test('an owner looks at a credit and its quotas, and gets one by e-mail', async ({ app, bank, page }) => {
  await app.signIn('40000002');
  await app.tapNews(CONSULT);
  await expect(page.getByRole('heading', { name: 'Visualiza el estado de tus créditos' })).toBeVisible();
  await app.expectAccessible();

  // The refusal counts for one call. The same tap must work the second time, so an error may not
  // leave the list blocked.
  await bank.nextCall('/query/api/bpe/detail', { refuse: 'nobody.knows' });
  const credit = page.getByRole('button', { name: 'S/ 120,000.00 Activo Fijo 40050000224' });
  await credit.click();
  await expectDialog(page, '¡Ups! Error del servicio');
  await credit.click();
  await expect(page.getByRole('heading', { name: 'Total de cuotas: 36' })).toBeVisible();
  // Ten quotas are paid, so number 10 is the last with a payment date and 11 the first with a due
  // date. The sheet below shows the same limit as 10 paid quotas.
  await expect(row(page, 'N° Cuota: 10')).toContainText('Cancelada: ');
  await expect(row(page, 'N° Cuota: 11')).toContainText('Vence: ');
  await app.expectAccessible();

  // Two sheets that open at once would block the app.
  await page.getByRole('button', { name: 'Más detalles' }).dblclick();
  // The locator is evaluated again at each use, so it stands for whichever sheet is on top: first
  // that of the credit, later that of the quota.
  const sheet = page.locator('ion-modal').last();
  await expect(sheet.locator('qno-detail-row', { hasText: 'CUOTAS CANCELADAS' })).toContainText('10');
  await app.expectAccessible();
  await sheet.getByRole('button', { name: 'Volver' }).click();

  await bank.nextCall('/query/api/bpe/detail/quota', { refuse: 'nobody.knows' });
  await page.getByRole('button', { name: 'Ver detalle de la cuota 11' }).click();
  await expectDialog(page, '¡Ups! Error del servicio');
  await page.getByRole('button', { name: 'Ver detalle de la cuota 11' }).click();
  await expect(sheet.locator('qno-detail-row', { hasText: 'ESTADO' })).toContainText('VENCIDA');
  await app.expectAccessible();

  await page.getByRole('button', { name: 'Compartir' }).click();
  // The address has to arrive unchanged except for the space at its end. In a replacement text of
  // String.replace, $& stands for the matched part, so a message built that way would show
  // something else. The quote and the plus must survive too.
  await page.getByLabel('Correo electrónico').fill("o'julio+$&@example.com ");
  await app.expectAccessible();
  await page.getByLabel('Correo electrónico').blur();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expectDialog(page, "o'julio+$&@example.com");
  const [mail] = await bank.received('/query/api/report/bpe/detail/quota/email');
  // The number of the quota is text here, while a payment sends it as a number.
  expect(mail?.body).toMatchObject({ companyID: 'C5', creditNumber: '40050000224', quotaNumber: '11' });

  // Credits in dollars can't be paid here.
  await sheet.getByRole('button', { name: 'Volver' }).click();
  await page.locator('qno-consult-credit-quotas').getByRole('button', { name: 'Volver' }).click();
  await page.getByRole('button', { name: '$ 60,000.00 Local Comercial' }).click();
  await page.getByRole('button', { name: '¿Cómo puedo pagar mi crédito dólares?' }).click();
  await expectDialog(page, 'pagarlos por otros canales');
  await expect(page.getByRole('button', { name: 'Ir a pagar' })).toHaveCount(0);
});

test('quotas are chosen from the oldest on, up to ten, and paid from an account with enough money', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000002');
  await app.tapNews(CONSULT);
  await page.getByRole('button', { name: /Activo Fijo/ }).click();
  await bank.nextCall('/credits-payment-bpe/api/credits/validate-schedules-dates', { refuse: 'nobody.knows' });
  await page.getByRole('button', { name: 'Ir a pagar' }).click();
  await expectDialog(page, '¡Ups! Error del servicio');
  await page.getByRole('button', { name: 'Ir a pagar' }).click();
  await page.waitForURL('**/credit-payment/quotes');

  const quotas = page.locator('qno-credit-quota-checkbox').getByRole('checkbox');
  // Both helpers count once, without waiting. After a tap they need expect.poll, until the boxes
  // have followed.
  const ticked = () => quotas.evaluateAll((boxes: HTMLInputElement[]) => boxes.filter(({ checked }) => checked).length);
  const enabled = () => quotas.evaluateAll((boxes: HTMLInputElement[]) => boxes.filter((box) => !box.disabled).length);
  await expect(quotas).toHaveCount(13);
  const all = page.getByRole('checkbox', { name: 'Seleccionar todos' });
  await all.tap();
  // 13 quotas are listed, but a payment takes ten at most, so the box for all of them ticks the
  // ten oldest.
  await expect.poll(ticked).toBe(10);
  await app.expectAccessible();
  // Taps the third of ten ticked quotas. It loses its tick together with the seven after it, as no
  // gap may arise, and two remain. Three boxes are then enabled: these two, and the next one that
  // may be added.
  await quotas.nth(2).tap();
  await expect.poll(ticked).toBe(2);
  expect(await enabled()).toBe(3);
  await expect(all).not.toBeChecked();

  await page.getByRole('button', { name: 'Continuar' }).click();
  const account = page.getByRole('radio', { name: /200-3005500018/ });
  await account.click();
  await app.expectAccessible();
  await page.locator('qno-credit-payment-account').getByRole('button', { name: 'Volver' }).click();
  // Going back from the accounts must keep the chosen quotas.
  await expect.poll(ticked).toBe(2);
});

test('an owner pays the oldest quotas of a credit, sees the receipt, and cannot pay them again @large-text', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000002');
  await payFrom(app, page, /Activo Fijo/, 2);
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Términos y Condiciones' }).click();
  await expect(page.locator('ion-modal li')).toHaveCount(8);
  await page.locator('ion-modal').getByRole('button', { name: 'Cerrar' }).click();

  // A wrong password leaves the sheet open, so the second try only types again and doesn't press
  // the button of the page below.
  await confirm(page, 'Empresa2*');
  await expect(page.getByText('Contraseña inválida')).toBeVisible();
  await nextTap(page);
  await typePassword(page);
  await page.waitForURL('**/main/operation/credit-payment-constancy');
  await expect(page.getByRole('heading', { name: 'Tu pago se está procesando' })).toBeVisible();
  await expect(page.getByText('S/ 8,456.71')).toBeVisible();
  await app.expectAccessible();
  // The first request carried the wrong password, so the payment that counts is the second.
  const [, sent] = await bank.received(SAVE);
  expect(sent?.body).toMatchObject({
    detailQuotas: [{ quotaNumber: 11 }, { quotaNumber: 12 }],
    transaction: { currency: 'PEN' },
    credentials: { keyboard: null, password: WEB_PASSWORD },
  });
  // Both storages are joined into one text, so the password is found under whatever key it might
  // have been kept.
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }))).not.toContain(WEB_PASSWORD);

  await page.getByRole('button', { name: 'Ver más' }).click();
  const sheet = page.locator('ion-modal');
  await expect(sheet.getByRole('button', { name: 'CUOTA 11' })).toBeVisible();
  await expect(sheet.getByText('Información de envío')).toBeVisible();
  await app.expectAccessible();
  await sheet.getByRole('button', { name: 'Cerrar' }).click();
  // The wait starts before the tap and is awaited after it. A download that begins at once would
  // otherwise be missed.
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Compartir constancia' }).click();
  expect((await download).suggestedFilename()).toMatch(/^\d+\.jpeg$/);

  await page.getByRole('button', { name: 'Nuevo pago' }).click();
  await page.getByRole('radio', { name: /Activo Fijo/ }).click();
  await page.getByRole('button', { name: 'Continuar' }).click();
  // The paid credit is still listed, but choosing it again must end in a dialog, without leaving
  // the list.
  await expectDialog(page, 'Pago en proceso');
  await expect(page).toHaveURL(/credit-payment\/home$/);
});

test('a credit payment shows the right dialog for each refusal', async ({ app, bank, page }) => {
  await app.signIn('40000002');
  // An unfinished payment of another credit must not change this one.
  await app.tapNews(CONSULT);
  await page.getByRole('button', { name: /Crédito Impulso/ }).click();
  await page.getByRole('button', { name: 'Ir a pagar' }).click();
  await expectDialog(page, 'Sin cuotas por pagar');
  await page.locator('qno-consult-credit-quotas').getByRole('button', { name: 'Volver' }).click();
  await page.locator('qno-consult-credit-home').getByRole('button', { name: 'Volver' }).click();

  await openHub(page);
  await page.getByRole('button', { name: 'Pagar o adelantar cuotas' }).click();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await page.waitForURL('**/credit-payment/home');
  // Ionic keeps earlier pages in the document and marks them as hidden. This locator finds the
  // button of the page that is shown, and so serves for the whole flow.
  const next = page.locator('.ion-page:not(.ion-page-hidden)').getByRole('button', { name: 'Continuar' });
  await expect(next).toBeDisabled();
  await app.expectAccessible();
  for (const [credit, refusal] of [
    [/Maquinaria/, 'Sin cuotas por pagar'],
    [/Campaña Navideña/, 'Pago en proceso'],
  ] as const) {
    await page.getByRole('radio', { name: credit }).click();
    await next.click();
    await expectDialog(page, refusal);
  }
  await page.getByRole('radio', { name: /Activo Fijo/ }).click();
  await next.click();
  await page.locator('qno-credit-payment-quotas').getByRole('button', { name: 'Volver' }).click();
  await page.waitForURL('**/credit-payment/home');
  // During the way back two pages are shown for a moment. One match means that the change is over,
  // and only then does the disabled button prove that the former choice was cleared.
  await expect(next).toHaveCount(1);
  await expect(next).toBeDisabled();
  await nextTap(page);
  await page.getByRole('radio', { name: /Crédito Impulso/ }).click();
  await next.click();
  await page.waitForURL('**/credit-payment/quotes');
  await page.getByText('Seleccionar todos').tap();

  // Unlike nextCall, an order stays in force until the next one, so the hours have to be opened
  // again. They are checked twice: when the user leaves the quotas, and before the password is
  // asked for.
  await bank.order({ creditHours: false });
  await next.click();
  await expectDialog(page, '¡Ups! Fuera de Horario');
  await bank.order({ creditHours: true });
  await next.click();
  await page.waitForURL('**/credit-payment/account');
  await page.getByRole('radio').first().click();
  await next.click();
  await page.waitForURL('**/credit-payment/confirmation');
  await page.getByRole('checkbox').last().tap();
  await bank.order({ creditHours: false });
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expectDialog(page, '¡Ups! Fuera de Horario');
  await bank.order({ creditHours: true });

  // Another user of the company has just paid the credit.
  await bank.nextCall(SAVE, { refuse: 'nobody.knows' });
  const paid = { trackingId: '', data: { creditValid: false } };
  // The payment itself fails with a code that explains nothing. The app then asks whether the
  // credit can still be paid, and this answer, given once, says no. So the user reads the real
  // reason and not a general error.
  await page.route('**/credit-number/validate', (route) => route.fulfill({ json: paid }), { times: 1 });
  await confirm(page);
  await expectDialog(page, 'Pago en proceso');

  // A colleague has just emptied the account.
  const balances = { '200-3005500018': 100_000 };
  await bank.order({ balances: { '200-3005500018': 1 } });
  // The same confirmation is used again after each refusal. A refused payment must leave the page
  // usable, and must not count as one that is in process.
  await confirm(page);
  await expectDialog(page, 'La cuenta de cargo no tiene saldo suficiente');
  await bank.order({ balances });
  await confirm(page);
  await page.waitForURL('**/main/operation/credit-payment-constancy');
  // The three are the unexplained refusal, the empty account and the success. The attempt outside
  // the hours sent nothing.
  expect(await bank.received(SAVE)).toHaveLength(3);
});

test('requests to pay off a credit or part of it continue in the chat', async ({ app, bank, page }) => {
  await page.route('https://example.com/**', (route) => route.fulfill({ body: 'chat' }));
  await app.signIn('40000002');
  await openHub(page);
  for (const [request, process, conditions] of [
    ['Cancelar crédito', 'BPE-CCP', 4],
    ['Amortizar crédito', 'BPE-ACP', 3],
  ] as const) {
    await page.getByRole('button', { name: 'Gestionar mis créditos' }).click();
    await page.getByRole('button', { name: request }).click();
    await page.waitForURL('**/credit-payment/management/**');
    await expect(page.locator('qno-credit-management li')).toHaveCount(conditions);
    const next = page.getByRole('button', { name: 'Continuar' });
    await expect(next).toBeDisabled();
    await page.getByRole('checkbox').tap();
    await app.expectAccessible();
    const accept = '/credits-payment-bpe/api/conditions/accept';
    await bank.nextCall(accept, { refuse: 'nobody.knows' });
    await next.click();
    await expectDialog(page, '¡Ups! Error del servicio');
    const chat = page.waitForEvent('popup');
    await next.click();
    await (await chat).close();
    // The list keeps growing through both rounds and contains the refused calls too, so only the
    // latest one belongs to this request.
    expect((await bank.received(accept)).at(-1)?.body).toEqual({ process, companyId: 'C5' });
    // The consent stays ticked when the user comes back from the chat. The way back then leads to
    // the hub, where the next round begins.
    await expect(page.getByRole('checkbox')).toBeChecked();
    await page.goBack();
    await expect(page.getByRole('heading', { name: 'Créditos Pequeña Empresa' })).toBeVisible();
  }
  await page.goBack();
  await page.waitForURL('**/main/home');
});

test('a payment is not sent again when its answer is lost', async ({ app, bank, page }) => {
  await app.signIn('40000002');
  await payFrom(app, page, /Activo Fijo/);
  await bank.nextCall(SAVE, { lose: true });
  await confirm(page);
  await expectDialog(page, 'Revisa tus movimientos');
  // After a lost answer the payment may have been made. The app therefore refuses at once: no
  // sheet for the password opens, and the bank has still received one request.
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expectDialog(page, 'Pago en proceso');
  await expect(page.locator('ion-modal')).toHaveCount(0);
  expect(await bank.received(SAVE)).toHaveLength(1);
});

test('a payment is not sent again while the bank is still answering', async ({ bank, app, page }) => {
  await app.signIn('40000002');
  await payFrom(app, page, /Activo Fijo/);
  await bank.nextCall(SAVE, { delay: 5000 });
  await confirm(page);
  await expect.poll(async () => (await bank.received(SAVE)).length).toBe(1);
  // Closes the sheet, as if the user had pulled it down.
  await page.locator('ion-modal').evaluate((sheet: HTMLElement & { dismiss(): Promise<boolean> }) => sheet.dismiss());
  await nextTap(page);
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expectDialog(page, 'Pago en proceso');
  // The first try came early in the five seconds of the delay. This pause moves the next one
  // towards their end, and the payment must still be blocked.
  await page.waitForTimeout(4000);
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expectDialog(page, 'Pago en proceso');
  expect(await bank.received(SAVE)).toHaveLength(1);
});

test('one company never pays for another, and a credit accepts no payment while one waits for a signature', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000001');
  await page.getByRole('button', { name: 'Omitir' }).click();
  // Both companies have a credit with this name, 40010000187 and 40030000162. A list left over
  // from the first company would also match later, so the numbers in the saved payments have to
  // tell them apart.
  await payFrom(app, page, /Capital de Trabajo/, 2);
  await confirm(page);
  await page.waitForURL('**/main/operation/credit-payment-constancy');

  await app.tab('Inicio').click();
  // Loads the line of the first company too, so that there is something that could wrongly remain
  // after the change.
  await app.tapNews('CONSULTA AQUÍ');
  await page.waitForURL('**/line-turn/home');
  await page.getByLabel('Volver').click();
  await app.chooseCompany('Servicios Logísticos Andariega');
  // A link opens these pages with what is stored. The other company must have left neither its credits nor its line.
  await openRoute(page, 'credit-payment/consult-home');
  await expect(page.locator('qno-consult-credit-home')).toContainText('40030000162');
  // Out of a transfer, they are those of its company. From the menu, they are those of the company on the home.
  await openRoute(page, 'main/operation/list');
  await tap(page, 'Transferencias');
  await page.waitForURL('**/transfer/home/home/THIRD');
  // The transfer now belongs to the first company, while the home still shows the second. The same
  // address must therefore give other credits, depending on where the user comes from.
  await pick(page, page.getByRole('combobox'), 'Textiles Quillavanta');
  await openRoute(page, 'credit-payment/consult-home');
  await expect(page.locator('qno-consult-credit-home')).toContainText('40010000187');
  await openRoute(page, 'main/operation/list');
  await page.waitForURL('**/main/operation/list');
  await openRoute(page, 'credit-payment/consult-home');
  await expect(page.locator('qno-consult-credit-home')).toContainText('40030000162');
  await tap(page, 'Volver');
  await expect(page.locator('qno-consult-credit-home')).toHaveCount(0);
  await openRoute(page, 'line-turn/home');
  await expect(page.locator('qno-line-turn-home')).toContainText('Por el momento no puedes');
  await page.getByLabel('Volver').click();
  await payFrom(app, page, /Capital de Trabajo/);
  await confirm(page);
  await page.waitForURL('**/main/operation/credit-payment-constancy');
  const payments = (await bank.received(SAVE)).map(({ body }) => body);
  // Two payments are expected, no more and no fewer, each with the credit of its own company.
  expect(payments).toMatchObject([
    { chargeCompany: { idCompany: 'C1' }, details: { creditNumber: '40010000187' } },
    { chargeCompany: { idCompany: 'C3' }, details: { creditNumber: '40030000162' } },
  ]);

  await page.getByRole('button', { name: 'Nuevo pago' }).click();
  await page.getByRole('radio', { name: /40030000162/ }).click();
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expectDialog(page, 'Pago en proceso');

  await page.locator('qno-credit-payment-home').getByRole('button', { name: 'Volver' }).click();
  // This test reaches the hub here for the first time, on the way back, so the dialog that is
  // shown once has to be closed now.
  await page.getByRole('button', { name: 'Entendido' }).click();
  await page.locator('qno-pay-service-types').getByRole('button', { name: 'Volver' }).click();
  await app.chooseCompany('Inversiones Lumaraya');
  await app.tapNews(CONSULT);
  await page.getByRole('button', { name: /Crédito Impulso/ }).click();
  await page.getByRole('button', { name: 'Ir a pagar' }).click();
  await page.getByRole('checkbox', { name: 'N° Cuota: 12' }).tap();
  await page.getByRole('button', { name: 'Continuar' }).click();
  // Here the credit and its quota can still be chosen. The refusal comes only with the button
  // after them, and has a text of its own.
  await expectDialog(page, 'No se puede realizar pago');
});

test('a payment that is answered after the sign-out leaves nothing for the next user', async ({ app, bank, page }) => {
  await app.signIn('40000002');
  await payFrom(app, page, /40050000224/);
  await bank.nextCall(SAVE, { delay: 4000 });
  // The wait is set up before the payment, and awaited only when the next user is on the home. The
  // late answer thus arrives in the other session, where it could leave its data.
  const answered = page.waitForResponse(`**${SAVE}`);
  await confirm(page);
  await expect.poll(() => bank.received(SAVE)).toHaveLength(1);
  await openRoute(page, '/login');
  await app.typeSignIn('40000006');
  await page.waitForURL('**/main/home');
  await answered;
  await expect(page.locator('qno-home-product li .balance').first()).toBeVisible();
  expect(await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }))).not.toContain(
    '40050000224',
  );
});

test('the user reads which credits and quotas can’t be paid, and no payment contains made-up data', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000002');
  await openHub(page);
  // The answer arrives without this one field. The app must say what is missing and disable the
  // credit, not fill the gap.
  await bank.nextCall('/credits-payment-bpe/api/credits/inquiry', { without: 'details.creditNumber' });
  await page.getByRole('button', { name: 'Pagar o adelantar cuotas' }).click();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page.getByText('Crédito no disponible: falta su número.').first()).toBeVisible();
  await expect(page.getByRole('radio').first()).toBeDisabled();

  // A page that is opened without its data leads to where its flow begins. Each way starts at the home: without it,
  // nothing receives these addresses.
  for (const [path, ...wayHome] of [
    ['/line-turn/biometrics', 'main/home'],
    ['/credit-payment/consult-quotes', 'credit-payment/consult-home', 'main/home'],
    ['/credit-payment/confirmation', 'credit-payment/home', 'pay-service/types/*', 'main/home'],
    ['/main/operation/credit-payment-constancy', 'credit-payment/home', 'pay-service/types/*', 'main/home'],
  ] as const) {
    await openRoute(page, path);
    for (const shown of wayHome) {
      await page.waitForURL(`**/${shown}`);
      if (shown !== 'main/home') await page.getByRole('button', { name: 'Volver' }).click();
    }
  }

  const detail = '/credits-payment-bpe/api/credits/detail';
  await bank.nextCall(detail, { without: 'details.totalAmount' });
  await openQuotas(app, page, /Activo Fijo/);
  await expect(page.getByText('Cuota no disponible: falta su monto.').first()).toBeVisible();
  await expect(page.locator('qno-credit-quota-checkbox').getByRole('checkbox').first()).toBeDisabled();
  await openRoute(page, '/main/home');

  // This field is not needed to pay. The payment must go through and simply leave it out, while a
  // missing amount, as above, blocks the quota.
  await bank.nextCall(detail, { without: 'creditProduct' });
  await payFrom(app, page, /Activo Fijo/);
  await confirm(page);
  await page.waitForURL('**/main/operation/credit-payment-constancy');
  const [sent] = await bank.received(SAVE);
  expect(sent?.body).toMatchObject({ details: { creditNumber: '40050000224', creditSituation: 'Vencida' } });
  expect(sent?.body).not.toHaveProperty('details.creditProduct');
});

test('a payment without an answer before the lock can be made again in the next session', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000002');
  await payFrom(app, page, /40050000224/);
  // Ten minutes, so that no answer comes before the user has signed in again.
  await bank.nextCall(SAVE, { delay: 600_000 });
  await confirm(page);
  await expect.poll(() => bank.received(SAVE)).toHaveLength(1);
  await openRoute(page, '/login');
  await app.typeSignIn('40000002');
  await page.waitForURL('**/main/home');
  await payFrom(app, page, /40050000224/);
  await confirm(page);
  // Within one session a repeated payment is refused. In a new one the app asks, and the user may
  // decide to go on, so this button is chosen by its name.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Continuar' }).click();
  await page.waitForURL('**/main/operation/credit-payment-constancy');
});
