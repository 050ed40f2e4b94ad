// node tools/build.ts sandbox|production: builds the app, unless nothing has changed since the last build.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { environment, monitoring, placeholders } from '../src/environments/environment.production.ts';
import { giveUp, root } from './lib/set-up.mjs';
import { finishStartPage, preload } from './lib/start-page.ts';

const SOURCES = ['src', 'public', 'tools/lib'];
const CONFIGURATION = ['angular.json', 'package-lock.json', 'tsconfig.json', 'tsconfig.app.json', '.postcssrc.json'];

/** Global name of the phone's stand-ins. The bank's build must not contain it. */
const STAND_IN_MARK = 'quenoraSandbox';
/** Part of Ionic's gesture for going back. Ionic shows no page before it has loaded this code. */
const GESTURE_MARK = 'goback-swipe';

const production = process.argv[2] === 'production';
const folder = join(root, 'dist', production ? 'production' : 'sandbox');
const startPage = join(folder, 'browser/index.html');
const stamp = `${folder}.stamp`;

function filesIn(path: string): string[] {
  return readdirSync(path, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name));
}

function fingerprint(): string {
  const hash = createHash('sha256');
  const sources = SOURCES.flatMap((source) => filesIn(join(root, source))).filter((file) => !file.endsWith('.spec.ts'));
  for (const file of [...sources.sort(), ...CONFIGURATION.map((name) => join(root, name))]) {
    hash.update(file.slice(root.length)).update(readFileSync(file));
  }
  if (production) hash.update(JSON.stringify({ environment, monitoring }));
  return hash.digest('hex');
}

function build(): void {
  console.log('Building the app…');
  if (production) {
    mkdirSync(join(root, '.cache'), { recursive: true });
    writeFileSync(
      join(root, '.cache/environment.production.ts'),
      `export const environment = ${JSON.stringify(environment)};\n`,
    );
  }
  const ng = join(root, 'node_modules/@angular/cli/bin/ng.js');
  const configuration = production ? 'production' : 'sandbox';
  const { status } = spawnSync(process.execPath, [ng, 'build', '--configuration', configuration, '--no-progress'], {
    cwd: root,
    stdio: 'inherit',
  });
  if (status !== 0) giveUp('The app could not be built: the messages above say where.');
  const scriptWith = (mark: string) =>
    filesIn(folder).find((file) => file.endsWith('.js') && readFileSync(file).includes(mark));
  const page = preload(readFileSync(startPage, 'utf8'), basename(scriptWith(GESTURE_MARK) ?? ''));
  writeFileSync(startPage, production ? finishStartPage(page, environment, monitoring) : page);
  if (!production) return;
  const played = scriptWith(STAND_IN_MARK);
  if (played) giveUp(`The build for the bank holds stand-ins of the phone: ${played}`);
}

const sources = fingerprint();
if (!existsSync(startPage) || !existsSync(stamp) || readFileSync(stamp, 'utf8') !== sources) {
  build();
  writeFileSync(stamp, sources);
}
if (production && placeholders.length) console.log(`Note: placeholders stand in for ${placeholders.join(', ')}`);
