import { createPersistentStorage, type KeyValueStorage } from '@varantis/storage';

const KEY = 'selected';

/** Undefined before the first use, null once opening has failed: the app then goes on without. */
let storage: KeyValueStorage | null | undefined;

function open(): KeyValueStorage | null {
  if (storage === undefined) {
    try {
      storage = createPersistentStorage('jurisdiction_');
    } catch {
      storage = null;
    }
  }
  return storage;
}

export async function readPersistedJurisdiction(): Promise<string | null> {
  try {
    return (await open()?.get(KEY)) ?? null;
  } catch {
    return null;
  }
}

/** Not waited for: a choice that could not be kept still counts until the app ends. */
export function writePersistedJurisdiction(code: string | null | undefined): void {
  const written = code ? open()?.set(KEY, code) : open()?.remove(KEY);
  written?.catch(() => {});
}
