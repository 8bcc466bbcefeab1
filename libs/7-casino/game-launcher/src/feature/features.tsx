import { createStandaloneRun } from '@varantis/casino-bridge/runner';
import type { ComponentType } from 'react';

import { createIGEModuleFactory } from '../gameMenu/createIGEModuleFactory';
import { useCloseOnBackButton, useCloseOnRouteChange } from '../launcher/closeHooks';
import { createGameLauncherStore, type GameLauncherStore } from '../launcher/launcherStore';
import { createPagePosts } from '../launcher/pagePosts';
import { UIModuleFactory } from '../page/UIModuleFactory';
import { type ComponentMap, createComponentMap, type LauncherSlots } from './componentMap';
import { type GameLauncherFeatureConfig, GameLauncherFeatureConfigSchema } from './config';
import { createProvidersModuleFactory, createRootModuleFactory, createSessionModuleFactory } from './modules';

type RendererFactory = (store: GameLauncherStore, componentMap: ComponentMap, target: string) => ComponentType;

/** For a screen that handles the back button and every other way out by itself. */
const createGameLauncherRendererRouteMode: RendererFactory = (store, componentMap) =>
  function GameLauncher() {
    const uiState = store.useUiState();
    if (uiState === 'idle') return null;
    // Read now: the modules put their views there when they start.
    if (uiState === 'loading') return <componentMap.Loader />;
    return (
      <>
        <componentMap.GameView store$={store} />
        <componentMap.Maintenance />
        <componentMap.W2GAlert />
      </>
    );
  };

/** For a view over a page: the game ends with a step back, and with the page. */
const createGameLauncherRenderer: RendererFactory = (store, componentMap, target) => {
  const View = createGameLauncherRendererRouteMode(store, componentMap, target);
  return function GameLauncherOverPage() {
    const isActive = store.useUiState() !== 'idle';
    useCloseOnBackButton(isActive, target);
    useCloseOnRouteChange(isActive, target);
    return <View />;
  };
};

interface Options {
  target?: string;
  slots?: LauncherSlots;
}

/**
 * A launcher that is started, stopped and shown by its host. It runs before its view appears: an
 * approved launch is said once, and nobody who mounts upon it would hear it.
 */
const createFeature =
  (createRenderer: RendererFactory) =>
  ({ target = 'global', slots }: Options = {}) => {
    const store = createGameLauncherStore();
    const componentMap = createComponentMap(slots);
    const posts = createPagePosts();
    const Renderer = createRenderer(store, componentMap, target);
    const modules = [
      createRootModuleFactory(store, target),
      UIModuleFactory(store, componentMap, posts),
      createSessionModuleFactory(target),
      createProvidersModuleFactory(store, posts, target),
      createIGEModuleFactory(componentMap, target),
    ];
    return (configuration: GameLauncherFeatureConfig) => ({
      Renderer,
      store,
      ...createStandaloneRun(
        { schema: GameLauncherFeatureConfigSchema, name: 'Game Launcher', modules },
        configuration,
      ),
    });
  };

export const createGameLauncherFeature = createFeature(createGameLauncherRenderer);
export const createGameLauncherFeatureStandalone = createFeature(createGameLauncherRendererRouteMode);
