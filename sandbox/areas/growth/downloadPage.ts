/*
 * Renders the page that offers the app for Android and iPhone. Both links come from `siteUrl`,
 * given the address of the current request, and `sitePage` puts the markup into its frame.
 */
import type { Context } from 'hono';
import { html } from 'hono/html';
import { siteUrl } from '../../pages/siteAddresses';
import { sitePage } from '../../pages/sitePage';

/** Where a browser's way to the app ends. */
export function downloadPage(c: Context) {
  const store = (name: string) => siteUrl(c.req.url, name);
  const body = html`<h1>Get the app</h1>
    <p class="lead">Bet, deposit and withdraw on your phone. What brought you here comes along.</p>
    <nav class="card rows">
      <a href="${store('play-store')}">For Android</a>
      <a href="${store('app-store')}">For iPhone</a>
    </nav>`;
  return sitePage(c, { site: 'Varantis Sportsbook', title: 'Get the app', body });
}
