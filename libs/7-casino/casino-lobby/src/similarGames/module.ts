/*
 * Wires the similar games feature together when its module starts: store, service, machine and the
 * component for the page.
 */
import type { ModuleFactory } from '@varantis/casino-bridge/runner';

import { GameInfoComponentMap } from '../gameInfo/componentMap';
import type { GameInfoConfig } from '../gameInfo/config';
import { HttpSimilarGamesService } from './HttpSimilarGamesService';
import { createSimilarGamesMachine } from './machine';
import { createSimilarGamesSectionWithAuth } from './SimilarGamesSection';
import { createSimilarGamesStore } from './similarGamesStore';

/** Puts the row of similar games into the page of a game, where the casino wants one. */
export const createSimilarGamesModuleFactory =
  (): ModuleFactory<GameInfoConfig> =>
  async ({ featureConfiguration, addStateMachine }) => {
    const { enableSimilarGames, apiBaseUrl, apiContext, brandHeader } = featureConfiguration;
    // Leaves before anything is made, so no listener runs and the component map stays untouched.
    if (!enableSimilarGames) return;
    // The machine writes to this store and the section reads from it, so both must get the same
    // one.
    const store = createSimilarGamesStore();
    const similarGamesService = new HttpSimilarGamesService(apiBaseUrl, apiContext, brandHeader);
    addStateMachine(createSimilarGamesMachine({ store, similarGamesService }));
    GameInfoComponentMap.SimilarGamesSection = createSimilarGamesSectionWithAuth(store);
  };
