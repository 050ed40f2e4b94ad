/*
 * Walks through a tax payment in the browser as a list of steps, each with a button to tap and,
 * where needed, an action before it and the content to look for after it.
 */
import type { Page } from '@playwright/test';
import { ANSWER_AIM, type Flow } from './flow.ts';

/**
 * The name matches any part of a label, so first() settles for one button where several fit.
 */
const button = (name: string) => (page: Page) => page.getByRole('button', { name }).first();
/**
 * Ionic leaves earlier pages in the DOM as hidden, so :not() keeps the search on the current one.
 */
const data = (page: Page) => page.locator('qno-sunat-payment-data:not(.ion-page-hidden)');

/** A tax payment up to its confirmation, and the history. */
export const TAX_FLOWS: readonly Flow[] = [
  {
    name: 'taxes',
    user: [1, '40000002'],
    steps: [
      { to: 'payments', tap: button('Pagar') },
      {
        to: 'number of the tax',
        before: (page) => button('Sunat NPS')(page).click(),
        tap: button('Nuevo pago'),
        until: { css: 'qno-sunat-payment-data input' },
      },
      {
        to: 'amount',
        before: (page) => data(page).locator('input').first().pressSequentially('123450'),
        tap: button('Buscar'),
        until: { css: 'qno-sunat-payment-data *', text: 'S/ 1,234.50' },
        aim: ANSWER_AIM,
      },
    ],
  },
];
