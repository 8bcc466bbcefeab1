/*
 * Lays out lobby games as swipeable rows, a two-column grid or one wide card. A layout settles the
 * width and shape of its tiles, has fitPicture ask for a picture of that size, and hands the same
 * shape to CasinoGameTile, so the two must change together. The swipeable rows share
 * CasinoSliderTray and have fixed widths, while the grid and the wide card measure the window.
 */
import { Carousel } from '@varantis/ui/Carousel';
import { Grid } from '@varantis/ui/Grid';
import { type ReactNode, useMemo } from 'react';
import { View } from 'react-native';

import { CasinoGameTile } from '../tile/CasinoGameTile';
import { FreespinBadge } from '../tile/Overlays';
import { gameTileImageFallback, optimizeGameTileImage, type PictureLayout } from '../tile/pictures';
import type { CasinoGameTileProps } from '../tile/types';
import { GRID_GAP, HORIZONTAL_PADDING_TOTAL, MOBILE_SLIDES_TO_SHOW, TILE_GAP, useTileLayoutWidth } from './layout';

/** Room above the tiles for what stands out of them, taken back from the page by a negative margin. */
const HEADROOM = 20;
const SIDE = HORIZONTAL_PADDING_TOTAL / 2;

/** The same record with a picture in the size of its tile. */
export function fitPicture<Tile extends CasinoGameTileProps>(tile: Tile, layout: PictureLayout): Tile {
  // Videos pass through as the same object. A picture gives a new record and leaves the caller's
  // untouched.
  if (tile.background.type !== 'image') return tile;
  return { ...tile, background: { ...tile.background, url: optimizeGameTileImage(tile.background.url, layout) } };
}

interface SliderTrayProps {
  tiles: readonly CasinoGameTileProps[];
  tileWidth: number;
  /**
   * Width divided by height: a tile 130.5 wide with a ratio of 1.5 gets a trailing box 87 high.
   */
  tileAspectRatio: number;
  testId: string;
  /** After the last tile. */
  children?: ReactNode;
}

/** A row of tiles to swipe through. */
export function CasinoSliderTray({ tiles, tileWidth, tileAspectRatio, testId, children }: SliderTrayProps) {
  // A row without tiles still shows when it has a trailing element.
  if (tiles.length === 0 && !children) return null;
  return (
    <View testID={testId} style={{ marginTop: -HEADROOM }}>
      <Carousel
        renderStrategy="virtual"
        itemsDescription="Games"
        itemSpacing={TILE_GAP}
        showControls="none"
        showPagination={false}
        topPadding={HEADROOM}
        leftPadding={SIDE}
        rightPadding={SIDE}
        slideStyle={{ overflow: 'visible' }}
      >
        {tiles.map((tile, index) => (
          <View key={`${tile.testId}-${index}`} style={{ width: tileWidth, overflow: 'visible' }}>
            <CasinoGameTile {...tile} aspectRatio={tileAspectRatio} />
          </View>
        ))}
        {children && (
          <View key="trailing-element" style={{ height: tileWidth / tileAspectRatio }}>
            {children}
          </View>
        )}
      </Carousel>
    </View>
  );
}

/**
 * Fitted records are new objects, and CasinoGameTile is memoized on its props. A caller that
 * builds a new `tiles` array on each render therefore makes the picture tiles render again too.
 */
const useFitted = (tiles: readonly CasinoGameTileProps[], width: number, aspectRatio: number) =>
  useMemo(() => tiles.map((tile) => fitPicture(tile, { width, aspectRatio })), [tiles, width, aspectRatio]);

/** The record without what belongs to another kind of row. */
function sanitizeTile(tile: CasinoGameTileProps): CasinoGameTileProps {
  const { mode, badge, BadgeOverride, badgeOverrideGameId, aspectRatio, ...rest } = tile;
  return rest;
}

export type SmallTile = CasinoGameTileProps & { hasFreespins?: boolean };

/**
 * The small tiles are measured for this width, whatever the window: 375 less one side of 16 is
 * 359, and 359 / 2.75 = 130.54, which is rounded down to 130.5.
 */
