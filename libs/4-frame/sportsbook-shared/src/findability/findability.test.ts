/*
 * Checks what the findability reporters hand to monitoring, with captureUserEvent replaced by a
 * spy that does nothing. The tests read the spy's recorded calls, so they pin the shape of an
 * event and, for timed calls, how many are sent. The last two tests cover how names are tidied
 * before they go out.
 */
import { monitoring } from '@varantis/core-monitoring';
import { SportsbookPerformanceMonitoring as reporters, trackNetworkTiming } from '.';

let reported: jest.SpyInstance;
beforeEach(() => {
  reported = jest.spyOn(monitoring, 'captureUserEvent').mockImplementation(() => {});
});

describe('trackNetworkTiming', () => {
  const timed = (outcome: () => string) =>
    trackNetworkTiming('edit_quick_picks_call', 'home', async () => {
      // Spends 120 ms of fake time inside the call, which is the value the reports must then
      // carry.
      jest.advanceTimersByTime(120);
      return outcome();
    });
  const timing = { domain: 'findability', metric: 'edit_quick_picks_call', screen: 'home', value: 120 };

  it('reports the duration and returns the result', async () => {
    await expect(timed(() => 'priced')).resolves.toBe('priced');
    // Comparing the whole list of calls also proves that a single report was made.
    expect(reported.mock.calls).toEqual([[{ ...timing, result: 'Success' }]]);
  });

  it('reports a failure once and rejects with the same error', async () => {
    const error = new Error('No price');
    await expect(
      timed(() => {
        throw error;
      }),
    ).rejects.toBe(error);
    expect(reported.mock.calls).toEqual([
      [{ ...timing, result: 'Failure', context: expect.stringContaining('No price') }],
    ]);
  });
});

it.each([
  ['🔥 Trending', 'trending'],
  ['⚽️ Soccer', 'soccer'],
  ['Top 10 🏌️‍♂️', 'top 10'],
  [' 🏀 ', ''],
])('reports the tab "%s" as "%s"', (label, name) => {
  reporters.secondaryNavTapped(label);
  // The context travels as a JSON string, so it is parsed before comparing. A label of emoji and
  // spaces alone ends as an empty name.
  expect(JSON.parse(reported.mock.calls[0][0].context)).toEqual({ name });
});

it('leaves an empty competition name out of a marquee press', () => {
  reporters.marqueeFixtureTapped({ sport: 'Tennis', competitionName: '' });
  expect(reported.mock.calls[0][0]).toMatchObject({ screen: 'home', context: '{"sportId":"tennis"}' });
});
