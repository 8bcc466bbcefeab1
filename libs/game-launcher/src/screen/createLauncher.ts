import { reportError } from '@varantis/casino-bridge/runner';
import { gameForceCloseRequestedTopic, messageBus } from '@varantis/core-data-stream';
import type { z } from 'zod';

import type { GameLauncherFeatureConfig } from '../feature/config';
import { createGameLauncherFeatureStandalone } from '../feature/createGameLauncherFeatureStandalone';
import { createGameLauncherGuard, type GameLauncherGuardConfigSchema } from '../guard/guardFeature';
import { type LauncherEntry, openTargets } from './registry';

export interface GameLauncherConfig {
  launcher: GameLauncherFeatureConfig;
  guard: Omit<z.input<typeof GameLauncherGuardConfigSchema>, 'target'>;
}

/**
 * A guard and a launcher for one target. Both run from the start and only their view comes and goes:
 * the guard's word is said once, and a launcher that mounts upon it would come too late to hear it.
 */
export function createLauncher(target: string, { launcher, guard }: GameLauncherConfig): LauncherEntry {
  const feature = createGameLauncherFeatureStandalone({ target })(launcher);
  const gate = createGameLauncherGuard({ ...guard, target }, openTargets);
  let isDisposed = false;
  feature
    .start()
    // Only then is there somebody to hear the guard's word.
    .then(() => (isDisposed ? undefined : gate.start()))
    .catch((error: unknown) => reportError(error, 'launcher.initialization_error'));
  function dispose(): void {
    isDisposed = true;
    // While every module still hears it: analytics are to know how the game ended.
    messageBus.emit(gameForceCloseRequestedTopic, { target });
    gate.stop();
    feature.stop();
  }
  return {
    Renderer: feature.Renderer,
    store: feature.store,
    guardStore$: gate.guardStore$,
    isRunning: gate.isRunning,
    dispose,
  };
}
