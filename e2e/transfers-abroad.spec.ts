/*
 * Pays suppliers abroad through the app and checks forms, rates, receipts and refusals. A transfer
 * runs from the hub form-home, where beneficiary and banks are filled in or taken from a frequent
 * transfer, to the amount, the confirmation and the receipt. Tests steer the bank by arranging the
 * outcome of a coming call, so such an order has to be placed before the step that triggers the
 * call. What the bank received is read back at the end where the number or the target of the
 * payments matters.
 */
import type { Page } from '@playwright/test';
import type { Steer } from '../sandbox/steering/steer.ts';
import { TestBank } from '../sandbox/test-bank.ts';
import { type App, expect, nextTap, test } from './fixtures.ts';
import {
  fillAmount,
  fillCompany,
  fillForms,
  openAbroad,
  shown,
  toConfirmation,
  toNextForm,
  typeCode,
} from './abroad-steps.ts';
import { hold } from './gestures.ts';
import { chooseOption, tap, typeAmount, typePassword } from './payment-steps.ts';
import { signAsVictor } from './transfer-steps.ts';

const SAVE = '/transfer/api/authorization/transfer/abroad/save';

/** Account and intermediary bank of each transfer that the bank has received. */
async function received(bank: Steer): Promise<unknown> {
  // Gives one pair per save, in the order in which the bank lists them. The second element is
  // undefined when a transfer names no intermediary bank, so a code left over from another
  // transfer would show up in the comparison.
  return (await bank.received(SAVE)).map(({ body }) => {
    const { destination } = body as { destination: { iban: string; intermediaryBank?: { code: string } } };
    return [destination.iban, destination.intermediaryBank?.code];
  });
}

/**
 * Starts on the filled amount page, unlike the function of the same name in the transfer steps,
 * which starts on the confirmation. Tests that need to do something between the confirmation page
 * and the password write these steps out themselves.
 */
async function confirm(page: Page): Promise<void> {
  await toConfirmation(page);
  await tap(page, 'Confirmar');
  await typePassword(page);
}

const startFrequent = async (page: Page, name: string) => {
  // The text may match more than one button, hence first(). Waiting for the name in the hub keeps
  // the next step from acting on a form that doesn't hold this supplier yet.
  await page.locator('button.begin', { hasText: name }).first().click();
  await expect(shown(page, 'form-home')).toContainText(name);
};

const chargeAccount = (page: Page) => page.getByRole('combobox', { name: 'Selecciona la cuenta de cargo' });
const rates = (page: Page) => page.locator('qno-rate-box .line');

test('a new supplier abroad is paid, and the history shows the same data', async ({ app, page }) => {
  await openAbroad(app, page, '40000002');
  await fillForms(page);
  await fillAmount(page, { account: 'Corriente Dólares', currency: '$ - Dólares', amount: '150000' });
  // Account and currency are both dollars, so nothing is converted and no rate line may appear.
  await expect(rates(page)).toHaveCount(0);
  await chooseOption(page, 'Selecciona el motivo', 'Importación de bienes');
  // The hold has to be in place before the confirmation, because the receipt asks for the state as
  // soon as it opens. Calling tellState lets the held request go on.
  const tellState = await hold(page, '**/foreign-transfer/historical/tracker');
  await confirm(page);
  // The picture needs the state.
  await tap(page, 'Compartir constancia');
  // While the state is held back, sharing ends in an error message. The heading with the state
  // appears only after the release below.
  await expect(page.getByRole('alertdialog')).toContainText('Error del servicio');
  await tap(page, 'Entendido');
  tellState();
  await expect(page.getByRole('heading', { name: 'Transferencia en proceso' })).toBeVisible();

  await nextTap(page);
  await tap(page, 'Nueva transferencia');
  // The new form must not carry over the supplier that has just been paid.
  await expect(shown(page, 'form-home')).toContainText('Ingresa un beneficiario');
  await shown(page, 'form-home').locator('qno-header button').first().click();
  await tap(page, 'Ver historial');
  // The entry is found by its amount: 150000 cents are $ 1,500.00.
  await page.getByRole('button', { name: '$ 1,500.00' }).click();
  const detail = page.locator('qno-transfer-abroad-constancy-detail');
  for (const text of ['Enviada al banco', 'Hilaturas Turia SL', 'ES7620770024003102575766', 'SWIFT LEVAESVV']) {
    await expect(detail).toContainText(text);
  }
  await detail.getByRole('button', { name: 'Volver' }).click();
  await expect(detail).toBeHidden();
  // Stands for the back button of the phone. It must lead to the transfer home with "Al exterior"
  // still selected, and not to the first tab.
  await app.emit('back-button');
  await expect(page.getByRole('button', { name: 'Al exterior', exact: true })).toHaveAttribute('aria-pressed', 'true');
});

