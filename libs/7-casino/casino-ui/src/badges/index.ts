/** Small pieces that games, promotions and boards share. */
export { GameInfoDescription, MaintenanceOverlay, MinMax, VogCtaButton } from './badges';
export { GameError } from './GameError';
export { QmkGradientInfoIcon, VogGradientInfoIcon } from './icons';
