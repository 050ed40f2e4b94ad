import { expect, type Page } from '@playwright/test';
import { type App, hideHint, nextTap } from './fixtures.ts';
import { chooseOption, tap, typeAmount } from './payment-steps.ts';

/** Steps of a transfer abroad. */

export const shown = (page: Page, name: string) => page.locator(`qno-transfer-abroad-${name}:not(.ion-page-hidden)`);

/** From the sign-in to the transfers abroad. */
export async function openAbroad(app: App, page: Page, number: string): Promise<void> {
  await hideHint(page);
  await app.signIn(number);
  if (number === '40000001') await tap(page, 'Omitir');
  await tap(page, 'Transferir');
  await tap(page, 'Al exterior');
}

const fill = (page: Page, form: string, label: string, text: string) =>
  shown(page, form).getByRole('textbox', { name: label, exact: true }).fill(text);

const openForm = (page: Page, name: string) => shown(page, 'form-home').getByRole('button', { name }).click();

export async function toNextForm(page: Page): Promise<void> {
  await nextTap(page);
  await page.locator('ion-footer:visible, qno-footer:visible').getByRole('button', { name: 'Continuar' }).click();
}

export async function fillCompany(page: Page): Promise<void> {
  await openForm(page, 'Datos de tu empresa');
  await fill(page, 'form-company', 'Dirección', 'Jr. Gamarra 550');
  await fill(page, 'form-company', 'Correo electrónico', 'pagos@example.com');
  await toNextForm(page);
}

export async function fillBeneficiary(page: Page): Promise<void> {
  await openForm(page, 'Datos del beneficiario');
  await fill(page, 'form-beneficiary', 'Nombre o razón social', 'Hilaturas Turia SL');
  await fill(page, 'form-beneficiary', 'Dirección', 'Calle Serranos 14');
  await fill(page, 'form-beneficiary', 'Cuenta de abono', 'ES7620770024003102575766');
  await chooseOption(page, 'Selecciona el país', 'España');
  await shown(page, 'form-beneficiary').getByPlaceholder('Ciudad').fill('Valencia');
  await toNextForm(page);
}

export async function typeCode(page: Page, type: string, code: string): Promise<void> {
  await chooseOption(page, 'Tipo', type);
  await shown(page, 'form-recipient').getByPlaceholder('Código').fill(code);
}

export async function fillBank(page: Page): Promise<void> {
  await openForm(page, 'Datos del banco destinatario');
  await fill(page, 'form-recipient', 'Nombre del banco', 'Banco Levantino');
  await chooseOption(page, 'Selecciona el país', 'España');
  await shown(page, 'form-recipient').getByPlaceholder('Ciudad').fill('Valencia');
  await typeCode(page, 'SWIFT', 'LEVAESVV');
  await toNextForm(page);
}

/** From the transfers abroad to the page with the amount. */
export async function fillForms(page: Page): Promise<void> {
  await tap(page, 'Nueva transferencia');
  await fillCompany(page);
  await fillBeneficiary(page);
  await fillBank(page);
  await toNextForm(page);
}

interface Payment {
  readonly account?: string;
  readonly currency?: string;
  readonly amount: string;
}

export async function fillAmount(page: Page, { account, currency, amount }: Payment): Promise<void> {
  await expect(page.getByRole('heading', { name: 'Información de pago' })).toBeVisible();
  if (account) await chooseOption(page, 'Selecciona la cuenta de cargo', account);
  if (currency) await chooseOption(page, 'Selecciona la Moneda', currency);
  await typeAmount(shown(page, 'amount').getByPlaceholder('Monto'), amount);
}

export async function toConfirmation(page: Page): Promise<void> {
  await toNextForm(page);
  await page.waitForURL('**/transfer-abroad/confirmation');
  await page.getByRole('checkbox').check();
}
