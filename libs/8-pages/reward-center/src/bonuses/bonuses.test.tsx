/*
 * Checks the rules behind the bonus screens: time left, order and filtering of entries, choice of
 * layout, carousel length and the wording of conditions. Most cases call plain functions with
 * small tables of input; the sections and the carousel hook are rendered. Times are counted from
 * one fixed moment, so results do not depend on the day of the run.
 */
import type { BonusTileEntry, SportsbookBonus } from '@varantis/reward-center-data/bonuses';
import { fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { useCarouselEntries } from '../carousel';
import { buildBonusEntries, sortBonusTilesByExpiry } from './bonusEntries';
import { buildFilteredTiles, computeVisibleFilters, resolveBonusesLayout } from './bonusesLayout';
import { timeLeft } from './expiry';
import { describeRung, EligibleEventsSection, formatMaxWager, MinimumOddsSection } from './sections';

const NOW = Date.parse('2025-03-10T12:00:00Z');
/**
 * Lengths are in seconds, as timeLeft counts; `after` turns them into milliseconds for Date.
 */
const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const after = (seconds: number) => new Date(NOW + seconds * 1000).toISOString();

// `void` keeps the hook from returning the jest object, since a hook may return nothing but
// undefined or a promise.
beforeEach(() => void jest.useFakeTimers({ now: NOW }));

// The largest unit that fits is rounded down: 13 days are 1.86 weeks, so "1w". Exactly one day is
// not yet the last day, one second less is. An end in the past fits no unit and reads like the
// last minute.
it.each([
  [13 * DAY, '1w left', false],
  [7 * DAY - HOUR, '6d left', false],
  [DAY, '1d left', false],
  [DAY - 1, '23h left', true],
  [5 * MINUTE, '5m left', true],
  [59, '<1m left', true],
  [-DAY, '<1m left', true],
])('%d seconds before the end says "%s"', (seconds, text, isLastDay) =>
  expect(timeLeft(after(seconds))).toEqual({ text, isLastDay }),
);

/**
 * The name repeats the id, so that the expected lists below can be read as names.
 */
const bonus = (id: string, expiresAt?: string): SportsbookBonus => ({ id, bonusName: id, expiresAt });
const idsOf = (entries: readonly BonusTileEntry[]) =>
  entries.map((entry) => (entry.type === 'bonus' ? entry.bonus.id : entry.id));
const pick = { id: 'pick', imageUrl: '', slug: '', expiresAt: after(HOUR) };

it('shows what can be used, the next to end first, and picks last', () => {
  const entries = buildBonusEntries({
    sportsbook: [bonus('march', after(9 * DAY)), bonus('ended', after(-HOUR)), bonus('endless'), bonus('', after(DAY))],
    casino: [
      { slug: 'spins', expiresInSeconds: DAY },
      { slug: 'over', expiresInSeconds: -DAY },
    ],
    picks: [pick],
  });
  // 'ended' and 'over' are past their end, and the bonus without a name is dropped. 'spins' has
  // one day left and 'march' nine. The pick ends within the hour yet stays last, because picks are
  // sorted apart.
  expect(idsOf(entries)).toEqual(['endless', 'spins', 'march', 'pick']);
  // Sorting a finished list again must change nothing: a pair with a pick compares as equal, and
  // the sort is stable.
  expect(idsOf(sortBonusTilesByExpiry(entries))).toEqual(idsOf(entries));
});

describe('the page of bonuses', () => {
  const tiles = buildBonusEntries({ sportsbook: [bonus('sports')], casino: [{ slug: 'casino' }], picks: [pick] });
  const placeholder = { type: 'placeholder', id: 'placeholder' } as const;

  // Placeholders pass under 'all' alone, picks also count as casino, and the credits tile is added
  // after the filter.
  it.each([
    ['all', false, ['sports', 'casino', 'pick', 'placeholder']],
    ['casino', true, ['casino', 'pick', 'reward-credits']],
    ['sportsbook', false, ['sports']],
  ])('shows under "%s", with credits to redeem: %s', (activeFilter, canRedeemCredits, ids) =>
    expect(idsOf(buildFilteredTiles({ tiles: [...tiles, placeholder], activeFilter, canRedeemCredits }))).toEqual(ids),
  );

  // A placeholder by itself is no content. Credits by themselves make a grid in a casino-only app
  // and a banner elsewhere.
  it.each([
    [tiles, true, false, 'grid'],
    [[placeholder], false, false, 'empty'],
    [[], true, false, 'banner-empty'],
    [[], true, true, 'grid'],
  ])('lays out %#', (filteredTiles, canRedeemCredits, isCasinoOnlyApp, layout) =>
    expect(resolveBonusesLayout({ filteredTiles, canRedeemCredits, isCasinoOnlyApp })).toBe(layout),
  );

  // A casino-only app has nothing to tell apart, so 'All' stands alone there even with the casino
  // enabled.
  it.each([
    [false, true, 'All Sports Casino'],
    [false, false, 'All Sports'],
    [true, true, 'All'],
  ])('filters, in a casino app: %s, with a casino: %s', (isCasinoOnlyApp, isCasinoEnabled, labels) =>
    expect(
      computeVisibleFilters({ isCasinoOnlyApp, isCasinoEnabled })
        .map(({ label }) => label)
        .join(' '),
    ).toBe(labels),
  );
});

// Five is both the most that is shown and the count from which "see more" appears, so five entries
// bring it although none is hidden.
it.each([
  [4, 4, false],
  [5, 5, true],
  [9, 5, true],
])('of %d entries a carousel shows %d', (count, shown, showSeeMore) => {
  const { result } = renderHook(() => useCarouselEntries(Array.from({ length: count })));
  expect([result.current.visibleEntries.length, result.current.showSeeMore]).toEqual([shown, showSeeMore]);
});

it('shows five matches, and the others on a press', () => {
  const events = ['one', 'two', 'three', 'four', 'five', 'six'];
  render(<EligibleEventsSection eligibleEvents={[{ sportId: 'basketball', events }]} />);
  expect(screen.queryByText('six')).toBeNull();
  fireEvent.press(screen.getByText('View More'));
  expect(screen.getByText('six')).toBeTruthy();
  fireEvent.press(screen.getByText('View Less'));
  expect(screen.queryByText('six')).toBeNull();
});

it('words the conditions of a bonus', () => {
  const rungs = [
    { legs: 3, operator: '>=', percent: 25 },
    { legs: 1, operator: '=', percent: 10 },
  ];
  expect(rungs.map(describeRung)).toEqual(['25% for 3+ legs', '10% for 1 leg']);
  // Amounts come in cents and are written without separators for thousands.
  expect([0, 99, 1_234_567].map(formatMaxWager)).toEqual(['$0.00 USD', '$0.99 USD', '$12345.67 USD']);
  render(<MinimumOddsSection odds={-100} isPerLeg />);
  expect(screen.getByText('-100 per leg')).toBeTruthy();
  expect(screen.getByText('*Qualifying odds e.g. -50, 0')).toBeTruthy();
});
