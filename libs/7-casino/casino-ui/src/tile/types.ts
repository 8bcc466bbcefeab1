import type { ComponentType, ReactNode } from 'react';

import type { GlowConfig } from '../brand/glow';
import type { HeartState } from './HeartIcon';

export const BackgroundType = { VIDEO: 'video', IMAGE: 'image' } as const;
export type BackgroundType = (typeof BackgroundType)[keyof typeof BackgroundType];

export const ModeType = { EXCLUSIVE: 'exclusive', LIVE_DEALER: 'live-dealer', RIBBON: 'ribbon' } as const;

interface CasinoTileBackground {
  type: BackgroundType;
  url: string;
  fallbackUrl?: string;
}

export type CasinoTileMode =
  | { type: typeof ModeType.EXCLUSIVE; text?: string }
  /** `bet` lies across the top of the tile. */
  | { type: typeof ModeType.LIVE_DEALER; bet: ReactNode }
  | { type: typeof ModeType.RIBBON; text: string; colour: string };

export type BadgeOverride = ComponentType<{ gameId: string; children?: ReactNode }>;

interface TileFields {
  testId?: string;
  /** Named aloud, and written on the footer of a video. */
  title?: string;
  background: CasinoTileBackground;
  mode?: CasinoTileMode;
  /** Goes before the mode's badge. */
  badge?: ReactNode;
  /** Wraps or replaces the badge. */
  BadgeOverride?: BadgeOverride;
  badgeOverrideGameId?: string;
  glowConfig?: GlowConfig;
  /** Of a live table's tile. */
  footerContent?: ReactNode;
  favorite?: HeartState;
  /** Width divided by height. */
  aspectRatio?: number;
  /** Stops the tile's video. */
  paused?: boolean;
  /** A video is silent unless this is false. */
  muted?: boolean;
  size?: 'compact' | 'default' | 'medium';
  skipBadges?: boolean;
}

/** What a lobby's row says about one game. */
export interface CasinoGameTileProps extends TileFields {
  id: string;
  onPress: (gameId: string) => void;
  /** Without it there is no heart. */
  onFavoritePress?: (gameId: string) => void;
}

export interface CasinoTileProps extends TileFields {
  /** Of the game: a tile that is handed on to another one must not burst its heart. */
  id?: string;
  onPress: () => void;
  onFavoritePress?: () => void;
  /** In place of a `glowConfig`, for the tile of a promotion. */
  glowColors?: readonly string[];
}

export interface TileVideoProps {
  url: string;
  paused?: boolean;
  muted?: boolean;
}
