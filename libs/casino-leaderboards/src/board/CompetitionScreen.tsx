/*
 * Draws a board's ranking, running or over, as a list of rank numbers whose entries are filled in
 * as they arrive. Scrolling reports the visible ranks; once they settle, they go to the standings
 * as the range to show, and into local state. That state decides whether the player's own row is
 * pinned below the list and where the jump button leads.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { useTabBarHeight } from '@varantis/sportsbook-shared';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { Body, Heading } from '@varantis/ui/Typography';
import { useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';

import type { BoardDetails } from '../api/records';
import { BoardAction } from '../boards/BoardButtons';
import { createDisplayName } from '../boards/names';
import { BoardFrame, LoadFailure } from './BoardFrame';
import { ColumnTitles, LeaderboardRow, Podium, ROW_HEIGHT } from './Rows';
import { useRankMove } from './useRankMove';
import { useStandings } from './useStandings';

/** Fast scrolling asks once, when it rests. */
const DEBOUNCE_MS = 100;

function useOwnName(): string {
  const session = messageBus.last(sessionStateTopic);
  // The || also catches an empty name, so the own row is never left without a text.
  return (session?.status === 'loggedIn' && createDisplayName(session.fullName)) || 'You';
}

interface RankingProps {
  board: BoardDetails;
  boardId: string;
  /**
   * Differs between the two screens, while the layout follows the board's status: a board that
   * ends while it is watched changes its look without a change of route.
   */
  source: string;
}

function Ranking({ board, boardId, source }: RankingProps) {
  // Every status but COMPLETED counts as running. Only then does the list open near the player:
  // rank 20 starts at index 15, which is rank 16, while ranks up to 8 start at the top.
  const isRunning = board.status !== 'COMPLETED';
  const standings = useStandings(boardId, source, isRunning);
  const { totalCount, own, entries, show } = standings;
  const ownName = useOwnName();
  const move = useRankMove(boardId, own?.rank);
  const covered = useTabBarHeight();
  const list = useRef<FlashListRef<number>>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Undefined until the first scroll range has settled. Until then the own row counts as visible,
  // so nothing is pinned and the button offers the top. With ranks 3 to 10 seen, an own rank of 12
  // is out of sight.
  const [seen, setSeen] = useState<readonly [first: number, last: number]>();
  // The player moves while the list rests, too.
  const isOwnVisible = !own || !seen || (own.rank >= seen[0] && own.rank <= seen[1]);
  // The rows are plain ranks from 1 to totalCount, so the list has its full length before the
  // entries are there. New entries leave this array as it is, which is why the list also gets them
  // as extraData.
  const ranks = useMemo(() => Array.from({ length: totalCount }, (_, index) => index + 1), [totalCount]);
  // A timer left running after the page has gone would still set state and ask for entries.
  useEffect(() => () => clearTimeout(timer.current), []);

  // The early returns have to stay below all hooks, since React needs the same hooks in the same
  // order on each render.
  if (standings.isError) return <LoadFailure onRetry={standings.retry} />;
  if (standings.isPending) {
    return (
      <View className="flex-1 items-center justify-center">
        <Loading />
      </View>
    );
  }

  const jump = () => {
    // The same condition picks the button's text, so the two must change together.
    if (own && !isOwnVisible) {
      // Ranks count from 1 and the list from 0: rank 12 is index 11. A viewPosition of 0.5 brings
      // the row to the middle.
      void list.current?.scrollToIndex({ index: own.rank - 1, animated: true, viewPosition: 0.5 });
    } else {
      list.current?.scrollToOffset({ offset: 0, animated: true });
    }
  };

  return (
    <View className="flex-1">
      {own && !isRunning && (
        <View className="border-b border-fg-minimal pt-md">
          <Heading size="md-bold" role="heading" aria-level={2} className="px-md pb-2xs">
            Your Rank
          </Heading>
          <LeaderboardRow rank={own.rank} entry={own} ownName={ownName} move={move} />
        </View>
      )}
      <FlashList
        ref={list}
        // So that the keyboard can scroll it.
        tabIndex={0}
        data={ranks}
        keyExtractor={String}
        // The player sees first where they stand. Once it is over, that stands above, and the winners come first.
        initialScrollIndex={isRunning && own && own.rank > 8 ? Math.max(0, own.rank - 5) : undefined}
        ListHeaderComponent={
          <>
            <Podium entries={entries} ownRank={own?.rank} ownName={ownName} />
            {totalCount > 0 && <ColumnTitles />}
          </>
        }
        ListEmptyComponent={
          <Body size="md" color="fg-moderate" className="p-lg text-center">
            {isRunning ? 'Nobody has scored yet. Be the first!' : 'Nobody scored on this leaderboard.'}
          </Body>
        }
        renderItem={({ item: rank }) => (
          <LeaderboardRow rank={rank} entry={entries[rank]} {...(rank === own?.rank && { ownName, move })} />
        )}
        extraData={[entries, own, move]}
        onViewableItemsChanged={({ viewableItems }) => {
          const visible = viewableItems.map(({ item }) => item);
          // Math.min of nothing is Infinity, so an empty report is dropped. It leaves a waiting
          // timer alone, and the last range stands.
          if (visible.length === 0) return;
          const [first, last] = [Math.min(...visible), Math.max(...visible)];
          clearTimeout(timer.current);
          // Each new report replaces the waiting one, so only the range at which the list comes to
          // rest gets through.
          timer.current = setTimeout(() => {
            setSeen([first, last]);
            show(first, last);
          }, DEBOUNCE_MS);
        }}
      />
      <View className="gap-sm border-t border-fg-minimal bg-bg-layer-one p-md" style={{ paddingBottom: 16 + covered }}>
        {isRunning && own && !isOwnVisible && (
          <View style={{ marginHorizontal: -16, height: ROW_HEIGHT }}>
            <LeaderboardRow rank={own.rank} entry={own} ownName={ownName} move={move} />
          </View>
        )}
        <View className="flex-row items-center gap-sm">
          <View className="flex-1">
            <BoardAction board={board} component="leaderboard active" size="lg" />
          </View>
          {totalCount > 0 && (
            <Button
              text={own && !isOwnVisible ? 'Jump to Me' : 'Jump to Top'}
              type="tertiary"
              size="sm"
              className="self-center"
              onPress={jump}
            />
          )}
        </View>
      </View>
    </View>
  );
}

/** The live ranking of a board. */
export const CompetitionScreen = () => (
  <BoardFrame view="competition">
    {(board, boardId) => <Ranking board={board} boardId={boardId} source="CasinoLeaderboardBoardFeature.competition" />}
  </BoardFrame>
);

/** How a board ended. */
export const CompletedScreen = () => (
  <BoardFrame view="completed">
    {(board, boardId) => <Ranking board={board} boardId={boardId} source="CasinoLeaderboardBoardFeature.completed" />}
  </BoardFrame>
);
