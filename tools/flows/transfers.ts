/*
 * Describes transfers and currency exchanges as steps, put together from shared pieces. Most flows
 * end with the approval steps, in which one step opens the sheet for the password and the next
 * fills it in and looks for the receipt, so the two must stay in this order. The money exchange
 * stops once the sheet is open. The flow with frequent transfers also changes a server answer, and
 * does so before the page that needs it opens.
 */
import type { Page } from '@playwright/test';
import { WEB_PASSWORD } from '../../sandbox/rules/seed/people.ts';
import { TYPED_CODE } from '../../sandbox/rules/sign-in.ts';
import { openAddress, SHOWN_PAGE } from '../lib/slow-phone.ts';
import { ANSWER_AIM, SHEET_AIM, type Flow } from './flow.ts';

/**
 * Several pages can match SHOWN_PAGE; last() takes the one latest in the document. The exact match
 * applies to strings, while a RegExp decides for itself.
 */
export const shown = (name: string | RegExp) => (page: Page) =>
  page.locator(SHOWN_PAGE).last().getByRole('button', { name, exact: true });
/**
 * Searches only inside ion-modal, because the page behind can have a button with the same name, as
 * with "Confirmar".
 */
const inSheet = (name: string) => (page: Page) => page.locator('ion-modal').getByRole('button', { name });
/**
 * Milliseconds between two keys, so that the page handles each character separately, as with a
 * person typing.
 */
const slowly = { delay: 50 };

export const toTransfers = { to: 'transfers', tap: shown('Transferir') };
/**
 * The page and the sheet both have a "Confirmar" button, so the condition asks for the one within
 * ion-modal; the tapped button itself would fulfil a looser one.
 */
const password = {
  to: 'password',
  tap: shown('Confirmar'),
  until: { css: 'ion-modal button', text: 'Confirmar' },
  aim: SHEET_AIM,
};
export const approval = [
  password,
  {
    to: 'receipt',
    before: async (page: Page) => {
      await page.getByPlaceholder('Ingresa tu clave web').fill(WEB_PASSWORD);
      const code = page.getByPlaceholder('Ingresa tu clave Token');
      // isVisible() answers at once, without waiting. A sheet that asks only for the password
      // therefore goes on without a code.
      if (await code.isVisible()) await code.fill(TYPED_CODE);
    },
    tap: inSheet('Confirmar'),
    until: { css: 'button', text: 'Compartir constancia' },
  },
];

/** A company with a hundred frequent transfers. */
async function haveManyFrequents(page: Page): Promise<void> {
  // The route has to be in place before the request leaves, which is why this function runs before
  // the tap that opens the transfers.
  await page.route('**/third/frequent-operations', async (route) => {
    const response = await route.fetch();
    const { data, ...answer } = (await response.json()) as { readonly data: readonly { nameFrequent: string }[] };
    // Goes round the real entries until there are 100. With 3 entries, number 7 copies data[1] and
    // becomes "Proveedor 7" with id 7. With none, the index is NaN and the spread adds nothing, so
    // a row has only its id and name.
    const many = Array.from({ length: 100 }, (_none, index) => ({
      ...data[index % data.length],
      idFrequent: index,
      nameFrequent: `Proveedor ${index}`,
    }));
    // Status and headers come from the real response, and so do the other fields of the body; only
    // the list is replaced.
    await route.fulfill({ response, json: { ...answer, data: many } });
  });
}

