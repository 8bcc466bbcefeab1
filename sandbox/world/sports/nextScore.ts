/*
 * Prices and settles bets on who makes a given score of a match, counted from its start. While the
 * nth scoring play is missing, the book's expected scores give the chance; once it has happened,
 * the chance is 1 or 0. The live group finds its two markets through the event, by the codes built
 * here, so both places must spell them alike.
 */
import { forSides, market, yesNo, type Market, type MarketGroup } from './markets';
import type { MatchState } from './matchState';
import { scorerOf, scoringStats } from './playerStats';
import type { Format, Side } from './scripts';
import type { SportEvent } from './SportEvent';

const SCORE_WORDS: Partial<Record<Format, string>> = {
  basketball: 'Basket',
  americanfootball: 'Score',
  baseball: 'Scoring Play',
  icehockey: 'Goal',
  football: 'Goal',
};

/** Who makes a match's nth score. The markets are void if it never comes. */
export function nthScoreMarkets(event: SportEvent, nth: number): Market[] {
  const word = SCORE_WORDS[event.format];
  if (!word) return [];
  const playOf = (state: MatchState) => state.scoringPlays[nth - 1];
  // With 110 points expected at home and 90 away, the home side stands at 110 / 200 = 0.55 until
  // the play exists.
  const sideChance = (side: Side) => (state: MatchState) => {
    const play = playOf(state);
    return play ? Number(play.side === side) : state.expected[side] / (state.expected.home + state.expected.away);
  };
  const traits = { standsAlone: true, refund: (state: MatchState) => (playOf(state) ? undefined : ('void' as const)) };
  const { athlete, share } = scoringStats(event.format, event.home, 'home')[0]!;
  const starChance = (state: MatchState) => {
    const play = playOf(state);
    // The player is on the home side, so the two chances multiply: 0.55 for the side and a share
    // of 0.3 give 0.165.
    if (!play) return sideChance('home')(state) * share;
    return Number(play.side === 'home' && scorerOf(event.format, event.home, play) === athlete);
  };
  return [
    market(event, `next${nth}team`, `${word} ${nth}: Team`, forSides(event, sideChance), traits),
    yesNo(event, `next${nth}player`, `${word} ${nth}: ${athlete.name}`, starChance, { ...traits, athlete }),
  ];
}

/** The micro markets of a live match. Each score settles them, and new ones take their place. */
export function nextScoreGroup(event: SportEvent): MarketGroup | undefined {
  const { phase, scoringPlays, score } = event.state();
  if (phase !== 'live') return undefined;
  // After three scores the fourth is next, so the codes looked up are next4team and next4player.
  const nth = scoringPlays.length + 1;
  const [team, player] = ['team', 'player'].map((kind) => event.market(`next${nth}${kind}`));
  // Formats without a score word get no such markets, and so no group either.
  if (!team || !player) return undefined;
  const name = `Next ${SCORE_WORDS[event.format]}`;
  const footer = event.sides.map((side) => `${event[side].shortName} ${score[side]}`).join(', ');
  const { athlete } = player;
  return {
    key: 'next-score',
    name,
    layout: 'microbetting',
    tab: 'Fast Bets',
    isPopular: true,
    markets: [team, player],
    rows: [
      { label: name, description: 'Which team scores next?', side: 'home', footer, cells: team.selections },
      {
        label: athlete!.name,
        description: `To make the ${name.toLowerCase()}`,
        side: 'home',
        athlete,
        footer,
        cells: player.selections,
      },
    ],
  };
}
