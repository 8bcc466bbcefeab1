import type { Context } from 'hono';
import { html } from 'hono/html';
import { sitePage } from '../../pages/sitePage';

/** The apps made for one state, by the end of their ids. */
const APPS: Record<string, string> = { zu: 'Mississippi', wa: 'Washington' };

/** An app's page in the store. */
export function storePage(c: Context) {
  const state = APPS[c.req.query('id')?.split('.').at(-1) ?? ''];
  const title = ['Varantis Sportsbook', state].filter(Boolean).join(' ');
  const body = html`<h1>${title}</h1>
    <p class="lead">Bets on every league, live prices and fast payouts${state ? ` for players in ${state}` : ''}.</p>
    <p class="card">Open this page on your Android phone to install the app.</p>`;
  return sitePage(c, { site: 'Play Store', title, body });
}
