/*
 * Runs the factory on a fresh store and component map, then renders the views it has put into that
 * map. A table row pairs some settings with what must be seen on screen, so a setting that no
 * longer reaches its view fails under its own name.
 */
import { render, screen } from '@testing-library/react-native';

import { createComponentMap } from '../feature/componentMap';
import { GameLauncherFeatureConfigSchema, type GameLauncherFeatureConfig } from '../feature/config';
import { createGameLauncherStore } from '../launcher/launcherStore';
import { UIModuleFactory } from './UIModuleFactory';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

async function viewsOf(settings: Partial<GameLauncherFeatureConfig>) {
  const store = createGameLauncherStore();
  const views = createComponentMap();
  // Parsing fills in what a row leaves out: `{}` tests the defaults, and the other rows name only
  // what they change.
  const featureConfiguration = GameLauncherFeatureConfigSchema.parse({ brandHeader: '', ...settings });
  await UIModuleFactory(store, views, {} as never)({ featureConfiguration } as never);
  return { store, views };
}

it.each([
  [{}, true, true],
  [{ noAnimation: true }, false, true],
  [{ withLoadingText: false }, true, false],
])('waits as %j says', async (settings, moves, hasText) => {
  const { views } = await viewsOf(settings);
  render(<views.Loader />);
  // Both facts are compared as one pair: `{ noAnimation: true }` must give `[false, true]`, no
  // progress bar but still the text.
  expect([screen.queryAllByRole('progressbar').length > 0, screen.queryByText('Loading') !== null]).toEqual([
    moves,
    hasText,
  ]);
});

it.each([
  [{}, true],
  [{ hideHeader: true }, false],
  [{ bareContent: true }, false],
])('stands around a game as %j says', async (settings, hasHeader) => {
  const { store, views } = await viewsOf(settings);
  render(<views.GameView store$={store} />);
  expect(screen.queryByTestId('game-launcher-header-bar') !== null).toBe(hasHeader);
});