const PHONE_WIDTH = 375;
/** To half a point. */
const SMALL_WIDTH = Math.floor((2 * (PHONE_WIDTH - SIDE)) / MOBILE_SLIDES_TO_SHOW) / 2;
const SMALL_SHAPE = 1.5;

export function CasinoSmallRectangularSlider(props: { tiles: readonly SmallTile[]; trailingElement?: ReactNode }) {
  // The badge is added after sanitizeTile, which would otherwise drop it. `hasFreespins` is taken
  // out first and doesn't reach the tile.
  const tiles = useMemo(
    () =>
      props.tiles.map(({ hasFreespins, ...tile }) =>
        fitPicture(
          { ...sanitizeTile(tile), badge: hasFreespins ? <FreespinBadge /> : undefined },
          { width: SMALL_WIDTH, aspectRatio: SMALL_SHAPE },
        ),
      ),
    [props.tiles],
  );
  return (
    <CasinoSliderTray
      tiles={tiles}
      tileWidth={SMALL_WIDTH}
      tileAspectRatio={SMALL_SHAPE}
      testId="casino-small-rectangular-slider"
    >
      {props.trailingElement}
    </CasinoSliderTray>
  );
}

interface TilesProps {
  tiles: readonly CasinoGameTileProps[];
}

const TALL = { width: 126, aspectRatio: 0.667 };

export const CasinoTallCarousel = ({ tiles }: TilesProps) => (
  <CasinoSliderTray
    tiles={useFitted(tiles, TALL.width, TALL.aspectRatio)}
    tileWidth={TALL.width}
    tileAspectRatio={TALL.aspectRatio}
    testId="casino-tall-carousel"
  />
);

/**
 * Nothing here limits the list: the caller decides how many tiles there are.
 */
export const CasinoTopEight = ({ tiles }: TilesProps) => (
  <CasinoSliderTray tiles={useFitted(tiles, 145, 1)} tileWidth={145} tileAspectRatio={1} testId="casino-top-eight" />
);

const FEATURED_SHAPE = 1.325;

/** One game across the whole width. */
export function CasinoFeaturedTray({ tile }: { tile?: CasinoGameTileProps }) {
  // Read before the early return, because hooks must run in the same order on each render. A
  // window 375 wide gives 343, and so a card about 259 high.
  const width = useTileLayoutWidth() - HORIZONTAL_PADDING_TOTAL;
  if (!tile) return null;
  const { title, paused, ...rest } = tile;
  const layout = { width, aspectRatio: FEATURED_SHAPE };
  const fitted = fitPicture(rest, layout);
  // The address as it came, not the fitted one: the fallback is made from it, and CasinoTileImage
  // turns to that when the fitted picture can't be loaded.
  const { type, url } = tile.background;
  const background =
    type === 'image' ? { ...fitted.background, fallbackUrl: gameTileImageFallback(url, layout) } : tile.background;
  return (
    <View testID="casino-featured-tray" className="w-full px-[16px]">
      <CasinoGameTile {...rest} title={title} background={background} aspectRatio={FEATURED_SHAPE} />
    </View>
  );
}

/** Two columns of tiles. */
export function CasinoRectangularGrid({ tiles, videoPaused = false }: TilesProps & { videoPaused?: boolean }) {
  // The columns share what the padding and the one gap leave: (375 - 32 - 12) / 2 = 165.5. This
  // sizes the pictures only; the cells are laid out by Grid.
  const width = (useTileLayoutWidth() - HORIZONTAL_PADDING_TOTAL - GRID_GAP) / 2;
  const fitted = useFitted(tiles, width, 1.5);
  // `videoPaused` replaces what a tile says about itself, and the index keeps the keys apart when
  // a game appears twice.
  return (
    <View testID="rectangular-slider-mobile-grid" className="w-full flex-row flex-wrap">
      <Grid columns={2} gap="sm" style={{ flexGrow: 1 }}>
        {fitted.map((tile, index) => (
          <Grid.Cell key={`${tile.testId}-${index}`} style={{ overflow: 'visible' }}>
            <CasinoGameTile {...tile} aspectRatio={1.5} paused={videoPaused} />
          </Grid.Cell>
        ))}
      </Grid>
    </View>
  );
}
