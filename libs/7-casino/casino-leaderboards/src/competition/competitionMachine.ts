/*
 * Keeps one live board current while its machine runs. Listeners on the message bus, the session,
 * the opt-ins and a timer turn what happens into machine events, and the handlers under `on` write
 * to the store that the views read. Details and scores are loaded apart, each behind its own
 * newest-load guard, and the board counts as complete once both are there. Both loads share the
 * store and the flag hasScores, so a failure shows only while one half is still missing.
 */
import { createNewestOnly, listen } from '@varantis/casino-bridge/runner';
import { messageBus, type TopicPayload } from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';
import type { KeyValueStorage } from '@varantis/storage';
import { createMachine } from 'xstate';

import { isUnknownBoard, type LeaderboardsHttpV1V2Service } from '../api/LeaderboardsHttpV1V2Service';
import { BoardStatus, type ScoresSnapshot } from '../api/records';
import { handleCtaNavigation, reportOptInPress } from '../list/boards';
import type { LeaderboardsNavigationService } from '../navigation';
import { FIRST_RANKS, keepRanking } from '../ranking/keepRanking';
import { isBoardOnShow, onBoardShown, onRangeAtRest } from '../ranking/listen';
import { createRankingPage } from '../ranking/rankingPage';
import type { VisibleRange } from '../ranking/store';
import { createEndWatch } from '../shared/boardEnd';
import { followSession, type SessionEvent } from '../shared/followSession';
import { createNewestLoad } from '../shared/newestLoad';
import { followOptIns, type OptInEvent } from '../shared/optInStatus';
import {
  boardDisplayed,
  boardReloadRequested,
  competitionAnimationComplete,
  competitionCtaClicked,
  competitionDetailsLoaded,
  competitionJumpToPlayer,
  competitionJumpToTop,
  competitionRankChanged,
  competitionScoresUpdated,
  competitionScrollEnd,
  competitionScrollStart,
  competitionScrollToIndexComplete,
  competitionVisibleRangeChanged,
  optInClicked,
} from '../topics';
import type { CompetitionStore } from './store';

/**
 * Topics that are taken without their payload. Each key doubles as the type of the event that is
 * sent, so a topic added here is subscribed to without more code, but it does nothing until a
 * handler names that type.
 */
const SIGNALS = {
  SCROLL_START: competitionScrollStart,
  SCROLL_END: competitionScrollEnd,
  JUMP_TO_TOP: competitionJumpToTop,
  JUMP_TO_PLAYER: competitionJumpToPlayer,
  SCROLL_TO_INDEX_COMPLETE: competitionScrollToIndexComplete,
  ANIMATION_COMPLETE: competitionAnimationComplete,
  RELOAD: boardReloadRequested,
};
type Signal = keyof typeof SIGNALS;

type Event =
  | SessionEvent
  | OptInEvent
  | { type: Signal | 'SHOWN' | 'REFRESH_DUE' }
  | ({ type: 'VISIBLE_RANGE_CHANGED' } & VisibleRange)
  | ({ type: 'CTA_CLICKED' } & TopicPayload<typeof competitionCtaClicked>);

/**
 * The tick only asks. Whether anything is loaded is up to refresh.
 */
const REFRESH_MS = 30_000;

/** A board that was left for another one may still be there below it. */
const newestOnly = createNewestOnly();

export interface RankingMachineOptions<Store> {
  service: LeaderboardsHttpV1V2Service;
  store: Store;
  storage: KeyValueStorage;
  navigationService: LeaderboardsNavigationService;
  boardId: string;
  rankAnimationEnabled: boolean;
  /** The rank of the list's first row. */
  rankOffset?: number;
}

