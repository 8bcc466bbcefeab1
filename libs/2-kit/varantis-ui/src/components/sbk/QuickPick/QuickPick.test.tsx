/*
 * Checks folding, presses and spoken names on the rendered card, then titles, promo texts and
 * header colours through the rules alone. The rendered tests share six numbered legs and count the
 * visible ones by their text.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { parseIconString } from '../../core/Image/iconStrings';
import { QuickPick } from './QuickPick';
import { computeTitle, createPromoText, resolveBackgroundColors, resolveTeamInfo } from './quickPickRules';

const legs = [1, 2, 3, 4, 5, 6].map((leg) => ({ selectionId: String(leg), selectionDisplayName: `Leg ${leg}` }));
/**
 * The anchor keeps "6 Leg Parlay" and the show-more text out of the count. `getAllByText` throws
 * when nothing matches, so this can't be used to expect zero legs.
 */
const legsShown = () => screen.getAllByText(/^Leg \d/).length;

it('folds six legs to three, and reports whether it was open before each press', () => {
  const onExpandClick = jest.fn();
  render(<QuickPick id="p" legs={legs} price="+650" height="expandable" onExpandClick={onExpandClick} />);
  expect(legsShown()).toBe(3);
  fireEvent.press(screen.getByText('Show More (Total 6 Legs)'));
  expect(legsShown()).toBe(6);
  fireEvent.press(screen.getByText('Show Less'));
  expect(legsShown()).toBe(3);
  // Each call has one argument, so flattening the calls leaves just the list of reported presses.
  expect(onExpandClick.mock.calls.flat()).toEqual([
    { id: 'p', isExpandable: false },
    { id: 'p', isExpandable: true },
  ]);
});

it('only reports the press when the caller shows the legs itself', () => {
  const onExpandClick = jest.fn();
  // With its own toggling off, the card reports whether `setExpandedState` was passed, which is
  // why true is expected below although the legs stay folded.
  const caller = { disableShowMoreClick: true, setExpandedState: () => {}, onExpandClick };
  render(<QuickPick id="p" legs={legs} height="expandable" {...caller} />);
  fireEvent.press(screen.getByRole('button', { name: 'Show all 6 legs' }));
  expect(legsShown()).toBe(3);
  expect(onExpandClick).toHaveBeenCalledWith({ id: 'p', isExpandable: true });
});

it.each(['default', 'minimal'] as const)(
  '%s: speaks the payout with the price, and takes no press once closed',
  (variant) => {
    const onClick = jest.fn();
    const pick = { id: 'p', legs, variant, price: '+155', badge: 'flex', title: 'Late Games', onClick } as const;
    // 500 and 1275 cents are spoken as $5 and $12.75. The flex badge alone, without `isFlex`,
    // brings in "Up To".
    render(<QuickPick {...pick} potentialPayout={1275} potentialPayoutStake={500} />);
    fireEvent.press(
      screen.getByRole('button', {
        name: 'Quick Pick, Late Games, with 6 legs, $5 Bet Wins Up To $12.75, promotional odds at +155',
      }),
    );
    screen.rerender(<QuickPick {...pick} />);
    // `queryByText` returns null where `getByText` would throw, which lets the absence be
    // asserted.
    expect(screen.queryByText(/Bet Wins/)).toBeNull();
    screen.rerender(<QuickPick {...pick} disabled />);
    fireEvent.press(screen.getByRole('button', { name: /closed/ }));
    // The one call is from the press at the top; the press on the closed card must add nothing.
    expect(onClick).toHaveBeenCalledTimes(1);
  },
);

// The leg count is fixed at 2. The first row shows tabs, line breaks and double spaces each
// becoming one space, with the ends trimmed.
it.each<[string, boolean, string, string]>([
  [' Big\n\tNight  Out ', false, 'qp', 'Big Night Out'],
  ['', false, 'sgp', '2 Leg SGP'],
  ['', false, 'qp', '2 Leg Parlay'],
  ['', true, 'qp', ''],
])('titles %j (no default: %s, %s) as %j', (title, suppress, badge, text) => {
  expect(computeTitle(title, suppress, badge, 2)).toBe(text);
});

// At +16195 a bet of 10 wins 10 × 161.95, which also exercises the thousands separator. Odds that
// win nothing, or that aren't odds, give an empty text.
it.each([
  ['-110', '$10 Bet Wins $9.10'],
  ['+16195', '$10 Bet Wins $1,619.50'],
  ['evs', '$10 Bet Wins $10'],
  ['+0', ''],
  ['SUSP', ''],
  ['', ''],
])('says of $10 at %j: %j', (odds, text) => {
  expect(createPromoText({ odds, bet: 10 })).toBe(text);
});

// In the third row the icon string is a pair, so `teams` isn't consulted, and the one team found
// is too few for a pair of colours. In the fourth the competition limit keeps the team from being
// found.
it.each<[string, object, (string | undefined)[]]>([
  ['team###Houston Orbit###wnba', {}, ['#CE2333', '#FFFFFF']],
  ['team###Houston Orbit###wnba@team###Detroit Drive###wnba', {}, ['#CE2333', '#1D4FB8']],
  [
    'team###Houston Orbit###wnba@team###Nobody###wnba',
    { teams: ['Boise Gems', 'Detroit Drive'] },
    [undefined, undefined],
  ],
  ['', { team: 'Houston Orbit', competitionType: 'nhl' }, [undefined, undefined]],
  ['Houston Orbit', { isLive: true }, ['var(--color-highlight-accent)', 'var(--color-highlight-accent-subtle)']],
])('colours the header for %j with %j', (icon, more, colors) => {
  const teamInfo = resolveTeamInfo({ parsedIconString: parseIconString(icon), ...more });
  // `Object.values` follows the order of the keys, so the rule has to return the primary colour
  // first.
  expect(Object.values(resolveBackgroundColors({ teamInfo, ...more }))).toEqual(colors);
});
