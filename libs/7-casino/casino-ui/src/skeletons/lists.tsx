/*
 * Builds the placeholder of one lobby row: an optional title bar above six equal cards.
 * SkeletonLoader picks the direction and the margins, SkeletonList repeats the card, and Skeleton
 * draws the moving light. The sizes depend on whether the window is narrower than
 * DESKTOP_BREAKPOINT.
 */
import type { ComponentType } from 'react';
import { Dimensions, View } from 'react-native';

import { Skeleton } from './Skeleton';

/** From this width on, the casino's rows have their desktop sizes. */
export const DESKTOP_BREAKPOINT = 768;

/**
 * Read anew at each call but without a subscription, so a resized window counts only from the next
 * render. 767 is a phone, 768 is not.
 */
const isPhone = () => Dimensions.get('window').width < DESKTOP_BREAKPOINT;
const BLOCK = 'rounded-sm bg-bg-default/65';

interface SkeletonListProps {
  numOfItems: number;
  SkeletonItem: ComponentType;
  horizontal?: boolean;
  isLeaderboardList?: boolean;
  skeletonListClassName?: string;
  contentContainerClassName?: string;
  /** Of the box around each item. */
  skeletonListItemClassName?: string;
}

/** A fixed number of placeholders, which don't scroll. */
function SkeletonList({ SkeletonItem, ...props }: SkeletonListProps) {
  const { numOfItems, horizontal, isLeaderboardList, skeletonListItemClassName } = props;
  // Absent class names become an empty string, or the word "undefined" would land among the
  // classes. The index can serve as key, since the items are alike and don't change places.
  return (
    <View className={`w-full ${props.skeletonListClassName ?? ''}`} style={isLeaderboardList && { marginTop: 58 }}>
      <View className={`${horizontal ? 'flex-row' : ''} ${props.contentContainerClassName ?? ''}`}>
        {Array.from({ length: numOfItems }, (_, index) => (
          <View key={index} className={skeletonListItemClassName}>
            <SkeletonItem />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Both sizes are about one and a half times as wide as they are high.
 */
const CasinoGameCardSkeleton = () => (
  <Skeleton
    className={`${BLOCK} ${isPhone() ? 'mb-sm mr-sm h-[96px] w-[144px]' : 'mb-md mr-md h-[143px] w-[216px]'}`}
  />
);

const GameCategoryBarSkeleton = () => (
  <View className="mb-2xs py-xs">
    <Skeleton className={`${BLOCK} h-[23px] w-[216px]`} />
  </View>
);

interface SkeletonLoaderProps {
  /**
   * It isn't shown. It is only part of the root's key, so another name mounts the placeholder
   * anew.
   */
  categoryName?: string;
  includeCategoryBar?: boolean;
  isHorizontal?: boolean;
}

/** One row of the lobby while its games load. */
export function SkeletonLoader({ categoryName, includeCategoryBar = true, isHorizontal = true }: SkeletonLoaderProps) {
  // In a row, six phone cards already take 6 * 144 = 864 points without their margins, more than a
  // phone has; the clipped box hides the rest.
  return (
    <View key={`skeleton-mobile-${categoryName}`} className={`w-full ${isHorizontal ? 'items-center' : 'items-start'}`}>
      {includeCategoryBar && <GameCategoryBarSkeleton />}
      <View className="overflow-hidden">
        <SkeletonList
          numOfItems={6}
          SkeletonItem={CasinoGameCardSkeleton}
          horizontal={isHorizontal}
          skeletonListClassName="overflow-hidden"
          skeletonListItemClassName={isPhone() ? 'mb-sm mr-sm' : 'mb-md mr-md'}
        />
      </View>
    </View>
  );
}
