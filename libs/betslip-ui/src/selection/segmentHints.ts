import { betslipStore$ } from '@varantis/betslip-data/store';

// Why a kind of bet is not on offer, for its panel and for whoever presses its disabled tab.

export const parlaysHint = (): string =>
  betslipStore$.selectionCount.get() < 2
    ? 'Add 2+ selections to create a parlay'
    : 'There is no parlay for these selections';

/** Selections of one event, or too many of them, can't be combined this way. */
export const roundRobinsHint = (): string =>
  betslipStore$.selectionCount.get() < 3
    ? 'Add 3+ selections to create round robin bets'
    : 'There are no round robins for these selections';

export const teaserHint = (): string => 'Add 2+ spread/total selections to create a teaser';
