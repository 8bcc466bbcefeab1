/*
 * Draws grey placeholders for the home page out of the same card and header skeletons that display
 * groups use. The whole-page skeleton puts a featured event above one plain group.
 */
import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';

import { EventDisplayGroupHeaderSkeleton, EventSkeletons, GroupCard } from '../displayGroups/groupFrame';

/**
 * One element drawn twice, left and right of the featured event's middle: it has no props or state
 * that could differ.
 */
const side = (
  <View className="items-center gap-xs">
    <Skeleton width={48} height={48} rounded="full" />
    <Skeleton width={80} height={14} rounded="sm" />
  </View>
);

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
      <View className="h-28 flex-row items-center justify-around">
        {side}
        <Skeleton width={64} height={20} rounded="sm" />
        {side}
      </View>
      <EventSkeletons count={1} />
    </GroupCard>
    <GroupSkeleton />
  </View>
);
