/*
 * Answers a GET on a site with a generic page built from the address alone. It has to be
 * registered before the catch-all of `appPages`, which would otherwise take these paths.
 */
import type { Hono } from 'hono';
import { html } from 'hono/html';
import { siteUrl } from './siteAddresses';
import { sitePage } from './sitePage';

/**
 * Names that `inWords` wouldn't give; other slugs fall back to it.
 */
const NAMES = new Map([
  ['main', 'Varantis'],
  ['sportsbook', 'Varantis Sportsbook'],
  ['casino', 'Varantis Casino'],
  ['racebook', 'Varantis Racebook'],
  ['poker', 'Varantis Poker'],
  ['careers', 'Varantis Careers'],
  ['help', 'Varantis Help Center'],
]);

const inWords = (slug: string) => slug.replaceAll('-', ' ').replace(/\b[a-z]/g, (letter) => letter.toUpperCase());

/** After the areas: a page, titled by its path, for whatever no area serves on a site. */
export function sites(app: Hono): void {
  app.get('/sites/:name/*', (c) => {
    const name = c.req.param('name');
    const site = NAMES.get(name) ?? inWords(name);
    // /sites/help/ms/support leaves "ms" and "support".
    const words = c.req.path.split('/').slice(3);
    // The last segment of three or more lower-case letters or hyphens wins, so numbers and short
    // codes such as "ms" are passed over.
    const title = inWords(words.findLast((segment) => /^[a-z][a-z-]{2,}$/.test(segment)) ?? 'welcome');
    const help = `${siteUrl(c.req.url, 'help')}/support`;
    const body = html`<h1>${title}</h1>
      <p class="lead">
        Thanks for visiting ${site}. Looking for something in particular? These are good places to start.
      </p>
      <nav class="card rows">
        <a href="${help}">Help Center</a>
        <a href="${help}/responsible-gaming">Responsible Gaming</a>
        <a href="${help}/about-us#contact-us">Contact Us</a>
      </nav>`;
    return sitePage(c, { site, title, body });
  });
}
