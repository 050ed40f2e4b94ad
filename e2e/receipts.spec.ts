import { readFile } from 'node:fs/promises';
import type { Page } from '@playwright/test';
import { TYPED_CODE } from '../sandbox/rules/sign-in.ts';
import { TestBank } from '../sandbox/test-bank.ts';
import { expect, hideHint, test } from './fixtures.ts';
import { confirm, openTransfers, pick, signAsVictor, tap, toQuenora, typeAmount } from './transfer-steps.ts';

const TRACKER = '/query/api/transfer/historical/tracker';
const receipt = (page: Page) => page.locator('qno-transfer-constancy');
const detail = (page: Page) => page.locator('qno-constancy-detail-modal');

test.beforeEach(({ page }) => hideHint(page));

/** Two quick taps on the browser's back button. */
const goBackTwice = (page: Page) =>
  page.evaluate(async () => {
    history.back();
    await new Promise((later) => setTimeout(later, 100));
    history.back();
  });

/** From a new transfer to its receipt. */
async function send(page: Page, cents: string, account: string): Promise<void> {
  await toQuenora(page, '2004001000017');
  await pick(page, page.getByRole('combobox', { name: 'Cuenta de cargo' }), account);
  await typeAmount(page, cents);
  await tap(page, 'Continuar');
  await page.waitForURL('**/transfer/qno/confirmation-tin');
  await confirm(page, TYPED_CODE);
  await page.waitForURL('**/main/operation/transfer-constancy-tin/third');
}

test('a transfer waits for the second signer, and its receipt shows the signature', async ({
  app,
  baseURL,
  page,
  world,
}) => {
  await app.signIn('40000001');
  await tap(page, 'Omitir');
  await openTransfers(page);
  await tap(page, 'Nueva transferencia');
  await send(page, '1260000', 'Planilla');
  await expect(receipt(page)).toContainText('Transferencia por aprobar');
  await expect(receipt(page)).toContainText('S/ 12,600.00');
  await app.expectAccessible();

  await signAsVictor(page, new TestBank(baseURL ?? '', world));
  await tap(page, 'Ver más');
  await expect(detail(page)).toContainText('Procesada');
  await expect(detail(page).getByRole('listitem').last()).toContainText(/Víctor Manuel Quiñones Arce\s*\d\d\/\d\d/);
  await tap(page, 'Cerrar');
  await expect(receipt(page)).toContainText('Transferencia exitosa');
});

test('each receipt has its own number, amount and state, and there is no way back to "Confirmar"', async ({
  app,
  bank,
  page,
}) => {
  // One answer of the bank alone takes 15 s.
  test.slow();
  await app.signIn('40000002');
  await page.evaluate(() => {
    const { ejecutEventAppRoute } = globalThis as unknown as { ejecutEventAppRoute(path: string): void };
    ejecutEventAppRoute('/main/operation/list');
  });
  await expect(page.locator('qno-operation-list li')).toHaveCount(3);
  await tap(page, 'Transferencias');
  // The campaign's link has opened the menu, not the transfers: the way back is the menu.
  await tap(page, 'Volver');
  await tap(page, 'Transferencias');
  await expect(page).toHaveURL(/transfer.home/);
  await goBackTwice(page);
  await tap(page, 'Transferencias');
  await tap(page, 'Nueva transferencia');
  await bank.nextCall(TRACKER, { delay: 15_000 });
  await send(page, '10000', '3005500018');
  const first = await receipt(page)
    .getByText(/^\d{10}$/)
    .textContent();
  // The menu is still below the receipt.
  await page.goBack();
  await expect(receipt(page)).toBeVisible();
  await tap(page, 'Nueva transferencia');

  await bank.order({ nextOutcome: 'REJECTED' });
  await send(page, '20000', '3005500018');
  await expect(receipt(page)).toContainText('Transferencia rechazada');
  await expect(receipt(page)).toContainText('S/ 200.00');
  await expect(receipt(page)).not.toContainText(first ?? '-');

  await page.goBack();
  await expect(page).toHaveURL(/transfer-constancy-tin/);
  await expect(receipt(page)).toBeVisible();

  await bank.nextCall('/query/api/constancy/share/base64', { refuse: 'Constancy.down' });
  await tap(page, 'Compartir constancia');
  await tap(page, 'Entendido');
  const download = page.waitForEvent('download');
  await tap(page, 'Compartir constancia');
  const file = await download;
  const number = await receipt(page)
    .getByText(/^\d{10}$/)
    .textContent();
  expect(file.suggestedFilename()).toBe(`${number}.jpeg`);
  // The first bytes of a JPEG file.
  expect([...(await readFile(await file.path())).subarray(0, 3)]).toEqual([0xff, 0xd8, 0xff]);
});
