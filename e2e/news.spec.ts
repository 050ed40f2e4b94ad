/*
 * Checks the cards with offers on the home page: who sees which one, where its button leads, and
 * which dialog explains a refusal. The button texts identify the cards, and an exact list of them
 * proves both their order and that no other card is there. Stories about timing hold back answers
 * with `hold` and release them in a chosen order, while `bank.nextCall` prepares a different
 * answer. `kept` looks into the session storage, where the app leaves data for the pages that a
 * card opens.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './fixtures.ts';
import { hold } from './gestures.ts';

const LINE = 'CONSULTA AQUÍ';
const TOKEN = 'Afíliate aquí';
const OPENING = 'Revisa tu solicitud';
const CREDITS = 'Visualízalo aquí';

/**
 * Globs for the browser's requests, as `hold` takes them. `bank.nextCall` wants the plain path
 * instead.
 */
const TUTORIAL = '**/user/api/customer/tutorial-request';
const INQUIRY = '**/query/api/bpe/inquiry';

const cards = (page: Page) => page.locator('qno-home-news article b');
/** The stored value of a key. */
const kept = (page: Page, key: string) =>
  page.evaluate((name) => JSON.parse(sessionStorage.getItem(`quenora:${name}`) ?? 'null') as unknown, key);

/**
 * The last button closes the dialog whatever its label is. The address is checked afterwards,
 * because a refusal must leave the user on the home page.
 */
async function expectRefusal(page: Page, title: string): Promise<void> {
  const dialog = page.getByRole('alertdialog');
  await expect(dialog).toContainText(title);
  await dialog.getByRole('button').last().click();
  await expect(dialog).toBeHidden();
  await expect(page).toHaveURL(/main\/home$/);
}

test('an owner sees each banner once, and it opens its page', async ({ app, bank, page }) => {
  // The credit line then says why no account can be chosen, not that there are none.
  await bank.nextCall('/product/api/product', { without: 'currency' });
  await app.signInWith(1, '40000001');
  await page.getByRole('button', { name: 'Omitir' }).click();
  const all = [LINE, TOKEN, OPENING, CREDITS];
  await expect(cards(page)).toHaveText(all);
  await app.expectAccessible();

  for (const [action, path] of [
    [LINE, 'line-turn/home'],
    [TOKEN, 'token/affiliation'],
    [OPENING, 'onboarding/onboarding-status'],
    [CREDITS, 'credit-payment/consult-home'],
  ] as const) {
    await app.tapNews(action);
    await page.waitForURL(`**/${path}`);
    await page.getByLabel('Volver', { exact: true }).click();
    // Compared with the full list, so a card that came back twice after the return would fail as
    // well as a lost one.
    await expect(cards(page)).toHaveText(all);
  }
  expect(await kept(page, 'error_token_type')).toBe('');
  expect(await kept(page, 'banner_active')).toBe(true);
  await app.tapNews(CREDITS);
  await expect(page.locator('qno-consult-credit-home').getByRole('listitem')).toHaveCount(2);
  await page.getByLabel('Volver', { exact: true }).click();

  // Dragging a card on its button shows the next one, without pressing the button.
  const card = page.locator('qno-home-news article').first();
  await card.hover({ position: { x: 330, y: 60 } });
  // `boundingBox` gives null for an element that isn't rendered, hence the default. `y` is
  // measured from the top of the page, so adding 60 keeps the drag level with the point that was
  // hovered.
  const { y = 0 } = (await card.boundingBox()) ?? {};
  await page.mouse.down();
  // Several small moves are sent, since a swipe is recognised from movement and not from a single
  // jump.
  await page.mouse.move(40, y + 60, { steps: 5 });
  await page.mouse.up();
  await expect(cards(page).nth(1)).toBeInViewport();
});

test('the tutorial that arrives while a banner loads closes with the home, and the next visit shows it', async ({
  app,
  page,
}) => {
  const tutorial = page.locator('qno-on-boarding-tutorial');
  // Both answers are held before sign-in, because the home asks for the tutorial as soon as it
  // opens. The tutorial is released first, so it appears while the page of the credits is still
  // waiting for its own answer.
  const tellNews = await hold(page, TUTORIAL);
  const sendCredits = await hold(page, INQUIRY);
  await app.signInWith(1, '40000001');
  await app.tapNews(CREDITS);
  tellNews();
  await expect(tutorial).toBeVisible();
  sendCredits();
  await page.waitForURL('**/credit-payment/consult-home');
  await expect(tutorial).toHaveCount(0);
  await page.getByLabel('Volver', { exact: true }).click();

  // A link closes it too.
  await expect(tutorial).toBeVisible();
  await app.emit('app-url-open', { url: 'quenora://app/login/TRANSFER' });
  await page.getByRole('alertdialog').getByRole('button', { name: 'Continuar' }).click();
  await page.waitForURL('**/transfer/home/**');
  await expect(tutorial).toHaveCount(0);
  await app.emit('back-button');
  await page.getByRole('button', { name: 'Omitir' }).click();
  await expect(tutorial).toHaveCount(0);
});

