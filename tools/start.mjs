// @ts-check
// npm start: serves the app and the stand-in bank. npm run dev: the same, and rebuilds after every change.
import { spawn, spawnSync } from 'node:child_process';
import { createServer } from 'node:net';
import { giveUp, root, setUp } from './lib/set-up.mjs';

const port = Number(process.env.PORT ?? 4200);
if (!Number.isInteger(port) || port < 0 || port > 65_535) {
  giveUp(`PORT must be a number from 0 to 65535, not "${process.env.PORT}".`);
}

const node = setUp();
// Startup waits here until the probe has bound the port and closed again, because resolve runs
// only as the close callback; the real server can then take the same port.
await new Promise((resolve) => {
  const probe = createServer();
  probe.once('error', () =>
    giveUp(`Port ${port} is taken: choose another one, for example PORT=${port + 10} npm start.`),
  );
  probe.listen(port, '127.0.0.1', () => probe.close(resolve));
});

/** @param {string[]} command @param {Record<string, string>} [env] */
function run(command, env) {
  const child = spawn(node, command, { cwd: root, stdio: 'inherit', env: { ...process.env, ...env } });
  // In live mode two children run: the first to exit ends this process, whose exit handler then
  // kills the other. A child ended by a signal has a null code, which becomes 0.
  child.on('exit', (code) => process.exit(code ?? 0));
  // Listening for SIGINT and SIGTERM turns off Node's default exit, so this process stays until a
  // child has ended.
  for (const signal of ['SIGINT', 'SIGTERM', 'exit']) process.on(signal, () => child.kill());
}

if (process.argv.includes('--live')) {
  // With port 4200, the bank gets 4201.
  const bankPort = String(port + 1);
  const ng = 'node_modules/@angular/cli/bin/ng.js';
  run(['--watch', '--watch-preserve-output', 'tools/serve.ts'], {
    PORT: bankPort,
    APP_URL: `http://127.0.0.1:${port}`,
  });
  run([ng, 'serve', '--host=127.0.0.1', `--port=${port}`, '--proxy-config=tools/live-proxy.mjs'], {
    BANK_PORT: bankPort,
  });
} else {
  const { status } = spawnSync(node, ['tools/build.ts', 'sandbox'], { cwd: root, stdio: 'inherit' });
  // The status is null when a signal ended the build, so that stops the start too.
  if (status !== 0) process.exit(1);
  run(['tools/serve.ts']);
}
