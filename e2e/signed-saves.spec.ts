/*
 * Sends payments from the kit page and reads the bank's answer in its output element, once for an
 * untouched payment and once for one altered in transit.
 */
import { expect, test } from './fixtures.ts';

test.beforeEach(({ app }) => app.openApp('/kit?section=confirm-sheets'));

test('the bank accepts a signed credit payment', async ({ app, page }) => {
  await app.enterAs('40000002');
  await page.getByRole('button', { name: 'Credit' }).tap();
  await expect(page.locator('output')).toContainText('"operationNumber"');
});

test('the bank refuses a payment that was changed on the way', async ({ app, page }) => {
  const path = '**/transfer/api/authorization/transfer/third/save';
  await page.route(path, async (route) => {
    const payment = route.request().postDataJSON();
    // The app has already signed the payment here, so the new account no longer fits the signature
    // and the bank answers with a mismatch.
    payment.destination.accountNumber = '2003005500018';
    await route.continue({ postData: payment });
  });
  await app.enterAs('40000001');
  await page.getByRole('button', { name: 'Third party' }).tap();
  await page.getByPlaceholder('Ingresa tu clave web').fill('Empresa1*');
  await page.getByPlaceholder('Ingresa tu clave Token').fill('123456');
  // Listens before the tap, so that a quick answer is not missed.
  const answer = page.waitForResponse(path);
  await page.getByRole('button', { name: 'Confirmar' }).tap();
  expect(await (await answer).json()).toMatchObject({ errorCode: 'DigitalEvidence.mismatch' });
  await expect(page.locator('output')).toContainText('"error"');
});
