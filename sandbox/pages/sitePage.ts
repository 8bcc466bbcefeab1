/*
 * Renders the shared HTML document around the body that a site supplies, and returns it as the
 * response. Text goes through the escaping `html` tag, while the body arrives as finished markup
 * and the CSS is put in raw.
 */
import type { Context } from 'hono';
import { html, raw } from 'hono/html';

/** From `html` of "hono/html", which escapes whatever is put into it. */
export type Markup = ReturnType<typeof html>;

interface SitePage {
  /** The name in the page's header. */
  site: string;
  /**
   * Goes into the browser's tab only. The frame draws no heading, so the body brings its own h1.
   */
  title: string;
  /**
   * Has to be built with the `html` tag: a plain string would be escaped and show its tags as
   * text.
   */
  body: Markup;
  /** CSS beyond the frame's, which has the classes "lead", "card", "rows" and "button". */
  style?: string;
}

/**
 * Colours are variables, so the dark scheme replaces only their values. The inline padding centres
 * a column of 640px: a window of 1000px leaves 180px on each side, and below 672px the minimum of
 * 16px holds.
 */
const STYLE = `
:root { color-scheme: light dark; --page: #f2f5f3; --card: #fff; --text: #0e1a15; --subtle: #54635b;
  --line: #dfe7e2; --accent: #0b5a41; --on-accent: #fff }
@media (prefers-color-scheme: dark) { :root { --page: #0b1210; --card: #16211d; --text: #f3f7f5; --subtle: #a3b2ab;
  --line: #2a3933; --accent: #5bdca9; --on-accent: #0b1210 } }
* { box-sizing: border-box }
body { display: flex; flex-direction: column; min-height: 100dvh; margin: 0; background: var(--page);
  color: var(--text); font: 16px/1.5 system-ui, sans-serif }
header, main, footer { padding-inline: max(16px, 50% - 320px) }
header { padding-block: 12px; border-bottom: 1px solid var(--line); background: var(--card); color: var(--accent);
  font-weight: 700 }
main { flex: 1; padding-block: 24px }
footer { overflow: hidden; padding-block: 8px; color: var(--subtle); font-size: 12px; text-overflow: ellipsis;
  white-space: nowrap }
h1 { margin: 0 0 8px; font-size: 26px; line-height: 1.2; overflow-wrap: anywhere }
h2 { margin: 0 0 4px; font-size: 17px }
p { margin: 0 }
a { color: var(--accent) }
.lead { margin-bottom: 20px; color: var(--subtle) }
.card { margin-bottom: 12px; padding: 16px; border: 1px solid var(--line); border-radius: 12px; background: var(--card) }
.rows { padding-block: 0 }
.rows a { display: flex; justify-content: space-between; padding-block: 12px; color: inherit; text-decoration: none }
.rows a + a { border-top: 1px solid var(--line) }
.rows a::after { content: '›' / ''; color: var(--subtle) }
.button { display: inline-block; padding: 12px 24px; border: 0; border-radius: 24px; background: var(--accent);
  color: var(--on-accent); font: inherit; font-weight: 600; text-decoration: none; cursor: pointer }
`;

/** The frame that every site's page stands in. */
export function sitePage(c: Context, { site, title, body, style = '' }: SitePage) {
  // `raw` is needed because a style element doesn't decode entities, so `style` must be CSS from
  // the code and never input. It follows the frame's CSS and wins over rules of equal weight. The
  // footer drops the site's prefix: /sites/help/support shows as /support, and a bare /sites/help
  // as "/".
  return c.html(
    html`<!doctype html>
      <html lang="en">
        <head>
          <meta charset="utf-8" />
          <meta name="viewport" content="width=device-width, initial-scale=1" />
          <link rel="icon" href="data:," />
          <title>${title} | ${site}</title>
          ${raw(`<style>${STYLE}${style}</style>`)}
        </head>
        <body>
          <header>${site}</header>
          <main>${body}</main>
          <footer>Sandbox page · ${c.req.path.replace(/^\/sites\/[^/]+/, '') || '/'}</footer>
        </body>
      </html>`,
  );
}
