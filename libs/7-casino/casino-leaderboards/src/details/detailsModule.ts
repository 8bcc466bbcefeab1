/*
 * Makes the module behind a board's overview. When it runs, it fills the component map with the
 * parts of the edition, creates the service from the feature's configuration and adds two state
 * machines, one for the page's data and one for opting in.
 */
import type { ModuleFactory } from '@varantis/casino-bridge/runner';
import { isCasinoOnly } from '@varantis/core-buildtime-config';

import type { LeaderboardsConfig } from '../api/config';
import { createLeaderboardsService } from '../api/LeaderboardsHttpV1V2Service';
import { LeaderboardNavigation } from '../board/LeaderboardNavigation';
import { LeaderboardNavigationUnified } from '../board/LeaderboardNavigationUnified';
import type { LeaderboardsNavigationService } from '../navigation';
import { createOptInMachine } from '../optIn/optInMachine';
import { DetailsCTAButton, DetailsCTAButtonUnified, DetailsOptInButton, DetailsOptInButtonUnified } from './buttons';
import { DetailsComponentMap } from './componentMap';
import { createDetailsMachine } from './detailsMachine';
import type { DetailsStore } from './store';
import { LeaderboardDetails, LeaderboardDetailsUnified, LeaderboardTitle } from './views';

interface DetailsModuleOptions {
  store: DetailsStore;
  boardId: string;
  navigationService: LeaderboardsNavigationService;
}

/** The module of a board's overview. */
export const createDetailsModuleFactory =
  (options: DetailsModuleOptions): ModuleFactory<LeaderboardsConfig> =>
  async ({ featureConfiguration, addStateMachine }) => {
    // The existing map is filled, not replaced, because the views imported that very object and
    // look up its parts when they render. With satisfies, the compiler demands each part in both
    // sets; one left out would keep its earlier value, at first the part that draws nothing.
    Object.assign(
      DetailsComponentMap,
      isCasinoOnly
        ? ({
            Root: LeaderboardDetailsUnified,
            Title: LeaderboardTitle,
            Navigation: LeaderboardNavigationUnified,
            OptInButton: DetailsOptInButtonUnified,
            CTAButton: DetailsCTAButtonUnified,
          } satisfies typeof DetailsComponentMap)
        : ({
            Root: LeaderboardDetails,
            Title: LeaderboardTitle,
            Navigation: LeaderboardNavigation,
            OptInButton: DetailsOptInButton,
            CTAButton: DetailsCTAButton,
          } satisfies typeof DetailsComponentMap),
    );
    // Both machines share this one service. The options already carry the store, the board's id
    // and the navigation, so only the service is added for the details machine.
    const service = createLeaderboardsService(featureConfiguration);
    addStateMachine(createDetailsMachine({ ...options, service }));
    addStateMachine(createOptInMachine({ service }));
  };
