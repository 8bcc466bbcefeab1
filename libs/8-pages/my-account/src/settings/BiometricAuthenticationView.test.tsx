/*
 * Renders the biometric switch view against the biometric service, with set sensors, cleared
 * storage and a logged-in player. The cases follow one rule from several sides: the switch is
 * usable only where the device has a sensor and the stored login belongs to the player who is
 * logged in. Each test renders, lets pending work settle, presses, and settles again before it
 * checks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { authState } from '@varantis/core-auth';
import { biometricService } from '@varantis/login/biometrics';
import { setBiometricsForTests } from '@varantis/platform';
import { clearStorageForTests } from '@varantis/storage';
import { BiometricAuthenticationView } from './BiometricAuthenticationView';

jest.mock('@varantis/core-analytics', () => ({ logEvent: jest.fn() }));
jest.mock('@varantis/feature-flags', () => ({ useAutoLoginBiometricsFlag: () => true }));

/**
 * Moves the fake clock on by a second inside `act`, so that awaited service calls and the renders
 * they cause are done before the next check.
 */
const settle = () => act(async () => void (await jest.advanceTimersByTimeAsync(1000)));
const toggle = () => screen.getByRole('switch');
const logIn = (email: string) => authState.user.set({ email } as never);

beforeEach(async () => {
  clearStorageForTests();
  setBiometricsForTests({ sensors: ['fingerprint'] });
  // The capital V differs from the username saved below, so the first test also needs the match to
  // ignore case.
  logIn('Vera@sandbox.test');
  await biometricService.enableBiometric({ username: 'vera@sandbox.test', password: 'Sandbox1!' });
});
afterAll(() => setBiometricsForTests());

it.each([
  ['Keep', true],
  ['Remove', false],
])('whoever turns it off is asked about what was saved: "%s"', async (answer, isKept) => {
  render(<BiometricAuthenticationView />);
  await settle();
  expect(screen.queryByText('Remove Stored Credentials')).toBeNull();
  fireEvent.press(toggle());
  await settle();
  expect(screen.getByText('Remove Stored Credentials')).toBeTruthy();
  fireEvent.press(screen.getByText(answer));
  await settle();
  expect(await biometricService.hasStoredCredentials()).toBe(isKept);
  // Without them it takes a password to turn it on again.
  if (isKept) expect(toggle()).toBeEnabled();
  else expect(toggle()).toBeDisabled();
});

it('shows that it is off where the device knows no finger any more', async () => {
  setBiometricsForTests({ sensors: [] });
  render(<BiometricAuthenticationView />);
  await settle();
  // The press must not leave the switch on, whether or not it was still open to a tap.
  fireEvent.press(toggle());
  await settle();
  expect(toggle()).not.toBeChecked();
  expect(toggle()).toBeDisabled();
});

it.each(['off', 'on'])('gives no other player the login that its owner left %s', async (left) => {
  // "off" leaves Vera's credentials stored with the setting off, "on" leaves both in place; Ben
  // must see the same locked switch either way.
  if (left === 'off') await biometricService.disableBiometric('user_disabled_in_settings');
  logIn('ben@sandbox.test');
  render(<BiometricAuthenticationView />);
  await settle();
  expect(toggle()).not.toBeChecked();
  expect(toggle()).toBeDisabled();
  expect(screen.getByText(/log in with your password, and save it/)).toBeTruthy();

  // Their own takes its place.
  await act(async () => void (await biometricService.enableBiometric({ username: 'ben@sandbox.test', password: 'B' })));
  screen.unmount();
  render(<BiometricAuthenticationView />);
  await settle();
  expect(toggle()).toBeChecked();
  expect(toggle()).toBeEnabled();
});
