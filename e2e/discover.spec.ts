/*
 * These browser tests check what the bank's campaigns can do in the app: show offers and
 * promotions, open pages and bring forms to fill in. campaign() plays the part of the bank by
 * calling the app's global functions, and the tests then use the cards or forms that appear. One
 * concern runs through them: the content comes from outside, so it may lead only to permitted
 * places, must act for the company shown on the home, and may come late or not at all.
 * openDiscover() signs in first, while goDiscover() only needs the home.
 */
import type { Page } from '@playwright/test';
import { type App, expect, nextTap, test } from './fixtures.ts';
import { pick, tap, typeInto } from './gestures.ts';

const SAVE = '/user/api/form/save';
const FORM = 'main/discover/form-growth';

/** Calls a global function, as the bank's campaigns do. */
const campaign = (page: Page, name: string, ...content: unknown[]) =>
  page.evaluate(
    ([called, args]) => (globalThis as unknown as Record<string, (...args: unknown[]) => void>)[called]?.(...args),
    [name, content] as const,
  );

async function openDiscover(app: App, page: Page): Promise<void> {
  await app.signIn('40000002');
  // This button belongs to the first visit after the sign-in. For that reason goDiscover() is
  // separate and can be used again later.
  await page.getByRole('button', { name: '¡Nuevo!' }).click();
  await goDiscover(page);
}

async function goDiscover(page: Page): Promise<void> {
  await page.getByRole('button', { name: '+Negocio' }).click();
  await expect(page.getByRole('button', { name: 'Conoce más' })).toBeVisible();
}

test('offers and promotions open only their own pages', async ({ app, context, page }) => {
  // The offer opens in a new tab, so the answer is set for the whole context and not for one page.
  await context.route('https://example.com/**', (route) => route.fulfill({ body: 'Cursos' }));
  await openDiscover(app, page);
  await app.expectAccessible();

  const opened = context.waitForEvent('page');
  await page.getByRole('button', { name: 'Conoce más' }).click();
  await expect(await opened).toHaveURL('https://example.com/cursos');
  await (await opened).close();

  const credits = page.getByRole('button', { name: 'Ver tus créditos' });
  // The focus scrolls to the card, as a swipe does.
  await credits.focus();
  await credits.click();
  await expect(page).toHaveURL(/credit-payment.consult-home/);
  await page.getByLabel('Volver').click();
  await app.tab('+Negocio').click();
  await expect(page.getByRole('button', { name: 'Conoce más' })).toBeVisible();

  // A browser would run this address as a script and change the title. The app has to ignore it on
  // both ways, as a page of its own and as an external link, so the title and the number of pages
  // are checked at the end.
  const trap = { id: 'TRAP', label: 'Sorpresa', url: 'javascript:document.title="taken"' };
  await campaign(page, 'ejecutEventNumOfferPromotions', [], [trap]);
  await campaign(page, 'ejecutEventNumOfferPromotions', [], [{ ...trap, id: 'OUT', label: 'Más', isExternal: true }]);
  // Without exact, 'Más' would also fit 'Conoce más'. Both cards are tapped here, so the second
  // list must not have replaced the first.
  for (const name of ['Sorpresa', 'Más']) await page.getByRole('button', { name, exact: true }).click();

  await page.getByRole('button', { name: 'Ver todas las promociones' }).click();
  await expect(page.locator('qno-promotion-list qno-promotion-card')).toHaveCount(7);
  await app.expectAccessible();
  expect(await page.title()).not.toBe('taken');
  expect(context.pages()).toHaveLength(1);
});

