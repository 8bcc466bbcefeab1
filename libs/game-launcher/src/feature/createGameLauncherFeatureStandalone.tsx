import { createStandaloneRun } from '@varantis/casino-bridge/runner';

import { createIGEModuleFactory, type IGESlots } from '../ige/createIGEModuleFactory';
import { createGameLauncherStore, type GameLauncherStore } from '../launcher/launcherStore';
import { createPagePosts } from '../launcher/pagePosts';
import { UIModuleFactory } from '../view/UIModuleFactory';
import { type ComponentMap, createComponentMap } from './componentMap';
import { type GameLauncherFeatureConfig, GameLauncherFeatureConfigSchema } from './config';
import { createProvidersModuleFactory, createRootModuleFactory, createSessionModuleFactory } from './modules';

/** For a screen that handles the back button and every other way out by itself. */
const createGameLauncherRendererRouteMode = (store: GameLauncherStore, componentMap: ComponentMap) =>
  function GameLauncher() {
    const uiState = store.useUiState();
    if (uiState === 'idle') return null;
    // Read now: the modules put their views there when they start.
    return uiState === 'loading' ? <componentMap.Loader /> : <componentMap.GameView store$={store} />;
  };

interface Options {
  target?: string;
  slots?: IGESlots;
}

/** A launcher that is started, stopped and shown by its host. */
export function createGameLauncherFeatureStandalone({ target = 'global', slots }: Options = {}) {
  const store = createGameLauncherStore();
  const componentMap = createComponentMap();
  const posts = createPagePosts();
  const Renderer = createGameLauncherRendererRouteMode(store, componentMap);
  const modules = [
    createRootModuleFactory(store, target),
    UIModuleFactory(store, componentMap, posts),
    createSessionModuleFactory(target),
    createProvidersModuleFactory(store, posts, target),
    createIGEModuleFactory(componentMap, slots, target),
  ];
  return (configuration: GameLauncherFeatureConfig) => ({
    Renderer,
    store,
    ...createStandaloneRun({ schema: GameLauncherFeatureConfigSchema, name: 'Game Launcher', modules }, configuration),
  });
}
