/*
 * Loads the spins list for the logged-in player and answers the presses of its screen. The first
 * login that it hears of starts the request, whose outcome goes into the shared store. Each
 * machine takes a turn on that store when it starts, and only the newest one writes results or
 * follows a selection or retry. When it stops, its turn ends and the store goes back to rest.
 */
import { listen, type Turn } from '@varantis/casino-bridge/runner';
import { analyticsEventTopic, sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { opaqueObject } from '@varantis/state';
import { createMachine } from 'xstate';

import type { ShopNavigationService } from '../navigation/shopNavigation';
import type { ShopSpinsListItem } from '../schemas';
import { shopSpinsListBackPressed, shopSpinsListRetryPressed, shopSpinsListSpinSelected } from '../topics';
import { leaveAtLogout } from '../shared/leaveAtLogout';
import { createStoreOwner } from '../shared/ownStore';
import { spinsList$, spinsListAtRest } from './spinsStore';

/**
 * One owner for the whole module: machines can only tell which of them is newest if they take
 * their turns from the same place.
 */
const ownStore = createStoreOwner(() => spinsList$.set(spinsListAtRest()));

interface SpinsListOptions {
  getSpinsList: (playerId: string) => Promise<ShopSpinsListItem[]>;
  navigation: Pick<ShopNavigationService, 'isShown' | 'navigateBack' | 'navigateToForYou' | 'navigateToSelection'>;
}

const reportSelection = (id: string) =>
  messageBus.emit(analyticsEventTopic, {
    name: 'varantis_rewards_shop_interaction',
    event: {
      event: 'navigation',
      varantis_screen_name: 'varantis_rewards_shop',
      menu_location: 'bonus_spins_list',
      component: id,
      sub_type: 'to_bonus_spins_selector',
    },
  });

/** Reads the games once for the player who is there, and leads to the one that they choose. */
export function createSpinsListMachine({ getSpinsList, navigation }: SpinsListOptions) {
  // Set by the first login and never cleared, so later session messages do not load the list
  // again.
  let playerId: string | undefined;
  let turn: Turn | undefined;

  // Must not run before the player's id is set. It clears the error before it waits, so a second
  // retry press during the request finds no error and does nothing.
  async function load(): Promise<void> {
    spinsList$.assign({ isLoading: true, isError: false });
    const items = await getSpinsList(playerId!).catch(() => undefined);
    // A newer page may have opened during the wait, and a late answer must not overwrite its
    // state.
    if (!turn?.isNewest()) return;
    // A failed request arrives here as undefined. An empty list is still an answer and does not
    // count as an error.
    spinsList$.assign(
      items ? { items: items.map(opaqueObject), isLoading: false } : { isError: true, isLoading: false },
    );
  }

  return createMachine({
    id: 'shopSpinsList',
    invoke: {
      src: listen(() => {
        // Comes before the subscriptions, because their handlers ask this turn whether they may
        // act, and taking it resets the store.
        turn = ownStore();
        return [
          messageBus.on(sessionStateTopic, (session) => {
            if (session.status !== 'loggedIn' || playerId !== undefined) return;
            playerId = session.playerId;
            void load();
          }),
          ...leaveAtLogout(navigation),
          messageBus.on(shopSpinsListSpinSelected, ({ id }) => {
            // Machines of two mounted pages hear the same press. Without the turn check both would
            // report it and navigate.
            if (!turn?.isNewest() || spinsList$.isLoading.peek() || spinsList$.isError.peek()) return;
            reportSelection(id);
            navigation.navigateToSelection('BONUS_SPINS', id);
          }),
          messageBus.on(shopSpinsListRetryPressed, () => {
            if (turn?.isNewest() && spinsList$.isError.peek()) void load();
          }),
          messageBus.on(shopSpinsListBackPressed, navigation.navigateBack),
          turn.leave,
        ];
      }),
    },
  });
}
