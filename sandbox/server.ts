import { createAdaptorServer } from '@hono/node-server';
import { Hono } from 'hono';
import type { AddressInfo } from 'node:net';
import { appFiles } from './app-files.ts';
import { createBank } from './bank.ts';
import { createOutsideServices } from './outside-services.ts';
import { createPhone } from './phone/phone.ts';
import { createSteering } from './steering/steering.ts';

export interface SandboxOptions {
  /** With 0, any free port is used. */
  readonly port: number;
  /** Folder of the built app, with index.html. Without it, only the bank answers. */
  readonly appFolder?: string;
}

export interface Sandbox {
  readonly url: string;
  close(): Promise<void>;
}

/** Serves the stand-in bank, its steering and the built app from one address. */
function createSandbox(appFolder?: string): Hono {
  const sandbox = new Hono();
  sandbox.route('/sandbox', createSteering());
  sandbox.route('/', createPhone());
  sandbox.route('/', createOutsideServices());
  const bank = createBank();
  sandbox.all('/zov/*', (context) => bank.fetch(context.req.raw));
  if (appFolder) sandbox.get('*', appFiles(appFolder));
  return sandbox;
}

/** Only this machine can connect. Fails with the `code` "EADDRINUSE" when the port is in use. */
export function startServer({ port, appFolder }: SandboxOptions): Promise<Sandbox> {
  const server = createAdaptorServer({ fetch: createSandbox(appFolder).fetch });
  return new Promise((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, '127.0.0.1', () => {
      const { port: actual } = server.address() as AddressInfo;
      resolve({
        url: `http://127.0.0.1:${actual}`,
        close: () =>
          new Promise((closed) => {
            server.close(() => closed());
            if ('closeAllConnections' in server) server.closeAllConnections();
          }),
      });
    });
  });
}
