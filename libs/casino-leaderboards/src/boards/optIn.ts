import {
  analyticsEventTopic,
  kycCheckRequiredTopic,
  kycStatusUpdatedTopic,
  sessionLoginRequiredTopic,
  sessionStateTopic,
} from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { isUnanswered } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { queryClient } from '@varantis/sportsbook-shared';
import { observable, useValue } from '@varantis/state';

import { LeaderboardRefusal, type LeaderboardsHttpV1V2Service } from '../api/LeaderboardsHttpV1V2Service';
import type { BoardDetails, BoardInfo, PlayerBoardStats } from '../api/records';
import { boardKeys } from './service';

type Status = 'pending' | 'completed' | 'alert' | 'idle';

/** By board. Cards and pages show the same request. */
const optIns$ = observable<Record<string, { status: Status; reason?: string } | undefined>>({});
playerScope.register({ name: 'joining a leaderboard', reset: () => optIns$.set({}) });

export const useOptIn = (boardId: string) => useValue(() => optIns$[boardId]?.get());

/** The button has shown the outcome. Why it failed stays to be read until the next press. */
export function dismissOptIn(boardId: string): void {
  const reason = optIns$[boardId]!.peek()?.reason;
  optIns$[boardId]!.set(reason ? { status: 'idle', reason } : undefined);
}

/** Every place that holds the board shows at once that the player is on it. */
function activate(boardId: string, stats: PlayerBoardStats): void {
  const isMeant = (board: { id: number }) => String(board.id) === boardId;
  queryClient.setQueriesData<BoardInfo[]>({ queryKey: ['leaderboards', 'list'] }, (boards) =>
    boards?.map((board) => (isMeant(board) ? { ...board, ...stats, status: 'ACTIVATED' } : board)),
  );
  queryClient.setQueriesData<BoardDetails>({ queryKey: ['leaderboards', 'board'] }, (board) =>
    board && isMeant(board) ? { ...board, status: 'ACTIVATED' } : board,
  );
  void queryClient.invalidateQueries({ queryKey: boardKeys.all });
}

const failureText = (error: unknown): string =>
  isUnanswered((error as Error).cause)
    ? 'We didn’t get an answer. Please try again.'
    : 'That didn’t work. Please try again.';

/** Joins a board, for a verified player. One request for one press, however many buttons show it. */
export async function optIn(service: LeaderboardsHttpV1V2Service, boardId: string, boardName: string): Promise<void> {
  const event = { event: 'cta_click', cta_text: 'opt in', location: boardName.toLowerCase() };
  messageBus.emit(analyticsEventTopic, { name: 'cta_click', event: { ...event, component: 'leaderboard active' } });

  const session = messageBus.last(sessionStateTopic);
  if (session?.status !== 'loggedIn') {
    messageBus.emit(sessionLoginRequiredTopic, {});
    return;
  }
  // No status yet is no reason to refuse: the service decides.
  const identity = messageBus.last(kycStatusUpdatedTopic);
  if (identity && identity.status !== 'verified') {
    messageBus.emit(kycCheckRequiredTopic, {});
    return;
  }
  if (Object.values(optIns$.peek()).some((other) => other?.status === 'pending')) return;

  const player = playerScope.mark();
  optIns$[boardId]!.set({ status: 'pending' });
  try {
    const stats = await service.optIn(boardId, session.playerId);
    if (!playerScope.isCurrent(player)) return;
    optIns$[boardId]!.set({ status: 'completed' });
    activate(boardId, stats);
  } catch (error) {
    if (!playerScope.isCurrent(player)) return;
    const reason = error instanceof LeaderboardRefusal ? error.message : failureText(error);
    optIns$[boardId]!.set({ status: 'alert', reason });
    // A lost answer may have been a yes.
    void queryClient.invalidateQueries({ queryKey: boardKeys.all });
  }
}