// Both payments run in one session, because the risk is data that stay behind from the first. The
// supplier in Valencia has no intermediary bank and the one in Hamburg has one, so a mix-up would
// change the IBAN, the code or both.
test('a frequent transfer pays its own supplier, not that of the transfer before', async ({ app, bank, page }) => {
  await openAbroad(app, page, '40000001');
  await startFrequent(page, 'Telas de Valencia');
  await toNextForm(page);
  await fillAmount(page, { currency: '$ - Dólares', amount: '20000' });
  await chooseOption(page, 'Selecciona el motivo', 'Importación de bienes');
  await confirm(page);
  // The receipt must be open before the test leaves for the home, or the first payment might still
  // be under way.
  await page.waitForURL('**/transfer-abroad-constancy');

  await tap(page, 'Inicio');
  await tap(page, 'Transferir');
  await tap(page, 'Al exterior');
  await startFrequent(page, 'Telares de Hamburgo');
  await toNextForm(page);
  await fillAmount(page, { currency: '€ - Euros', amount: '30000' });
  await chooseOption(page, 'Selecciona el motivo', 'Importación de bienes');
  await confirm(page);
  await page.waitForURL('**/transfer-abroad-constancy');
  await tap(page, 'Ver más');
  await expect(page.locator('qno-transfer-abroad-constancy-detail')).toContainText('ABA 026009593');
  expect(await received(bank)).toEqual([
    ['ES9121000418450200051332', undefined],
    ['DE89370400440532013000', '026009593'],
  ]);
});

test('the rates follow the currency, the account and the ticket, also after coming back', async ({
  app,
  bank,
  page,
}) => {
  await openAbroad(app, page, '40000001');
  await startFrequent(page, 'Telares de Hamburgo');
  await toNextForm(page);
  await fillAmount(page, { account: 'Ahorros Soles', currency: '€ - Euros', amount: '100000' });
  // A click outside the field ends the editing of the amount, which makes the app ask for the
  // rate.
  await page.getByRole('heading', { name: 'Moneda y monto' }).click();
  // Two steps lead from euros to soles: 1,000.00 euros times 1.085 are $ 1,085.00, and these times
  // 3.758 are S/ 4,077.43.
  await expect(rates(page)).toHaveText([
    /Convertido a \$ 1.085\*\s*\$ 1,085.00/,
    /Convertido a S\/ 3.758\*\s*S\/ 4,077.43/,
  ]);

  await page.getByRole('textbox', { name: 'Ingresa el Ticket de TC' }).fill('1000008');
  // The refusal is tied to the path of this one ticket, so the two tickets tried afterwards get
  // the bank's regular answers.
  await bank.nextCall('/user/api/exchange-rate/special/1000008', { refuse: 'Ticket.down' });
  await tap(page, 'Validar');
  await expect(shown(page, 'amount')).toContainText('hubo un error del servicio. Intenta continuar en breve');
  await nextTap(page);
  await page.getByRole('textbox', { name: 'Ingresa el Ticket de TC' }).fill('1000009');
  await tap(page, 'Validar');
  await expect(shown(page, 'amount')).toContainText('El número de ticket ingresado ya fue utilizado.');
  await page.getByRole('textbox', { name: 'Ingresa el Ticket de TC' }).fill('1000005');
  await nextTap(page);
  await tap(page, 'Validar');
  // The accepted ticket changes both rates: 1,000.00 times 1.07 are $ 1,070.00, and times 3.743
  // they are S/ 4,005.01.
  const withTicket = [/\$ 1.07\*\s*\$ 1,070.00/, /S\/ 3.743\*\s*S\/ 4,005.01/];
  await expect(rates(page)).toHaveText(withTicket);
  await chooseOption(page, 'Selecciona el motivo', 'Importación de bienes');
  // Only another amount or account asks for a new rate.
  await shown(page, 'amount').getByPlaceholder('Monto').click();
  await toConfirmation(page);
  await expect(shown(page, 'confirmation')).toContainText('S/ 4,005.01');
  await shown(page, 'confirmation').locator('qno-header button').first().click();
  await expect(rates(page)).toHaveText(withTicket);
  await expect(chargeAccount(page)).toContainText('Ahorros Soles');

  // The tap on "Continuar" also ends the editing, which asks for a new rate.
  await typeAmount(shown(page, 'amount').getByPlaceholder('Monto'), '200000');
  await toConfirmation(page);
  // The new amount is converted at the ordinary rates again: 2,000.00 times 1.085 are 2,170.00,
  // times 3.758 are S/ 8,154.86. With the rates of the ticket it would be S/ 8,010.02.
  await expect(shown(page, 'confirmation')).toContainText('S/ 8,154.86');

  // Goes back two pages, to the hub, and forward again, to see that the charge account survives
  // leaving the amount page.
  await shown(page, 'confirmation').locator('qno-header button').first().click();
  await shown(page, 'amount').locator('qno-header button').first().click();
  await toNextForm(page);
  await expect(chargeAccount(page)).toContainText('Ahorros Soles');
});

