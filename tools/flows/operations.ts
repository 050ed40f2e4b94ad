import type { Page } from '@playwright/test';
import { ANSWER_AIM, LIST, type Flow } from './flow.ts';

const shown = (page: Page, tag: string) => page.locator(`${tag}:not(.ion-page-hidden)`);
const history = (page: Page) => shown(page, 'qno-transfer-history');

/** The menu of operations, and the history of transfers. */
export const OPERATION_FLOWS: readonly Flow[] = [
  {
    name: 'operations',
    user: [1, '40000006'],
    steps: [
      {
        to: 'menu',
        tap: (page) => page.getByRole('navigation').getByRole('button', { name: 'Operar' }),
        until: { css: 'qno-operation-list button', text: 'Pagos' },
      },
      { to: 'transfers', tap: (page) => shown(page, 'qno-operation-list').getByRole('button').first() },
      {
        to: 'history',
        tap: (page) => page.getByRole('button', { name: 'Ver historial' }),
        until: { css: `qno-transfer-history ${LIST}` },
      },
      {
        to: 'month marked',
        tap: (page) => history(page).locator('qno-chips button').nth(1),
        until: { css: 'qno-transfer-history qno-chips [aria-pressed=true]' },
        aim: ANSWER_AIM,
      },
      {
        to: 'detail of a transfer',
        tap: (page) => history(page).locator('li button').first(),
        until: { css: 'ion-modal *', text: 'Información de envío' },
      },
      {
        to: 'filter',
        before: (page) => page.locator('ion-modal').getByRole('button', { name: 'Volver' }).click(),
        tap: (page) => page.getByRole('button', { name: 'Filtrar' }),
        until: { css: 'ion-modal *', text: 'Por rango de fecha' },
      },
    ],
  },
];
