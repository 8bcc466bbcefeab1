/*
 * Renders the page on which a casino game is played: a header with the supplier's buttons, three
 * reels, and a footer with balance, bet and spin button. The server fills in names, colours and
 * balance, and passes everything else to the browser as JSON in the element with the id game. The
 * script there sends each bet to the rounds route and only displays the outcome, so no win is
 * decided on the page. It also tells the surrounding app about its buttons, in the words that the
 * supplier uses.
 */
import { html, raw } from 'hono/html';
import type { GameSession } from '../../world/casino/Casino';
import { GAMES, TREASURE_VAULT } from '../../world/casino/games';
import { dollarSign } from '../../world/money';
import { drawMotif } from './artwork';
import { wordsOf } from './words';

/**
 * Colours come from the custom properties --from and --to on the body, so one style serves every
 * game. The script adds and removes the classes spinning and won, and those names have to stay the
 * same in both. Under reduced motion the animation stops here, and the script drops its wait of
 * half a second.
 */
const STYLE = `
* { box-sizing: border-box }
body { margin: 0; height: 100dvh; display: flex; flex-direction: column; color: #fff; overflow: hidden;
  font: 600 15px/1.3 system-ui, sans-serif; background: radial-gradient(circle at 50% 30%, var(--from), var(--to)) }
header { display: flex; justify-content: space-between; align-items: center; gap: 8px; padding: 10px 14px; background: #0006 }
h1 { margin: 0; font-size: 16px; overflow: hidden; text-overflow: ellipsis; white-space: nowrap }
main { flex: 1; min-height: 0; display: flex; flex-direction: column; align-items: center; justify-content: center; gap: 16px; padding: 12px }
.reels { display: flex; gap: 10px; padding: 14px; border-radius: 18px; background: linear-gradient(#ffe9a6, #b8701a);
  box-shadow: 0 12px 40px #0008 }
.reel { width: min(26vw, 24dvh, 130px); aspect-ratio: 1 / 1.25; display: grid; place-items: center; border-radius: 10px;
  background: linear-gradient(#e7ecf5, #fff 40%, #e7ecf5); overflow: hidden }
.reel img { width: 82% }
.spinning img { animation: spin .12s linear infinite }
@keyframes spin { from { transform: translateY(-70%) } to { transform: translateY(70%) } }
@media (prefers-reduced-motion: reduce) { .spinning img { animation: none; opacity: .4 } }
#result { min-height: 30px; font-size: 22px; text-align: center; text-shadow: 0 2px 6px #000 }
.won { color: #ffe28a }
footer { display: flex; align-items: center; justify-content: space-between; gap: 8px; padding: 12px 12px calc(12px + env(safe-area-inset-bottom)); background: #0008 }
small { display: block; color: #ffffffb0; font-weight: 500 }
button { min-height: 44px; padding: 0 16px; border: 1px solid #ffffff50; border-radius: 22px; background: #0005; color: #fff; font: inherit; cursor: pointer }
button:disabled { opacity: .5 }
button[hidden] { display: none }
#spin { flex: 0 1 120px; padding: 0 8px; border: 0; background: linear-gradient(#7dffbe, #0b8f58); color: #04251a; font-size: 18px }
.stake { display: flex; align-items: center; gap: 8px }
.stake button { min-width: 44px; padding: 0 }
header span { white-space: nowrap }
@media (max-width: 359px) { footer { flex-wrap: wrap } #spin { flex: 1 0 100% } }
`;

/**
 * Runs in the browser as plain text, so the compiler doesn't check it, and a backtick or a dollar
 * sign with a brace would end or alter this literal. It opens at the first stake of at least $1,
 * or else at the highest. The disabled spin button doubles as a lock: while a round runs,
 * followBalance leaves the balance alone, so a win doesn't show before the reels stop. Each poll
 * is planned only after the last one has answered, so they never overlap. Errors arrive as a
 * message, which takes the place of the win text.
 */
const SCRIPT = `
const { symbols, stakes, words, session, freeSpins, hasPicks, sign } = JSON.parse(document.getElementById('game').textContent);
const $ = (id) => document.getElementById(id);
const dollars = (cents) => sign + (cents / 100).toLocaleString('en-US', { minimumFractionDigits: 2 });
let stake = stakes.findIndex((cents) => cents >= 100);
if (stake < 0) stake = stakes.length - 1;
const heard = [];
window.heard = heard;
addEventListener('message', ({ data }) => heard.push(data));
document.addEventListener('message', ({ data }) => heard.push(data));
function say(message) {
  if (message === undefined) return;
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(typeof message === 'string' ? message : JSON.stringify(message));
  else parent.postMessage(message, '*');
}
let free = freeSpins;
const show = () => {
  const isFree = hasPicks || free > 0;
  $('bet').textContent = hasPicks ? 'Picks' : isFree ? 'Bonus spins' : 'Bet';
  $('stake').textContent = isFree ? free + ' left' : dollars(stakes[stake]);
  $('less').hidden = $('more').hidden = isFree;
};
const reels = [...document.querySelectorAll('.reel')];
const face = (reel, symbol) => { reel.firstElementChild.src = symbols[symbol]; };
$('less').onclick = () => { stake = Math.max(0, stake - 1); show(); };
$('more').onclick = () => { stake = Math.min(stakes.length - 1, stake + 1); show(); };
for (const name of ['home', 'deposit', 'reload']) if ($(name)) $(name).onclick = () => say(words[name]);
$('spin').onclick = async () => {
  $('spin').disabled = true;
  $('result').textContent = '';
  $('result').className = '';
  reels.forEach((reel) => reel.classList.add('spinning'));
  let round;
  try {
    const response = await fetch('/rounds/' + session, { method: 'POST', body: JSON.stringify({ stakeCents: stakes[stake] }) });
    round = await response.json();
  } catch { round = { message: 'The connection was lost. Your balance is safe.' }; }
  await new Promise((done) => setTimeout(done, matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 500));
  reels.forEach((reel, index) => { reel.classList.remove('spinning'); if (round.reels) face(reel, round.reels[index]); });
  if (round.balanceCents !== undefined) $('balance').textContent = dollars(round.balanceCents);
  $('result').textContent = round.message ?? (round.winCents > 0 ? 'You win ' + dollars(round.winCents) + '!' : 'No win this time');
  if (round.winCents > 0) $('result').className = 'won';
  free = round.freeSpins ?? free;
  show();
  $('spin').disabled = false;
};
// A deposit is made without leaving the game.
async function followBalance() {
  const told = document.hidden ? {} : await fetch('/rounds/' + session).then((response) => response.json()).catch(() => ({}));
  if (told.balanceCents !== undefined && !$('spin').disabled) $('balance').textContent = dollars(told.balanceCents);
  setTimeout(followBalance, 3000);
}
setTimeout(followBalance, 3000);
reels.forEach((reel, index) => face(reel, index));
show();
say(words.ready);
`;

