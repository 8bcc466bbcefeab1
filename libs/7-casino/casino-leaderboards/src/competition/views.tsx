/*
 * Draws the live board in two designs that share their data and their signals. useLiveBoard picks
 * between a notice, a redirect to the results and the board; useList then turns the scores into
 * one slot per rank and works out where to scroll. The views don't write to the store: jumps,
 * scrolling and finished animations go out on the message bus, and what comes of them returns
 * through the store's hooks. The parts come from CompetitionComponentMap, which the module must
 * have filled before.
 */
import { messageBus } from '@varantis/core-data-stream';
import { Body } from '@varantis/ui/Typography';
import { Redirect, usePathname } from 'expo-router';
import { useMemo } from 'react';
import { Platform, View } from 'react-native';

import { type BoardDetails, type BoardEntry, BoardStatus } from '../api/records';
import { deriveLeaderboardBasePath } from '../board/basePath';
import { BoardNotice } from '../board/BoardNotice';
import { LeaderboardNavigationUnified } from '../board/LeaderboardNavigationUnified';
import { JoinNote } from '../optIn/JoinNote';
import { JumpButton, useJumpButton } from '../ranking/jump';
import { LeaderboardUnifiedRankList } from '../ranking/LeaderboardUnifiedRankList';
import { medalOf } from '../ranking/medals';
import { LeaderboardHeader, LeaderboardMyRankUnified } from '../ranking/rows';
import { resolveMyRankPlacement, resolveMyRankRenderSlot, type ScoresMap, TOP_RANKS } from '../ranking/rules';
import type { ScrollTarget, VisibleRange } from '../ranking/store';
import type { RowRequest } from '../ranking/VirtualizedLeaderboard';
import { ANDROID_COMPETITION_CTA_EXTRA_LIFT } from '../shared/layout';
import {
  competitionAnimationComplete,
  competitionJumpToPlayer,
  competitionJumpToTop,
  competitionScrollEnd,
  competitionScrollStart,
  competitionScrollToIndexComplete,
  competitionVisibleRangeChanged,
} from '../topics';
import { LeaderboardCTAButtonUnified, LeaderboardOptInButtonUnified } from './buttons';
import { CompetitionComponentMap } from './componentMap';
import { CompetitionStoreProvider, useCompetitionStore } from './store';

/** Of the list under the table of the best. */
export const UNIFIED_RANK_OFFSET = TOP_RANKS + 1;

const UNIFIED_CONTENT = { paddingHorizontal: 8 };

/**
 * These senders are made once, outside the components, so the list gets the same functions on
 * every render.
 */
const tellScrolled = () => messageBus.emit(competitionScrollToIndexComplete, {});
const tellRange = (range: VisibleRange) => messageBus.emit(competitionVisibleRangeChanged, range);
const tellScrolling = (isScrolling: boolean) =>
  messageBus.emit(isScrolling ? competitionScrollStart : competitionScrollEnd, {});
const tellAnimated = () => messageBus.emit(competitionAnimationComplete, {});
const jump = (target: ScrollTarget) =>
  messageBus.emit(target === 'top' ? competitionJumpToTop : competitionJumpToPlayer, {});

/** A slot for each rank from `offset` on, null where it isn't fetched. */
export const slotsOf = (scores: ScoresMap, totalCount: number, offset: number): (BoardEntry | null)[] =>
  Array.from({ length: Math.max(0, totalCount - offset + 1) }, (_, index) => scores[index + offset] ?? null);

