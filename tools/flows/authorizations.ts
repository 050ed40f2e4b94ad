import type { Page } from '@playwright/test';
import { ANSWER_AIM, PAGE_AIM, type Flow } from './flow.ts';

const inbox = (page: Page) => page.locator('qno-authorization:not(.ion-page-hidden)');

/** Requests of others, from the tab to the confirmation. */
export const AUTHORIZATION_FLOWS: readonly Flow[] = [
  {
    name: 'authorizations',
    user: [1, '40000006'],
    steps: [
      {
        to: 'first requests',
        tap: (page) => page.getByRole('navigation').getByRole('button', { name: 'Autorizar' }),
        until: { css: 'qno-authorization li' },
        // The app itself waits a second before it asks.
        aim: 1000 + PAGE_AIM,
      },
      {
        to: 'request chosen',
        tap: (page) => inbox(page).locator('li input').first(),
        until: { css: 'qno-authorization *', text: 'Haz seleccionado' },
        aim: ANSWER_AIM,
      },
      { to: 'confirmation', tap: (page) => inbox(page).getByRole('button', { name: 'Autorizar' }) },
    ],
  },
];
