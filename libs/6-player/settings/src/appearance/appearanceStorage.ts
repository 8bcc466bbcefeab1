import { createPersistentStorage } from '@varantis/storage';

// public/index.html reads this entry too, for the first paint.
const KEY = 'theme';
const storage = createPersistentStorage('appearance_');

/** Nothing when the device holds no choice or can't be read. */
export const readStoredAppearance = (): Promise<string | undefined> => storage.get(KEY).catch(() => undefined);

/** A choice that can't be kept still holds until the app ends. */
export const writeStoredAppearance = (choice: string): Promise<void> => storage.set(KEY, choice).catch(() => undefined);
