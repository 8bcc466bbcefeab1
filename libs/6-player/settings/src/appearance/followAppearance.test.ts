/*
 * Checks that the app's theme follows the device as long as no theme is stored, and stops doing so
 * once one is. The device is played by two spies on `Appearance`, while storage and theme are not
 * mocked.
 */
import { vuiForceDarkTheme, vuiTheme } from '@varantis/core-buildtime-config';
import { clearStorageForTests } from '@varantis/storage';
import { Appearance } from 'react-native';
import { Uniwind } from 'uniwind';
import { writeStoredAppearance } from './appearanceStorage';
import { followAppearance } from './applyStoredAppearance';

it('follows the device while the player leaves the choice to it', async () => {
  clearStorageForTests();
  let tell = () => {};
  let scheme: 'light' | 'dark' = 'light';
  jest.spyOn(Appearance, 'getColorScheme').mockImplementation(() => scheme);
  jest.spyOn(Appearance, 'addChangeListener').mockImplementation((listener) => {
    tell = () => listener({ colorScheme: scheme });
    return { remove: () => {} } as never;
  });
  const turn = async (to: typeof scheme) => {
    scheme = to;
    tell();
    // Advancing by zero lets the pending storage read settle, so the theme is looked at after it
    // has been applied.
    await jest.advanceTimersByTimeAsync(0);
    return Uniwind.currentTheme;
  };

  followAppearance();
  expect(await turn('dark')).toBe(vuiForceDarkTheme);
  expect(await turn('light')).toBe(vuiTheme);
  await writeStoredAppearance(vuiForceDarkTheme);
  // The device still says light, but the stored theme now outranks it.
  expect(await turn('light')).toBe(vuiForceDarkTheme);
});
