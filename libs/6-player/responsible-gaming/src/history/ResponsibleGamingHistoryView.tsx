/*
 * Shows the player's limit and break history as one filterable list.
 * `useResponsibleGamingHistoryList` supplies the merged items with their load and error state. The
 * view narrows them twice, first to the types that the picker offers and then to the one picked.
 * While a source loads, the list gets no rows, so its empty component can stand in as the
 * skeleton; a failure puts a callout above whatever did arrive.
 */
import { formatDateTime } from '@varantis/account-flow/format';
import { BottomSheetPicker } from '@varantis/account-flow/views';
import { Callout } from '@varantis/ui/Callout';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Body, Heading } from '@varantis/ui/Typography';
import { useState } from 'react';
import { FlatList, View } from 'react-native';

import type { HistoryItem, HistoryItemType } from './historyItems';
import { useResponsibleGamingFilterOptions, useResponsibleGamingHistoryList } from './useResponsibleGamingHistory';

const Row = ({ title, text, createdAt }: HistoryItem) => (
  <View className="gap-2xs border-b border-fg-minimal py-sm">
    <View className="flex-row gap-md">
      <Body size="md-bold" className="flex-1">
        {title}
      </Body>
      <Body className="text-right">{text}</Body>
    </View>
    <Body size="sm" color="fg-moderate">
      {formatDateTime(createdAt)}
    </Body>
  </View>
);

/** Every limit and break that the player has set in the last year. */
export function ResponsibleGamingHistoryView() {
  const options = useResponsibleGamingFilterOptions();
  const { items, isLoading, hasFailed, retry } = useResponsibleGamingHistoryList();
  const [wanted, setWanted] = useState<HistoryItemType>('All');
  // An item of a type that the options lack is dropped even under "All". With the loss limits flag
  // off the options have no "Loss", so a loss entry from the wager history doesn't show up.
  const offered = items.filter(({ type }) => (options as readonly HistoryItemType[]).includes(type));
  const shown = offered.filter(({ type }) => wanted === 'All' || type === wanted);

  // Rendered when the list has no rows. After a failure it is nothing at all, because "Nothing
  // here yet" would claim something that an incomplete answer can't support.
  const empty = isLoading ? (
    <View className="gap-sm pt-sm" role="status" accessibilityLabel="Loading your history">
      {[0, 1, 2, 3].map((row) => (
        <Skeleton key={row} width="100%" height={48} rounded="sm" />
      ))}
    </View>
  ) : hasFailed ? null : (
    <View className="items-center gap-2xs py-2xl">
      <Heading size="sm-bold">Nothing here yet</Heading>
      <Body color="fg-moderate" className="text-center">
        Limits and breaks that you set show up here for a year.
      </Body>
    </View>
  );
  return (
    <View className="flex-1 gap-sm">
      <BottomSheetPicker
        label="Show"
        options={options}
        value={wanted}
        onValueChange={(type) => setWanted(type as HistoryItemType)}
      />
      {hasFailed && (
        <Callout
          announce
          status="negative"
          title="Some of your history is missing"
          description="We couldn’t load all of it."
          primaryCta={{ text: 'Try Again', onPress: retry }}
          showSecondaryCta={false}
        />
      )}
      <FlatList
        data={isLoading ? [] : shown}
        keyExtractor={({ createdAt, title }, index) => `${createdAt} ${title} ${index}`}
        renderItem={({ item }) => <Row {...item} />}
        ListEmptyComponent={empty}
        contentContainerClassName="pb-lg"
      />
    </View>
  );
}
