import { join } from 'node:path';
import { startServer } from '../sandbox/server.ts';
import { root } from './lib/set-up.mjs';

const { url } = await startServer({
  port: Number(process.env['PORT'] ?? 4200),
  appFolder: join(root, 'dist/sandbox/browser'),
});
// While the app is being worked on, its own server stands in front of the bank.
const address = process.env['APP_URL'] ?? url;
console.log(`\n  In a phone   ${address}/phone\n  App alone    ${address}/\n`);