test('one company’s credit is never offered to another', async ({ app, page }) => {
  await app.signInWith(1, '40000001');
  await page.getByRole('button', { name: 'Omitir' }).click();
  await app.tapNews(LINE);
  await page.waitForURL('**/line-turn/home');
  // The stored credit belongs to the first company. It is checked here so that its absence after
  // the change of company means something.
  expect(await kept(page, 'line_turn_initial')).toMatchObject({ data: { creditNumber: '40010000999' } });
  await page.getByLabel('Volver', { exact: true }).click();
  await app.tapNews(CREDITS);
  await page.waitForURL('**/credit-payment/consult-home');
  await app.emit('app-url-open', { url: 'quenora://app/login/HOME' });
  await page.getByRole('alertdialog').getByRole('button', { name: 'Continuar' }).click();

  await app.chooseCompany('Distribuidora Norpampa');
  // A campaign's link opens the page directly.
  await page.evaluate(() => {
    // The app puts this function on the global object, and the cast only tells TypeScript about
    // it. Calling it skips the card, so the page itself has to refuse a company without credits.
    const { ejecutEventAppRoute } = globalThis as unknown as { ejecutEventAppRoute(path: string): void };
    ejecutEventAppRoute('/credit-payment/consult-home');
  });
  await expectRefusal(page, 'Sin créditos por pagar');
  await app.tapNews(LINE);
  await expectRefusal(page, 'Error del servicio');
  // The refused request must leave nothing behind, neither new data nor the credit of the company
  // before.
  expect(await kept(page, 'line_turn_initial')).toBeNull();

  await app.chooseCompany('Inversiones Lumaraya');
  await app.tapNews(LINE);
  await expectRefusal(page, 'Sin cuentas disponibles');
});

test('a banner that still loads opens nothing once another company is chosen', async ({ app, bank, page }) => {
  await bank.nextCall('/user/api/customer/tutorial-request', { refuse: 'nobody.knows' });
  // The failing answer is held too, so that its dialog comes while the credits are still loading.
  // With the overlay gone, the user can change the company in the middle of the request.
  const tellFailure = await hold(page, TUTORIAL);
  const answerInquiry = await hold(page, INQUIRY);
  await app.signInWith(1, '44000001');
  await app.tapNews(CREDITS);
  // This dialog takes away the loading overlay.
  tellFailure();
  await expectRefusal(page, 'Error del servicio');
  await app.chooseCompany('Distribuidora Norpampa');
  // This answer was requested for the first company. It may not open the page now, and the next
  // tap must give the result for the new company.
  answerInquiry();
  await app.tapNews(CREDITS);
  await expectRefusal(page, 'Sin créditos por pagar');
});

test('a foreigner with several new accounts reads why the pages do not open', async ({ app, page }) => {
  await app.signInWith(3, 'CN000001');
  await expect(cards(page)).toHaveText([LINE, TOKEN, OPENING, CREDITS]);
  await app.tapNews(LINE);
  await expectRefusal(page, 'No pudimos continuar con el proceso');
  await app.tapNews(OPENING);
  await expectRefusal(page, 'Tienes varias Cuentas Merantia en proceso de apertura');
  // Unlike the other two, this card does open its page; the reason why the token can't be had is
  // passed on in the storage.
  await app.tapNews(TOKEN);
  await page.waitForURL('**/token/affiliation');
  expect(await kept(page, 'error_token_type')).toBe('device');
});

test('a user whose face checks are locked can get neither token nor credit', async ({ app, bank, page }) => {
  await app.signInWith(5, 'PA000001');
  await app.tapNews(LINE);
  await expectRefusal(page, 'por el momento no puedes realizar tu solicitud');
  await app.tapNews(TOKEN);
  await expectRefusal(page, 'por el momento no puedes afiliarte al Token Digital');
  // When the check itself fails, the user must read about an error of the service and not that the
  // face checks are locked.
  await bank.nextCall('/user/api/biometrics/validate', { refuse: 'ServerError' });
  await app.tapNews(TOKEN);
  await expectRefusal(page, '¡Ups! Error del servicio');
  // Opening an account doesn't depend on the locked checks, so this card still leads on.
  await app.tapNews(OPENING);
  await page.waitForURL('**/onboarding/onboarding-enabled');
});

test('the token is offered only to users who can have one, and warns on another user’s phone', async ({
  app,
  page,
}) => {
  // Stands for a phone on which another user has already registered the token.
  await page.addInitScript(() =>
    localStorage.setItem('quenora-sandbox', '{"digitalToken":"registered","digitalTokenUser":"qno-1002"}'),
  );
  await app.signInWith(1, '40000002');
  // The exact list shows that the token is missing here. The third user below does get the card,
  // and the page then receives the reason "company".
  await expect(cards(page)).toHaveText([LINE, CREDITS]);

  await app.signInWith(1, '40000007');
  await page.getByRole('button', { name: 'Omitir' }).click();
  await expect(cards(page)).toHaveText([LINE, CREDITS]);

  await app.signInWith(1, '40000006');
  await expect(cards(page)).toHaveText([LINE, TOKEN, CREDITS]);
  await app.tapNews(TOKEN);
  await page.waitForURL('**/token/affiliation');
  expect(await kept(page, 'error_token_type')).toBe('company');
});
