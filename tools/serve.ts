import { join } from 'node:path';
import { startServer } from '../sandbox/server.ts';
import { giveUp, root } from './lib/set-up.mjs';

const port = Number(process.env['PORT'] ?? 4200);
if (!Number.isInteger(port) || port < 0 || port > 65_535) {
  giveUp(`PORT must be a number from 0 to 65535, not "${process.env['PORT']}".`);
}

try {
  const { url } = await startServer({ port, appFolder: join(root, 'dist/sandbox/browser') });
  console.log(`\n  In a phone   ${url}/phone\n  App alone    ${url}/\n`);
} catch (failure) {
  if ((failure as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw failure;
  giveUp(`Port ${port} is taken by another program: stop it, or choose another port with PORT=${port + 1} npm start.`);
}
