/*
 * Covers the tab state of a page and the press of a "View All" link. The plain tab hook is
 * rendered alone, with its choice in React state. The variant with search parameters and the press
 * handler run inside a test router, because their results show in the URL. Tracking is mocked, so
 * a press is checked by the arguments it reports.
 */
import { act, renderHook } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { trackViewAllClick } from '../tracking';
import {
  getPendingEventMeta,
  useNavigationItems,
  useNavigationItemsWithSearchParams,
  useViewAllHandler,
  type ViewAllTarget,
} from '.';
import type { ViewAllTracking } from './useViewAllHandler';

jest.mock('../tracking', () => ({ trackViewAllClick: jest.fn() }));

/**
 * The selected secondary tab is the second one, so its index 1 can't be mistaken for the fallback
 * 0.
 */
const page = {
  tabs: [
    { id: '1', displayName: 'Games', iconId: 'ball', dataPath: 'tabs/1' },
    { id: '2', displayName: 'Futures', dataPath: 'tabs/2' },
  ],
  secondaryTabs: [
    { id: 'a', displayName: 'All' },
    { id: 'b', displayName: 'Tonight' },
  ],
  selectedTabId: '1',
  selectedSecondaryTabId: 'b',
};

describe('useNavigationItems', () => {
  // The first render has no data, as before a response.
  const render = () =>
    renderHook(({ data }: { data?: typeof page }) => useNavigationItems({ data, page: 'sport' }), { initialProps: {} });

  it("starts with the first response's selection, which later responses don't move", () => {
    const { result, rerender } = render();
    expect(result.current).toMatchObject({ navItems: [], activePrimaryTabIndex: -1, activeSecondaryTabIndex: 0 });

    rerender({ data: page });
    rerender({ data: { ...page, selectedTabId: '2', selectedSecondaryTabId: 'a' } });
    expect(result.current).toMatchObject({ activePrimaryTabId: '1', activeSecondaryTabIndex: 1, dataPath: 'tabs/1' });
    // The path of the selected tab is known, but nobody has chosen a tab yet.
    expect(result.current.chosenDataPath).toBeUndefined();
    expect(result.current.navItems[0]).toEqual({ id: '1', label: 'Games', leadingIcon: 'ball', testID: 'sport-tab-0' });
    expect(result.current.secondaryNavItems[1]?.testID).toBe('sport-secondary-tab-1');
  });

  it('clears the secondary tab with another primary tab, not with the same one', () => {
    const { result, rerender } = render();
    rerender({ data: page });
    // The number 1 becomes the string "1", which is already active, so no choice is stored and "b"
    // stays.
    act(() => result.current.onActiveItem(1));
    expect(result.current).toMatchObject({ activeSecondaryTabId: 'b', chosenDataPath: undefined });

    act(() => result.current.onActiveItem(2));
    expect(result.current).toMatchObject({ chosenDataPath: 'tabs/2', secondaryTab: undefined });

    // A secondary choice is spread over the earlier one, which is why primary tab "2" survives it.
    act(() => result.current.onActiveItemSecondary('b'));
    expect(result.current).toMatchObject({ activePrimaryTabId: '2', activeSecondaryTabId: 'b' });
  });

  it('keeps the bars and the path of a tab that fails to load', () => {
    const { result, rerender } = render();
    rerender({ data: page });
    act(() => result.current.onActiveItem('2'));
    // Without data the bars come from what was kept at the moment of the choice, so tab "2" is
    // still found at index 1.
    rerender({ data: undefined });
    expect(result.current).toMatchObject({ activePrimaryTabIndex: 1, chosenDataPath: 'tabs/2' });
  });
});

/**
 * Renders the hook as the index route. Each render of that route writes the hook's latest result
 * into the same object, so a test must read `hook.current` again after an act. The empty routes
 * only give the navigation somewhere to land.
 */
function renderRoute<T>(useHook: () => T, initialUrl = '/') {
  const hook = {} as { current: T };
  const Index = () => {
    hook.current = useHook();
    return null;
  };
  const Empty = () => null;
  const app = renderRouter(
    { index: Index, 'sport/[sportId]/index': Empty, 'sport/[sportId]/event/[eventId]': Empty },
    { initialUrl },
  );

  return { hook, url: () => app.getPathnameWithParams() };
}

describe('useNavigationItemsWithSearchParams', () => {
  const useTabs = () => useNavigationItemsWithSearchParams({ data: page });

  // A known tab without a secondary one leaves the secondary tab empty, rather than falling back
  // to the server's "b". An unknown tab is ignored, so both selections of the server hold.
  it.each([
    ['/?tab=2', '2', undefined],
    ['/?tab=2&secondaryTab=a', '2', 'a'],
    ['/?tab=gone', '1', 'b'],
  ])('opens %s on the tabs %s and %s', (url, activePrimaryTabId, activeSecondaryTabId) => {
    const { hook } = renderRoute(useTabs, url);
    expect(hook.current).toMatchObject({ activePrimaryTabId, activeSecondaryTabId });
  });

  it('writes a choice to the URL without a step in the history', () => {
    const { hook, url } = renderRoute(useTabs);
    act(() => hook.current.onActiveItem('2'));
    expect(url()).toContain('tab=2');
    expect(hook.current).toMatchObject({ chosenDataPath: 'tabs/2', activeSecondaryTabId: undefined });
    expect(router.canGoBack()).toBe(false);
  });
});

describe('useViewAllHandler', () => {
  const target = {
    sport: 'golf',
    competitionId: '7',
    competitionName: 'Coast Open',
    event: { id: '9', name: 'Final' },
  };

  function press(pressed: ViewAllTarget, tracking?: ViewAllTracking) {
    const { hook, url } = renderRoute(() => useViewAllHandler(pressed, tracking));
    act(() => hook.current());
    return url();
  }

  it('opens the event, whose page can read the name of its competition once', () => {
    expect(press(target)).toBe('/sport/golf/event/9');
    // The array is filled from left to right: the first read takes the name and clears it, the
    // second finds null.
    expect([getPendingEventMeta(), getPendingEventMeta()]).toEqual([{ competitionName: 'Coast Open' }, null]);
  });

  it('opens the competition for an event that stands for it', () => {
    // The pending name is module state that outlives a test. The case before has emptied it, and
    // the way to a competition sets none.
    expect(press({ ...target, routeEventToCompetition: true })).toBe('/sport/golf?competitionId=7');
    expect(getPendingEventMeta()).toBeNull();
  });

  it('only reports the press when there is no sport', () => {
    // Tracking runs before the check for a sport, so the press is reported though the URL stays
    // "/". Fields that weren't given fall back to an empty string, false or 0.
    expect(press({ event: target.event }, { clickEvent: 'view_all', isTournament: false })).toBe('/');
    expect(trackViewAllClick).toHaveBeenCalledWith('view_all', {
      event_display_group_type: '',
      event_name: 'Final',
      event_id: '9',
      is_live: false,
      is_tournament: false,
      competition_name: '',
      sport_name: '',
      page_position: 0,
    });
  });
});
