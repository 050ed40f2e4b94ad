import type { Locator, Page } from '@playwright/test';
import { CARD_PASSWORD, WEB_PASSWORD } from '../../sandbox/rules/seed/people.ts';
import type { Result } from '../lib/results.ts';
import { signInButton, readFelt, openSandbox, type Sight, timeTo, withSlowPhone } from '../lib/slow-phone.ts';

const DOCUMENT_CARD = 99;

/** Milliseconds on top of the bank's answers: until another page or a sheet is open, and until a tap shows. */
export const PAGE_AIM = 400;
export const SHEET_AIM = 300;
export const ANSWER_AIM = 100;
/** Share of the screen that may move while the user looks at it. */
const SHIFT_AIM = 0.05;

interface Step {
  /** Name of the result. */
  readonly to: string;
  /** Preparation such as filling in a form. Not measured. */
  readonly before?: (page: Page) => Promise<unknown>;
  readonly tap: (page: Page) => Locator;
  /** What appears, if the tap opens no new page. */
  readonly until?: Sight;
  /** Milliseconds, if it isn't the aim for a new page. */
  readonly aim?: number;
}

/** The rows of a list, or that it has none: the month may have just begun. The next step opens the month before. */
export const LIST = '.shown';

/** A series of measured taps. */
export interface Flow {
  readonly name: string;
  /** Type and number of the document: 1 DNI, 3 CE, 5 passport, 99 card. */
  readonly user: readonly [documentType: number, documentNumber: string];
  /** Where it begins. At sign-in, the document and the password are typed already. */
  readonly from?: 'home' | 'sign-in';
  readonly steps: readonly Step[];
}

export const measureFlow = (url: string, { user, from = 'home', steps }: Flow): Promise<Result[]> =>
  withSlowPhone(async (page) => {
    await signIn(page, url, user, from);
    const results: Result[] = [];
    let slowest: Result = { what: '', value: 0 };
    // Forgets what happened before the first step.
    const { moved: movedBefore } = await readFelt(page);
    for (const step of steps) {
      results.push(await measureStep(page, step));
      const { slowest: value } = await readFelt(page);
      if (value >= slowest.value) slowest = { what: 'slowest tap or key', where: step.to, value, aim: ANSWER_AIM };
    }
    const { moved } = await readFelt(page);
    return [...results, slowest, { what: 'layout shift', value: moved - movedBefore, aim: SHIFT_AIM, digits: 3 }];
  });

async function measureStep(page: Page, { to, before, tap, until, aim = PAGE_AIM }: Step): Promise<Result> {
  try {
    await before?.(page);
    const target = tap(page);
    // Scrolls to the button, which the user would see already.
    await target.focus();
    await page.waitForTimeout(300);
    return { what: to, value: await timeTo(page, target, until), aim };
  } catch (error) {
    throw new Error(`on the way to ${to}: ${String(error)}`, { cause: error });
  }
}

async function signIn(page: Page, url: string, [documentType, documentNumber]: Flow['user'], from: Flow['from']) {
  await page.addInitScript((remembered) => {
    localStorage.setItem('quenora:validatePopover', 'true');
    localStorage.setItem('quenora:document_remember', remembered);
  }, JSON.stringify({ documentType, documentNumber }));
  await openSandbox(page, url);
  await signInButton(page).click();
  if (documentType === DOCUMENT_CARD) await typeCardKeys(page);
  else await page.getByPlaceholder('Ingresa tu contraseña').fill(WEB_PASSWORD);
  if (from === 'home') {
    await page.locator('qno-sign-in').getByRole('button', { name: 'Ingresar' }).click();
    await page.locator('qno-home li .balance').first().waitFor();
  }
  // What the app loads ahead while the user looks around.
  await page.waitForTimeout(3000);
}

async function typeCardKeys(page: Page): Promise<void> {
  await page.getByRole('button', { name: /^Contraseña/ }).click();
  const keypad = page.locator('qno-keyboard-modal');
  for (const key of CARD_PASSWORD) await keypad.getByRole('button', { name: key, exact: true }).click();
  await keypad.waitFor({ state: 'hidden' });
}
