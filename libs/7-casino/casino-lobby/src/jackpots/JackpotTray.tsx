/*
 * Draws a jackpot as a card of fixed width, with its name laid over the top edge and its amount
 * and tiles stacked below. The tray loads the ticker's font itself, and until that is there only
 * the amount is left out. The tiles are cut into two rows at most, and presses on them go straight
 * to the caller's handlers. The skeleton shares the tray's outer measures, so that one can take
 * the place of the other.
 */
import { TILE_BORDER_RADIUS } from '@varantis/casino-ui/brand';
import {
  casinoLinkedProgressiveStyle,
  JACKPOT_NIGHT,
  JackpotCollectionBadge,
  type JackpotTile,
  type TileGridType,
  TileRow,
} from '@varantis/casino-ui/jackpots';
import { Skeleton } from '@varantis/casino-ui/skeletons';
import { TiltNeon_400Regular } from '@expo-google-fonts/tilt-neon/400Regular';
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { LinkedProgressiveTicker, LPViewAll, useTickerFont, type ViewAll } from './LinkedProgressive';

/**
 * How many tiles stand side by side. A tray shows twice as many at most: four for fourRectangle,
 * six for the other two.
 */
const TILES_IN_ROW: Record<TileGridType, number> = { fourRectangle: 2, sixRectangle: 3, square: 3 };
/** Of the card; its rows of tiles are as wide. */
const JACKPOT_TRAY_WIDTH = 280;

interface JackpotTrayProps {
  title: string;
  jackpotId: string;
  /**
   * Shown in the order given, row by row; those past the second row are left out.
   */
  tiles: readonly JackpotTile[];
  tileGridType?: TileGridType;
  /** Shines faintly through the card. */
  backgroundUrl?: string;
  /**
   * The link is laid over the card and takes no room of its own, so the card keeps 36 instead of
   * 24 free below the tiles when this is given.
   */
  viewAll?: ViewAll;
  onTilePress: (gameId: string) => void;
  onFavoritePress?: (gameId: string) => void;
}

/** A card with one jackpot: its name, its amount, and the first games that pay into it. */
export function JackpotTray(props: JackpotTrayProps) {
  const { title, jackpotId, tiles, tileGridType = 'fourRectangle', viewAll, onTilePress, onFavoritePress } = props;
  // Undefined until the font has loaded. The ticker's line is 28 × 1.25 = 35 high, the same as the
  // least height of its box, so the tiles do not jump when the amount appears.
  const font = useTickerFont(TiltNeon_400Regular);
  const perRow = TILES_IN_ROW[tileGridType];
  // An empty row is dropped, or it would still add a gap. At two per row, three tiles give rows of
  // 2 and 1, and two tiles give a single row.
  const rows = [tiles.slice(0, perRow), tiles.slice(perRow, 2 * perRow)].filter(({ length }) => length > 0);
  return (
    <View testID={`jackpot-tray-${jackpotId}`} style={{ width: JACKPOT_TRAY_WIDTH, paddingHorizontal: 3 }}>
      <View style={{ paddingVertical: 12 }}>
        <View
          style={{
            backgroundColor: JACKPOT_NIGHT,
            borderRadius: TILE_BORDER_RADIUS,
            paddingTop: 21,
            paddingBottom: viewAll ? 36 : 24,
            paddingHorizontal: 12,
            alignItems: 'center',
            gap: 10,
          }}
        >
          <View
            style={[StyleSheet.absoluteFill, { borderRadius: TILE_BORDER_RADIUS, overflow: 'hidden' }]}
            pointerEvents="none"
          >
            {!!props.backgroundUrl && (
              <Image
                accessibilityLabel=""
                source={{ uri: props.backgroundUrl }}
                contentFit="cover"
                style={[StyleSheet.absoluteFill, { opacity: 0.7 }]}
              />
            )}
          </View>
          {/* Clear of the name above it. */}
          <View className="mt-[10px] min-h-[35px] justify-center">
            {font && (
              <LinkedProgressiveTicker
                jackpotId={jackpotId}
                font={font}
                color={casinoLinkedProgressiveStyle.tickerColor}
                size={28}
              />
            )}
          </View>
          {rows.map((row, index) => (
            <View key={index} className="self-start">
              <TileRow {...{ tileGridType, onTilePress, onFavoritePress }} tiles={row} />
            </View>
          ))}
          {viewAll && (
            <View className="absolute" style={{ bottom: 8, right: 12 }}>
              <LPViewAll {...viewAll} />
            </View>
          )}
        </View>
        <View className="absolute" style={{ top: 0, left: 16 }}>
          <JackpotCollectionBadge displayName={title} />
        </View>
      </View>
    </View>
  );
}

/**
 * The height is fixed, whatever number of rows the tray will have.
 */
export const JackpotTraySkeleton = () => (
  <View style={{ width: JACKPOT_TRAY_WIDTH, paddingHorizontal: 3, paddingVertical: 12 }}>
    <Skeleton className="h-[260px] w-full rounded-[14px]" />
  </View>
);
