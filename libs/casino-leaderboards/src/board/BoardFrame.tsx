import { useCasinoFlag } from '@varantis/feature-flags';
import { subpageHeader, UNBRANDED_PAGE_BACKGROUND as background, usePageHeaderConfig } from '@varantis/global-header';
import { usePageScroll, useScrollportHeight } from '@varantis/sportsbook-shared';
import { Button } from '@varantis/ui/Button';
import { Loading } from '@varantis/ui/Loading';
import { Nav } from '@varantis/ui/Nav';
import { Body } from '@varantis/ui/Typography';
import { useQuery } from '@tanstack/react-query';
import { platformNow } from '@varantis/platform';
import { type Href, Redirect, router, useLocalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { BoardDetails } from '../api/records';
import { type BoardPlace, boardPath } from '../boards/play';
import { boardKeys, useLeaderboardPlayer, useLeaderboardsService } from '../boards/service';

export const LoadFailure = ({ onRetry }: { onRetry: () => void }) => (
  <View className="flex-1 items-center justify-center gap-md p-lg">
    <Body size="md" className="text-center" role="alert">
      We couldn’t load this leaderboard.
    </Body>
    <Button text="Try Again" size="sm" type="secondary" onPress={onRetry} />
  </View>
);

/** Soon after the board's end it is asked for again, so that whoever watches sees the results. */
function renewalMs({ status, endAt }: BoardDetails): number | false {
  const left = Date.parse(endAt ?? '') - platformNow();
  // A timer can't wait for weeks, and the service may take a moment to close a board.
  return status !== 'COMPLETED' && Math.min(Math.max(left + 1000, 10_000), 600_000);
}

interface BoardFrameProps {
  view: BoardPlace;
  children: (board: BoardDetails, boardId: string) => ReactNode;
}

function Board({ boardId, view, children }: BoardFrameProps & { boardId: string }) {
  const { service, place } = useLeaderboardsService(`CasinoLeaderboardBoardFeature.${view}`);
  const player = useLeaderboardPlayer();
  const board = useQuery({
    queryKey: boardKeys.board(place, player, boardId),
    queryFn: () => service!.getBoard(boardId, player !== null),
    enabled: Boolean(service) && player !== undefined,
    refetchInterval: ({ state }) => (state.data ? renewalMs(state.data) : false),
  });
  // As received: a name is not a heading of ours.
  usePageHeaderConfig({ ...subpageHeader({ background }), title: board.data?.name });
  if (!service) return null;
  // Only players may read a ranking. What a board is about is there for everybody.
  if (player === null && view !== 'details') return <Redirect href={boardPath(boardId, 'details')} />;
  if (board.isError && !board.data) return <LoadFailure onRetry={() => void board.refetch()} />;
  if (!board.data) {
    return (
      <View className="flex-1 items-center justify-center">
        <Loading />
      </View>
    );
  }
  const isOver = board.data.status === 'COMPLETED';
  const ranking = isOver ? 'completed' : 'competition';
  return (
    <View className="mx-auto w-full max-w-[800px] flex-1">
      {player && (
        <Nav
          variant="tab"
          size="md"
          showBottomBorder
          accessibilityLabel={board.data.name}
          items={[
            { id: 'ranking', label: isOver ? 'Results' : 'Leaderboard' },
            { id: 'details', label: 'Overview' },
          ]}
          activateItem={view === 'details' ? 'details' : 'ranking'}
          // In place of the page: one step back leads to the list.
          onActiveItem={(id) => router.replace(boardPath(boardId, id === 'details' ? 'details' : ranking))}
        />
      )}
      {children(board.data, boardId)}
    </View>
  );
}

/** What the pages of one board share: its name in the header, its tabs, and the wait for it. */
export function BoardFrame(props: BoardFrameProps) {
  const isCasinoOn = useCasinoFlag();
  const { leaderboardId = '' } = useLocalSearchParams<{ leaderboardId: string }>();
  // The ranking scrolls between its tabs and its buttons, also where usually the page's column scrolls.
  const height = useScrollportHeight(usePageScroll()?.element);
  if (!isCasinoOn) return <Redirect href={'/promos' as Href} />;
  return (
    <View className="flex-1 bg-bg-base" style={height !== null && { flexGrow: 0, flexShrink: 0, flexBasis: height }}>
      <Board key={leaderboardId} boardId={leaderboardId} {...props} />
    </View>
  );
}
