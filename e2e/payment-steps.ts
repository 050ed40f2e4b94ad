import { expect, type Locator, type Page } from '@playwright/test';
import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import type { TestBank } from '../sandbox/test-bank.ts';
import { type App, hideHint } from './fixtures.ts';
import { pick, tap, typeAmount } from './gestures.ts';

export { tap, typeAmount };

/** Steps of a service payment. */

export const debts = (page: Page) => page.locator('qno-pay-service-quotes');
export const receipt = (page: Page) => page.locator('qno-pay-service-constancy');

/** From the sign-in to the payments. */
export async function openPayments(app: App, page: Page, number: string): Promise<void> {
  await hideHint(page);
  await app.signIn(number);
  if (number === '40000001') await tap(page, 'Omitir');
  await tap(page, 'Pagar');
}

/** Searches for a company and chooses it. */
export async function findCompany(page: Page, name: string): Promise<void> {
  await page.getByPlaceholder('Buscar empresa o institución').fill(name);
  await page.locator('qno-pay-service-company li button', { hasText: name }).first().click();
  await expect(page.getByRole('heading', { name: 'Ingresa los datos del pago' })).toBeVisible();
}

/** Types a customer code and continues. */
export async function askFor(page: Page, code: string): Promise<void> {
  await page.locator('qno-pay-service-data input').last().fill(code);
  await tap(page, 'Continuar');
}

/** From the company search to the debts of a customer. */
export async function findDebts(page: Page, company: string, code: string): Promise<void> {
  await findCompany(page, company);
  await askFor(page, code);
  await expect(page.getByRole('heading', { name: 'Información de recibo' })).toBeVisible();
}

export const payFrom = (page: Page, account: string) => chooseOption(page, 'Selecciona la cuenta de cargo', account);

/** Opens the confirmation sheet. */
export async function toPassword(page: Page): Promise<void> {
  await tap(page, 'Continuar');
  await page.waitForURL('**/pay-service/confirmation');
  await tap(page, 'Confirmar');
}

export async function typePassword(page: Page, password = WEB_PASSWORD): Promise<void> {
  const sheet = page.locator('ion-modal.custom-modal');
  await sheet.getByPlaceholder('Ingresa tu clave web').fill(password);
  const code = sheet.getByPlaceholder('Ingresa tu clave Token');
  if (await code.isVisible()) await code.fill('123456');
  await tap(page, 'Confirmar');
}

/** From the debts to the receipt. */
export async function pay(page: Page): Promise<void> {
  await toPassword(page);
  await typePassword(page);
  await page.waitForURL('**/pay-constancy');
}

/** Chooses an option of the picker with this name. */
export const chooseOption = (page: Page, name: string, option: string): Promise<void> =>
  pick(page, page.getByRole('combobox', { name }), option);

/** The second signatory signs the request of a receipt. Gives its number. */
export async function approve(receipt: Locator, bank: TestBank): Promise<string> {
  const number = (await receipt.getByText(/^\d{10}$/).textContent()) ?? '';
  await bank.signIn('40000006');
  await bank.call('/authorization/api/authorization/authorize', {
    authorizations: [number],
    credentials: { password: WEB_PASSWORD, token: '123456', keyboard: null },
  });
  return number;
}
