/*
 * Keeps a yes or no per user name as text in persistent storage, and derives from it how the
 * choice to remember the device starts out.
 */
import { createPersistentStorage } from '@varantis/storage';

const store = createPersistentStorage('mfa_');
const keyOf = (username: string) => `remember_device_${username.toLowerCase()}`;

async function getRememberDevicePreference(username: string): Promise<boolean | null> {
  const value = await store.get(keyOf(username));
  if (value === 'true') return true;
  // Null means that nothing usable is stored, which the caller must be able to tell from a stored
  // "false".
  return value === 'false' ? false : null;
}

export const saveRememberDevicePreference = (username: string, isRemembered: boolean): Promise<void> =>
  store.set(keyOf(username), String(isRemembered));

export const clearRememberDevicePreference = (username: string): Promise<void> => store.remove(keyOf(username));

/** Who asked to be checked at every login starts with "off", whatever was chosen before. */
export async function resolveRememberDeviceInitial(username: string, reason: string | null): Promise<boolean> {
  if (reason === 'user-preference') return false;
  // With "||" a stored false would turn into true.
  return (await getRememberDevicePreference(username)) ?? true;
}
