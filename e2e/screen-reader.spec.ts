/*
 * Drives one user through a whole third-party transfer and checks along the way the document
 * title, the element that has the focus and the texts announced by live places. The announcements
 * are collected inside the page in a global array, which the test polls from outside. The steps
 * form one chain, and each relies on the page and the input that the steps before it left.
 */
import type { Page } from '@playwright/test';
import { TYPED_CODE } from '../sandbox/rules/sign-in.ts';
import { expect, hideHint, nextTap, test } from './fixtures.ts';
import { typeInto } from './gestures.ts';
import { approve, openTransfers, pick, tap, typeAmount } from './transfer-steps.ts';

/** Notes what a screen reader says by itself: texts that appear in a place which was there before and announces them. */
function listen(): void {
  const said: string[] = Object.assign(globalThis, { said: [] }).said;
  new MutationObserver((changes) => {
    for (const { target } of changes) {
      // When only characters change, the target is the text node, which has no closest, so the
      // search starts at its parent.
      const element = target instanceof Element ? target : target.parentElement;
      // A live place inserted together with its text has its parent as the target, so it is not
      // noted unless that parent lies in a live place too.
      const place = element?.closest('[aria-live=polite], [role=status]');
      if (place?.textContent) said.push(place.textContent);
    }
  }).observe(document, { subtree: true, childList: true, characterData: true });
}

/** The new page names the document, and its heading has the focus. */
async function expectPage(page: Page, heading: string): Promise<void> {
  await expect(page).toHaveTitle(`${heading} | Quenora Empresas`);
  await expect(page.getByRole('heading', { name: heading, exact: true })).toBeFocused();
}

test('a user who listens to the phone always knows where they are and what happened in a transfer', async ({
  app,
  page,
}) => {
  // The list keeps earlier texts, so this proves that a text was announced since the page loaded,
  // not that it came last.
  const expectSaid = (text: string) =>
    expect
      .poll(() => page.evaluate(() => (globalThis as unknown as { said: string[] }).said.join('\n')))
      .toContain(text);
  await hideHint(page);
  // Must come before the sign-in, because an init script only runs in documents loaded after it
  // was added.
  await page.addInitScript(listen);
  await app.signIn('40000002');
  await expectPage(page, 'Hola Julio,');
  await openTransfers(page);
  await expectPage(page, 'Transferencias');
  await tap(page, 'Nueva transferencia');
  await expectPage(page, 'Transferencia a terceros');
  await tap(page, 'Quenora');
  await typeInto(page.getByPlaceholder('Número de cuenta'), '2004001000017');
  await expectSaid('Titular:Hilados Cumbrealta S.A.C.');
  await tap(page, 'Continuar');
  await page.waitForURL('**/transfer/qno/amount-tin');
  await expectPage(page, 'Transferencia a terceros');
  await pick(page, page.getByRole('combobox', { name: 'Cuenta de cargo' }), '3005500018');
  await typeAmount(page, '9900000');
  await expectSaid('Saldo de cuenta insuficiente');
  await typeAmount(page, '125050');
  await tap(page, 'Continuar');
  await expectPage(page, 'Confirmación');

  await tap(page, 'Volver');
  // Going back puts the focus on the button that led away, not on the heading as on a new page.
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeFocused();
  await tap(page, 'Continuar');
  await expectPage(page, 'Confirmación');
  await tap(page, 'Confirmar');
  await expect(page.getByRole('dialog', { name: 'Confirma tu operación' })).toBeFocused();
  await approve(page, 'Empresa2*', TYPED_CODE);
  await expectSaid('Contraseña inválida');
  await expect(page.locator('ion-modal').getByRole('button', { name: 'Confirmar' })).toBeFocused();
  await nextTap(page);
  await approve(page, 'Empresa1*', TYPED_CODE);
  await expectPage(page, 'Transferencia exitosa');
});
