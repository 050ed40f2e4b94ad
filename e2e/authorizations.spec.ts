import type { Locator, Page } from '@playwright/test';
import { TestBank } from '../sandbox/test-bank.ts';
import { type App, expect, hideHint, nextTap, test } from './fixtures.ts';
import { tap } from './payment-steps.ts';
import { leadAway, letTimeRunOut, stayIdle } from './transfer-steps.ts';

const AUTHORIZE = '/authorization/api/authorization/authorize';
const RELEASE = '/transfer/api/transfer/own/unlock-reserve';
const LIST = '/authorization/api/authorization/authorizations-by-company';
const credentials = { password: 'Empresa1*', token: '123456', keyboard: null };

const inbox = (page: Page) => page.locator('qno-authorization:not(.ion-page-hidden)');
const rows = (page: Page) => inbox(page).locator('li');
const confirmation = (page: Page) => page.locator('qno-authorization-confirmation');
const result = (page: Page) => page.locator('qno-authorization-constancy');
const dialog = (page: Page) => page.getByRole('alertdialog');

async function openInbox(app: App, page: Page, number: string): Promise<void> {
  await hideHint(page);
  await app.signIn(number);
  if (number === '40000001') await tap(page, 'Omitir');
  await app.tab('Autorizar').click();
  await expect(rows(page).first()).toBeVisible();
  await app.chooseCompany('Textiles Quillavanta');
  await expect(rows(page).first()).toBeVisible();
}

const numberOf = async (row: Locator) => /N\. Sol: (\d+)/.exec((await row.textContent()) ?? '')?.[1];

/** Another user of the companies decides about requests, on another phone. */
async function decideElsewhere(bank: TestBank, user: string, action: 'authorize' | 'cancel', rows: Locator[]) {
  const authorizations = await Promise.all(rows.map(numberOf));
  await bank.signIn(user);
  await bank.call(`/authorization/api/authorization/${action}`, { authorizations, credentials });
}

/** The tab has the same name as the button. */
const decide = (page: Page, name: string) => inbox(page).getByRole('button', { name }).click();

async function confirm(page: Page, password = 'Empresa1*'): Promise<void> {
  await confirmation(page).getByPlaceholder('Ingresa tu clave web').fill(password);
  const code = confirmation(page).getByPlaceholder('Ingresa tu clave Token');
  if (await code.isVisible()) await code.fill('123456');
  await nextTap(page);
  await tap(page, 'Confirmar');
}

test('the second signature moves the money, and both users see it @large-text', async ({ app, page }) => {
  test.slow();
  await openInbox(app, page, '40000006');
  await app.expectAccessible();
  const campaign = rows(page).filter({ hasText: 'S/ 21,000.00' });
  await campaign.getByText('Transferencia a terceros').click();
  await expect(campaign.getByRole('checkbox')).toBeChecked();
  await campaign.getByRole('checkbox').uncheck();
  const cutLines = await campaign
    .locator('p')
    .evaluateAll((lines) =>
      lines.filter((line) => line.scrollWidth > line.clientWidth).map((line) => line.textContent),
    );
  expect(cutLines).toEqual([]);
  await campaign.getByRole('checkbox').check();
  await decide(page, 'Autorizar');
  await expect(confirmation(page)).toContainText(
    /Transferencia a terceros 1 *Hilados Cumbrealta S.A.C. *S\/ 21,000.00/,
  );
  await app.expectAccessible();
  await confirm(page);
  await expect(result(page)).toContainText('Has autorizado de forma exitosa');
  await expect(result(page)).toContainText('1 solicitud');
  await app.expectAccessible();
  await tap(page, 'Nueva Autorización');
  await expect(rows(page).first()).toBeVisible();
  await expect(campaign).toHaveCount(0);

  await app.signOut();
  await app.typeSignIn('40000001');
  await tap(page, 'Omitir');
  await expect(page.getByRole('button', { name: /Planilla/ })).toContainText('S/ 104,430.55');
});

