import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import type { Hono } from 'hono';
import { localSettings } from './localSettings';

/** What the page tells the app before its code runs: one export serves every edition. */
export interface PageSettings {
  edition?: string;
  runtimeEnv?: string;
  /** Any other setting of the build, by its name. */
  [name: string]: unknown;
}

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
};

/** Serves the exported app: its files as they are, and its one page for every other address. */
export function appPages(app: Hono, folder: string, page: PageSettings): void {
  app.get('*', async (c) => {
    const path = normalize(readable(new URL(c.req.url).pathname));
    const type = types[extname(path)];
    if (type && !path.split('/').includes('..')) {
      const file = await readFile(join(folder, path)).catch(() => undefined);
      if (file) {
        const lasting = path.startsWith('/_expo/') || path.startsWith('/assets/');
        return c.body(new Uint8Array(file), 200, {
          'content-type': type,
          'cache-control': lasting ? 'public, max-age=31536000, immutable' : 'no-cache',
        });
      }
    }
    if (!(c.req.header('accept') ?? '').includes('text/html')) return c.json({ error: 'not found' }, 404);
    const html = await readFile(join(folder, 'index.html'), 'utf8');
    // Each device is told the origin under which it reached the sandbox: "localhost" would be itself.
    const settings = JSON.stringify({ ...localSettings(new URL(c.req.url).origin), ...page }).replaceAll(
      '<',
      '\\u003c',
    );
    const script = `<script>globalThis.__VARANTIS_SETTINGS__=${settings}</script>`;
    return c.html(html.replace('<head>', `<head>${script}`));
  });
}

/** Anybody can type an address with a broken escape: it leads to the app, which answers it. */
function readable(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return '/';
  }
}
