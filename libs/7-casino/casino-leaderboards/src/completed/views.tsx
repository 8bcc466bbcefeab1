/*
 * Renders the final ranking of one board in two layouts: a long list with a jump button, and a
 * page with a banner and the top entries. Both go through useFinalBoard, which hands out either a
 * board that has ended or a notice to show in its place. The views read the completed store
 * through its hooks and never write to it; scrolling, jumping and the end of a row's animation go
 * out as messages on the bus. CompletedRenderer supplies the provider around these hooks and draws
 * the root found in the component map.
 */
import { messageBus } from '@varantis/core-data-stream';
import { UNBRANDED_PAGE_BACKGROUND, usePageHeaderConfig } from '@varantis/global-header';
import { Body, Heading } from '@varantis/ui/Typography';
import { LinearGradient } from 'expo-linear-gradient';
import { Redirect, usePathname } from 'expo-router';
import { useMemo } from 'react';
import { Platform, ScrollView, View } from 'react-native';

import { type BoardDetails, BoardStatus, type MyRank } from '../api/records';
import { deriveLeaderboardBasePath } from '../board/basePath';
import { BoardNotice } from '../board/BoardNotice';
import { LeaderboardNavigationUnified } from '../board/LeaderboardNavigationUnified';
import { LeaderboardUnifiedBanner } from '../board/LeaderboardUnifiedBanner';
import { slotsOf } from '../competition/views';
import { JumpButton, useJumpButton } from '../ranking/jump';
import { LeaderboardUnifiedRankList } from '../ranking/LeaderboardUnifiedRankList';
import { medalOf } from '../ranking/medals';
import { Columns, LeaderboardHeader, LeaderboardMyRankUnified } from '../ranking/rows';
import { TOP_RANKS } from '../ranking/rules';
import type { VisibleRange } from '../ranking/store';
import type { RowRequest } from '../ranking/VirtualizedLeaderboard';
import { WEB_COMPLETED_SPACER_HEIGHT } from '../shared/layout';
import {
  completedAnimationComplete,
  completedJumpToPlayer,
  completedJumpToTop,
  completedScrollToIndexComplete,
  completedVisibleRangeChanged,
} from '../topics';
import { CompletedComponentMap } from './componentMap';
import { CompletedStoreProvider, useCompletedStore } from './store';

/**
 * These two handlers live outside the component, so the list receives the same functions on each
 * render.
 */
const tellScrolled = () => messageBus.emit(completedScrollToIndexComplete, {});
const tellRange = (range: VisibleRange) => messageBus.emit(completedVisibleRangeChanged, range);

const NobodyScored = () => (
  <Body size="md" color="fg-moderate" className="p-lg text-center">
    Nobody scored on this leaderboard.
  </Body>
);

interface MyRankProps {
  myRank: MyRank | null;
  displayName: string | null;
}

/** How the player came out. */
function LeaderboardMyRank({ myRank, displayName }: MyRankProps) {
  // A player without a rank gets neither the heading nor an empty row.
  if (!myRank) return null;
  const { rank, userName, score, prize } = myRank;
  const cell = (text: string, isBold = false) => (
    <Body size={isBold ? 'sm-bold' : 'sm'} color="fg-global-black" numberOfLines={1}>
      {text}
    </Body>
  );
  // The display name falls back to the name in the ranking, and a missing prize shows as '-'. The
  // fixed locale makes a score of 1234567 read 1,234,567 whatever the device's language.
  return (
    <View className="gap-2xs px-xs pt-md" testID="leaderboard-my-rank">
      <Heading size="md-bold" role="heading" aria-level={2} className="px-xs">
        Your Rank
      </Heading>
      <View className="min-h-[36px] flex-row items-center rounded-md bg-highlight-one px-xs">
        <Columns
          rank={cell(String(rank))}
          player={cell(displayName ?? userName)}
          points={cell(score.toLocaleString('en-US'))}
          prize={cell(prize ?? '-', true)}
        />
      </View>
    </View>
  );
}