test('several requests are signed, locked with a reason, or taken back', async ({
  app,
  bank,
  baseURL,
  page,
  world,
}) => {
  test.slow();
  await openInbox(app, page, '40000001');
  const first = rows(page).filter({ hasText: 'S/ 12,600.00' });
  const second = rows(page).filter({ hasText: 'S/ 940.00' });
  await first.getByRole('checkbox').check();
  await second.getByRole('checkbox').check();
  await rows(page).filter({ hasText: 'S/ 450.00' }).getByRole('checkbox').check();
  await expect(inbox(page)).toContainText('Haz seleccionado 3 solicitudes');
  // Meanwhile the colleague who entered one of them takes it back.
  await decideElsewhere(new TestBank(baseURL ?? '', world), '44000001', 'cancel', [second]);
  await decide(page, 'Autorizar');
  await expect(confirmation(page)).toContainText(/Pago de servicios 1 *S\/ 450.00 *\$ 90.00/);
  await confirm(page);
  await expect(result(page)).toContainText('Se encontró 1 autorización no procesada.');
  await expect(result(page)).toContainText('La solicitud ya no está pendiente');
  await tap(page, 'Nueva Autorización');

  await tap(page, 'Administración');
  await expect(rows(page).filter({ hasText: '12 firmantes' })).toBeVisible();
  await rows(page).filter({ hasText: '03 combinaciones' }).getByRole('checkbox').check();
  await tap(page, 'Bloquear');
  await confirmation(page).getByLabel('Motivo de bloqueo').fill('Falta el acta');
  await confirm(page);
  await expect(result(page)).toContainText('Has bloqueado de forma exitosa');
  const [locked] = await bank.received('/authorization/api/authorization/lock');
  expect(locked?.body).toMatchObject({ reasonLocked: 'Falta el acta' });
  await tap(page, 'Nuevo Bloqueo');

  await tap(page, 'Enviadas');
  await rows(page).filter({ hasText: 'S/ 21,000.00' }).getByRole('checkbox').check();
  await tap(page, 'Bloquear');
  await confirm(page);
  await expect(result(page)).toContainText('Has bloqueado de forma exitosa');
});

test('a long inbox is read to its end, by company and by kind, and takes 40 at most', async ({
  app,
  bank,
  baseURL,
  page,
  world,
}) => {
  test.slow();
  await openInbox(app, page, '40000001');
  await app.chooseCompany('Distribuidora Norpampa');
  await expect(rows(page)).toHaveCount(40);
  // The next three requests move up to the first page.
  const gone = [0, 1, 2].map((index) => rows(page).nth(index));
  await decideElsewhere(new TestBank(baseURL ?? '', world), '44000001', 'cancel', gone);
  await rows(page).last().scrollIntoViewIfNeeded();
  await expect(rows(page)).toHaveCount(55);
  await expect(inbox(page).getByText('Seleccionar todos')).toBeInViewport();
  const exchange = rows(page).filter({ hasText: 'Transferencia entre mis cuentas' });

  await inbox(page).getByText('Seleccionar todos').click();
  await expect(dialog(page)).toContainText('Seleccionaste el máximo de solicitudes');
  await tap(page, 'Entendido');
  await expect(inbox(page)).toContainText('Haz seleccionado 40 solicitudes');
  await expect(inbox(page).getByRole('checkbox', { name: 'Seleccionar todos' })).not.toBeChecked();
  await expect(exchange.getByRole('checkbox')).toBeDisabled();
  await rows(page).last().getByRole('checkbox').click();
  await tap(page, 'Entendido');
  await expect(rows(page).last().getByRole('checkbox')).not.toBeChecked();

  await tap(page, 'Filtrar ›');
  await app.expectAccessible();
  await page.getByLabel('Pagos de CTS').check();
  await tap(page, 'Aplicar');
  await expect(dialog(page)).toContainText('No se encontraron solicitudes de Pagos de CTS');
  await tap(page, 'Entendido');
  await tap(page, 'Filtrar ›');
  await page.getByLabel('Transferencias entre mis cuentas').check();
  await tap(page, 'Aplicar');
  await expect(rows(page)).toHaveCount(1);
  await tap(page, 'Quitar Transferencias entre mis cuentas');
  await expect(page.getByRole('heading', { name: 'Autorizaciones' })).toBeFocused();
  await expect(rows(page)).toHaveCount(40);

  // Another list starts at its top, also after a long way down.
  await rows(page).last().scrollIntoViewIfNeeded();
  await app.chooseCompany('Todas las empresas');
  await expect(rows(page).first()).toBeInViewport({ ratio: 1 });

  // A list that didn't load must not look like an empty one.
  await app.tab('Inicio').click();
  await bank.nextCall(LIST, { refuse: 'InvalidOperationType' });
  await app.tab('Autorizar').click();
  await expect(dialog(page)).toContainText('Tipo de operación no permitida.');
  await tap(page, 'Entendido');
  await expect(inbox(page)).toContainText('¡Ups! Hubo un error al cargar tus solicitudes.');
});

