import { FlashList } from '@shopify/flash-list';
import {
  buildPricingTopic,
  followTopics,
  PRICING_DIFFUSION_MANAGER,
  pricingDiffusionState$,
} from '@varantis/core-data-stream/sportsbook';
import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { Text, View } from 'react-native';

/** As many and as high as those of 500 events: a header, two teams and a footer each. */
const rows = Array.from({ length: 2000 }, (_, index) => `Row ${index}`);
const renderItem = ({ item }: { item: string }) => <Text className="h-11 px-sm text-fg-default">{item}</Text>;

/** The plain list that the competition list is compared with. It receives the prices of "?paths=a,b" and draws none. */
export default function BenchList() {
  const { paths = '' } = useLocalSearchParams<{ paths?: string }>();
  useEffect(
    () =>
      followTopics({
        manager: PRICING_DIFFUSION_MANAGER,
        state$: pricingDiffusionState$,
        topics: paths.split(',').flatMap((path) => (path ? [buildPricingTopic(path)] : [])),
        onMessage: () => {},
      }),
    [paths],
  );
  return (
    <View className="flex-1 bg-bg-default">
      <FlashList testID="plain-list" data={rows} renderItem={renderItem} drawDistance={300} tabIndex={0} />
    </View>
  );
}
