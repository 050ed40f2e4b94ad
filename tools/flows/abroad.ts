import type { Page } from '@playwright/test';
import { SHEET_AIM, type Flow } from './flow.ts';
import { approval, shown, toTransfers } from './transfers.ts';

const pageOf = (name: string) => (page: Page) =>
  page.locator(`qno-transfer-abroad-${name}:not(.ion-page-hidden, .ion-page-invisible)`);
const hub = pageOf('form-home');
const form = (name: string) => (page: Page) => hub(page).getByRole('button', { name });

async function chooseLast(page: Page, select: string, option: string): Promise<void> {
  await page.getByRole('combobox', { name: select }).click();
  await page.locator('ion-modal').getByText(option).click();
  await page.locator('ion-modal').getByRole('button', { name: 'Aceptar' }).click();
  await page.locator('ion-modal').waitFor({ state: 'detached' });
}

async function fillAmount(page: Page): Promise<void> {
  await chooseLast(page, 'Selecciona la Moneda', 'Euros');
  await chooseLast(page, 'Selecciona el motivo', 'Importación de bienes');
  await page.getByPlaceholder('Monto').pressSequentially('123456', { delay: 50 });
}

/** A company with two hundred transfers in a month. They repeat older ones: a month that has just begun has none. */
async function haveLongHistory(page: Page): Promise<void> {
  await page.route('**/foreign-transfer/historical/inquiry', async (route) => {
    const asked = route.request().postDataJSON() as object;
    const response = await route.fetch({ postData: { ...asked, startDate: '2000-01-01' } });
    const { data, ...answer } = (await response.json()) as { readonly data: readonly object[] };
    const many = Array.from({ length: 200 }, (_none, index) => data[index % data.length]);
    await route.fulfill({ response, json: { ...answer, data: many } });
  });
}

const toAbroad = (page: Page) => shown('Al exterior')(page).click();

/** A frequent transfer abroad with a look into its forms, and a long history. */
export const ABROAD_FLOWS: readonly Flow[] = [
  {
    name: 'abroad',
    user: [1, '40000002'],
    steps: [
      toTransfers,
      { to: 'forms', before: toAbroad, tap: (page) => page.locator('button.begin').first() },
      { to: 'beneficiary', tap: form('Datos del beneficiario') },
      {
        to: 'all countries',
        tap: (page) => page.getByRole('combobox', { name: 'Selecciona el país' }),
        until: { css: 'ion-modal .option' },
        aim: SHEET_AIM,
      },
      {
        to: 'forms again',
        before: async (page) => {
          await page.keyboard.press('Escape');
          await page.locator('ion-modal').waitFor({ state: 'detached' });
        },
        tap: shown('Continuar'),
      },
      { to: 'amount', tap: shown('Continuar') },
      { to: 'confirmation', before: fillAmount, tap: shown('Continuar') },
      ...approval.map((step, at) =>
        at ? step : { ...step, before: (page: Page) => page.getByRole('checkbox').first().check() },
      ),
    ],
  },
  {
    name: 'history abroad',
    user: [1, '40000006'],
    steps: [
      toTransfers,
      {
        to: '200 rows',
        before: async (page) => {
          await toAbroad(page);
          await haveLongHistory(page);
        },
        tap: (page) => page.getByRole('button', { name: 'Ver historial' }),
        until: { css: 'qno-transfer-abroad-history li:nth-child(200)' },
      },
    ],
  },
];
