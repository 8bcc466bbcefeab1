/*
 * Draws a board's overview in two layouts, with the board's terms above a single action. Both show
 * a notice until the store has a board and no load is running; then Action chooses between joining
 * and playing. Navigation and buttons come from the component map, looked up during render because
 * the feature fills it when it starts. The views leave the store alone: the end of the fireworks
 * goes out as a message, and the machine then clears the flag.
 */
import { AdaptiveHtmlContent } from '@varantis/casino-ui/html';
import { messageBus } from '@varantis/core-data-stream';
import { Body, Heading } from '@varantis/ui/Typography';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type BoardDetails, BoardStatus } from '../api/records';
import { BoardNotice } from '../board/BoardNotice';
import { LeaderboardUnifiedBanner } from '../board/LeaderboardUnifiedBanner';
import { JoinNote } from '../optIn/JoinNote';
import { detailsFireworksFinished } from '../topics';
import { DetailsComponentMap } from './componentMap';
import { Fireworks } from './Fireworks';
import { DetailsStoreProvider, useDetailsStore } from './store';

const UNIFIED_INSET = 22;
const LEGACY_WIDTH = 800;

export const LeaderboardTitle = ({ title }: { title: string }) => (
  <Heading size="xl-bold" accessibilityRole="header">
    {title}
  </Heading>
);

/** What the device itself covers under a board's buttons. */
const useBoardCtaBottomInset = (): number => useSafeAreaInsets().bottom;

/** Joins the board, and plays it once the player is on it. */
function Action({ board }: { board: BoardDetails }) {
  const { CTAButton, OptInButton } = DetailsComponentMap;
  // The button says that it worked before it makes room for the next one.
  const hasJustJoined = useDetailsStore().useOptInStatus() === 'completed';
  const boardId = String(board.id);
  // A successful opt-in activates the board while the status still reads 'completed', so the
  // second condition holds the opt-in button in place until the status is cleared. A board that
  // arrives activated has no such status and gets the play button straight away.
  if (board.status === BoardStatus.ACTIVATED && !hasJustJoined) {
    return <CTAButton cta={board.cta} boardName={board.name} />;
  }
  return (
    <View className="w-full items-center gap-2xs">
      <OptInButton boardId={boardId} />
      <JoinNote boardId={boardId} />
    </View>
  );
}

export function LeaderboardDetailsUnified() {
  const store = useDetailsStore();
  const board = store.useBoardDetails();
  const isLoading = store.useIsLoading();
  const error = store.useError();
  const bottom = useBoardCtaBottomInset();
  const { Navigation } = DetailsComponentMap;
  // An error alone doesn't replace the page: after a failed renewal the board from before stays on
  // show.
  if (isLoading || !board) {
    return (
      <View className="flex-1 bg-bg-default">
        <BoardNotice error={error} testID="leaderboard-details-unified-loading" />
      </View>
    );
  }
  // The action sits outside the ScrollView and stays visible under long terms. Its padding adds to
  // the device's inset, so an inset of 34 gives 42. The !! turns an empty text into false, as
  // React Native accepts bare strings only inside a Text.
  return (
    <View className="flex-1 bg-bg-default" testID="leaderboard-details-unified">
      <Navigation slug={String(board.id)} title={board.name} activeTab="overview" surface="bg-default" />
      <LeaderboardUnifiedBanner boardDetails={board} variant="active" />
      <ScrollView className="flex-1" contentContainerStyle={{ paddingHorizontal: UNIFIED_INSET, paddingTop: 18 }}>
        {!!board.tos && <AdaptiveHtmlContent html={board.tos} title="Terms" textColorVar="--color-fg-global-white" />}
      </ScrollView>
      <View className="items-center pt-sm" style={{ marginHorizontal: UNIFIED_INSET, paddingBottom: bottom + 8 }}>
        <Action board={board} />
      </View>
    </View>
  );
}

export function LeaderboardDetails() {
  const store = useDetailsStore();
  const board = store.useBoardDetails();
  const isLoading = store.useIsLoading();
  const error = store.useError();
  const isAuthenticated = store.useIsAuthenticated();
  const showFireworks = store.useShowFireworks();
  const { Navigation } = DetailsComponentMap;
  if (isLoading || !board) return <BoardNotice error={error} />;
  // Only this layout reads the fireworks flag. They unmount once onEnd has made its way through
  // the bus and the machine back to the store. The tabs are for players who are logged in; without
  // them the line with the id takes over the space at the top with its own padding.
  return (
    <View className="w-full flex-1 self-center" style={{ maxWidth: LEGACY_WIDTH }} testID="leaderboard-details">
      {showFireworks && <Fireworks onEnd={() => messageBus.emit(detailsFireworksFinished, {})} />}
      {isAuthenticated && <Navigation slug={String(board.id)} title={board.name} activeTab="overview" />}
      <Body size="sm" color="fg-default" className={isAuthenticated ? 'px-md' : 'px-md pt-sm'}>
        {`ID: ${board.id}`}
      </Body>
      <ScrollView className="flex-1" contentContainerClassName="px-md py-sm">
        {!!board.tos && <AdaptiveHtmlContent html={board.tos} title="Terms" />}
      </ScrollView>
      <View className="items-center px-md py-sm">
        <Action board={board} />
      </View>
    </View>
  );
}

/**
 * The provider must enclose the root, since the root and the buttons below it call
 * useDetailsStore.
 */
export const DetailsRenderer = () => (
  <DetailsStoreProvider>
    <DetailsComponentMap.Root />
  </DetailsStoreProvider>
);
