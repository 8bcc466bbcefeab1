/*
 * Builds the racebook page as one HTML document from a fixed list of races, with its style and
 * scripts inline. Each race yields a tab and a section, and a small script shows one section at a
 * time. In the app a second script is added, which receives a token by message, posts it to the
 * session route and writes the player's name and cash into the header. Without it the header stays
 * at "Viewing only".
 */
import { html, raw } from 'hono/html';

/**
 * The table reads these by position, so the order matters and the compiler can't notice two
 * swapped strings. Prices are text, shown as written and never calculated with.
 */
type Runner = [horse: string, jockey: string, trainer: string, morningLine: string, odds: string];

// oxfmt-ignore
const RACES: { track: string; number: number; minutesToPost: number; conditions: string; runners: Runner[] }[] = [
  { track: 'Magnolia Downs', number: 5, minutesToPost: 4, conditions: '6 furlongs · Dirt, fast · Allowance · $48,000', runners: [
    ['Copper Lantern', 'R. Alcaraz', 'D. Whitlock', '5/2', '2/1'],
    ['Delta Daydream', 'M. Thibault', 'S. Okafor', '6/1', '7/1'],
    ['Porch Light Polka', 'J. Navarrete', 'L. Brandvold', '12/1', '15/1'],
    ['Saltgrass Sonnet', 'K. Ferreira', 'A. Pruitt', '3/1', '7/2'],
    ['Ninth Inning Nap', 'T. Okimoto', 'D. Whitlock', '8/1', '6/1'],
    ['Bayou Almanac', 'C. Lindqvist', 'H. Marchetti', '20/1', '28/1'],
    ['Quiet Thunderhead', 'E. Barrientos', 'P. Galloway', '9/2', '5/1'],
  ] },
  { track: 'Heron Bay Park', number: 3, minutesToPost: 11, conditions: '1 mile · Turf, firm · Maiden Special Weight · $62,000', runners: [
    ['Tidewater Waltz', 'N. Castellano', 'B. Ashgrove', '7/2', '3/1'],
    ['Paper Compass', 'L. Devereux', 'G. Tamura', '10/1', '12/1'],
    ['Marmalade Moon', 'O. Quintero', 'F. Haldane', '2/1', '8/5'],
    ['Borrowed Umbrella', 'S. Mbeki', 'B. Ashgrove', '15/1', '18/1'],
    ['Lighthouse Ledger', 'V. Korhonen', 'W. Escobedo', '4/1', '9/2'],
    ['Second Helping', 'I. Rourke', 'Y. Lachance', '6/1', '8/1'],
  ] },
  { track: 'Red Cedar Meadows', number: 8, minutesToPost: 23, conditions: '1 1/8 miles · Dirt, good · Cedar Cup Stakes · $150,000', runners: [
    ['Prairie Telegram', 'A. Villalobos', 'M. Stroud', '8/5', '7/5'],
    ['Tin Roof Tango', 'D. Achterberg', 'C. Nakagawa', '5/1', '6/1'],
    ['Governor’s Alibi', 'P. Salcedo', 'R. Fennimore', '3/1', '5/2'],
    ['Harvest Ransom', 'G. Oyelaran', 'M. Stroud', '12/1', '14/1'],
    ['Long Way Around', 'B. Tremaine', 'J. Kowalczyk', '8/1', '10/1'],
  ] },
];

/** The customary saddlecloth of each post position, and the colour of its number. */
const CLOTHS = [
  '#c62828;color:#fff',
  '#fff;color:#111',
  '#1546b0;color:#fff',
  '#f7d21e;color:#111',
  '#1b7a3a;color:#fff',
  '#111;color:#f7d21e',
  '#f08a1c;color:#111',
];

/**
 * The dark scheme only redefines the variables, so a new colour needs a value in both places. The
 * side padding keeps the content at most 880px wide: a 1200px window gets 600 - 440 = 160px on
 * each side, while at 800px the difference is negative and the 12px apply. Column widths go by
 * position, and a column added to the table shifts them.
 */
