import { defineConfig } from '@playwright/test';
import { findBrowser } from './tools/lib/browser.mjs';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.spec.ts',
  outputDir: 'test-results',
  fullyParallel: true,
  workers: '75%',
  forbidOnly: Boolean(process.env['CI']),
  // Where nobody watches, a story gets a second try; the summary then names it as flaky.
  retries: process.env['CI'] ? 1 : 0,
  timeout: 60_000,
  expect: { timeout: 15_000 },
  reporter: 'list',
  // One server for all workers on any free port: every story has a bank state of its own.
  webServer: {
    command: 'node tools/start.mjs',
    env: { PORT: '0' },
    timeout: 180_000,
    wait: { stdout: /(?<sandbox_url>http:\/\/[\d.]+:\d+)\/phone/ },
  },
  use: {
    launchOptions: {
      executablePath: findBrowser(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--no-first-run'],
    },
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'es-PE',
    timezoneId: 'America/Lima',
    // Animations only cost time here, and half-faded text fails the contrast check.
    contextOptions: { reducedMotion: 'reduce' },
    screenshot: 'only-on-failure',
  },
});
