/*
 * These browser tests draw money on a credit line: the quote for an amount, the consents, the
 * selfie, the result and its e-mail. Before each test, one user is signed in and taken from a card
 * on the home to the amount page. A test drives the screen through page and the answers through
 * bank: an unusual answer is ordered before the step that causes its request, and the requests
 * received are counted or compared afterwards. Most tests share agree(), which stops just before
 * the selfie.
 */
import type { Page } from '@playwright/test';
import { zoneAt } from '../tools/lib/time-zone.ts';
import { expect, hideHint, nextTap, test } from './fixtures.ts';
import { hold } from './gestures.ts';

const SAVE = '/credits-payment-bpe/api/campaign/save';
const FEE = '/credits-payment-bpe/api/campaign/calculate-fee';
const FACE = '/user/api/biometrics/biometric-validation-2fa';

// The hour decides whether a draw may go on. The block at the end makes the same first two taps
// under zoneAt(3) and gets a dialog instead of the confirmation page.
test.use({ timezoneId: zoneAt(12) });

test.beforeEach(async ({ app, page }) => {
  await hideHint(page);
  await app.signIn('40000002');
  await app.tapNews('CONSULTA AQUÍ');
  await page.waitForURL('**/line-turn/home');
});

async function expectDialog(page: Page, text: string, button = 'Entendido'): Promise<void> {
  // The text needs to be only a part of the dialog. Callers go on with the page below at once, so
  // the dialog must be hidden and nextTap done before this returns.
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText(text);
  await dialog.getByRole('button', { name: button }).click();
  await expect(dialog).toBeHidden();
  await nextTap(page);
}

async function agree(page: Page): Promise<void> {
  // Keeps the amount that the page proposes. This tap only opens the sheet with the quote, and the
  // button of the sheet leads on.
  await page.getByRole('button', { name: 'Continuar' }).tap();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await page.waitForURL('**/line-turn/confirmation');
  // all() takes the checkboxes that exist at this moment and doesn't wait for more, so the
  // confirmation page has to be reached first.
  for (const consent of await page.getByRole('checkbox').all()) await consent.tap();
  await page.getByRole('button', { name: 'Continuar' }).last().tap();
  await page.waitForURL('**/line-turn/biometrics');
}

test('a draw needs an amount within the credit line, and the quote for this amount', async ({ app, bank, page }) => {
  const amount = page.getByLabel('Monto a retirar de mi línea');
  // The old amount is selected first, so that the digits replace it. They are sent key by key,
  // because the field formats them as cents: 500000 becomes 5,000.00.
  const type = async (digits: string) => {
    await amount.click();
    await amount.press('ControlOrMeta+a');
    await amount.pressSequentially(digits);
  };
  const next = page.getByRole('button', { name: 'Continuar' });
  await expect(amount).toHaveValue('12,499.50');
  await expect(page.getByText('S/ 1,122.58')).toBeVisible();
  await expect(next).toBeEnabled();
  await app.expectAccessible();

  // This is 4,999.99, one cent less than the amount that is accepted below, so the two values
  // enclose the minimum.
  await type('499999');
  await amount.blur();
  await expect(page.getByText('El monto es inferior al mínimo')).toBeVisible();
  await expect(next).toBeDisabled();

  await type('500000');
  // On an iPhone, a tap on a button leaves the focus in the field.
  await bank.nextCall(FEE, { refuse: 'Quote.down' });
  // A click from script doesn't move the focus. The field gets no blur, so the button itself has
  // to ask for the quote, and its refusal must keep the user on this page.
  await next.evaluate((button: HTMLElement) => button.click());
  await expectDialog(page, 'Error del servicio');
  await expect(page).toHaveURL(/line-turn\/home$/);

  // Leaving the field starts a request for the quote, and the draw waits for it.
  await bank.nextCall(FEE, { delay: 300 });
  await next.tap();
  const sheet = page.locator('ion-modal');
  await expect(sheet.getByRole('heading', { name: 'Cuota mensual referencial' })).toBeVisible();
  await app.expectAccessible();
  await sheet.getByRole('button', { name: 'Entendido' }).click();
  await page.waitForURL('**/line-turn/confirmation');
  const row = (label: string) => page.locator('qno-detail-row', { hasText: label });
  await expect(row('MONTO SOLICITADO')).toContainText('S/ 5,000.00');
  // The quote belongs to the new amount: 1,122.58 for 12,499.50 gives 449.05 for 5,000.00. A quote
  // left over from the proposed amount would show 1,122.58.
  await expect(row('CUOTA MENSUAL')).toContainText('S/ 449.05');
  await expect(row('TASA DE INTERÉS')).toContainText('14.99% TEA ¡Sólo desde la App!');

  await page.getByRole('button', { name: /Términos y Condiciones/ }).click();
  await expect(sheet.getByRole('link')).toHaveAttribute('href', /^https:/);
  await app.expectAccessible();
  await sheet.getByRole('button', { name: 'Cerrar' }).click();
  const consents = page.getByRole('checkbox');
  await consents.first().tap();
  // One consent of several is not enough. last() is the button of the confirmation, as the amount
  // page below has one with the same name.
  await expect(next.last()).toBeDisabled();
  await consents.last().tap();
  await expect(next.last()).toBeEnabled();
  await app.expectAccessible();
});

