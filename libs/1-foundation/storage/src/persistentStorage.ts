import { device } from './device';
import type { KeyValueStorage } from './types';

/**
 * A feature's own storage on the device. The namespace is closed by a slash, which it can't contain
 * itself: "biometric_" and "biometric_pref_" never meet, whatever their keys.
 */
export function createPersistentStorage(namespace = ''): KeyValueStorage {
  const at = (key: string) => `${encodeURIComponent(namespace)}/${key}`;
  return {
    get: async (key) => device().getString(at(key)),
    set: async (key, value) => device().set(at(key), value),
    remove: async (key) => {
      device().remove(at(key));
    },
    has: async (key) => device().contains(at(key)),
  };
}
