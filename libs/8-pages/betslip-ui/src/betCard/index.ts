export { BetHistoryCard, BetHistoryCardSkeleton } from './BetHistoryCard';
export type { BetHistoryCardProps } from './BetHistoryCard';
export { deduplicateBets, hasBoxScore, isSettled, legCount } from './betHistory';
