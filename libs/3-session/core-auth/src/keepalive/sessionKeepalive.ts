import { platformNow, playerScope, withTimeout } from '@varantis/platform';
import { observable } from '@varantis/state';
import { KEEPALIVE, STATUS_CHECK_TIMEOUT_MS } from '../choices';
import { authService } from '../facade/authService';
import { createSessionApi, type SessionApi } from '../requests/createSessionApi';
import { extractHttpStatus } from '../requests/extractHttpStatus';
import { isTimeLimitLogoutHeldBack } from '../timeLimit/timeLimitDeferral';
import { hideKeepAliveModal } from './keepAliveModalState';

export const sessionKeepaliveState$ = observable<{ lastExtendedAt: number | null }>({
  lastExtendedAt: null,
});

let api: SessionApi | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;
let lastSentAt = Number.NEGATIVE_INFINITY;
/** The check that runs. One that `destroy` has dropped no longer speaks for the session. */
let runningCheck: symbol | null = null;

/** 401 and 409 mean that the platform knows the session no more. */
export const isSessionGone = (error: unknown): boolean => [401, 409].includes(extractHttpStatus(error) ?? 0);

function cancelTimer() {
  clearTimeout(timer);
  timer = undefined;
}

async function extend(): Promise<void> {
  if (!api) throw new Error('The keepalive has no session to extend.');
  const mark = playerScope.mark();
  lastSentAt = platformNow();
  await api.keepAlive();
  if (playerScope.isCurrent(mark)) sessionKeepaliveState$.lastExtendedAt.set(platformNow());
}

async function send(): Promise<void> {
  cancelTimer();
  if (!api) return;
  const mark = playerScope.mark();
  try {
    await extend();
  } catch (error) {
    // A 401 is seen by the interceptor too; the check runs once either way.
    if (playerScope.isCurrent(mark) && isSessionGone(error)) await sessionKeepalive.verifySession();
  }
}

/** Keeps an active player's session alive. Without activity it sends nothing and the session lapses. */
export const sessionKeepalive = {
  init({ baseUrl }: { baseUrl: string | (() => string) }): void {
    api = createSessionApi({ baseUrl });
  },

  /** Also forgets the last extension: nobody is left whose session could lapse. */
  destroy(): void {
    cancelTimer();
    api = null;
    runningCheck = null;
    lastSentAt = Number.NEGATIVE_INFINITY;
    sessionKeepaliveState$.lastExtendedAt.set(null);
    hideKeepAliveModal();
  },

  /** Called on every touch: it notes the activity, and one request a minute tells the platform. */
  ping(): void {
    if (!api || timer !== undefined) return;
    const wait = lastSentAt + KEEPALIVE.PING_INTERVAL_MS - platformNow();
    // The answer to the first one may have set the clock back by hours.
    timer = setTimeout(() => void send(), Math.min(Math.max(0, wait), KEEPALIVE.PING_INTERVAL_MS));
  },

  pingImmediate(): void {
    void send();
  },

  validate: (): Promise<void> => extend(),

  /**
   * One check at a time, held until the status check is over: that check's own keepalive may be
   * refused again, which would start the next one.
   */
  async verifySession(): Promise<void> {
    if (runningCheck || !api || isTimeLimitLogoutHeldBack()) return;
    const check = Symbol('session check');
    runningCheck = check;
    try {
      await withTimeout(extend(), STATUS_CHECK_TIMEOUT_MS);
    } catch (error) {
      if (runningCheck === check && isSessionGone(error)) await authService.checkAuthStatus();
    } finally {
      if (runningCheck === check) runningCheck = null;
    }
  },
};

playerScope.register({ name: 'session-keepalive', reset: sessionKeepalive.destroy });
