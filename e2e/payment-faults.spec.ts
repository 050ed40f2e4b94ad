/*
 * Takes bill payments through what can go wrong: refusals, lost or slow answers, incomplete data,
 * steps back and a colleague who pays first. The helpers from `payment-steps.ts` lead through
 * company, debts, account and password, and each test steps in at one point of that path. A fault
 * is ordered from the bank before the tap that causes the call. Since a payment must not go out
 * twice, many tests end by counting the save requests that the bank received.
 */
import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { TestBank } from '../sandbox/test-bank.ts';
import { expect, nextTap, test } from './fixtures.ts';
import { hold } from './gestures.ts';
import {
  debts,
  receipt,
  askFor,
  chooseOption,
  findCompany,
  findDebts,
  openPayments,
  payFrom,
  tap,
  toPassword,
  typeAmount,
  typePassword,
} from './payment-steps.ts';

const DEBTS = '/payment-bill/api/payment-bill/payments';
const FREQUENTS = '/payment-bill/api/payment-bill/frequent-operations';
const SAVE = '/payment-bill/api/authorization/payment-bill/save';

test('each refusal shows the right dialog, and typed data stays', async ({ app, bank, page }) => {
  test.slow();
  const dialog = page.getByRole('alertdialog');
  await openPayments(app, page, '40000001');
  await tap(page, 'Nuevo pago');
  await findCompany(page, 'CLARIDAD OPTICA');
  for (const [code, words] of [
    // Blanks around a code aren't sent, and cost none of its digits.
    ['10599 ', 'El código ingresado no es valido'],
    [' 12345678901234560742', 'No tienes cuotas por pagar'],
  ] as const) {
    await askFor(page, code);
    await expect(dialog).toContainText(words);
    await dialog.getByRole('button').first().click();
    // The field drops blanks in front but keeps those behind: "10599 " stays as typed, while the
    // second code loses its first blank.
    await expect(page.locator('qno-pay-service-data input').last()).toHaveValue(code.trimStart());
    await nextTap(page);
  }

  await askFor(page, '110');
  const soles = page.locator('qno-pay-service-payment').first();
  await soles.getByRole('checkbox').check();
  // Typed in cents, so this is S/ 100,000.01. The amount must still be there after the refusal.
  await typeAmount(soles.getByRole('textbox'), '10000001');
  await payFrom(page, 'Planilla');
  await tap(page, 'Continuar');
  await expect(dialog).toContainText('Superaste tus límites transaccionales');
  await dialog.getByRole('button').first().click();
  await expect(soles.getByRole('textbox')).toHaveValue('100,000.01');

  await typeAmount(soles.getByRole('textbox'), '3000');
  await nextTap(page);
  await toPassword(page);
  // The wrong password is refused by the bank, so it counts as a save request. The amount over the
  // limit got no such request, which makes two in all.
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
  // Declining the overdraft must lead back to the sheet with the choice of bills unchanged.
  await dialog.getByRole('button', { name: 'Por ahora no' }).click();
  await expect(all).toBeChecked();
});

test('the question about an idle user changes no page, and leaves a payment alone that is still out', async ({
  app,
  page,
}) => {
  const question = page.locator('ion-modal#refresh');
  const returnAfterFourMinutes = async () => {
    // 241 seconds, just over four minutes. `fastForward` jumps there and fires due timers at most
    // once, like a device that wakes up.
    await page.clock.fastForward(241_000);
    await expect(question).toBeVisible();
    // The back button must not close the question: its own button is tapped right after.
    await app.emit('back-button');
    await question.getByRole('button', { name: 'Continuar en la app' }).click();
    await expect(question).toHaveCount(0);
  };
  // The clock has to be in place before the app starts its timers.
  await page.clock.install();
  await openPayments(app, page, '40000002');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'SEDAPAL', '101');
  await returnAfterFourMinutes();
  // One step back must reach the form for the code, which shows that the question left no entry in
  // the history.
  await page.goBack();
  await askFor(page, '101');
  await debts(page).getByRole('checkbox').first().check();
  await payFrom(page, '200-3005500018');
  await toPassword(page);
  // Keeps the answer to the payment back, so that the idle question appears while the payment is
  // still out.
  const answer = await hold(page, `**${SAVE}`);
  const sent = page.waitForRequest(`**${SAVE}`);
  await typePassword(page);
  await sent;
  await returnAfterFourMinutes();
  // With the payment out, the back button must not leave the page, or the receipt would have
  // nowhere to appear.
  await app.emit('back-button');
  answer();
  await expect(receipt(page)).toBeVisible();
});

