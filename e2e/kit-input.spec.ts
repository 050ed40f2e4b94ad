import { expect, test } from './fixtures.ts';
import { holdWord } from './gestures.ts';
import { paste } from './paste.ts';

test('an amount is typed from the cents on, and every digit can be changed', async ({ app, page }) => {
  await app.openApp('/kit?section=input-amount');
  const amount = page.getByLabel('Monto del crédito');
  await amount.click();
  for (const [keys, shown] of [
    ['.', ''],
    ['0', '0.00'],
    ['1 2 3 4 5 6 7', '12,345.67'],
    ['a', '12,345.67'],
    ['Backspace', '1,234.56'],
    // Only the digit beside the cursor changes, also next to a comma.
    ['Home ArrowRight ArrowRight ArrowRight Backspace', '134.56'],
    ['9', '1,934.56'],
    ['Backspace Backspace', '34.56'],
    // Once an amount is zero, the next digits are cents again, also when the box already says so.
    ['Control+A 5 0 0 0 0', '500.00'],
    ['Home ArrowRight Backspace 5 0 0 0', '50.00'],
    ['Home ArrowRight Backspace 2', '0.02'],
    ['Control+A Backspace', ''],
  ] as const) {
    for (const key of keys.split(' ')) await amount.press(key);
    await expect(amount, keys).toHaveValue(shown);
  }
});

test('a pasted amount replaces the old one and can be deleted digit by digit', async ({ app, page }) => {
  await app.openApp('/kit?section=input-amount');
  const amount = page.getByLabel('Monto del crédito');
  await amount.click();
  for (const [clip, shown] of [
    ['sin monto', ''],
    ['S/ 1,500.50', '1,500.50'],
    ['12345678901234567', '1,234,567,890.12'],
  ] as const) {
    await amount.press('Home');
    await paste(page, clip);
    await expect(amount).toHaveValue(shown);
  }
  await amount.press('Backspace');
  await expect(amount).toHaveValue('123,456,789.01');
});

test('the first tap into an amount leads to its end, and the next ones where the user points', async ({
  app,
  page,
}) => {
  await app.openApp('/kit?section=input-amount');
  const amount = page.getByLabel('Monto del crédito');
  const position = { x: 1, y: 12 };
  await amount.click({ position });
  await amount.pressSequentially('12345');
  await amount.blur();
  await amount.click({ position });
  await amount.pressSequentially('6');
  await expect(amount).toHaveValue('1,234.56');
  await amount.click({ position });
  await amount.pressSequentially('9');
  await expect(amount).toHaveValue('91,234.56');

  await amount.dblclick({ position });
  await amount.pressSequentially('5000');
  await expect(amount).toHaveValue('50.00');
});

test('a field ignores letters in numbers and text beyond its length', async ({ app, page }) => {
  await app.openApp('/kit?section=input-amount');
  const amount = page.getByLabel('Monto del crédito');
  const suggest = (text: string) => page.keyboard.insertText(text);
  await amount.click();
  // Keyboards also insert copied amounts, in place of the old one.
  await suggest('S/ 100,000.00');
  await expect(amount).toHaveValue('100,000.00');
  await suggest('cien 1234 soles');
  await expect(amount).toHaveValue('12.34');
  await amount.press('Shift+ArrowLeft');
  await suggest('x');
  await expect(amount).toHaveValue('12.34');
  await amount.pressSequentially('567890');
  await expect(amount).toHaveValue('1,234,567.89');
  await amount.press('Home');
  await holdWord(page, '5');
  await expect(amount).toHaveValue('1,234,567.89');
});

test('account numbers have their hyphens after typing, deleting and pasting', async ({ app, page }) => {
  await app.openApp('/kit?section=input');
  const account = page.getByPlaceholder('Número de cuenta');
  await account.click();
  // Two keys before the page is drawn again, as on a slow phone.
  await page.evaluate(() => [...'1a'].forEach((key) => document.execCommand('insertText', false, key)));
  await account.pressSequentially('234');
  await expect(account).toHaveValue('123-4');
  await account.press('Backspace');
  await expect(account).toHaveValue('123-');
  await paste(page, 'cta. 200 3001234567 99');
  await expect(account).toHaveValue('200-3001234567');
  for (const key of 'Home ArrowRight ArrowRight ArrowRight ArrowRight Backspace Backspace 5'.split(' ')) {
    await account.press(key);
  }
  await expect(account).toHaveValue('205-3001234567');
});

test('a text field removes characters that the bank refuses, but never an unfinished letter', async ({ app, page }) => {
  await app.openApp('/kit?section=input');
  const text = page.getByLabel('Ingresa una descripción');
  await text.click();
  await text.pressSequentially('  Pago  luz_ 12345678901234567890');
  await expect(text).toHaveValue('Pago luz 12345678901');

  // A new word in the middle stays separate.
  await text.fill('Pago de luz');
  await text.press('Home');
  for (const key of [...Array(5).fill('ArrowRight'), 'Shift+ArrowRight', 'Shift+ArrowRight', 'Backspace']) {
    await text.press(key);
  }
  await text.pressSequentially('la ');
  await expect(text).toHaveValue('Pago la luz');

  await text.fill('Ca');
  await holdWord(page, '~');
  await page.keyboard.insertText('ñ');
  await expect(text).toHaveValue('Cañ');

  // A keyboard would write an unfinished word again if its text changed.
  await text.fill('Tía ');
  await holdWord(page, 'niñé');
  await expect(text).toHaveValue('Tia niñé');
  await page.keyboard.insertText('niñé ');
  await expect(text).toHaveValue('Tia niñe ');
  // It also holds hyphens, which take no space. What was there before is never cut.
  await holdWord(page, 'F-001-20-34567');
  await page.keyboard.insertText('F-001-20-34567');
  await expect(text).toHaveValue('Tia niñe F0012034567');
  await text.press('Home');
  await holdWord(page, 'La');
  await text.blur();
  await expect(text).toHaveValue('Tia niñe F0012034567');

  // A refused accent doesn't take its letter along.
  await text.press('ControlOrMeta+a');
  await text.pressSequentially('José Núñez');
  await expect(text).toHaveValue('Jose Nuñez');
  await paste(page, 'Café de Perú'.normalize('NFD'));
  await expect(text).toHaveValue('Cafe de Peru');
  await holdWord(page, '´');
  await page.keyboard.insertText('é');
  await expect(text).toHaveValue('Cafe de Perue');
});

test('a field shows its errors when the user leaves it', async ({ app, page }) => {
  await app.openApp('/kit?section=input');
  const password = page.getByLabel('Clave web');
  await expect(password).toHaveAccessibleDescription('La contraseña ingresada es incorrecta');
  await password.click();
  await expect(password).toHaveAccessibleDescription('');
  await password.blur();
  await expect(password).toHaveAccessibleDescription('Debes ingresar una contraseña');

  await password.pressSequentially('abc');
  await page.getByRole('button', { name: 'Mostrar contraseña' }).click();
  await expect(password).toHaveAttribute('type', 'text');
  await expect(password).toBeFocused();
  await password.blur();
  await expect(password).toHaveAccessibleDescription('La contraseña debe tener mínimo 8 caracteres');
  await expect(password).toHaveAttribute('aria-invalid', 'true');
});

test('a copied password loses the blanks around it, but none that were typed', async ({ app, page }) => {
  await app.openApp('/kit?section=input');
  const password = page.getByLabel('Clave web');
  await password.click();
  await password.pressSequentially(' a ');
  // Keyboards insert it like a key.
  await page.keyboard.insertText(' Clave 1* ');
  await expect(password).toHaveValue(' a Clave 1*');
});