/** What both designs read of the store for their list. */
function useList(rankOffset: number) {
  const store = useCompetitionStore();
  const scores = store.useScores();
  const totalCount = store.useTotalCount();
  const myRank = store.useMyRank();
  const target = store.useScrollTarget();
  // Index i holds rank i + rankOffset. With 10 ranks and an offset of 4 there are 10 - 4 + 1 = 7
  // rows, for ranks 4 to 10. With 2 ranks the sum is -1, which is held at 0. The memo keeps the
  // array the same until scores, count or offset change.
  const data = useMemo(() => slotsOf(scores, totalCount, rankOffset), [scores, totalCount, rankOffset]);
  const jumpState = useJumpButton({
    myRank,
    visibleRange: store.useVisibleRange(),
    isScrolling: store.useIsScrolling(),
    rankOffset,
    hasEntries: data.length > 0,
  });
  // Negative for a player above the list: rank 2 with an offset of 4 gives -2, which becomes row 0
  // below. Without a rank it is null, and `&&` passes that on, so a jump to the player then
  // scrolls nowhere. An index of 0 passes through unchanged as well, which is the right row.
  const ownIndex = myRank ? myRank.rank - rankOffset : null;
  // Above the list's first row there is nothing to scroll to but the top.
  const scrollToIndex = target === null ? null : target === 'top' ? 0 : ownIndex && Math.max(0, ownIndex);
  const list = {
    data,
    rankOffset,
    myRank,
    scrollToIndex,
    onScrollToIndexComplete: tellScrolled,
    onVisibleRangeChange: tellRange,
    onScrollingChange: tellScrolling,
  };
  return { store, scores, totalCount, myRank, jumpState, list };
}

const NobodyYet = () => (
  <Body size="md" color="fg-moderate" className="p-lg text-center">
    Nobody has scored yet. Be the first!
  </Body>
);

/** Over the list, so that nothing moves when it comes and goes. */
const Jump = ({ state }: { state: 'none' | ScrollTarget }) =>
  state === 'none' ? null : (
    <View pointerEvents="box-none" className="absolute inset-x-0 bottom-xs items-center">
      <JumpButton state={state} onPress={() => jump(state)} />
    </View>
  );

/** The button has shown that it worked before it makes room for the next one. */
const canPlay = (board: BoardDetails, optInStatus: string | null) =>
  board.status === BoardStatus.ACTIVATED && optInStatus !== 'completed';

/**
 * One list holds the whole ranking from rank 1, with the table of the best as its header, so the
 * best appear in both. The player's row is repeated in the footer while the jump button points to
 * it.
 */
function Competition({ board }: { board: BoardDetails }) {
  const { store, totalCount, myRank, jumpState, list } = useList(1);
  const displayName = store.useDisplayName() ?? 'You';
  const rankChange = store.useRankChange();
  const showAnimation = store.useShowRankAnimation();
  const canPlayNow = canPlay(board, store.useOptInStatus());
  // Has to be read during the render. At import time the map still holds its placeholders.
  const { Navigation, TopLeaders, VirtualizedList, LeaderboardRow, CTAButton, OptInButton } = CompetitionComponentMap;
  const boardId = String(board.id);
  // What only the player's own row gets, in the list as well as in the footer.
  const own = { displayName, rankChange, showAnimation, onAnimationComplete: tellAnimated };
  // For the other rows `row.isActive && own` is false, and spreading false adds no props.
  const renderRow = (row: RowRequest) => (
    <LeaderboardRow {...row} borderColor={medalOf(row.rank).borderColor} {...(row.isActive && own)} />
  );
  return (
    <View className="w-full max-w-[800px] flex-1 self-center" testID="leaderboard-competition">
      <Navigation slug={boardId} title={board.name} activeTab="leaderboard" />
      <View className="flex-1">
        <VirtualizedList
          {...list}
          renderRow={renderRow}
          ListHeaderComponent={
            <>
              <TopLeaders />
              {totalCount > 0 && <LeaderboardHeader />}
            </>
          }
          ListEmptyComponent={<NobodyYet />}
        />
        <Jump state={jumpState} />
      </View>
      <View className="gap-sm border-t border-fg-minimal bg-bg-layer-one py-sm">
        {/* Out of sight in the list. */}
        {myRank && jumpState === 'player' && <LeaderboardRow entry={myRank} rank={myRank.rank} isActive {...own} />}
        <View className="gap-2xs px-md">
          {canPlayNow ? <CTAButton cta={board.cta} boardName={board.name} /> : <OptInButton boardId={boardId} />}
          <JoinNote boardId={boardId} />
        </View>
      </View>
    </View>
  );
}

/**
 * Splits the ranking: the table of the best sits in the list's header, and the list goes on with
 * the next rank. An empty list therefore doesn't mean an empty board, as the few players there are
 * may all be in the table. The note that nobody has scored hangs on totalCount for that reason.
 */
