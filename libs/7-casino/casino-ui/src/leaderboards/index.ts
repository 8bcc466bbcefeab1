export {
  BoardStatus,
  EVENT_TYPE_LABEL,
  getLockedMessage,
  getTierLabel,
  getTierProgressPercent,
  isTierLocked,
  shouldShowTierProgress,
  TIER,
} from './boards';
export { BoardPicture } from './CardBackground';
export { CARD_MAX_WIDTH } from './cardPieces';
export { GoldGradientIcon } from './gold';
export { LeaderboardBanner } from './LeaderboardBanner';
export { type BoardDestination, destinationOf, LeaderboardCardUnifiedView } from './LeaderboardCardUnifiedView';
export { TierBadgeDisplay } from './tierBadges';
export { getTimeRemaining, type TimeRemaining, useCountdown, useTimeRemaining } from './time';
export { LeaderboardInfoPill, LeaderboardTimeLeftBanner } from './timeLeftBanner';
