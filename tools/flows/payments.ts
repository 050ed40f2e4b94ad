import type { Page } from '@playwright/test';
import { WEB_PASSWORD } from '../../sandbox/rules/seed/people.ts';
import { SHOWN_PAGE } from '../lib/slow-phone.ts';
import { ANSWER_AIM, SHEET_AIM, type Flow } from './flow.ts';

const shown = (name: string) => (page: Page) =>
  page.locator(SHOWN_PAGE).last().getByRole('button', { name, exact: true });
const inSheet = (name: string) => (page: Page) => page.locator('ion-modal').getByRole('button', { name });

async function choosePayer(page: Page): Promise<void> {
  await inSheet('Elegir cuotas')(page).click();
  await page.getByRole('combobox', { name: 'Selecciona la cuenta de cargo' }).click();
  await page.locator('ion-modal .option').first().click();
  await inSheet('Aceptar')(page).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
}

/** Finds a company among a thousand and pays one of thirty bills. Opens the history of payments. */
export const PAYMENT_FLOWS: readonly Flow[] = [
  {
    name: 'bill',
    user: [1, '40000002'],
    steps: [
      { to: 'payments', tap: shown('Pagar') },
      { to: 'company search', tap: shown('Nuevo pago') },
      {
        to: 'customer code',
        before: (page) =>
          page.getByPlaceholder('Buscar empresa o institución').pressSequentially('sedapal', { delay: 200 }),
        tap: (page) => page.locator('qno-pay-service-company li button').first(),
      },
      {
        to: 'debts',
        before: (page) => page.locator('qno-pay-service-data input').last().fill('103'),
        tap: shown('Continuar'),
      },
      {
        to: 'sheet with thirty debts',
        tap: shown('Elegir'),
        until: { css: 'ion-modal qno-pay-service-payment' },
        aim: SHEET_AIM,
      },
      {
        to: 'tick',
        tap: (page) => page.locator('ion-modal qno-pay-service-payment').first().getByRole('checkbox'),
        until: { css: 'ion-modal qno-pay-service-payment :checked' },
        aim: ANSWER_AIM,
      },
      { to: 'confirmation', before: choosePayer, tap: shown('Continuar') },
      {
        to: 'password',
        tap: shown('Confirmar'),
        until: { css: 'ion-modal button', text: 'Confirmar' },
        aim: SHEET_AIM,
      },
      {
        to: 'receipt',
        before: async (page) => {
          await page.getByPlaceholder('Ingresa tu clave web').fill(WEB_PASSWORD);
          await page.getByPlaceholder('Ingresa tu clave Token').fill('123456');
        },
        tap: inSheet('Confirmar'),
        until: { css: 'qno-receipt h2', text: 'Solicitud de pago enviada' },
      },
    ],
  },
  {
    name: 'payments',
    user: [1, '40000002'],
    steps: [
      { to: 'hub', tap: shown('Pagar') },
      { to: 'history', tap: shown('Ver historial') },
    ],
  },
];
