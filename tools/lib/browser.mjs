// @ts-check
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

// The headless shell needs half the processor time.
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];
const USUAL_PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Google\\Chrome\\Application\\chrome.exe',
  '/snap/bin/chromium',
];

/** @param {string} file */
function runs(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** @param {string[]} names */
function onPath(names) {
  const folders = (process.env.PATH ?? '').split(delimiter).filter(Boolean);
  return folders.flatMap((folder) => names.map((name) => join(folder, name)));
}

/** Path of this machine's Chromium or Chrome, if there is one. */
export function findBrowser() {
  return [...onPath(NAMES), ...USUAL_PLACES].find(runs);
}

/** Paths of WebKit's driver, which brings its browser, and of the screen that this browser needs. */
export function findWebKit() {
  const driver = onPath(['WebKitWebDriver']).find(runs);
  const screen = onPath(['Xvfb']).find(runs);
  return driver && screen ? { driver, screen } : undefined;
}

export const installBrowser = () => install('Chromium', 'chromium-headless-shell');
/** The engine of all browsers on iPhones. */
export const installWebKit = () => install('WebKit', 'webkit2gtk-driver', 'xvfb');

/**
 * Installs packages of Debian, if that is possible without a password.
 * @param {string} name @param {string[]} packages
 */
function install(name, ...packages) {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return;
  console.log(`Installing ${name} (a minute or so, once)…`);
  const options = { env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
  spawnSync('apt-get', ['update', '-q'], options);
  spawnSync('apt-get', ['install', '-qy', ...packages], options);
}
