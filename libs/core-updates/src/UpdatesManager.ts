import { AppState } from 'react-native';
import { UpdateReadinessStatus } from './UpdateReadinessStatus';
import { getFullVersionString, getRuntimeVersion, getShortVersion } from './versions';

/** Several views may hold for the same reason; the reason stands until the last lets go. */
const holds = new Map<string, number>();
const exitLocks = new Set<string>();

let foregroundUsers = 0;
let subscription: { remove(): void } | undefined;

function onStateChange(state: string): void {
  if (state !== 'active') return;
  // The player is back from the browser: what kept the app in place for the return is over.
  exitLocks.clear();
  void UpdatesManager.applyUpdateIfAvailable();
}

export const UpdatesManager = {
  get shortVersion(): string {
    return getShortVersion();
  },
  get runtimeVersion(): string {
    return getRuntimeVersion();
  },
  get fullVersionString(): string {
    return getFullVersionString();
  },

  /** Before the player leaves for a browser: they must find the app as they left it. */
  addExitLock(reason: string): void {
    exitLocks.add(reason);
  },

  /** Returns the function that lets go again; calling it twice lets go once. */
  addHold(reason: string): () => void {
    holds.set(reason, (holds.get(reason) ?? 0) + 1);
    let held = true;
    return () => {
      if (!held) return;
      held = false;
      const left = (holds.get(reason) ?? 1) - 1;
      if (left > 0) holds.set(reason, left);
      else holds.delete(reason);
    };
  },

  /** Why an update would have to wait right now. */
  getReasonsToWait: (): string[] => [...holds.keys(), ...exitLocks],

  /** This build downloads no updates, so none is ever ready. */
  applyUpdateIfAvailable: async (): Promise<UpdateReadinessStatus> => UpdateReadinessStatus.IDLE,

  /** Returns a stop function. */
  startForegroundUpdates(): () => void {
    foregroundUsers += 1;
    subscription ??= AppState.addEventListener('change', onStateChange);
    let running = true;
    return () => {
      if (!running) return;
      running = false;
      foregroundUsers -= 1;
      if (foregroundUsers > 0) return;
      subscription?.remove();
      subscription = undefined;
    };
  },
};
