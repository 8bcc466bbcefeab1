/*
 * Drives the event-status and moving-line hooks together over a mock adapter, and checks values
 * and subscription counts as the event changes. The event goes from near to far to started, so
 * that following, letting go and following again are each seen. After a change of event, nothing
 * received for the one before may remain.
 */
import { act, renderHook } from '@testing-library/react-native';

import { MockAdapter } from '../stream/MockAdapter';
import { getStreamManager, setStreamAdapter } from '../stream/streamManagers';
import { PRICING_DIFFUSION_MANAGER } from './streams';
import { useMovingLineSubscription } from './useMovingLineSubscription';
import { usePricingEventStatus } from './usePricingEventStatus';

jest.mock('@varantis/core-jurisdiction', () => ({ useCurrentJurisdiction: () => ({ jurisdictionCode: 'nj' }) }));
jest.mock('@varantis/feature-flags', () => ({ useFlag: (_key: string, value: boolean) => ({ value }) }));

const HOUR = 3_600_000;
const near = { id: '1', display: true, started: false, startTime: Date.now() + 5 * HOUR };
/**
 * 30 hours ahead lies outside the 24-hour window, the 5 hours of `near` inside it.
 */
const far = { ...near, id: '2', startTime: Date.now() + 30 * HOUR };
const count = (topic: string) => getStreamManager(PRICING_DIFFUSION_MANAGER).getSubscriptionCount(topic);

it('follows events that are near or started, each with values of its own', async () => {
  jest.spyOn(console, 'debug').mockImplementation(() => {});
  const adapter = new MockAdapter();
  void adapter.connect({ url: '' });
  await jest.advanceTimersByTimeAsync(100);
  setStreamAdapter(adapter, PRICING_DIFFUSION_MANAGER);

  const { result, rerender, unmount } = renderHook(
    ({ event }: { event: typeof near }) => ({
      status: usePricingEventStatus(event).get(),
      lines$: useMovingLineSubscription(event, 'M1'),
    }),
    { initialProps: { event: near } },
  );
  await act(async () => {});
  act(() => {
    // `started` must be a boolean, so this message is dropped and the next one sets the status.
    adapter.simulateMessage('?BE/bq-nj/1', { id: '1', started: 'perhaps' });
    // The adapter of a real stream names the topic without its mark; the kind is told either way.
    adapter.simulateMessage('?BE/bq-nj/1', { id: '1', started: true });
    adapter.simulateMessage('?BE/bq-nj/v2/1/M1/moving-lines', { active: true, display: true });
  });
  // A new object with the same fields must not lose the values received.
  rerender({ event: { ...near } });
  expect(result.current.status).toEqual({ display: true, started: true });
  expect(result.current.lines$.peek()).toEqual({ active: true, display: true });

  rerender({ event: far });
  await act(async () => {});
  expect(result.current.status).toEqual({ display: true, started: false });
  expect(result.current.lines$.peek()).toBeUndefined();
  // Event 1 was let go, and event 2 is too far off to be followed.
  expect([count('?BE/bq-nj/1'), count('?BE/bq-nj/2')]).toEqual([0, 0]);

  // `started: true` puts an event in the window whatever its start time, so both topics are
  // followed.
  rerender({ event: { ...far, started: true } });
  await act(async () => {});
  expect([count('?BE/bq-nj/2'), count('?BE/bq-nj/v2/2/M1/moving-lines')]).toEqual([1, 1]);
  unmount();
});
