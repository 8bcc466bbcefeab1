import { reportError } from '@varantis/casino-bridge/runner';
import { gameForceCloseRequestedTopic, messageBus } from '@varantis/core-data-stream';
import type { z } from 'zod';

import type { GameLauncherFeatureConfig } from '../feature/config';
import { createGameLauncherFeature, createGameLauncherFeatureStandalone } from '../feature/features';
import { createGameLauncherGuard, type GameLauncherGuardConfigSchema } from '../guard/guardFeature';
import { DepositButton } from '../gameMenu/controls';
import { type LauncherEntry, openTargets } from './registry';

/** "inline" shows the game in a view over a page; otherwise it has a page of its own. */
export type LauncherLayout = 'inline' | 'page';

export interface GameLauncherConfig {
  launcher: GameLauncherFeatureConfig;
  guard: Omit<z.input<typeof GameLauncherGuardConfigSchema>, 'target'>;
}

/**
 * A guard and a launcher for one target. Both run from the start and only their view comes and goes:
 * the guard's word is said once, and a launcher that mounts upon it would come too late to hear it.
 */
export function createLauncher(
  target: string,
  { launcher, guard }: GameLauncherConfig,
  layout: LauncherLayout = 'page',
): LauncherEntry {
  const create = layout === 'inline' ? createGameLauncherFeature : createGameLauncherFeatureStandalone;
  const feature = create({ target, slots: { DepositView: DepositButton } })(launcher);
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
