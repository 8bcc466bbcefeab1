/*
 * Placeholders shown while bets load, in the rough shape of the cards to come. A parlay gets one
 * card with three legs, a round robin gets several short cards without legs, and both end in the
 * same pair of input fields. Each list is one accessible element with a label, so a screen reader
 * hears "Loading bets" once and not a row of empty boxes.
 */
import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';

/**
 * Two equal halves, for the wager and the win.
 */
const Fields = () => (
  <View className="flex-row gap-xs">
    <Skeleton height={52} rounded="md" className="flex-1" />
    <Skeleton height={52} rounded="md" className="flex-1" />
  </View>
);

/** In the shape of a parlay card, whatever the number of its legs. */
function ParlayCardSkeleton() {
  return (
    <View className="gap-sm overflow-hidden rounded-md bg-bg-layer-one p-sm">
      <View className="flex-row justify-between">
        <Skeleton width={140} height={20} />
        <Skeleton width={60} height={20} />
      </View>
      <Skeleton width="60%" height={14} />
      {[0, 1, 2].map((leg) => (
        <View key={leg} className="gap-2xs pl-lg">
          <View className="flex-row justify-between">
            <Skeleton width={120} height={14} />
            <Skeleton width={50} height={14} />
          </View>
          <Skeleton width="70%" height={12} />
        </View>
      ))}
      <Fields />
    </View>
  );
}

/**
 * One card is enough, though the name speaks of a list.
 */
export const ParlaySkeletonList = () => (
  <View accessible accessibilityLabel="Loading bets">
    <ParlayCardSkeleton />
  </View>
);

function RoundRobinCardSkeleton() {
  return (
    <View className="gap-sm overflow-hidden rounded-md bg-bg-layer-one p-sm">
      <View className="flex-row justify-between">
        <View className="gap-2xs">
          <Skeleton width={140} height={16} />
          <Skeleton width={60} height={12} />
        </View>
        <Skeleton width={50} height={20} />
      </View>
      <Fields />
    </View>
  );
}

/**
 * A `count` of 0 leaves just the labelled container. The index will do as a key, since the cards
 * are alike and hold no state.
 */
export const RoundRobinSkeletonList = ({ count = 3 }: { count?: number }) => (
  <View className="gap-xs" accessible accessibilityLabel="Loading bets">
    {Array.from({ length: count }, (_, index) => (
      <RoundRobinCardSkeleton key={index} />
    ))}
  </View>
);
