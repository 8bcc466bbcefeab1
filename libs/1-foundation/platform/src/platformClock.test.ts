/*
 * Checks that the app's time follows the dates in the platform's answers and not the device's
 * clock, which starts three hours behind. What has been learned is kept in the module, so each
 * test begins by forgetting it.
 */
import { forgetPlatformTimeForTests, learnPlatformTime, platformNow } from './platformClock';

const HOUR = 3_600_000;
const noon = Date.parse('2026-03-01T12:00:00Z');
const answer = (at: number, mayBeOld = false) =>
  learnPlatformTime({ date: new Date(at).toUTCString(), waitedMs: 200, mayBeOld });

beforeEach(() => {
  forgetPlatformTimeForTests();
  jest.setSystemTime(noon - 3 * HOUR);
});

const off = (from: number) => Math.abs(platformNow() - from);

it('follows the answers, whatever the device says', () => {
  expect(platformNow()).toBe(noon - 3 * HOUR);
  answer(noon);
  // The header may be up to 1000 ms old by its whole seconds, and the answer took 200 ms, so the
  // time can be off by 1200 ms.
  expect(off(noon)).toBeLessThanOrEqual(1200);
  jest.advanceTimersByTime(60_000);
  expect(off(noon + 60_000)).toBeLessThanOrEqual(1200);
});

it.each([-24, -3, 3, 24])('goes on as before when the device is set to another time, by %s hours', (hours) => {
  answer(noon);
  jest.setSystemTime(noon + hours * HOUR);
  jest.advanceTimersByTime(5000);
  expect(off(noon + 5000)).toBeLessThanOrEqual(1200);
});

// The second answer allows noon to noon plus 1200 ms; the time already lies within, so nothing
// moves.
it('does not jump with each answer, and no cached one sets it back', () => {
  answer(noon);
  const before = platformNow();
  answer(noon);
  answer(noon - 24 * HOUR, true);
  learnPlatformTime({ date: null, waitedMs: 0, mayBeOld: false });
  expect(platformNow()).toBe(before);
  // A cached answer can only be too old, never too new. One that is ahead of the known time
  // therefore still moves it forward.
  answer(noon + HOUR, true);
  expect(off(noon + HOUR)).toBeLessThanOrEqual(1200);
});

it('goes on while the phone sleeps', () => {
  let sleptMs = 0;
  jest.doMock('expo', () => ({
    requireOptionalNativeModule: (name: string) =>
      name === 'SteadyClock' ? { now: () => performance.now() + sleptMs } : null,
  }));
  // The clock is loaded afresh here, so that it meets the mocked native module instead of the copy
  // imported above.
  jest.isolateModules(() => {
    const clock = jest.requireActual<typeof import('./platformClock')>('./platformClock');
    clock.learnPlatformTime({ date: new Date(noon).toUTCString(), waitedMs: 0, mayBeOld: false });
    sleptMs = 8 * HOUR;
    expect(Math.abs(clock.platformNow() - noon - 8 * HOUR)).toBeLessThanOrEqual(1000);
  });
});
