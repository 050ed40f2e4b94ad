/*
 * Builds the page that shows the app in a phone, and serves it with its scripts, styles and font.
 * The tables of settings, people and values are turned into HTML by small templates, and the names
 * and data attributes written there are what phone.js reads: a select's name tells it where a
 * change goes, and a button's data tell it what to copy or whom to sign in. createPhone registers
 * the page and a fixed list of files, so the browser can fetch nothing else through it.
 */
import { Hono } from 'hono';
import { html, raw } from 'hono/html';
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { sendFile } from '../app-files.ts';
import type { Outcome } from '../rules/world.ts';
import { CARD_PASSWORD, WEB_PASSWORD } from '../rules/seed/people.ts';
import { DEMO_PEOPLE, FIRST_PEOPLE, HOW_TO_SIGN_IN, type DemoPerson } from './demo-people.ts';
import { DEMO_VALUES } from './demo-values.ts';

/**
 * The raw mark keeps Hono from escaping the SVG, so names should come from the tables here and not
 * from a request. The file is read again whenever the page is drawn.
 */
const icon = (name: string) =>
  raw(readFileSync(new URL(import.meta.resolve(`@phosphor-icons/core/duotone/${name}-duotone.svg`)), 'utf8'));

/**
 * One drop-down list of the phone page.
 */
interface Setting {
  /**
   * Becomes the name of the select. Unless phone.js handles that name itself, it is also the key
   * in local storage, so renaming it here cuts the link to the code that reads the setting.
   */
  readonly name: string;
  readonly label: string;
  /**
   * From the stored value to the text shown. The first entry is what an untouched select displays,
   * but JavaScript puts whole-number keys first, in rising order: the dollar's 0, 25 and -25 stay
   * in this order because -25 doesn't count as such a key.
   */
  readonly options: Readonly<Record<string, string>>;
}

/** Settings of the simulated phone. The first value of each is the default. The app's stand-ins use the same names. */
const ANSWERS: readonly Setting[] = [
  {
    name: 'faceCapture',
    label: 'Selfie',
    options: { 1: 'Taken', 2: 'No camera', 3: 'Cancelled', 4: 'Too slow' },
  },
  { name: 'digitalToken', label: 'Digital token', options: { none: 'None', registered: 'This phone' } },
  {
    name: 'tokenRefuses',
    label: 'The token refuses',
    options: {
      nothing: 'Nothing',
      register: 'To be set up',
      unregister: 'To be removed',
      generateOTP: 'To make codes',
    },
  },
  { name: 'tokenDelay', label: 'The token answers', options: { 0: 'At once', 3000: 'After 3 seconds' } },
  { name: 'pinning', label: 'Bank’s certificate', options: { match: 'Right', mismatch: 'Wrong' } },
  { name: 'deviceRisk', label: 'Device-risk data', options: { present: 'There', absent: 'Missing' } },
  { name: 'recaptcha', label: 'reCAPTCHA', options: { ok: 'Passes', fail: 'Fails' } },
];

/** Features that campaigns can switch on. */
const CAMPAIGNS: readonly Setting[] = [
  { name: 'moneyExchange', label: 'Money exchange', options: { off: 'Not offered', on: 'Offered' } },
  { name: 'transfersWithCVD', label: 'Reserved rates', options: { on: 'Offered', off: 'Not offered' } },
];

/** The state in which the next request stays. */
const OUTCOMES: Readonly<Record<Outcome | '', string>> = {
  '': 'Goes its way',
  PENDING_OF_SIGNATURES: 'Waits for a signature',
  ON_PROCESS: 'Stays in process',
  TO_PROCESS: 'Stays on its way',
  PROCESSED: 'Is carried out at once',
  REJECTED: 'Is rejected',
  UNTOLD: 'Has no state',
};

/**
 * No option is marked as selected: the browser shows the first until phone.js fills in the stored
 * settings. A default therefore isn't in storage before somebody changes the switch, and readers
 * have to supply it themselves.
 */
const choice = ({ name, label, options }: Setting) => html`
  <label>
    ${label}
    <select name="${name}">
      ${Object.entries(options).map(([value, text]) => html`<option value="${value}">${text}</option>`)}
    </select>
  </label>
`;

/**
 * The browser turns these attributes into the camel-case names that signIn and the click handler
 * expect: data-card-keys arrives as cardKeys. A person without a token gets an empty
 * data-token-of, which counts as false there.
 */
const signInButton = ({ document, number, tokenOf }: DemoPerson, content: unknown) => html`
  <button
    data-document="${document}"
    data-number="${number}"
    data-password="${WEB_PASSWORD}"
    data-card-keys="${CARD_PASSWORD}"
    data-token-of="${tokenOf ?? ''}"
  >
    ${content}
  </button>
`;