test('cards and campaigns act for the company that the home shows, not for that of the last payment', async ({
  app,
  page,
}) => {
  await app.signInWith(1, '44000001');
  // Chooses another company for a payment and leaves without paying. The home keeps its own
  // company, and the two now differ. This is repeated before each of the three ways into the
  // credits or the line.
  const chooseMolinos = async () => {
    await app.tab('Operar').click();
    await tap(page, 'Pagos');
    await pick(page, page.getByRole('combobox', { name: 'Selecciona una empresa' }), 'Molinos');
    await tap(page, 'Volver');
  };
  const back = async () => {
    await tap(page, 'Volver');
    await page.waitForURL('**/main/home');
  };
  await chooseMolinos();
  await campaign(page, 'ejecutEventAppRoute', '/line-turn/home');
  // This amount is that of the company on the home. It is the proof that the choice made for the
  // payment was not used.
  const offer = page.getByText('Máx: S/ 45,000.00');
  await expect(offer).toBeVisible();
  // Another campaign leads away, but the offer is still there.
  await campaign(page, 'ejecutEventAppRoute', '/product/product-list');
  await expect(offer).toBeHidden();
  await app.emit('back-button');
  await expect(offer).toBeVisible();
  // Not to the page before, which may belong to the other company's payment.
  await app.emit('back-button');
  await page.waitForURL('**/main/home');

  await chooseMolinos();
  await goDiscover(page);
  const line = { id: 'LINE', label: 'Tu línea', url: 'line-turn/home' };
  await campaign(page, 'ejecutEventNumOfferPromotions', [], [line]);
  await tap(page, 'Tu línea');
  await expect(offer).toBeVisible();
  await back();

  await chooseMolinos();
  await goDiscover(page);
  const credits = page.getByRole('button', { name: 'Ver tus créditos' });
  await credits.focus();
  await credits.click();
  await page.getByRole('button', { name: '40010000187' }).click();
  await tap(page, 'Ir a pagar');
  const quota = page.locator('qno-credit-quota-checkbox').getByRole('checkbox').first();
  await quota.tap();
  await tap(page, 'Continuar');
  // The credit, its quotas and now the account must all come from the company on the home. One
  // source of another company on the way would show here.
  await expect(page.getByRole('radio', { name: 'Planilla' })).toBeVisible();
});

