import { createPersistentStorage } from './persistentStorage';
import type { EncryptedStorage } from './types';

/** A browser has nowhere to keep a key from the page's own scripts, so here it is the plain storage. */
export function createEncryptedStorage(namespace = ''): EncryptedStorage {
  return {
    ...createPersistentStorage(namespace),
    watch(key, listener) {
      // Without a key, everything was cleared.
      const onStorage = (event: StorageEvent) => {
        if (event.key === null || event.key.endsWith(`/${key}`)) listener();
      };
      addEventListener('storage', onStorage);
      // A page that comes back from the browser's history has heard nothing meanwhile.
      addEventListener('pageshow', listener);
      return () => {
        removeEventListener('storage', onStorage);
        removeEventListener('pageshow', listener);
      };
    },
  };
}