const LINKS = {
  '': 'Choose',
  TRANSFER: 'Transfers',
  TIN: 'New transfer',
  CHANGE: 'Rate',
  OPERATE: 'Operate',
  EXCHANGE: 'Exchange',
};

/** The page with the app in a phone, people to sign in as, and switches for the phone's behaviour. */
const page = () =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <title>Quenora Empresas in a phone</title>
        <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover" />
        <link rel="icon" href="/favicon.svg" />
        <link rel="stylesheet" href="/sandbox/files/tokens.css" />
        <link rel="stylesheet" href="/sandbox/files/phone.css" />
        <script type="module" src="/sandbox/files/phone.js"></script>
      </head>
      <body>
        <main class="phone"><iframe src="/" title="Quenora Empresas" allow="clipboard-write"></iframe></main>

        <section class="people">
          <h1><img src="/favicon.svg" alt="" /> <b>Quenora</b> Empresas</h1>
          <p class="lead">A business bank in a phone, to try with made-up people and money.</p>
          <ul class="first">
            ${FIRST_PEOPLE.map(
              (person) => html`
                <li>
                  ${signInButton(
                    person,
                    html`<i aria-hidden="true">${person.name[0]}</i>
                      <b>Sign in as ${person.name}</b>
                      <span>${person.special}</span>`,
                  )}
                </li>
              `,
            )}
          </ul>

          <h2>Test cases</h2>
          <p>${HOW_TO_SIGN_IN}. People sign in with a tap, values are copied.</p>
          <details>
            <summary><i>${icon('users')}</i> People</summary>
            <ul>
              ${DEMO_PEOPLE.map(
                (person) => html`
                  <li>
                    ${signInButton(
                      person,
                      html`<b
                          ><small>${person.document}</small>
                          ${person.number.replace(/^(\d{4})(\d{4})(\d{4})(\d{4})$/, '$1 $2 $3 $4')}</b
                        >
                        <span>${person.special}</span>`,
                    )}
                  </li>
                `,
              )}
            </ul>
          </details>
          ${DEMO_VALUES.map(
            ({ field, icon: name, values }) => html`
              <details>
                <summary><i>${icon(name)}</i> ${field}</summary>
                <ul>
                  ${values.map(
                    ({ value, special }) => html`
                      <li>
                        <button data-copy="${value}"><b>${value}</b> <span>${special}</span></button>
                      </li>
                    `,
                  )}
                </ul>
              </details>
            `,
          )}
        </section>

        <form class="switches">
          <h2>The phone</h2>
          ${choice({ name: 'appState', label: 'App', options: { front: 'In front', background: 'Background' } })}
          ${ANSWERS.map(choice)} ${choice({ name: 'link', label: 'Open by a link', options: LINKS })}
          <h2>The bank</h2>
          ${CAMPAIGNS.map(choice)}
          ${choice({ name: 'dollarMoves', label: 'Dollar', options: { 0: 'Steady', 25: 'Rises', '-25': 'Falls' } })}
          ${choice({ name: 'nextOutcome', label: 'Next request', options: OUTCOMES })}
          ${choice({ name: 'knowsFaces', label: 'Recognises the selfie', options: { yes: 'Yes', no: 'No' } })}
          <button type="button">${icon('arrow-counter-clockwise')} Start the bank afresh</button>
        </form>
        <p class="note" role="status"></p>
      </body>
    </html>`;

/**
 * From the address in the browser to the file on disk. Imports inside a script need their own
 * entry: phone.js asks for ./sign-in.js, which the browser looks up as /sandbox/files/sign-in.js.
 */
const FILES: Readonly<Record<string, string>> = {
  '/sandbox/files/phone.css': import.meta.resolve('./phone.css'),
  '/sandbox/files/phone.js': import.meta.resolve('./phone.js'),
  '/sandbox/files/sign-in.js': import.meta.resolve('./sign-in.js'),
  '/sandbox/files/tokens.css': import.meta.resolve('../../src/styles/tokens.css'),
  '/sandbox/files/figtree.woff2': import.meta
    .resolve('@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2'),
  '/sandbox/tag.js': import.meta.resolve('./tag/tag.js'),
};

/** The page `/phone` and its files. */
export function createPhone(): Hono {
  const phone = new Hono();
  phone.get('/phone', (context) => {
    // Scripts, styles, pictures and frames may come from this origin alone, and inline scripts or
    // styles don't run. This is why the page passes its data in attributes and has its code in
    // files. The framed app fits the rule because it is served from the same origin.
    context.header('content-security-policy', "default-src 'self'; base-uri 'none'; form-action 'none'");
    // Drawn anew for each request, so the icons are read from disk every time.
    return context.html(page());
  });
  for (const [path, address] of Object.entries(FILES)) {
    // The addresses are file URLs from import.meta.resolve, so they have to become paths before
    // sending.
    phone.get(path, (context) => sendFile(context, fileURLToPath(address)));
  }
  return phone;
}
