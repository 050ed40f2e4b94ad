/*
 * Describes two ways to turn a phone into a digital token, both starting at the banner on the home
 * page. The helpers are passed as functions, so each looks up its element on the page it is given.
 */
import type { Page } from '@playwright/test';
import type { Flow } from './flow.ts';

/**
 * The exact name matters here: as part of a label, "Afiliarme" would also match "Acepto
 * afiliarme".
 */
const button = (name: string) => (page: Page) => page.getByRole('button', { name, exact: true });

const banner = (page: Page) => page.locator('qno-home-news').getByRole('button', { name: 'Afíliate aquí' });

async function tickAll(page: Page): Promise<void> {
  // all() doesn't wait: it takes the boxes of the visible page at that moment, and with none there
  // it ticks nothing and raises no error.
  for (const box of await page.locator('.ion-page:not(.ion-page-hidden) qno-checkbox input').all()) await box.check();
}

/** A phone becomes a digital token, with a selfie and with a mailed code. */
export const TOKEN_FLOWS: readonly Flow[] = [
  {
    name: 'token by selfie',
    user: [1, '40000006'],
    steps: [
      { to: 'offer', tap: banner },
      { to: 'identity check', before: tickAll, tap: button('Acepto afiliarme') },
      { to: 'success', tap: button('¡Empezar!') },
      {
        to: 'first code',
        tap: button('Generar clave token'),
        until: { css: 'qno-generate-token-modal output', text: '123456' },
      },
    ],
  },
  {
    name: 'token by e-mail',
    user: [3, 'CN000001'],
    steps: [
      { to: 'warning', tap: banner },
      { to: 'offer', tap: button('Continuar'), until: { css: 'button', text: 'Afiliarme' } },
      { to: 'identity check', before: tickAll, tap: button('Afiliarme') },
      {
        to: 'success',
        before: async (page) => {
          await page.getByLabel('Ingresa tu código').pressSequentially('123456000000000000001');
          await tickAll(page);
        },
        tap: button('Confirmar'),
      },
    ],
  },
];
