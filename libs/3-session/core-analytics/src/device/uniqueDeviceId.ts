import { createPersistentStorage } from '@varantis/storage';
import { withTimeout } from '@varantis/platform';
import { generateSecureUUID, platformNow } from '@varantis/platform';
import { VENDOR_TIMEOUT_MS } from '../client/vendorTimeout';
import { firebase } from '../vendors/firebase';

const storage = createPersistentStorage('core-analytics');
const KEY = 'unique_device_id';
/** Both forms that `makeId` has. */
const ID = /^([\da-z]+-)?[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/i;

let cached: Promise<string> | undefined;

const randomDigits = (length: number): string =>
  Array.from({ length }, () => Math.floor(Math.random() * 16).toString(16)).join('');

const makeId = (): string =>
  generateSecureUUID() ?? [platformNow().toString(36), ...[8, 4, 4, 4, 12].map(randomDigits)].join('-');

async function readInstallationId(): Promise<string | null> {
  try {
    return await withTimeout(firebase.getInstallationId(), VENDOR_TIMEOUT_MS);
  } catch (error) {
    console.warn('Firebase Installations not available, falling back to UUID:', error);
    return null;
  }
}

async function resolve(): Promise<string> {
  const installationId = await readInstallationId();
  if (installationId) return installationId;
  const stored = await storage.get(KEY).catch(() => undefined);
  if (stored && ID.test(stored)) return stored;
  const id = makeId();
  // A device that can't store it keeps the id for this run.
  await storage.set(KEY, id).catch(() => undefined);
  return id;
}

/**
 * One stable id for this install, for monitoring and analytics. Not the id that the gateway knows
 * the device by. Simultaneous first calls share one answer.
 */
export const getUniqueDeviceID = (): Promise<string> => (cached ??= resolve());

/** The stored id stays. */
export function resetUniqueDeviceIDCache(): void {
  cached = undefined;
}
