/*
 * Lists a player's bets as cards and fetches further pages as the end comes near. betsOf flattens
 * the query's pages into one list without repeats; BetsList takes its bets apart from the query,
 * which it asks about loading and failure. With no bets the query's state decides between a
 * skeleton, an error and the empty message; with bets, a failed page is told in the footer and the
 * cards stay. The list scrolls by itself or with the page around it, depending on usePageScroll.
 */
import { FlashList, type FlashListProps, type ViewToken } from '@shopify/flash-list';
import type { InfiniteData, UseInfiniteQueryResult } from '@tanstack/react-query';
import type { BetHistoryCard as Bet } from '@varantis/betslip-data/bets';
import { deeplinkHydrationLoading$ } from '@varantis/betslip-data/sharing';
import { usePageScroll, useTabBarHeight } from '@varantis/sportsbook-shared';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { PageScrolledList, RecycledCell, useVisualOrder } from '@varantis/sportsbook-shared/virtualList';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { type ReactElement, useState } from 'react';
import { View } from 'react-native';

import {
  BetHistoryCard,
  type BetHistoryCardProps,
  BetHistoryCardSkeleton,
  deduplicateBets,
  hasBoxScore,
  isSettled,
  legCount,
} from '../betCard';
import { useHandleLegPress, useHandleReuse } from './reuse';
import { useNextPage } from './useNextPage';
import { BetListSkeleton, EmptyBetsState, FailedBetsState } from './states';

export type BetsQuery = UseInfiniteQueryResult<InfiniteData<{ bets?: Bet[] | null }>>;

/** A response is used as it came, so a page may lack its list. */
export const betsOf = (data: BetsQuery['data']): Bet[] =>
  deduplicateBets((data?.pages ?? []).flatMap(({ bets }) => (bets ?? []).filter((bet) => Boolean(bet?.id))));

/** A card's view is reused only for a bet whose card has the same parts. */
export const getBetItemType = (bet: Bet): string =>
  [isSettled(bet) ? 's' : 'o', legCount(bet) > 0 ? 'p' : 'st', hasBoxScore(bet) ? 'b' : 'n'].join('-');

type CardProps = Pick<BetHistoryCardProps, 'position' | 'enableCashout' | 'onShare' | 'isOnEventPage'>;

/** A bet that can't be drawn is still there, and support can look it up. */
const BrokenBet = ({ id }: { id: string }) => (
  <View className="rounded-lg border border-fg-minimal bg-bg-layer-one p-md">
    <Body size="sm" color="fg-moderate">
      We can’t show this bet right now. Bet ID {id}
    </Body>
  </View>
);

/**
 * An error while drawing one card is caught here, so the rest of the list stays. The loading flag
 * is shared, so while one bet is being reused the button is off on the other cards too.
 */
export function BetCard({ bet, ...actions }: CardProps & { bet: Bet }) {
  const onBetAgain = useHandleReuse();
  const onLegPress = useHandleLegPress();
  const isReusing = useValue(deeplinkHydrationLoading$);
  return (
    <ComponentErrorBoundary context="BetHistoryCard" resetKey={bet} fallback={<BrokenBet id={bet.id} />}>
      <BetHistoryCard
        bet={bet}
        {...actions}
        onBetAgain={(one) => void onBetAgain(one)}
        betAgainDisabled={isReusing}
        onLegPress={onLegPress}
      />
    </ComponentErrorBoundary>
  );
}

/** What follows the last loaded bet. */
function NextPage({ query }: { query: BetsQuery }) {
  // Asked first, because hasNextPage stays true after a failure and would show a skeleton for a
  // page that isn't loading.
  if (query.isFetchNextPageError) {
    return (
      <View role="alert" className="items-center gap-xs py-md">
        <Body size="sm" color="fg-moderate">
          More bets could not be loaded.
        </Body>
        <View>
          <Button type="secondary" size="sm" text="Try Again" onPress={() => void query.fetchNextPage()} />
        </View>
      </View>
    );
  }
  return query.hasNextPage ? <BetHistoryCardSkeleton /> : null;
}

