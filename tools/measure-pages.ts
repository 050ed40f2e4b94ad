// npm run measure -- transfers "money exchange": measures only these areas or flows.
import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { startServer } from '../sandbox/server.ts';
import { ABROAD_FLOWS } from './flows/abroad.ts';
import { ACCOUNT_FLOWS } from './flows/accounts.ts';
import { AUTHORIZATION_FLOWS } from './flows/authorizations.ts';
import { CREDIT_FLOWS } from './flows/credits.ts';
import { type Flow, measureFlow } from './flows/flow.ts';
import { measureHome } from './flows/home.ts';
import { ONBOARDING_FLOWS } from './flows/onboarding.ts';
import { OPERATION_FLOWS } from './flows/operations.ts';
import { PASSWORD_FLOWS } from './flows/passwords.ts';
import { PAYMENT_FLOWS } from './flows/payments.ts';
import { measureStart } from './flows/start.ts';
import { TAX_FLOWS } from './flows/taxes.ts';
import { TOKEN_FLOWS } from './flows/token.ts';
import { TRANSFER_FLOWS } from './flows/transfers.ts';
import { bestOf, isMet, printHead, printResults, type Result } from './lib/results.ts';
import { giveUp, root } from './lib/set-up.mjs';
import { browserName, SLOWER } from './lib/slow-phone.ts';

/** A flow that misses an aim is measured this often, because other programs may have slowed it down. */
const MAX_TRIES = 2;

const AREAS: Readonly<Record<string, readonly Flow[]>> = {
  abroad: ABROAD_FLOWS,
  accounts: ACCOUNT_FLOWS,
  authorizations: AUTHORIZATION_FLOWS,
  credits: CREDIT_FLOWS,
  onboarding: ONBOARDING_FLOWS,
  operations: OPERATION_FLOWS,
  passwords: PASSWORD_FLOWS,
  payments: PAYMENT_FLOWS,
  taxes: TAX_FLOWS,
  token: TOKEN_FLOWS,
  transfers: TRANSFER_FLOWS,
};

interface Measurement {
  readonly area: string;
  readonly name: string;
  readonly measure: () => Promise<readonly Result[]>;
}

const serve = (build: string) => startServer({ port: 0, appFolder: join(root, 'dist', build, 'browser') });
const bank = await serve('production');
// Outside the bank's shell nobody signs in to its own build: from the home on, the sandbox build stands in.
const sandbox = await serve('sandbox');

const all: readonly Measurement[] = [
  { area: 'start', name: 'start', measure: () => measureStart(bank.url) },
  { area: 'home', name: 'home', measure: () => measureHome(sandbox.url) },
  ...Object.entries(AREAS).flatMap(([area, flows]) =>
    flows.map((flow) => ({ area, name: flow.name, measure: () => measureFlow(sandbox.url, flow) })),
  ),
];
const wanted = process.argv.slice(2);
const names = new Set(all.flatMap(({ area, name }) => [area, name]));
const unknown = wanted.find((name) => !names.has(name));
if (unknown) giveUp(`There is no area or flow "${unknown}": choose from ${[...names].join(', ')}.`);
const chosen = all.filter(({ area, name }) => !wanted.length || wanted.includes(area) || wanted.includes(name));

console.log(`\n${await browserName()} on a processor slowed down ${SLOWER} times\n`);
printHead();
let missed = 0;
const failed: string[] = [];

async function report({ name, measure }: Measurement): Promise<void> {
  try {
    let results = await measure();
    for (let tries = 1; tries < MAX_TRIES && !results.every(isMet); tries++) results = bestOf(results, await measure());
    printResults(name, results);
    missed += results.filter((result) => !isMet(result)).length;
  } catch (error) {
    failed.push(name);
    console.log(`\n${name}\n  FAILED ${String(error)}`);
  }
}

/** A browser needs up to four processors. With fewer, the browsers would slow each other down. */
const browsers = Math.max(1, Math.floor(availableParallelism() / 4));
const waiting = [...chosen];
await Promise.all(
  Array.from({ length: browsers }, async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) await report(next);
  }),
);
await bank.close();
await sandbox.close();

console.log(`\n${missed ? `${missed} aims not met` : 'All aims met'}`);
if (failed.length) giveUp(`Not measured: ${failed.join(', ')}`);
