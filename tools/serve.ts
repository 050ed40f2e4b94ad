import { join } from 'node:path';
import { DEMO_PEOPLE, HOW_TO_SIGN_IN } from '../sandbox/phone/demo-people.ts';
import { startServer } from '../sandbox/server.ts';
import { root } from './lib/set-up.mjs';

const { url } = await startServer({
  port: Number(process.env['PORT'] ?? 4200),
  appFolder: join(root, 'dist/sandbox/browser'),
});
// With npm run dev, Angular's development server is in front of the bank.
const address = process.env['APP_URL'] ?? url;
const people = DEMO_PEOPLE.map(({ document, number, special }) => `  ${`${document} ${number}`.padEnd(26)}${special}`);
console.log(`
  In a phone   ${address}/phone
  App alone    ${address}/

${people.join('\n')}

  ${HOW_TO_SIGN_IN}. Stop with Ctrl+C.
`);
