/*
 * Turns the transaction query into skeletons, a failure view, an empty note or a virtualised list.
 * Rows are filtered here, so the list works with a target: an effect loads page after page until
 * that many rows pass the filter or no page is left. Reaching the end of the list raises the
 * target instead of fetching by itself. A failed page halts the effect until the footer's button
 * asks again.
 */
import { FlashList } from '@shopify/flash-list';
import { ViewFailed } from '@varantis/account-flow/views';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { RecycledCell, useVisualOrder } from '@varantis/sportsbook-shared/virtualList';
import { Button } from '@varantis/ui/Button';
import { Skeleton } from '@varantis/ui/Skeleton';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { activeTypesOf, ALL, type FilterTypes } from './filterTypes';
import type { Transaction } from './transactionHistoryApi';
import { ROW_HEIGHT, TransactionRow } from './TransactionRow';
import type { useTransactionHistory } from './useTransactionHistory';

/**
 * Each report of the scroll position makes the list lay out its rows again. A swipe covers less between two of
 * these than is drawn ahead, so nothing blank comes into sight.
 */
const SCROLL_REPORT_MS = 48;
/**
 * At one report in 48 ms, 300 points allow a swipe of 6250 points a second, and hold a little over
 * four rows of 72.
 */
const DRAWN_AHEAD = 300;

/** More than the tallest screen shows. */
const FIRST_ROWS = 20;

/**
 * As high as a real row, so the content does not jump when transactions take its place. It also
 * serves as the footer while more pages exist.
 */
const SkeletonRow = () => (
  <View className="flex-row items-center justify-between border-b border-fg-minimal" style={{ height: ROW_HEIGHT }}>
    <View className="gap-2xs">
      <Skeleton width={120} height={16} rounded="sm" />
      <Skeleton width={180} height={12} rounded="sm" />
    </View>
    <Skeleton width={64} height={16} rounded="sm" />
  </View>
);

const SkeletonRows = () => (
  <View aria-busy accessibilityLabel="Loading transactions">
    {Array.from({ length: 6 }, (_row, index) => (
      <SkeletonRow key={index} />
    ))}
  </View>
);

const Empty = ({ isFiltered }: { isFiltered: boolean }) => (
  <View role="status" className="flex-1 items-center justify-center gap-2xs px-lg">
    <Heading size="md-bold" className="text-center">
      No transactions
    </Heading>
    <Body color="fg-moderate" className="text-center">
      {isFiltered ? 'You had none of this type in this period.' : 'You had none in this period.'}
    </Body>
  </View>
);

interface TransactionListProps {
  query: ReturnType<typeof useTransactionHistory>;
  filters: FilterTypes;
  /**
   * Without it the rows are plain views that cannot be pressed.
   */
  onRowPress?: (transaction: Transaction) => void;
}

export function TransactionList({ query, filters, onRowPress }: TransactionListProps) {
  const { data = [], hasNextPage, isFetchingNextPage, isFetchNextPageError, fetchNextPage } = query;
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { container, onCommit } = useVisualOrder();
  const types = activeTypesOf(filters);
  const isFiltered = !types.includes(ALL);
  const rows = isFiltered ? data.filter(({ transactionType }) => types.includes(transactionType)) : data;

  // The filter works on loaded rows, so pages are loaded until enough of them pass it.
  const [wanted, setWanted] = useState(FIRST_ROWS);
  // If 25 rows are loaded and 6 pass the filter, 6 is below the 20 wanted and another page is due.
  // The check for an error keeps a failing page from being asked for over and over.
  const isShort = rows.length < wanted && hasNextPage && !isFetchNextPageError;
  // `isFetchingNextPage` has to be a dependency: when a page adds too few rows, `isShort` stays
  // true, and it is the end of the fetch that runs the effect again.
  useEffect(() => {
    if (isShort && !isFetchingNextPage) void fetchNextPage();
  }, [isShort, isFetchingNextPage, fetchNextPage]);

  if (query.isPending) return <SkeletonRows />;
  // A failure with rows already loaded does not replace them with the failure view.
  if (query.isError && data.length === 0) {
    return <ViewFailed title="Your history could not be loaded" onRetry={() => void query.refetch()} />;
  }
  // With no matching row yet but pages left, the code goes on to the list, whose footer shows that
  // loading continues.
  if (rows.length === 0 && !hasNextPage) return <Empty isFiltered={isFiltered} />;

  const footer = isFetchNextPageError ? (
    <View role="alert" className="items-center gap-xs py-md">
      <Body size="sm" color="fg-moderate">
        More transactions could not be loaded.
      </Body>
      <Button
        className="self-center"
        type="secondary"
        size="sm"
        text="Try Again"
        onPress={() => void fetchNextPage()}
      />
    </View>
  ) : (
    hasNextPage && <SkeletonRow />
  );
  // `onEndReached` asks for one row more than there are: with 40 rows the target becomes 41,
  // `isShort` turns true and a page is loaded. Repeated calls at the same length set the same
  // number and change nothing.
  return (
    <View ref={container} className="min-h-0 flex-1">
      <FlashList
        testID="transaction-list"
        data={rows}
        keyExtractor={({ key }) => key}
        renderItem={({ item }) => (
          <RecycledCell itemKey={item.key}>
            <TransactionRow
              transaction={item}
              typeName={filters.get(item.transactionType)?.displayName ?? item.transactionType}
              jurisdictionCode={jurisdictionCode}
              onPress={onRowPress}
            />
          </RecycledCell>
        )}
        ListFooterComponent={footer || null}
        onEndReached={() => setWanted(rows.length + 1)}
        onEndReachedThreshold={1}
        onCommitLayoutEffect={onCommit}
        scrollEventThrottle={SCROLL_REPORT_MS}
        drawDistance={DRAWN_AHEAD}
      />
    </View>
  );
}
