import { expect, test } from './fixtures.ts';

test('a date counts only when it is confirmed, and limits the next one', async ({ app, page }) => {
  await app.openApp('/kit');
  const start = page.getByRole('combobox', { name: 'Desde' });
  const held = page.locator('#date output');
  const day = (text: string) => page.getByRole('button', { name: `${text} de diciembre` });

  await start.tap();
  await day('martes, 15').tap();
  await page.getByRole('button', { name: 'CANCELAR' }).tap();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(start).toBeFocused();
  await expect(held).toHaveText('2026-12-01');

  await start.press('Enter');
  await expect(day('lunes, 21')).toBeDisabled();
  await expect(day('martes, 1')).toHaveAttribute('aria-pressed', 'true');
  await day('martes, 1').focus();
  await page.keyboard.press('ArrowDown');
  await expect(day('martes, 8')).toBeFocused();
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'HECHO' }).press('Enter');
  await expect(start).toHaveText('08/12/2026');
  await expect(held).toHaveText('2026-12-08');

  await expect(page.getByRole('dialog')).toBeHidden();
  await page.getByRole('combobox', { name: 'Hasta' }).tap();
  await expect(day('lunes, 7')).toBeDisabled();
  await page.getByRole('button', { name: 'Mes siguiente' }).tap();
  await expect(page.getByRole('button', { name: 'Elegir mes y año' })).toContainText('enero de 2027');
});
