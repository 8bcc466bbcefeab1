/*
 * Runs the list of boards: it loads the boards for whoever is playing, writes them to the list
 * store, and turns presses into navigation, reports and dialogs. Messages from the bus become
 * machine events, whose actions change the store or call the navigation service. The machine has
 * no states of its own; what it remembers is the player's id in a closure and the contents of the
 * store. Several machines may share that store, so the messages that must take effect once pass a
 * check for the newest machine.
 */
import { createNewestOnly, listen } from '@varantis/casino-bridge/runner';
import { analyticsEventTopic, sessionStateTopic } from '@varantis/casino-bridge/topics';
import {
  forYouRefreshRequestedTopic,
  gameClosedTopic,
  messageBus,
  rewardsTierStateTopic,
  type TopicPayload,
} from '@varantis/core-data-stream';
import { platformNow } from '@varantis/platform';
import { createMachine } from 'xstate';

import type { LeaderboardsHttpV1V2Service } from '../api/LeaderboardsHttpV1V2Service';
import { type BoardInfo, BoardStatus } from '../api/records';
import type { LeaderboardsNavigationService } from '../navigation';
import { isJoining } from '../optIn/joins';
import { followSession, type SessionEvent } from '../shared/followSession';
import { createNewestLoad } from '../shared/newestLoad';
import { followOptIns, type OptInEvent } from '../shared/optInStatus';
import {
  listBoardSelected,
  listCtaClicked,
  listHistoryLoaded,
  listHistoryToggled,
  listHowToPlayClicked,
  listLoaded,
  listTierModalClosed,
  listTierModalOpened,
  listViewAllClicked,
  optInClicked,
} from '../topics';
import { handleCtaNavigation, reportOptInPress, sortBoards } from './boards';
import type { ListStore, TierModal } from './store';

type Event =
  | SessionEvent
  | OptInEvent
  | { type: 'SHOW_HISTORY' | 'SHOW_CURRENT' | 'TIER_MODAL_CLOSED' | 'VIEW_ALL_CLICKED' | 'HOW_TO_PLAY_CLICKED' }
  | { type: 'REFRESH_REQUESTED' | 'SESSION_SILENT' }
  | ({ type: 'TIER_MODAL_OPENED' } & TierModal)
  | ({ type: 'BOARD_SELECTED' } & TopicPayload<typeof listBoardSelected>)
  | ({ type: 'CTA_CLICKED' } & TopicPayload<typeof listCtaClicked>);

/** A session that can't be read says nothing more, and the boards are there for guests too. */
const SESSION_WAIT_MS = 3000;

const SCREEN = {
  event: 'navigation',
  varantis_screen_name: 'Casino Lobby - Rewards Center',
  menu_location: 'Rewards Center Leaderboards Collection',
};
/**
 * Details come last in the spread, so they can replace a field of SCREEN.
 */
const reportNavigation = (details: Record<string, string>) =>
  messageBus.emit(analyticsEventTopic, { name: 'navigation', event: { ...SCREEN, ...details } });

/** A carousel and a list may run at once. All follow what happens; the newest alone acts on presses. */
const newestOnly = createNewestOnly();

interface ListMachineOptions {
  service: LeaderboardsHttpV1V2Service;
  store: ListStore;
  navigationService: LeaderboardsNavigationService;
}