const COLUMN = 'w-full max-w-[640px] self-center px-sm';
const keyExtractor = ({ id }: Bet) => id;
const PADDING = 8;
/** Between the last card and what floats over the list's end. */
const CLEARANCE = 20;

interface BetsListProps extends CardProps {
  query: BetsQuery;
  /**
   * When empty beside a query that succeeded, the empty message shows, even if the query's pages
   * hold bets.
   */
  bets: Bet[];
  /** Above the bets. */
  header?: ReactElement | null;
  /** Told the positions of the first and the last bet in view. */
  onRangeChange?: (first: number, last: number) => void;
}

/** The cards of a list of bets, of which only those near the screen are drawn. */
export function BetsList({ query, bets, header, onRangeChange, enableCashout, onShare }: BetsListProps) {
  const inset = useTabBarHeight();
  const isPageScrolled = usePageScroll() !== null;
  const { container, onCommit } = useVisualOrder();
  // Kept apart from the query's own fetching state, which is also true while the next page loads,
  // so that the spinner appears for a pull alone.
  const [isRefreshing, setIsRefreshing] = useState(false);
  const loadMore = useNextPage(query);
  const { refetch } = query;

  // Stands after the hooks, which have to run in the same order at each render.
  if (bets.length === 0) {
    return (
      <View className={`${COLUMN} pt-xs`}>
        {header}
        {query.isPending && <BetListSkeleton />}
        {query.isError && <FailedBetsState onRetry={() => void refetch()} isRetrying={query.isFetching} />}
        {query.isSuccess && <EmptyBetsState />}
      </View>
    );
  }

  const refresh = async () => {
    setIsRefreshing(true);
    // refetch resolves even when the request fails, so the flag is taken back in that case too.
    await refetch();
    setIsRefreshing(false);
  };
  const onViewableItemsChanged = ({ viewableItems }: { viewableItems: ViewToken<Bet>[] }) => {
    // An item without an index is left out, while index 0 stays: 3, null and 5 give a range of 3
    // to 5.
    const positions = viewableItems.flatMap(({ index }) => index ?? []);
    // With nothing in view no range is reported, and the last one stands.
    if (positions.length > 0) onRangeChange?.(Math.min(...positions), Math.max(...positions));
  };
  // Goes to either list. The padding inside is set just where the list scrolls by itself: with a
  // tab bar of 50 the bottom gets 70.
  const list: FlashListProps<Bet> = {
    data: bets,
    keyExtractor,
    getItemType: getBetItemType,
    // The list hands the view of a card that has left the screen to another bet; the id tells the
    // cell which one it holds now.
    renderItem: ({ item, index }) => (
      <RecycledCell itemKey={item.id}>
        <View className={`${COLUMN} pb-sm`}>
          <BetCard bet={item} position={index} enableCashout={enableCashout} onShare={onShare} />
        </View>
      </RecycledCell>
    ),
    contentContainerStyle: isPageScrolled ? undefined : { paddingTop: PADDING, paddingBottom: inset + CLEARANCE },
    ListHeaderComponent: header ? <View className={COLUMN}>{header}</View> : null,
    ListFooterComponent: (
      <View className={COLUMN}>
        <NextPage query={query} />
      </View>
    ),
    onEndReached: loadMore,
    onEndReachedThreshold: 1,
    onViewableItemsChanged: onRangeChange && onViewableItemsChanged,
    onCommitLayoutEffect: onCommit,
  };
  // A list that scrolls itself needs a bounded height to fill, and pulling to refresh is offered
  // there alone.
  return (
    <View ref={container} testID="bets-list" className={isPageScrolled ? 'pt-xs pb-md' : 'min-h-0 flex-1'}>
      {isPageScrolled ? (
        <PageScrolledList {...list} />
      ) : (
        <FlashList {...list} onRefresh={() => void refresh()} refreshing={isRefreshing} />
      )}
    </View>
  );
}
