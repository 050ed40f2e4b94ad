import { defineConfig } from '@playwright/test';
import { findBrowser } from './tools/lib/browser.mjs';

const browser = {
  executablePath: findBrowser(),
  args: [
    '--disable-background-networking',
    '--disable-component-update',
    '--disable-sync',
    '--no-first-run',
    // Otherwise each story starts a second page process that it never uses.
    '--renderer-process-limit=1',
    // Pages live only for seconds: optimising their code takes longer than it saves.
    '--js-flags=--no-maglev,--no-turbofan',
  ],
};

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.spec.ts',
  outputDir: 'test-results',
  fullyParallel: true,
  workers: '100%',
  forbidOnly: Boolean(process.env['CI']),
  // A very busy machine can still hold up a story. The summary lists each one that needed its second try as flaky.
  retries: 1,
  timeout: 60_000,
  expect: { timeout: 15_000 },
  reporter: 'list',
  // One server for all stories, on any free port. Each story has its own bank.
  webServer: {
    command: 'node tools/start.mjs',
    env: { PORT: '0' },
    timeout: 180_000,
    wait: { stdout: /(?<sandbox_url>http:\/\/[\d.]+:\d+)\/phone/ },
  },
  use: {
    launchOptions: browser,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'es-PE',
    timezoneId: 'America/Lima',
    // Animations take time, and text that is fading in fails the contrast check.
    contextOptions: { reducedMotion: 'reduce' },
    screenshot: 'only-on-failure',
  },
  projects: [
    { name: 'phone' },
    {
      // The stories with this tag run a second time, for a user with large text on a small phone.
      name: 'large text',
      grep: /@large-text/,
      use: {
        viewport: { width: 360, height: 640 },
        launchOptions: { ...browser, args: [...browser.args, '--blink-settings=defaultFontSize=32'] },
      },
    },
  ],
});
