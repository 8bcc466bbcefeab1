/*
 * Turns a match state into forecasts of single players' numbers, each a function that can be asked
 * again as play goes on. Scoring stats credit the scoreboard's plays to players through one table
 * of shares, and the same shares split what the side has still to score. The other numbers come
 * from seeded dice, rolled as far as the match has progressed. Both kinds take what is still to
 * come from shareLeft.
 */
import type { Athlete } from '../leagues';
import { Dice, range, sum } from './dice';
import type { Forecast } from './forecast';
import type { MatchState } from './matchState';
import { shareLeft } from './outlook';
import type { Competitor } from './programme';
import { RULES, type Format, type Side } from './scripts';

/** Who scores how much of a team's points, in the roster's order. The rest goes to the bench. */
const SCORING_SHARES: Partial<Record<Format, number[]>> = {
  basketball: [0.24, 0.2, 0.16, 0.13, 0.11],
  americanfootball: [0.07, 0.27, 0.1, 0.2, 0.14, 0.08, 0.14],
  baseball: [0, 0, 0, 0.1, 0.17, 0.09, 0.14, 0.11, 0.13, 0.12, 0.14],
  icehockey: [0.2, 0.16, 0.15, 0.12, 0.06, 0.05],
  football: [0.34, 0.24, 0.14, 0.12, 0.1, 0.06],
};

const FIELD_GOAL = 3;

type ScoringPlay = MatchState['scoringPlays'][number];

/**
 * Takes the parts off the play's share until it drops below zero: in basketball 0.5 leaves 0.26,
 * 0.06, then -0.1, so the third player scored. A share beyond the table's sum, or a format without
 * a table, gives undefined.
 */
export function scorerOf(format: Format, { roster }: Competitor, { share, points }: ScoringPlay): Athlete | undefined {
  if (format === 'americanfootball' && points === FIELD_GOAL) return roster.find(({ position }) => position === 'K');
  let rest = share;
  return roster[SCORING_SHARES[format]?.findIndex((part) => (rest -= part) < 0) ?? -1];
}

/** One player's number in one match. */
export interface PlayerStat {
  athlete: Athlete;
  side: Side;
  forecast: (state: MatchState) => Forecast;
}

/** Points, goals, touchdowns or runs batted in: they are the plays of the scoreboard. Best first. */
export function scoringStats(format: Format, competitor: Competitor, side: Side): (PlayerStat & { share: number })[] {
  const countsTouchdowns = format === 'americanfootball';
  const isRare = format !== 'basketball';
  // Zero shares are filtered out only after the map, because each index has to match a place in
  // the roster.
  return (SCORING_SHARES[format] ?? [])
    .map((share, index) => {
      const athlete = competitor.roster[index]!;
      const forecast = (state: MatchState) => {
        const own = state.scoringPlays.filter(
          (one) => one.side === side && scorerOf(format, competitor, one) === athlete,
        );
        const toCome = state.expected[side] * share * shareLeft(state, side) * (countsTouchdowns ? 0.11 : 1);
        const soFar = countsTouchdowns ? own.length : sum(own.map(({ points }) => points));
        return { soFar, toCome, variance: toCome * (isRare ? 1 : 2), isRare };
      };
      return { athlete, side, share, forecast };
    })
    .filter(({ share }) => share > 0)
    .sort((one, other) => other.share - one.share);
}

const CHANCES_A_MATCH = 60;

/** A number that the scoreboard doesn't show. `each` is what one catch or run adds on average. */
export function countedStat(seed: string, athlete: Athlete, side: Side, usual: number, each = 1): PlayerStat {
  const mean = usual * new Dice(seed, athlete.id, 'form').between(0.82, 1.18);
  const forecast = (state: MatchState) => {
    // Starting the same dice afresh on each call repeats the earlier draws, so a gain once made
    // stays while more chances are added.
    const dice = new Dice(seed, athlete.id);
    const played = Math.min(1, state.progress / RULES[state.format].periods);
    const gains = range(Math.floor(played * CHANCES_A_MATCH)).map(() => {
      // With a mean of 60 and 12 for `each`, the chance is 60 / 12 / 60, so about 5 of the 60
      // chances come off and add 12 on average.
      if (!dice.happens(mean / each / CHANCES_A_MATCH)) return 0;
      return each === 1 ? 1 : Math.round(dice.between(0, 2 * each));
    });
    const toCome = mean * shareLeft(state, side);
    return { soFar: sum(gains), toCome, variance: toCome * each, isRare: each === 1 };
  };
  return { athlete, side, forecast };
}
