/*
 * Feeds the three list functions with service answers and compares the rows they make, each joined
 * into one line of text. The time is passed in, so nothing hangs on the clock.
 */
import {
  normalizePendingDepositLimitsList,
  normalizePendingSessionLimitsList,
  normalizePendingWagerLimitsList,
  pendingWagerPeriods,
} from './pendingLimits';

/**
 * Without a zone this is read as device time, like `effectiveAt` below, so the expected dates hold
 * in any time zone.
 */
const NOW = Date.parse('2026-03-05T12:00:00');
const hoursAgo = (hours: number) => new Date(NOW - hours * 3_600_000).toISOString();
/** One minute before midnight on the device. */
const effectiveAt = new Date('2026-03-06T23:59:00').toISOString();

const shown = (rows: { interval: string; increasesTo: string; takesEffectAt: string }[]) =>
  rows.map(({ interval, increasesTo, takesEffectAt }) => `${interval} ${increasesTo} ${takesEffectAt}`);

it('lists deposit limits from daily to monthly', () => {
  const pending = [
    { period: 'monthly', value: 995, effectiveAt },
    { period: 'weekly', value: null, effectiveAt },
    { period: 'daily', value: 500, effectiveAt: hoursAgo(1) },
  ];
  // 500 cents make $5, and null means no limit. A change at 23:59 on March 6 is shown for March 7,
  // because a minute is added first.
  expect(shown(normalizePendingDepositLimitsList({ pending }, NOW))).toEqual([
    'Daily $5 immediately',
    'Weekly Unlimited on Mar 07, 2026',
    'Monthly $9.95 on Mar 07, 2026',
  ]);
});

it('leaves out periods that have no change, and takes a change without a value for no limit', () => {
  const response = { daily: null, weekly: { effectiveAt }, perwager: { newValue: 250, effectiveAt } };
  expect(shown(normalizePendingWagerLimitsList(response, NOW))).toEqual([
    'Weekly Unlimited on Mar 07, 2026',
    'Single Wager $2.5 on Mar 07, 2026',
  ]);
  expect(pendingWagerPeriods(response)).toEqual(['weekly', 'perwager']);
});

// A day must have passed: 23 hours give no row, 25 do. A value of 0 hours reads as no limit.
it.each([
  [23, 1, []],
  [25, 1, ['Daily 1 hour on Mar 07, 2026']],
  [25, 0, ['Daily Unlimited on Mar 07, 2026']],
])('asks about login time wished for %p hours ago, at %p hours: %j', (hours, value, rows) => {
  const pendingLimit = { createdAt: hoursAgo(hours), effectiveAt, value };
  expect(shown(normalizePendingSessionLimitsList({ limits: [{ type: 'player', pendingLimit }] }, NOW))).toEqual(rows);
});
