/*
 * Renders the overlay with settings that can't be accepted, next to some other content. The
 * content has to survive, and the mistake has to reach monitoring instead of being thrown at the
 * page.
 */
import { render, screen } from '@testing-library/react-native';
import { monitoring } from '@varantis/core-monitoring';
import { Text } from 'react-native';

import { GameLauncherOverlay } from './GameLauncherOverlay';

// Comes untranslated, and nothing here draws HTML.
jest.mock('@native-html/render', () => ({ defaultSystemFonts: [] }));

it('leaves the page standing when its settings are wrong', () => {
  // The empty implementation keeps the report from going out while the spy still records its
  // arguments.
  const reported = jest.spyOn(monitoring, 'captureError').mockImplementation();
  const launcher = { brandHeader: '', rgLink: 'no address' };
  render(
    <>
      <Text>Home</Text>
      <GameLauncherOverlay target="global" layout="page" configuration={{ launcher, guard: {} }} />
    </>,
  );
  expect(screen.getByText('Home')).toBeTruthy();
  expect(reported).toHaveBeenCalledWith(
    expect.objectContaining({ name: 'FeatureConfigurationError' }),
    expect.objectContaining({ metric: 'launcher.initialization_error' }),
  );
});