const STYLE = `
:root { color-scheme: light dark; --page: #f4f2ec; --card: #fff; --text: #1c1a14; --subtle: #625d50; --line: #e4e0d4; --accent: #0b5a41; --soon: #b3261e }
@media (prefers-color-scheme: dark) { :root { --page: #0f1210; --card: #1a201c; --text: #f4f3ee; --subtle: #a9b0a8; --line: #2c352f; --accent: #5bdca9; --soon: #ff8a80 } }
* { box-sizing: border-box }
body { margin: 0; background: var(--page); color: var(--text); font: 15px/1.35 system-ui, sans-serif; font-variant-numeric: tabular-nums }
header, main { padding: 12px max(12px, 50% - 440px) }
header { display: flex; justify-content: space-between; align-items: center; gap: 12px; background: #0b3b2c; color: #fff; font-size: 13px }
header b { color: #e3c878; font: 700 16px Georgia, serif; letter-spacing: .08em; text-transform: uppercase }
h1 { margin: 4px 0 8px; color: var(--subtle); font-size: 12px; letter-spacing: .08em; text-transform: uppercase }
nav { display: grid; grid-template-columns: repeat(3, 1fr); gap: 8px; margin-bottom: 12px }
nav button { display: grid; align-content: space-between; gap: 4px; padding: 10px; border: 1px solid var(--line); border-radius: 10px; background: var(--card); color: inherit; font: 600 13px/1.25 system-ui, sans-serif; text-align: left; cursor: pointer }
nav button[aria-pressed=true] { border-color: var(--accent); box-shadow: inset 0 0 0 1px var(--accent) }
small { display: block; color: var(--subtle); font-size: 12px; font-weight: 400 }
.soon { color: var(--soon); font-weight: 700 }
section { overflow: hidden; border: 1px solid var(--line); border-radius: 12px; background: var(--card) }
h2 { margin: 0; padding: 12px; font-size: 18px }
table { width: 100%; border-collapse: collapse }
th, td { padding: 8px 6px; border-top: 1px solid var(--line); text-align: left }
th { color: var(--subtle); font-size: 11px; letter-spacing: .06em; text-transform: uppercase }
tr > :first-child { width: 48px; padding-left: 12px }
tr > :nth-child(n+3) { width: 52px; text-align: center }
tr > :last-child { width: 72px; padding-right: 12px }
.cloth { display: grid; place-items: center; width: 28px; height: 28px; border: 1px solid #8886; border-radius: 6px; font-weight: 700 }
.odds { display: block; padding: 7px 0; border-radius: 8px; background: var(--page); color: var(--accent); font-weight: 700 }
footer { padding: 12px 0; color: var(--subtle); font-size: 12px }
`;

/**
 * Pairs the tab and the section with the same index, which works because both are rendered from
 * RACES in the same order and the page has no other sections or nav buttons. The boolean is
 * written as "true" or "false", which is what the style's aria-pressed selector matches.
 */
const SHOW_RACE = `
const tabs = [...document.querySelectorAll('nav button')];
for (const tab of tabs) tab.onclick = () => tabs.forEach((each, index) => {
  each.setAttribute('aria-pressed', each === tab);
  document.querySelectorAll('section')[index].hidden = each !== tab;
});`;

/**
 * The listener is added before "ready" is posted, so that a quick answer isn't missed. Tokens may
 * follow each other while a request is under way: if A's reply arrives after B has come in, A is
 * no longer the latest and its reply is dropped. An empty token skips the request and puts back
 * "Viewing only". The address "session" is relative, so it resolves next to the page's own path.
 * The name is set as text, so markup in it is not interpreted.
 */
const SIGN_IN = `
let latest;
addEventListener('message', async ({ source, data }) => {
  // A web view delivers the app's messages without a source.
  if ((source && source !== parent) || data?.type !== 'token') return;
  const token = (latest = data.token);
  const player = token && (await (await fetch('session', { method: 'POST', body: token })).json());
  if (token !== latest) return;
  document.getElementById('player').textContent = player ? player.name + ' · ' + player.cash : 'Viewing only';
});
parent.postMessage({ type: 'ready' }, '*');`;

/**
 * The html tag escapes the values put into it; style and scripts go through raw, since an escaped
 * ">" or quote would break them. The first tab is pressed and the other sections are hidden, which
 * has to agree with what the tab script does later. A race less than five minutes away is marked:
 * 4 is, 11 is not. A runner's index picks its cloth and, plus one, its number, so a race can have
 * no more runners than there are cloths, which is seven.
 */
export const racebookPage = ({ isInApp }: { isInApp: boolean }) =>
  html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <link rel="icon" href="data:," />
        <title>Varantis Racebook</title>
        ${raw(`<style>${STYLE}</style>`)}
      </head>
      <body>
        <header><b>Varantis Racing</b><span id="player" role="status">Viewing only</span></header>
        <main>
          <h1>Next to post</h1>
          <nav>
            ${RACES.map(
              ({ track, number, minutesToPost }, index) =>
                html`<button aria-pressed="${String(index === 0)}">
                  ${track}<small
                    >Race ${number} ·
                    <span class="${minutesToPost < 5 ? 'soon' : ''}">${minutesToPost} min</span></small
                  >
                </button>`,
            )}
          </nav>
          ${RACES.map(
            ({ track, number, conditions, runners }, index) =>
              html`<section ${index > 0 ? 'hidden' : ''}>
                <h2>${track}, Race ${number}<small>${conditions}</small></h2>
                <table>
                  <tr>
                    <th>#</th>
                    <th>Horse, jockey / trainer</th>
                    <th><abbr title="Morning line">M/L</abbr></th>
                    <th>Odds</th>
                  </tr>
                  ${runners.map(
                    ([horse, jockey, trainer, morningLine, odds], post) =>
                      html`<tr>
                        <td><span class="cloth" style="background:${CLOTHS[post]}">${post + 1}</span></td>
                        <td><b>${horse}</b><small>${jockey} / ${trainer}</small></td>
                        <td><small>${morningLine}</small></td>
                        <td><span class="odds">${odds}</span></td>
                      </tr>`,
                  )}
                </table>
              </section>`,
          )}
          <footer>Pari-mutuel odds are final at post time. Sandbox page: it takes no bets.</footer>
        </main>
        ${raw(`<script>${SHOW_RACE}${isInApp ? SIGN_IN : ''}</script>`)}
      </body>
    </html>`;
