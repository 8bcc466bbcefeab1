/*
 * Renders the overlay beside other content with one setting that cannot be used, and checks that
 * the failure is caught and reported while the rest of the page stays.
 */
import { render, screen } from '@testing-library/react-native';
import { monitoring } from '@varantis/core-monitoring';
import { Text } from 'react-native';

import { gameLauncherConfig } from '../config';
import { GameLauncherOverlay } from './GameLauncherOverlay';

it('leaves the page standing when its settings are wrong', () => {
  const reported = jest.spyOn(monitoring, 'captureError').mockImplementation();
  const { guard, launcher } = gameLauncherConfig({ countryCode: 'us', stateCode: 'nj', jurisdictionCode: 'nj' });
  // Spread from a working configuration, so that rgLink alone can be what fails.
  const configuration = { guard, launcher: { ...launcher, rgLink: 'no address' } };
  render(
    <>
      <Text>Home</Text>
      <GameLauncherOverlay target="global" layout="page" configuration={configuration} />
    </>,
  );
  expect(screen.getByText('Home')).toBeTruthy();
  expect(reported).toHaveBeenCalledWith(
    expect.objectContaining({ name: 'FeatureConfigurationError' }),
    expect.objectContaining({ metric: 'launcher.initialization_error' }),
  );
});
