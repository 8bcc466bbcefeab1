/** Small pieces that games, promotions and boards share. */
export { GameInfoDescription, MaintenanceOverlay, MinBetBadge, MinMax, OptedInBadge, VogCtaButton } from './badges';
export { GameError } from './GameError';
export { IconDollar, OutlineClock, QmkGradientInfoIcon, VogGradientInfoIcon } from './icons';
