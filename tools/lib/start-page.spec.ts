import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import { test } from 'node:test';
import { environment } from '../../src/environments/environment.production.ts';
import { finishStartPage } from './start-page.ts';

const template = readFileSync(new URL('../../src/index.html', import.meta.url), 'utf8');

test('the start page for the bank allows its addresses, and does not wait for the monitoring agent', () => {
  const page = finishStartPage(template, environment, {
    cspUrl: 'https://agent.example.com',
    jsUrl: 'https://agent.example.com/a.js?app=1&key="2"',
    beaconUrl: 'https://beacon.example.com/b',
  });
  assert.match(page, /connect-src 'self' https:\/\/api\.example\.com .*https:\/\/beacon\.example\.com/);
  assert.match(page, /script-src 'self' .*https:\/\/agent\.example\.com/);
  // Two hosts that serve scripts of anybody: only reCAPTCHA's own are allowed.
  assert.doesNotMatch(page, /(google|gstatic)\.com(?!\/recaptcha\/)/);
  assert.equal(
    page.match(/<script.*/)?.[0],
    '<script src="https://agent.example.com/a.js?app=1&amp;key=&quot;2&quot;" async></script>',
  );
});
