/*
 * The placeholder inside a loading tile: an optional round icon and two bars for title and
 * description.
 */
import { View } from 'react-native';
import { Skeleton } from '../Skeleton/Skeleton';
import type { ResolvedTile } from './useTile';

interface TileSkeletonProps {
  _classes: ResolvedTile['_classes'];
  hasIcon?: boolean;
}

export function TileSkeleton({ _classes, hasIcon = true }: TileSkeletonProps) {
  // Each `Skeleton` fills its wrapper, and the wrapper's class sets the size. At `md` the title
  // bar is `h-4` and half as wide as the group.
  return (
    <View className={_classes.skeletonGroup()} aria-live="polite">
      {hasIcon && (
        <View className={_classes.skeletonIcon()}>
          <Skeleton width="100%" height="100%" rounded="full" />
        </View>
      )}
      <View className={_classes.skeletonTitle()}>
        <Skeleton width="100%" height="100%" rounded="md" />
      </View>
      <View className={_classes.skeletonDescription()}>
        <Skeleton width="100%" height="100%" rounded="md" />
      </View>
    </View>
  );
}
