/*
 * Tests the parts of My Bets where order and timing matter: flattening pages, following the bets
 * in view, asking again for a cancelled page, dropping a place that is gone and noticing a new
 * bet. Hooks are run on their own where possible, and the region selector is rendered whole.
 * Queries use the app's shared client, and waiting is done by advancing Jest's timers, so the
 * steps within a test depend on their order.
 */
import { QueryClientProvider, useInfiniteQuery } from '@tanstack/react-query';
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { type BetHistoryCard as Bet, betslipKeys, setSelectedGlobalBetsRegion } from '@varantis/betslip-data/bets';
import { placeWagerStore$, resetPlaceWager, setPlacementState } from '@varantis/betslip-data/store';
import { setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { queryClient } from '@varantis/sportsbook-shared';
import { useIsFocused } from 'expo-router';
import type { ReactNode } from 'react';

import { betsOf, getBetItemType } from './BetsList';
import { GlobalBetsRegionSelector } from './GlobalBetsRegionSelector';
import { useVisibleBetIds } from './OpenBetsList';
import { useNewBets } from './useNewBets';
import { useNextPage } from './useNextPage';

// Focused unless a test says otherwise; the last test changes it by hand.
jest.mock('expo-router', () => ({ ...jest.requireActual<object>('expo-router'), useIsFocused: jest.fn(() => true) }));

/**
 * The shared client, so that data set or invalidated on `queryClient` reaches what is rendered.
 */
const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
const event = { eventId: '7', eventName: 'A at B' };
const settledBetData = { result: 'won' } as const;

// In these cases a settled result turns the first letter to `s`, two or more legs give `p` in the
// middle, and an event on the bet itself gives `b` at the end.
test.each<[string, Partial<Bet>]>([
  ['o-st-b', { betType: 'straight', eventMetadata: event }],
  ['o-p-b', { betType: 'sgp', eventMetadata: event, parlayLegs: [{}, {}] }],
  ['s-p-n', { betType: 'parlay', settledBetData, parlayLegs: [{}, {}, {}] }],
  ['o-st-n', {}],
])('the view of a card of the type %s', (type, bet) => {
  expect(getBetItemType({ id: 'one', ...bet })).toBe(type);
});

// The bet without an id is dropped, and `b`, which comes on two pages, is kept once at its first
// place.
test('pages without a list, bets without an id and bets of two pages', () => {
  const pages = [{ bets: [{ id: 'a' }, {} as Bet, { id: 'b' }] }, {}, { bets: null }, { bets: [{ id: 'b' }] }];
  expect(betsOf({ pages, pageParams: [] }).map(({ id }) => id)).toEqual(['a', 'b']);
  expect(betsOf(undefined)).toEqual([]);
});

test('the bets in view follow a new one at the top, and stay the same set as long as they are the same bets', () => {
  const listOf = (ids: string) => [...ids].map((id) => ({ id }));
  const { result, rerender } = renderHook((ids: string) => useVisibleBetIds(listOf(ids)), { initialProps: 'abcdef' });
  expect([...result.current.visibleBetIds]).toEqual([]);
  const show = (first: number, last: number) => {
    act(() => result.current.onRangeChange(first, last));
    return result.current.visibleBetIds;
  };
  const shown = show(1, 2);
  // Positions 1 to 2 with one neighbour on each side are `slice(0, 4)`, so a to d.
  expect([...shown].join('')).toBe('abcd');
  // `toBe` asks for the same object: an equal set made anew would restart the effects that depend
  // on it.
  expect(show(1, 2)).toBe(shown);
  // The range is still 1 to 2, but the list has moved down by one, so `n` comes in and `d` falls
  // out with no scroll reported.
  rerender('nabcdef');
  expect([...result.current.visibleBetIds].join('')).toBe('nabc');
});

test('the next page is asked for again when a refresh has cancelled it', async () => {
  const asked: number[] = [];
  let isSlow = true;
  const { result } = renderHook(
    () => {
      const query = useInfiniteQuery({
        queryKey: ['pages'],
        queryFn: async ({ pageParam }) => {
          asked.push(pageParam);
          // Never resolves, so page 1 stays on its way until the refresh cancels it.
          if (pageParam === 1 && isSlow) await new Promise(() => {});
          return { bets: [{ id: `${pageParam}` }] };
        },
        initialPageParam: 0,
        // One loaded page gives 1 as the next parameter, two give `undefined`, which ends the
        // list.
        getNextPageParam: (_page, pages) => (pages.length < 2 ? pages.length : undefined),
      });
      return { query, loadMore: useNextPage(query) };
    },
    { wrapper },
  );
  // Moves the timers on by 50 ms inside `act`, so that answers and the renders they cause are done
  // before the next step.
  const pass = () => act(async () => void (await jest.advanceTimersByTimeAsync(50)));
  await pass();
  act(() => result.current.loadMore());
  await pass();
  isSlow = false;
  // Only page 0 has arrived, so the refresh asks for that alone and page 1 would be lost unless
  // `useNextPage` asked again.
  act(() => void queryClient.invalidateQueries({ queryKey: ['pages'] }));
  await pass();
  await pass();
  // The first load, the stalled page, the refresh, and the stalled page once more.
  expect(asked).toEqual([0, 1, 0, 1]);
  expect(result.current.query.data?.pages).toHaveLength(2);
});

test('a chosen place whose last open bet is settled gives way to the player’s own', async () => {
  const at = (count: number) => ({ sportsbookBets: Array.from({ length: count }, (_, id) => ({ betId: `${id}` })) });
  const setStatistics = (universes: object) => queryClient.setQueryData(betslipKeys.globalBetStats(), { universes });
  setCurrentJurisdiction('nj');
  // The second argument is the player's own place, matching the jurisdiction set above.
  setSelectedGlobalBetsRegion('bq-ms', 'bq-nj');
  setStatistics({ 'bq-nj': at(2), 'bq-ms': at(1) });
  render(<GlobalBetsRegionSelector />, { wrapper });
  expect(screen.getByLabelText('Location: Mississippi, 1 bet')).toBeTruthy();
  setStatistics({ 'bq-nj': at(2) });
  // Gives the effect time to reset the choice, after which the row names the player's own place.
  await act(async () => void (await jest.advanceTimersByTimeAsync(50)));
  expect(screen.getByLabelText('Location: New Jersey, 2 bets')).toBeTruthy();
});

// An indeterminate error counts like a success, since the bet may exist and the player should see
// it.
test.each([
  ['was placed', 'placedSuccess', null, 1],
  ['may have been placed', 'error', 'IndeterminateError', 1],
  ['was refused', 'error', 'GenericError', 0],
] as const)('a return to My Bets after a bet that %s', (_, outcome, errorCategory, times) => {
  const show = jest.fn();
  const { rerender } = renderHook(() => useNewBets(show));
  const look = (isFocused: boolean) => {
    jest.mocked(useIsFocused).mockReturnValue(isFocused);
    rerender({});
  };
  look(false);
  // The placement runs and is cleared while the page is out of focus, so the hook has to note the
  // outcome as it passes; on return the store no longer holds it.
  act(() => {
    setPlacementState('placing');
    placeWagerStore$.errorCategory.set(errorCategory);
    setPlacementState(outcome);
    resetPlaceWager();
  });
  look(true);
  expect(show).toHaveBeenCalledTimes(times);
});
