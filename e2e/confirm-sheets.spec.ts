/*
 * Runs the payment confirmation sheets of the page `/kit` and checks that a payment reaches the
 * bank once, or not at all, whatever the user, the network or the phone does. The rows of `SHEETS`
 * go through the same two tests; the later tests take single sheets for special cases. `sheetOn`
 * holds the shared locators and steps, and each test compares what the opener of the sheet gets
 * with the requests `bank` has received. Confirming first fetches a validation key and then sends
 * the payment, so a delay on `KEY` leaves a gap in which a sheet can still be closed without
 * paying.
 */
import type { Locator, Page } from '@playwright/test';
import { type App, expect, nextTap, test } from './fixtures.ts';

const KEY = '/authentication/api/validation-key/get';
const TRANSFER = '/transfer/api/authorization/transfer';
/**
 * Long enough for many repeated taps: `hammer` clicks every 50 ms, which makes about 26 clicks
 * during one delayed answer.
 */
const SLOW_ANSWER_MS = 1300;

/** The bank does its work, but answers with this. */
const LOST = { lose: true };
const TIMEOUT = { answer: 'timeout' } as const;
const NO_REASON = { answer: 'no reason' } as const;
const EMPTY = { answer: 'empty' } as const;
const NO_DATA = { answer: 'no data' } as const;
const NO_NUMBER = { answer: 'no number' } as const;
const GARBLED = { answer: 'garbled' } as const;

/**
 * `code` tells whether the sheet asks for a token code, and `hears` is the unclear answer its
 * second test gets. Spreading the answers over the rows covers each kind without trying every
 * pair. `as const` keeps this a tuple, so that `OWN` and `SHEETS[2]` have exact types.
 */
const SHEETS = [
  { name: 'Own accounts', path: `${TRANSFER}/own/save`, code: false, hears: NO_DATA },
  { name: 'Own accounts, simple', path: `${TRANSFER}/own/save`, code: false, hears: TIMEOUT },
  { name: 'Third party', path: `${TRANSFER}/third/save`, code: true, hears: NO_REASON },
  { name: 'Other bank, CCE', path: `${TRANSFER}/cce/new/save`, code: true, hears: EMPTY },
  { name: 'Other bank, BCR', path: `${TRANSFER}/bcr/save`, code: true, hears: GARBLED },
  { name: 'Abroad', path: `${TRANSFER}/abroad/save`, code: true, hears: LOST },
  { name: 'Services', path: '/payment-bill/api/authorization/payment-bill/save', code: true, hears: NO_NUMBER },
  { name: 'Taxes', path: '/external-payment/api/sunat/authorization/save', code: true, hears: EMPTY },
  { name: 'Exchange', path: `${TRANSFER}/money-exchange/save`, code: false, hears: TIMEOUT },
] as const;
const [OWN] = SHEETS;

/**
 * Locators look up their element at each use, so they can be made before the sign-in and still
 * work after the app has restarted or a sheet has been opened again.
 */
function sheetOn(page: Page) {
  const sheet = page.locator('ion-modal.custom-modal');
  const confirm = sheet.getByRole('button', { name: 'Confirmar' });
  return {
    sheet,
    confirm,
    /** What the page that opened the sheet gets. */
    outcome: page.locator('qno-confirm-sheets-section output'),
    // `exact` is needed because "Own accounts" is also the beginning of "Own accounts, simple".
    async open(name: string): Promise<void> {
      await page.getByRole('button', { name, exact: true }).tap();
      await expect(confirm).toBeVisible();
    },
    /** Signs in on a phone that is the digital token, and opens the page with the sheets. */
    async signIn(app: App): Promise<void> {
      // Written before the sign-in, so that the app finds both settings when it runs.
      await page.evaluate(() => {
        localStorage.setItem('quenora-sandbox', '{"digitalToken":"registered"}');
        localStorage.setItem('quenora:validatePopover', 'true');
      });
      await app.signIn('40000002');
      // Changes the route from within the running app, through a function it puts on the global
      // object, instead of loading a new address.
      await page.evaluate(() => {
        (globalThis as unknown as { ejecutEventAppRoute(path: string): void }).ejecutEventAppRoute('/kit');
      });
      await page.waitForURL('**/kit');
    },
    // The default password is one the bank accepts; a test passes another to be refused. `code`
    // must match what the sheet shows at that moment, since filling a field that isn't there waits
    // until the test times out.
    async fill(code: boolean, password = 'Empresa1*'): Promise<void> {
      await sheet.getByPlaceholder('Ingresa tu clave web').fill(password);
      if (code) await sheet.getByPlaceholder('Ingresa tu clave Token').fill('123456');
    },
    /** Taps on and on until the sheet is gone, past any overlay. */
    hammer: () =>
      page.evaluate(() => {
        // The interval is never cleared. Once the sheet is gone the query finds nothing and `?.`
        // turns each further round into a no-op.
        setInterval(() => document.querySelector<HTMLElement>('ion-modal.custom-modal qno-button button')?.click(), 50);
      }),
  };
}

