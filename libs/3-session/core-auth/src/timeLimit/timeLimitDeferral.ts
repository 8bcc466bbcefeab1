import { monitoring } from '@varantis/core-monitoring';
import { platformNow, playerScope } from '@varantis/platform';
import { observable } from '@varantis/state';
import { createPersistentStorage } from '@varantis/storage';
import { PENDING_TIME_LIMIT_LOGOUT_KEY, SHOW_GAMING_LIMITS_KEY } from '../choices';
import { authService } from '../facade/authService';
import { pamDiffusionState } from '../push/pamDiffusionState';
import { endPushSession } from '../push/pushTeardown';

export const timeLimitDeferralState$ = observable({
  gameSessionActive: false,
  pendingTimeLimitLogout: false,
});

const storage = createPersistentStorage();
const FLAGS = [PENDING_TIME_LIMIT_LOGOUT_KEY, SHOW_GAMING_LIMITS_KEY];

/** Storage that fails must not keep anyone logged in. */
const removeFlags = async () => {
  await Promise.allSettled(FLAGS.map((flag) => storage.remove(flag)));
};

/** The limit is a day's: the next one begins anew, and its player may log in. */
const today = () => new Date(platformNow()).toDateString();
const isSet = async (flag: string) => ['true', today()].includes((await storage.get(flag).catch(() => null)) ?? '');

/** While it is, the platform may already refuse the token, and the player still plays on. */
export const isTimeLimitLogoutHeldBack = (): boolean => timeLimitDeferralState$.pendingTimeLimitLogout.peek();

/** The last run of the app ended between the time limit and its logout. */
export const wasTimeLimitLogoutLeftOver = (): Promise<boolean> => isSet(PENDING_TIME_LIMIT_LOGOUT_KEY);

async function logOutForTimeLimit(): Promise<void> {
  await removeFlags();
  timeLimitDeferralState$.pendingTimeLimitLogout.set(false);
  pamDiffusionState.logoutReason.set('time-limit-reached');
  try {
    await endPushSession();
    await authService.logout({ logoutMethod: 'session_limit' });
  } catch {
    // The reason stands, and the player is told.
  }
}

export const timeLimitDeferralService = {
  setGameSessionActive(active: boolean): void {
    const was = timeLimitDeferralState$.gameSessionActive.peek();
    timeLimitDeferralState$.gameSessionActive.set(active);
    if (was && !active && isTimeLimitLogoutHeldBack()) void logOutForTimeLimit();
  },

  /** True when the logout waits for the running game, false when it ran at once. */
  async requestTimeLimitLogout(): Promise<boolean> {
    if (!timeLimitDeferralState$.gameSessionActive.peek()) {
      await logOutForTimeLimit();
      return false;
    }
    timeLimitDeferralState$.pendingTimeLimitLogout.set(true);
    const mark = playerScope.mark();
    await storage.set(PENDING_TIME_LIMIT_LOGOUT_KEY, today()).catch(() => undefined);
    // The game may have ended while the flag was written: left behind, it would end the next session.
    if (!playerScope.isCurrent(mark) || !isTimeLimitLogoutHeldBack()) await removeFlags();
    monitoring.recordBreadCrumb('TimeLimitDeferral:Deferred', { reason: 'player-in-game' });
    return true;
  },

  isPending: isTimeLimitLogoutHeldBack,

  async clearPending(): Promise<void> {
    timeLimitDeferralState$.pendingTimeLimitLogout.set(false);
    await removeFlags();
  },

  /** At start. True when the caller shows its time-limit message now. */
  async recoverIfNeeded(isAuthenticated: boolean): Promise<boolean> {
    const found = await Promise.all(FLAGS.map(isSet));
    if (!found.includes(true)) return false;
    if (!isAuthenticated) {
      await timeLimitDeferralService.clearPending();
      return true;
    }
    await timeLimitDeferralService.requestTimeLimitLogout();
    await storage.remove(SHOW_GAMING_LIMITS_KEY).catch(() => undefined);
    return false;
  },
};

playerScope.register({
  name: 'time-limit-logout',
  reset: () => void timeLimitDeferralService.clearPending(),
});