test('what the bank leaves out of a payment is told, and nothing is sent in its place', async ({ app, bank, page }) => {
  await openPayments(app, page, '40000002');
  await bank.nextCall(DEBTS, { refuse: 'PaymentBill.0742', status: 400 });
  await page.getByText('Luz del taller').click();
  await expect(page.getByRole('alertdialog')).toContainText('No tienes cuotas por pagar');
  // The dialog leads back to the frequent payments.
  await bank.nextCall(FREQUENTS, { without: 'frequentPaymentListResponse.serviceCode' });
  // Closing the dialog loads the frequent payments again, this time without their service code.
  // The next one tapped therefore can't be looked up.
  await tap(page, 'Entendido');
  await page.getByText('Agua del taller').click();
  await expect(page.getByRole('alertdialog')).toContainText('No pudimos obtener los datos de AGUA DEL TALLER');
  await tap(page, 'Entendido');

  // A bill without a currency is still listed, but can't be chosen, as the app must not assume
  // one.
  await bank.nextCall(DEBTS, { without: 'payments.currency.code' });
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'SEDAPAL', '101');
  await expect(debts(page)).toContainText('Cuota no disponible: falta su moneda.');
  await expect(debts(page).getByRole('checkbox')).toBeDisabled();
});

test('the debts of one customer never appear for another', async ({ app, bank, page }) => {
  test.slow();
  await openPayments(app, page, '40000010');
  await tap(page, 'Nuevo pago');
  // One of these bills has the amount 0.
  await findDebts(page, 'SEDAPAL', '501');
  await payFrom(page, '200-3001700028');
  await tap(page, 'Elegir');
  await page.locator('ion-modal').getByText('Seleccionar todos').click();
  await tap(page, 'Elegir cuotas');
  // The bill with the amount 0 is among the chosen ones.
  await expect(debts(page)).toContainText('Elegiste 3 cuotas');
  await page.goBack();
  await tap(page, 'Ir atrás');
  await nextTap(page);
  // Another customer's code for the same company. The earlier choice of three bills must not carry
  // over.
  await askFor(page, '101');
  await expect(debts(page)).toContainText('Selecciona la cuota a pagar');
  await expect(debts(page).getByRole('checkbox')).not.toBeChecked();

  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Ingresa los datos del pago' })).toBeVisible();
  await page.goBack();
  await findCompany(page, 'CLARO');
  // A service chosen for one company must be forgotten when the user switches to another.
  await chooseOption(page, 'Servicio', 'Recibo de internet');
  await page.goBack();
  await findCompany(page, 'MOVISTAR');
  await expect(page.getByRole('combobox', { name: 'Servicio' })).toHaveText('Selecciona un servicio');

  await chooseOption(page, 'Servicio', 'Recibo móvil');
  // The debts arrive after the user has left. Waiting out the delay below shows that they don't
  // open a page by then.
  await bank.nextCall(DEBTS, { delay: 1500 });
  await askFor(page, '101');
  await expect(page.locator('ion-loading')).toBeVisible();
  await page.goBack();
  await expect(page.locator('ion-loading')).toHaveCount(0);
  await page.waitForTimeout(1500);
  await expect(page).toHaveURL(/pay-service\/company$/);
});