test.beforeEach(({ app }) => app.openApp('/kit'));

for (const { name, path, code, hears } of SHEETS) {
  test(`${name}: sends one payment, also with a slow bank and quick taps`, async ({ app, bank, page }) => {
    const { sheet, outcome, open, fill, hammer } = sheetOn(page);
    await app.enterAs('40000001');
    // Both calls are slow, so that the repeated clicks fall into the wait for the key as well as
    // into the wait for the payment.
    await bank.nextCall(KEY, { delay: SLOW_ANSWER_MS });
    await bank.nextCall(path, { delay: SLOW_ANSWER_MS });
    await open(name);
    await fill(code);
    await hammer();
    await expect(outcome).toHaveText(/^{"(status|success)":true}$/);
    await expect(sheet).toBeHidden();
    expect(await bank.received(path)).toHaveLength(1);
  });

  test(`${name}: a closed sheet sends nothing, and an unclear answer leads to a question`, async ({
    app,
    bank,
    page,
  }) => {
    const { sheet, confirm, outcome, open, fill } = sheetOn(page);
    await app.enterAs('40000001');
    await bank.nextCall(KEY, { delay: SLOW_ANSWER_MS });
    await open(name);
    await fill(code);
    // Click and dismissal happen in one call inside the page, so that the sheet begins to close
    // while the key is still 1300 ms away.
    await sheet.evaluate((modal: HTMLElement & { dismiss(): Promise<boolean> }) => {
      modal.querySelector<HTMLElement>('qno-button button')?.click();
      return modal.dismiss();
    });
    await expect(outcome).toHaveText('"closed"');
    await expect(page.locator('ion-loading')).toHaveCount(0);
    expect(await bank.received(path)).toHaveLength(0);

    await open(name);
    await fill(code, 'Empresa2*');
    await confirm.tap();
    await expect(sheet.getByText('Contraseña inválida')).toBeVisible();
    // Set only after the wrong password has been refused, because that attempt reaches the same
    // path and would use up the answer.
    await bank.nextCall(path, hears);
    await fill(code);
    await nextTap(page);
    await confirm.tap();
    await expect(outcome).toHaveText(/"OutcomeUnknown"/);
    // This sheet shows an extra notice, which has to be closed before the page beneath can be used
    // again.
    if (name === 'Abroad') {
      await expect(page.getByRole('alertdialog')).toContainText('Revisa tus movimientos antes de volver');
      await page.getByRole('button', { name: 'Entendido' }).tap();
    }

    // Another account would pay, but it is still the same payment.
    await page.getByLabel('Otra cuenta de cargo').check();
    await open(name);
    await fill(code);
    await confirm.tap();
    await expect(page.getByText('posiblemente ya ha sido realizada')).toBeVisible();
    await page.getByRole('button', { name: 'Cancelar' }).tap();
    await expect(confirm).toBeEnabled();
    // The closed sheet sent 0, the wrong password makes 1 and the unclear answer 2. Cancelling the
    // question must not add a third.
    expect(await bank.received(path)).toHaveLength(2);
  });
}

