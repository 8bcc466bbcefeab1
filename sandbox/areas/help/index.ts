/*
 * Renders a small help site on the server: a home page that links to the listed articles and a
 * chat, and a page for an article's slug. Both routes are registered with and without a state in
 * the address, and both hand their body to sitePage.
 */
import { html } from 'hono/html';
import type { Area } from '../../operator';
import { sitePage } from '../../pages/sitePage';
import { articles } from './articles';

const site = 'Varantis Help Center';
/**
 * Gives a section its id: "Deposit limits" becomes "deposit-limits". Only spaces are replaced, so
 * punctuation stays.
 */
const anchorOf = (heading: string) => heading.toLowerCase().replaceAll(' ', '-');
/** An article with two addresses is listed once. */
const listed = Object.entries(articles).filter(([, article], index, all) => article !== all[index - 1]?.[1]);

/** The help site: its home and its articles, with or without a state before "/support". */
export const area: Area = {
  name: 'help',
  routes(app) {
    for (const home of ['/sites/help/support', '/sites/help/:state/support']) {
      app.get(home, (c) => {
        const body = html`<h1>How can we help?</h1>
          <p class="lead">Answers about your account, your bets and playing safely.</p>
          <nav class="card rows">
            ${listed.map(([slug, { title }]) => html`<a href="support/${slug}">${title}</a>`)}
            <a href="support/chat">Chat with Us</a>
          </nav>`;
        return sitePage(c, { site, title: 'Help', body });
      });

      app.get(`${home}/:slug`, async (c, next) => {
        const slug = (c.req.param('slug') ?? '').toLowerCase();
        // A slug such as "constructor" must not find what objects inherit, so only the record's
        // own keys count.
        const article = Object.hasOwn(articles, slug) ? articles[slug] : undefined;
        // Later routes may still answer, which leaves "support/chat" free as long as no article
        // has that slug.
        if (!article) return next();
        const sections = Object.entries(article.sections).map(
          ([heading, text]) =>
            html`<section class="card" id="${anchorOf(heading)}">
              <h2>${heading}</h2>
              <p>${text}</p>
            </section>`,
        );
        const body = html`<h1>${article.title}</h1>
          <p class="lead">${article.lead}</p>
          ${sections}
          <a href="../support">All help topics</a>`;
        return sitePage(c, { site, title: article.title, body });
      });
    }
  },
};
