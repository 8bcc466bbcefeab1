import type { BetLeg } from './Bet';

/** How far a leg's line moves in the player's favour, by level. A sport that is missing has no teasers. */
const POINTS: Partial<Record<string, readonly number[]>> = {
  americanfootball: [6, 6.5, 7],
  basketball: [4, 4.5, 5],
};

/** What a level gives in this sport. */
export const teaserPoints = (sportId: string): readonly number[] | undefined => POINTS[sportId];

/** Only the main handicap and total can be teased. */
export const canBeTeased = ({ event, market }: Pick<BetLeg, 'event' | 'market'>): boolean =>
  market.lineAt !== undefined && event.league.sportId in POINTS && event.mainGroup.markets.includes(market);

export function teased(leg: BetLeg, level = 1): BetLeg {
  const points = teaserPoints(leg.event.league.sportId)?.[level - 1] ?? 0;
  const { line } = leg;
  return line === undefined ? leg : { ...leg, line: leg.selection.type === 'over' ? line - points : line + points };
}