function Completed({ board }: { board: BoardDetails }) {
  const store = useCompletedStore();
  const scores = store.useScores();
  const totalCount = store.useTotalCount();
  const myRank = store.useMyRank();
  const target = store.useScrollTarget();
  const displayName = store.useDisplayName();
  const rankChange = store.useRankChange();
  const showAnimation = store.useShowRankAnimation();
  // The array stays the same while scores and count do, so a render caused by a moved visible
  // range doesn't hand the list new data.
  const data = useMemo(() => slotsOf(scores, totalCount, 1), [scores, totalCount]);
  const jumpState = useJumpButton({
    myRank,
    visibleRange: store.useVisibleRange(),
    isScrolling: false,
    rankOffset: 1,
    hasEntries: data.length > 0,
  });
  // Read while rendering, not at import: the map holds parts that draw nothing until the feature
  // fills it.
  const { VirtualizedList, LeaderboardRow } = CompletedComponentMap;
  const boardId = String(board.id);
  // The row's own fields are spread first, so the props named after them win if both carry the
  // same name.
  const renderRow = (row: RowRequest) => (
    <LeaderboardRow
      {...row}
      displayName={displayName}
      rankChange={rankChange}
      showAnimation={showAnimation}
      variant="completed"
      borderColor={medalOf(row.rank).borderColor}
      onAnimationComplete={() => messageBus.emit(completedAnimationComplete, { boardId })}
    />
  );
  // The scroll target becomes a list index: 'top' gives 0, 'player' gives the player's index, and
  // no target or no rank gives null. An index of 0 survives the ??, so a player at the very start
  // of the list can still be scrolled to. The jump button is drawn for each state but 'none', and
  // a press sends the jump to the top for 'top' and the jump to the player otherwise.
  return (
    <View className="w-full max-w-[800px] flex-1 self-center" testID="leaderboard-completed">
      <LeaderboardMyRank myRank={myRank} displayName={displayName} />
      <LeaderboardHeader />
      <View className="flex-1">
        <VirtualizedList
          data={data}
          rankOffset={1}
          myRank={myRank}
          scrollToIndex={target === 'top' ? 0 : target === 'player' ? (myRank?.index ?? null) : null}
          onScrollToIndexComplete={tellScrolled}
          onVisibleRangeChange={tellRange}
          renderRow={renderRow}
          ListEmptyComponent={<NobodyScored />}
        />
      </View>
      {jumpState !== 'none' && (
        <View className="items-center self-center py-xs" style={{ minWidth: 100 }}>
          <JumpButton
            state={jumpState}
            onPress={() => messageBus.emit(jumpState === 'top' ? completedJumpToTop : completedJumpToPlayer, {})}
          />
        </View>
      )}
    </View>
  );
}

function CompletedUnified({ board }: { board: BoardDetails }) {
  const store = useCompletedStore();
  const myRank = store.useMyRank();
  // The smaller count wins: a board with fewer entries than TOP_RANKS asks for no more slots than
  // it has entries.
  const topEntries = slotsOf(store.useScores(), Math.min(store.useTotalCount(), TOP_RANKS), 1);
  // The player's own row stands above the ScrollView, so it stays in place while the top entries
  // scroll. useDisplayName is a hook called inside the JSX; it must stay outside the conditional
  // parts, or the order of hooks would change between renders.
  return (
    <LinearGradient
      colors={['#131828', '#2B1B45', '#131828']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={{ flex: 1 }}
      testID="leaderboard-completed-unified"
    >
      <LeaderboardNavigationUnified
        slug={String(board.id)}
        title={board.name}
        activeTab="leaderboard"
        surface="bg-default"
        showTabs={false}
      />
      <LeaderboardUnifiedBanner boardDetails={board} variant="completed" />
      <View className="px-xs" style={{ backgroundColor: '#000000' }}>
        <LeaderboardHeader unified />
      </View>
      {myRank && (
        <View className="px-xs">
          <LeaderboardMyRankUnified myRank={myRank} />
        </View>
      )}
      <ScrollView className="flex-1 px-xs" showsVerticalScrollIndicator={false}>
        {topEntries.length === 0 && <NobodyScored />}
        <LeaderboardUnifiedRankList
          topEntries={topEntries}
          myRank={myRank}
          displayName={store.useDisplayName()}
          myRowMode="none"
        />
        {Platform.OS === 'web' && <View style={{ height: WEB_COMPLETED_SPACER_HEIGHT }} />}
      </ScrollView>
    </LinearGradient>
  );
}

/**
 * Gives exactly one of the two, a board or a notice. An error or a running load hides a board that
 * is already in the store. The hooks all run before the first return, which keeps their order the
 * same on each render.
 */
function useFinalBoard() {
  const store = useCompletedStore();
  const board = store.useBoardDetails();
  const isLoading = store.useIsLoading();
  const error = store.useError();
  const pathname = usePathname();
  if (error || isLoading || !board) return { notice: <BoardNotice error={error} /> };
  if (board.status === BoardStatus.COMPLETED) return { board };
  // It still runs: what stands there now is no result.
  const slug = String(board.id);
  // Each status other than COMPLETED ends up here. A board with id 42 leads to the base path
  // worked out from the current address, followed by /42.
  return { notice: <Redirect href={`${deriveLeaderboardBasePath(pathname, slug)}/${slug}`} /> };
}

/**
 * The header is configured before the board is known, so its title is undefined until the board
 * can be shown.
 */
export function LeaderboardCompleted() {
  const { board, notice } = useFinalBoard();
  usePageHeaderConfig({
    showLogo: false,
    showBackButton: true,
    title: board?.name,
    background: UNBRANDED_PAGE_BACKGROUND,
  });
  return board ? <Completed board={board} /> : notice;
}

/**
 * Configures no page header; the board's name goes to the navigation bar inside the page.
 */
export function LeaderboardCompletedUnified() {
  const { board, notice } = useFinalBoard();
  return board ? <CompletedUnified board={board} /> : notice;
}

export const CompletedRenderer = () => (
  <CompletedStoreProvider>
    <View className="flex-1">
      <CompletedComponentMap.Root />
    </View>
  </CompletedStoreProvider>
);
