/*
 * Checks the footer from the inside out: how a help entry becomes an address, how the link
 * sections are grouped and kept between renders, and where a press on the rendered footer ends up.
 * Ordinary links go to onLinkPress, the chat to its own callback if there is one, and helplines to
 * the mocked openUrl.
 */
import { fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { setSettingsForTests } from '@varantis/core-buildtime-config';
import { openUrl } from '@varantis/platform';
import { Footer } from './Footer';
import { footerLinks } from './footerLinks';
import { getHelpEndpoint, HELP_BASE_URL } from './getHelpEndpoint';
import { useFooterLinkSections } from './useFooterLinkSections';

// Replaces the platform module, so that dialling is only recorded; the promise of true stands for
// an address that opened.
jest.mock('@varantis/platform', () => ({ openUrl: jest.fn(async () => true) }));

const BASE = 'https://help.example/ms/support';

// Unknown names become a path segment under the base. The toString row makes sure that a name
// found on every object's prototype counts as unknown too, and the last row passes an empty map,
// so even Help is treated that way. These addresses are worked out as the table is built, before
// any test body changes the settings.
test.each([
  [getHelpEndpoint('Help'), HELP_BASE_URL()],
  [getHelpEndpoint('Help', BASE), BASE],
  [getHelpEndpoint('FAQ.MyAccount', BASE), `${BASE}/my-account`],
  [getHelpEndpoint('NoSuch', BASE), `${BASE}/NoSuch`],
  [getHelpEndpoint('toString', BASE), `${BASE}/toString`],
  [getHelpEndpoint('Help', BASE, {}), `${BASE}/Help`],
])('%s', (address, expected) => {
  expect(address).toBe(expected);
});

test('an entry that is an address of its own stays one, also on a local operator', () => {
  setSettingsForTests({ careersUrl: 'http://localhost:1/careers' });
  // BASE must not show up in front: the careers address from the settings starts the result, and
  // the entry only adds its path.
  expect(getHelpEndpoint('JoinOurTeam', BASE)).toMatch(/^http:\/\/localhost:1\/careers\/hcmUI\//);
  setSettingsForTests();
});

test('odds stand in two columns of seven; options change the company links only', () => {
  const hook = renderHook(
    (options: { hideHouseRules?: boolean; aboutUsLabel?: string }) => useFooterLinkSections(options),
    {
      initialProps: {},
    },
  );
  const first = hook.result.current;
  // Each column is reduced to its length and its first and last label, so entries in between may
  // change without breaking this.
  expect(
    first.footerOddsLinksTwoColumn.map((column) => [column.length, column.at(0)?.label, column.at(-1)?.label]),
  ).toEqual([
    [7, 'NFL Odds', 'Soccer Odds'],
    [7, 'EPL Odds', 'Super Bowl Odds'],
  ]);
  hook.rerender({});
  // The rerender passed a new but equal options object. Getting the very same result back means it
  // must hang on the option values, not on the identity of the object.
  expect(hook.result.current).toBe(first);
  hook.rerender({ hideHouseRules: true, aboutUsLabel: 'About the Brand' });
  const labels = hook.result.current.footerCompanyLinks.map((column) => column.map(({ label }) => label));
  expect(labels).toEqual([
    ['Live Chat', 'Help', 'Patron Protection', 'Terms & Privacy'],
    ['Contact Us', 'Join Our Team', 'Responsible Gambling', 'About the Brand', 'Privacy Policy'],
  ]);
  // The renamed label must not leak into the shared list: the hook has to copy an entry it
  // changes, or every later footer would show the new name.
  expect(footerLinks[4]?.[3]?.label).toBe('About Us');
});

/**
 * The extra props are spread last, so a test can override the region or add a chat callback.
 * Presses find their target by accessibility label, not by visible text.
 */
const setUp = (props = {}) => {
  const onLinkPress = jest.fn();
  render(<Footer regionCode="ms" helpUrl={BASE} onLinkPress={onLinkPress} version="1.2.3" buildNumber="" {...props} />);
  return { onLinkPress, press: (label: string) => fireEvent.press(screen.getByLabelText(label)) };
};

test('links go to the screen as they are, the chat opens, a helpline dials', () => {
  const onLiveChatPress = jest.fn();
  const { onLinkPress, press } = setUp({ onLiveChatPress });
  press('NFL Odds');
  press('How to Install the App');
  press('Help');
  press('Live Chat');
  expect(onLinkPress.mock.calls).toEqual([['/odds/nfl'], ['/app/how-to-install'], [BASE]]);
  // One call with an empty argument list: the press event isn't passed on to the chat callback.
  expect(onLiveChatPress.mock.calls).toEqual([[]]);
  fireEvent.press(screen.getByRole('link', { name: '1-800-522-4700' }));
  // The visible number loses its dashes on the way: 1-800-522-4700 is dialled as 18005224700.
  expect(openUrl).toHaveBeenCalledWith('tel:18005224700');
  expect(screen.getByText('v1.2.3')).toBeTruthy();
});

test('without a chat of its own the support site has one; Tennessee dials its helpline by the logo', () => {
  const { onLinkPress, press } = setUp({ regionCode: 'tn' });
  press('Live Chat');
  // No onLiveChatPress was given, so the same entry now acts as a link and reports the support
  // site's chat address.
  expect(onLinkPress).toHaveBeenCalledWith(expect.stringMatching(/\/sportsbook-and-casino\/support\/chat$/));
  press('Tennessee REDLINE Problem Gambling Helpline');
  expect(openUrl).toHaveBeenCalledWith('tel:18008899789');
});
