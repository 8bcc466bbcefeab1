/*
 * Renders the page that tells a player to update, with one button to the store page. Both
 * app-update routes in index.ts use it, and it reads nothing from the path, so each site and state
 * gets the same text.
 */
import type { Context } from 'hono';
import { html } from 'hono/html';
import { siteUrl } from '../../pages/siteAddresses';
import { sitePage } from '../../pages/sitePage';

const style = `
main { display: flex; flex-direction: column; align-items: center; justify-content: center; text-align: center }
svg { margin-bottom: 20px; fill: none; stroke: var(--accent); stroke-width: 1.5; stroke-linecap: round;
  stroke-linejoin: round }
`;

/** What the app shows in place of itself when its version may no longer be used. */
export function updatePage(c: Context) {
  // The store address is derived from the request's own URL, and the html tag escapes it for the
  // attribute.
  const body = html`<svg width="88" height="88" viewBox="0 0 24 24" aria-hidden="true">
      <rect x="5" y="2" width="14" height="20" rx="3" />
      <path d="M12 7v8m-3-3 3 3 3-3" />
    </svg>
    <h1>Time to update</h1>
    <p class="lead">This version of the app is no longer supported. Your account, balance and open bets are safe.</p>
    <a class="button" href="${siteUrl(c.req.url, 'play-store')}" target="_blank" rel="noopener"
      >Get the latest version</a
    >`;
  return sitePage(c, { site: 'Varantis', title: 'Update the app', body, style });
}
