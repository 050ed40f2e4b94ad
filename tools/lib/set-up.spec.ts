import assert from 'node:assert/strict';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';
import { packagesAreComplete } from './set-up.mjs';

const wanted = {
  '': {},
  'node_modules/a': { version: '2.0.0' },
  'node_modules/b': { version: '1.0.0', optional: true },
};

const cases: [string, object | undefined, boolean][] = [
  ['a fresh clone', undefined, false],
  [
    'all packages there, one that this machine has no use for left out',
    { 'node_modules/a': { version: '2.0.0' } },
    true,
  ],
  ['an older version of a package', { 'node_modules/a': { version: '1.9.0' } }, false],
  ['a package missing', { 'node_modules/b': { version: '1.0.0' } }, false],
];

for (const [name, installed, complete] of cases) {
  test(`tells whether packages must be installed: ${name}`, (context) => {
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
