// @ts-check
// Runs on any Node from 18 and before anything is installed: only Node's own modules here.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));
const bin = join(root, 'node_modules', '.bin');

/**
 * Ends the program with one sentence that the user can act on.
 * @param {string} sentence
 * @returns {never}
 */
export function giveUp(sentence) {
  console.error(sentence);
  process.exit(1);
}

/**
 * Compares versions rather than dates, so that a fresh clone, a switched branch and a half-finished install all show.
 * @param {string} folder
 */
export function packagesAreComplete(folder) {
  const installed = join(folder, 'node_modules', '.package-lock.json');
  if (!existsSync(installed)) return false;
  const read = (/** @type {string} */ file) => JSON.parse(readFileSync(file, 'utf8')).packages;
  const present = read(installed);
  return Object.entries(read(join(folder, 'package-lock.json'))).every(([path, wanted]) => {
    if (!path) return true;
    return present[path] ? present[path].version === wanted.version : wanted.optional;
  });
}

function installPackages() {
  console.log('Installing packages (a minute or so, once)…');
  const command = ['ci', '--loglevel=error'];
  const npm = process.env.npm_execpath;
  const { status } = npm
    ? spawnSync(process.execPath, [npm, ...command], { cwd: root, stdio: 'inherit' })
    : spawnSync('npm', command, { cwd: root, stdio: 'inherit', shell: process.platform === 'win32' });
  if (status !== 0) giveUp('The packages could not be installed: npm says why above.');
}

/** The Node that the packages bring along: the tools need a newer one than most machines have. */
function findNode() {
  const packaged = ['node', 'node.exe'].map((name) => join(bin, name)).find(existsSync);
  if (packaged) return packaged;
  if (Number(process.versions.node.split('.')[0]) >= 24) return process.execPath;
  return giveUp('No Node 24 comes packaged for this kind of machine: install Node 24 and try again.');
}

/** Makes the workspace ready and returns the Node that everything else runs on. */
export function setUp() {
  if (Number(process.versions.node.split('.')[0]) < 18) {
    giveUp(`Node ${process.versions.node} is too old: install Node 18 or newer.`);
  }
  if (!packagesAreComplete(root)) installPackages();
  process.env.PATH = bin + delimiter + process.env.PATH;
  const node = findNode();
  const pictures = spawnSync(node, ['tools/icons.ts'], { cwd: root, stdio: 'inherit' });
  if (pictures.status !== 0) giveUp('The pictures could not be written: the message above says which.');
  return node;
}
