import { TimeSchema } from '@varantis/core-networking/answers';
import { createEncryptedStorage, createPersistentStorage } from '@varantis/storage';
import {
  ACCOUNT_CLOSED_KEY,
  DEVICE_FOOTPRINT_KEY,
  DEVICE_ID_KEY,
  LAST_LOGIN_DATETIME_KEY,
  PAM_STORAGE_PREFIX,
  PLAYER_CONTEXT_KEY,
  SESSION_STARTS_AT_KEY,
  SESSION_TOKEN_KEY,
} from '../choices';
import { isUsableSession } from './identityValues';

const SESSION_KEYS = [
  SESSION_TOKEN_KEY,
  PLAYER_CONTEXT_KEY,
  SESSION_STARTS_AT_KEY,
  LAST_LOGIN_DATETIME_KEY,
  ACCOUNT_CLOSED_KEY,
];

/**
 * The session in memory and on the device. Memory changes at once; the device follows in order, one
 * entry after another, so that a slow clean-up after one player never deletes the next one's entries.
 * Browser tabs share these entries, so a store changes them only while they hold its own token.
 */
export class SessionStore {
  sessionToken: string | null = null;
  sessionStartsAt: string | null = null;
  playerId: string | null = null;
  lastLoginDatetime: string | null = null;
  accountIsClosed = false;
  persistedDeviceFootprint: string | null = null;

  private readonly sessionStorage = createEncryptedStorage(PAM_STORAGE_PREFIX);
  /** What outlives a session, and is no secret. */
  private readonly deviceStorage = createPersistentStorage(PAM_STORAGE_PREFIX);
  private queue: Promise<unknown> = Promise.resolve();
  /** The token that this store last read from the device or wrote to it. */
  private savedToken: string | null = null;

  /** Reads what an earlier run left. Device storage that fails counts as empty. */
  async load(): Promise<void> {
    const [footprint, token, playerId, startsAt, lastLogin, closed] = await Promise.all(
      [this.deviceStorage.get(DEVICE_FOOTPRINT_KEY), ...SESSION_KEYS.map((key) => this.sessionStorage.get(key))].map(
        (read) => read.catch(() => null),
      ),
    );
    this.persistedDeviceFootprint = footprint || null;
    // A token without its player is half a session.
    if (!token || !playerId) return;
    if (!isUsableSession(token, playerId)) return this.wipe();
    this.sessionToken = token;
    this.savedToken = token;
    this.playerId = playerId;
    this.sessionStartsAt = TimeSchema.parse(startsAt);
    this.lastLoginDatetime = lastLogin || null;
    this.accountIsClosed = closed === 'true';
  }

  /** Removes the stored session, whoever stored it. */
  wipe(): Promise<void> {
    return this.enqueue(() => this.removeSession());
  }

  /** Rejects when the device does not take the session. */
  open(token: string, playerId: string, startsAt?: string | null): Promise<void> {
    this.sessionToken = token;
    this.playerId = playerId;
    if (startsAt) this.sessionStartsAt = startsAt;
    return this.enqueue(async () => {
      await this.sessionStorage.set(SESSION_TOKEN_KEY, token);
      this.savedToken = token;
      await this.sessionStorage.set(PLAYER_CONTEXT_KEY, playerId);
      if (startsAt) await this.sessionStorage.set(SESSION_STARTS_AT_KEY, startsAt);
    });
  }

  saveLastLoginDatetime(value: string | null | undefined): Promise<void> {
    this.lastLoginDatetime = value || null;
    return this.saveDetail(LAST_LOGIN_DATETIME_KEY, value || null);
  }

  saveAccountIsClosed(isClosed: boolean): Promise<void> {
    this.accountIsClosed = isClosed;
    return this.saveDetail(ACCOUNT_CLOSED_KEY, isClosed ? 'true' : null);
  }

  saveDeviceFootprint(footprint: string): Promise<void> {
    this.persistedDeviceFootprint = footprint;
    return this.tryInOrder(() => this.deviceStorage.set(DEVICE_FOOTPRINT_KEY, footprint));
  }

  clear(): Promise<void> {
    this.sessionToken = null;
    this.playerId = null;
    this.sessionStartsAt = null;
    this.lastLoginDatetime = null;
    this.accountIsClosed = false;
    return this.enqueue(async () => {
      if (await this.ownsEntries()) await this.removeSession();
      this.savedToken = null;
    });
  }

  /** Tells when another tab has removed the session that this store holds, or stored another one. */
  watchOtherTabs(onLost: (loss: { token: string; isReplaced: boolean }) => void): void {
    const look = async () => {
      const stored = await this.sessionStorage.get(SESSION_TOKEN_KEY);
      const token = this.sessionToken;
      // A session that is still on its way to the device is about to replace what is there.
      if (token && token === this.savedToken && token !== stored) onLost({ token, isReplaced: Boolean(stored) });
    };
    this.sessionStorage.watch(SESSION_TOKEN_KEY, () => void this.tryInOrder(look));
  }

  readDeviceId = (): Promise<string | null | undefined> => this.deviceStorage.get(DEVICE_ID_KEY).catch(() => null);

  saveDeviceId = (id: string): Promise<void> => this.tryInOrder(() => this.deviceStorage.set(DEVICE_ID_KEY, id));

  /** Entries without a token are nobody else's. Nor are unreadable ones: a logout must not leave them. */
  private async ownsEntries(): Promise<boolean> {
    const stored = await this.sessionStorage.get(SESSION_TOKEN_KEY).catch(() => undefined);
    return !stored || stored === this.savedToken;
  }

  private async removeSession(): Promise<void> {
    // Entries that can't be deleted hold a token that the platform has ended.
    await Promise.allSettled(SESSION_KEYS.map((key) => this.sessionStorage.remove(key)));
  }

  private saveDetail(key: string, value: string | null): Promise<void> {
    return this.tryInOrder(async () => {
      if (!(await this.ownsEntries())) return;
      await (value === null ? this.sessionStorage.remove(key) : this.sessionStorage.set(key, value));
    });
  }

  private tryInOrder(work: () => Promise<void>): Promise<void> {
    return this.enqueue(work).catch(() => undefined);
  }

  private enqueue<T>(work: () => Promise<T>): Promise<T> {
    const run = this.queue.then(work);
    this.queue = run.catch(() => undefined);
    return run;
  }
}
