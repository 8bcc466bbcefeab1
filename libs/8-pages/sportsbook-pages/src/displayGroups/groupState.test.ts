/*
 * Checks the live status of a group through its whole course: which events it subscribes to, how a
 * pushed message turns it live, and how it ends when the event leaves the list.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useStreamSubscription } from '@varantis/core-data-stream';
import { buildPricingTopic, withoutSelectorMark } from '@varantis/core-data-stream/sportsbook';

import { useCompetitionLiveStatus } from './groupState';

// Only the subscription is replaced, so the test can read the topics and call the message handler
// itself.
jest.mock('@varantis/core-data-stream', () => ({
  ...jest.requireActual('@varantis/core-data-stream'),
  useStreamSubscription: jest.fn(),
}));

const inHours = (id: string, hours: number) => ({ id, startTime: Date.now() + hours * 3_600_000 });

test('a group follows the next day’s events, turns live with one of them, and not after it has left', () => {
  // One event on either side of 24 hours: only the first should be subscribed to.
  const [soon, later] = [inHours('1', 23), inHours('2', 25)];
  const { result, rerender } = renderHook(useCompetitionLiveStatus, { initialProps: [soon, later] });
  const [topics, onMessage] = jest.mocked(useStreamSubscription).mock.lastCall!;
  expect(topics).toEqual([buildPricingTopic('1')]);
  expect(result.current.isAnyEventLive).toBe(false);

  act(() => onMessage(withoutSelectorMark(buildPricingTopic('1')), { id: '1', started: true }));
  expect(result.current.isAnyEventLive).toBe(true);
  // The pushed start of event 1 is still stored; the status turns false because that event is no
  // longer listed.
  rerender([later]);
  expect(result.current.isAnyEventLive).toBe(false);
});