test('users without reserved rates sign exchanges too, and only money that the screen shows', async ({
  app,
  bank,
  page,
}) => {
  await page.addInitScript(() => localStorage.setItem('quenora-sandbox', '{"transfersWithCVD":"off"}'));
  const authorizations = [
    { requestNumber: '1', requestTypeName: 'Renovación de carta fianza', amounts: [] },
    { requestNumber: '2', requestTypeName: 'Pagos varios', amounts: [{ amount: 21_000 }] },
    { requestTypeName: 'Pagos de CTS', amounts: [] },
  ];
  await page.route(`**${LIST}`, (route) => route.fulfill({ json: { data: { authorizations } } }), { times: 1 });
  await hideHint(page);
  await app.signIn('40000006');
  await app.tab('Autorizar').click();
  await expect(inbox(page).getByRole('checkbox', { name: 'falta su número' })).toBeDisabled();
  await inbox(page).getByText('Seleccionar todos').click();
  await expect(inbox(page)).toContainText('Elegiste solicitudes que solo puedes bloquear.');
  const authorize = inbox(page).getByRole('button', { name: 'Autorizar' });
  await expect(authorize).toBeDisabled();
  await inbox(page).getByRole('checkbox', { name: 'solo puedes bloquearla' }).uncheck();
  await expect(authorize).toBeEnabled();

  await app.chooseCompany('Textiles Quillavanta');
  await rows(page).filter({ hasText: 'S/ 11,274.00' }).getByRole('checkbox').check();
  await authorize.click();
  await confirm(page);
  await expect(result(page)).toContainText('Has autorizado de forma exitosa');
  const [sent] = await bank.received(AUTHORIZE);
  expect(sent?.body).not.toHaveProperty('reserveId');
  await tap(page, 'Nueva Autorización');
  await page.waitForURL('**/authorization-cam');
});

/** Opens the confirmation of an exchange with a reserved rate. */
async function openExchange(page: Page, amount = 'S/ 15,000.00'): Promise<void> {
  await rows(page).filter({ hasText: amount }).getByRole('checkbox').check();
  await decide(page, 'Autorizar');
  await expect(confirmation(page)).toContainText('Cotizado por el solicitante');
}

test('the last signer of an exchange signs at the reserved rate, or goes back', async ({
  app,
  bank,
  baseURL,
  page,
  world,
}) => {
  test.slow();
  await openInbox(app, page, '40000001');
  await rows(page).filter({ hasText: 'S/ 15,000.00' }).getByRole('checkbox').check();
  await expect(inbox(page)).toContainText('Las operaciones de Cambio de moneda deben autorizarse una por una.');
  await expect(rows(page).filter({ hasText: 'S/ 12,600.00' }).getByRole('checkbox')).toBeDisabled();
  await openExchange(page);
  await expect(confirmation(page)).toContainText('TC Especial: 3.758');
  await app.expectAccessible();
  await leadAway(page, 'main/authorization');
  await app.chooseCompany('Textiles Quillavanta');
  await openExchange(page);
  await confirmation(page).getByRole('button', { name: 'Volver' }).click();
  await expect(dialog(page)).toContainText('La tasa especial podría variar');
  await tap(page, 'Regresar');
  // Until then, the inbox may still show its old list.
  await expect(confirmation(page)).toHaveCount(0);
  await expect(rows(page).first()).toBeVisible();
  expect(await bank.received(RELEASE)).toHaveLength(2);

  // The exchange then looks like any other transfer.
  await bank.nextCall(LIST, { without: 'authorizations.processOnlyOne' });
  await app.chooseCompany('Textiles Quillavanta');
  await openExchange(page);
  await bank.nextCall(AUTHORIZE, {
    refuse: 'authorization.cvd.reserve.001',
    shortMessage: 'El tipo de cambio expiró',
  });
  await confirm(page);
  await expect(dialog(page)).toContainText('El tipo de cambio expiró');
  await tap(page, 'Entendido');
  // The inbox starts again, with the requests of all companies.
  await expect(rows(page)).toHaveCount(40);

  await app.chooseCompany('Textiles Quillavanta');
  // Meanwhile its creator takes it back. Colleagues must not wait for the rate that it no longer needs.
  const gone = rows(page).filter({ hasText: 'S/ 15,000.00' });
  await decideElsewhere(new TestBank(baseURL ?? '', world), '40000006', 'cancel', [gone]);
  await openExchange(page);
  await confirm(page);
  await expect(result(page)).toContainText('La solicitud ya no está pendiente');
  await expect.poll(() => bank.received(RELEASE)).toHaveLength(3);
  await tap(page, 'Nueva Autorización');

  await app.chooseCompany('Textiles Quillavanta');
  // The other signer signs after the inbox was loaded, so the user is the last one now.
  const exchange = rows(page).filter({ hasText: 'S/ 11,274.00' });
  await decideElsewhere(new TestBank(baseURL ?? '', world), '40000006', 'authorize', [exchange]);
  await openExchange(page, 'S/ 11,274.00');
  await confirm(page);
  await expect(result(page)).toContainText('Has autorizado de forma exitosa');
  await app.tab('Inicio').click();
  await expect(page.getByRole('button', { name: /Planilla/ })).toContainText('S/ 114,156.55');
});