test('a campaign’s form sends the typed data and the shown company, also after a failure', async ({
  app,
  bank,
  page,
}) => {
  await app.signIn('40000006');
  await page.getByRole('button', { name: '¡Nuevo!' }).click();
  await app.chooseCompany('Andariega');
  // Leaving the home and returning must not bring back the first company, as the form takes its
  // data from the one that is shown.
  await app.tab('Cuenta').click();
  await app.tab('Inicio').click();
  await goDiscover(page);
  await page.getByRole('button', { name: 'Ver todas las ofertas' }).click();
  await app.expectAccessible();
  await page.locator('qno-offer-list').getByRole('button', { name: 'Lo quiero' }).click();
  await expect(page.getByRole('button', { name: 'Me interesa' })).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Me interesa' }).click();

  // The two spaces are meant: the form sends one. In the same way the space after the e-mail and
  // the hyphen in the phone number disappear, and 1250050 becomes 12500.50.
  await page.getByLabel('Nombre del local').fill('Bodega  Ñusta');
  // As Enter does when a form has only one text field.
  await page.locator('qno-form-growth form').evaluate((form: HTMLFormElement) => form.requestSubmit());
  await typeInto(page.getByLabel('Ventas al mes'), '1250050');
  await page.getByLabel('Correo electrónico').fill('rosa@empresa.pe ');
  await typeInto(page.getByLabel('Celular'), '98-7654321');
  // The charge and the receiving account have fields with the same names, so the group tells which
  // one is meant. The wait at the end keeps the next choice from tapping into a sheet that is
  // still closing.
  const choose = async (field: string, option: string, group = 'main') => {
    await page.locator(group).getByRole('combobox', { name: field }).click();
    await page.getByRole('radio', { name: option }).check();
    await page.getByRole('button', { name: 'Aceptar' }).click();
    await expect(page.getByRole('button', { name: 'Aceptar' })).toBeHidden();
  };
  await choose('Rubro', 'Restaurante');
  // No company is chosen in this group. It has to start with the one on the home, which is why C3
  // is expected for the charge, while the receiving group is changed to C1.
  await choose('Selecciona una cuenta', 'Combustible', '[aria-label^="Cuenta para el cargo"]');
  await choose('Selecciona una empresa', 'Quillavanta', '[aria-label^="Cuenta para recibir"]');
  await choose('Selecciona una cuenta', 'Planilla', '[aria-label^="Cuenta para recibir"]');
  await page.getByRole('switch', { name: 'Atiendo los domingos' }).click();
  await page.getByRole('button', { name: 'términos y condiciones' }).click();
  await expect(page.getByText('préstamo de uso')).toBeVisible();
  await page.getByRole('button', { name: 'Cerrar' }).click();
  await app.expectAccessible();

  const send = page.getByRole('button', { name: 'Enviar' });
  await expect(send).toBeDisabled();
  await page.getByText('Acepto los').click();
  await bank.nextCall(SAVE, { refuse: 'SessionClosed' });
  await send.click();
  await page.getByRole('button', { name: 'Volver a intentar' }).click();
  // The refusal must leave the typed data in place, as nothing is filled in again before the
  // second try.
  await nextTap(page);
  await send.click();
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page).toHaveURL(/offer-list/);

  // The first request is the refused one.
  const [, saved] = await bank.received(SAVE);
  // The form travels as JSON inside a text field. It repeats the data of the sender, so the rest
  // is kept in order to compare it with both levels.
  const { dataComplete, ...sender } = saved?.body as Record<string, string>;
  expect(sender).toMatchObject({
    campaignCode: 'CAMP-POS',
    userType: 'DNI',
    userNumber: '40000006',
    device: 'Android',
  });
  expect(JSON.parse(dataComplete ?? '')).toMatchObject({
    ...sender,
    inputList: [
      {
        local: 'Bodega Ñusta',
        ventas: '12500.50',
        correo: 'rosa@empresa.pe',
        celular: '987654321',
        visita: null,
        rubro: 'RESTAURANTE',
        'cargo-G': 'C3',
        cargo: '200-3003300021',
        'abono-G': 'C1',
        abono: '200-3001234567',
        domingo: true,
        terminos: true,
        ruc: '20990000033',
      },
    ],
  });
});

test('a form waits for its campaign, and goes back when none comes', async ({ app, page }) => {
  await openDiscover(app, page);
  const LATE = { idForm: 'LATE', title: 'Seguro', inputList: [{ key: 'ok', type: 'check', label: 'Me interesa' }] };
  // The address comes before the form it names, so the page has to wait and then show the form
  // without a further tap.
  await campaign(page, 'ejecutEventAppRoute', `${FORM}/LATE`);
  await expect(page.getByText('espera un momento')).toBeVisible();
  await page.waitForTimeout(500);
  await campaign(page, 'ejecutEventFormGrowth', LATE);
  await expect(page.getByRole('heading', { name: 'Seguro' })).toBeVisible();
  await expect(page.getByText('Me interesa')).toBeVisible();

  // If the user leaves it while it waits, the back arrow of other pages must still work.
  await campaign(page, 'ejecutEventAppRoute', `${FORM}/NEVER`);
  const back = page.getByRole('button', { name: 'Volver' });
  // The arrow is disabled while the form waits. The same locator finds the arrow of the list of
  // offers later, and the click there proves that it isn't blocked as well.
  await expect(back).toBeDisabled();
  await page.getByRole('button', { name: '+Negocio' }).click();
  await page.getByRole('button', { name: 'Ver todas las ofertas' }).click();
  await back.click();
  await expect(page).toHaveURL(/discover-list/);

  await campaign(page, 'ejecutEventAppRoute', `${FORM}/token`);
  // No form with this name is sent, so the waiting must end by itself with a dialog. Its button
  // leads back to the list.
  await page.getByRole('button', { name: 'Entendido' }).click();
  await expect(page).toHaveURL(/discover-list/);
});
