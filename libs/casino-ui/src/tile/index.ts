/** The card of a game, with everything that lies on it. */
export { CasinoGameTile, CasinoTile } from './CasinoGameTile';
export { CasinoTileImage, useTileImageFocus } from './CasinoTileImage';
export { GameTileBadge, type GameTileBadgeProps, GradientBadge } from './GameTileBadge';
export { gameTileBadgeConfig } from './gameTileBadgeConfig';
export { HeartIcon, type HeartState } from './HeartIcon';
export { LinkedProgressiveProvider, useLinkedProgressiveContext } from './linkedProgressive';
export { BadgeSocket, FreespinBadge, Overlays, VideoTileFooter } from './Overlays';
export { gameTileImageFallback, optimizeGameTileImage } from './pictures';
export { SteadyWidth } from './SteadyWidth';
export {
  BackgroundType,
  type BadgeOverride,
  type CasinoGameTileProps,
  type CasinoTileBackground,
  type CasinoTileMode,
  ModeType,
} from './types';
export { useResponsiveLayout } from './useResponsiveLayout';
