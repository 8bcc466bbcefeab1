/*
 * Runs the entry tile: it keeps entryTile$ in step with the mission, follows a claim to its end,
 * and decides when a tap opens the game. followGame handles mission and claim directly on the bus
 * and the store, while the machine handles session, login, route and tier. Both live in the same
 * invoked listener and end together. A tap by a player who is not logged in is remembered in the
 * context until the login is over.
 */
import { createHeadlessFeature, listen } from '@varantis/casino-bridge/runner';
import {
  sessionLoginDismissedTopic,
  sessionLoginRequiredTopic,
  sessionStateTopic,
} from '@varantis/casino-bridge/topics';
import { messageBus, rewardsTierStateTopic, routeStateTopic } from '@varantis/core-data-stream';
import { observe } from '@varantis/state';
import { assign, createMachine } from 'xstate';

import { DominaraBuilderConfigSchema, placeOf } from '../data/dataFeature';
import { emitVrdbNavigation } from '../data/emitVrdbNavigation';
import { dominaraBuilder$ } from '../data/store';
import {
  awardClaimedTopic,
  awardClaimFailedTopic,
  dataRefreshRequestedTopic,
  entryTileClaimRequestedTopic,
  entryTileOpenFeatureTopic,
  entryTileTapRequestedTopic,
} from '../data/topics';
import { clearClaim, entryTile$, writeStoreFromMission } from './entryTile';

/**
 * How long "Claimed!" stays before the tile shows the next stage.
 */
const JUST_CLAIMED_MS = 2000;
const CLAIM_ERROR_MS = 15_000;

interface Place {
  jurisdiction: string;
  isCasinoJurisdiction: boolean;
}

/** Follows the player's mission, and a claim from the tile until the vendor has answered. */
function followGame({ jurisdiction, isCasinoJurisdiction }: Place): (() => void)[] {
  // The award whose answer is awaited, and the last one that failed. They belong to this run and
  // are not in the store.
  let pendingClaim: string | undefined;
  let failedClaim: string | undefined;
  let confirmed: ReturnType<typeof setTimeout> | undefined;
  let refused: ReturnType<typeof setTimeout> | undefined;
  // Reads the mission at the moment of the call, so a late call from the timer below still writes
  // the newest one.
  const write = () => writeStoreFromMission(dominaraBuilder$.mission.peek(), jurisdiction, isCasinoJurisdiction);
  const finish = (awardId: string, subType: string, outcome: 'justClaimed' | 'claimError') => {
    // Answers for an award that was not claimed from the tile are ignored, and so is a second
    // answer for the same one, since the first clears pendingClaim.
    if (awardId !== pendingClaim) return false;
    pendingClaim = undefined;
    emitVrdbNavigation({ menuLocation: 'VRDB_Entry_Point', component: 'claiming_bonus', subType });
    // One assign for both flags, so the end of the claim and its outcome are set together.
    entryTile$.assign({ isClaiming: false, [outcome]: true });
    return true;
  };

  messageBus.emit(dataRefreshRequestedTopic, { ifEmpty: true });
  return [
    observe(() => {
      // The mission is read with get and the flags with peek: a new mission is what should run
      // this again, not a change of the flags.
      const mission = dominaraBuilder$.mission.get();
      // The stage that is being claimed stays in sight until the player has seen how it ended.
      const isBusy = entryTile$.isClaiming.peek() || entryTile$.justClaimed.peek();
      // A lost mission is written even during a claim; any other update is held back while the
      // tile is busy.
      if (!mission || !isBusy) write();
      // It went through after all: the reward that follows has not failed.
      if (entryTile$.currentStage.peek()?.awardId !== failedClaim) entryTile$.claimError.set(false);
    }),
    messageBus.on(entryTileClaimRequestedTopic, ({ awardId }) => {
      pendingClaim = awardId;
      clearTimeout(refused);
      entryTile$.assign({ claimError: false, isClaiming: true });
    }),
    messageBus.on(awardClaimedTopic, ({ awardId }) => {
      if (!finish(awardId, 'to_bonus_success', 'justClaimed')) return;
      clearTimeout(confirmed);
      // Catches up with missions held back in the meantime. The flag is cleared first, so that the
      // tile no longer counts as busy.
      confirmed = setTimeout(() => {
        entryTile$.justClaimed.set(false);
        write();
      }, JUST_CLAIMED_MS);
    }),
    messageBus.on(awardClaimFailedTopic, ({ awardId }) => {
      if (!finish(awardId, 'to_bonus_failure', 'claimError')) return;
      failedClaim = awardId;
      // The earlier timer is dropped, or it could cut a newer error short: each failure keeps its
      // own 15 seconds.
      clearTimeout(refused);
      refused = setTimeout(() => entryTile$.claimError.set(false), CLAIM_ERROR_MS);
    }),
    () => {
      // Without this a timer could still write to the store after the end, and a half-finished
      // claim would show when the tile is next mounted.
      clearTimeout(confirmed);
      clearTimeout(refused);
      clearClaim();
    },
  ];
}

