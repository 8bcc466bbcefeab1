/*
 * Checks the lossback states and texts table by table. The clock is held at NOW, because the
 * tracking texts depend on how far a date lies from the present.
 */
import {
  formatLossbackDate,
  getHowItWorksDescriptionParts,
  getLossbackState,
  getStepMainText,
  getTrackingStatusText,
  LossbackState,
} from './lossback';

const NOW = Date.parse('2026-03-01T12:00:00Z');
/**
 * A negative number gives a moment already past.
 */
const inSeconds = (seconds: number) => new Date(NOW + seconds * 1000).toISOString();
beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

// The rows pin the edges: an award doesn't count without an opt-in, reaching exactly 500 is
// enough, and an awarded amount of 0 is still an award.
it.each<[Parameters<typeof getLossbackState>, string]>([
  [[false, 900, 500, true, 10], 'NOT_OPTED_IN'],
  [[true, 500, 500, false, null], 'TRACKING_THRESHOLD_REACHED'],
  [[true, 499.99, 500, true, null], 'TRACKING_THRESHOLD_NOT_REACHED'],
  [[true, 0, 500, true, 0], 'AWARDED'],
])('%j is %s', (facts, state) => expect(getLossbackState(...facts)).toBe(state));

it.each([
  ['LOSSBACK', 200, 50, 'Wager $150.00'],
  ['LOSSBACK', 200, 250, 'Wager $0.00'],
  ['LOSSBACK_TIER_CREDITS', 200, 50, 'Earn 150.00 Tier Credits'],
])('%s: %d less %d is left to do as "%s"', (type, threshold, progress, text) =>
  expect(getStepMainText(LossbackState.NotOptedIn, type, threshold, progress)).toBe(text),
);

// One second decides the wording: 86,399 seconds ahead is a countdown, 86,400 is a full day and
// reads as a date. Without a start, the end is ignored.
it.each([
  [{ trackingEndDate: inSeconds(60) }, 'Tracking starts', undefined],
  [{ trackingStartDate: inSeconds(86_399) }, 'Tracking starts in ', '23:59:59'],
  [{ trackingStartDate: inSeconds(86_400) }, 'Tracking starts on ', formatLossbackDate(inSeconds(86_400))],
  [{ trackingStartDate: inSeconds(-1), trackingEndDate: inSeconds(90) }, 'Tracking ends in ', '00:01:30'],
  [{ trackingStartDate: inSeconds(-9), trackingEndDate: inSeconds(-1) }, 'Tracking ended', undefined],
  [{ trackingStartDate: inSeconds(-9), trackingEndDate: 'soon' }, 'Tracking ends', undefined],
])('%j reads "%s" %s', (dates, text, value) => expect(getTrackingStatusText(dates)).toEqual({ text, value }));

// The text has no offset, so it is read and written in local time and the expected hour holds in
// every time zone.
it('writes dates with their ordinal, and nothing for what is no date', () => {
  expect(formatLossbackDate('2025-01-05T15:07:00')).toBe('Jan 5th, 3:07PM');
  expect(formatLossbackDate('soon')).toBe('');
});

// The last row shows that an exact grant date wins over the following day.
it.each([
  [{}, /casino bonus $/, 'within 15 minutes.'],
  [{ grantOnNextDay: true, trackingEndDate: inSeconds(9) }, /casino bonus by $/, 'the following day'],
  [{ grantDate: '2025-01-05T15:07:00', grantOnNextDay: true }, /by $/, 'Jan 5th, 3:07PM'],
])('%j: the bonus back comes %s%s', (dates, prefix, suffix) =>
  expect(getHowItWorksDescriptionParts(dates)).toEqual({ prefix: expect.stringMatching(prefix), suffix }),
);
