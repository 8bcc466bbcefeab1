/*
 * Checks where the device id comes from: the Firebase installation first, then storage, then a new
 * id that is stored. The module caches its answer as a promise, so both storage and that cache are
 * emptied before each test. Resetting the cache alone stands for a new run of the app.
 */
import { clearStorageForTests, createPersistentStorage } from '@varantis/storage';
import { firebase } from '../vendors/firebase';
import { getUniqueDeviceID, resetUniqueDeviceIDCache } from './uniqueDeviceId';

const storage = createPersistentStorage('core-analytics');

beforeEach(() => {
  clearStorageForTests();
  resetUniqueDeviceIDCache();
  jest.spyOn(console, 'warn').mockImplementation();
});

it('prefers the installation id and stores nothing', async () => {
  jest.spyOn(firebase, 'getInstallationId').mockResolvedValue('installation');
  expect(await getUniqueDeviceID()).toBe('installation');
  expect(await storage.has('unique_device_id')).toBe(false);
});

it('makes one id when the service is away, and finds it again in the next run', async () => {
  // Both calls come before either settles, so they share one promise. After the reset, only
  // storage can supply the same id.
  const [id, sameId] = await Promise.all([getUniqueDeviceID(), getUniqueDeviceID()]);
  expect(id).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/);
  expect(sameId).toBe(id);
  resetUniqueDeviceIDCache();
  expect(await getUniqueDeviceID()).toBe(id);
});

it('replaces a stored id that is none', async () => {
  // The text fails the id pattern, so a new id is made and written over it.
  await storage.set('unique_device_id', '{"half":');
  const id = await getUniqueDeviceID();
  expect(id).toMatch(/^[0-9a-f-]{36}$/);
  expect(await storage.get('unique_device_id')).toBe(id);
});

it('does not wait for a service that never answers', async () => {
  jest.spyOn(firebase, 'getInstallationId').mockReturnValue(new Promise(() => {}));
  const id = getUniqueDeviceID();
  // This matches VENDOR_TIMEOUT_MS; if that grows, this must too, or the id stays pending.
  await jest.advanceTimersByTimeAsync(5000);
  expect(await id).toBeTruthy();
});
