/*
 * Drives the settings screen through a test router with a home route, presses rows by their
 * accessibility labels, and checks the addresses opened, the jurisdiction and the path. Opening an
 * address is mocked, so nothing leaves the test.
 */
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction, resetJurisdictionForTests } from '@varantis/core-jurisdiction';
import { router, Stack } from 'expo-router';
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';
import { OfflineSettingsScreen } from './OfflineSettingsScreen';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use an outer variable only if the
 * name starts with 'mock'.
 */
const mockOpenUrl = jest.fn(async (_url: string) => true);
jest.mock('@varantis/platform', () => ({
  ...jest.requireActual<object>('@varantis/platform'),
  // The arrow looks the mock up when called; a direct reference could be read before the constant
  // is set.
  openUrl: (url: string) => mockOpenUrl(url),
}));

const press = (name: string) => act(async () => void fireEvent.press(screen.getByLabelText(name)));

/**
 * From '/' the settings are pushed over home and have a screen below; from '/offline-settings'
 * they are the first and only route.
 */
async function open(edition: 'varantis-mississippi' | 'varantis-sportsbook', initialUrl = '/') {
  setSettingsForTests({ edition, helpBaseUrl: 'https://help.test', liveChatUrl: 'https://help.test/chat' });
  resetJurisdictionForTests();
  const view = renderRouter(
    { _layout: () => <Stack />, index: () => <Text>home</Text>, 'offline-settings': OfflineSettingsScreen },
    { initialUrl },
  );
  if (initialUrl === '/') await act(async () => router.push('/offline-settings'));
  return view;
}
afterEach(() => setSettingsForTests());

it('offers no location in an edition of one state, and the ways to help', async () => {
  const view = await open('varantis-mississippi');
  expect(screen.queryByLabelText('Location')).toBeNull();
  for (const row of ['Help', 'Live Chat', 'Contact Us', 'Betting 101', 'Give Feedback']) await press(row);
  // The rows were pressed in this order, so the list also ties each address to its row.
  expect(mockOpenUrl.mock.calls.flat()).toEqual([
    'https://help.test/ms/support',
    'https://help.test/chat?source=settings',
    'https://help.test/ms/support/about-us',
    'https://help.test/ms/support/getting-started#how-to-bet-guide',
    `https://help.test/feedback/${'0'.repeat(24)}`,
  ]);
  await press('Close');
  expect(view.getPathname()).toBe('/');
});

it('takes a picked state and returns to the menu', async () => {
  await open('varantis-sportsbook');
  await press('Location');
  // A sub-view's title is drawn in capitals, which tells it from the menu's 'Settings' below.
  expect(screen.getByText('SELECT LOCATION')).toBeTruthy();
  await press('New Jersey');
  expect(getCurrentJurisdiction()?.jurisdictionCode).toBe('nj');
  expect(screen.getByText('Settings')).toBeTruthy();
});

it('leads home when nothing lies below', async () => {
  const view = await open('varantis-mississippi', '/offline-settings');
  // There is no screen to go back to here, so closing has to lead to '/' by itself.
  await press('Close');
  expect(view.getPathname()).toBe('/');
});
