import type { Page } from '@playwright/test';
import type { Flow } from './flow.ts';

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
        until: (page) => inbox(page).locator('li').first(),
      },
      {
        to: 'request chosen',
        tap: (page) => inbox(page).locator('li input').first(),
        until: (page) => inbox(page).getByText('Haz seleccionado'),
      },
      { to: 'confirmation', tap: (page) => inbox(page).getByRole('button', { name: 'Autorizar' }) },
    ],
  },
];
