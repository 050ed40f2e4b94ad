/*
 * Looks for transfers in the history by month and by filters, and has the result sent by e-mail.
 * The rows on the page show what the user finds, while the requests that reached the bank show
 * whether list and e-mail used the same filters. The steps build on one another, as each filter
 * set or removed changes the list for the next check.
 */
import { expect, hideHint, test } from './fixtures.ts';
import { tap } from './gestures.ts';

const HISTORY = '/query/api/transfer/historical/inquiry';
const REPORT = '/query/api/transfer/report';

test('a transfer is found by month, account, state and days, and the e-mail has the same filters', async ({
  app,
  bank,
  page,
}) => {
  const rows = page.locator('qno-operation-rows li');
  const months = page.getByRole('group', { name: 'Mes' }).getByRole('button');
  await hideHint(page);
  await app.signIn('40000001');
  await tap(page, 'Omitir');
  await tap(page, 'Transferir');
  await tap(page, 'Ver historial');
  await expect(rows.first()).toContainText('S/ 1,850.00');
  await app.expectAccessible();

  // The months depend on the day of the test, so their labels are read from the page.
  const [thisMonth = '', lastMonth = '', monthBefore = ''] = await months.allInnerTexts();
  // The first three letters of the label are enough to recognise the month in a row.
  const ofLastMonth = lastMonth.slice(0, 3);
  // The answer for the first month comes late. The month that is chosen next must be shown.
  await bank.nextCall(HISTORY, { delay: 1500 });
  await tap(page, monthBefore);
  await tap(page, lastMonth);
  await expect(rows.first()).toContainText(ofLastMonth);
  await rows.first().getByRole('button').click();
  await expect(page.getByText('Información de envío')).toBeVisible();
  await app.expectAccessible();
  await page.locator('ion-modal').getByRole('button', { name: 'Volver' }).click();
  await expect(rows.first()).toContainText(ofLastMonth);

  await tap(page, 'Filtrar');
  await app.expectAccessible();
  await tap(page, 'No Autorizadas');
  await page.getByRole('combobox', { name: 'Selecciona el estado' }).click();
  // Screen readers read only the topmost sheet.
  await expect(page.getByRole('dialog')).toHaveCount(1);
  await page.getByText('Bloqueada').click();
  await tap(page, 'Aceptar');
  await tap(page, 'Aplicar');
  // The filter begins with this month, which may be a day old. Without its days, it covers the last month.
  await tap(page, /^Quitar \d/);
  await expect(rows).toHaveCount(1);
  await expect(page.locator('[aria-live]', { hasText: '1 resultado' })).toBeAttached();
  await expect(rows).toContainText('S/ 10,500.00');

  await tap(page, 'Compartir');
  await expect(page.getByText('No Autorizadas | Bloqueada')).toBeVisible();
  await app.expectAccessible();
  await tap(page, 'Excel');
  await page.getByLabel('Ingresa correo electrónico').fill('contabilidad@quillavanta.pe');
  await tap(page, 'Enviar');
  await expect(page.getByText('Envío de historial de transferencias exitoso.')).toBeVisible();
  const [mailed] = await bank.received(REPORT);
  // Takes the newest request for the list: of requests a, b and c, slice keeps b and c, and the
  // pattern skips b. It belongs to the rows on the screen, so the e-mail must repeat its filters.
  const [, listed] = (await bank.received(HISTORY)).slice(-2);
  const { startDate, endDate, searchType, status } = listed?.body as Record<string, unknown>;
  expect(mailed?.body).toMatchObject({ startDate, endDate, searchType, status, reportType: 2 });

  await tap(page, 'Quitar Bloqueada');
  // Each filter removed widens the list: one blocked transfer, then five that were not authorised,
  // then those of this month.
  await expect(rows).toHaveCount(5);
  await tap(page, 'Quitar No autorizadas');
  await expect(rows.first()).toContainText('S/ 1,850.00');
  await expect(page.getByRole('button', { name: thisMonth })).toHaveAttribute('aria-pressed', 'true');

  // Users who look for a transfer must not read that there is none.
  await bank.nextCall(HISTORY, { refuse: 'History.down', status: 503 });
  await tap(page, lastMonth);
  await tap(page, 'Entendido');
  await expect(page.getByText('¡Ups! Hubo un error al cargar tu historial.')).toBeVisible();
  // The refusal counted for one call, so a second tap on the same month must load it.
  await tap(page, lastMonth);
  await expect(rows.first()).toContainText(ofLastMonth);
});
