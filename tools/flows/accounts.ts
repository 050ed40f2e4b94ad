import type { Page } from '@playwright/test';
import { ANSWER_AIM, LIST, SHEET_AIM, type Flow } from './flow.ts';

const button = (name: string | RegExp) => (page: Page) => page.getByRole('button', { name }).first();
const shown = (tag: string) => (page: Page) => page.locator(`${tag}:not(.ion-page-hidden)`);
const list = shown('qno-movement-list');

/** Products with their movements, the report of movements, and the user's settings. */
export const ACCOUNT_FLOWS: readonly Flow[] = [
  {
    name: 'accounts',
    user: [1, '40000020'],
    steps: [
      { to: 'all products', tap: button('Ver todos'), until: { css: 'qno-product-list li' } },
      { to: 'product', tap: (page) => page.locator('qno-product-list li button').first() },
      {
        to: 'all movements',
        tap: (page) => page.locator('qno-product-detail-list').getByRole('button', { name: 'Ver todos' }),
        until: { css: `qno-movement-list ${LIST}` },
      },
      {
        to: 'month marked',
        tap: (page) => list(page).locator('qno-chips button').nth(1),
        until: { css: 'qno-movement-list qno-chips [aria-pressed=true]' },
        aim: ANSWER_AIM,
      },
      { to: 'movement', tap: (page) => list(page).locator('li button').first() },
    ],
  },
  {
    name: 'report of movements',
    user: [1, '40000020'],
    steps: [
      { to: 'form', tap: button('Movimientos') },
      {
        to: 'accounts to choose from',
        before: (page) =>
          page.getByLabel('Escribe un correo electrónico').pressSequentially('contabilidad@example.com'),
        tap: (page) => page.getByRole('combobox', { name: 'Selecciona una o varias cuentas' }),
        until: { css: 'ion-modal .option' },
        aim: SHEET_AIM,
      },
    ],
  },
  {
    name: 'account area',
    user: [1, '40000002'],
    steps: [
      { to: 'account tab', tap: (page) => page.getByRole('navigation').getByRole('button', { name: 'Cuenta' }) },
      { to: 'settings', tap: button('Configuraciones') },
      { to: 'alerts', tap: button('Alertas'), until: { css: '[role=switch]' } },
    ],
  },
];
