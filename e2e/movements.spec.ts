/*
 * Follows an account's movements from its page to the monthly list, the filters, the details and
 * the report by mail, and compares the screen with the requests that the bank recorded. Expected
 * months and days are computed from today, so the stories don't depend on when they run.
 * `openPayroll` is the common start and waits for the first movements, which keeps that request
 * from using up a fault meant for a later one. Stories about late answers wait until the bank has
 * the slow request before the user moves on.
 */
import type { Page } from '@playwright/test';
import { WEB_PASSWORD } from '../sandbox/rules/seed/people.ts';
import { TestBank } from '../sandbox/test-bank.ts';
import type { App } from './fixtures.ts';
import { expect, test } from './fixtures.ts';
import { hold, tap } from './gestures.ts';

const MOVEMENTS = '/product/api/product/P1234567/movement';
const REPORT = '/product/api/product/movement/report';

const recent = (page: Page) => page.locator('qno-product-detail-list li');
const list = (page: Page) => page.locator('qno-movement-list');
const chosen = (page: Page) => page.locator('qno-chips [aria-pressed=true]');

/** First day of a month, some months ago. */
function monthsAgo(months: number): Date {
  const now = new Date();
  // The first day exists in every month, while a date such as the 31st would spill into the next
  // one. A negative month counts back into the last year: seven months before February gives index
  // -6, which is July.
  return new Date(now.getFullYear(), now.getMonth() - months, 1);
}
/**
 * The anchors demand the whole name and the flag ignores capitals, so "Marzo" matches but a longer
 * label that contains it does not.
 */
const nameOf = (month: Date) => new RegExp(`^${month.toLocaleString('es', { month: 'long' })}$`, 'i');
/**
 * Built from the local parts of the date, because `toISOString` converts to UTC and could give a
 * neighbouring day. Month 3 and day 5 become "03-05".
 */
const dayText = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((part) => String(part).padStart(2, '0')).join('-');

async function openPayroll(app: App, page: Page): Promise<void> {
  await app.signIn('40000001');
  await tap(page, 'Omitir');
  await tap(page, /Planilla/);
  await expect(recent(page)).toHaveCount(10);
}

test.beforeEach(({ page }) =>
  page.addInitScript(() => {
    // Otherwise a hint about the new tab would cover the home.
    localStorage.setItem('quenora:validatePopover', 'true');
    // The replacement stores the shared text where the test can read it, and opens no share dialog
    // of the system. It has to be in place before the app runs.
    Object.assign(navigator, {
      share: async ({ text }: { text: string }) => void localStorage.setItem('shared', text),
    });
  }),
);

test('an owner shares the account number, opens a payment from two months ago, and comes back to that month', async ({
  app,
  bank,
  page,
}) => {
  await openPayroll(app, page);
  await app.expectAccessible();
  await tap(page, /N° de Cuenta/);
  // Sharing finishes some time after the tap, so the storage is asked repeatedly until the text is
  // there.
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('shared')))
    .toBe(
      'Mi número de Cuenta Corriente en Quenora es: 200-3001234567. \n' +
        'Mi número de Cuenta Interbancaria (CCI) en Quenora es: 09920000300123456773',
    );

  await tap(page, 'Ver todos');
  await expect(chosen(page)).toHaveText(nameOf(monthsAgo(0)));
  await app.expectAccessible();
  await tap(page, nameOf(monthsAgo(2)));
  await tap(page, /Cheque Pagado/);
  await expect(page.getByText('Cheque de la Hilandería')).toBeVisible();
  await expect(page.getByText('300412', { exact: true })).toBeVisible();
  await app.expectAccessible();
  await tap(page, 'Volver');
  // Coming back from a detail must restore the month that the user had chosen; the list would
  // otherwise begin with the current one, as it did above.
  await expect(chosen(page)).toHaveText(nameOf(monthsAgo(2)));
  await expect(list(page).getByText('Cheque Pagado')).toBeVisible();

  await tap(page, nameOf(monthsAgo(7)));
  await expect(page.getByText('No se tiene movimientos realizados')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Compartir' })).toBeDisabled();
  await tap(page, 'Volver');
  await expect(page.getByText('Saldo Disponible')).toBeVisible();
  // Returning to the account's page asks for its recent movements again, so the request for the
  // empty month is the second from the end.
  const last = (await bank.received(MOVEMENTS)).at(-2)?.body;
  const month = monthsAgo(7);
  const startDate = dayText(month);
  // Day 0 of the following month is the last day of this one, whether it has 28, 29, 30 or 31
  // days.
  const endDate = dayText(new Date(month.getFullYear(), month.getMonth() + 1, 0));
  expect(last).toMatchObject({ startDate, endDate, ignoreDate: false, operationDate: true, pagination: null });
});

