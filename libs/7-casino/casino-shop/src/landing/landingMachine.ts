/*
 * Loads the shop page whenever the visitor changes, keeps the credit balance current and turns
 * tile messages into navigation. Everything happens in one invoked listener, so the machine needs
 * no states; results go to the shared landing store, which the components read. Since that store
 * and the message bus outlive a single machine, a load counter and an ownership turn keep outdated
 * work from taking effect.
 */
import { listen } from '@varantis/casino-bridge/runner';
import { sessionStateTopic } from '@varantis/casino-bridge/topics';
import { messageBus, shopLandingLoadFailedTopic, varantisRewardsStateTopic } from '@varantis/core-data-stream';
import { opaqueObject } from '@varantis/state';
import { createMachine } from 'xstate';

import type { ShopNavigationService } from '../navigation/shopNavigation';
import type { ShopLandingPage } from '../schemas';
import {
  shopLandingBonusCashSelected,
  shopLandingFeaturedBonusSelected,
  shopLandingIntroModalDismissed,
  shopLandingMoreVarantisSelected,
  shopLandingPicksSelected,
  shopLandingSpinsSelected,
} from '../topics';
import { createStoreOwner } from '../shared/ownStore';
import { landing$, landingAtRest } from './landingStore';

/**
 * The reset for the landing store, which several machines may use one after another.
 */
const ownStore = createStoreOwner(() => landing$.set(landingAtRest()));

/** Between two tries. */
const PAUSES_MS = [1000, 2000];

interface LandingOptions {
  getLandingPage: (playerId?: string) => Promise<ShopLandingPage>;
  navigation: ShopNavigationService;
}

/** Loads the shop for whoever is there, and leads from its tiles to its pages. */
export function createLandingMachine({ getLandingPage, navigation }: LandingOptions) {
  // Number of the newest load. A load that finds a higher number here has been overtaken and must
  // not touch the store.
  let latest = 0;

  async function load(playerId?: string): Promise<void> {
    latest += 1;
    const own = latest;
    landing$.assign({ isLoading: true, isError: false });
    // A failure hides the shop, so one lost answer is not the last word.
    for (const pauseMs of [...PAUSES_MS, undefined]) {
      const page = await getLandingPage(playerId).catch(() => undefined);
      // Has to be asked after each wait, as another player may have come meanwhile; the older
      // answer would overwrite theirs.
      if (own !== latest) return;
      if (page) {
        landing$.assign({ page: opaqueObject(page), isIntroVisible: page.firstVisit ?? false, isLoading: false });
        return;
      }
      if (pauseMs === undefined) break;
      await new Promise((resolve) => setTimeout(resolve, pauseMs));
      if (own !== latest) return;
    }
    landing$.assign({ isError: true, isLoading: false });
    messageBus.emit(shopLandingLoadFailedTopic, {});
  }

  return createMachine({
    id: 'shopLanding',
    invoke: {
      src: listen(() => {
        // Each running listener hears every message on the bus. Only the newest may navigate, or
        // one press could open a page twice.
        const turn = ownStore();
        const ifNewest =
          <Args extends unknown[]>(act: (...args: Args) => void) =>
          (...args: Args) =>
            turn.isNewest() ? act(...args) : undefined;
        // Undefined until the first session message, so that a logged-out visitor, whose id is '',
        // still differs from it and gets a first load.
        let shownTo: string | undefined;
        return [
          messageBus.on(sessionStateTopic, (session) => {
            const playerId = session.status === 'loggedIn' ? session.playerId : '';
            // A repeated message about the same player, such as one with a new token, does not
            // load the shop again.
            if (playerId === shownTo) return;
            shownTo = playerId;
            void load(playerId);
          }),
          messageBus.on(varantisRewardsStateTopic, (state) =>
            landing$.rewardCreditBalance.set(state.status === 'ready' ? state.rewardCreditBalance : null),
          ),
          messageBus.on(shopLandingBonusCashSelected, ifNewest(navigation.navigateToBonusCash)),
          messageBus.on(shopLandingSpinsSelected, ifNewest(navigation.navigateToSpinsList)),
          messageBus.on(
            shopLandingPicksSelected,
            ifNewest(() => {
              const id = landing$.page.peek()?.picksListingId;
              if (id) navigation.navigateToSelection('PICK_AND_WIN', id);
            }),
          ),
          messageBus.on(
            shopLandingFeaturedBonusSelected,
            ifNewest(({ type, id }) => navigation.navigateToSelection(type, id)),
          ),
          messageBus.on(shopLandingMoreVarantisSelected, ifNewest(navigation.navigateToMoreVarantis)),
          messageBus.on(shopLandingIntroModalDismissed, () => landing$.isIntroVisible.set(false)),
          () => {
            // Overtakes a load that is still under way, so it writes nothing after the listener
            // has stopped.
            latest += 1;
            turn.leave();
          },
        ];
      }),
    },
  });
}
