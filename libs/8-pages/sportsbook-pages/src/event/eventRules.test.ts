/*
 * Checks the small rules behind the event page: the delayed refetch, where quick picks appear,
 * which team is at home, and how the switcher groups its events. Hooks are run alone with
 * `renderHook`, and time and chance are replaced, so the results are exact.
 */
import { renderHook } from '@testing-library/react-native';

import { resolveHomeAwayTeams } from './eventSeo';
import { flattenGroups, groupSchedule } from './switcher/groupSchedule';
import { OPEN_BETS_TAB_ID, useShowEventQuickPicks } from './useEventDetailData';
import { useRefetchOnLiveStatusChange } from './useRefetchOnLiveStatusChange';

describe('the refetch after a change of status', () => {
  // Fake timers let the tests step through the delay by the millisecond. The restore afterwards
  // takes back the fixed `Math.random`.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.restoreAllMocks());

  // Starts in the loading state. Each render passes a new arrow function as `refetch`, so the
  // tests also show that a changed function identity does not restart the delay.
  function mount() {
    const refetch = jest.fn();
    const hook = renderHook(
      (status: { started?: boolean; active?: boolean; isLoading?: boolean }) =>
        useRefetchOnLiveStatusChange({ isLoading: false, isUninitialized: false, refetch: () => refetch(), ...status }),
      { initialProps: { started: false, isLoading: true } },
    );
    return { refetch, ...hook };
  }

  // The two ends of the random range: 0 gives the shortest wait of one second, 0.999 the longest
  // of five.
  test.each([
    [0, 1000],
    [0.999, 5000],
  ])('with the random number %d it comes once, after %d ms', (random, ms) => {
    jest.spyOn(Math, 'random').mockReturnValue(random);
    const { refetch, rerender } = mount();
    // The first loaded status is the one that later changes are measured against.
    rerender({ started: false });
    // Both fields change in one render and must still lead to a single call.
    rerender({ started: true, active: false });
    jest.advanceTimersByTime(ms - 1);
    expect(refetch).not.toHaveBeenCalled();
    // One millisecond before the end an unchanged status is rendered again. Had that restarted the
    // delay, the next millisecond would bring no call.
    rerender({ started: true, active: false });
    jest.advanceTimersByTime(1);
    expect(refetch).toHaveBeenCalledTimes(1);
    jest.advanceTimersByTime(10_000);
    expect(refetch).toHaveBeenCalledTimes(1);
  });

  test('the first load is no change, and leaving the page cancels it', () => {
    const { refetch, rerender, unmount } = mount();
    // Loading ends with the event already started, which must not count as a kick-off.
    rerender({ started: true });
    jest.advanceTimersByTime(10_000);
    rerender({ started: false });
    unmount();
    jest.advanceTimersByTime(10_000);
    expect(refetch).not.toHaveBeenCalled();
  });
});

// Picks belong to the first tab that is not open bets, and there to the first secondary tab. The
// id 7 is a number while the active tab is "7", so ids have to match as strings.
test.each([
  [[OPEN_BETS_TAB_ID, 7], '7', undefined, true],
  [[OPEN_BETS_TAB_ID, 7], OPEN_BETS_TAB_ID, undefined, false],
  [[OPEN_BETS_TAB_ID], undefined, 'first', true],
  [['main', 'props'], 'main', 'second', false],
])('quick picks among the tabs %j, on %s and %s: %s', (ids, activeTabId, activeSecondaryTabId, isShown) => {
  const tabs = { navItems: ids.map((id) => ({ id })), secondaryNavItems: [{ id: 'first' }, { id: 'second' }] };
  const { result } = renderHook(() => useShowEventQuickPicks({ ...tabs, activeTabId, activeSecondaryTabId }));
  expect(result.current).toBe(isShown);
});

// Teams are listed away first. Three teams, or a name that does not tell the sides, give no
// result.
test.each([
  ['|A| at |B|', ['|A| ', '|B|'], { homeTeam: 'B', awayTeam: 'A' }],
  ['|A| at |B|', ['A', 'B', 'C'], {}],
  ['Spring Open', ['A', 'B'], {}],
])('home and away of %s with %j', (name, teams, sides) => {
  expect(resolveHomeAwayTeams(name, teams)).toEqual(sides);
});

test('the switcher lists live events first, then each day; events without ids stay apart', () => {
  // Days past 31 roll over into February: 32 is the 1st and 33 is the 2nd. The dates are built in
  // local time.
  const on = (day: number, hour: number) => new Date(2026, 0, day, hour).toISOString();
  const schedule = [
    { eventId: '', startTime: on(33, 12) },
    { eventId: 'night', startTime: on(32, 1) },
    { eventId: 'late', startTime: on(31, 23) },
    { eventId: '', startTime: on(33, 13) },
    { eventId: 'on', startTime: on(31, 20), started: true },
  ];
  // Now is 31 January, 21:00. Events without an id are keyed by their place among all rows,
  // headers included, hence 7 and 8.
  const rows = flattenGroups(groupSchedule(schedule, new Date(on(31, 21))));
  expect(rows.map((row) => (row.type === 'header' ? `${row.label} (${row.count})` : row.key)).join(', ')).toBe(
    'Live (1), on, Today (1), late, Tomorrow (1), night, Mon 02/02 (2), event-7, event-8',
  );
});
