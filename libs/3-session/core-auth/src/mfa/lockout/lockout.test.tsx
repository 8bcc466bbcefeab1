/*
 * Follows a lockout from the platform's refusal to the screen: its deadline is worked out, kept,
 * shown in words and dropped once past. Time is moved by hand, which needs Jest's fake timers. The
 * deadline lives in a module variable that the tests share, so it is cleared after each one. The
 * browser's variant runs in a module registry of its own, with a deadline of its own.
 */
import { act, renderHook } from '@testing-library/react-native';
import { formatMfaLockoutDuration } from './formatMfaLockoutDuration';
import { lockoutDeadline } from './lockoutDeadline';
import {
  clearMfaRateLimitBlockedUntil,
  getMfaRateLimitBlockedUntil,
  setMfaRateLimitBlockedUntil,
} from './mfaRateLimit';
import { useMfaRateLimitLockout } from './useMfaRateLimitLockout';

const NOW = Date.parse('2026-01-01T12:00:00Z');
beforeEach(() => jest.setSystemTime(NOW));
afterEach(clearMfaRateLimitBlockedUntil);

// At 5370 seconds the minutes come to 89.5, which rounds to 90 and so falls through to hours: 5370
// / 3600 is 1.49, told as 1.
test.each([
  [-3, '1 second'],
  [0.2, '1 second'],
  [1.1, '2 seconds'],
  [89.2, '90 seconds'],
  [90, '2 minutes'],
  [5369, '89 minutes'],
  [5370, '1 hour'],
  [9000, '3 hours'],
])('%d seconds are told as %s', (seconds, text) => expect(formatMfaLockoutDuration(seconds)).toBe(text));

// The fourth row gives seconds since the epoch as text, which are multiplied by 1000. A past,
// unreadable or absent time falls back to the default wait.
test.each([
  [{ retryAfterSeconds: 30, blockedUntil: '2026-01-01T13:00:00Z' }, 30],
  [{ retryAfterSeconds: null, blockedUntil: '2026-01-01T12:05:00Z' }, 300],
  [{ retryAfterSeconds: null, blockedUntil: NOW + 5000 }, 5],
  [{ retryAfterSeconds: null, blockedUntil: String(NOW / 1000 + 5) }, 5],
  [{ retryAfterSeconds: null, blockedUntil: '2026-01-01T11:00:00Z' }, 60],
  [{ retryAfterSeconds: null, blockedUntil: 'soon' }, 60],
  [{ retryAfterSeconds: null, blockedUntil: null }, 60],
])('a refusal with %j lasts %d seconds', (refusal, seconds) => {
  expect(lockoutDeadline(refusal, NOW)).toBe(NOW + seconds * 1000);
});

test('a lockout ends on screen by itself', () => {
  setMfaRateLimitBlockedUntil(NOW + 600_000);
  const { result } = renderHook(useMfaRateLimitLockout);
  expect(result.current).toEqual({
    isRateLimited: true,
    message: 'Maximum requested codes. Please wait 10 minutes before trying again.',
  });
  act(() => jest.advanceTimersByTime(601_000));
  expect(result.current).toEqual({ isRateLimited: false, message: null });
});

test('a lockout that ran out while the phone slept ends at the return', () => {
  setMfaRateLimitBlockedUntil(NOW + 600_000);
  const { result } = renderHook(useMfaRateLimitLockout);
  // Moves the clock without firing the interval, as sleep does; the next look then finds the end.
  jest.setSystemTime(NOW + 600_000);
  act(() => jest.advanceTimersByTime(1000));
  expect(result.current.isRateLimited).toBe(false);
});

test('in the browser the lockout survives a reload, and a forbidden store does no harm', () => {
  const kept = new Map<string, string>();
  const store = {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => void kept.set(key, value),
    removeItem: (key: string) => void kept.delete(key),
  };
  const globals = globalThis as { sessionStorage?: unknown };
  jest.isolateModules(() => {
    jest.doMock('./tabStore', () => jest.requireActual('./tabStore.web'));
    const inTab = jest.requireActual<typeof import('./mfaRateLimit')>('./mfaRateLimit');
    globals.sessionStorage = store;
    kept.set('core_auth_mfa_rate_limit_blocked_until', String(NOW + 1000));
    expect(inTab.getMfaRateLimitBlockedUntil()).toBe(NOW + 1000);
    // A deadline equal to the present is already over, and reading it also removes the key.
    jest.setSystemTime(NOW + 1000);
    expect(inTab.getMfaRateLimitBlockedUntil()).toBeNull();
    expect(kept.size).toBe(0);
    // Reading the global now throws, so the store becomes one that keeps nothing, and the deadline
    // just set reads as null.
    Object.defineProperty(globals, 'sessionStorage', {
      configurable: true,
      get: () => {
        throw new Error('forbidden');
      },
    });
    inTab.setMfaRateLimitBlockedUntil(NOW + 5000);
    expect(inTab.getMfaRateLimitBlockedUntil()).toBeNull();
  });
  delete globals.sessionStorage;
  expect(getMfaRateLimitBlockedUntil()).toBeNull();
});
