import { expect, test } from './fixtures.ts';

test('four keys of the bank’s keypad make a password', async ({ app, page }) => {
  await app.openApp('/kit?section=input-keyboard');
  const field = page.getByRole('button', { name: 'Contraseña', exact: true });
  const typed = (keys: number) => page.getByRole('button', { name: `Contraseña, teclas pulsadas: ${keys}` });
  const sheet = page.locator('qno-keyboard-modal');
  const press = async (...names: string[]) => {
    for (const name of names) await sheet.getByRole('button', { name, exact: true }).click();
  };
  const sent = page.locator('#input-keyboard output');

  await field.click();
  await press('4', 'Tecla 3', 'Borrar', '9');
  await page.keyboard.press('Escape');
  await expect(typed(2)).toHaveAccessibleDescription('La contraseña debe tener 4 caracteres');

  // The fourth key closes the sheet. More keys add nothing.
  await typed(2).press('Enter');
  await press('0', '3');
  await expect(sheet).toBeHidden();
  await expect(typed(4)).toHaveAccessibleDescription('');
  await expect(sent).toHaveText('40 46 41 49');
  await typed(4).click();
  await press('5');
  await expect(sheet).toBeHidden();
  await expect(sent).toHaveText('40 46 41 49');

  // Another layout empties the field, and the sheet stays open.
  await typed(4).click();
  await press('Cambiar teclado');
  await expect(sheet.getByRole('button').first()).toHaveText('9');
  await press('4');
  await expect(sent).toHaveText('99');
});

test('without a layout the keypad accepts no password, but can load another one', async ({ app, page }) => {
  await app.openApp('/kit?section=input-keyboard');
  await page.getByRole('button', { name: 'Sin teclado del banco' }).click();
  // The keys need this height on any phone.
  const dialog = page.getByRole('dialog', { name: 'Teclado' });
  await expect
    .poll(() => dialog.evaluate((box) => Math.round(innerHeight - box.getBoundingClientRect().top)))
    .toBe(271);
  const sheet = page.locator('qno-keyboard-modal');
  await sheet.getByRole('button', { name: '-' }).first().click();
  await expect(sheet.getByRole('button', { name: '-' })).toHaveCount(10);
  await sheet.getByRole('button', { name: 'Cambiar teclado' }).click();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'Sin teclado del banco', exact: true })).toBeVisible();
});
