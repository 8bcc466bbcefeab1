/*
 * Shows the casino's boards in columns, either the current ones or the player's completed ones,
 * below a toggle between the two. What it shows is read from the list store, and the card, the
 * columns, the toggle and the dialog come from ListComponentMap. It loads nothing itself: a retry
 * goes out on the message bus as a refresh request, which the list machine answers.
 */
import { DesktopMaxWidthContainer } from '@varantis/casino-ui/rows';
import { forYouRefreshRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { usePageScroll } from '@varantis/sportsbook-shared';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { PromoCard } from '@varantis/ui/PromoCard';
import { useIsFocused } from 'expo-router';
import { View } from 'react-native';

import type { BoardInfo } from '../api/records';
import { ListComponentMap } from './componentMap';
import { getListStore } from './store';

const CONTENT = { paddingHorizontal: 8, paddingTop: 8 };
/**
 * The numbers serve as keys; their count is the number of placeholder cards.
 */
const PLACEHOLDERS = [1, 2, 3, 4, 5, 6];

const reload = () => void messageBus.emit(forYouRefreshRequestedTopic, {});

/**
 * Reads the session here, so that a change of it redraws the cards without a new renderItem.
 */
function Card({ board }: { board: BoardInfo }) {
  const isAuthenticated = getListStore().useIsAuthenticated();
  return (
    <View className="flex-1 px-xs pb-md">
      <ListComponentMap.Card board={board} isAuthenticated={isAuthenticated} />
    </View>
  );
}

const Placeholder = () => (
  <View className="flex-1 px-xs pb-md">
    <PromoCard skeleton showBorder={false} imageAspectRatio={8 / 3} className="w-full" />
  </View>
);

/** An empty list after a failure says nothing about what is on. */
const Failure = () => (
  <PageNotice
    isError
    title="We couldn’t load the leaderboards"
    description="Please check your connection and try again."
    action={{ text: 'Try Again', onPress: reload }}
  />
);

/** Over the page that the player sees: a carousel may be waiting below a list. */
export const TierModalHere = () => (useIsFocused() ? <ListComponentMap.TierModal /> : null);

/** All competitions of the casino, and those that have ended. */
export function LeaderboardList() {
  const store = getListStore();
  const showHistory = store.useShowHistory() && store.useIsAuthenticated();
  const current = store.useBoards();
  const past = store.useHistoryBoards();
  const historyState = store.useHistoryState();
  // The history's own loading counts just while the history is on view. A first load of the
  // current boards puts placeholders over either list.
  const isLoading = store.useIsLoading() || (showHistory && historyState === 'loading');
  const hasFailed = showHistory ? historyState === 'failed' : store.useError() !== null;
  const boards = showHistory ? past : current;
  const isPageScrolled = usePageScroll() !== null;
  // Taken from the map at render time, not at import, because features fill the map when they
  // start.
  const { HistoryToggle, ColumnList, EmptyState } = ListComponentMap;

  // The order matters: placeholders come first, as an empty list means nothing until the load is
  // over.
  const list = () => {
    if (isLoading) {
      return (
        <ColumnList<number>
          data={PLACEHOLDERS}
          keyExtractor={String}
          renderItem={() => <Placeholder />}
          contentContainerStyle={CONTENT}
          scrollEnabled={false}
        />
      );
    }
    // A failure is told just when there is nothing to show. If a refresh fails with two boards in
    // the store, those two stay on screen.
    if (boards.length === 0 && hasFailed) return <Failure />;
    if (boards.length === 0) {
      return <EmptyState message={showHistory ? 'No completed leaderboards' : 'No leaderboards available'} />;
    }
    // The differing keys make React build a new list on a switch, so the scroll position of one
    // isn't carried into the other.
    return (
      <ColumnList<BoardInfo>
        key={showHistory ? 'completed' : 'live'}
        data={boards}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <Card board={item} />}
        contentContainerStyle={CONTENT}
      />
    );
  };

  // The toggle stays in place through loading, failure and emptiness, so the player can still
  // switch. The dialog waits until loading is over.
  return (
    <View testID="leaderboards" className={isPageScrolled ? 'w-full' : 'flex-1'}>
      <DesktopMaxWidthContainer className="flex-1">
        <HistoryToggle />
        {list()}
        {!isLoading && <TierModalHere />}
      </DesktopMaxWidthContainer>
    </View>
  );
}
