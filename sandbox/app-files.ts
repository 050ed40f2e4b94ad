import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import type { Handler } from 'hono';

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
const BUILD_HASH = /-[A-Z0-9]{8}\.\w+$/;

type Encoding = 'br' | 'gzip' | 'identity';

const encoders: Record<Encoding, (content: Buffer) => Promise<Buffer>> = {
  br: (content) => promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
  gzip: (content) => promisify(gzip)(content),
  identity: (content) => Promise.resolve(content),
};

interface Version {
  readonly changed: number;
  readonly body: Promise<Buffer>;
}

/** Serves a built web app: its files compressed once, and the start page for every address of the app's router. */
export function appFiles(folder: string): Handler {
  const versions = new Map<string, Version>();

  const changedAt = async (file: string): Promise<number | undefined> => {
    const found = await stat(file).catch(() => undefined);
    return found?.isFile() ? found.mtimeMs : undefined;
  };

  const load = (file: string, changed: number, encoding: Encoding): Promise<Buffer> => {
    const key = `${encoding} ${file}`;
    const known = versions.get(key);
    if (known?.changed === changed) return known.body;
    const body = readFile(file).then(encoders[encoding]);
    versions.set(key, { changed, body });
    return body;
  };

  return async (context) => {
    const { path } = context.req;
    let file = normalize(join(folder, path));
    if (!file.startsWith(normalize(folder + sep))) return context.notFound();

    let changed = await changedAt(file);
    if (changed === undefined && !extname(path)) {
      file = join(folder, 'index.html');
      changed = await changedAt(file);
    }
    if (changed === undefined) return context.notFound();

    const type = TYPES[extname(file)] ?? 'application/octet-stream';
    const accepted = context.req.header('accept-encoding') ?? '';
    const encoding: Encoding = !WORTH_COMPRESSING.test(type)
      ? 'identity'
      : ((['br', 'gzip'] as const).find((name) => accepted.includes(name)) ?? 'identity');

    const etag = `"${createHash('sha1').update(`${file} ${changed} ${encoding}`).digest('base64url')}"`;
    context.header('etag', etag);
    context.header('vary', 'accept-encoding');
    context.header('cache-control', BUILD_HASH.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache');
    if (context.req.header('if-none-match') === etag) return context.body(null, 304);

    context.header('content-type', type);
    if (encoding !== 'identity') context.header('content-encoding', encoding);
    return context.body(new Uint8Array(await load(file, changed, encoding)));
  };
}
