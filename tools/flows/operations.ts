import type { Page } from '@playwright/test';
import { openAddress } from '../lib/slow-phone.ts';
import type { Flow } from './flow.ts';

const shown = (page: Page, tag: string) => page.locator(`${tag}:not(.ion-page-hidden)`);
const history = (page: Page) => shown(page, 'qno-transfer-history');

/** Stored data of an older transfer, for its receipt. */
const SENT = {
  transactionType: 'QNO',
  idProduct: 'P1234567',
  reqNumber: '0005100267',
  opDateTime: '2026-05-15 09:38:00',
  amount: 1850,
  symbolAmount: 'S/',
};

async function openReceipt(page: Page): Promise<void> {
  await page.evaluate((sent) => localStorage.setItem('quenora:transfer_data', JSON.stringify(sent)), SENT);
  await openAddress(page, '/main/operation/transfer-constancy-tin/third');
  await page.getByText(SENT.reqNumber).waitFor();
}

/** The history of transfers, and the receipt of the last one. */
export const OPERATION_FLOWS: readonly Flow[] = [
  {
    name: 'operations',
    user: [1, '40000006'],
    steps: [
      {
        to: 'menu',
        tap: (page) => page.getByRole('navigation').getByRole('button', { name: 'Operar' }),
        until: (page) => shown(page, 'qno-operation-list').getByRole('button', { name: 'Pagos' }),
      },
      { to: 'transfers', tap: (page) => shown(page, 'qno-operation-list').getByRole('button').first() },
      {
        to: 'history',
        tap: (page) => page.getByRole('button', { name: 'Ver historial' }),
        until: (page) => history(page).locator('li').first(),
      },
      {
        to: 'month marked',
        tap: (page) => history(page).locator('qno-chips button').nth(1),
        until: (page) => history(page).locator('qno-chips button').nth(1).and(page.locator('[aria-pressed=true]')),
      },
      {
        to: 'detail of a transfer',
        tap: (page) => history(page).locator('li button').first(),
        until: (page) => page.getByText('Información de envío'),
      },
      {
        to: 'filter',
        before: (page) => page.locator('ion-modal').getByRole('button', { name: 'Volver' }).click(),
        tap: (page) => page.getByRole('button', { name: 'Filtrar' }),
        until: (page) => page.getByText('Por rango de fecha'),
      },
    ],
  },
  {
    name: 'receipt',
    user: [1, '40000006'],
    steps: [
      {
        to: 'detail',
        before: openReceipt,
        tap: (page) => page.getByRole('button', { name: 'Ver más' }),
        until: (page) => page.getByText('Información de envío'),
      },
    ],
  },
];
