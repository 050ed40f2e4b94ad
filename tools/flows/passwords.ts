import type { Page } from '@playwright/test';
import { SHOWN_PAGE } from '../lib/slow-phone.ts';
import type { Flow } from './flow.ts';

const shown = (name: string) => (page: Page) => page.locator(SHOWN_PAGE).last().getByRole('button', { name });

async function typeNewPassword(page: Page): Promise<void> {
  for (const field of ['Crea tu nueva contraseña', 'Confirma tu nueva contraseña']) {
    await page.getByLabel(field).pressSequentially('Clave-951', { delay: 50 });
  }
}

/** A first password with a code from an e-mail, a change with a token, a forgotten password, and a card that is replaced. */
export const PASSWORD_FLOWS: readonly Flow[] = [
  {
    name: 'first password',
    user: [1, '41000002'],
    from: 'sign-in',
    steps: [
      { to: 'form', tap: shown('Ingresar') },
      {
        to: 'code',
        before: async (page) => {
          await typeNewPassword(page);
          await page.getByRole('checkbox').first().check();
        },
        tap: shown('Continuar'),
      },
      {
        to: 'success',
        before: (page) => page.getByLabel('Ingresa tu código').pressSequentially('123456', { delay: 50 }),
        tap: shown('Continuar'),
      },
    ],
  },
  {
    name: 'new password',
    user: [1, '41000004'],
    from: 'sign-in',
    steps: [
      { to: 'form', tap: shown('Ingresar') },
      {
        to: 'success',
        before: async (page) => {
          await typeNewPassword(page);
          await page.getByLabel('Ingresa tu clave Token').pressSequentially('123456', { delay: 50 });
        },
        tap: shown('Continuar'),
      },
    ],
  },
  {
    name: 'forgotten password',
    user: [1, '42000002'],
    from: 'sign-in',
    steps: [
      { to: 'document', tap: shown('Recuperar contraseña') },
      { to: 'address', tap: shown('Continuar') },
      {
        to: 'success',
        before: async (page) => {
          await page.locator(SHOWN_PAGE).last().getByRole('combobox').click();
          await page.locator('ion-modal').getByRole('radio').first().check();
          await page.locator('ion-modal').getByRole('button', { name: 'Aceptar' }).click();
        },
        tap: shown('Continuar'),
      },
    ],
  },
  {
    name: 'card to document',
    user: [99, '8000000000000002'],
    from: 'sign-in',
    steps: [
      { to: 'form', tap: shown('Ingresar') },
      {
        to: 'confirmation',
        before: async (page) => {
          await typeNewPassword(page);
          await shown('Continuar')(page).click();
          await page.getByRole('checkbox').first().check();
          await page.getByLabel('Ingresa tu clave Token').pressSequentially('123456', { delay: 50 });
        },
        tap: shown('Continuar'),
      },
      { to: 'success', tap: shown('Confirmar') },
    ],
  },
];
