import { expect, test } from './fixtures.ts';
import { holdWord } from './gestures.ts';
import { paste } from './paste.ts';

test.beforeEach(({ app }) => app.openApp('/kit'));

test('a hidden document number is correct after typing, changing and pasting', async ({ page }) => {
  const number = page.getByRole('textbox', { name: 'Documento de identidad' });
  const held = page.locator('#select-text output');
  await number.click();
  for (const [keys, shown, value] of [
    ['1 2 3 a 4', '1234', '1234'],
    ['5 6 7 8 9', '****5678', '12345678'],
    // The user can't see the position of the cursor among the stars.
    ['Backspace Home 9', '****5679', '12345679'],
    ['Shift+ArrowLeft Shift+ArrowLeft 0', '***4560', '1234560'],
    ['Control+A 4 5', '45', '45'],
    // Given digits may be fully shown, such as those that all cards begin with.
    ['Home 6', '456', '456'],
  ] as const) {
    for (const key of keys.split(' ')) await number.press(key);
    await expect(number, keys).toHaveValue(shown);
    await expect(held, keys).toHaveText(value);
  }
  for (const [clip, shown, value] of [
    ['DNI 40.281.173', '****1173', '40281173'],
    ['08123456', '****3456', '08123456'],
    ['777', '777', '777'],
  ] as const) {
    await paste(page, clip);
    await expect(number, clip).toHaveValue(shown);
    await expect(held, clip).toHaveText(value);
  }
  // What a double click selects among the stars counts only if the text is full: then all of it.
  await number.fill('12345678');
  for (const [keys, value] of [
    ['4567890', '4567890'],
    ['1', '45678901'],
  ] as const) {
    await number.dblclick({ position: { x: 3, y: 20 } });
    await number.pressSequentially(keys);
    await expect(held, keys).toHaveText(value);
  }
  await number.fill('');
  await number.blur();
  await expect(number).toHaveAccessibleDescription('Debes ingresar un número de documento');
});

test('the kind of document decides which text is accepted', async ({ page }) => {
  const picker = page.locator('#select-text').getByRole('combobox', { name: 'Selecciona una opción' });
  await picker.tap();
  await page.getByRole('radio', { name: 'Pasaporte' }).check();
  await page.getByRole('button', { name: 'Aceptar' }).tap();
  await expect(picker).toContainText('Pasaporte');

  const number = page.getByRole('textbox', { name: 'Documento de identidad' });
  await number.pressSequentially('pe-123456');
  await number.blur();
  await expect(number).toHaveValue('****3456');
  const held = page.locator('#select-text output');
  await expect(held).toHaveText('pe123456');

  // Also from a keyboard that holds a word: it would write it again if stars came into the box.
  await number.click();
  await holdWord(page, '-78');
  await expect(held).toHaveText('pe12345678');
  await expect(number).toHaveCSS('-webkit-text-security', 'disc');
  await number.press('Backspace');
  await expect(held).toHaveText('pe1234567');
  await number.blur();
  await expect(number).toHaveValue('*****4567');
  await expect(number).toHaveCSS('-webkit-text-security', 'none');
  // To correct the end, it takes it as a word.
  await number.click();
  for (let digit = 0; digit < 4; digit++) await number.press('Shift+ArrowLeft');
  await holdWord(page, '4007');
  await expect(held).toHaveText('pe1234007');

  // Blanks around a copied number would be stars.
  await number.fill('');
  await page.keyboard.insertText(' pe123456 ');
  await expect(held).toHaveText('pe123456');
});

test('an amount keeps its commas when the user leaves the field', async ({ page }) => {
  const amount = page.getByPlaceholder('Monto');
  await expect(amount).toHaveValue('12,345,678.50');
  await amount.press('End');
  await amount.press('5');
  await amount.blur();
  await expect(amount).toHaveValue('123,456,785.05');
});
