/*
 * Builds and starts a complete launcher for one target: guard, launch, session and page handling
 * run as state machines, and a renderer shows their state. The machines share the stores and page
 * posts created in `createLauncher`, so two targets have none of these in common. Messages on the
 * bus connect them to the rest of the app. The caller gets the view, the stores and `dispose`,
 * which ends the game first and the machines after it.
 */
import { createStandaloneRun, listen, type ModuleFactory, reportError } from '@varantis/casino-bridge/runner';
import { walletDepositOpenTopic } from '@varantis/casino-bridge/topics';
import { stripParenthesizedText } from '@varantis/casino-ui/format';
import {
  depositRequestedTopic,
  gameCloseRequestedTopic,
  gameForceCloseRequestedTopic,
  messageBus,
} from '@varantis/core-data-stream';
import { createMachine } from 'xstate';
import { z } from 'zod';

import { HttpGameInfoService } from '../guard/gameInfo';
import { createGuardMachine } from '../guard/guardMachine';
import { createGameLauncherGuardStore } from '../guard/guardStore';
import { createGameLauncherStore } from '../launcher/launcherStore';
import { createPagePosts } from '../launcher/pagePosts';
import { createRootMachine } from '../launcher/rootMachine';
import { HttpCustomGameAssetsService, HttpGameLauncherService } from '../launcher/services';
import { createProvidersMachine } from '../providers/providersMachine';
import { HttpBalanceService } from '../session/balanceService';
import { createSessionMachine } from '../session/sessionMachine';
import { GameLoader } from '../view/GameLoader';
import { GameView } from '../view/GameView';
import { type LauncherEntry, openTargets } from './registry';

/**
 * Fields with a default may be left out by the host. With `iframeTimeoutMs` missing, for example,
 * the root machine gets 60000, one minute.
 */
export const GameLauncherConfigSchema = z.object({
  /** Of the casino's content: the game's information and its launch. */
  contentBaseUrl: z.string(),
  context: z.enum(['android', 'web']),
  brandHeader: z.string(),
  pamBaseUrl: z.string(),
  bonusBaseUrl: z.string(),
  universe: z.string(),
  /** Without it no game has a loading picture of its own. */
  assetsBaseUrl: z.string().optional(),
  analyticsEnabled: z.boolean().default(true),
  iframeTimeoutMs: z.number().default(60_000),
  skipGeoCheck: z.boolean().default(false),
  rgLink: z.url().optional(),
  withLoadingText: z.boolean().default(true),
  hideHeader: z.boolean().default(false),
  preventFullscreen: z.boolean().default(true),
  timeBarBgColor: z.string().optional(),
  hasDeposit: z.boolean().default(false),
});

/**
 * The host's side, where fields with a default are optional.
 */
export type GameLauncherConfig = z.input<typeof GameLauncherConfigSchema>;
/**
 * The modules' side, where those defaults are filled in.
 */
type Config = z.output<typeof GameLauncherConfigSchema>;

/**
 * A guard and a launcher for one target. Both run from the start and only their view comes and goes:
 * the guard's word is said once, and a launcher that mounts upon it would come too late to hear it.
 */
