import { expect, type Page } from '@playwright/test';

/** Steps for stories about the digital token. */

/** Changes the settings of the simulated phone. */
export const setPhone = (page: Page, settings: object) =>
  page.evaluate((changes) => {
    const known = JSON.parse(localStorage.getItem('quenora-sandbox') ?? '{}') as object;
    localStorage.setItem('quenora-sandbox', JSON.stringify({ ...known, ...changes }));
  }, settings);

/** The user of the phone's token, if there is one. */
export const phoneOwner = (page: Page) =>
  page.evaluate(() => {
    const { digitalToken, digitalTokenUser } = JSON.parse(localStorage.getItem('quenora-sandbox') ?? '{}') as {
      readonly digitalToken?: string;
      readonly digitalTokenUser?: string;
    };
    return digitalToken === 'registered' ? digitalTokenUser : undefined;
  });

/** Whether the app treats the phone as the user's token. */
export const isToken = (page: Page) =>
  page.evaluate(() => localStorage.getItem('quenora:has_digital_token') === 'true');

export async function acceptOffer(page: Page, action: string): Promise<void> {
  const offer = page.locator('qno-token-affiliation');
  const button = offer.getByRole('button', { name: action });
  await expect(button).toBeDisabled();
  for (const consent of ['Términos y Condiciones', '6 meses']) {
    await offer.getByRole('checkbox', { name: consent }).check();
  }
  await button.click();
  await page.waitForURL('**/token/confirmation');
}

export async function expectAffiliated(page: Page): Promise<void> {
  await page.waitForURL('**/token/congratulations');
  await expect(page.getByRole('heading', { name: 'se realizó con éxito' })).toBeVisible();
  expect(await isToken(page)).toBe(true);
}

/** Checks a dialog and taps one of its buttons, by default the first. */
export async function answerDialog(page: Page, title: string, button?: string): Promise<void> {
  const dialog = page.getByRole('alertdialog').filter({ hasText: title });
  await dialog.getByRole('button', { name: button }).first().click();
  await expect(dialog).toBeHidden();
}
