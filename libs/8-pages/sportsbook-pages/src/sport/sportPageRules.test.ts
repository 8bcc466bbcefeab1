/*
 * Pins down three rules of the sport page: how a picked filter outlives a change of options, where
 * the title comes from, and which tab ids mean quick picks.
 */
import { act, renderHook } from '@testing-library/react-native';

import { isQuickPicksTab, useCompetitionFilter, useSportCompDisplayName } from './sportPageRules';

const event = (...navigationFilters: string[]) => ({ eventDisplay: { navigationFilters } });
/**
 * The event without `eventDisplay` shows that missing filters are tolerated and match no pick.
 */
const competitions = [
  { id: 'pro', events: [event('Today'), event('Later'), {}] },
  { id: 'college', events: [event('Later')] },
];

it('keeps a picked filter while it is not offered, and shows everything meanwhile', () => {
  const { result, rerender } = renderHook(
    (navigationFilterOptions: string[]) => useCompetitionFilter({ navigationFilterOptions, competitions }),
    { initialProps: ['Today', 'Later'] },
  );
  expect(result.current.filterNavItems.map(({ label }) => label)).toEqual(['All', 'Today', 'Later']);
  expect(result.current.activeFilterTabName).toBeUndefined();

  act(() => result.current.onActiveItemFilter('Today'));
  // An id that isn't a string is ignored, so "Today" stays picked.
  act(() => result.current.onActiveItemFilter(1));
  // "college" has no event left under "Today", so the whole competition goes.
  const today = [{ id: 'pro', events: [event('Today')] }];
  expect(result.current.filteredCompetitions).toEqual(today);

  rerender(['Later']);
  expect(result.current.activeFilterTabName).toBe('All');
  // The very same array is expected, not a copy.
  expect(result.current.filteredCompetitions).toBe(competitions);
  rerender([]);
  expect(result.current).toMatchObject({ filterNavItems: [], activeFilterTabName: undefined });
  expect(result.current.filteredCompetitions).toBe(competitions);
  // Nothing is picked again here: the first pick takes hold because its option is back.
  rerender(['Today']);
  expect(result.current.filteredCompetitions).toEqual(today);
});

const sports = [
  {
    sportId: 'golf',
    name: 'Golf',
    competitionGroups: [{ collectionName: undefined, competitions: [{ id: '1', name: 'Dunes Open' }] }],
  },
];

// The menu's name beats the others, and the page's list is the second source. An unknown
// competition gets an empty title, not the sport's. An empty `sportName` also stays empty, while a
// missing one falls back to the menu.
it.each([
  [{ competitionId: '1', sportName: 'Links', competitions: [{ id: '1', name: 'Other' }] }, 'Dunes Open'],
  [{ competitionId: '2', competitions: [{ id: '2', name: 'Lakes Cup' }] }, 'Lakes Cup'],
  [{ competitionId: '3', sportName: 'Links' }, ''],
  [{ sportName: 'Links' }, 'Links'],
  [{ sportName: '' }, ''],
  [{}, 'Golf'],
])('titles the page of %j "%s"', (given, title) => {
  const { result } = renderHook(() => useSportCompDisplayName({ sportId: 'golf', sports, ...given }));
  expect(result.current.displayName).toBe(title);
});

it.each([
  ['nba_QUICK_PICKS', true],
  ['quickpicks', false],
  [undefined, false],
])('takes the tab %s for one of quick picks: %s', (id, expected) => {
  expect(isQuickPicksTab(id)).toBe(expected);
});
