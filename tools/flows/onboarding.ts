import type { Page } from '@playwright/test';
import type { Flow } from './flow.ts';

const button = (name: string) => (page: Page) => page.getByRole('button', { name });
const banner = button('Revisa tu solicitud');

/** A new account: while the bank checks it, and when it is ready. */
export const ONBOARDING_FLOWS: readonly Flow[] = [
  { name: 'account being opened', user: [1, '43000001'], steps: [{ to: 'status', tap: banner }] },
  {
    name: 'new account',
    user: [1, '43000003'],
    steps: [
      { to: 'welcome', tap: banner },
      { to: 'token', tap: button('Afiliarme al token digital') },
    ],
  },
];
