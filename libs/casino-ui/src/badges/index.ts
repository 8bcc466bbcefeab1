/** Small pieces that games, promotions and boards share. */
export {
  GameInfoDescription,
  MaintenanceOverlay,
  MaintenanceTitle,
  MinBetBadge,
  MinMax,
  OptedInBadge,
  VogCtaButton,
} from './badges';
export { GameError, type GameErrorProps } from './GameError';
export { IconDollar, OutlineClock, QmkGradientInfoIcon, VogGradientInfoIcon } from './icons';
