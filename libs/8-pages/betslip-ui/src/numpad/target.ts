import type { ActiveField } from '@varantis/betslip-data/store';

type BetType = 'straight' | 'parlay' | 'roundRobin' | 'teaser' | 'wagerAll';

/** A bet on the slip. `id` is a selection's or parlay's id, a round robin's type, or one of the two below. */
export interface BetRef {
  betType: BetType;
  id: string;
}

export interface StakeTarget extends BetRef {
  field: ActiveField;
}

export const TEASER: BetRef = { betType: 'teaser', id: 'teaser' };
/** The row that stakes all straights at once. */
export const WAGER_ALL: BetRef = { betType: 'wagerAll', id: 'wager_across_all_straights' };

export const isSameBet = (a: BetRef | null | undefined, b: BetRef): boolean =>
  a?.betType === b.betType && a.id === b.id;
