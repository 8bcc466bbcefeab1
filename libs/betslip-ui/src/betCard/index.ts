export { BetHistoryCard, BetHistoryCardSkeleton } from './BetHistoryCard';
export type { BetHistoryCardProps } from './BetHistoryCard';
export {
  allSelectionsInBetslip,
  deduplicateBets,
  deriveBetHistoryCardProps,
  hasBoxScore,
  isBonusBet,
  isMultiLeg,
  isSettled,
  legCount,
} from './betHistory';
export { resolveLegAvatar } from './LegAvatar';
export { LegList } from './LegList';
export {
  computeProgressPercent,
  getProgressBarStatus,
  MarketStatTracker,
  THRESHOLD_PERCENT,
} from './MarketStatTracker';
