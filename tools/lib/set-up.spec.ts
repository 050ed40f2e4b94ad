import assert from 'node:assert/strict';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { packagesAreComplete } from './set-up.mjs';

const a = { version: '2.0.0' };
const part = { version: '1.0.0', optional: true, cpu: [process.arch] };
const wanted = {
  '': {},
  'node_modules/a': a,
  'node_modules/part-for-here': { ...part, os: [process.platform] },
  'node_modules/part-for-elsewhere': { ...part, os: ['elsewhere'] },
};

const cases: [string, object | undefined, boolean][] = [
  ['a fresh clone', undefined, false],
  ['everything for this machine', { 'node_modules/a': a, 'node_modules/part-for-here': part }, true],
  ['an older version', { 'node_modules/a': { version: '1.9.0' }, 'node_modules/part-for-here': part }, false],
  ['a package missing', { 'node_modules/part-for-here': part }, false],
  ['a part for this machine left out', { 'node_modules/a': a }, false],
];

for (const [name, installed, complete] of cases) {
  test(`finds out whether packages must be installed: ${name}`, (context) => {
    const folder = mkdtempSync(join(tmpdir(), 'packages-'));
    context.after(() => rmSync(folder, { recursive: true }));
    writeFileSync(join(folder, 'package-lock.json'), JSON.stringify({ packages: wanted }));
    if (installed) {
      mkdirSync(join(folder, 'node_modules'));
      writeFileSync(join(folder, 'node_modules/.package-lock.json'), JSON.stringify({ packages: installed }));
    }
    assert.equal(packagesAreComplete(folder), complete);
  });
}
