/*
 * Drives a browser through transfers that the bank refuses and checks what the user reads and
 * where the app leaves them. The hook signs in and stops at the destination page, where both tests
 * begin. The first test keeps coming back to that page with another CCI, so the field has to be
 * emptied between rounds. The second stays with one transfer to Quenora and compares the messages
 * on screen with the number of save requests that the bank received.
 */
import type { Page } from '@playwright/test';
import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { TYPED_CODE } from '../sandbox/rules/sign-in.ts';
import { expect, hideHint, nextTap, test } from './fixtures.ts';
import { typeInto } from './gestures.ts';
import {
  approve,
  balances,
  confirm,
  openTransfers,
  pick,
  tap,
  toOtherBank,
  toQuenora,
  typeAmount,
} from './transfer-steps.ts';

const SAVE = '/transfer/api/authorization/transfer/third/save';
const charge = (page: Page) => page.getByRole('combobox', { name: 'Cuenta de cargo' });
const dialog = (page: Page) => page.getByRole('alertdialog');

test.beforeEach(async ({ app, page }) => {
  await hideHint(page);
  await app.signIn('40000001');
  await tap(page, 'Omitir');
  await openTransfers(page);
  await tap(page, 'Nueva transferencia');
});

test('an error about another bank is shown at the field to correct', async ({ app, bank, page }) => {
  const cci = page.getByPlaceholder('Código interbancario (CCI)');
  // toOtherBank types the CCI but has no clearing step of its own, so this has to run before a
  // second code is entered.
  const emptyCci = async () => {
    await cci.click();
    await cci.fill('');
  };
  // Must start on the destination page, since toOtherBank waits for its address, and ends on the
  // page that offers the ways to send. The amount is typed in cents: 10000 is 100.00.
  const chooseWay = async (account: string) => {
    await toOtherBank(page, account, '20990000700', 'Nadie');
    await pick(page, charge(page), 'Planilla');
    await typeAmount(page, '10000');
    await tap(page, 'Continuar');
    await page.waitForURL('**/transfer/other/send-type-tin');
  };
  await typeInto(cci, '99900000000000000000');
  // Clicking another field takes the focus away from the CCI, and the message is expected only
  // then.
  await page.getByPlaceholder('Ingresar RUC').click();
  await expect(page.getByText('Código interbancario inválido')).toBeVisible();
  await app.expectAccessible();

  // The CCI of this bank itself can't be used here.
  await emptyCci();
  await typeInto(cci, '09920000300123456710');
  await expect(dialog(page)).toContainText('no está habilitada para recibir');
  await tap(page, 'Entendido');

  await emptyCci();
  await chooseWay('01820000300123456710');
  await expect(page.getByText('Ver horarios de abono')).toBeVisible();
  await tap(page, 'Inmediata');
  await expect(page.getByText('no recibe transferencias inmediatas')).toBeVisible();
  // An assertion fails when its locator matches several elements, so last() settles on the final
  // match.
  await expect(page.getByRole('button', { name: 'Continuar' }).last()).toBeDisabled();
  await app.expectAccessible();
  await tap(page, 'Volver');
  await page.waitForURL('**/transfer/other/amount-tin');
  await tap(page, 'Volver');

  await page.waitForURL('**/transfer/third/destination');
  await emptyCci();
  await chooseWay('00219300111122233344');
  // Another bank needs to know that somebody may sign.
  await bank.nextCall('/authorization/api/combinations', { answer: 'no data' });
  await tap(page, 'Continuar');
  await expect(dialog(page)).toContainText('¡Ups! Error del servicio');
  await tap(page, 'Entendido');
  await nextTap(page);
  // The prepared answer served one call only. The same account now gets past that check and meets
  // its own refusal, about changed recipient data.
  await tap(page, 'Continuar');
  await expect(dialog(page)).toContainText('Los datos del destinatario han cambiado');
  await tap(page, 'No, ingresar otra cuenta');

  await page.waitForURL('**/transfer/third/destination');
  await emptyCci();
  await chooseWay('00219300111122233307');
  await tap(page, 'Continuar');
  await expect(dialog(page)).toContainText('La cuenta de destino está cerrada');
  await tap(page, 'Entendido');
  await page.waitForURL('**/transfer/third/destination');
  // A closed account sends the user back to the start with the CCI already emptied, unlike the
  // return at the top of the previous round, where emptyCci does it.
  await expect(cci).toHaveValue('');
});

test('a transfer is sent once, also after failures and a lost answer', async ({ bank, page }) => {
  const account = page.getByPlaceholder('Número de cuenta');
  await tap(page, 'Quenora');
  await typeInto(account, '2004001000099');
  await expect(page.getByText('El número de cuenta ingresado es inválido')).toBeVisible();
  await account.fill('');
  await account.blur();
  await expect(page.getByText('Debes ingresar un número de cuenta')).toBeVisible();
  await toQuenora(page, '2004001000017');
  await pick(page, charge(page), 'Planilla');
  // In cents, this is 100,000.01.
  await typeAmount(page, '10000001');
  await tap(page, 'Continuar');
  await expect(dialog(page)).toContainText('Superaste el monto límite');
  await tap(page, 'Entendido');
  await typeAmount(page, '10000');
  await nextTap(page);
  await tap(page, 'Continuar');
  await page.waitForURL('**/transfer/qno/confirmation-tin');

  const sheet = page.locator('ion-modal');
  await tap(page, 'Confirmar');
  await approve(page, 'Empresa2*', TYPED_CODE);
  await expect(sheet.getByText('Contraseña inválida')).toBeVisible();
  // A wrong password leaves the sheet open, so approve is called again without tapping "Confirmar"
  // on the page first.
  await nextTap(page);
  await approve(page, WEB_PASSWORD, '654321');
  await expect(dialog(page)).toContainText('Token inválido');
  await tap(page, 'Entendido');
  // Both refused attempts reached the bank, and the double click in approve added no extra
  // request: two approvals, two saves.
  expect(await bank.received(SAVE)).toHaveLength(2);

  // The bank sends the money, but its answer is lost.
  await bank.nextCall(SAVE, { lose: true });
  await nextTap(page);
  await confirm(page, TYPED_CODE);
  await tap(page, 'Entendido');
  await page.waitForURL('**/transfer/qno/confirmation-tin');
  await nextTap(page);
  // The repeat ends in the duplicate message before another save is sent. The lost request was the
  // third, and the count below is still three.
  await confirm(page, TYPED_CODE);
  await expect(dialog(page)).toContainText('Operación duplicada');
  await tap(page, 'Cancelar');
  await expect(dialog(page)).toBeHidden();
  // Going back closes the sheet and not the page: the first "Volver" of the loop still leads from
  // the confirmation to the amount.
  await page.goBack();
  await expect(sheet).toBeHidden();
  expect(await bank.received(SAVE)).toHaveLength(3);
  for (const address of ['qno/amount-tin', 'third/destination', 'home/home/THIRD']) {
    await tap(page, 'Volver');
    await page.waitForURL(`**/transfer/${address}`);
  }
  await tap(page, 'Volver');
  // With an array, toContainText accepts a list that has further balances, so the other accounts
  // need not be named.
  await expect(balances(page)).toContainText(['S/ 125,330.55']);
});
