import { fitPicture } from '@varantis/casino-ui/rows';
import { CasinoGameTile, type CasinoGameTileProps } from '@varantis/casino-ui/tile';
import { useIsDesktopWeb } from '@varantis/sportsbook-shared';
import { memo } from 'react';
import { useWindowDimensions, View } from 'react-native';

const SHAPE = 1.5;
const GAP = 12;

/** Two columns on a phone, and more where there is space. */
export function useColumns(): number {
  const { width } = useWindowDimensions();
  if (useIsDesktopWeb()) return 5;
  return width < 600 ? 2 : Math.floor(width / 200);
}

interface TileRowProps {
  tiles: readonly CasinoGameTileProps[];
  columns: number;
}

/** One line of a grid of games. The last one keeps the width of its tiles. */
export const TileRow = memo(({ tiles, columns }: TileRowProps) => {
  const { width } = useWindowDimensions();
  const layout = { width: Math.min(width, 1248) / columns, aspectRatio: SHAPE };
  return (
    <View className="flex-row px-md" style={{ gap: GAP, paddingBottom: GAP }}>
      {Array.from({ length: columns }, (_, column) => {
        const tile = tiles[column];
        return (
          <View key={column} className="min-w-0 flex-1">
            {tile && <CasinoGameTile {...fitPicture(tile, layout)} aspectRatio={SHAPE} />}
          </View>
        );
      })}
    </View>
  );
});
TileRow.displayName = 'TileRow';

export const inRows = <Item,>(items: readonly Item[], columns: number): Item[][] =>
  Array.from({ length: Math.ceil(items.length / columns) }, (_, row) =>
    items.slice(row * columns, (row + 1) * columns),
  );

/** A grid that is short enough to be drawn whole. */
export function GameGrid({ tiles }: { tiles: readonly CasinoGameTileProps[] }) {
  const columns = useColumns();
  return (
    // Its rows keep their own distance, whatever the list around it puts between its items.
    <View>
      {inRows(tiles, columns).map((row) => (
        <TileRow key={row[0]?.id} tiles={row} columns={columns} />
      ))}
    </View>
  );
}
