/*
 * Draws the lobby grid's placeholder while games load, with as many columns as the real grid,
 * because both use `useColumns`.
 */
import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';

import { inRows, useColumns } from './GameGrid';

export function GridSkeleton() {
  const columns = useColumns();
  // Five rows' worth: 4 columns give 20 places, 0 to 19.
  const places = Array.from({ length: columns * 5 }, (_, index) => index);
  return (
    <View accessibilityLabel="Loading games" className="gap-[12px] px-md">
      {inRows(places, columns).map((row) => (
        <View key={row[0]} className="flex-row gap-[12px]">
          {row.map((place) => (
            <Skeleton key={place} className="min-w-0 flex-1 rounded-lg" style={{ aspectRatio: 1.5 }} />
          ))}
        </View>
      ))}
    </View>
  );
}
