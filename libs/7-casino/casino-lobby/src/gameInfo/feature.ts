import { createStandaloneRun, type ModuleFactory } from '@varantis/casino-bridge/runner';
import { HttpGameInfoService } from '@varantis/game-launcher/gameInfo';
import { observable } from '@varantis/state';
import type { z } from 'zod';

import { createSimilarGamesModuleFactory } from '../similarGames/module';
import { wearBrandLook } from './componentMap';
import { type GameInfoConfig, GameInfoConfigSchema } from './config';
import { CoreAnalyticsGameInfoService } from './CoreAnalyticsGameInfoService';
import { createGameInfoStore } from './gameInfoStore';
import { createGameInfoMachine } from './machine';
import { GameInfoSchema } from './schema';

/** The information of the casino's games in one region. Its host starts and stops it, and shows its views. */
export function createGameInfoFeature(configuration: z.input<typeof GameInfoConfigSchema>) {
  const store = createGameInfoStore();
  const GameInfoModule: ModuleFactory<GameInfoConfig> = async ({ featureConfiguration, addStateMachine }) => {
    const { apiBaseUrl, apiContext, brandHeader } = featureConfiguration;
    const gameInfoService = new HttpGameInfoService(apiBaseUrl, apiContext, brandHeader, GameInfoSchema);
    const analyticsService = new CoreAnalyticsGameInfoService();
    addStateMachine(createGameInfoMachine({ store, gameInfoService, analyticsService }));
  };
  wearBrandLook();
  const run = createStandaloneRun(
    {
      schema: GameInfoConfigSchema,
      name: 'Casino Game Info',
      modules: [createSimilarGamesModuleFactory(), GameInfoModule],
    },
    configuration,
  );
  return { store, baseRoute: configuration.baseRoute, start: run.start, stop: run.stop };
}

type GameInfoFeature = ReturnType<typeof createGameInfoFeature>;

/** The one that runs beside the casino's pages, for the page that shows a game by itself. */
export const runningGameInfo$ = observable<GameInfoFeature | null>(null);
