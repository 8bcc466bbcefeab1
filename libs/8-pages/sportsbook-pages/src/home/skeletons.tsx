/*
 * Builds loading placeholders from the same frame pieces that displayGroups exports, with the
 * page-wide one ending in the single-group one, so a change to GroupSkeleton shows in both.
 */
import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';

import { EventDisplayGroupHeaderSkeleton, EventSkeletons, GroupCard } from '../displayGroups/groupFrame';

/**
 * One element is enough for both ends of the row, since React elements are immutable and may be
 * placed twice.
 */
const side = <Skeleton width={60} height={60} rounded="full" />;

export const GroupSkeleton = () => (
  <GroupCard>
    <EventDisplayGroupHeaderSkeleton />
    <EventSkeletons count={3} />
  </GroupCard>
);

/** A featured event and a list of events, as the page nearly always begins. */
export const HomeSkeleton = () => (
  <View testID="home-skeleton">
    <GroupCard>
      <EventDisplayGroupHeaderSkeleton />
      <View className="h-20 flex-row items-center justify-around">
        {side}
        <Skeleton width={64} height={20} rounded="sm" />
        {side}
      </View>
      <EventSkeletons count={1} />
    </GroupCard>
    <GroupSkeleton />
  </View>
);