test('a frequent transfer whose bank is half-filled says so, and goes on once the data are there', async ({
  app,
  page,
}) => {
  await openAbroad(app, page, '40000001');
  await startFrequent(page, 'Telas de Valencia');
  const hub = shown(page, 'form-home');
  const bank = shown(page, 'form-recipient');
  await hub.getByRole('button', { name: 'Datos del banco destinatario' }).click();
  // Choosing another country empties the city, which leaves the saved bank half-filled.
  await chooseOption(page, 'Selecciona el país', 'Alemania');
  await bank.locator('qno-header button').first().click();
  // Answers the question that the back button raised. The incomplete data are kept, and the hub
  // marks them and blocks "Continuar".
  await tap(page, 'Guardar');
  await expect(hub.getByRole('button', { name: 'Datos del banco destinatario' })).toContainText('Completa estos datos');
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeDisabled();

  await hub.getByRole('button', { name: 'Datos del banco destinatario' }).click();
  // The message about the city is there on opening, before the user touches a field.
  await expect(bank).toContainText('Debes ingresar una ciudad');
  await bank.getByPlaceholder('Ciudad').fill('Bremen');
  // Two steps forward lead from the bank form to the amount. In between, three parts must be
  // marked as complete.
  await toNextForm(page);
  await expect(hub.getByLabel('Completo')).toHaveCount(3);
  await toNextForm(page);
  await expect(shown(page, 'amount')).toBeVisible();
});

// The same label means different things on the two pages: "Cancelar" drops the entries when
// leaving the bank form, but on the hub it cancels the leaving and keeps them. There, "Regresar"
// is the answer that drops the form.
test('a form is kept or dropped as the user says', async ({ app, page }) => {
  await openAbroad(app, page, '40000002');
  await tap(page, 'Nueva transferencia');
  const hub = shown(page, 'form-home');
  const bank = shown(page, 'form-recipient');
  const back = (form: typeof hub) => form.locator('qno-header button').first().click();

  // The order matters: dropping comes first, so that the hub is still empty when it is checked.
  // The second round types the same name and keeps it.
  for (const [answer, shownName] of [
    ['Cancelar', 'Ingresa un banco'],
    ['Guardar', 'Banco Levantino'],
  ] as const) {
    await hub.getByRole('button', { name: 'Datos del banco destinatario' }).click();
    await bank.getByRole('textbox', { name: 'Nombre del banco' }).fill('Banco Levantino');
    await back(bank);
    await tap(page, answer);
    await expect(hub).toContainText(shownName);
  }
  // A bank with only a name is kept but doesn't count as complete, so the single mark after
  // fillCompany belongs to the company.
  await expect(hub.getByLabel('Completo')).toHaveCount(0);
  await fillCompany(page);
  await expect(hub.getByLabel('Completo')).toHaveCount(1);

  await back(hub);
  await tap(page, 'Cancelar');
  await expect(hub).toContainText('Banco Levantino');
  await back(hub);
  await tap(page, 'Regresar');
  await tap(page, 'Nueva transferencia');
  await expect(hub).toContainText('Ingresa un banco');
});