/** Transfers to another bank, between own accounts, and from a long list of frequent ones. */
export const TRANSFER_FLOWS: readonly Flow[] = [
  {
    name: 'to another bank',
    user: [1, '40000002'],
    steps: [
      toTransfers,
      { to: 'destination', tap: shown('Nueva transferencia') },
      {
        to: 'amount',
        before: async (page) => {
          await page.getByPlaceholder('Código interbancario (CCI)').pressSequentially('00219300111122233344', slowly);
          await page.getByPlaceholder('Ingresar RUC').pressSequentially('20990000612', slowly);
          await page.getByPlaceholder('Ingresar razón social').pressSequentially('Botones', slowly);
        },
        tap: shown('Continuar'),
      },
      {
        to: 'ways',
        before: async (page) => {
          await page.getByRole('combobox', { name: 'Cuenta de cargo' }).click();
          await page.locator('ion-modal label').first().click();
          await inSheet('Aceptar')(page).click();
          // The closing sheet still lies over the page, so the amount waits until it has left the
          // DOM.
          await page.locator('ion-modal').waitFor({ state: 'detached' });
          await page.getByPlaceholder('0.00').pressSequentially('123456', slowly);
          // A fixed pause of one second after the last digit; it isn't tied to anything on the
          // page.
          await page.waitForTimeout(1000);
        },
        tap: shown('Continuar'),
      },
      { to: 'confirmation', tap: shown('Continuar') },
      ...approval,
      {
        to: 'detail of the receipt',
        tap: shown('Ver más'),
        until: { css: 'qno-constancy-detail-modal h2', text: 'Información de envío' },
      },
    ],
  },
  {
    name: 'between own accounts',
    user: [1, '40000002'],
    steps: [
      toTransfers,
      { to: 'amount', before: (page) => shown('Entre cuentas')(page).click(), tap: shown('Nueva transferencia') },
      {
        to: 'confirmation',
        before: async (page) => {
          await page.getByPlaceholder('0.00').pressSequentially('123456', slowly);
          await page.waitForTimeout(1000);
        },
        tap: shown('Continuar'),
      },
      ...approval,
    ],
  },
  {
    name: "exchange at the company's rate",
    user: [1, '40000002'],
    steps: [
      {
        to: 'amount',
        before: async (page) => {
          await page.getByRole('navigation').getByRole('button', { name: 'Operar' }).click();
          // The button to tap belongs to what "Operar" opens, so the step waits for it before the
          // tap.
          await shown('Cambio de S/ a $')(page).waitFor();
        },
        tap: shown('Cambio de S/ a $'),
        until: { css: 'qno-exchange-rate-data input' },
      },
      {
        to: 'accounts',
        before: (page) => page.getByRole('textbox', { name: 'Tienes' }).pressSequentially('123456', slowly),
        tap: shown('Continuar'),
      },
      { to: 'confirmation', tap: shown('Continuar') },
      ...approval,
    ],
  },
  {
    name: 'money exchange',
    user: [1, '40000002'],
    steps: [
      {
        to: 'new rate',
        before: async (page) => {
          await openAddress(page, '/money-exchange/quote');
          await page.getByRole('textbox', { name: 'Quiero' }).pressSequentially('123456', slowly);
          await page.getByRole('textbox', { name: 'Quiero' }).press('Enter');
          // The first quote has to be there before the currencies are swapped. The step then looks
          // for "COMPRA:", which tells the new quote from this one.
          await page.getByText('VENTA:').waitFor();
        },
        tap: shown('Intercambiar monedas'),
        until: { css: 'qno-money-exchange-data span', text: 'COMPRA:' },
        aim: ANSWER_AIM,
      },
      { to: 'accounts', tap: shown('Acepto cotización') },
      {
        to: 'confirmation',
        tap: shown('Continuar'),
        until: { css: 'qno-money-exchange-confirmation' },
      },
      password,
    ],
  },
  {
    name: 'frequent transfers',
    user: [1, '40000006'],
    steps: [
      { ...toTransfers, before: haveManyFrequents },
      {
        to: 'all 100',
        tap: (page) => page.locator('qno-transfer-home .all'),
        until: { css: 'ion-modal li' },
        aim: SHEET_AIM,
      },
      {
        to: 'amount',
        // The names made above run from 0 to 99, so only "Proveedor 12" contains this text, apart
        // from the capital letter.
        before: (page) =>
          page.getByPlaceholder('Buscar por nombre de frecuente').pressSequentially('proveedor 12', slowly),
        tap: (page) => page.locator('ion-modal .begin').first(),
      },
    ],
  },
];
