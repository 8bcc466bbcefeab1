import type { Context, Hono } from 'hono';

const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, (sign) => ({ '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' })[sign] ?? sign);

/** One plain page for every web site the app links to: its name and the address that was asked for. */
function sitePage(c: Context) {
  const url = new URL(c.req.url);
  const [site = '', ...rest] = url.pathname.replace(/^\/sites\//, '').split('/');
  const title = `${site.replaceAll('-', ' ')} site`;
  return c.html(`<!doctype html><html lang="en"><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${escapeHtml(title)}</title>
<style>body{font:16px/1.5 system-ui;margin:2rem;color-scheme:light dark}code{word-break:break-all}</style></head>
<body><h1>${escapeHtml(title)}</h1><p>The sandbox stands in for this page.</p>
<p><code>/${escapeHtml(rest.join('/') + url.search)}</code></p></body></html>`);
}

export function sites(app: Hono): void {
  app.get('/sites/*', sitePage);
  app.on(['GET', 'HEAD'], '/sandbox/connectivity', (c) => c.body(null, 204));
}