export function createLauncher(target: string, configuration: GameLauncherConfig): LauncherEntry {
  const guard$ = createGameLauncherGuardStore();
  const store = createGameLauncherStore();
  const posts = createPagePosts();
  // A configuration that doesn't fit the schema throws here, out of `createLauncher` itself and
  // before any module starts. The `catch` on `run.start()` doesn't see it.
  const config = GameLauncherConfigSchema.parse(configuration);

  const GuardModule: ModuleFactory<Config> = async ({ addStateMachine }) => {
    const { contentBaseUrl, context, brandHeader, skipGeoCheck } = config;
    const gameInfoService = new HttpGameInfoService(contentBaseUrl, context, brandHeader);
    // The open targets are asked for at each call, so a launcher opened after this one started is
    // found too. If 'a' calls it while 'a' and 'b' are open, only 'b' is told to close.
    const closeOtherGames = () => {
      for (const other of openTargets()) {
        if (other !== target) messageBus.emit(gameCloseRequestedTopic, { target: other });
      }
    };
    addStateMachine(createGuardMachine({ guard$, gameInfoService, skipGeoCheck, target, closeOtherGames }));
  };

  const RootModule: ModuleFactory<Config> = async ({ addStateMachine }) => {
    const { contentBaseUrl, context, brandHeader, assetsBaseUrl, iframeTimeoutMs } = config;
    const launcherService = new HttpGameLauncherService(contentBaseUrl, context, brandHeader);
    // Missing or empty, the address leaves the root machine without an assets service.
    const assetsService = assetsBaseUrl ? new HttpCustomGameAssetsService(assetsBaseUrl, brandHeader) : undefined;
    addStateMachine(createRootMachine({ store, launcherService, assetsService, iframeTimeoutMs, target }));
  };

  const SessionModule: ModuleFactory<Config> = async ({ addStateMachine }) => {
    const { analyticsEnabled, pamBaseUrl, bonusBaseUrl, universe } = config;
    // The balances are read for the session machine alone, so without analytics neither is
    // created.
    if (!analyticsEnabled) return;
    const balances = new HttpBalanceService(pamBaseUrl, bonusBaseUrl, universe);
    addStateMachine(createSessionMachine({ balances, target }));
  };

  const PageModule: ModuleFactory<Config> = async ({ addStateMachine }) => {
    // This machine has no states. It exists to hold the two subscriptions, since an actor invoked
    // at the root lives as long as its machine.
    addStateMachine(
      createMachine({
        id: 'gameLauncherPage',
        invoke: {
          src: listen(() => [
            posts.listen(),
            messageBus.on(depositRequestedTopic, () => {
              // Both launchers hear every page, and one cashier is enough.
              if (store.uiState$.peek() !== 'idle') messageBus.emit(walletDepositOpenTopic, {});
            }),
          ]),
        },
      }),
    );
    addStateMachine(createProvidersMachine({ rgLink: config.rgLink, target }));
  };

  function Renderer() {
    // All three hooks come before the first return, because React needs the same hooks in the same
    // order at each render.
    const uiState = store.useUiState();
    const gameName = store.useGameName();
    const assets = store.useGameAssets();
    // Lets the host mount the view before any game is launched: it stays empty until the state
    // leaves 'idle'.
    if (uiState === 'idle') return null;
    if (uiState === 'loading') {
      return (
        <GameLoader
          title={stripParenthesizedText(gameName)}
          withLoadingText={config.withLoadingText}
          promoAssetUrl={assets?.gameLoad}
          hideClose={config.hideHeader}
        />
      );
    }
    // Every other state ends up here, 'error' included, so the game view has to show failures
    // itself.
    const { hideHeader, preventFullscreen, timeBarBgColor, hasDeposit } = config;
    return <GameView {...{ store, posts, hideHeader, preventFullscreen, timeBarBgColor, hasDeposit }} />;
  }

  const run = createStandaloneRun(
    {
      schema: GameLauncherConfigSchema,
      name: 'Game Launcher',
      // The root machine tells of a launch, so those that listen to it start before.
      modules: [SessionModule, PageModule, RootModule, GuardModule],
    },
    configuration,
  );
  // Not awaited: the launcher is returned while its modules may still be starting. A failed start
  // is reported and doesn't reach the caller.
  run.start().catch((error: unknown) => reportError(error, 'launcher.initialization_error'));
  function dispose(): void {
    // While every module still hears it: analytics are to know how the game ended.
    messageBus.emit(gameForceCloseRequestedTopic, { target });
    run.stop();
  }
  return { Renderer, store, guardStore$: guard$, isRunning: run.isRunning, dispose };
}
