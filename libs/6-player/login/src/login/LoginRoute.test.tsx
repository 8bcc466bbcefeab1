/*
 * Mounts the route around a mocked login screen and checks what the route itself adds: the shared
 * visibility flags and the notice about an expired password. The mock keeps the props it was
 * given, and the tests call them to play a success or an expired password.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { loginRouteMounted$, loginScreenVisible$, suppressLoginExitAnimation$ } from './loginObservables';
import { LoginRoute } from './LoginRoute';
import type { LoginScreenProps } from './LoginScreen';

const mockRouter = { push: jest.fn(), navigate: jest.fn() };
jest.mock('expo-router', () => ({ ...jest.requireActual('expo-router'), useRouter: () => mockRouter }));
let given: LoginScreenProps;
jest.mock('./LoginScreen', () => ({
  LoginScreen: (props: LoginScreenProps) => {
    given = props;
    return null;
  },
}));

test.each([true, false])('after a login that succeeded (%p) the screen counts as seen', (hasSucceeded) => {
  // Set beforehand, so that the reset on mount can be seen.
  suppressLoginExitAnimation$.set(true);
  const { unmount } = render(<LoginRoute />);
  expect(suppressLoginExitAnimation$.peek()).toBe(false);
  expect([loginScreenVisible$.peek(), loginRouteMounted$.peek()]).toEqual([true, true]);
  if (hasSucceeded) given.onLoginSuccess?.();
  unmount();
  // After a success the visible flag outlives the route; otherwise both flags fall with it.
  expect([loginScreenVisible$.peek(), loginRouteMounted$.peek()]).toEqual([hasSucceeded, false]);
});

test.each([
  ['Reset Password', '/support/forgot-password'],
  ['Learn more about password expiration', '/support/need-help'],
])('"%s" closes the notice and opens %s', (label, path) => {
  render(<LoginRoute />);
  act(() => given.onPasswordExpired?.());
  expect(screen.getByText('Your Password Has Expired')).toBeTruthy();
  fireEvent.press(screen.getByLabelText(label));
  expect(mockRouter.navigate).toHaveBeenLastCalledWith(path);
  // The notice is looked for again only after a second of fake time, which leaves room for its
  // closing.
  act(() => void jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Your Password Has Expired')).toBeNull();
});