test('after a restart of the app, the user is asked before an unanswered payment is sent again', async ({
  app,
  bank,
  page,
}) => {
  const { confirm, outcome, open, fill, signIn } = sheetOn(page);
  const pay = async () => {
    await open(OWN.name);
    await fill(OWN.code);
    await confirm.tap();
  };
  await signIn(app);
  // A minute is far longer than the steps up to the restart, so the app never hears how this
  // payment ended.
  await bank.nextCall(OWN.path, { delay: 60_000 });
  await pay();
  // The restart must come after the bank has received the payment, or there would be nothing
  // unanswered to ask about.
  await expect.poll(() => bank.received(OWN.path)).toHaveLength(1);

  await signIn(app);
  await pay();
  await expect(page.getByRole('alertdialog', { name: 'Operación duplicada' })).toBeVisible();
  await page.getByRole('button', { name: 'Continuar' }).tap();
  await expect(outcome).toHaveText('{"status":true}');

  // The repeated payment has been answered, so the same payment goes through this time without a
  // question.
  await pay();
  await expect(outcome).toHaveText('{"status":true}');
  // One unanswered, one sent after "Continuar", and one new payment.
  expect(await bank.received(OWN.path)).toHaveLength(3);

  // The inner quotes are part of the value, which is stored as JSON. The bank's clear refusal then
  // reaches the opener as its message, unlike the unclear answers, which become `OutcomeUnknown`.
  await page.evaluate(() => sessionStorage.setItem('quenora:transfer_ticket', '"7654321"'));
  await pay();
  await expect(outcome).toContainText('El número de ticket ingresado no existe.');
});

test('quick taps open only one sheet, and “back” closes it until the payment is sent', async ({ app, bank, page }) => {
  const { sheet, confirm, outcome, open, fill, signIn } = sheetOn(page);
  await signIn(app);
  // Two clicks in one call run without a pause, so the second comes before any asynchronous
  // opening of the first sheet can finish. Separate Playwright clicks would leave time in between.
  await page.getByRole('button', { name: OWN.name, exact: true }).evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await expect(confirm).toBeVisible();
  await expect(sheet).toHaveCount(1);

  await bank.nextCall(KEY, { delay: SLOW_ANSWER_MS });
  await fill(OWN.code);
  await confirm.tap();
  await page.goBack();
  await expect(sheet).toHaveCount(0);
  await expect(page.locator('ion-loading')).toHaveCount(0);
  // Waits out the delay of the key, so that a payment sent on its late arrival would be counted
  // below.
  await page.waitForTimeout(SLOW_ANSWER_MS);
  expect(await bank.received(OWN.path)).toHaveLength(0);

  await open(OWN.name);
  await fill(OWN.code);
  await bank.nextCall(OWN.path, { delay: SLOW_ANSWER_MS });
  await confirm.tap();
  // From here on the payment is with the bank, and "back" must neither close the sheet nor leave
  // the page.
  await expect.poll(() => bank.received(OWN.path)).toHaveLength(1);
  // Each dialog does this, also one about something else.
  await page.locator('ion-loading').evaluate((overlay: HTMLElement & { dismiss(): unknown }) => overlay.dismiss());
  await page.goBack();
  await expect(outcome).toHaveText('{"status":true}');
  await expect(page).toHaveURL(/kit$/);
});

test('a notice of the page before stands above the sheet, not on its button', async ({ app, page }) => {
  const { sheet, open } = sheetOn(page);
  // A part that isn't on the page gives `NaN`. No comparison with `NaN` holds, so the poll goes on
  // instead of passing by accident.
  const box = async (part: Locator) => (await part.boundingBox()) ?? { y: NaN, height: NaN };
  await app.enterAs('40000001');
  await page.getByRole('button', { name: 'Nota: success' }).tap();
  const notice = page.locator('ion-toast .toast-wrapper');
  await expect(notice).toBeVisible();
  await open(OWN.name);
  // The distance from the lower edge of the notice to the upper edge of the sheet. With the sheet
  // at 400 and a notice at 340 that is 48 high, it is 400 − 340 − 48 = 12; a negative result means
  // they overlap.
  const gap = async () =>
    (await box(sheet.locator('.ion-page'))).y - (await box(notice)).y - (await box(notice)).height;
  // Polled because both parts may still be moving into place.
  await expect.poll(gap).toBeGreaterThanOrEqual(0);
  // The keyboard opens.
  await page.setViewportSize({ width: 390, height: 560 });
  await expect.poll(gap).toBeGreaterThanOrEqual(0);
});