test('the rate of an exchange runs out before its last signer signs', async ({ app, bank, page }) => {
  test.slow();
  await page.clock.install();
  await openInbox(app, page, '40000001');
  await openExchange(page);
  await letTimeRunOut(bank, page, -8);
  await expect(dialog(page)).toContainText('¡Tenemos un mejor tipo de cambio!');
  await tap(page, 'Sí, continuar');
  await expect(confirmation(page)).toContainText('TC Especial: 3.75');
  await bank.nextCall('/authentication/api/excluded/refresh/token', { delay: 1500 });
  await stayIdle(page);
  await page.clock.runFor('01:00');
  await expect(dialog(page)).toContainText('Permaneciste varios minutos sin actividad. Deberás volver a cotizar.');
  await tap(page, 'Regresar a autorizaciones');
  await page.clock.runFor('00:02');
  await expect(rows(page).first()).toBeVisible();
  expect(await bank.received(AUTHORIZE)).toHaveLength(0);
});

test('one signature counts, whatever the bank answers and however hasty the user is', async ({ app, bank, page }) => {
  test.slow();
  await openInbox(app, page, '40000001');
  const first = rows(page).filter({ hasText: 'S/ 12,600.00' });
  await first.getByRole('checkbox').check();
  await decide(page, 'Autorizar');
  await confirm(page, 'Empresa2*');
  await expect(page.getByText('Contraseña inválida')).toBeVisible();
  // The bank signs, but its answer is a time-out.
  await bank.nextCall(AUTHORIZE, { answer: 'timeout' });
  await confirm(page);
  await expect(dialog(page)).toContainText('Te sugerimos revisar el estado de tus solicitudes.');
  await tap(page, 'Revisar solicitudes');
  await expect(rows(page).first()).toBeVisible();
  await expect(first).toHaveCount(0);

  // Also with a reserved rate, nothing invites the user to sign again.
  await app.chooseCompany('Textiles Quillavanta');
  await openExchange(page);
  await bank.nextCall(AUTHORIZE, { lose: true });
  await confirm(page);
  await tap(page, 'Revisar solicitudes');
  await expect(rows(page).first()).toBeVisible();
  await expect(rows(page).filter({ hasText: 'S/ 15,000.00' })).toHaveCount(0);

  await rows(page).filter({ hasText: 'S/ 940.00' }).getByRole('checkbox').check();
  await decide(page, 'Autorizar');
  await bank.nextCall(AUTHORIZE, { delay: 1500 });
  await confirm(page);
  await expect.poll(() => bank.received(AUTHORIZE)).toHaveLength(4);
  await app.emit('back-button');
  await page.evaluate(() => {
    const page = document.querySelector('qno-authorization-confirmation');
    for (const button of page?.querySelectorAll<HTMLElement>('qno-header button, qno-footer button') ?? [])
      button.click();
  });
  await expect(result(page)).toContainText('Has autorizado de forma exitosa');
  await page.goBack();
  await tap(page, 'Nueva Autorización');
  await expect(rows(page).first()).toBeVisible();
  await expect(rows(page).filter({ hasText: 'S/ 940.00' })).toHaveCount(0);
  expect(await bank.received(AUTHORIZE)).toHaveLength(4);
});
