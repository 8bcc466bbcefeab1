/*
 * Builds the HTML page of a free prediction game, made to sit in a frame of the app. The server
 * renders either a wheel or rows of buttons and embeds the game as JSON; the browser code in
 * `SCRIPT` reads that, keeps track of the chosen picks and posts messages to the parent window.
 * The halves are joined by element ids and by order: the nth wheel field or fieldset belongs to
 * `rounds[n]`. Markup and script therefore have to change together.
 */
import { html, raw } from 'hono/html';

/**
 * One side the player can choose. Only `selectionId` leaves the page, in the AddToSlip message;
 * the other fields are for display.
 */
export interface Pick {
  selectionId: string;
  /** "Bay City" */
  name: string;
  /** "Bay City at Harbor Town" */
  match: string;
  /**
   * Ready for display: the page prints it and does no arithmetic with it.
   */
  odds: string;
}

/**
 * The whole object is written into the page, so each field is readable in the browser and has to
 * survive a round trip through JSON.
 */
export interface FreeGame {
  /**
   * The value `spin_to_win` selects the wheel, and other values get rows of buttons. It also names
   * the sender of messages: `daily_swing` posts as "low6-daily_swing".
   */
  slug: string;
  title: string;
  about: string;
  /** The picks of each match, or one pick for each field of the wheel. */
  rounds: Pick[][];
  /** Where "See all matches" leads. */
  more: { sport: string; competition_id: string; competition_name: string };
}

/**
 * The wheel turns for 2.6 seconds and the script waits 2.7 before it shows the result, so a longer
 * transition needs a longer wait. With reduced motion the transition is off and the script doesn't
 * wait.
 */
const STYLE = `
* { box-sizing: border-box }
body { margin: 0; min-height: 100dvh; display: flex; flex-direction: column; align-items: center; color: #fff;
  font: 500 15px/1.4 system-ui, sans-serif; background: radial-gradient(circle at 50% 26%, #1d6b52, #0a2a22 55%, #05110e) }
header { width: 100%; max-width: 560px; display: flex; align-items: center; justify-content: space-between; padding: 14px 16px }
h1 { margin: 0; font-size: 22px; letter-spacing: .02em }
main { flex: 1; width: 100%; max-width: 560px; padding: 0 16px; display: flex; flex-direction: column; align-items: center; gap: 16px }
p { margin: 0; text-align: center; color: #d5ebe2 }
button { min-height: 48px; padding: 0 22px; border: 0; border-radius: 24px; font: inherit; font-weight: 700; color: #fff;
  background: #ffffff1f; cursor: pointer }
button:focus-visible { outline: 3px solid #ffe28a; outline-offset: 2px }
.main { width: 100%; max-width: 360px; background: linear-gradient(#ffe28a, #f0a92e); color: #2b1a02; font-size: 17px }
.main:disabled { opacity: .45; cursor: default }
.close { width: 44px; min-height: 44px; padding: 0; font-size: 22px }
.stage { position: relative; width: min(76vw, 46dvh, 340px) }
.stage svg { display: block; width: 100%; filter: drop-shadow(0 14px 30px #0008) }
#wheel { transition: transform 2.6s cubic-bezier(.12,.7,.12,1); transform-origin: 50% 50% }
@media (prefers-reduced-motion: reduce) { #wheel { transition: none } }
.pin { position: absolute; left: 50%; top: -10px; margin-left: -14px; border: 14px solid transparent; border-top: 26px solid #ffe28a }
.card { width: 100%; padding: 14px 16px; border: 1px solid #ffffff26; border-radius: 16px; background: #ffffff12; text-align: center }
.card strong { display: block; font-size: 20px }
fieldset { width: 100%; margin: 0; padding: 12px; border: 1px solid #ffffff26; border-radius: 16px; background: #ffffff12; display: flex; gap: 10px }
legend { padding: 0 6px; color: #d5ebe2; font-size: 13px }
fieldset button { flex: 1; min-width: 0; border-radius: 12px; padding: 8px; line-height: 1.25 }
fieldset small { display: block; font-weight: 500; opacity: .85 }
fieldset button[aria-pressed=true] { background: #ffe28a; color: #2b1a02 }
footer { padding: 18px 16px 24px; font-size: 12px; color: #a9c9bd; text-align: center }
footer button { min-height: 44px; font-size: 14px; margin-bottom: 8px }
`;

/**
 * Plain text to the type checker, so mistakes in here surface only in the browser. The spin draws
 * a field first and then turns its centre to the pin at the top. With eight fields of 45 degrees,
 * field 2 has its centre at 112.5, and five full turns minus that give a rotation of 1687.5
 * degrees. `ready` is the one place that enables the betslip button: after one pick on the wheel,
 * or once each row has a pressed button. A row keeps at most one pick, since a click releases its
 * other buttons.
 */
