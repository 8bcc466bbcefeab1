/*
 * Fits a board to the shared card view, which does the drawing, and puts the join note under it.
 * Tier membership and opt-in status come from the list store and are merged into the board that
 * the view gets. An outcome that has been shown is dismissed from here by an effect, since the
 * view is told no more than whether an opt-in is pending.
 */
import { LeaderboardCardUnifiedView } from '@varantis/casino-ui/leaderboards';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { BoardStatus } from '../api/records';
import { JoinNote } from '../optIn/JoinNote';
import type { CardProps } from './componentMap';
import { pressesOf } from './presses';
import { getListStore } from './store';

/** A board's card in the casino editions. */
export function LeaderboardCardUnified({ board }: CardProps) {
  const boardId = String(board.id);
  const optInStatus = getListStore().useOptInStatus(boardId);
  const presses = pressesOf(board);
  const isInTier = getListStore().useIsInTier(board.targetTier);
  // The join may be known before the board's own status says so. Until then the view is given
  // ACTIVATED, so that it doesn't offer the opt-in again.
  const hasJoined = board.status === BoardStatus.OPEN && optInStatus === 'completed';
  // Its button has no way to show an outcome: the card itself does.
  const isShown = optInStatus === 'alert' || (optInStatus === 'completed' && board.status === BoardStatus.ACTIVATED);
  // Calls the handler of the latest render without making it a dependency of the effect below.
  const dismiss = useEffectEvent(presses.onOptInShown);
  // The board's id is a dependency because a list may put another board into this card: if both
  // have an outcome to dismiss, isShown stays true and wouldn't run the effect again.
  useEffect(() => {
    if (isShown) dismiss();
  }, [isShown, boardId]);
  return (
    <View className="gap-2xs">
      <LeaderboardCardUnifiedView
        board={{ ...board, isInTier, ...(hasJoined && { status: BoardStatus.ACTIVATED }) }}
        isOptInPending={optInStatus === 'pending'}
        {...presses}
      />
      <JoinNote boardId={boardId} />
    </View>
  );
}