test('an owner draws on the credit line with a selfie, and gets the details by e-mail @large-text', async ({
  app,
  bank,
  page,
}) => {
  await agree(page);
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Tomar selfie' }).click();
  await page.waitForURL('**/main/operation/line-turn-constancy');
  await expect(page.getByRole('heading', { name: 'Tu solicitud ha sido enviada' })).toBeVisible();
  await expect(page.getByText('100*@example.com')).toBeVisible();
  await app.expectAccessible();
  const [draw] = await bank.received(SAVE);
  // toEqual allows no further fields. The amount goes out as text with two decimals, while the
  // e-mail request further down carries the number 12499.5.
  expect(draw?.body).toEqual({
    businessId: '2003005500018',
    amount: '12499.50',
    creditNumber: '40050000999',
    userID: 1002,
    servicePointID: 'L001',
    companyId: 'E0000055',
  });

  await page.getByRole('button', { name: 'Ver más' }).click();
  const sheet = page.locator('ion-modal');
  await expect(sheet.getByText('Enviada al banco')).toBeVisible();
  await app.expectAccessible();
  await sheet.getByRole('button', { name: 'Cerrar' }).click();

  await page.getByRole('button', { name: 'Compartir constancia' }).click();
  await expect(page.getByLabel('Correo electrónico')).toHaveValue('1002@example.com');
  await page.getByLabel('Correo electrónico').fill('caja@example.com');
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await expectDialog(page, 'caja@example.com');
  expect((await bank.received('/user/api/campaign/send-email'))[0]?.body).toMatchObject({ amount: 12499.5 });

  // The outcome also reaches a user who has gone on.
  const refuse = await hold(page, '**/user/api/campaign/send-email');
  await bank.nextCall('/user/api/campaign/send-email', { refuse: 'ServerError' });
  await page.getByRole('button', { name: 'Compartir constancia' }).click();
  await page.getByRole('button', { name: 'Confirmar' }).click();
  await page.getByRole('button', { name: 'Volver al inicio' }).click();
  await page.waitForURL('**/main/home');
  refuse();
  await expect(page.getByText('No pudimos enviar el detalle')).toBeVisible();

  // The credit line is now lower.
  await app.tapNews('CONSULTA AQUÍ');
  // The draw took the whole line, 12,499.50, so nothing is left of it.
  await expect(page.getByText('Máx: S/ 0.00')).toBeVisible();
});

test('when the answer to a draw is lost, it is sent again only after a question', async ({ bank, page }) => {
  await agree(page);
  const selfie = page.getByRole('button', { name: 'Tomar selfie' });
  // The bank receives the draw, but the app gets no answer and can't know whether it was made. The
  // second selfie must therefore lead to a question.
  await bank.nextCall(SAVE, { lose: true });
  await selfie.click();
  await expectDialog(page, 'Revisa tus movimientos');
  await selfie.click();
  await expectDialog(page, 'Operación duplicada', 'Cancelar');
  // One request each: after the question is cancelled, neither the draw nor the check of the face
  // is sent a second time.
  expect([await bank.received(SAVE), await bank.received(FACE)].map(({ length }) => length)).toEqual([1, 1]);
});

test('the user reads why a selfie was refused, and goes to the home after the last one', async ({ bank, page }) => {
  await agree(page);
  const selfie = page.getByRole('button', { name: 'Tomar selfie' });
  // Three refusals leave the user on the page to try again. The fourth, after the loop, ends the
  // flow, whatever codes came before.
  for (const [code, text] of [
    ['1', 'Hubo un inconveniente'],
    ['13.01.03', 'No te hemos reconocido'],
    ['1', 'Hubo un inconveniente'],
  ] as const) {
    await bank.nextCall(FACE, { refuse: code });
    await selfie.click();
    await expectDialog(page, text);
  }
  await bank.nextCall(FACE, { refuse: '1' });
  await selfie.click();
  await expectDialog(page, 'El inconveniente persiste', 'Salir');
  await expect(page).toHaveURL(/main\/home$/);
  expect(await bank.received(SAVE)).toHaveLength(0);
});

test('nothing takes the user away before the result of a draw', async ({ app, bank, page }) => {
  await agree(page);
  await bank.nextCall(SAVE, { delay: 1500 });
  await page.getByRole('button', { name: 'Tomar selfie' }).click();
  // The draw must be on its way before the user tries to leave, or the steps below would test
  // nothing.
  await expect.poll(() => bank.received(SAVE)).toHaveLength(1);
  await page.goBack();
  await app.emit('app-url-open', { url: 'quenora://app/login/TRANSFER' });
  await expect(page.getByText('Tu solicitud ha sido enviada')).toBeVisible();
  // The link that came during the draw was kept, not dropped: the button of the result now leads
  // to the transfers.
  await page.getByRole('button', { name: 'Continuar' }).click();
  await page.waitForURL('**/transfer/home/home/THIRD');
});

test.describe('at night', () => {
  test.use({ timezoneId: zoneAt(3) });

  test('the user can calculate a draw, and reads when it can be sent', async ({ page }) => {
    await page.getByRole('button', { name: 'Continuar' }).tap();
    await page.getByRole('button', { name: 'Entendido' }).click();
    await expect(page.getByRole('alertdialog')).toContainText('¡Ups! Fuera de Horario');
    await expect(page).toHaveURL(/line-turn\/home$/);
  });
});