test('another country empties the city, and an ABA code where banks have none', async ({ app, page }) => {
  await openAbroad(app, page, '40000002');
  await tap(page, 'Nueva transferencia');
  await shown(page, 'form-home').getByRole('button', { name: 'Datos del banco destinatario' }).click();
  const bank = shown(page, 'form-recipient');
  await bank.getByRole('textbox', { name: 'Nombre del banco' }).fill('First Harbor Bank');
  await chooseOption(page, 'Selecciona el país', 'Estados Unidos');
  await bank.getByPlaceholder('Ciudad').fill('New York');
  // Eight digits, one fewer than an ABA code has. The click on the city ends the editing and
  // brings up the message.
  await typeCode(page, 'ABA', '12345678');
  await bank.getByPlaceholder('Ciudad').click();
  await expect(bank).toContainText('El código ABA debe tener 9 caracteres');
  await bank.getByPlaceholder('Código').fill('026009593');
  // Checked before the change of country, so that the disabled button at the end is known to come
  // from the emptied fields.
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeEnabled();
  await chooseOption(page, 'Selecciona el país', 'Alemania');
  await expect(bank.getByPlaceholder('Ciudad')).toHaveValue('');
  await expect(bank.getByPlaceholder('Código')).toHaveValue('');
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeDisabled();
});

/**
 * Fills in a dollar transfer up to the amount page and stops before the confirmation, so that the
 * caller can arrange answers of the bank or expect a refusal. The amount is in cents: 400000 is $
 * 4,000.00.
 */
async function payAbroad(app: App, page: Page, amount: string): Promise<void> {
  await openAbroad(app, page, '40000001');
  await startFrequent(page, 'Telas de Valencia');
  await toNextForm(page);
  await fillAmount(page, { currency: '$ - Dólares', amount });
  await chooseOption(page, 'Selecciona el motivo', 'Importación de bienes');
}

test('a transfer above the limit of one signature waits for the other signer', async ({
  app,
  page,
  baseURL,
  world,
}) => {
  await payAbroad(app, page, '400000');
  await confirm(page);
  await expect(page.getByRole('heading', { name: 'Transferencia por aprobar' })).toBeVisible();
  await expect(shown(page, 'constancy')).not.toContainText('Número de solicitud:');

  // The detail has to be open before signAsVictor runs, which reads the ten-digit number of the
  // request from the screen. The receipt itself doesn't show it.
  await tap(page, 'Ver más');
  const detail = page.locator('qno-transfer-abroad-constancy-detail');
  await expect(detail).toContainText('La solicitud debe ser autorizada por todos los firmantes');
  // A second client in the same world signs in as the other signer, while the browser stays with
  // the first user.
  await signAsVictor(page, new TestBank(baseURL ?? '', world));
  await detail.locator('qno-header button').click();
  await expect(detail).toBeHidden();
  // Closing and opening the detail again makes the new state visible. The heading of the receipt
  // behind it must follow too.
  await tap(page, 'Ver más');
  await expect(detail).toContainText('Enviada al banco');
  await detail.locator('qno-header button').click();
  await expect(page.getByRole('heading', { name: 'Transferencia en proceso' })).toBeVisible();
});

test('after a failure the countries are asked for again, and the old failure is not shown again', async ({
  app,
  bank,
  page,
}) => {
  await openAbroad(app, page, '40000002');
  // Ordered before the tap, since opening a new transfer asks for the countries.
  await bank.nextCall('/transfer/api/transfer/abroad/countries', { refuse: 'ServerError' });
  await tap(page, 'Nueva transferencia');
  await tap(page, 'Entendido');
  const beneficiary = shown(page, 'form-home').getByRole('button', { name: 'Datos del beneficiario' });
  // The click may come too early to open the form, so click and check are repeated together. The
  // short timeout of 1000 ms leaves room for further attempts.
  await expect(async () => {
    await beneficiary.click();
    await expect(shown(page, 'form-beneficiary')).toBeVisible({ timeout: 1000 });
  }).toPass();
});

test('a refused rate stops the transfer, and a missing one is asked for again on the way back', async ({
  app,
  bank,
  page,
}) => {
  await openAbroad(app, page, '40000001');
  await startFrequent(page, 'Telares de Hamburgo');
  await toNextForm(page);
  await chooseOption(page, 'Selecciona el motivo', 'Importación de bienes');
  // Has to precede the typing, because the request goes out when the editing of the amount ends.
  await bank.nextCall('/user/api/exchange-rate', { refuse: 'ServerError' });
  await fillAmount(page, { currency: '€ - Euros', amount: '100000' });
  // Leaving the amount asks for the rate.
  await toNextForm(page);
  await tap(page, 'Entendido');
  await expect(shown(page, 'amount')).toBeVisible();
  // This refusal, unlike the server error before, lets the user reach the confirmation, which then
  // shows no reference rate.
  await bank.nextCall('/user/api/exchange-rate', { refuse: 'InvalidOperationType' });
  await fillAmount(page, { amount: '100000' });
  await toConfirmation(page);
  await expect(shown(page, 'confirmation')).not.toContainText('REFERENCIAL');
  await shown(page, 'confirmation').locator('qno-header button').first().click();
  // Coming back asks again, and this time the bank answers: 1,000.00 times 1.085 times 3.758 are
  // S/ 4,077.43.
  await expect(rates(page).last()).toContainText('S/ 4,077.43');
});

