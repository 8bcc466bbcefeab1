import type { ModuleFactory } from '@varantis/casino-bridge/runner';

import type { LeaderboardsConfig } from '../api/config';
import { createLeaderboardsService } from '../api/LeaderboardsHttpV1V2Service';
import { createOptInMachine } from './optInMachine';

/** For a feature of another library that shows boards: it hosts the machine, whatever its own configuration is. */
export const createLeaderboardsOptInModuleFactory =
  ({ config }: { config: LeaderboardsConfig }): ModuleFactory<unknown> =>
  async ({ addStateMachine }) =>
    addStateMachine(createOptInMachine({ service: createLeaderboardsService(config) }));
