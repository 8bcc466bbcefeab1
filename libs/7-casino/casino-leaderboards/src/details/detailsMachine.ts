/*
 * Runs one board's overview: it waits for the session, loads the board and writes the outcome to
 * the store that the page reads. One invoked listener turns the session, the opt-ins, the bus and
 * a timer into events. The machine has no separate states; what it remembers between events sits
 * in the closure and in the store. Session events lead to loadFor, which loads only for a changed
 * player, while RELOAD calls load directly.
 */
import { createNewestOnly, listen } from '@varantis/casino-bridge/runner';
import { analyticsEventTopic } from '@varantis/casino-bridge/topics';
import { messageBus, type TopicPayload } from '@varantis/core-data-stream';
import { createMachine } from 'xstate';

import type { LeaderboardsHttpV1V2Service } from '../api/LeaderboardsHttpV1V2Service';
import { type BoardDetails, BoardStatus } from '../api/records';
import { handleCtaNavigation } from '../list/boards';
import type { LeaderboardsNavigationService } from '../navigation';
import { createEndWatch } from '../shared/boardEnd';
import { followSession, type SessionEvent } from '../shared/followSession';
import { createDisplayName } from '../shared/names';
import { createNewestLoad } from '../shared/newestLoad';
import { followOptIns, type OptInEvent } from '../shared/optInStatus';
import {
  boardReloadRequested,
  boardDisplayed,
  detailsCtaClicked,
  detailsFireworksFinished,
  detailsLoaded,
  detailsViewed,
} from '../topics';
import type { DetailsStore } from './store';

type Event =
  | SessionEvent
  | OptInEvent
  | { type: 'FIREWORKS_FINISHED' | 'RELOAD' | 'SESSION_SILENT' }
  | ({ type: 'CTA_CLICKED' } & TopicPayload<typeof detailsCtaClicked>);

/** A session that can't be read says nothing more, and everybody may read what a board is about. */
const SESSION_WAIT_MS = 3000;

/** A page that was left for another one may still be there below it. */
const newestOnly = createNewestOnly();

interface DetailsMachineOptions {
  service: LeaderboardsHttpV1V2Service;
  store: DetailsStore;
  boardId: string;
  navigationService: LeaderboardsNavigationService;
}

/** Keeps one board's overview up to date, and does what its buttons ask for. */
export function createDetailsMachine({ service, store, boardId, navigationService }: DetailsMachineOptions) {
  const details = createNewestLoad();
  // load is a function declaration and so already exists here. The watch is given each board that
  // arrives and can ask for the next load.
  const end = createEndWatch(load);
  // Undefined means that the session hasn't answered yet, null that nobody is logged in.
  let playerId: string | null | undefined;
  let isReported = false;

  // The two board messages go out after each successful load, the analytics event once per
  // machine.
  function tellShown({ name }: BoardDetails): void {
    messageBus.emit(boardDisplayed, { boardName: name });
    messageBus.emit(detailsViewed, { boardId, boardName: name });
    // A renewal is no second visit.
    if (isReported) return;
    isReported = true;
    messageBus.emit(analyticsEventTopic, {
      name: 'navigation',
      event: {
        event: 'navigation',
        menu_location: name.toLowerCase(),
        menu_button: 'view details',
        component: 'leaderboard details',
      },
    });
  }

  // The loading flag goes up only when there is no board yet, so a renewal leaves the page
  // standing. A failed renewal keeps the earlier board and sets the error beside it.
  function load(): void {
    store.setError(null);
    if (!store.boardDetails$.peek()) store.setLoading(true);
    void details.run(() => service.getBoardDetails(boardId, Boolean(playerId)), {
      done(board) {
        store.setBoardDetails(board);
        store.setLoading(false);
        end.watch(board);
        messageBus.emit(detailsLoaded, { boardId, details: board });
        tellShown(board);
      },
      failed(error) {
        store.setError(error);
        store.setLoading(false);
      },
    });
  }

  // The first call with null passes the check, since playerId starts as undefined. A board loaded
  // for a player is dropped before load runs, so load sees an empty store and shows the wait; one
  // loaded without a login stays up meanwhile. playerId must be set before load, which reads it
  // for the request.
  function loadFor(nextPlayerId: string | null): void {
    if (nextPlayerId === playerId) return;
    // Whether somebody else was on the board is nothing to go by.
    if (playerId) store.setBoardDetails(null);
    playerId = nextPlayerId;
    store.setAuthenticated(nextPlayerId !== null);
    store.setOptInStatus(null);
    load();
  }

  return createMachine({
    types: {} as { events: Event },
    id: 'leaderboardsDetails',
    invoke: {
      src: listen<Event>((send) => {
        // Reloads and button presses count only for the newest page, while session and opt-in
        // events pass in any case. Loading is set at once because no request starts before the
        // session has answered or the timer has run out.
        const turn = newestOnly.enter();
        store.setLoading(true);
        // The timer isn't stopped when a session answers; the check for undefined in
        // SESSION_SILENT makes a late event do nothing.
        const timer = setTimeout(() => send({ type: 'SESSION_SILENT' }), SESSION_WAIT_MS);
        return [
          followSession(send),
          ...followOptIns((event) => event.boardId === boardId && send(event)),
          messageBus.on(detailsFireworksFinished, () => send({ type: 'FIREWORKS_FINISHED' })),
          messageBus.on(boardReloadRequested, () => {
            if (turn.isNewest()) send({ type: 'RELOAD' });
          }),
          messageBus.on(detailsCtaClicked, (press) => {
            if (turn.isNewest()) send({ type: 'CTA_CLICKED', ...press });
          }),
          turn.leave,
          () => clearTimeout(timer),
          details.cancel,
          end.stop,
        ];
      }),
    },
    on: {
      SESSION_LOGGED_IN: {
        // The name is set first, so it is renewed even when loadFor returns early for the same
        // player.
        actions: ({ event }) => {
          store.setDisplayName(createDisplayName(event.fullName));
          loadFor(event.playerId);
        },
      },
      SESSION_LOGGED_OUT: {
        actions: () => {
          store.setDisplayName(null);
          loadFor(null);
        },
      },
      SESSION_SILENT: { actions: () => playerId === undefined && loadFor(null) },
      RELOAD: { actions: load },
      OPT_IN_PENDING: { actions: () => store.setOptInStatus('pending') },
      OPT_IN_SUCCESS: {
        // The board is marked as activated from what is known here, without another request. The
        // status 'completed' stays beside it, and the view keeps the opt-in button up until that
        // is cleared. Without a loaded board only the status and the fireworks change.
        actions: () => {
          store.setOptInStatus('completed');
          store.setShowFireworks(true);
          const board = store.boardDetails$.peek();
          if (board) store.setBoardDetails({ ...board, status: BoardStatus.ACTIVATED });
        },
      },
      OPT_IN_FAILED: { actions: () => store.setOptInStatus('alert') },
      OPT_IN_DISMISSED: { actions: () => store.setOptInStatus(null) },
      FIREWORKS_FINISHED: { actions: () => store.setShowFireworks(false) },
      CTA_CLICKED: {
        actions: ({ event }) =>
          handleCtaNavigation({
            event,
            navigationService,
            location: event.boardName.toLowerCase(),
            component: 'leaderboard details',
          }),
      },
    },
  });
}
