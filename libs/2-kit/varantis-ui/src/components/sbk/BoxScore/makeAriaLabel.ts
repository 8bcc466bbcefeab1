/*
 * Composes the sentence that assistive technology speaks for a box score, in one of three forms:
 * before the game, live or final. The names are settled first, and the pre-game form wins even
 * when the game is also flagged as live. Scores are read only for the other two.
 */
import type { ScoreValue } from '../Score';
import { displayNameOf } from './competitorInfo';
import type { BoxScoreCompetitorData } from './types';

/** What decides the match: in tennis the sets. */
export const mainScore = (score: ScoreValue) =>
  typeof score === 'object' && score ? ('set' in score ? score.set : score.primary) : score;

export function makeAriaLabel({
  competitorOne,
  competitorTwo,
  isLive,
  isPreGame,
  isHomeFirst,
  gameState,
  date,
  hasLiveStream,
}: {
  competitorOne?: BoxScoreCompetitorData;
  competitorTwo?: BoxScoreCompetitorData;
  isLive?: boolean;
  isPreGame?: boolean;
  isHomeFirst?: boolean;
  gameState?: string;
  date?: string;
  hasLiveStream?: boolean;
}): string {
  const one = displayNameOf(competitorOne) ?? competitorOne?.name ?? competitorOne?.team ?? 'Team 1';
  const two = displayNameOf(competitorTwo) ?? competitorTwo?.name ?? competitorTwo?.team ?? 'Team 2';

  if (isPreGame) {
    // A missing or unreadable date gives an invalid Date instead of throwing, and the time is then
    // left blank.
    const start = new Date(date ?? Number.NaN);
    const when = Number.isNaN(start.getTime())
      ? ''
      : start.toLocaleString('en-US', { weekday: 'short', hour: 'numeric', minute: '2-digit' });
    return `${one} ${isHomeFirst ? 'versus' : 'at'} ${two}, ${when}${hasLiveStream ? ', livestream available' : ''}. Tap to view all bets.`;
  }

  const [first, second] = [mainScore(competitorOne?.score), mainScore(competitorTwo?.score)];
  // A match whose score hasn't arrived does not stand at nil-nil.
  const isUnscored = competitorOne && competitorTwo && first == null && second == null;
  // Once either score is known, a missing one is read as 0. The same goes when a competitor itself
  // is absent.
  const standing = isUnscored ? `${one}, ${two}` : `${one} ${first ?? 0}, ${two} ${second ?? 0}`;
  if (!isLive) return `Final: ${standing}. Tap to view event.`;

  // If both sides claim possession, the first is named.
  const holder = competitorOne?.possession ? one : competitorTwo?.possession ? two : undefined;
  const possession = holder === undefined ? '' : ` Possession: ${holder}.`;
  return `Live: ${standing}.${possession}${gameState ? ` ${gameState}.` : ''} Tap to view event.`;
}