/** Keeps the list of boards up to date, and does what its cards ask for. */
export function createListMachine({ service, store, navigationService }: ListMachineOptions) {
  // One loader for each kind of request, so that a new request for boards replaces an older one
  // for boards and leaves history and help alone.
  const current = createNewestLoad();
  const history = createNewestLoad();
  const help = createNewestLoad();
  /** Undefined until the session is known. */
  let playerId: string | null | undefined;

  function load(): void {
    // What is on screen stays there until there is something newer.
    if (store.boards$.peek().length === 0) store.setLoading(true);
    // The flag tells the service whether there is a player: a guest's null gives false.
    void current.run(() => service.getCurrentBoards(Boolean(playerId)), {
      // The boards are stored before loading ends. The other way round, an empty store would for a
      // moment read as "No leaderboards available".
      done(boards) {
        store.setBoards(sortBoards(boards));
        store.setLoading(false);
        reportNavigation({ menu_button: 'view leaderboards', component: 'Leaderboard List' });
        const having = (status: BoardStatus): BoardInfo[] => boards.filter((board) => board.status === status);
        messageBus.emit(listLoaded, {
          activeBoards: having(BoardStatus.ACTIVATED),
          openBoards: having(BoardStatus.OPEN),
          endedBoards: having(BoardStatus.COMPLETED),
          timestamp: platformNow(),
        });
      },
      failed: store.setError,
    });
    // Guests have no history to ask for. For a player it is loaded anew with each refresh, beside
    // the current boards, and its failure is kept apart from theirs.
    if (playerId) {
      void history.run(service.getCompletedBoards, {
        done(historyBoards) {
          store.setHistoryBoards(historyBoards);
          messageBus.emit(listHistoryLoaded, { historyBoards, timestamp: platformNow() });
        },
        failed: store.failHistory,
      });
    }
    // Asked for again with each load until there is a slug. A failure has no handler here, since
    // the boards can do without it.
    if (store.howToPlaySlug$.peek() === null) {
      void help.run(() => service.getHowToPlaySlug(), { done: store.setHowToPlaySlug });
    }
  }

  // The id has three stages: undefined before the session is known, null for a guest, and a string
  // for a player. From undefined to null loads the guest's boards, from null to "1" clears the
  // store and loads again, and from "1" to "1" does nothing more than set the flag.
  function loadFor(nextPlayerId: string | null): void {
    store.setAuthenticated(nextPlayerId !== null);
    // A session is told anew with every token.
    if (nextPlayerId === playerId) return;
    // The first session clears nothing, so boards that another list has already put into the store
    // stay on screen during the load.
    if (playerId !== undefined) store.reset();
    // Must be set before load, which reads it to choose the request.
    playerId = nextPlayerId;
    load();
  }

  // Messages carry the id as a string and boards as a number, hence the conversion. A board that
  // isn't in the store gives an empty name.
  const nameOf = (boardId: string) => store.boards$.peek().find(({ id }) => String(id) === boardId)?.name ?? '';

  return createMachine({
    types: {} as { events: Event },
    id: 'leaderboardsList',
    invoke: {
      src: listen<Event>((send) => {
        // Entering makes this machine the newest one; turn.leave below gives the place up.
        // Messages outside whenNewest reach all running machines, which is harmless where they
        // write the same value to the same store.
        const turn = newestOnly.enter();
        /** For presses, which one machine answers for all. */
        const whenNewest =
          <T>(act: (payload: T) => void) =>
          (payload: T) => {
            if (turn.isNewest()) act(payload);
          };
        // Set before the session is known, so that the wait for it shows placeholders and not an
        // empty list.
        if (store.boards$.peek().length === 0) store.setLoading(true);
        // A page begins without a dialog of an earlier one.
        store.setTierModal(null);
        // Joined while no list was there to hear of it.
        for (const boardId of Object.keys(store.optInStatus$.peek())) {
          // A status left in the store is cleared unless its join is still under way. Otherwise a
          // "pending" whose end was missed would keep the button busy.
          if (!isJoining(boardId)) store.setOptInStatus(boardId, null);
        }
        // If the bus already holds a session state, there is nothing to wait for. Otherwise the
        // guest's boards are loaded after 3000 ms of silence, and a player who logs in later
        // replaces them.
        const timer = messageBus.last(sessionStateTopic)
          ? undefined
          : setTimeout(() => send({ type: 'SESSION_SILENT' }), SESSION_WAIT_MS);
        // Collects what undoes each subscription, and last the clean-up of timer and loads.
        return [
          followSession(send),
          messageBus.on(rewardsTierStateTopic, (state) =>
            store.setOwnTier(state.status === 'ready' ? state.tierName : null),
          ),
          messageBus.on(listHistoryToggled, ({ showHistory }) =>
            send({ type: showHistory ? 'SHOW_HISTORY' : 'SHOW_CURRENT' }),
          ),
          messageBus.on(listTierModalOpened, (modal) => send({ type: 'TIER_MODAL_OPENED', ...modal })),
          messageBus.on(listTierModalClosed, () => send({ type: 'TIER_MODAL_CLOSED' })),
          messageBus.on(
            listBoardSelected,
            whenNewest((board) => send({ type: 'BOARD_SELECTED', ...board })),
          ),
          ...followOptIns(send),
          messageBus.on(
            listViewAllClicked,
            whenNewest(() => send({ type: 'VIEW_ALL_CLICKED' })),
          ),
          messageBus.on(
            listCtaClicked,
            whenNewest((press) => send({ type: 'CTA_CLICKED', ...press })),
          ),
          messageBus.on(
            listHowToPlayClicked,
            whenNewest(() => send({ type: 'HOW_TO_PLAY_CLICKED' })),
          ),
          // Whoever comes back from a game may have another rank.
          ...[forYouRefreshRequestedTopic, gameClosedTopic].map((topic) =>
            messageBus.on(
              topic,
              whenNewest(() => send({ type: 'REFRESH_REQUESTED' })),
            ),
          ),
          messageBus.on(
            optInClicked,
            whenNewest(({ boardId }) => reportOptInPress(nameOf(boardId))),
          ),
          turn.leave,
          () => {
            // The timer may be undefined, which clearTimeout accepts.
            clearTimeout(timer);
            for (const { cancel } of [current, history, help]) cancel();
            // The store outlives this machine, so a load that is cut off here must not leave it
            // marked as loading.
            store.setLoading(false);
          },
        ];
      }),
    },
    on: {
      SESSION_LOGGED_IN: { actions: ({ event }) => loadFor(event.playerId) },
      SESSION_LOGGED_OUT: { actions: () => loadFor(null) },
      SESSION_SILENT: { actions: () => playerId === undefined && loadFor(null) },
      REFRESH_REQUESTED: { actions: load },
      SHOW_HISTORY: { actions: () => store.setShowHistory(true) },
      SHOW_CURRENT: { actions: () => store.setShowHistory(false) },
      TIER_MODAL_OPENED: {
        // The fields are picked one by one to keep the event's type out of the store.
        actions: ({ event: { targetTier, currentCredits, creditsNeeded } }) =>
          store.setTierModal({ targetTier, currentCredits, creditsNeeded }),
      },
      TIER_MODAL_CLOSED: { actions: () => store.setTierModal(null) },
      OPT_IN_PENDING: { actions: ({ event }) => store.setOptInStatus(event.boardId, 'pending') },
      OPT_IN_SUCCESS: {
        // The status is set before the board is activated. In the reverse order LeaderboardCard
        // would see a joined board without "completed" and jump to the play button before the
        // opt-in button could show its success. The stats may be missing or partial: a rank of 3
        // alone leaves a prize of $5 as it was.
        actions: ({ event: { boardId, stats } }) => {
          store.setOptInStatus(boardId, 'completed');
          store.activateBoard(boardId);
          if (stats) store.updatePlayerStats(boardId, stats);
        },
      },
      OPT_IN_FAILED: { actions: ({ event }) => store.setOptInStatus(event.boardId, 'alert') },
      OPT_IN_DISMISSED: { actions: ({ event }) => store.setOptInStatus(event.boardId, null) },
      VIEW_ALL_CLICKED: { actions: () => navigationService.navigateToList() },
      HOW_TO_PLAY_CLICKED: {
        actions: () => {
          // Read at the press, as the slug may arrive long after the boards. Until it is there,
          // the press does nothing.
          const slug = store.howToPlaySlug$.peek();
          if (slug) navigationService.navigateToHowToPlay(slug);
        },
      },
      BOARD_SELECTED: {
        actions: ({ event }) => {
          reportNavigation({
            selected_quicklink: 'Leaderboards',
            component: 'Leaderboard Card',
            sub_type: 'to_leaderboard',
            quick_name: 'casino_lobby_rewards_center.leaderboards.leaderboard_card.clicked',
          });
          // The card has already chosen the destination from the board's status, so it is passed
          // on as it is.
          navigationService.navigateToBoard(event.boardId, event.destination);
        },
      },
      CTA_CLICKED: {
        // Which of game, collection or casino opens is decided in handleCtaNavigation. The name is
        // lowercased for the report, so "Crest Race" is sent as "crest race".
        actions: ({ event }) =>
          handleCtaNavigation({
            event,
            navigationService,
            location: event.boardName.toLowerCase(),
            component: 'Leaderboard Card',
          }),
      },
    },
  });
}
