/*
 * Sets up the page of a finished board. It puts the parts of the edition into the component map of
 * the results, then adds a single machine with a service and a rank storage of its own. The caller
 * brings the store, the board id and the navigation.
 */
import type { ModuleFactory } from '@varantis/casino-bridge/runner';
import { isCasinoOnly } from '@varantis/core-buildtime-config';

import type { LeaderboardsConfig } from '../api/config';
import { createLeaderboardsService } from '../api/LeaderboardsHttpV1V2Service';
import type { BoardModuleOptions } from '../competition/competitionModule';
import { createRankStorage } from '../ranking/lastRanks';
import { RankChangeAnimation } from '../ranking/RankChangeAnimation';
import { LeaderboardRow } from '../ranking/rows';
import { VirtualizedLeaderboard } from '../ranking/VirtualizedLeaderboard';
import { createCompletedMachine } from './completedMachine';
import { CompletedComponentMap } from './componentMap';
import type { CompletedStore } from './store';
import { LeaderboardCompleted, LeaderboardCompletedUnified } from './views';

/** The module of a board's results. Nobody joins it any more. */
export const createCompletedModuleFactory =
  (options: BoardModuleOptions<CompletedStore>): ModuleFactory<LeaderboardsConfig> =>
  async ({ featureConfiguration, addStateMachine }) => {
    // Comes before the machine is added, so the parts are in place when it starts to fill the
    // store. A part left out here is a type error.
    Object.assign(CompletedComponentMap, {
      Root: isCasinoOnly ? LeaderboardCompletedUnified : LeaderboardCompleted,
      RankChangeAnimation,
      LeaderboardRow,
      VirtualizedList: VirtualizedLeaderboard,
    } satisfies typeof CompletedComponentMap);
    // No rankOffset is passed, in either edition, so the ranking falls back on its own default.
    addStateMachine(
      createCompletedMachine({
        ...options,
        service: createLeaderboardsService(featureConfiguration),
        storage: createRankStorage(),
        rankAnimationEnabled: !isCasinoOnly,
      }),
    );
  };
