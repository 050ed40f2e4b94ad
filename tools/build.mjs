// node tools/build.mjs sandbox|production: builds the app unless the last build was made from the same sources.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, readdirSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from './lib/set-up.mjs';

const SOURCES = ['src', 'public', 'angular.json', 'package-lock.json', 'tsconfig.json', 'tsconfig.app.json'];

/** @param {string} path @returns {string[]} */
function filesOf(path) {
  if (!existsSync(path)) return [];
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesOf(join(path, name)));
}

function fingerprint() {
  const hash = createHash('sha256');
  for (const file of SOURCES.flatMap((source) => filesOf(join(root, source)))) {
    if (!file.endsWith('.spec.ts')) hash.update(file.slice(root.length)).update(readFileSync(file));
  }
  return hash.digest('hex');
}

const configuration = process.argv[2] ?? 'sandbox';
const folder = join(root, 'dist', configuration);
const stamp = `${folder}.stamp`;
const sources = fingerprint();

if (
  !existsSync(stamp) ||
  readFileSync(stamp, 'utf8') !== sources ||
  !existsSync(join(folder, 'browser', 'index.html'))
) {
  console.log('Building the app…');
  const ng = join(root, 'node_modules', '@angular', 'cli', 'bin', 'ng.js');
  const { status } = spawnSync(process.execPath, [ng, 'build', '--configuration', configuration, '--no-progress'], {
    cwd: root,
    stdio: 'inherit',
  });
  if (status !== 0) process.exit(1);
  writeFileSync(stamp, sources);
}
