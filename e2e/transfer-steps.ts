import { expect, type Locator, type Page } from '@playwright/test';
import type { Steer } from '../sandbox/steering/steer.ts';
import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { TYPED_CODE } from '../sandbox/rules/sign-in.ts';
import type { TestBank } from '../sandbox/test-bank.ts';
import { nextTap, pick, tap, typeAmount as replaceAmount, typeInto } from './gestures.ts';

export { pick, tap };

/** Steps of a transfer, from the home to its receipt. */

/** The balances on the home. */
export const balances = (page: Page): Locator => page.locator('qno-home-product li .balance');

/** The reserved rate and its time. */
export const band = (page: Page): Locator => page.locator('qno-progress-bar');

export async function openTransfers(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Transferir' }).click();
  await page.waitForURL('**/transfer/home/home/THIRD');
}

/** Opens a page as a campaign on the home does. */
export const leadTo = (page: Page, path: string): Promise<void> =>
  page.evaluate((target) => {
    (globalThis as unknown as { ejecutEventAppRoute(path: string): void }).ejecutEventAppRoute(target);
  }, path);

/** Leaves the page with the reserved rate by a link, and returns by another one: to the page that asks for a new rate. */
export async function leadAway(page: Page, quote: string): Promise<void> {
  const { pathname } = new URL(page.url());
  await leadTo(page, '/main/home');
  await page.waitForURL('**/main/home');
  await leadTo(page, pathname);
  await page.waitForURL(`**/${quote}`);
  await expect(band(page)).toHaveCount(0);
}

/** From the destination page to the amount. */
export async function toQuenora(page: Page, account: string): Promise<void> {
  await page.waitForURL('**/transfer/third/destination');
  await tap(page, 'Quenora');
  await typeInto(page.getByPlaceholder('Número de cuenta'), account);
  await expect(page.getByText('Titular:')).toBeVisible();
  await tap(page, 'Continuar');
  await page.waitForURL('**/transfer/qno/amount-tin');
}

/** From the destination page to the amount, for a company's account. */
export async function toOtherBank(page: Page, cci: string, document: string, name: string): Promise<void> {
  await page.waitForURL('**/transfer/third/destination');
  await typeInto(page.getByPlaceholder('Código interbancario (CCI)'), cci);
  await typeInto(page.getByPlaceholder('Ingresar RUC'), document);
  await page.getByPlaceholder('Ingresar razón social').fill(name);
  await tap(page, 'Continuar');
  await page.waitForURL('**/transfer/other/amount-tin');
}

export const typeAmount = (page: Page, cents: string): Promise<void> =>
  replaceAmount(page.getByPlaceholder('0.00'), cents);

/** From the confirmation to the receipt. Transfers between own accounts need no code. */
export async function confirm(page: Page, code?: string): Promise<void> {
  await tap(page, 'Confirmar');
  await approve(page, WEB_PASSWORD, code);
}

/** Fills in the confirmation sheet. */
export async function approve(page: Page, password: string, code?: string): Promise<void> {
  const sheet = page.locator('ion-modal');
  await sheet.getByPlaceholder('Ingresa tu clave web').fill(password);
  if (code) await sheet.getByPlaceholder('Ingresa tu clave Token').fill(code);
  await nextTap(page);
  // Two quick taps send one request.
  await sheet.getByRole('button', { name: 'Confirmar' }).dblclick();
}

/** Víctor signs the request of the receipt on screen. `bank` must be the bank of this browser. */
export async function signAsVictor(page: Page, bank: TestBank): Promise<void> {
  const number = (await page.getByText(/^\s*\d{10}\s*$/).textContent())?.trim();
  await bank.signIn('40000006');
  await bank.call('/authorization/api/authorization/authorize', {
    authorizations: [number],
    credentials: { password: WEB_PASSWORD, token: TYPED_CODE, keyboard: null },
  });
}

/**
 * Ends a reserved rate, while the dollar moves by thousandths of a sol. After four minutes without a touch, the app asks
 * whether the user is still there.
 */
export async function letTimeRunOut(bank: Steer, page: Page, dollarMoves: number): Promise<void> {
  await bank.order({ dollarMoves });
  await stayIdle(page);
  await bank.order({ secondsLater: 300 });
  await page.clock.runFor('01:00');
}

/** Does nothing for four minutes, and then stays signed in. */
export async function stayIdle(page: Page): Promise<void> {
  await page.clock.runFor('04:01');
  await tap(page, 'Continuar en la app');
  // The question stays until the bank has answered, and would end the session after half a minute.
  await expect(page.locator('#refresh')).toHaveCount(0);
}