/** Keeps a board's live ranking up to date, and does what its page asks for. */
export function createCompetitionMachine(options: RankingMachineOptions<CompetitionStore>) {
  const { service, store, navigationService, boardId } = options;
  const details = createNewestLoad();
  const first = createNewestLoad();
  // loadDetails, afterScores and begin are handed over above their own text. That works because
  // function declarations are hoisted; as arrow constants they would throw here.
  const end = createEndWatch(loadDetails);
  const ranking = keepRanking({ ...options, onScores: afterScores });
  const page = createRankingPage({ store, navigationService, boardId, ranking, load: begin });
  // True once the first ranks have come in since the last begin. An empty ranking is a valid
  // answer too, so the scores in the store couldn't tell this.
  let hasScores = false;

  function loadDetails(): void {
    void details.run(() => service.getBoardDetails(boardId, true), {
      done(board) {
        store.setBoardDetails(board);
        forgetError();
        end.watch(board);
        messageBus.emit(competitionDetailsLoaded, { boardId, details: board });
        messageBus.emit(boardDisplayed, { boardName: board.name });
      },
      failed: fail,
    });
  }

  const isComplete = () => hasScores && store.boardDetails$.peek() !== null;

  // Details and scores may arrive in either order. If one half failed, the arrival of the other
  // leaves the error standing, and only the half that completes the board clears it.
  function forgetError(): void {
    if (isComplete()) store.setError(null);
  }

  function fail(error: Error): void {
    // What is on screen is better than nothing, and the next refresh may do.
    if (isComplete()) return;
    store.setError(error);
    store.setLoading(false);
  }

  // Runs after a first load and, as onScores, on behalf of the ranking. The scores are told at
  // once, the move only after it has been looked up, and for a guest not at all.
  function afterScores({ topScores, rangeScores }: ScoresSnapshot): void {
    messageBus.emit(competitionScoresUpdated, {
      boardId,
      scores: [...topScores, ...rangeScores],
      myRank: store.myRank$.peek(),
      timestamp: platformNow(),
    });
    const player = page.playerId();
    if (!player) return;
    void ranking.findMove(player).then((move) => {
      // The look-up takes time, and the player may have logged out or changed meanwhile, so the id
      // is compared again. A player without an old rank has no move to show.
      if (!move || move.direction === 'none' || move.oldRank === null || player !== page.playerId()) return;
      ranking.showMove(move);
      // oldRank is named again for the type checker: the check above ruled out null, which the
      // spread alone doesn't carry over.
      messageBus.emit(competitionRankChanged, { boardId, ...move, oldRank: move.oldRank });
    });
  }

  function begin(): void {
    // How the board stood for another player is nothing to go by.
    hasScores = false;
    // With the details gone and hasScores false, isComplete is false again. A failure of the new
    // load is then shown instead of being passed over.
    store.setBoardDetails(null);
    store.setScores({});
    store.setError(null);
    store.setLoading(true);
    load();
  }

  // Clears nothing, unlike begin, so refresh can call it while an error is on screen.
  function load(): void {
    loadDetails();
    void first.run(() => service.getScores(boardId, 1, FIRST_RANKS), {
      done(snapshot) {
        store.setTopLeaders(snapshot.topScores);
        ranking.apply(snapshot);
        if (snapshot.currentScore) store.setScrollTarget('player');
        // Has to come before forgetError, which reads it through isComplete.
        hasScores = true;
        forgetError();
        store.setLoading(false);
        afterScores(snapshot);
      },
      failed: fail,
    });
  }

  function refresh(): void {
    // Details that never arrived count as running, so a first load that failed gets another try at
    // the next tick.
    const isRunning = store.boardDetails$.peek()?.status !== BoardStatus.COMPLETED;
    if (!page.playerId() || !isRunning || store.isLoading$.peek() || !isBoardOnShow(boardId)) return;
    const error = store.error$.peek();
    if (!error) ranking.refresh();
    // A board that couldn't be reached may be there by now. Its message stays until it is.
    else if (!isUnknownBoard(error)) load();
  }

  const nameInReports = () => store.boardDetails$.peek()?.name.toLowerCase() ?? '';

  return createMachine({
    types: {} as { events: Event },
    id: 'leaderboardsCompetition',
    invoke: {
      src: listen<Event>((send) => {
        // The signals are taken without a look at any board id, so only the newest page may act on
        // them. Otherwise a board lying below would scroll and navigate along. Session, opt-in,
        // shown and timer events don't pass this check.
        const turn = newestOnly.enter();
        const whenNewest =
          <T>(act: (payload: T) => void) =>
          (payload: T) => {
            if (turn.isNewest()) act(payload);
          };
        store.setLoading(true);
        const timer = setInterval(() => send({ type: 'REFRESH_DUE' }), REFRESH_MS);
        // Holds what ends with the board: the listeners, its turn, the timer and the loads under
        // way. Whatever gets started above needs its entry here.
        return [
          followSession(send),
          ...followOptIns((event) => event.boardId === boardId && send(event)),
          ...(Object.keys(SIGNALS) as Signal[]).map((type) =>
            messageBus.on(
              SIGNALS[type],
              whenNewest(() => send({ type })),
            ),
          ),
          onRangeAtRest(
            competitionVisibleRangeChanged,
            whenNewest((range) => send({ type: 'VISIBLE_RANGE_CHANGED', ...range })),
          ),
          messageBus.on(
            competitionCtaClicked,
            whenNewest((press) => send({ type: 'CTA_CLICKED', ...press })),
          ),
          messageBus.on(
            optInClicked,
            whenNewest(() => reportOptInPress(nameInReports())),
          ),
          onBoardShown(boardId, () => send({ type: 'SHOWN' })),
          turn.leave,
          () => clearInterval(timer),
          details.cancel,
          first.cancel,
          end.stop,
          ranking.stop,
        ];
      }),
    },
    on: {
      ...page.listEvents,
      SESSION_LOGGED_IN: { actions: ({ event }) => page.logIn(event) },
      SESSION_LOGGED_OUT: {
        actions: () => {
          store.setOptInStatus(null);
          page.logOut();
        },
      },
      // Whoever comes back from a game may have another rank.
      SHOWN: {
        actions: () => {
          page.sendGuestAway();
          refresh();
        },
      },
      REFRESH_DUE: { actions: refresh },
      RELOAD: { actions: begin },
      SCROLL_START: { actions: () => store.setScrolling(true) },
      SCROLL_END: { actions: () => store.setScrolling(false) },
      OPT_IN_PENDING: { actions: () => store.setOptInStatus('pending') },
      OPT_IN_SUCCESS: {
        // The status of the opt-in has to be set first. With the board already activated and the
        // opt-in still pending, the views would offer play before the button has shown its
        // success.
        actions: () => {
          store.setOptInStatus('completed');
          const board = store.boardDetails$.peek();
          if (board) store.setBoardDetails({ ...board, status: BoardStatus.ACTIVATED });
        },
      },
      OPT_IN_FAILED: { actions: () => store.setOptInStatus('alert') },
      OPT_IN_DISMISSED: { actions: () => store.setOptInStatus(null) },
      CTA_CLICKED: {
        actions: ({ event }) =>
          handleCtaNavigation({
            event,
            navigationService,
            location: nameInReports(),
            component: 'leaderboard active',
          }),
      },
    },
  });
}