test('the user can read where to find a token code, and learns that the session has ended elsewhere', async ({
  app,
  bank,
  page,
}) => {
  const { confirm, open, fill } = sheetOn(page);
  await app.enterAs('40000001');
  await open('Third party');
  await fill(true);
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Más información sobre el Token' }).tap();
  await expect(page.getByRole('heading', { name: '¿Cómo generar mi clave?' })).toBeVisible();
  await app.expectAccessible();
  await page.getByRole('button', { name: 'Cerrar' }).tap();
  await expect(confirm).toBeEnabled();

  // Set after the help has been read, so that the refusal meets the confirmation, which uses the
  // fields filled in above.
  await bank.nextCall(KEY, { refuse: 'SessionClosed' });
  await confirm.tap();
  await expect(page.getByRole('alertdialog')).toContainText('Has iniciado sesión en una nueva ventana');
  await page.getByRole('button', { name: 'Entendido' }).tap();
  await page.waitForURL('**/login');
});

test('the phone that is the digital token makes the codes, until the bank refuses them', async ({
  app,
  bank,
  page,
}) => {
  const { sheet, confirm, outcome, open, fill } = sheetOn(page);
  const phoneIsToken = (digitalToken: 'none' | 'registered') =>
    page.evaluate((setting) => localStorage.setItem('quenora-sandbox', setting), JSON.stringify({ digitalToken }));
  const { name, path } = SHEETS[2];
  await app.enterAs('40000002');
  // The app's own note that a digital token exists is separate from what the phone can do. With
  // `none` below, the sheet promises an automatic code that the phone then can't make.
  await page.evaluate(() => localStorage.setItem('quenora:has_digital_token', 'true'));
  await phoneIsToken('none');
  await open(name);
  await expect(sheet.getByText('validada de forma automática con tu Token digital.')).toBeVisible();
  await expect(sheet.getByPlaceholder('Ingresa tu clave Token')).toHaveCount(0);
  // This sheet normally needs a code, but in this mode it has no field for one.
  await fill(false);
  await confirm.tap();
  await page.getByRole('button', { name: 'Entendido' }).tap();
  expect(await bank.received(path)).toHaveLength(0);

  await phoneIsToken('registered');
  await nextTap(page);
  await confirm.tap();
  await expect(outcome).toHaveText('{"status":true}');
  // Nobody has typed this code; it comes from the phone, and `tokenType` goes with it. Index 0 is
  // right because the attempt without a code has sent nothing.
  expect((await bank.received(path))[0]?.body).toMatchObject({ credentials: { token: '123456' }, tokenType: 'D' });

  // The sheet of a transfer abroad doesn't stay open without a code.
  await phoneIsToken('none');
  await open('Abroad');
  await fill(false);
  await confirm.tap();
  await expect(outcome).toHaveText('{"success":false}');
  await page.getByRole('button', { name: 'Entendido' }).tap();
  await phoneIsToken('registered');

  // With this status the bank refuses the phone's codes, although the phone itself still makes
  // them.
  await bank.order({ tokens: { '40000002': { digitalTokenStatus: ' ' } } });
  await open('Third party');
  await fill(false);
  await confirm.tap();
  await expect(outcome).toContainText('STAT_USER_UNKNOWN');
  await open('Third party');
  // Works only if the field for the code is back: after the refusal, the sheet asks the user to
  // type it again.
  await fill(true);
  await expect(confirm).toBeEnabled();
});
