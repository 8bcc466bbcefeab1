/** How casino leaderboards look wherever one is shown: cards, banners, tiers and times. */
export { BannerStats, type Stat, StatItem } from './BannerStats';
export {
  BoardStatus,
  type CardBoard,
  EVENT_TYPE_LABEL,
  getLeaderboardBadgeProps,
  getLockedMessage,
  getTierLabel,
  getTierProgressPercent,
  isTierLocked,
  shouldShowTierProgress,
  TIER,
  TIER_LABEL,
  type TierCode,
} from './boards';
export { CARD_MAX_WIDTH } from './cardPieces';
export { GoldGradientHeading, GoldGradientIcon } from './gold';
export { LeaderboardBanner } from './LeaderboardBanner';
export { type BoardDestination, destinationOf, LeaderboardCardUnifiedView } from './LeaderboardCardUnifiedView';
export { LeaderboardLockedOverlay } from './LeaderboardLockedOverlay';
export { ClockIcon, MedalIcon, PlayerIcon, TrophyIcon } from './statIcons';
export { TierBadgeDisplay } from './tierBadges';
export {
  formatCountdown,
  getTimeRemaining,
  type TimeRemaining,
  useCountdown,
  useTimeLeft,
  useTimeRemaining,
} from './time';
export { LeaderboardInfoPill, LeaderboardTimeLeftBanner } from './timeLeftBanner';
