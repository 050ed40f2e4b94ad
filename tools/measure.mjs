// @ts-check
// npm run measure: how fast the app is on a slow phone.
import { spawnSync } from 'node:child_process';
import { findBrowser } from './lib/browser.mjs';
import { giveUp, root, setUp } from './lib/set-up.mjs';

const node = setUp();
if (!findBrowser()) giveUp('Measuring needs Chromium or Chrome: install one and put it on the PATH.');
for (const script of [
  ['tools/build.ts', 'production'],
  ['tools/build.ts', 'sandbox'],
  ['tools/measure-pages.ts', ...process.argv.slice(2)],
]) {
  const { status } = spawnSync(node, script, { cwd: root, stdio: 'inherit' });
  if (status !== 0) process.exit(1);
}
