/*
 * Tests the event header and the streamed market groups without a real stream. The subscribe
 * method of both stream managers is replaced by one that collects handlers, and a push hands a
 * message to whoever is subscribed at that moment. Connection state and page pause are real
 * observables that the tests switch, so the hooks' own subscribing and resting is what gets
 * exercised.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { getStreamManager, type StreamHandler } from '@varantis/core-data-stream';
import {
  LIVESCORES_DIFFUSION_MANAGER,
  livescoresDiffusionState$,
  MICROBETTING_DIFFUSION_MANAGER,
  microbettingDiffusionState$,
  SyncPauseContext,
} from '@varantis/core-data-stream/sportsbook';
import type { MarketDisplayGroup, SportEvent } from '@varantis/sportsbook-shared/api';
import { transformEventHeaderProps, transformMarketGroup } from '@varantis/sportsbook-shared/markets';
import { observable } from '@varantis/state';
import type { ReactNode } from 'react';

import { useContextualMarketStream } from '../displayGroups/EventDisplayGroupStreamingMarket';
import { EventHeader, useStreamingMarketGroup } from '.';

jest.mock('../streamAvailability/useStreamAvailability', () => ({ useStreamAvailability: () => false }));

const event: SportEvent = {
  id: 'e',
  name: '|Otters| at |Herons|',
  sportId: 'basketball',
  started: true,
  eventDisplay: { showEventHeader: true, teams: ['Otters', 'Herons'] },
};

/**
 * The market's id is the mark by which the tests tell which message a group was built from.
 */
const micro = (marketId: string): MarketDisplayGroup => ({
  streamingTopic: 'topic',
  markets: [{ id: marketId, selections: [] }],
});

const subscribers = new Set<StreamHandler>();
/**
 * The async act lets pending promises and effects settle along with the state updates, so a test
 * can read the result right after awaiting it.
 */
const push = (message: unknown) => act(async () => subscribers.forEach((handler) => handler('topic', message)));

// The connection state is shared between tests, and one case below switches it off, so it is set
// again before each.
beforeEach(() => {
  subscribers.clear();
  for (const state$ of [livescoresDiffusionState$, microbettingDiffusionState$]) state$.isConnected.set(true);
  for (const name of [LIVESCORES_DIFFUSION_MANAGER, MICROBETTING_DIFFUSION_MANAGER]) {
    // The returned function removes the handler, as a real unsubscribe would. The pause test
    // relies on this when it counts the subscribers.
    jest.spyOn(getStreamManager(name), 'subscribe').mockImplementation(async (_topics, handler) => {
      subscribers.add(handler);
      return () => void subscribers.delete(handler);
    });
  }
});

// \D+ allows no digit between a team and its score, so a label with 70 after Otters fails. The
// feed below lists Herons first, while the event's name starts with Otters.
test.each([
  [false, /Otters\D+61\D+Herons\D+70/],
  [true, /Herons\D+70\D+Otters\D+61/],
])('a header (swapped: %s) puts each score beside its team, whatever the feed’s order', async (swap, label) => {
  render(<EventHeader {...transformEventHeaderProps(event)} swapCompetitors={swap} disableSkeleton />);
  await push({
    period: 3,
    gameTime: { minutes: 4, seconds: 5 },
    scores: [
      { team: 'Herons', role: 'ROLE_HOME', points: 70 },
      { team: 'Otters', role: 'ROLE_AWAY', points: 61 },
    ],
  });
  expect(screen.getByLabelText(label)).toBeTruthy();
});

// The page's choice and the pushed one are opposites in each case. If the push decided, hasHeader
// would flip between the two readings.
test.each([
  ['the page has none', false, true],
  ['the page has one', true, false],
])('the bets on the next play keep their header or the lack of it: %s', async (_what, own, pushed) => {
  const framed = (id: string, useMarketHeader: boolean) => ({ ...micro(id), contextDisplay: { useMarketHeader } });
  const listed = { ...event, secondaryMarketGroups: [framed('first', own)] };
  const { result } = renderHook(() => useContextualMarketStream('topic', listed));
  const seen = () => ({
    marketIds: Object.keys(result.current?.sportsbook.marketMap ?? {}),
    hasHeader: Boolean(result.current?.marketTemplateProps.header),
  });
  const before = seen();
  await push(framed('second', pushed));
  expect([before, seen()]).toEqual([
    { marketIds: ['first'], hasHeader: own },
    { marketIds: ['second'], hasHeader: own },
  ]);
});

test('a streamed group keeps the page’s limit and the player’s fold, and rests under a covered page', async () => {
  const group = transformMarketGroup({ event, group: micro('first'), showExpanderHeader: true, initiallyOpen: true });
  // The pushed group carries no limit, so a 7 after the push can only have come from the page's
  // group.
  group.marketTemplateProps.showLimit = 7;
  const isPaused$ = observable(false);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <SyncPauseContext value={isPaused$}>{children}</SyncPauseContext>
  );
  const { result } = renderHook(() => useStreamingMarketGroup(group), { wrapper });
  const marketIds = () => Object.keys(result.current.sportsbook.marketMap);

  // A string is not an object with a markets array, so the hook ignores it and the page's own
  // group stays.
  await push('no group');
  expect(marketIds()).toEqual(['first']);
  // The group began open. The fold has to outlast the next push, which builds the template props
  // anew.
  act(() => result.current.marketTemplateProps.onHeaderClick?.({ isOpen: false }));
  await push(micro('second'));
  expect(marketIds()).toEqual(['second']);
  expect(result.current.marketTemplateProps).toMatchObject({ showLimit: 7, initiallyOpen: false });

  // Pausing drops the subscription, but the last push stays on show until the page has newer data.
  await act(async () => isPaused$.set(true));
  expect(subscribers.size).toBe(0);
  expect(marketIds()).toEqual(['second']);
});

// The last column is the market expected after the refetch. A push survives it only while the
// stream is still being followed.
test.each([
  ['the stream is up', true, false, 'pushed'],
  ['the stream is down', false, false, 'refetched'],
  ['the page is covered', true, true, 'refetched'],
])('after a refetch while %s, a streamed group shows the newest it has', async (_, isConnected, isPaused, shown) => {
  const isPaused$ = observable(false);
  const { result, rerender } = renderHook(useStreamingMarketGroup, {
    initialProps: transformMarketGroup({ event, group: micro('first') }),
    wrapper: ({ children }) => <SyncPauseContext value={isPaused$}>{children}</SyncPauseContext>,
  });
  const marketIds = () => Object.keys(result.current.sportsbook.marketMap);
  await push(micro('pushed'));
  await act(async () => {
    microbettingDiffusionState$.isConnected.set(isConnected);
    isPaused$.set(isPaused);
  });
  // Losing the stream or covering the page does not by itself take the push away.
  expect(marketIds()).toEqual(['pushed']);

  // The new group brings a new sportsbook object, which the hook takes as newer page data. Unless
  // connected and unpaused, it then drops the push and 'refetched' shows.
  rerender(transformMarketGroup({ event, group: micro('refetched') }));
  expect(marketIds()).toEqual([shown]);
});
