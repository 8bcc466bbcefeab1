import { steadyNow, withTimeout } from '@varantis/platform';
import { AppState } from 'react-native';
import { UpdateReadinessStatus } from './UpdateReadinessStatus';
import { getUpdateService } from './updateService';
import { getFullVersionString, getRuntimeVersion, getShortVersion } from './versions';

/** A shorter absence is part of a task: fetching a login code, or one of the system's own dialogs. */
const RESTART_AFTER_AWAY_MS = 10 * 60_000;
const DOWNLOAD_WITHIN_MS = 5 * 60_000;

/** Several views may hold for the same reason; the reason stands until the last lets go. */
const holds = new Map<string, number>();
const exitLocks = new Set<string>();

let foregroundUsers = 0;
let subscription: { remove(): void } | undefined;
let leftAt: number | undefined;
let status = UpdateReadinessStatus.INITIALIZING;

function getStatus(): UpdateReadinessStatus {
  if (status <= UpdateReadinessStatus.IDLE) {
    status = getUpdateService()?.hasDownloaded() ? UpdateReadinessStatus.UPDATE_READY : UpdateReadinessStatus.IDLE;
  }
  return status;
}

async function download(): Promise<void> {
  const service = getUpdateService();
  if (!service || getStatus() !== UpdateReadinessStatus.IDLE) return;
  status = UpdateReadinessStatus.DOWNLOADING_UPDATE;
  try {
    const isNew = await withTimeout(service.download(), DOWNLOAD_WITHIN_MS);
    status = isNew ? UpdateReadinessStatus.UPDATE_READY : UpdateReadinessStatus.IDLE;
  } catch (error) {
    console.warn('[core-updates] The update could not be downloaded:', error);
    status = UpdateReadinessStatus.IDLE;
  }
}

function onStateChange(state: string): void {
  const now = steadyNow();
  if (state !== 'active') {
    leftAt ??= now;
    return;
  }
  const awayMs = now - (leftAt ?? now);
  leftAt = undefined;
  if (awayMs >= RESTART_AFTER_AWAY_MS) void UpdatesManager.applyUpdateIfAvailable();
  // Only now: the return from the browser is the very moment that an exit lock protects.
  exitLocks.clear();
  void download();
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

  /** Restarts the app into a downloaded update, unless a hold or an exit lock stands. Never rejects. */
  async applyUpdateIfAvailable(): Promise<UpdateReadinessStatus> {
    const isReady = getStatus() === UpdateReadinessStatus.UPDATE_READY;
    if (!isReady || UpdatesManager.getReasonsToWait().length > 0) return status;
    status = UpdateReadinessStatus.UPDATING;
    try {
      await getUpdateService()?.restart();
    } catch (error) {
      console.warn('[core-updates] The update could not be applied:', error);
      status = UpdateReadinessStatus.UPDATE_READY;
    }
    return status;
  },

  /** Looks for an update at each return to the foreground; a later return applies it. Returns a stop function. */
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
      leftAt = undefined;
    };
  },
};