test('after a lost answer, the user is also asked before paying only some of the same bills', async ({
  app,
  bank,
  page,
}) => {
  await openPayments(app, page, '40000001');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'SEDAPAL', '110');
  const rows = debts(page).locator('qno-pay-service-payment');
  // Two bills of S/ 20.50 each, so that one can be taken away before the second try.
  for (const row of [rows.first(), rows.last()]) {
    await row.getByRole('checkbox').check();
    await typeAmount(row.getByRole('textbox'), '2050');
  }
  await payFrom(page, 'Planilla');
  await toPassword(page);
  // The bank receives the payment, but its answer never reaches the app.
  await bank.nextCall(SAVE, { lose: true });
  await typePassword(page);
  await page.getByRole('alertdialog').getByRole('button').first().click();
  await page.locator('qno-confirmation').getByRole('button', { name: 'Volver' }).click();
  // The payment has made the balance unknown, and the page loads it.
  await expect(debts(page).getByRole('combobox', { name: 'Selecciona la cuenta de cargo' })).toContainText('Saldo: S/');
  await expect(debts(page)).toContainText('Planilla');
  // The second try differs from the first in bills and total. It must still count as a possible
  // repeat, since the remaining bill may already be paid.
  await rows.last().getByRole('checkbox').uncheck();
  await nextTap(page);
  await toPassword(page);
  await typePassword(page);
  await expect(page.getByRole('alertdialog')).toContainText('Operación duplicada');
  // The question comes before anything is sent, so the second try hasn't reached the bank.
  expect(await bank.received(SAVE)).toHaveLength(1);
});

test('when a colleague has paid one of the chosen bills, the user pays the others', async ({
  app,
  bank,
  baseURL,
  page,
  world,
}) => {
  await openPayments(app, page, '40000001');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'SEDAPAL', '102');
  await payFrom(page, 'Planilla');
  await tap(page, 'Elegir');
  await page.getByRole('checkbox', { name: 'Seleccionar todos' }).check();
  await tap(page, 'Elegir cuotas');
  await expect(debts(page)).toContainText('Elegiste 5 cuotas');
  // The app already has its five bills and waits for the password, so it can't know of the payment
  // that follows.
  await toPassword(page);

  // A second client in the same `world`, so what the colleague pays is also paid for the user.
  const colleague = new TestBank(baseURL ?? '', world);
  await colleague.signIn('40000006');
  // Repeats the app's own request for the debts, which gives the colleague the same bills and the
  // ids needed to pay one.
  const [asked] = await bank.received(DEBTS);
  const { data } = await colleague.call<{ payments: { feeId: string; total: number }[] }>(DEBTS, asked?.body);
  const [first] = data.payments;
  await colleague.save(SAVE, {
    chargeProduct: { idProduct: 'P1234567' },
    destination: { paymentList: [{ feeId: first?.feeId, payableAmount: first?.total }] },
    transaction: { executionType: 'AUTOMATIC' },
    details: {},
    credentials: { password: WEB_PASSWORD, token: '123456', keyboard: null },
  });
  await typePassword(page);
  await expect(page.getByRole('alertdialog')).toContainText('Una de las cuotas que elegiste ya fue pagada');
  await tap(page, 'Entendido');
  // Only the paid bill leaves the choice, five less one. The user confirms the other four with the
  // password again.
  await expect(debts(page)).toContainText('Elegiste 4 cuotas');
  await toPassword(page);
  await typePassword(page);
  await expect(receipt(page)).toContainText('Solicitud de pago enviada');
});