function CompetitionUnified({ board }: { board: BoardDetails }) {
  const { store, scores, totalCount, myRank, jumpState, list } = useList(UNIFIED_RANK_OFFSET);
  const displayName = store.useDisplayName();
  const canPlayNow = canPlay(board, store.useOptInStatus());
  const { VirtualizedList, LeaderboardRow } = CompetitionComponentMap;
  const boardId = String(board.id);
  // Held at the size of the table. With fewer players than places there are only as many slots as
  // players, and a rank that isn't fetched yet gives a null slot.
  const topEntries = slotsOf(scores, Math.min(totalCount, TOP_RANKS), 1);
  // The player's row needs myRank. Should that be missing, the row is drawn like the others, with
  // isActive forced to false.
  const renderRow = (row: RowRequest) =>
    row.isActive && myRank ? (
      <LeaderboardMyRankUnified myRank={myRank} />
    ) : (
      <LeaderboardRow {...row} isActive={false} inactiveTextColor="fg-moderate" height={30} />
    );
  // The player's row has three possible places: in the table, in the list, or pinned under it. The
  // first depends on the placement being 'inTable'. The pinned one needs both a jump button that
  // points to the player and the slot 'pinnedBelowScroll'.
  return (
    <View className="w-full flex-1" testID="leaderboard-competition-unified">
      <LeaderboardNavigationUnified slug={boardId} title={board.name} activeTab="leaderboard" />
      <View className="flex-1">
        <VirtualizedList
          {...list}
          renderRow={renderRow}
          contentContainerStyle={UNIFIED_CONTENT}
          ListHeaderComponent={
            <>
              <LeaderboardHeader unified />
              {totalCount === 0 && <NobodyYet />}
              <LeaderboardUnifiedRankList
                topEntries={topEntries}
                myRank={myRank}
                displayName={displayName}
                myRowMode={resolveMyRankPlacement(myRank) === 'inTable' ? 'inline' : 'none'}
              />
            </>
          }
        />
        <Jump state={jumpState} />
      </View>
      <View
        className="items-center gap-sm px-xs py-sm"
        style={Platform.OS === 'android' && { paddingBottom: ANDROID_COMPETITION_CTA_EXTRA_LIFT }}
      >
        {/* Out of sight in the list. */}
        {myRank && jumpState === 'player' && resolveMyRankRenderSlot(myRank, false) === 'pinnedBelowScroll' && (
          <LeaderboardMyRankUnified myRank={myRank} />
        )}
        {canPlayNow ? (
          <LeaderboardCTAButtonUnified cta={board.cta} boardName={board.name} />
        ) : (
          <LeaderboardOptInButtonUnified boardId={boardId} />
        )}
        <JoinNote boardId={boardId} />
      </View>
    </View>
  );
}

/** A live board, once there is one: it may fail, and it ends while somebody watches. */
function useLiveBoard() {
  const store = useCompetitionStore();
  const board = store.useBoardDetails();
  const isLoading = store.useIsLoading();
  const error = store.useError();
  // The last of the hooks. They all stand before the first return, as React needs the same hooks
  // in each render.
  const pathname = usePathname();
  // An error wins even over a board that is already there. While loading the error is null, and
  // the notice is shown with that.
  if (error || isLoading || !board) return { notice: <BoardNotice error={error} /> };
  if (board.status !== BoardStatus.COMPLETED) return { board };
  const slug = String(board.id);
  // The slug is the board's id as text. With a base path of /games and board 12 this leads to
  // /games/12/completed.
  return { notice: <Redirect href={`${deriveLeaderboardBasePath(pathname, slug)}/${slug}/completed`} /> };
}

export function LeaderboardCompetition() {
  const { board, notice } = useLiveBoard();
  // There is either a board or a notice, never both.
  return board ? <Competition board={board} /> : notice;
}

export function LeaderboardCompetitionUnified() {
  const { board, notice } = useLiveBoard();
  return board ? <CompetitionUnified board={board} /> : notice;
}

/**
 * The provider has to stand outside Root, whose views take their store from it. Root is looked up
 * at render, so the design is the one the module put in.
 */
export const CompetitionRenderer = () => (
  <CompetitionStoreProvider>
    <View className="flex-1">
      <CompetitionComponentMap.Root />
    </View>
  </CompetitionStoreProvider>
);
