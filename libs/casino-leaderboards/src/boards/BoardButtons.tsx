/*
 * Renders the one button that a board calls for: none once it is completed, play when the player
 * is on it, and opting in otherwise. How far the opt-in has come is kept by board id outside the
 * component, so a card and a page show the same state. A press starts optIn, which changes that
 * state and, when it succeeds, the cached boards, and the play button follows from there.
 */
import { LoadingButton, mapOptInStatus } from '@varantis/casino-ui/loadingButton';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

import type { BoardInfo } from '../api/records';
import { dismissOptIn, optIn, useOptIn } from './optIn';
import { openPlay } from './play';
import { useLeaderboardsService } from './service';

interface BoardActionProps {
  board: Pick<BoardInfo, 'id' | 'name' | 'status' | 'cta'>;
  component: string;
  size?: 'sm' | 'lg';
}

/** Joins an open board, and plays one that the player is on. */
export function BoardAction({ board, component, size = 'sm' }: BoardActionProps) {
  const boardId = String(board.id);
  const { service } = useLeaderboardsService('LeaderboardAction');
  const state = useOptIn(boardId);
  // Returns only after the hooks, which have to run in the same order on each render.
  if (board.status === 'COMPLETED') return null;
  // The button says that it worked before it makes room for the next one.
  if (board.status === 'ACTIVATED' && state?.status !== 'completed') {
    // An empty title falls back to 'Play' too, which ?? would let through.
    const text = board.cta?.title || 'Play';
    return (
      <Button
        text={text}
        size={size === 'lg' ? 'md' : 'sm'}
        fluid
        accessibilityLabel={`${text} - ${board.name}`}
        onPress={() => openPlay(board.cta, board.name, component)}
      />
    );
  }
  // A press without a service does nothing. The reason of a failure stays below the button after a
  // reset, when the status is idle again.
  return (
    <View className="gap-2xs">
      <LoadingButton
        text="Opt In"
        status={mapOptInStatus(state?.status)}
        size={size}
        fluid
        accessibilityLabel={`Opt In - ${board.name}`}
        testID="casino-leaderboards-opt-in"
        onPress={() => service && void optIn(service, boardId, board.name)}
        onReset={() => dismissOptIn(boardId)}
      />
      {state?.reason && (
        <Body size="sm" color="status-negative" role="alert" className="text-center">
          {state.reason}
        </Body>
      )}
    </View>
  );
}
