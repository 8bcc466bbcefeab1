import { createPersistentStorage } from './persistentStorage';
import type { KeyValueStorage } from './types';

/** Persistent storage in the form that the location check's client is constructed with. */
export class DeviceStorageAdapter {
  private readonly storage: KeyValueStorage;

  constructor(keyPrefix: string) {
    this.storage = createPersistentStorage(keyPrefix);
  }

  get(key: string): Promise<string | undefined> {
    return this.storage.get(key);
  }

  set(key: string, value: string): Promise<void> {
    return this.storage.set(key, value);
  }

  remove(key: string): Promise<void> {
    return this.storage.remove(key);
  }
}
