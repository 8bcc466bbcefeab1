import { PageScrollView, useIsDesktopWeb } from '@varantis/sportsbook-shared';
import type { ViewCompetition } from '@varantis/sportsbook-shared/markets';
import { type ComponentType, type ReactNode, useEffect, useRef } from 'react';
import { RefreshControl, type ScrollView, View } from 'react-native';

import { StickyPageNav } from '../pageNav';
import type { FlattenState } from './listState';

/** Everything of a page that stands around its competitions. */
export interface ListFrame {
  listHeader?: ReactNode;
  stickyNav?: ReactNode;
  contentHeader?: ReactNode;
  /** The skeleton or the empty state, when there are no competitions to draw. */
  placeholder?: ReactNode;
  footer: ReactNode;
  /** Above the footer, where the site around the page has none of its own. */
  BrandedFooter?: ComponentType<{ onScrollToTop: () => void }>;
  /** A new tab brings the page back up to its bars. */
  tabKey: string;
  contentTestID: string;
  refreshing?: boolean;
  onRefresh?: () => void;
}

export interface ListContentProps {
  competitions: readonly ViewCompetition[];
  openIds: ReadonlySet<string>;
  groups: FlattenState;
  /** Each event is a card, and no competition has a header. */
  hasCardStructure: boolean;
  frame: ListFrame;
}

/** Remembers how far a scroll view of its own has moved, to bring it back up to the bars with a new tab. */
export function useSnapOnTabChange(tabKey: string, scrollTo: (offset: number) => void) {
  const position = useRef({ tabKey, offset: 0, navOffset: 0 });
  useEffect(() => {
    const { current } = position;
    if (current.tabKey !== tabKey && current.offset > current.navOffset) scrollTo(current.navOffset);
    current.tabKey = tabKey;
  });
  return {
    onScroll: ({ nativeEvent }: { nativeEvent: { contentOffset: { y: number } } }) => {
      position.current.offset = nativeEvent.contentOffset.y;
    },
    onHeaderLayout: ({ nativeEvent }: { nativeEvent: { layout: { height: number } } }) => {
      position.current.navOffset = nativeEvent.layout.height;
    },
  };
}

const NAV_INDEX = [1];

/** The frame as ordinary views, in the page's scroll view or on desktop web in the page itself. */
export function PageFrame({ children, ...frame }: ListFrame & { children?: ReactNode }) {
  const { tabKey, onRefresh, refreshing = false } = frame;
  const isDesktopWeb = useIsDesktopWeb();
  const scroll = useRef<ScrollView>(null);
  const { onScroll, onHeaderLayout } = useSnapOnTabChange(tabKey, (y) =>
    scroll.current?.scrollTo({ y, animated: false }),
  );
  const nav = <View className="bg-bg-default">{frame.stickyNav}</View>;
  return (
    <PageScrollView
      ref={scroll}
      testID="competition-list"
      grow={false}
      contentContainerStyle={{ flexGrow: 1 }}
      stickyHeaderIndices={NAV_INDEX}
      onScroll={onScroll}
      scrollEventThrottle={100}
      refreshControl={onRefresh && <RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
    >
      <View onLayout={onHeaderLayout}>{frame.listHeader}</View>
      {isDesktopWeb ? <StickyPageNav snapKey={tabKey}>{nav}</StickyPageNav> : nav}
      {frame.contentHeader}
      {frame.placeholder ?? children}
      {!isDesktopWeb && frame.BrandedFooter && (
        <frame.BrandedFooter onScrollToTop={() => scroll.current?.scrollTo({ y: 0 })} />
      )}
      {frame.footer}
    </PageScrollView>
  );
}
