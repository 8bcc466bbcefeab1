import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { usePageScroll } from '@varantis/sportsbook-shared';
import { ComponentErrorBoundary } from '@varantis/sportsbook-shared/ComponentErrorBoundary';
import { DRAWN_AHEAD, PageScrolledList, RecycledCell, useVisualOrder } from '@varantis/sportsbook-shared/virtualList';
import { useTeamsRevision } from '@varantis/ui/sbk/Teams';
import { type ReactElement, type ReactNode, useMemo, useRef } from 'react';
import { View, type ViewProps } from 'react-native';

import { BatchedItem } from './batched/BatchedItem';
import * as batched from './batched/flatten';
import { joinEvents, type JoinedEvent } from './joinEvents';
import { type ListContentProps, type ListFrame, PageFrame, useSnapOnTabChange } from './ListFrame';
import * as rows from './rows/flatten';
import type { CompetitionListItem, ListItem } from './rows/items';
import { RowItem } from './rows/RowItem';

type Variant = 'rows' | 'batched';
type Item = CompetitionListItem | batched.BatchedListItem;
type FrameItem = ListItem & { type: 'list-header' | 'sticky-nav' | 'content-header' | 'skeleton'; view: ReactNode };
type ListedItem = Item | JoinedEvent<Item>;
type Entry = ListedItem | FrameItem;

function flatten(variant: Variant, content: Omit<ListContentProps, 'frame'>): Item[] {
  const { competitions, openIds, groups, hasCardStructure } = content;
  if (!hasCardStructure)
    return (variant === 'rows' ? rows : batched).flattenCompetitions(competitions, openIds, groups);
  return competitions.flatMap(({ events, displayAsEvent }): Item[] =>
    variant === 'rows'
      ? rows.flattenEvents(events, true, groups, Boolean(displayAsEvent))
      : batched.flattenEvents(events, {}, groups, Boolean(displayAsEvent)),
  );
}

function useItems(
  variant: Variant,
  { competitions, openIds, groups, hasCardStructure }: ListContentProps,
): ListedItem[] {
  // Labels and filters hold team data, a dependency that the compiler can't see and would drop.
  'use no memo';
  const teams = useTeamsRevision();
  return useMemo(
    () => joinEvents(rows.withUniqueKeys(flatten(variant, { competitions, openIds, groups, hasCardStructure }))),
    // oxlint-disable-next-line react-hooks/exhaustive-deps
    [variant, competitions, openIds, groups, hasCardStructure, teams],
  );
}

/** Each slice of an event lies over the next: the "vs" between two rows belongs to the upper one. */
const renderWith = (draw: (item: Item) => ReactElement) => {
  const slice = (item: Item, place?: number, stackOrder?: number) => (
    <RecycledCell key={place} itemKey={item.key} stackOrder={stackOrder}>
      <ComponentErrorBoundary context={`competition list ${item.type}`} resetKey={item} fallback={null}>
        {draw(item)}
      </ComponentErrorBoundary>
    </RecycledCell>
  );
  return ({ item }: { item: Entry }) => {
    if ('view' in item) return <>{item.view}</>;
    if (item.type !== 'event') return slice(item);
    return <>{item.slices.map((one, place) => slice(one, place, item.slices.length - place))}</>;
  };
};

const RENDERERS = {
  rows: renderWith((item) => <RowItem item={item as CompetitionListItem} />),
  batched: renderWith((item) => <BatchedItem item={item as batched.BatchedListItem} />),
};

const keyExtractor = (item: Entry) => item.key;

/** Views are reused only for an item of the same shape. */
const getItemType = (item: Entry): string => {
  if (item.type === 'event') return item.slices.map(getItemType).join();
  return 'templateType' in item ? `${item.type}:${item.templateType}` : item.type;
};

const frameItem = (type: FrameItem['type'], view: ReactNode): FrameItem[] => (view ? [{ type, key: type, view }] : []);

const TOP_LAYER = 1_000_000;

/** Each item lies over the next: the "vs" between two rows belongs to the upper one and reaches into the lower. */
function StackedCell({ index, style, ...rest }: ViewProps & { index: number }) {
  return <View {...rest} collapsable={false} style={[style, { zIndex: TOP_LAYER - index }]} />;
}

const LIST_PROPS = { keyExtractor, getItemType, CellRendererComponent: StackedCell, ...DRAWN_AHEAD };
const NAV_INDEX = [1];

/** Bars that are to stick have to follow at once. */
const EVERY_FRAME_MS = 16;

interface VirtualListProps {
  items: ListedItem[];
  variant: Variant;
  frame: ListFrame;
}

function SelfScrolledList({ items, variant, frame }: VirtualListProps) {
  const { listHeader, stickyNav, contentHeader, placeholder, tabKey, onRefresh, refreshing = false } = frame;
  const list = useRef<FlashListRef<Entry>>(null);
  const { container, onCommit } = useVisualOrder();
  const { onScroll, onHeaderLayout } = useSnapOnTabChange(tabKey, (offset) =>
    list.current?.scrollToOffset({ offset, animated: false }),
  );
  const nav = stickyNav ? <View className="bg-bg-default">{stickyNav}</View> : null;
  // The list draws a stuck item a second time, so bars with nothing above them stand outside it.
  const isNavInside = Boolean(listHeader && nav);
  const data = [
    // Never empty: the list holds its first visible item in place, and at the top that must not be an event.
    ...frameItem(
      'list-header',
      <View className="min-h-px" onLayout={onHeaderLayout}>
        {listHeader}
      </View>,
    ),
    ...frameItem('sticky-nav', isNavInside && nav),
    ...frameItem('content-header', contentHeader),
    ...frameItem('skeleton', placeholder),
    ...items,
  ];
  return (
    <View ref={container} className="flex-1" testID={frame.contentTestID}>
      {!isNavInside && nav}
      <FlashList<Entry>
        ref={list}
        testID="competition-list"
        data={data}
        renderItem={RENDERERS[variant]}
        {...LIST_PROPS}
        stickyHeaderIndices={isNavInside ? NAV_INDEX : undefined}
        ListFooterComponent={
          <>
            {frame.BrandedFooter && (
              <frame.BrandedFooter onScrollToTop={() => list.current?.scrollToOffset({ offset: 0, animated: true })} />
            )}
            {frame.footer}
          </>
        }
        onScroll={onScroll}
        scrollEventThrottle={isNavInside ? EVERY_FRAME_MS : DRAWN_AHEAD.scrollEventThrottle}
        onCommitLayoutEffect={onCommit}
        onRefresh={onRefresh}
        refreshing={refreshing}
      />
    </View>
  );
}

function ListInPage({ items, variant, frame }: VirtualListProps) {
  const { container, onCommit } = useVisualOrder();
  return (
    <PageFrame {...frame}>
      <View ref={container} testID={frame.contentTestID}>
        <PageScrolledList<Entry>
          data={items}
          renderItem={RENDERERS[variant]}
          {...LIST_PROPS}
          onCommitLayoutEffect={onCommit}
        />
      </View>
    </PageFrame>
  );
}

/** Draws only what is near the screen, and reuses its views while it scrolls. */
export function FlashCompetitionList(props: ListContentProps & { variant: Variant }) {
  const { variant, frame } = props;
  const items = useItems(variant, props);
  const List = usePageScroll() ? ListInPage : SelfScrolledList;
  return <List key={variant} items={items} variant={variant} frame={frame} />;
}