/**
 * In cents, from $0.10 to $100.00. The order must stay ascending, because the page looks for the
 * first stake of at least 100 and its two buttons move one place down or up.
 */
const STAKES = [10, 25, 50, 100, 200, 500, 1000, 2500, 5000, 10_000];

/** The pictures that fall on the reels: the game's own, and a few more. */
export const SYMBOLS = 5;

/** A game that can be played. Its rounds are those of the ledger. */
export function gamePage({ id, game, mode, account }: GameSession, balanceCents: number, freeSpins: number) {
  // Used for the balance rendered here and handed to the script as well, so that both write
  // amounts with the same sign.
  const sign = dollarSign(account);
  const others = GAMES.map(({ motif }) => motif).filter((motif) => motif !== game.motif);
  // Lets games differ in their other symbols without storing a choice: id 134 gives 14, id 105
  // gives 0. The id has to be numeric, since NaN would select no other symbols at all. At the
  // highest offset, 14, it takes 18 different motifs besides the game's own to fill all the
  // places.
  const offset = Number(game.id) % 15;
  // The game's own motif comes first and four others follow. The order matters, because a round
  // answers with positions in this list, from 0 to SYMBOLS - 1.
  const motifs = [game.motif, ...new Set(others)]
    .slice(0, 1)
    .concat([...new Set(others)].slice(offset, offset + SYMBOLS - 1));
  // What the supplier's games say to the app. A word that is undefined also leaves out its button
  // in the header.
  const words = wordsOf(game.supplier);
  // Limits of 50 to 2000 leave 50, 100, 200, 500 and 1000, and the page opens at 100. The rounds
  // route checks the limits again for each bet.
  const stakes = STAKES.filter((cents) => cents >= game.minCents && cents <= game.maxCents);
  // The symbols travel inside the page as data addresses, so the reels change faces without asking
  // for pictures. hasPicks compares identity, so the session must hold the same TREASURE_VAULT
  // object and not a copy.
  const data = {
    symbols: motifs.map((motif) => `data:image/svg+xml,${encodeURIComponent(drawMotif(motif))}`),
    stakes,
    words,
    freeSpins,
    hasPicks: game === TREASURE_VAULT,
    sign,
    session: id,
  };
  return html`<!doctype html>
    <html lang="en">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover" />
        <link rel="icon" href="data:," />
        <title>${game.name}</title>
        ${raw(`<style>${STYLE}</style>`)}
      </head>
      <body style="--from: ${game.colors[0]}; --to: ${game.colors[1]}">
        <header>
          <h1>${game.name}</h1>
          <span>
            ${words.home === undefined ? '' : html`<button id="home" type="button">Lobby</button>`}
            ${words.reload === undefined ? '' : html`<button id="reload" type="button">Reload</button>`}
            ${
              words.deposit === undefined || mode === 'demo'
                ? ''
                : html`<button id="deposit" type="button">Deposit</button>`
            }
          </span>
        </header>
        <main>
          <div class="reels">${[0, 1, 2].map(() => html`<div class="reel"><img alt="" /></div>`)}</div>
          <div id="result" role="status"></div>
        </main>
        <footer>
          <span
            ><small>${mode === 'demo' ? 'Demo balance' : 'Balance'}</small
            ><span id="balance"
              >${sign}${(balanceCents / 100).toLocaleString('en-US', { minimumFractionDigits: 2 })}</span
            ></span
          >
          <span class="stake">
            <button id="less" type="button" aria-label="Lower bet">−</button>
            <span><small id="bet">Bet</small><span id="stake"></span></span>
            <button id="more" type="button" aria-label="Higher bet">+</button>
          </span>
          <button id="spin" type="button">${game === TREASURE_VAULT ? 'Pick' : 'Spin'}</button>
        </footer>
        ${raw(`<script type="application/json" id="game">${JSON.stringify(data).replaceAll('<', '\\u003c')}</script>`)}
        ${raw(`<script>${SCRIPT}</script>`)}
      </body>
    </html>`;
}
