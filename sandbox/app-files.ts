import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, gzip } from 'node:zlib';
import type { Context, Handler } from 'hono';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.map': 'application/json',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
};
const WORTH_COMPRESSING = /^(text|application\/json|image\/svg)/;
const BUILD_HASH = /-[A-Z0-9]{8}\.\w+$|chunk-[\w-]{8}\.js$/;

type Encoding = 'br' | 'gzip' | 'identity';

const encoders: Record<Encoding, (content: Buffer) => Promise<Buffer>> = {
  br: (content) => promisify(brotliCompress)(content),
  gzip: (content) => promisify(gzip)(content),
  identity: (content) => Promise.resolve(content),
};

interface Version {
  readonly changed: number;
  readonly body: Promise<Buffer>;
}

const versions = new Map<string, Version>();

function load(file: string, changed: number, encoding: Encoding): Promise<Buffer> {
  const key = `${encoding} ${file}`;
  const known = versions.get(key);
  if (known?.changed === changed) return known.body;
  const body = readFile(file).then(encoders[encoding]);
  versions.set(key, { changed, body });
  return body;
}

/** Sends a file. It is compressed only once, and the browser keeps files whose name contains the build's hash. */
export async function sendFile(context: Context, file: string): Promise<Response> {
  const found = await stat(file).catch(() => undefined);
  if (!found?.isFile()) return context.notFound();

  const type = TYPES[extname(file)] ?? 'application/octet-stream';
  const accepted = context.req.header('accept-encoding') ?? '';
  const encoding: Encoding = !WORTH_COMPRESSING.test(type)
    ? 'identity'
    : ((['br', 'gzip'] as const).find((name) => accepted.includes(name)) ?? 'identity');

  const etag = `"${createHash('sha1').update(`${file} ${found.mtimeMs} ${encoding}`).digest('base64url')}"`;
  context.header('etag', etag);
  context.header('vary', 'accept-encoding');
  context.header('cache-control', BUILD_HASH.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache');
  if (context.req.header('if-none-match') === etag) return context.body(null, 304);

  context.header('content-type', type);
  if (encoding !== 'identity') context.header('content-encoding', encoding);
  return context.body(new Uint8Array(await load(file, found.mtimeMs, encoding)));
}

/** Serves the built app: its files, and the start page for all other addresses. */
export function appFiles(folder: string): Handler {
  return (context) => {
    const file = normalize(join(folder, context.req.path));
    if (!file.startsWith(normalize(folder + sep))) return context.notFound();
    return sendFile(context, extname(file) ? file : join(folder, 'index.html'));
  };
}
