/*
 * Checks which text the teasers panel shows on web and on Android for a teaser that is open,
 * refused or absent. Each row sets the platform and the store before rendering, since the panel
 * reads both as it draws.
 */
import { betslipStore$ } from '@varantis/betslip-data/store';
import { render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { fixture } from '../gallery/fixtures';
import { NumpadProvider } from '../numpad/NumpadProvider';
import { TeasersPanel } from './TeasersPanel';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

const HINT = 'Add 2+ spread/total selections to create a teaser';

const refused = { ...fixture.teaser, bettable: false };

// The same refused teaser gives the hint on web but its card on Android.
it.each([
  ['web', 'a teaser that takes no bets', HINT, refused],
  ['web', 'a teaser', '2-Team Teaser', fixture.teaser],
  ['android', 'a teaser that takes no bets', '2-Team Teaser', refused],
  ['android', 'no teaser', 'No teaser available', undefined],
] as const)('on %s, %s reads "%s"', (platform, _, text, teaser) => {
  jest.replaceProperty(Platform, 'OS', platform);
  betslipStore$.assign({ ...fixture, teaser });
  render(
    <NumpadProvider>
      <TeasersPanel />
    </NumpadProvider>,
  );
  // With exact off, part of the text is enough.
  expect(screen.getByText(text, { exact: false })).toBeTruthy();
});

// Puts the replaced Platform.OS back, so no row leaks its platform into the next.
afterEach(() => jest.restoreAllMocks());
