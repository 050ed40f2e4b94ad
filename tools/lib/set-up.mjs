// @ts-check
// Runs on any Node from 18 on, before the packages are installed. So it may only use Node's own modules.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));

/**
 * Ends the program with a message that says what to do.
 * @param {string} sentence
 * @returns {never}
 */
export function giveUp(sentence) {
  console.error(sentence);
  process.exit(1);
}

/**
 * Whether all packages are installed. It compares versions, so it also notices another branch or an unfinished
 * installation.
 * @param {string} folder
 */
export function packagesAreComplete(folder) {
  const installed = join(folder, 'node_modules', '.package-lock.json');
  if (!existsSync(installed)) return false;
  const read = (/** @type {string} */ file) => JSON.parse(readFileSync(file, 'utf8')).packages;
  const present = read(installed);
  return Object.entries(read(join(folder, 'package-lock.json'))).every(([path, wanted]) => {
    if (!path) return true;
    return present[path] ? present[path].version === wanted.version : wanted.optional && !isForThisMachine(wanted);
  });
}

/** @param {{ os?: string[], cpu?: string[], libc?: string[] }} part */
function isForThisMachine({ os, cpu, libc }) {
  return os?.includes(process.platform) && cpu?.includes(process.arch) && !libc?.includes('musl');
}

/** @param {string} node @param {string[]} command */
function npm(node, ...command) {
  const options = { cwd: root, stdio: /** @type {const} */ ('inherit') };
  const script = process.env.npm_execpath;
  const { status } = script
    ? spawnSync(node, [script, ...command, '--loglevel=error'], options)
    : spawnSync('npm', [...command, '--loglevel=error'], { ...options, shell: process.platform === 'win32' });
  if (status !== 0) giveUp('The packages could not be installed: npm says why above.');
}

function installPackages() {
  console.log('Installing packages (a minute or so, once)…');
  npm(process.execPath, 'ci');
  // npm doesn't install packages that need a newer Node than its own.
  if (!packagesAreComplete(root)) npm(findNode(), 'install', '--no-save');
}

/**
 * The Node from the packages, because the tools need a newer one than most machines have. Older versions of npm don't
 * link it, so this looks into its package.
 */
function findNode() {
  const { optionalDependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8'));
  const packaged = Object.keys(optionalDependencies)
    .flatMap((name) => ['node', 'node.exe'].map((file) => join(root, 'node_modules', name, 'bin', file)))
    .find(existsSync);
  if (packaged) return packaged;
  if (Number(process.versions.node.split('.')[0]) >= 24) return process.execPath;
  return giveUp('No Node 24 comes packaged for this kind of machine: install Node 24 and try again.');
}

/** Prepares the workspace. Returns the Node for everything else. */
export function setUp() {
  if (Number(process.versions.node.split('.')[0]) < 18) {
    giveUp(`Node ${process.versions.node} is too old: install Node 18 or newer.`);
  }
  if (!packagesAreComplete(root)) installPackages();
  const node = findNode();
  process.env.PATH = [dirname(node), join(root, 'node_modules', '.bin'), process.env.PATH].join(delimiter);
  const pictures = spawnSync(node, ['tools/icons.ts'], { cwd: root, stdio: 'inherit' });
  if (pictures.status !== 0) giveUp('The pictures could not be written: the message above says which.');
  return node;
}
