/*
 * Presses "Log in instead" in three settings, then checks the route, the active overlay and how
 * often a link was opened. The overlay is rendered as a route beside a stub login, while the
 * browser check and openUrl are mocks that each row sets anew.
 */
import { resetLoginNavigationLatch } from '@varantis/identity/exits';
import { flowActions, registrationFlowState } from '@varantis/sign-up-journey/flow';
import { isMobileBrowser } from '@varantis/identity/webExits';
import { openUrl } from '@varantis/platform';
import { act, fireEvent, renderRouter, screen } from 'expo-router/testing-library';
import { Text } from 'react-native';
import { ExitRegistrationOverlay } from './ExitRegistrationOverlay';

jest.mock('@varantis/platform', () => ({ ...jest.requireActual('@varantis/platform'), openUrl: jest.fn() }));
jest.mock('@varantis/identity/webExits', () => ({
  ...jest.requireActual('@varantis/identity/webExits'),
  isMobileBrowser: jest.fn(),
}));

it.each([
  ['on a phone’s browser leads to the app', { isPhone: true, opens: true }, '/registration', undefined],
  ['stays where the app can’t be opened', { isPhone: true, opens: false }, '/registration', 'exit-registration'],
  ['leads to the login everywhere else', { isPhone: false, opens: true }, '/login', undefined],
])('"Log in instead" %s', async (_, { isPhone, opens }, path, overlay) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.mocked(isMobileBrowser).mockReturnValue(isPhone);
  // The mock is shared by the rows, so its calls are wiped first; otherwise the count at the end
  // would include those of earlier rows.
  jest.mocked(openUrl).mockClear().mockResolvedValue(opens);
  resetLoginNavigationLatch();
  flowActions.resetSession();
  flowActions.showOverlay({ kind: 'exit-registration' });
  const view = renderRouter(
    { registration: ExitRegistrationOverlay, login: () => <Text>Log in</Text> },
    { initialUrl: '/registration' },
  );
  // The async act lets the promise of openUrl settle before the checks, since closing the sheet on
  // a phone depends on its result.
  await act(async () => void fireEvent.press(screen.getByTestId('registration-exit-log-in-instead')));
  expect(view.getPathname()).toBe(path);
  expect(registrationFlowState.activeOverlay.peek()?.kind).toBe(overlay);
  expect(openUrl).toHaveBeenCalledTimes(isPhone ? 1 : 0);
});