const SCRIPT = `
const game = JSON.parse(document.getElementById('game').textContent);
const $ = (id) => document.getElementById(id);
const source = 'low6-' + game.slug;
const say = (type, payload) => parent.postMessage({ type, payload, source }, '*');
let chosen = [];
$('close').onclick = () => say('CloseGame');
$('more').onclick = () => say('Navigate', game.more);
$('add').onclick = () => say('AddToSlip', { selectionIds: chosen.map(({ selectionId }) => selectionId) });
const ready = (picks, wanted) => {
  chosen = picks;
  $('add').disabled = picks.length < wanted;
};
if ($('spin')) {
  let turns = 0;
  $('spin').onclick = () => {
    $('spin').disabled = true;
    const field = Math.floor(Math.random() * game.rounds.length);
    turns += 5;
    $('wheel').style.transform = 'rotate(' + (turns * 360 - (field + .5) * 360 / game.rounds.length) + 'deg)';
    const still = matchMedia('(prefers-reduced-motion: reduce)').matches;
    setTimeout(() => {
      const [pick] = game.rounds[field];
      $('result').innerHTML = '';
      const name = document.createElement('strong');
      name.textContent = pick.name + ' to win, ' + pick.odds;
      $('result').append(name, pick.match);
      $('spin').hidden = true;
      $('add').hidden = false;
      ready([pick], 1);
      $('add').focus();
    }, still ? 0 : 2700);
  };
}
const rows = [...document.querySelectorAll('fieldset')];
rows.forEach((row, match) => [...row.querySelectorAll('button')].forEach((button, side, both) => {
  button.onclick = () => {
    both.forEach((one) => one.setAttribute('aria-pressed', String(one === button)));
    const picked = rows.flatMap((each, index) => {
      const at = [...each.querySelectorAll('button')].findIndex((one) => one.getAttribute('aria-pressed') === 'true');
      return at < 0 ? [] : [game.rounds[index][at]];
    });
    ready(picked, rows.length);
  };
}));
`;

/**
 * Reused in order, so eight fields show each colour twice. With five fields the last would have
 * the same colour as the first, right beside it.
 */
const COLORS = ['#0f7d57', '#f0a92e', '#134e8f', '#b83a4b'];

/** As a dial of equal fields, each with the first letters of its team. */
function wheel(rounds: readonly Pick[][]): string {
  // In radians, for the sine and cosine below; the text rotation further down needs degrees.
  const angle = (2 * Math.PI) / rounds.length;
  // Turns run clockwise from the top, hence sine for x and minus cosine for y, which grows
  // downwards in SVG. At radius 92 a turn of 0 gives "100.00 8.00", and a quarter turn gives
  // "192.00 100.00".
  const at = (turn: number, radius: number) =>
    `${(100 + radius * Math.sin(turn)).toFixed(2)} ${(100 - radius * Math.cos(turn)).toFixed(2)}`;
  const fields = rounds.map(([pick], index) => {
    // Other characters go before the cut, so "St. Louis" becomes "STL" and not "ST.". A round
    // without a pick gets an empty label.
    const letters = (pick?.name ?? '')
      .replace(/[^A-Za-z]/g, '')
      .slice(0, 3)
      .toUpperCase();
    // The middle of the field in degrees: 22.5 for the first of eight, 67.5 for the second. The
    // script counts the same half field when it stops the wheel.
    const turn = ((index + 0.5) * 360) / rounds.length;
    // The arc flags ask for the shorter way round, clockwise, which fits two or more fields. The
    // label is placed upright at the top and then rotated about the centre into its field.
    return `<path fill="${COLORS[index % COLORS.length]}" stroke="#ffffff50" d="M100 100L${at(index * angle, 92)}A92 92 0 0 1 ${at((index + 1) * angle, 92)}z"/><text transform="rotate(${turn} 100 100)" x="100" y="38" text-anchor="middle" fill="#fff" font-family="system-ui" font-weight="800" font-size="15">${letters}</text>`;
  });
  // Only the group with the id `wheel` is turned by the script; the rim and the hub stay still.
  return `<svg viewBox="0 0 200 200" aria-hidden="true"><circle cx="100" cy="100" r="99" fill="#ffe28a"/><g id="wheel">${fields.join('')}</g><circle cx="100" cy="100" r="17" fill="#fff3c4" stroke="#b8701a" stroke-width="3"/></svg>`;
}

/** Posts to the window around it what the player wants from the app. */
export function gamePage(game: FreeGame) {
  const isWheel = game.slug === 'spin_to_win';
  const data = JSON.stringify(game).replaceAll('<', '\\u003c');
  // The `html` template escapes the values put into it. Style, wheel, data and script are wrapped
  // in `raw` because the browser has to get them unchanged.
  return html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <link rel="icon" href="data:," />
        <title>${game.title}</title>
        ${raw(`<style>${STYLE}</style>`)}
      </head>
      <body>
        <header>
          <h1>${game.title}</h1>
          <button id="close" class="close" aria-label="Close game">×</button>
        </header>
        <main>
          <p>${game.about}</p>
          ${
            isWheel
              ? html`<div class="stage">${raw(wheel(game.rounds))}<span class="pin"></span></div>
                  <div class="card" id="result" role="status">One spin, one pick. It costs nothing.</div>
                  <button id="spin" class="main">Spin</button>`
              : game.rounds.map(
                  (picks) =>
                    html`<fieldset>
                      <legend>${picks[0]?.match}</legend>
                      ${picks.map(
                        ({ name, odds }) => html`<button aria-pressed="false">${name}<small>${odds}</small></button>`,
                      )}
                    </fieldset>`,
                )
          }
          <button id="add" class="main" disabled ${isWheel ? 'hidden' : ''}>Add to Betslip</button>
        </main>
        <footer>
          <button id="more">See all ${game.more.competition_name} matches</button>
          <div>Free to play. 21+. Gambling problem? Call 1-800-GAMBLER.</div>
        </footer>
        <script type="application/json" id="game">${raw(data)}</script>
        <script>
          ${raw(SCRIPT)};
        </script>
      </body>
    </html>`;
}
