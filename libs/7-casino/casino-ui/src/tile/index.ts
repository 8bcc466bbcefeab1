/** The card of a game, with everything that lies on it. */
export { CasinoGameTile } from './CasinoGameTile';
export { CasinoTileImage } from './CasinoTileImage';
export { GameTileBadge, type GameTileBadgeProps } from './GameTileBadge';
export { HeartIcon, type HeartState } from './HeartIcon';
export { LinkedProgressiveProvider } from './linkedProgressive';
export { optimizeGameTileImage } from './pictures';
export { SteadyWidth } from './SteadyWidth';
export { BackgroundType, type CasinoGameTileProps, type CasinoTileMode, ModeType } from './types';
