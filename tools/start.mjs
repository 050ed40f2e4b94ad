// npm start: the app and the stand-in bank on one address, from a fresh clone or in seconds the next time.
import { spawn, spawnSync } from 'node:child_process';
import { join } from 'node:path';
import { root, setUp } from './lib/set-up.mjs';

const node = setUp();
const live = process.argv.includes('--live');

if (!live && spawnSync(node, [join(root, 'tools/build.mjs'), 'sandbox'], { stdio: 'inherit' }).status !== 0) {
  process.exit(1);
}

const server = spawn(node, [join(root, live ? 'tools/live.ts' : 'tools/serve.ts')], { cwd: root, stdio: 'inherit' });
server.on('exit', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill('SIGTERM'));
