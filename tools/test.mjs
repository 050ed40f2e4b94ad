// @ts-check
// npm test: prepares the workspace and runs all checks. `npm test -- types lint` runs only these steps, and
// `npm test -- unit FILE` or `npm test -- stories "WORDS OF A TITLE"` only these tests.
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser, findWebKit, installBrowser, installWebKit } from './lib/browser.mjs';
import { giveUp, root, setUp } from './lib/set-up.mjs';
import { runSteps } from './lib/steps.mjs';

const reports = mkdtempSync(join(tmpdir(), 'quenora-test-'));
const report = (/** @type {string} */ name) => join(reports, name);
const readJson = (/** @type {string} */ name) => JSON.parse(readFileSync(report(name), 'utf8'));

/** Node's own test runner. @param {string} name @param {string} files @returns {import('./lib/steps.mjs').Step} */
const nodeTests = (name, files) => ({
  name,
  command:
    'node --test --test-reporter=spec --test-reporter-destination=stdout ' +
    `--test-reporter=tap --test-reporter-destination=${report(`${name}.tap`)} ${files}`,
  counts: () => {
    const tap = readFileSync(report(`${name}.tap`), 'utf8');
    const sum = (/** @type {string} */ kind) => Number(tap.match(new RegExp(`^# ${kind} (\\d+)$`, 'm'))?.[1]);
    return { passed: sum('pass'), failed: sum('fail') + sum('cancelled') };
  },
});

/** @type {import('./lib/steps.mjs').Step[]} They run in parallel, so the slow ones come first. */
const checks = [
  {
    name: 'unit',
    command: `ng test --watch=false --reporters=default --reporters=json --output-file=${report('unit.json')}`,
    counts: () => ({ passed: readJson('unit.json').numPassedTests, failed: readJson('unit.json').numFailedTests }),
  },
  { name: 'lint', command: 'eslint --cache --cache-location .cache/eslint --max-warnings 0 .' },
  { name: 'types', command: 'ngc -p tsconfig.spec.json --noEmit && tsc -p tsconfig.node.json' },
  { name: 'production', command: 'node tools/build.ts production' },
  { name: 'sandbox', command: 'node tools/build.ts sandbox' },
  nodeTests('bank', '"{sandbox,tools}/**/*.spec.ts"'),
  { name: 'format', command: 'prettier --check --log-level warn --cache --cache-location .cache/prettier .' },
  { name: 'unused', command: 'knip --no-config-hints' },
  { name: 'imports', command: 'depcruise src sandbox e2e tools' },
];

/** @type {import('./lib/steps.mjs').Step} */
const stories = {
  name: 'stories',
  command: 'playwright test --reporter=dot,json',
  env: { PLAYWRIGHT_JSON_OUTPUT_FILE: report('stories.json') },
  counts: () => {
    const { expected, unexpected } = readJson('stories.json').stats;
    return { passed: expected, failed: unexpected };
  },
};

const iphone = nodeTests('iphone', 'e2e/iphone-walk.ts');

/** They run at the end, because a busy machine would slow them down. Both need the built app. */
const inBrowsers = [stories, iphone];

const wanted = process.argv.slice(2);
const names = [...checks, ...inBrowsers].map(({ name }) => name);
const [chosen, tests] = wanted;
const option = { unit: '--include', stories: '--grep' }[chosen ?? ''];
if (option && tests && !names.includes(tests)) {
  for (const step of [...checks, stories]) if (step.name === chosen) step.command += ` ${option} "${tests}"`;
  wanted.splice(1, 1);
}
const unknown = wanted.find((name) => !names.includes(name));
if (unknown) giveUp(`There is no step "${unknown}": choose from ${names.join(', ')}.`);
if (inBrowsers.some(({ name }) => wanted.includes(name))) wanted.push('sandbox');
const isWanted = (/** @type {{ name: string }} */ { name }) => wanted.length === 0 || wanted.includes(name);

const started = Date.now();
setUp();
if (isWanted(stories) && !findBrowser()) {
  installBrowser();
  if (!findBrowser()) giveUp('The browser stories need Chromium or Chrome: install one and put it on the PATH.');
}
if (isWanted(iphone) && !findWebKit()) installWebKit();

const first = await runSteps(checks.filter(isWanted), root);
const last = await runSteps(inBrowsers.filter(isWanted), root);
rmSync(reports, { recursive: true });

const passed = first.passed + last.passed;
const failed = first.failed + last.failed;
console.log(`\nTook ${Math.round((Date.now() - started) / 1000)} s`);
console.log(`${passed} passed, ${failed} failed`);
process.exit(failed ? 1 : 0);
