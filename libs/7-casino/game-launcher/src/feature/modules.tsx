/*
 * Builds three of the launcher's modules, each an async function that reads the feature
 * configuration, makes the services its state machines need and hands the machines over through
 * `addStateMachine`. The root and providers factories take the launcher's store, and the latter
 * also the posts of the page; the session factory gets along with the configuration and `target`.
 * Nothing is made until a module is run, so calling a factory has no effect by itself.
 */
import { listen } from '@varantis/casino-bridge/runner';
import { walletDepositOpenTopic } from '@varantis/casino-bridge/topics';
import { depositRequestedTopic, messageBus } from '@varantis/core-data-stream';
import { createMachine } from 'xstate';

import type { GameLauncherStore } from '../launcher/launcherStore';
import type { PagePosts } from '../launcher/pagePosts';
import { createRootMachine } from '../launcher/rootMachine';
import { createCustomAssetsService, createLauncherService } from '../launcher/services';
import { createProvidersMachine } from '../providers/providersMachine';
import { createAnalyticsService } from '../session/analyticsService';
import { createBalanceService } from '../session/balanceService';
import { createSessionMachine } from '../session/sessionMachine';
import type { LauncherModule } from './config';

/** From an approved launch to the game's address, and back. */
export const createRootModuleFactory =
  (store: GameLauncherStore, target = 'global'): LauncherModule =>
  async ({ featureConfiguration, addStateMachine }) => {
    const { launcherServiceOverride, launcherService, customAssetsService, brandHeader, iframeTimeoutMs } =
      featureConfiguration;
    // An override from the host wins over the configured launcher service. With `??`, null and
    // undefined both fall back to the service made here.
    addStateMachine(
      createRootMachine({
        store,
        launcherService: launcherServiceOverride ?? createLauncherService(launcherService, brandHeader),
        assetsService: createCustomAssetsService(customAssetsService, brandHeader),
        iframeTimeoutMs,
        target,
      }),
    );
  };

/** What a game cost and brought, for the reports and the session's clock. */
export const createSessionModuleFactory =
  (target = 'global'): LauncherModule =>
  async ({ featureConfiguration, addStateMachine }) => {
    const { analyticsEnabled, analyticsService, startGameAnalyticsEnricher, balanceService } = featureConfiguration;
    // Without analytics there is no session machine at all, so neither the analytics service nor
    // this balance service is made.
    if (!analyticsEnabled) return;
    const analytics = createAnalyticsService(analyticsService, startGameAnalyticsEnricher);
    addStateMachine(createSessionMachine({ balances: createBalanceService(balanceService), analytics, target }));
  };

/** Understands what a studio's page says, and answers it. */
export const createProvidersModuleFactory =
  (store: GameLauncherStore, posts: PagePosts, target = 'global'): LauncherModule =>
  async ({ featureConfiguration, addStateMachine }) => {
    // A function and not a value: it's asked when a message comes, long after this module has run.
    // `peek` reads without subscribing.
    const isOpen = () => store.uiState$.peek() !== 'idle';
    // The machine has no states. Its invocation stands at the root, so it runs from the machine's
    // start to its stop, whether or not a game is open; `isOpen` does the sorting.
    addStateMachine(
      createMachine({
        id: 'gameLauncherPage',
        invoke: {
          src: listen(() => [
            posts.listen(isOpen),
            messageBus.on(depositRequestedTopic, () => {
              // Both launchers hear every page, and one cashier is enough.
              if (isOpen()) messageBus.emit(walletDepositOpenTopic, {});
            }),
          ]),
        },
      }),
    );
    addStateMachine(createProvidersMachine({ rgLink: featureConfiguration.rgLink, target }));
  };
