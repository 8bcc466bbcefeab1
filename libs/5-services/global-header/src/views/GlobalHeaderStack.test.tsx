/*
 * Renders the header inside a small test router and checks it by roles, labels and texts as login,
 * identity check, page layer and edition change. That state lives outside the components, so tests
 * set it directly, within `act` where a mounted header must follow. Two smaller checks cover
 * initials and logos without rendering.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { authService } from '@varantis/core-auth';
import MockAuthAdapter from '@varantis/core-auth/mock';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { Kyc, type KycStatus } from '@varantis/core-kyc/store';
import { Stack } from 'expo-router';
import { getUserInitials } from '../auth/getUserInitials';
import { getLogoIcons } from '../logo/useLogoIcons';
import { pageHeaderConfig$ } from '../pageHeader/pageHeaderConfig';
import { subpageHeader } from '../pageHeader/builders';
import { GlobalHeaderStack } from './GlobalHeaderStack';
import { SurfaceSwitch } from './SurfaceSwitch';
// Last: it replaces the animation package for whatever loads after it, by one that lacks hooks of the kit.
import { renderRouter } from 'expo-router/testing-library';

const checked = (status: KycStatus) => Kyc.setResult({ status } as never);

const deposit = jest.fn();
/**
 * Passes a balance whatever the login state, so its absence for a logged-out player is the
 * header's doing. The 'nfl' layer stays unused until a page names it.
 */
const Sportsbook = () => (
  <GlobalHeaderStack
    balanceInDollars={12.5}
    onDepositButtonPress={deposit}
    desktopNavigation={null}
    layers={[{ id: 'nfl', config: subpageHeader({ title: 'NFL' }) }]}
  />
);
const open = (Header: () => React.JSX.Element) =>
  renderRouter({
    // With the stack's own header hidden, a heading or back button on screen comes from the header
    // under test.
    _layout: () => <Stack screenOptions={{ headerShown: false }} />,
    index: Header,
    login: () => null,
    account: () => null,
  });

const logIn = () => act(async () => void (await authService.login({ username: 'a', password: 'b' })));

beforeEach(async () => {
  jest.spyOn(console, 'info').mockImplementation(() => undefined);
  // The service outlives a single test, so each one starts from a reset and a new adapter.
  authService.reset();
  await authService.init(new MockAuthAdapter());
});

it('offers who is logged out the ways in, and no balance', async () => {
  const view = open(Sportsbook);
  expect(screen.getByRole('button', { name: 'Join' })).toBeTruthy();
  // `queryByText` gives null for a missing element, where `getByText` would throw.
  expect(screen.queryByText('$12.50')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Log In' }));
  expect(view.getPathname()).toBe('/login');
});

it('shows the balance and follows the identity check', async () => {
  open(Sportsbook);
  await logIn();
  expect(screen.queryByRole('button', { name: 'Log In' })).toBeNull();
  fireEvent.press(screen.getByTestId('global-header-deposit-button'));
  expect(deposit).toHaveBeenCalledTimes(1);
  // No result yet, then rejected, then approved: only the middle one shows the alert.
  expect(screen.queryByLabelText('Needs attention')).toBeNull();
  act(() => checked('rejected'));
  expect(screen.getByLabelText('Needs attention')).toBeTruthy();
  act(() => checked('approved'));
  expect(screen.queryByLabelText('Needs attention')).toBeNull();
});

it("draws a league's layer for a page that only names it", () => {
  open(Sportsbook);
  // The page gives no title of its own; resolvePageHeader takes it from the layer with this id.
  act(() => pageHeaderConfig$.set({ layerId: 'nfl' }));
  expect(screen.getByRole('heading', { name: 'NFL' })).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Back' })).toBeTruthy();
});

it('offers the casino only where the edition has one', () => {
  const Header = () => (
    <>
      <Sportsbook />
      <SurfaceSwitch />
    </>
  );
  const view = open(Header);
  expect(screen.queryByRole('link', { name: 'Casino' })).toBeNull();
  // Takes the first header away before another is rendered under a different edition.
  view.unmount();
  setSettingsForTests({ edition: 'varantis-orlenza-online' });
  open(Header);
  expect(screen.getByRole('link', { name: 'Casino' })).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Sign Up' })).toBeTruthy();
  setSettingsForTests();
});

it.each([
  ['jane', 'roe', 'JR'],
  ['jane', '', 'NA'],
  [undefined, 'roe', 'NA'],
])('%s %s is %s', (first, last, initials) => expect(getUserInitials(first, last)).toBe(initials));

it('shows one responsible-gaming logo, whatever a state adds', () => {
  // The null case has no state code, yet must still yield the one logo.
  for (const code of ['ms', 'nj', null]) {
    expect(getLogoIcons(code, false).filter((icon) => icon.isRgIcon)).toHaveLength(1);
  }
});