test('names that the bank leaves out are found elsewhere: the saved transfer, or a code', async ({
  app,
  bank,
  page,
}) => {
  // The four gaps are ordered before signing in, so that they are in place whenever the app asks
  // for the lists.
  await bank.nextCall('/transfer/api/transfer/abroad/currencies', { without: 'symbol' });
  await bank.nextCall('/transfer/api/transfer/abroad/reasons', { without: 'name' });
  await bank.nextCall('/transfer/api/transfer/abroad/frequent-operations', { without: 'foreignBeneficiary' });
  await bank.nextCall('/user/api/exchange-rate', { without: 'arbitrationSale.currencySymbol' });
  await openAbroad(app, page, '40000001');
  await startFrequent(page, 'Telas de Valencia');
  await expect(shown(page, 'form-home')).toContainText('Tejidos Albufera SL');
  await expect(shown(page, 'form-home')).toContainText('Banco Levantino');
  await toNextForm(page);
  // Without its symbol, the currency is listed by its code, and the reason below likewise appears
  // as IMP instead of its name.
  await fillAmount(page, { currency: 'EUR - Euros', amount: '20000' });
  await chooseOption(page, 'Selecciona el motivo', 'IMP');
  // 200.00 euros times 1.085 are $ 217.00. The dollar sign must appear although the answer lacks
  // the symbol.
  await expect(rates(page)).toContainText('$ 217.00');
  await toConfirmation(page);
  await expect(shown(page, 'confirmation')).toContainText('EUR 200.00');
  await tap(page, 'Ver detalle');
  const detail = page.locator('qno-transfer-abroad-confirmation-detail');
  await expect(detail).toContainText('EUR 200.00');
  await expect(detail).toContainText('IMP');
  await tap(page, 'Cerrar');
  await tap(page, 'Confirmar');
  await typePassword(page);
  await expect(shown(page, 'constancy')).toContainText('EUR 200.00');
});

test('an amount above the limit of the company is refused before the confirmation', async ({ app, page }) => {
  await payAbroad(app, page, '5000000');
  // 5000000 cents are $ 50,000.00. The refusal comes while leaving the amount, so the amount page
  // must still be the one on screen.
  await toNextForm(page);
  await expect(page.locator('ion-alert')).toBeVisible();
  await tap(page, 'Entendido');
  await expect(shown(page, 'amount')).toBeVisible();
});

test('after a lost answer the money leaves once', async ({ app, bank, page }) => {
  await payAbroad(app, page, '20000');
  await toConfirmation(page);
  // Placed after the confirmation page has opened and before the password, so that the answer to
  // the save itself is lost.
  await bank.nextCall(SAVE, { lose: true });
  await tap(page, 'Confirmar');
  await typePassword(page);
  await tap(page, 'Entendido');
  await nextTap(page);
  await tap(page, 'Confirmar');
  await typePassword(page);
  await expect(page.locator('ion-alert')).toContainText('Operación duplicada');
  // The lost request is the one counted. The second attempt ended in the duplicate message without
  // adding a save.
  expect(await bank.received(SAVE)).toHaveLength(1);
});

test('a link to a page without its data opens the start of the transfer', async ({ app, page }) => {
  await app.signIn('40000002');
  for (const address of [
    '/transfer-abroad/form-recipient',
    '/transfer-abroad/confirmation',
    '/main/operation/transfer-abroad-constancy',
  ]) {
    // Each round starts from the home, which the two taps on "Volver" at the end of the round
    // before lead back to.
    await expect(page.getByRole('heading', { name: 'Productos' })).toBeVisible();
    // The function runs inside the browser and can't see the variables of the test, so the address
    // is handed over as an argument.
    await page.evaluate((path) => {
      (globalThis as unknown as { ejecutEventAppRoute(path: string): void }).ejecutEventAppRoute(path);
    }, address);
    await expect(shown(page, 'form-home')).toContainText('Ingresa un beneficiario');
    await shown(page, 'form-home').getByRole('button', { name: 'Volver' }).click();
    await page.locator('qno-transfer-home').getByRole('button', { name: 'Volver' }).click();
  }
});