test('a step back while the name is being saved still leads to the receipt', async ({ app, bank, page }) => {
  const KEEP = '/payment-bill/api/payment-bill/frequent-operation/save';
  await openPayments(app, page, '40000002');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'BITEL', '109');
  await payFrom(page, '200-3005500018');
  await tap(page, 'Continuar');
  await page.getByText('Guardar como operación frecuente').click();
  await page.getByPlaceholder('Nombre de pago frecuente').fill('Recarga');
  await tap(page, 'Confirmar');
  // Holds up the saving of the name, which follows the payment, long enough to step back during
  // it.
  await bank.nextCall(KEEP, { delay: 1500 });
  await typePassword(page);
  // Once this request has arrived, the step back surely falls into the time when the name is being
  // saved.
  await expect.poll(() => bank.received(KEEP)).toHaveLength(1);
  await page.goBack();
  await expect(receipt(page)).toContainText('S/ 35.00');
});

test('a recharge is paid once, also with a slow bank, quick taps and steps back', async ({ app, bank, page }) => {
  test.slow();
  await openPayments(app, page, '40000001');
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'BITEL', '109');
  await payFrom(page, 'Planilla');
  await tap(page, 'Continuar');
  // Going back from the confirmation asks for the debts again. Even when that fails, the chosen
  // recharge of S/ 35.00 must stay.
  await bank.nextCall(DEBTS, { refuse: 'ServerError', status: 500 });
  await page.locator('qno-confirmation').getByRole('button', { name: 'Volver' }).click();
  await tap(page, 'Entendido');
  await expect(debts(page).locator('qno-debt-amount input')).toHaveValue('35.00');
  await nextTap(page);
  await toPassword(page);

  // The answer is lost, so the user is asked before the payment is sent again.
  await bank.nextCall(SAVE, { lose: true });
  await typePassword(page);
  await page.getByRole('alertdialog').getByRole('button').first().click();
  await tap(page, 'Confirmar');
  await typePassword(page);
  await expect(page.getByRole('alertdialog')).toContainText('Operación duplicada');
  // This time the user accepts the repeat. The bank has then received two requests: the one whose
  // answer was lost and this one.
  await page.getByRole('button', { name: 'Continuar' }).click();
  await expect(receipt(page)).toContainText('S/ 35.00');
  expect(await bank.received(SAVE)).toHaveLength(2);

  // The receipt is of no more use after "Nuevo pago".
  await tap(page, 'Nuevo pago');
  await expect(page.getByPlaceholder('Buscar empresa o institución')).toBeVisible();
  // Steps back from the new payment reach the hub and then the home page, without passing the old
  // receipt.
  await page.goBack();
  await expect(page).toHaveURL(/types\/SERVICE$/);
  await page.goBack();
  await expect(page).toHaveURL(/main\/home$/);
  await tap(page, 'Pagar');

  // A slow answer, with several taps and steps back.
  await tap(page, 'Nuevo pago');
  await findDebts(page, 'BITEL', '109');
  await payFrom(page, 'Planilla');
  await toPassword(page);
  await bank.nextCall(SAVE, { delay: 1500 });
  await typePassword(page);
  // Waits until the third payment is out, so that the steps back and the link all fall before its
  // answer.
  await expect.poll(() => bank.received(SAVE)).toHaveLength(3);
  await app.emit('back-button');
  await page.goBack();
  await app.emit('app-url-open', { url: 'quenora://app/login/TRANSFER' });
  // The link waits until the user has seen the result.
  await expect(page.getByText('Solicitud de pago enviada')).toBeVisible();
  // The link's question comes up only now, and declining it keeps the user where they are.
  await tap(page, 'Ahora no');
  await expect(page.getByRole('alertdialog')).toBeHidden();
  await page.goBack();
  await expect(page).toHaveURL(/main\/home$/);
  await page.evaluate(() => {
    const { ejecutEventAppRoute } = globalThis as unknown as { ejecutEventAppRoute(path: string): void };
    // Asks for the confirmation page from outside, with no payment under way. The app must show
    // the hub instead.
    ejecutEventAppRoute('/pay-service/confirmation');
  });
  await expect(page).toHaveURL(/types\/SERVICE$/);
  // None of the taps, steps back or links has sent another payment.
  expect(await bank.received(SAVE)).toHaveLength(3);
});
