/*
 * Writes the HTML that describes one game: the editor's text, how it plays, and its odds. The kind
 * of game picks the list of instructions and the layout of the facts, while its volatility picks
 * the wording of the rhythm.
 */
import type { Game } from '../../world/casino/games';

/**
 * Keyed by every kind of game, so a new kind doesn't compile until it has its lines here.
 */
const PLAYS: Record<Game['kind'], readonly string[]> = {
  slots: [
    'Choose your bet, then press <strong>Spin</strong>.',
    'Three matching symbols on the line pay out at once.',
    'Your balance is always in view, below the reels.',
  ],
  table: [
    'Place your bet before the round begins.',
    'Rounds wait for you: take the time you need.',
    'Wins are added to your balance at the end of each round.',
  ],
  live: [
    'A dealer leads every round from our studio.',
    'Bet while the timer is green.',
    'Lost the connection? Your bet stands, and the result is in your history.',
  ],
  arcade: [
    'One press starts a round. Most last less than ten seconds.',
    'Choose how much you risk, and change it any time.',
    'Wins are added to your balance at once.',
  ],
};

const RHYTHM: Record<Game['volatility'], string> = {
  low: 'Small wins, often',
  medium: 'A bit of both',
  high: 'Big wins, rarely',
};

/** What an editor wrote about a game. Tables have their odds in one, as the law asks. */
export function aboutPage({ kind, about, returnToPlayer, volatility }: Game): string {
  // The share is stored as a fraction: 0.965 is shown as 96.5%.
  const share = `${(returnToPlayer * 100).toFixed(1)}%`;
  const facts =
    kind === 'table'
      ? `<table><tr><th align="left">Returned to players</th><td>${share}</td></tr><tr><th align="left">Rhythm</th><td>${RHYTHM[volatility]}</td></tr></table>`
      : `<p><strong>Returned to players:</strong> ${share}<br><strong>Rhythm:</strong> ${RHYTHM[volatility]}</p>`;
  // The editor's text goes in unescaped, so it may hold markup but has to be valid HTML.
  return `<p>${about}</p><h4>How It Plays</h4><ul>${PLAYS[kind].map((line) => `<li>${line}</li>`).join('')}</ul>${facts}`;
}
