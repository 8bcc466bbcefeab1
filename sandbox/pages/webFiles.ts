import { readFile, stat } from 'node:fs/promises';
import { extname } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
const ALREADY_COMPRESSED = ['.mp4', '.png', '.webp', '.woff2'];
/** "entry-5-eb9e1b2e6372.js", "close.808e1b1b9b53114ec2838071a7e6daa7@2x.png" */
const HASHED_NAME = /[.-][0-9a-f]{12,}(@\dx)?\.\w+$/;

/** The better one first. Brotli's highest quality would take seconds for each file. */
const COMPRESSORS = {
  br: (bytes: Buffer) => promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  gzip: (bytes: Buffer) => promisify(gzip)(bytes),
};
type Encoding = keyof typeof COMPRESSORS;

/** Shared by all sandboxes of a process: each e2e test starts its own. */
const cache = new Map<string, { modifiedAt: number; bytes: Promise<Buffer> }>();

function compressed(file: string, modifiedAt: number, encoding: Encoding): Promise<Buffer> {
  const key = `${encoding} ${file}`;
  const known = cache.get(key);
  if (known?.modifiedAt === modifiedAt) return known.bytes;
  const bytes = readFile(file).then(COMPRESSORS[encoding]);
  cache.set(key, { modifiedAt, bytes });
  bytes.catch(() => cache.delete(key));
  return bytes;
}

/** A file of the exported app, as a web host would serve it; nothing if there is none. */
export async function webFile(file: string, acceptEncoding = ''): Promise<Response | undefined> {
  const type = TYPES[extname(file)];
  const found = type ? await stat(file).catch(() => undefined) : undefined;
  if (!type || !found?.isFile()) return undefined;

  const accepted = ALREADY_COMPRESSED.includes(extname(file)) ? [] : acceptEncoding.split(/\s*,\s*/);
  const encoding = (Object.keys(COMPRESSORS) as Encoding[]).find((name) => accepted.includes(name));
  const bytes = await (encoding ? compressed(file, found.mtimeMs, encoding) : readFile(file));
  return new Response(new Uint8Array(bytes), {
    headers: {
      'content-type': type,
      'cache-control': HASHED_NAME.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache',
      vary: 'accept-encoding',
      // The frames of editors' texts have no origin.
      ...(type.startsWith('font/') && { 'access-control-allow-origin': '*' }),
      ...(encoding && { 'content-encoding': encoding }),
    },
  });
}
