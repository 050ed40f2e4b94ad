import { expect, test } from './fixtures.ts';

test.beforeEach(({ app }) => app.openApp('/kit'));

test('the user can choose an account with the keyboard; closing the sheet changes nothing', async ({ page }) => {
  const field = page.getByRole('combobox', { name: 'Cuenta de cargo' });
  const sheet = page.getByRole('dialog', { name: 'Selecciona la cuenta de cargo' });
  const payroll = page.getByRole('radio', { name: 'Planilla' });
  const accept = page.getByRole('button', { name: 'Aceptar' });

  await field.press('Enter');
  await expect(accept).toBeDisabled();
  await payroll.press('Enter');
  await expect(payroll).toBeChecked();
  await page.keyboard.press('ArrowDown');
  await expect(accept).toBeEnabled();
  await page.keyboard.press('Tab');
  await expect(accept).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(sheet).toBeHidden();
  await expect(field).toBeFocused();
  await expect(field).toContainText('Proveedores');

  await field.press('Enter');
  await expect(page.getByRole('radio', { name: 'Proveedores' })).toBeChecked();
  await payroll.check();
  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();
  await expect(field).toContainText('Proveedores');
});

test('the user can choose several accounts', async ({ page }) => {
  const field = page.getByRole('combobox', { name: 'Cuentas', exact: true });
  const chosen = page.locator('#select output').last();
  const first = page.getByRole('checkbox', { name: 'Cuenta Corriente 1 200-' });

  await field.tap();
  await page.locator('ion-modal').getByText('Seleccionar todos').tap();
  await first.uncheck();
  await expect(page.getByRole('checkbox', { name: 'Seleccionar todos' })).not.toBeChecked();
  await page.getByRole('button', { name: 'Aceptar' }).tap();
  await expect(chosen).toHaveText('199');
  await expect(field).toContainText('Cuentas seleccionadas');

  await field.tap();
  await first.check();
  await page.getByRole('button', { name: 'Aceptar' }).tap();
  await expect(field).toContainText('Cuenta seleccionada');
});