/**
 * Any session status other than "loggedIn" arrives as logged out, which also drops a waiting tap.
 */
type Event =
  | { type: 'SESSION_LOGGED_IN' | 'SESSION_LOGGED_OUT' | 'LOGIN_DISMISSED' | 'TAP' }
  | { type: 'TIER_CHANGED'; unavailable: boolean }
  | { type: 'ROUTE_CHANGED'; isLoginOpen: boolean };

interface Context {
  isAuthenticated: boolean;
  /** A tap that waits for its login. */
  pendingOpen: boolean;
  isLoginOpen: boolean;
  tierUnavailable: boolean;
}

/**
 * Matches whole path segments at the start: "/login" and "/login/code" count as the login,
 * "/loginhelp" and "/casino/login" do not.
 */
const LOGIN = /^\/(login|support|registration|verification)(\/|$)/;

/**
 * Hidden only for a logged-in player whose tier is unavailable. It has to come after the assign in
 * each list of actions, to see the new context.
 */
const syncHidden = ({ context }: { context: Context }) =>
  entryTile$.hidden.set(context.isAuthenticated && context.tierUnavailable);

function emitOpenFeature(): void {
  // Changes only what is logged: the same topic opens the game for new and returning players.
  const isNew = entryTile$.status.peek() === 'notOptin';
  emitVrdbNavigation({
    screenName: 'Casino Lobby - Rewards Center',
    menuLocation: 'for_you_VRDB',
    component: 'VRDB_entry_tile',
    subType: isNew ? 'to_tutorial_opt_in' : 'to_VRDB',
  });
  messageBus.emit(entryTileOpenFeatureTopic, {});
}

/**
 * A logged-out tap asks for a login and sets pendingOpen. If the route then becomes "/login", the
 * login itself opens nothing yet; only when the route has left it does the guard hold. pendingOpen
 * is cleared before the game opens, so one tap opens it once.
 */
export const createEntryTileMachine = (place: Place) =>
  createMachine({
    types: {} as { events: Event; context: Context },
    id: 'entryTile',
    context: { isAuthenticated: false, pendingOpen: false, isLoginOpen: false, tierUnavailable: false },
    invoke: {
      src: listen<Event>((send) => [
        ...followGame(place),
        messageBus.on(sessionStateTopic, ({ status }) =>
          send({ type: status === 'loggedIn' ? 'SESSION_LOGGED_IN' : 'SESSION_LOGGED_OUT' }),
        ),
        messageBus.on(sessionLoginDismissedTopic, () => send({ type: 'LOGIN_DISMISSED' })),
        messageBus.on(rewardsTierStateTopic, ({ status }) =>
          send({ type: 'TIER_CHANGED', unavailable: status === 'unavailable' }),
        ),
        messageBus.on(routeStateTopic, ({ pathname }) =>
          send({ type: 'ROUTE_CHANGED', isLoginOpen: LOGIN.test(pathname) }),
        ),
        messageBus.on(entryTileTapRequestedTopic, () => send({ type: 'TAP' })),
      ]),
    },
    // The login closes itself: a page opened before that would be closed in its place.
    always: {
      guard: ({ context }) => context.pendingOpen && context.isAuthenticated && !context.isLoginOpen,
      actions: [assign({ pendingOpen: false }), emitOpenFeature],
    },
    on: {
      SESSION_LOGGED_IN: { actions: [assign({ isAuthenticated: true }), syncHidden] },
      SESSION_LOGGED_OUT: { actions: [assign({ isAuthenticated: false, pendingOpen: false }), syncHidden] },
      // A login for something else, later, is not to open the game.
      LOGIN_DISMISSED: { actions: assign({ pendingOpen: false }) },
      ROUTE_CHANGED: { actions: assign(({ event }) => ({ isLoginOpen: event.isLoginOpen })) },
      TIER_CHANGED: { actions: [assign(({ event }) => ({ tierUnavailable: event.unavailable })), syncHidden] },
      TAP: [
        { guard: ({ context }) => context.isAuthenticated, actions: emitOpenFeature },
        { actions: [() => messageBus.emit(sessionLoginRequiredTopic, {}), assign({ pendingOpen: true })] },
      ],
    },
  });

export const runEntryTile = createHeadlessFeature({
  schema: DominaraBuilderConfigSchema,
  name: 'Dominara Builder — Entry Tile',
  modules: [
    async ({ featureConfiguration, addStateMachine }) =>
      addStateMachine(createEntryTileMachine(placeOf(featureConfiguration))),
  ],
});
