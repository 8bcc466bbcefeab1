/*
 * Sets up a live board when its feature starts. It fills the shared component map with the parts
 * of the edition, chosen by isCasinoOnly, and then adds two machines that share one service, one
 * for the ranking and one for joining. The caller brings the store, the board id and the
 * navigation.
 */
import type { ModuleFactory } from '@varantis/casino-bridge/runner';
import { isCasinoOnly } from '@varantis/core-buildtime-config';

import type { LeaderboardsConfig } from '../api/config';
import { createLeaderboardsService } from '../api/LeaderboardsHttpV1V2Service';
import { LeaderboardNavigation } from '../board/LeaderboardNavigation';
import { createOptInMachine } from '../optIn/optInMachine';
import { createRankStorage } from '../ranking/lastRanks';
import { LeaderboardRow } from '../ranking/rows';
import { VirtualizedLeaderboard } from '../ranking/VirtualizedLeaderboard';
import { LeaderboardCTAButton, LeaderboardOptInButton } from './buttons';
import { createCompetitionMachine, type RankingMachineOptions } from './competitionMachine';
import { CompetitionComponentMap } from './componentMap';
import type { CompetitionStore } from './store';
import { Leader, TopLeaders } from './TopLeaders';
import { LeaderboardCompetition, LeaderboardCompetitionUnified, UNIFIED_RANK_OFFSET } from './views';

export type BoardModuleOptions<Store> = Pick<RankingMachineOptions<Store>, 'store' | 'boardId' | 'navigationService'>;

/** The module of a live board. */
export const createCompetitionModuleFactory =
  (options: BoardModuleOptions<CompetitionStore>): ModuleFactory<LeaderboardsConfig> =>
  async ({ featureConfiguration, addStateMachine }) => {
    // The map is filled in place, since the views hold on to this very object. `satisfies` turns a
    // forgotten part into a type error; Object.assign alone would quietly leave its placeholder.
    Object.assign(CompetitionComponentMap, {
      Root: isCasinoOnly ? LeaderboardCompetitionUnified : LeaderboardCompetition,
      TopLeaders,
      Leader,
      VirtualizedList: VirtualizedLeaderboard,
      LeaderboardRow,
      CTAButton: LeaderboardCTAButton,
      OptInButton: LeaderboardOptInButton,
      Navigation: LeaderboardNavigation,
    } satisfies typeof CompetitionComponentMap);
    const service = createLeaderboardsService(featureConfiguration);
    // Only the casino edition starts its list below the table of the best, and it goes without
    // rank animations.
    addStateMachine(
      createCompetitionMachine({
        ...options,
        service,
        storage: createRankStorage(),
        rankAnimationEnabled: !isCasinoOnly,
        rankOffset: isCasinoOnly ? UNIFIED_RANK_OFFSET : 1,
      }),
    );
    addStateMachine(createOptInMachine({ service }));
  };
