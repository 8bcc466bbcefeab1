import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { ViewStyle } from 'react-native';

import type { BoardEntry, MyRank } from '../api/records';
import { isMyRankEntry } from './rules';
import type { VisibleRange } from './store';

const DRAW_DISTANCE = 250;
const VIEWABILITY = { itemVisiblePercentThreshold: 50, minimumViewTime: 50 };
/** A drag that ends without momentum is followed by nothing. */
const MOMENTUM_WAIT_MS = 100;
/** Each rank keeps its place. A list that corrects its offset ends the scroll to the top half-way. */
const FREE = { disabled: true };
/** So many rows stand above the one to which the list opens. */
const ROWS_ABOVE = 4;

export interface RowRequest {
  entry: BoardEntry | null;
  rank: number;
  isActive: boolean;
}

interface VirtualizedLeaderboardProps {
  /** A slot for each rank from `rankOffset` on, null until it is fetched. */
  data: readonly (BoardEntry | null)[];
  rankOffset: number;
  myRank: MyRank | null;
  scrollToIndex: number | null;
  /** Has to stay the same function: another one scrolls again. */
  onScrollToIndexComplete: () => void;
  onVisibleRangeChange: (range: VisibleRange) => void;
  onScrollingChange?: (isScrolling: boolean) => void;
  renderRow: (row: RowRequest) => ReactElement;
  ListHeaderComponent?: ReactElement | null;
  ListEmptyComponent?: ReactElement | null;
  contentContainerStyle?: ViewStyle;
}

/** All ranks of a board, of which only those near the window are drawn. */
export function VirtualizedLeaderboard(props: VirtualizedLeaderboardProps): ReactNode {
  const { data, rankOffset, myRank, scrollToIndex, onScrollToIndexComplete, onScrollingChange, renderRow } = props;
  const list = useRef<FlashListRef<BoardEntry | null>>(null);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isLaidOut, setIsLaidOut] = useState(false);
  // It opens there: a scroll through thousands of rows would take its time.
  const [firstIndex] = useState(() =>
    scrollToIndex !== null && scrollToIndex > ROWS_ABOVE ? scrollToIndex - ROWS_ABOVE : undefined,
  );
  const hasScrolled = useRef(firstIndex === undefined);

  const scroll = useEffectEvent((index: number) => {
    // What stands above the list belongs to its beginning.
    if (index === 0) list.current?.scrollToOffset({ offset: 0, animated: true });
    else if (index < data.length) {
      void list.current?.scrollToIndex({ index, animated: hasScrolled.current, viewPosition: 0.5 });
    }
    hasScrolled.current = true;
  });
  useEffect(() => {
    // Before its first layout a list doesn't scroll.
    if (!isLaidOut || scrollToIndex === null || scrollToIndex < 0) return;
    scroll(scrollToIndex);
    onScrollToIndexComplete();
  }, [isLaidOut, scrollToIndex, onScrollToIndexComplete]);
  useEffect(() => () => clearTimeout(restTimer.current), []);

  const rest = () => onScrollingChange?.(false);
  return (
    <FlashList
      ref={list}
      // So that the keyboard can scroll it.
      tabIndex={0}
      data={data as (BoardEntry | null)[]}
      extraData={[myRank, renderRow]}
      keyExtractor={(_entry, index) => String(index + rankOffset)}
      drawDistance={DRAW_DISTANCE}
      maintainVisibleContentPosition={FREE}
      initialScrollIndex={firstIndex}
      onLoad={() => setIsLaidOut(true)}
      viewabilityConfig={VIEWABILITY}
      onViewableItemsChanged={({ viewableItems }) => {
        const rows = viewableItems.flatMap(({ index }) => (index === null ? [] : [index]));
        if (rows.length > 0) props.onVisibleRangeChange({ start: Math.min(...rows), end: Math.max(...rows) });
      }}
      onScrollBeginDrag={() => onScrollingChange?.(true)}
      onScrollEndDrag={() => (restTimer.current = setTimeout(rest, MOMENTUM_WAIT_MS))}
      onMomentumScrollBegin={() => clearTimeout(restTimer.current)}
      onMomentumScrollEnd={rest}
      ListHeaderComponent={props.ListHeaderComponent}
      ListEmptyComponent={props.ListEmptyComponent}
      contentContainerStyle={props.contentContainerStyle}
      renderItem={({ item: entry, index }) =>
        renderRow({ entry, rank: index + rankOffset, isActive: isMyRankEntry(entry, myRank) })
      }
    />
  );
}
