/*
 * Renders the two settings panels over unmocked storage, preferences and theme, and replaces just
 * the colour scheme that the device reports. Ticks are read from the accessibility state, so the
 * tests see what a screen reader would.
 */
import { setOddsFormat, userPreferences$ } from '@varantis/betslip-data/preferences';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { clearStorageForTests, createPersistentStorage } from '@varantis/storage';
import { setTheme } from '@varantis/ui/theme';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Appearance } from 'react-native';
import { Uniwind } from 'uniwind';
import { applyStoredAppearance } from '../appearance/applyStoredAppearance';
import { AppearancePanel } from './AppearancePanel';
import { OddsFormatPanel } from './OddsFormatPanel';

/**
 * Same prefix as the app's own appearance storage, so a test can plant an entry and read back what
 * the panel wrote.
 */
const stored = createPersistentStorage('appearance_');
const rows = () => screen.getAllByRole('radio').map((row) => row.props.accessibilityLabel as string);
const ticked = () =>
  screen.getAllByRole('radio', { checked: true }).map((row) => row.props.accessibilityLabel as string);
const press = (name: string) => act(async () => void fireEvent.press(screen.getByLabelText(name)));
/**
 * Returns the spy, which lets a test change the device's answer later.
 */
const deviceIs = (scheme: 'light' | 'dark' | null) =>
  jest.spyOn(Appearance, 'getColorScheme').mockReturnValue(scheme as 'light');

// Storage and theme outlive a test, so each one starts with no stored choice and the light theme.
beforeEach(() => {
  clearStorageForTests();
  setSettingsForTests();
  setTheme('vrn-light');
});
afterEach(() => setSettingsForTests());

it('changes the odds format, once', async () => {
  setOddsFormat('decimal');
  render(<OddsFormatPanel />);
  expect(rows()).toEqual(['American +275', 'Fraction 11/4', 'Decimal 3.75']);
  expect(screen.getByText('Fraction - 11/4')).toBeTruthy();
  expect(ticked()).toEqual(['Decimal 3.75']);
  await press('Fraction 11/4');
  expect(userPreferences$.oddsFormat.peek()).toBe('fractional');
  expect(ticked()).toEqual(['Fraction 11/4']);
});

// In the third row 'dark' is neither 'system' nor the key of a theme, so it is read as 'system',
// just like a missing entry. On a dark device both end in 'vrn-dark'.
it.each([
  ['vrn-dark', 'Dark Theme', 'vrn-dark'],
  ['vrn-light', 'Light Theme', 'vrn-light'],
  ['dark', 'Use System Preference', 'vrn-dark'],
  [undefined, 'Use System Preference', 'vrn-dark'],
])('a dark device that holds %s shows "%s" and starts in %s', async (text, label, theme) => {
  deviceIs('dark');
  if (text) await stored.set('theme', text);
  await applyStoredAppearance();
  expect(Uniwind.currentTheme).toBe(theme);
  render(<AppearancePanel />);
  // Lets the panel's own storage read settle; until then the tick is on the provisional 'system'.
  await act(async () => {});
  expect(ticked()).toEqual([label]);
});

it('applies and keeps a choice at once; "system" means the device as it was when the panel opened', async () => {
  const device = deviceIs(null);
  render(<AppearancePanel />);
  await press('Dark Theme');
  expect([Uniwind.currentTheme, await stored.get('theme')]).toEqual(['vrn-dark', 'vrn-dark']);
  expect(ticked()).toEqual(['Dark Theme']);
  device.mockReturnValue('dark');
  await press('Use System Preference');
  // The device says dark by now, but the panel took null when it opened, which counts as light.
  // Storage receives 'system' itself, not the theme that it led to.
  expect([Uniwind.currentTheme, await stored.get('theme')]).toEqual(['vrn-light', 'system']);
});
