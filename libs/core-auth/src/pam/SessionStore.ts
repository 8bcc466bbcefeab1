import { createPersistentStorage } from '@varantis/storage';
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
 */
export class SessionStore {
  sessionToken: string | null = null;
  sessionStartsAt: string | null = null;
  playerId: string | null = null;
  lastLoginDatetime: string | null = null;
  accountIsClosed = false;
  persistedDeviceFootprint: string | null = null;

  private readonly storage = createPersistentStorage(PAM_STORAGE_PREFIX);
  private queue: Promise<unknown> = Promise.resolve();

  /** Reads what an earlier run left. Device storage that fails counts as empty. */
  async load(): Promise<void> {
    const read = (key: string) => this.storage.get(key).catch(() => null);
    const [token, playerId, startsAt, lastLogin, closed, footprint] = await Promise.all(
      [...SESSION_KEYS, DEVICE_FOOTPRINT_KEY].map(read),
    );
    this.persistedDeviceFootprint = footprint || null;
    // A token without its player is half a session.
    if (!token || !playerId) return;
    this.sessionToken = token;
    this.playerId = playerId;
    this.sessionStartsAt = startsAt || null;
    this.lastLoginDatetime = lastLogin || null;
    this.accountIsClosed = closed === 'true';
  }

  /** After a hard close, before anything is loaded. */
  wipe(): Promise<unknown> {
    return this.enqueue(() => Promise.allSettled(SESSION_KEYS.map((key) => this.storage.remove(key))));
  }

  async open(token: string, playerId: string, startsAt?: string | null): Promise<void> {
    this.sessionToken = token;
    this.playerId = playerId;
    if (startsAt) this.sessionStartsAt = startsAt;
    await this.write(SESSION_TOKEN_KEY, token);
    await this.write(PLAYER_CONTEXT_KEY, playerId);
    if (startsAt) await this.write(SESSION_STARTS_AT_KEY, startsAt);
  }

  async saveLastLoginDatetime(value: string | null | undefined): Promise<void> {
    this.lastLoginDatetime = value || null;
    await this.write(LAST_LOGIN_DATETIME_KEY, value || null).catch(() => undefined);
  }

  async saveAccountIsClosed(isClosed: boolean): Promise<void> {
    this.accountIsClosed = isClosed;
    await this.write(ACCOUNT_CLOSED_KEY, isClosed ? 'true' : null).catch(() => undefined);
  }

  async saveDeviceFootprint(footprint: string): Promise<void> {
    this.persistedDeviceFootprint = footprint;
    await this.write(DEVICE_FOOTPRINT_KEY, footprint).catch(() => undefined);
  }

  async clear(): Promise<void> {
    this.sessionToken = null;
    this.playerId = null;
    this.sessionStartsAt = null;
    this.lastLoginDatetime = null;
    this.accountIsClosed = false;
    // Entries that can't be deleted hold a token that the platform has ended.
    await Promise.allSettled(SESSION_KEYS.map((key) => this.write(key, null)));
  }

  readDeviceId = (): Promise<string | null | undefined> => this.storage.get(DEVICE_ID_KEY).catch(() => null);

  saveDeviceId = (id: string): Promise<void> => this.write(DEVICE_ID_KEY, id).catch(() => undefined);

  private write(key: string, value: string | null): Promise<void> {
    return this.enqueue(() => (value === null ? this.storage.remove(key) : this.storage.set(key, value)));
  }

  private enqueue<T>(work: () => Promise<T>): Promise<T> {
    const run = this.queue.then(work);
    this.queue = run.catch(() => undefined);
    return run;
  }
}
