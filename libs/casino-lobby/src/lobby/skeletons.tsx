import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';

import { inRows, useColumns } from './GameGrid';

const Row = ({ width, height }: { width: number; height: number }) => (
  <View className="gap-sm">
    <Skeleton className="h-[24px] w-[160px] rounded-sm" />
    <View className="flex-row gap-[12px] overflow-hidden">
      {Array.from({ length: 10 }, (_, index) => (
        <Skeleton key={index} className="shrink-0 rounded-lg" style={{ width, height }} />
      ))}
    </View>
  </View>
);

/** In the shape of the lobby's first rows. */
export const LobbySkeleton = () => (
  <View accessibilityLabel="Loading games" className="gap-lg px-md">
    <Skeleton className="w-full rounded-lg" style={{ aspectRatio: 1.325, maxHeight: 340 }} />
    <Row width={130.5} height={87} />
    <Row width={145} height={145} />
    <Row width={126} height={189} />
  </View>
);

export function GridSkeleton() {
  const columns = useColumns();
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
