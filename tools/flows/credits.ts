import type { Page } from '@playwright/test';
import { WEB_PASSWORD } from '../../sandbox/rules/seed/people.ts';
import { SHOWN_PAGE } from '../lib/slow-phone.ts';
import { ANSWER_AIM, SHEET_AIM, type Flow } from './flow.ts';

const shown = (name: string | RegExp) => (page: Page) => page.locator(SHOWN_PAGE).last().getByRole('button', { name });
const banner = (name: string) => (page: Page) => page.locator('qno-home-news').getByRole('button', { name });
const inSheet = (name: string) => (page: Page) => page.locator('ion-modal').getByRole('button', { name });

async function tickAll(page: Page): Promise<void> {
  for (const box of await page.locator(SHOWN_PAGE).last().locator('qno-checkbox input').all()) await box.check();
}

/** Payment of credit quotas, and a draw from the credit line. */
export const CREDIT_FLOWS: readonly Flow[] = [
  {
    name: 'credit payment',
    user: [1, '40000002'],
    steps: [
      { to: 'credits', tap: banner('Visualízalo aquí') },
      {
        to: 'schedule of 60 quotas',
        tap: shown(/Local Comercial/),
        until: { css: 'qno-consult-credit-list', text: 'N° Cuota: 60' },
        aim: 500,
      },
      { to: 'credits again', tap: shown('Volver') },
      { to: 'another schedule', tap: shown(/Activo Fijo/) },
      { to: 'quotas', tap: shown('Ir a pagar') },
      {
        to: 'ten ticks',
        tap: (page) => page.getByRole('checkbox', { name: 'Seleccionar todos' }),
        until: { css: 'qno-credit-quota-checkbox:has(:checked)', text: 'N° Cuota: 20' },
        aim: ANSWER_AIM,
      },
      { to: 'account', tap: shown('Continuar') },
      { to: 'confirmation', before: (page) => page.getByRole('radio').first().click(), tap: shown('Continuar') },
      {
        to: 'password',
        before: tickAll,
        tap: shown('Confirmar'),
        until: { css: 'ion-modal button', text: 'Confirmar' },
        aim: SHEET_AIM,
      },
      {
        to: 'receipt',
        before: (page) => page.getByPlaceholder('Ingresa tu clave web').fill(WEB_PASSWORD),
        tap: inSheet('Confirmar'),
        until: { css: 'qno-receipt h2', text: 'Tu pago se está procesando' },
      },
    ],
  },
  {
    name: 'draw',
    user: [1, '40000002'],
    steps: [
      { to: 'offer', tap: banner('CONSULTA AQUÍ') },
      {
        to: 'quote',
        before: async (page) => {
          const amount = page.getByLabel('Monto a retirar');
          await amount.click();
          await amount.press('ControlOrMeta+a');
          await amount.pressSequentially('750000', { delay: 50 });
        },
        tap: shown('Continuar'),
        until: { css: 'ion-modal button', text: 'Entendido' },
        aim: SHEET_AIM,
      },
      { to: 'confirmation', tap: inSheet('Entendido') },
      { to: 'selfie', before: tickAll, tap: shown('Continuar') },
      {
        to: 'receipt',
        tap: shown('Tomar selfie'),
        until: { css: 'qno-receipt h2', text: 'Tu solicitud ha sido enviada' },
      },
    ],
  },
];
