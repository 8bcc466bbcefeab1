/*
 * Assembles the launch guard for one target from its configuration. The store is created first and
 * given both to the state machine, which writes to it, and to the caller, whose interface can then
 * show the notices.
 */
import { createStandaloneRun, type ModuleFactory } from '@varantis/casino-bridge/runner';
import { gameCloseRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { z } from 'zod';

import { createGameInfoService, GameInfoServiceConfigSchema } from './gameInfoService';
import { type ApprovedCallback, createGuardMachine } from './guardMachine';
import { createGameLauncherGuardStore, type GuardStore } from './guardStore';

/**
 * An empty configuration is valid: it gives the mock service, the `global` target and a location
 * check that is switched on.
 */
export const GameLauncherGuardConfigSchema = z.object({
  gameInfoService: GameInfoServiceConfigSchema.default({ version: 'mock' }),
  skipGeoCheck: z.boolean().default(false),
  target: z.string().default('global'),
  /** Its `fn` is called once a player's launch is approved, unless they had to log in for it. */
  onApprovedCallback: z.custom<ApprovedCallback>().optional(),
  loginRedirectTo: z.string().optional(),
});

const createGuardModuleFactory =
  (guard$: GuardStore, openTargets: () => string[]): ModuleFactory<z.output<typeof GameLauncherGuardConfigSchema>> =>
  async ({ featureConfiguration: { gameInfoService: service, ...rest }, addStateMachine }) => {
    const gameInfoService = createGameInfoService(service);
    const closeOtherGames = () => {
      // Asked anew on each call, so that it names the launchers open at that moment and not those
      // at start-up.
      for (const other of openTargets()) {
        // The guard's own target is skipped, or an approved launch would ask for its own closing.
        if (other !== rest.target) messageBus.emit(gameCloseRequestedTopic, { target: other });
      }
    };
    addStateMachine(createGuardMachine({ guard$, gameInfoService, closeOtherGames, ...rest }));
  };

/** Decides on each launch of one target. `openTargets` names the launchers that show a game. */
export function createGameLauncherGuard(
  configuration: z.input<typeof GameLauncherGuardConfigSchema>,
  openTargets: () => string[],
) {
  // Each call makes a store of its own, so guards for different targets don't share state.
  const guardStore$ = createGameLauncherGuardStore();
  const modules = [createGuardModuleFactory(guardStore$, openTargets)];
  const definition = { schema: GameLauncherGuardConfigSchema, name: 'Game Launcher Guard', modules };
  return { guardStore$, ...createStandaloneRun(definition, configuration) };
}
