/*
 * Checks which parts the header draws for given props, how it writes money, what its search
 * reports and which colours its themes give. The table test renders GlobalHeader under the test ID
 * h, while the search test renders the wide layout directly, whatever the window's width. The
 * colour tests render nothing and read the lookup function or the table alone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable } from '@varantis/state';
import { Text } from 'react-native';
import { GlobalHeader } from './GlobalHeader';
import { getGlobalHeaderBackground } from './globalHeaderBackground';
import { GlobalHeaderWeb } from './GlobalHeaderWeb';
import { themeBackgroundDefaultsWeb } from './themeBackgroundDefaults';
import type { GlobalHeaderProps } from './types';

const press = () => {};
const loggedIn = { isLoggedIn: true, avatar: { onPress: press } };
const loggedOut = { isLoggedIn: false, onLogin: press, onJoin: press };
const parts = ['logo', 'title', 'deposit-button', 'avatar', 'login-button', 'join-button', 'action-0', 'action-b'];
/**
 * The result keeps the order of parts, not of the screen, so the expected lists must follow it.
 */
const shown = () => parts.filter((part) => screen.queryByTestId(`h-${part}`));

// The logo rows pass onLogoPress because the mobile lockup has a test ID only as a button. An
// action without an id takes its index, hence action-0 beside action-b.
test.each<[string, GlobalHeaderProps, string[]]>([
  ['logged out', { auth: loggedOut }, ['login-button', 'join-button']],
  ['logged in', { auth: loggedIn, onDepositButtonPress: press }, ['deposit-button', 'avatar']],
  ['logged in without an avatar', { auth: { isLoggedIn: true, onLogin: press } }, []],
  ['a balance without a deposit', { balance: 5 }, []],
  ['logo before title', { showLogo: true, onLogoPress: press, title: 'BETS' }, ['logo']],
  ['a slot before both', { centerSlot: <Text>x</Text>, showLogo: true, onLogoPress: press, title: 'BETS' }, []],
  [
    'action buttons',
    { title: 'BETS', actionButtons: [{ icon: 'icon_ui_gear' }, { id: 'b', icon: 'icon_ui_x' }] },
    ['title', 'action-0', 'action-b'],
  ],
  ['a trailing slot', { trailingSlot: <Text>x</Text>, auth: loggedOut, onDepositButtonPress: press }, []],
])('%s', (_, props, expected) => {
  render(<GlobalHeader testID="h" {...props} />);
  expect(shown()).toEqual(expected);
});

test('the balance is whole money, and nothing known is no zero', () => {
  const balance$ = observable<number | null>(1234.5);
  const onDeposit = jest.fn();
  render(<GlobalHeader testID="h" balance={balance$} animateBalance={false} onDepositButtonPress={onDeposit} />);
  expect(screen.getByText('$1,234.50')).toBeTruthy();
  act(() => balance$.set(0));
  expect(screen.getByText('$0.00')).toBeTruthy();
  // With null the button reads Deposit and still takes the press, where 0 reads $0.00.
  act(() => balance$.set(null));
  fireEvent.press(screen.getByText('Deposit'));
  expect(onDeposit).toHaveBeenCalledTimes(1);
});

test('an emptied search of the wide header is told once', async () => {
  const [onSearch, onSearchClear] = [jest.fn(), jest.fn()];
  render(<GlobalHeaderWeb testID="h" showSearch onSearch={onSearch} onSearchClear={onSearchClear} />);
  // The field arrives through a dynamic import, so it has to be awaited.
  const entry = await screen.findByTestId('h-search');
  // Submitting an empty field is a search for '', not a clearing: onSearchClear must have just one
  // call at the end, from the clear button.
  fireEvent(entry, 'submitEditing');
  fireEvent.changeText(entry, 'nfl');
  fireEvent(entry, 'submitEditing');
  expect(onSearch.mock.calls).toEqual([[''], ['nfl']]);
  fireEvent.press(screen.getByLabelText('Clear search'));
  expect(onSearchClear).toHaveBeenCalledTimes(1);
});

// The two plain themes name no second colour and get the first one twice; an unknown or missing
// theme falls back to vrn-dark.
test.each([
  ['quenmark-light', '#263456'],
  ['vrn-orlenza-dark', '#000000'],
  ['no-such-theme', '#013A39'],
  [undefined, '#013A39'],
])('%s continues the header in %s', (theme, color) => {
  expect(getGlobalHeaderBackground(theme)).toEqual({ primaryColor: color, secondaryColor: color });
});

test('the upper row of the wide header is a third darker', () => {
  expect(themeBackgroundDefaultsWeb['vrn-dark'].secondaryColor?.toLowerCase()).toBe('#102322');
});

test('reward credits show in the wide web layout only', () => {
  const props = { auth: loggedIn, balance: 5, rewardCredits: 120, onDepositButtonPress: press };
  render(<GlobalHeader {...props} />);
  // The screen object follows the latest render, so this looks at the first tree and the last
  // check at the second.
  expect(screen.queryByText(/Reward Credits/)).toBeNull();
  render(<GlobalHeaderWeb {...props} />);
  expect(screen.getByText('120 Reward Credits')).toBeTruthy();
});