test('the user removes the filters of movements one by one, and gets them as an Excel file', async ({
  app,
  bank,
  page,
}) => {
  await openPayroll(app, page);
  await tap(page, 'Ver todos');
  await tap(page, 'Filtrar');
  // There is nothing to apply until a choice differs from the defaults. "Limpiar" brings the
  // default back, which is the date of operation.
  await expect(page.getByRole('button', { name: 'Aplicar' })).toBeDisabled();
  await page.getByRole('radio', { name: /Fecha de proceso/ }).click();
  await tap(page, 'Limpiar');
  await expect(page.getByRole('radio', { name: /Fecha de operación/ })).toBeChecked();
  await page.getByRole('radio', { name: /Fecha de proceso/ }).click();
  await app.expectAccessible();
  await tap(page, 'Aplicar');
  // One button removes the period and one removes the kind of date.
  await expect(list(page).getByRole('button', { name: /^Quitar/ })).toHaveCount(2);
  const today = dayText(new Date());
  const startDate = dayText(monthsAgo(0));
  // Reads the latest request anew at each call, so `expect.poll` can repeat it until the filtered
  // one has arrived.
  const asked = async () => (await bank.received(MOVEMENTS)).at(-1)?.body;
  await expect.poll(asked).toMatchObject({ startDate, endDate: today, operationDate: false });

  // After a look at a movement, the same filters are back.
  await list(page).locator('li').first().click();
  await page.locator('qno-movement-detail').getByRole('button', { name: 'Volver' }).click();
  await expect(list(page).getByRole('button', { name: 'Quitar Fecha de proceso' })).toBeVisible();

  await tap(page, 'Compartir');
  // A ratio of 1 demands that the whole button is visible, not just an edge of it.
  await expect(page.getByRole('button', { name: 'Enviar' })).toBeInViewport({ ratio: 1 });
  await tap(page, /^Excel$/);
  await page.getByLabel('Ingresa correo electrónico').fill('contabilidad@example.com');
  // Turns the order of the request, year-month-day, into the day/month/year that the sheet shows.
  const day = (text: string) => text.split('-').reverse().join('/');
  await expect(page.getByText(`Del ${day(startDate)} al ${day(today)}`)).toBeVisible();
  await app.expectAccessible();
  await tap(page, 'Enviar');
  await expect(page.getByText('Envío de movimientos exitoso.')).toBeVisible();
  // `toEqual` compares the whole body, so an additional field with a value would fail too. The
  // period must be the filtered one.
  expect((await bank.received(REPORT))[0]?.body).toEqual({
    accountIds: ['P1234567'],
    startDate,
    endDate: today,
    type: 2,
    headers: [],
    sendMail: 1,
    email: 'contabilidad@example.com',
  });

  // The label of the period begins with a digit, which tells it apart from "Quitar Fecha de
  // proceso". Once both are gone, the months are back with the current one chosen.
  await tap(page, /^Quitar \d/);
  await expect.poll(asked).toMatchObject({ startDate, operationDate: false });
  await tap(page, /Quitar Fecha de proceso/);
  await expect(chosen(page)).toHaveText(nameOf(monthsAgo(0)));
});

