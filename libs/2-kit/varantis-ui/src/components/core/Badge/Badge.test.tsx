/*
 * Checks the badge from its helpers up to the rendered component. Text, counts and styles are
 * tested as plain function calls; only the loyalty words and the loading dots need a render.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Badge } from './Badge';
import { buildBadgeStyle } from './buildBadgeStyle';
import { formatNumber } from './formatNumber';
import { formatText } from './formatText';

// Splitting at single spaces turns ' two  words' into '', 'two', '' and 'words', so joining them
// restores the leading and the double space.
it.each([
  ['cash out', 'titlecase', 'Cash Out'],
  [' two  words', 'titlecase', ' Two  Words'],
  ['cash out', 'uppercase', 'CASH OUT'],
  ['cash out', undefined, 'cash out'],
] as const)('shapes %j as %s', (text, format, expected) => {
  expect(formatText(text, format)).toBe(expected);
});

// A plain count stays a number, while a compact or capped one is text: hence 42 but '999'. The cap
// comes before the formatting, so 2,000,000 becomes 1,500,000, then '1.5M', then '1.5M+'.
it.each([
  [150, 99, false, '99+'],
  [42, 99, false, 42],
  [12_345, 100_000, true, '12.3K'],
  [999, 100_000, true, '999'],
  [2_000_000, 1_500_000, true, '1.5M+'],
] as const)('counts %d up to %d', (count, max, compact, expected) => {
  expect(formatNumber(count, max, compact)).toBe(expected);
});

/**
 * Fills in the two required inputs, so that a case names only what it is about.
 */
const style = (input: object) => buildBadgeStyle({ isTier: false, theme: 'vrn-dark', ...input });

it("lays the caller's own colours over the classes", () => {
  expect(style({})).toBeUndefined();
  // Without a border colour of its own, the border takes the raw background's.
  expect(style({ bgColor: '#ff0000' })).toEqual({ backgroundColor: '#ff0000', borderColor: '#ff0000' });
  // The border's colour is left to its class.
  expect(style({ bgColor: '#ff0000', borderColor: 'fg-subtle' })).toEqual({
    backgroundColor: '#ff0000',
    borderWidth: 1,
  });
  expect(style({ bgColor: 'no-such-token' })).toMatchObject({ backgroundColor: 'var(--color-no-such-token)' });
  // A loyalty badge drops both colours, and an empty result becomes undefined.
  expect(style({ isTier: true, bgColor: '#ff0000', style: { borderColor: 'red' } })).toBeUndefined();
  expect(style({ position: { top: -4, left: undefined } })).toEqual({ top: -4 });
});

it.each([
  [{ variant: 'rewards-gold' }, 'GOLD'],
  [{ type: 'rewards', tier: 'zenith-crest' }, 'ZENITH CREST'],
  [{ type: 'rewards' }, 'VARANTIS REWARDS'],
] as const)('draws the loyalty badge of %o', (props, text) => {
  // The text and the raw background are passed to show that a loyalty badge uses neither.
  render(<Badge {...props} text="ignored" bgColor="#ff0000" testID="badge" />);
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByText('ignored')).toBeNull();
  expect(StyleSheet.flatten(screen.getByTestId('badge').props.style)?.backgroundColor).toBeUndefined();
});

it('shows dots in place of the icon while loading', () => {
  render(<Badge text="Updated" icon="ui_clock" loading />);
  expect(screen.getByRole('progressbar')).toBeTruthy();
});
