/*
 * Lays out the games of a jackpot, either as a row of small tiles in fixed sizes or as a stack of
 * wide ones, and draws the golden badge that names a collection. Both layouts end in
 * CasinoGameTile: the row builds its props from plain tile data, while the stack takes finished
 * props and only refits the picture and the ratio. Presses go straight to the caller's handlers.
 */
import { GradientBorder } from '@varantis/ui/GradientBorder';
import { GradientText } from '@varantis/ui/GradientText';
import { Grid } from '@varantis/ui/Grid';
import { useVUITheme } from '@varantis/ui/theme';
import { Display } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { VOG_GOLD_FILL, VOG_GOLD_GRADIENT } from '../brand/colors';
import { resolveNoBlurBorderConfig } from '../brand/glow';
import { HORIZONTAL_PADDING_TOTAL, useTileLayoutWidth } from '../rows/layout';
import { fitPicture } from '../rows/trays';
import { CasinoGameTile } from '../tile/CasinoGameTile';
import { optimizeGameTileImage } from '../tile/pictures';
import type { CasinoGameTileProps } from '../tile/types';
import { jackpotCollectionBadgeConfig, useGoldSurface } from './jackpotStyles';

export interface JackpotTile {
  /**
   * Serves as the React key, so it must be unique within a row.
   */
  id: string;
  title?: string;
  imageUrl: string;
  /** Without it there is no heart. */
  favorite?: boolean;
}

export type TileGridType = 'fourRectangle' | 'sixRectangle' | 'square';

/**
 * In layout pixels. Four tiles of the first size take 4 × 120 + 3 × 10 = 510, six of the second 6
 * × 73 + 5 × 9 = 483. The row neither wraps nor limits the number of tiles, so the caller has to
 * pass as many as fit.
 */
const SIZES: Record<TileGridType, { width: number; height: number; gap: number }> = {
  fourRectangle: { width: 120, height: 80, gap: 10 },
  sixRectangle: { width: 73, height: 49, gap: 9 },
  square: { width: 80, height: 80, gap: 9 },
};

interface TileRowProps {
  tiles: readonly JackpotTile[];
  tileGridType: TileGridType;
  onTilePress: (gameId: string) => void;
  /**
   * Reaches only the tiles whose favorite is defined. False still counts as defined and gives an
   * empty heart that can be pressed.
   */
  onFavoritePress?: (gameId: string) => void;
}

/** Small tiles side by side. */
export function TileRow({ tiles, tileGridType, onTilePress, onFavoritePress }: TileRowProps) {
  const { width, height, gap } = SIZES[tileGridType];
  const { theme } = useVUITheme();
  // Both the picture's address and the tile get this ratio, so the picture is asked for in the
  // shape in which it is drawn: 120 by 80 gives 1.5.
  const aspectRatio = width / height;
  return (
    <View className="flex-row" style={{ gap }}>
      {tiles.map(({ id, title, imageUrl, favorite }) => (
        <View key={id} style={{ width, height }}>
          <CasinoGameTile
            id={id}
            testId={`jackpot-tile-${id}`}
            title={title}
            background={{ type: 'image', url: optimizeGameTileImage(imageUrl, { width, aspectRatio }) }}
            aspectRatio={aspectRatio}
            onPress={onTilePress}
            favorite={favorite === undefined ? undefined : favorite ? 'filled' : 'empty'}
            onFavoritePress={favorite === undefined ? undefined : onFavoritePress}
            glowConfig={resolveNoBlurBorderConfig(theme)}
          />
        </View>
      ))}
    </View>
  );
}

/**
 * Width over height: a tile 375 wide is 100 high.
 */
const WIDE = 3.75;

/** Jackpot games one under the other, each across the whole width. */
export function CasinoJackpotsTray({ tiles }: { tiles: readonly CasinoGameTileProps[] }) {
  // The hook runs before the check for an empty list, since React needs the same hooks on every
  // render, also when the first tiles arrive later.
  const width = useTileLayoutWidth() - HORIZONTAL_PADDING_TOTAL;
  if (tiles.length === 0) return null;
  return (
    <View testID="casino-jackpots-tray" className="w-full">
      <Grid columns={1} gap="sm">
        {tiles.map((tile, index) => (
          <Grid.Cell key={`${tile.testId}-${index}`}>
            <CasinoGameTile {...fitPicture(tile, { width, aspectRatio: WIDE })} aspectRatio={WIDE} />
          </Grid.Cell>
        ))}
      </Grid>
    </View>
  );
}

/** The golden name of a jackpot collection. */
export function JackpotCollectionBadge({ displayName, children }: { displayName: string; children?: ReactNode }) {
  // In a light theme this is JACKPOT_NIGHT rather than the theme's own surface. The children stand
  // on it as well, so they have to be readable on a dark ground in either mode.
  const surface = useGoldSurface(jackpotCollectionBadgeConfig.backgroundToken);
  return (
    <GradientBorder {...VOG_GOLD_GRADIENT} borderWidth={1} borderRadius={10}>
      <View
        role="heading"
        aria-level={2}
        accessibilityRole="header"
        accessibilityLabel={displayName}
        className="flex-row items-center gap-[6px] rounded-[10px] px-[15px] py-[5px]"
        style={{ backgroundColor: surface }}
      >
        <GradientText colors={[...VOG_GOLD_FILL]} angle={180}>
          <Display size="sm-bold">{displayName}</Display>
        </GradientText>
        {children}
      </View>
    </GradientBorder>
  );
}
