import type { Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';

const KEY = '/authentication/api/validation-key/get';
const TRANSFER = '/transfer/api/authorization/transfer';
/** For so long a button ignores the next tap. */
const TAP_LOCK = 1000;
const SLOW = 1300;

const SHEETS = [
  { name: 'Own accounts', path: `${TRANSFER}/own/save`, code: false },
  { name: 'Own accounts, simple', path: `${TRANSFER}/own/save`, code: false },
  { name: 'Third party', path: `${TRANSFER}/third/save`, code: true },
  { name: 'Other bank, CCE', path: `${TRANSFER}/cce/new/save`, code: true },
  { name: 'Other bank, BCR', path: `${TRANSFER}/bcr/save`, code: true },
  { name: 'Abroad', path: `${TRANSFER}/abroad/save`, code: true },
  { name: 'Services', path: '/payment-bill/api/authorization/payment-bill/save', code: true },
  { name: 'Taxes', path: '/external-payment/api/sunat/authorization/save', code: true },
  { name: 'Exchange', path: `${TRANSFER}/money-exchange/save`, code: false },
] as const;

function sheetOn(page: Page) {
  const sheet = page.locator('ion-modal.custom-modal');
  const confirm = sheet.getByRole('button', { name: 'Confirmar' });
  return {
    sheet,
    confirm,
    /** What the page that opened the sheet gets. */
    outcome: page.locator('qno-confirm-sheets-section output'),
    async open(name: string): Promise<void> {
      await page.getByRole('button', { name, exact: true }).tap();
      await expect(confirm).toBeVisible();
    },
    async fill(code: boolean, password = 'Empresa1*'): Promise<void> {
      await sheet.getByPlaceholder('Ingresa tu clave web').fill(password);
      if (code) await sheet.getByPlaceholder('Ingresa tu clave Token').fill('123456');
    },
    /** Taps on and on until the sheet is gone, past any overlay. */
    hammer: () =>
      page.evaluate(() => {
        setInterval(() => document.querySelector<HTMLElement>('ion-modal.custom-modal qno-button button')?.click(), 50);
      }),
  };
}

test.beforeEach(({ app }) => app.openApp('/kit'));

for (const { name, path, code } of SHEETS) {
  test(`${name}: one payment, however slow the bank and hasty the finger`, async ({ app, bank, page }) => {
    const { sheet, outcome, open, fill, hammer } = sheetOn(page);
    await app.enterAs('40000001');
    await bank.nextCall(KEY, { delay: SLOW });
    await bank.nextCall(path, { delay: SLOW });
    await open(name);
    await fill(code);
    await hammer();
    await expect(outcome).toHaveText(/^{"(status|success)":true}$/);
    await expect(sheet).toBeHidden();
    expect(await bank.received(path)).toHaveLength(1);
  });

  test(`${name}: no payment by a closed sheet, none twice unasked after a lost answer`, async ({ app, bank, page }) => {
    const { sheet, confirm, outcome, open, fill } = sheetOn(page);
    await app.enterAs('40000001');
    await bank.nextCall(KEY, { delay: SLOW });
    await open(name);
    await fill(code);
    await sheet.evaluate((modal: HTMLElement & { dismiss(): Promise<boolean> }) => {
      modal.querySelector<HTMLElement>('qno-button button')?.click();
      return modal.dismiss();
    });
    await expect(outcome).toHaveText('"closed"');
    await expect(page.locator('ion-loading')).toHaveCount(0);
    expect(await bank.received(path)).toHaveLength(0);

    await open(name);
    await fill(code, 'Empresa2*');
    await confirm.tap();
    await expect(sheet.getByText('Contraseña inválida')).toBeVisible();
    await bank.nextCall(path, { lose: true });
    await fill(code);
    await page.waitForTimeout(TAP_LOCK);
    await confirm.tap();
    await expect(outcome).toHaveText(/"error"/);
    if (name === 'Abroad') await page.getByRole('button', { name: 'Entendido' }).tap();

    await open(name);
    await fill(code);
    await confirm.tap();
    await expect(page.getByText('posiblemente ya ha sido realizada')).toBeVisible();
    await page.getByRole('button', { name: 'Cancelar' }).tap();
    await expect(confirm).toBeEnabled();
    expect(await bank.received(path)).toHaveLength(2);
  });
}

test('whoever has to type a code can read where it comes from and go on', async ({ app, page }) => {
  const { confirm, open, fill } = sheetOn(page);
  await app.enterAs('40000001');
  await open('Third party');
  await fill(true);
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Más información sobre el Token' }).tap();
  await expect(page.getByRole('heading', { name: '¿Cómo generar mi clave?' })).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Cerrar' }).tap();
  await expect(confirm).toBeEnabled();
});

test('a phone that is the digital token makes the code by itself, or tells that it cannot', async ({
  app,
  bank,
  page,
}) => {
  const { sheet, confirm, outcome, open, fill } = sheetOn(page);
  const phoneIsToken = (digitalToken: 'none' | 'registered') =>
    page.evaluate((setting) => localStorage.setItem('quenora-sandbox', setting), JSON.stringify({ digitalToken }));
  const { path } = SHEETS[2];
  await app.enterAs('40000002');
  await page.evaluate(() => localStorage.setItem('quenora:has_digital_token', 'true'));
  await phoneIsToken('none');
  await open('Third party');
  await expect(sheet.getByText('validada de forma automática con tu Token digital.')).toBeVisible();
  await expect(sheet.getByPlaceholder('Ingresa tu clave Token')).toHaveCount(0);
  await fill(false);
  await confirm.tap();
  await page.getByRole('button', { name: 'Entendido' }).tap();
  expect(await bank.received(path)).toHaveLength(0);

  await phoneIsToken('registered');
  await page.waitForTimeout(TAP_LOCK);
  await confirm.tap();
  await expect(outcome).toHaveText('{"status":true}');
  expect((await bank.received(path))[0]?.body).toMatchObject({ credentials: { token: '123456' }, tokenType: 'D' });
});
