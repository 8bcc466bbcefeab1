import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { createOutcomes, isUnanswered, type Outcome } from '@varantis/core-networking';
import { playerScope } from '@varantis/platform';
import { observable, observe, useValue } from '@varantis/state';
import { z } from 'zod';

import { LeaderboardRefusal, type LeaderboardsHttpV1V2Service } from '../api/LeaderboardsHttpV1V2Service';
import { BoardStatus, type PlayerBoardStats } from '../api/records';
import { optInFailed, optInStarted, optInSuccess } from '../topics';

const JoinSchema = z.object({ boardId: z.string(), playerId: z.string(), userName: z.string() });
type Join = z.output<typeof JoinSchema>;

/** Of the feature that started last: after a restart there is none until one does. */
let service: LeaderboardsHttpV1V2Service | undefined;

/** Why the last try failed, by board: it stays to be read until the next one. */
const refusals$ = observable<Record<string, string | undefined>>({});
playerScope.register({ name: 'refused by a leaderboard', reset: () => refusals$.set({}) });

function reasonOf(error: unknown): string {
  if (error instanceof LeaderboardRefusal && !isUnanswered(error)) return error.message;
  return 'That didn’t work. Please try again.';
}

/** Whoever shows the board hears of it, also when the page on which it was pressed is gone. */
function tell(outcome: Outcome<Join, PlayerBoardStats>): void {
  if (outcome.state === 'left') return;
  const { boardId, playerId, userName } = outcome.request;
  if (outcome.state === 'done') {
    const { currentRank, currentPrize } = outcome.result;
    messageBus.emit(optInSuccess, { boardId, playerId, userName, stats: { currentRank, currentPrize } });
    return;
  }
  refusals$[boardId]!.set(reasonOf(outcome.error));
  messageBus.emit(optInFailed, { boardId, reason: (outcome.error as Error).message });
}

const joins = createOutcomes<Join, PlayerBoardStats>({
  name: 'leaderboard',
  request: JoinSchema,
  owner() {
    const session = messageBus.last(sessionStateTopic);
    return session?.status === 'loggedIn' && service ? `${session.playerId}.${service.jurisdiction}` : undefined;
  },
  mayTakeMs: 90_000,
  async readRecord({ boardId }) {
    if (!service) throw new Error('No leaderboard is mounted');
    const { status } = await service.getBoardDetails(boardId, true);
    // Its ranking follows with the next load.
    return status === BoardStatus.ACTIVATED ? { done: {} } : undefined;
  },
  onLateOutcome: tell,
});

/** A page that opens while a board is being joined, or after a restart, shows it too. */
export async function resumeJoins(current: LeaderboardsHttpV1V2Service): Promise<void> {
  service = current;
  await joins.resume();
  for (const boardId of Object.keys(joins.open$.peek())) messageBus.emit(optInStarted, { boardId });
}

export const isJoining = (boardId: string): boolean => joins.open$[boardId]?.peek() !== undefined;

/** Asks for the player's place on a board. Rejects where they don't get one, and doesn't wait for a lost answer. */
export async function join(current: LeaderboardsHttpV1V2Service, request: Join): Promise<void> {
  const { boardId, playerId } = request;
  if (isJoining(boardId)) return;
  service = current;
  refusals$[boardId]!.delete();
  messageBus.emit(optInStarted, { boardId });
  const outcome = joins
    .send(boardId, request, () => current.optIn(boardId, playerId))
    .then((settled) => {
      tell(settled);
      if (settled.state === 'failed') throw settled.error;
    });
  let stop = () => {};
  const isLost = new Promise<void>((resolve) => {
    stop = observe(() => {
      const state = joins.open$[boardId]?.get()?.state;
      if (state && state !== 'sending') resolve();
    });
  });
  await Promise.race([outcome, isLost]).finally(stop);
  // Its end is told by then, and nobody waits for it here.
  outcome.catch(() => undefined);
}

/** What the player has to know of their try: that its answer is still missing, or why it failed. */
export function useJoinNote(boardId: string): { text: string; isError: boolean } | undefined {
  const state = useValue(() => joins.open$[boardId]?.get()?.state);
  const refusal = useValue(() => refusals$[boardId]?.get());
  if (state === 'findingOut') return { text: 'No answer yet. We’re checking whether you’ve joined.', isError: false };
  if (state === 'overdue') {
    return { text: 'We can’t tell yet whether you’ve joined. We’ll keep checking.', isError: false };
  }
  return refusal ? { text: refusal, isError: true } : undefined;
}