test('late answers for another month or another account are not shown', async ({ app, bank, page }) => {
  await openPayroll(app, page);
  await tap(page, 'Ver todos');
  // The first answer has to be in, otherwise the fault below could hit the opening request instead
  // of the one for the chosen month.
  await expect(list(page).locator('li')).not.toHaveCount(0);

  // The answer for a month comes late, then a late error. By then the user has chosen another month.
  for (const fault of [{ delay: 1500 }, { delay: 1500, refuse: 'ServerError' }]) {
    await bank.nextCall(MOVEMENTS, fault);
    await tap(page, nameOf(monthsAgo(2)));
    await expect
      .poll(async () => (await bank.received(MOVEMENTS)).at(-1)?.body)
      .toMatchObject({
        startDate: dayText(monthsAgo(2)),
      });
    await tap(page, nameOf(monthsAgo(1)));
    await expect(list(page).getByText('Comisión Exonerada')).toBeVisible();
    // The wait is real and longer than the delay of 1500 ms, so the late answer or error has come
    // by the second look. Neither may replace the list or open a dialog.
    await page.waitForTimeout(1800);
    await expect(list(page).getByText('Comisión Exonerada')).toBeVisible();
    await expect(page.getByRole('alertdialog')).toBeHidden();
  }

  // The answer for the first account comes while the second one is on screen.
  await bank.nextCall('/product/api/product/P1234567', { delay: 1500 });
  // The code of the filter comes even later. Neither its overlay nor the sheet may cover the other page.
  const arrive = await hold(page, '**/*.js');
  await tap(page, 'Filtrar');
  await app.emit('back-button');
  await page.locator('qno-product-detail').getByRole('button', { name: 'Volver' }).click();
  await page.locator('qno-home').getByRole('button', { name: 'Cuenta Ahorros' }).first().click();
  await expect(page.getByRole('heading', { name: 'Cuenta de Ahorros' })).toBeVisible();
  arrive();
  await page.waitForTimeout(1800);
  await page.getByRole('button', { name: 'Ver todos' }).click();
  await page.waitForURL('**/movement-list');
  // The month that was chosen for the first account is forgotten.
  await expect(chosen(page)).toHaveText(nameOf(monthsAgo(0)));
  // The account's own page and the full list each ask once.
  await expect.poll(async () => (await bank.received('/product/api/product/P1234574/movement')).length).toBe(2);
  // The late answer for P1234567 must not have overwritten the stored account, or later pages
  // would work with the wrong one.
  expect(await page.evaluate(() => sessionStorage.getItem('quenora:product_detail'))).toContain('P1234574');
});

test('an owner sees a customer’s payment at once', async ({ app, baseURL, page, world }) => {
  await openPayroll(app, page);
  // A second client of the same bank acts as the customer. It shares `world` with the page, so its
  // transfer lands in the account that the owner has open.
  const customer = new TestBank(baseURL ?? '', world);
  await customer.signIn('40000002');
  const { data } = await customer.save('/transfer/api/authorization/transfer/third/save', {
    chargeProduct: { idProduct: 'P5500018' },
    destination: { accountNumber: '2003001234567', accountType: 'CURRENT', currency: 'PEN' },
    transaction: { executionType: 'AUTOMATIC', amount: '250.00', currency: 'PEN' },
    details: { description: 'Factura F001-2231' },
    credentials: { password: WEB_PASSWORD, token: '123456', keyboard: null },
  });

  // Going home and opening the account again is enough to see the payment; no reload or new
  // sign-in takes place.
  await tap(page, 'Volver');
  await tap(page, /Planilla/);
  await expect(recent(page).first()).toContainText(`Nº Sol: ${data.requestNumber}`);
  await expect(recent(page).first()).toContainText('S/ 250.00');
  await expect(page.getByRole('article').getByText('S/ 125,680.55')).toBeVisible();
});

test('a movement without its currency still shows how much moved', async ({ app, bank, page }) => {
  // Has to be set before `openPayroll`, whose last step already asks for the movements.
  await bank.nextCall(MOVEMENTS, { without: 'movements.currency' });
  await openPayroll(app, page);
  // The pattern wants a minus and the bare number, with no currency sign before it. The text is
  // read before the click, because the detail then replaces the list and must show the same
  // amount.
  const amount = recent(page)
    .first()
    .getByText(/^-[\d,]+\.\d\d$/);
  const text = await amount.innerText();
  await amount.click();
  await expect(page.locator('qno-movement-detail').getByText(text)).toBeVisible();
});
