import { platformNow } from '@varantis/platform';

import { tabStore } from './tabStore';

const KEY = 'core_auth_mfa_rate_limit_blocked_until';

/** Until when no further code may be asked for, in the whole app. */
let deadline: number | null = null;

function read(): number | null {
  const store = tabStore();
  if (!store) return deadline;
  try {
    const text = store.getItem(KEY);
    const value = text ? Number(text) : Number.NaN;
    return Number.isFinite(value) ? value : null;
  } catch {
    return null;
  }
}

export function setMfaRateLimitBlockedUntil(blockedUntil: number): void {
  deadline = blockedUntil;
  try {
    tabStore()?.setItem(KEY, String(blockedUntil));
  } catch {
    // Without the store there is no lockout on screen; the platform still refuses.
  }
}

export function clearMfaRateLimitBlockedUntil(): void {
  deadline = null;
  try {
    tabStore()?.removeItem(KEY);
  } catch {
    // As above.
  }
}

export function getMfaRateLimitBlockedUntil(): number | null {
  const blockedUntil = read();
  if (blockedUntil === null || blockedUntil > platformNow()) return blockedUntil;
  clearMfaRateLimitBlockedUntil();
  return null;
}
