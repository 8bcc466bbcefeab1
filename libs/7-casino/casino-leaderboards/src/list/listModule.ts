/*
 * Builds the module factory that sets up leaderboard lists and carousels. It creates the service
 * from the feature's configuration, fills the shared component map with the parts for the current
 * build, and starts the list and opt-in machines. Both machines get the same service, while the
 * store and the navigation service go to the list machine alone. Components read the map and the
 * store as they render, so both have to be in place before a list or carousel is drawn.
 */
import type { ModuleFactory } from '@varantis/casino-bridge/runner';
import { LeaderboardBanner } from '@varantis/casino-ui/leaderboards';
import { ViewAllPillButton, ViewAllTextButton } from '@varantis/casino-ui/promoCarousel';
import { isCasinoOnly } from '@varantis/core-buildtime-config';

import type { LeaderboardsConfig } from '../api/config';
import { createLeaderboardsService } from '../api/LeaderboardsHttpV1V2Service';
import type { LeaderboardsNavigationService } from '../navigation';
import { createOptInMachine } from '../optIn/optInMachine';
import { ListComponentMap } from './componentMap';
import { LeaderboardCard } from './LeaderboardCard';
import { LeaderboardCardUnified } from './LeaderboardCardUnified';
import { LeaderboardList } from './LeaderboardList';
import { LeaderboardTierModal, LeaderboardTierModalUnified } from './LeaderboardTierModal';
import { createListMachine } from './listMachine';
import {
  HowToPlay,
  LeaderboardEmptyState,
  LeaderboardHistoryToggle,
  LeaderboardHistoryToggleUnified,
  ThreeColumnList,
} from './pieces';
import { initListStore } from './store';

/** The module of every list and carousel. */
export const createListModuleFactory =
  ({ navigationService }: { navigationService: LeaderboardsNavigationService }): ModuleFactory<LeaderboardsConfig> =>
  async ({ featureConfiguration, addStateMachine }) => {
    const service = createLeaderboardsService(featureConfiguration);
    // Fills the map in place, because the renderers and pieces hold this same object and look
    // their parts up as they render. The build flag swaps four parts together, so a part added to
    // one branch needs its counterpart in the other.
    Object.assign(ListComponentMap, {
      Root: LeaderboardList,
      Banner: LeaderboardBanner,
      EmptyState: LeaderboardEmptyState,
      HowToPlay,
      ColumnList: ThreeColumnList,
      ...(isCasinoOnly
        ? {
            Card: LeaderboardCardUnified,
            HistoryToggle: LeaderboardHistoryToggleUnified,
            TierModal: LeaderboardTierModalUnified,
            ViewAllButton: ViewAllTextButton,
          }
        : {
            Card: LeaderboardCard,
            HistoryToggle: LeaderboardHistoryToggle,
            TierModal: LeaderboardTierModal,
            ViewAllButton: ViewAllPillButton,
          }),
    } satisfies typeof ListComponentMap);
    // A second run of the factory gets the store that the first one created, so it adds machines
    // but no second set of boards.
    const store = initListStore();
    addStateMachine(createListMachine({ service, store, navigationService }));
    addStateMachine(createOptInMachine({ service }));
  };
