/*
 * Loads and shows the final ranking of a board. Details and first ranks are asked for together and
 * shown once both are there; after that the player's move is looked up, put in the store and told
 * on the bus. There is no timer as on the live board: load is handed to the ranking page, and runs
 * here on a reload or when the history lists a board that shows an error.
 */
import { createNewestOnly, listen } from '@varantis/casino-bridge/runner';
import { messageBus } from '@varantis/core-data-stream';
import { createMachine } from 'xstate';

import type { RankingMachineOptions } from '../competition/competitionMachine';
import { FIRST_RANKS, keepRanking, type RankMove } from '../ranking/keepRanking';
import { onBoardShown, onRangeAtRest } from '../ranking/listen';
import { createRankingPage } from '../ranking/rankingPage';
import type { VisibleRange } from '../ranking/store';
import { followSession, type SessionEvent } from '../shared/followSession';
import { createNewestLoad } from '../shared/newestLoad';
import {
  boardDisplayed,
  boardReloadRequested,
  completedAnimationComplete,
  completedJumpToPlayer,
  completedJumpToTop,
  completedLoaded,
  completedScrollToIndexComplete,
  completedVisibleRangeChanged,
  listHistoryLoaded,
} from '../topics';
import type { CompletedStore } from './store';

type Event =
  | SessionEvent
  | { type: 'ANIMATION_COMPLETE' | 'JUMP_TO_TOP' | 'JUMP_TO_PLAYER' | 'SCROLL_TO_INDEX_COMPLETE' | 'RELOAD' | 'SHOWN' }
  | { type: 'HISTORY_LOADED'; boardIds: string[] }
  | ({ type: 'VISIBLE_RANGE_CHANGED' } & VisibleRange);

/** Results that were left for others may still be there below them. */
const newestOnly = createNewestOnly();

/** Shows how a board ended. */
export function createCompletedMachine(options: RankingMachineOptions<CompletedStore>) {
  const { service, store, navigationService, boardId } = options;
  const result = createNewestLoad();
  // No onScores is given, unlike on the live board. What follows the scores is started by load
  // itself.
  const ranking = keepRanking(options);
  const page = createRankingPage({ store, navigationService, boardId, ranking, load });

  // Without a move the topic still goes out, with a rankChange of null, but nothing is put in the
  // store. A move with the direction 'none' is stored, yet also told as null.
  function tellLoaded(move: RankMove | undefined): void {
    const { direction, oldRank } = move ?? { direction: 'none' as const, oldRank: null };
    if (move) ranking.showMove({ ...move, oldRank, direction });
    const details = store.boardDetails$.peek();
    if (!details) return;
    messageBus.emit(completedLoaded, {
      boardId,
      details,
      myRank: store.myRank$.peek(),
      rankChange: direction === 'none' ? null : direction,
    });
  }

  function load(): void {
    // Only the error is cleared. Earlier details and scores stay in the store until new ones
    // replace them.
    store.setError(null);
    store.setLoading(true);
    // Kept from before the request, so that an answer for one player isn't told as the result of
    // the next.
    const player = page.playerId();
    // Fails as soon as one of the two requests does, so a ranking isn't shown without its board,
    // nor a board without its ranking.
    const ask = () => Promise.all([service.getBoardDetails(boardId, true), service.getScores(boardId, 1, FIRST_RANKS)]);
    void result.run(ask, {
      done([details, snapshot]) {
        store.setBoardDetails(details);
        messageBus.emit(boardDisplayed, { boardName: details.name });
        store.setTopLeaders(snapshot.topScores);
        ranking.apply(snapshot);
        store.setLoading(false);
        // For a guest it ends here: no look-up, and no completedLoaded.
        if (player)
          void ranking.findMove(player).then((move) => {
            // The player may have changed once more during the look-up.
            if (player === page.playerId()) tellLoaded(move);
          });
      },
      failed(error) {
        store.setError(error);
        store.setLoading(false);
      },
    });
  }

  return createMachine({
    types: {} as { events: Event },
    id: 'leaderboardsCompleted',
    invoke: {
      src: listen<Event>((send) => {
        const turn = newestOnly.enter();
        // Gives back a listener. It asks for the newest page when the message comes, not when it
        // subscribes, as another page may be opened in between.
        const signal = (type: 'JUMP_TO_TOP' | 'JUMP_TO_PLAYER' | 'SCROLL_TO_INDEX_COMPLETE' | 'RELOAD') => () => {
          if (turn.isNewest()) send({ type });
        };
        store.setLoading(true);
        return [
          followSession(send),
          messageBus.on(listHistoryLoaded, ({ historyBoards }) =>
            send({ type: 'HISTORY_LOADED', boardIds: historyBoards.map(({ id }) => String(id)) }),
          ),
          messageBus.on(completedAnimationComplete, (board) => {
            // This topic names its board, so the id decides here and not which page is newest.
            if (board.boardId === boardId) send({ type: 'ANIMATION_COMPLETE' });
          }),
          onRangeAtRest(completedVisibleRangeChanged, (range) => {
            if (turn.isNewest()) send({ type: 'VISIBLE_RANGE_CHANGED', ...range });
          }),
          messageBus.on(completedJumpToTop, signal('JUMP_TO_TOP')),
          messageBus.on(completedJumpToPlayer, signal('JUMP_TO_PLAYER')),
          messageBus.on(completedScrollToIndexComplete, signal('SCROLL_TO_INDEX_COMPLETE')),
          messageBus.on(boardReloadRequested, signal('RELOAD')),
          onBoardShown(boardId, () => send({ type: 'SHOWN' })),
          turn.leave,
          result.cancel,
          ranking.stop,
        ];
      }),
    },
    on: {
      ...page.listEvents,
      SESSION_LOGGED_IN: { actions: ({ event }) => page.logIn(event) },
      SESSION_LOGGED_OUT: { actions: page.logOut },
      SHOWN: { actions: page.sendGuestAway },
      RELOAD: { actions: load },
      // The results were out before this page knew: it showed an error, or a board that still ran.
      HISTORY_LOADED: {
        // Needs a player, an error on screen and this board in the list. The listener has turned
        // the ids into text, 12 into '12', because boardId is text and includes compares strictly.
        actions: ({ event }) => {
          if (page.playerId() && store.error$.peek() && event.boardIds.includes(boardId)) load();
        },
      },
    },
  });
}
