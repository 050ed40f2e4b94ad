// node tools/icons.ts: writes the app's pictures under public/assets from the table in icons/table.ts.
// node tools/icons.ts --png: makes the PNG files. They are part of the repository, because making them needs a browser.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { findBrowser } from './lib/browser.mjs';
import { draw } from './icons/draw.ts';
import { ICONS } from './icons/table.ts';

/**
 * The folder above tools, taken from the address of this module, so the script works from any
 * current directory.
 */
const root = fileURLToPath(new URL('..', import.meta.url));
const assets = join(root, 'public', 'assets');
const stamp = join(root, '.cache', 'icons.stamp');
const FONT = 'node_modules/@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2';
/**
 * A change in one of these makes the SVG files again. The package.json stands for all the icons of
 * the package, since it changes with the version. The font isn't here, because only the PNG files
 * use it.
 */
const SOURCES = [
  'tools/icons.ts',
  'tools/icons/table.ts',
  'tools/icons/draw.ts',
  'tools/icons/letters.ts',
  'tools/icons/picture.ts',
  'src/styles/tokens.css',
  'node_modules/@phosphor-icons/core/package.json',
];

function write(file: string, text: string): void {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, text);
}

/** Writes the pictures, unless they are newer than the table. */
export function makeIcons(): void {
  const hash = createHash('sha256');
  for (const source of SOURCES) hash.update(readFileSync(join(root, source)));
  const sources = hash.digest('hex');
  const pictures = Object.entries(ICONS).filter(([name]) => name.endsWith('.svg'));
  // A deleted picture must come back even when the stamp still fits, so the files are checked as
  // well as the hash.
  const complete = pictures.every(([name]) => existsSync(join(assets, name)));
  if (complete && existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return;

  for (const [name, entry] of pictures) write(join(assets, name), draw(entry));
  // Written last: if a picture fails, the old stamp stays and the next run tries again.
  write(stamp, sources);
}

async function makePngs(): Promise<void> {
  // Imported only here, so that making the SVG files doesn't load Playwright.
  const { chromium } = await import('@playwright/test');
  const browser = await chromium.launch({ executablePath: findBrowser() });
  // Three pixels for each unit: a plate of 56 x 32 becomes a PNG of 168 x 96.
  const page = await browser.newPage({ deviceScaleFactor: 3 });
  const font = readFileSync(join(root, FONT)).toString('base64');
  // The font travels inside the page, so the text doesn't depend on the fonts of the computer.
  const style = `@font-face { font-family: Figtree; font-weight: 300 900; src: url(data:font/woff2;base64,${font}) } body { margin: 0 }`;
  for (const [name, entry] of Object.entries(ICONS)) {
    if (!name.endsWith('.png')) continue;
    await page.setContent(`<style>${style}</style>${draw(entry)}`);
    // Without this wait the screenshot could show the name in a substitute font.
    await page.evaluate('document.fonts.ready');
    const file = join(assets, name);
    mkdirSync(dirname(file), { recursive: true });
    await page.locator('svg').screenshot({ path: file, omitBackground: true });
  }
  await browser.close();
}

// True only when the script is started directly; a module that imports makeIcons doesn't set it
// off.
if (import.meta.main) {
  makeIcons();
  if (process.argv.includes('--png')) await makePngs();
}
